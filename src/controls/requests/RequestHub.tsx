import type { ComponentProps, ReactNode } from 'react';

import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { isAllowedClaim } from '@/core/access';
import { showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { failure } from '@/core/sending/result';
import type { ClaimEntry } from '@/core/types';
import { useList, type Load } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';

import { RequestListTab } from './RequestListTab';

type Tab<Row> = ComponentProps<typeof RequestListTab<Row & object>>;

interface OthersTab<Row> extends Pick<Tab<Row>, 'load' | 'firstEmployer' | 'unfiltered'> {
  title: string;
  /** The right that it takes. */
  claim: string;
  hasDots?: boolean;
}

interface RequestHubProps<Row> extends Required<Pick<Tab<Row>, 'keyword' | 'searchBy' | 'filterBy' | 'onPressRow'>> {
  /** Over the lists of those who see more than their own requests. */
  title: string;
  /** The list to begin with, by its place among those that the user has. */
  start?: number;
  newRequest: { label: string; picture: ComponentProps<typeof Screen>['rightImage']; onPress: () => void };
  /** What the user may do; nothing when that is not known. */
  loadClaims: () => Promise<ClaimEntry[] | null>;
  loadEmployers: NonNullable<Load<NonNullable<Tab<Row>['employers']>['rows']>>;
  loadOwn: Tab<Row>['load'];
  others: readonly OthersTab<Row>[];
  renderRow: (row: Row, hasDot: boolean) => ReactNode;
}

/** Requests for journeys, or claims, in as many lists as the user may see. */
export function RequestHub<Row extends object>(props: RequestHubProps<Row>) {
  const { title, start, newRequest, loadClaims, loadEmployers, loadOwn, others, renderRow, ...list } = props;
  const claims = useRecord(() => claimsOrLeave(loadClaims), { isQuiet: true });
  const allowed = others.filter(({ claim }) => isAllowedClaim(claims.record?.all, claim));
  const employers = useList(allowed.length ? loadEmployers : null);

  const { keyword, onPressRow, searchBy, filterBy } = list;
  const own = (
    <RequestListTab
      {...{ keyword, onPressRow }}
      load={loadOwn}
      searchBy={searchBy.filter((field) => field !== filterBy.name)}
      renderHeader={(row) => renderRow(row, false)}
    />
  );
  const pages = allowed.map(({ title: tab, claim, hasDots = false, ...rest }) => ({
    key: tab,
    title: tab,
    render: () => (
      <RequestListTab {...list} {...rest} employers={employers} renderHeader={(row) => renderRow(row, hasDots)} />
    ),
  }));

  return (
    <Screen
      header_title={claims.record ? (allowed.length ? title : 'My Requests') : ''}
      rightImage={newRequest.picture}
      rightLabel={newRequest.label}
      rightIconSize={32}
      onPressRight={newRequest.onPress}
    >
      <RecordView of={claims}>
        {() => {
          if (!allowed.length) return own;
          const first = { key: 'own', title: 'My\nRequests', render: () => own };
          return <TabPages pages={[first, ...pages]} start={start} createAll />;
        }}
      </RecordView>
    </Screen>
  );
}

async function claimsOrLeave(loadClaims: RequestHubProps<object>['loadClaims']) {
  const all = await loadClaims().catch(() => null);
  if (Array.isArray(all)) return { all };
  const close = () => void RootNavigation.goBack();
  if (getUserInfo()) {
    // Otherwise the session has ended, and one signs in again.
    showAlert('Error', 'Something went wrong. Please try after some time.', 'Ok', undefined, undefined, close);
  }
  throw failure(0);
}
