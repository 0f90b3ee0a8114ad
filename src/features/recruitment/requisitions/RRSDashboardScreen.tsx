import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import { useOrganization } from '@/controls/useOrganization';
import AppConstants from '@/core/AppConstants';
import { findRows } from '@/core/text/findRows';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';

import { getOrganizations } from '../services';
import { RequisitionDetails } from './RequisitionDetails';
import { recruiterOptions, recruitersOf, searchBy, type RecruiterOption } from './requisitionList';
import { GetRecruiterList, GetRRSList } from './services';
import { titleOf } from './titleOf';
import type { RRSDetailRow } from './types';
import { useRequisitionActions } from './useRequisitionActions';

/** The requisitions of an organisation, and what can be done with each. */
export function RRSDashboardScreen({ route }: Given<'RRS_DASHBOARD'>) {
  const { mode, filter = '', updateCount } = route.params ?? {};
  const isAdmin = useStore(({ userInfo }) => userInfo?.RoleName === 'RecruitmentAdmin');
  const { organizations, organization, pickOrganization, resetOrganization } = useOrganization(getOrganizations);
  const employerId = organization?.Employerid;
  const list = useList(employerId === undefined ? null : ({ isQuiet }) => GetRRSList(employerId, !isQuiet), {
    of: employerId,
    after: organizations,
    onFocus: true,
  });
  const recruiters = useList(isAdmin ? GetRecruiterList : null, { isQuiet: true });
  const options = recruiterOptions(recruiters.rows);
  /** By the requisition, and by those who have it already: a card begins with them. */
  const [picks, setPicks] = useState<Record<string, RecruiterOption[]>>({});
  const placeOf = ({ RRSId, Recruiters }: RRSDetailRow) => `${RRSId} ${Recruiters}`;
  const pickedFor = (row: RRSDetailRow) => picks[placeOf(row)] ?? recruitersOf(row, options);

  const [hasChanged, setChanged] = useState(false);
  const onBack = (isStored: boolean) => {
    setChanged(isStored);
    if (isStored) resetOrganization();
  };
  const create = () => RootNavigation.navigate(Routes.CreateRRS, { onBack });
  const createAtOnce = useEffectEvent(() => mode === 'CreateRRS' && create());
  useEffect(() => {
    createAtOnce();
  }, []);

  const { act, assign, isAssigning, popup } = useRequisitionActions({
    employerId,
    onBack,
    list,
    resetOrganization,
  });

  return (
    <Screen
      header_title="RRS"
      onPress={() => {
        RootNavigation.goBack();
        updateCount?.(hasChanged);
      }}
      rightIcon="plus-circle-fill"
      rightIconSize={32}
      rightLabel="Create RRS"
      onPressRight={create}
    >
      <OrganizationPicker organizations={organizations} selected={organization} onSelectItem={pickOrganization} />
      <SearchableAccordionList
        list={list}
        sections={findRows(list.rows, searchBy, filter)}
        keyword="RRSId"
        searchBy={searchBy}
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            name={titleOf(row)}
            lines={[
              <Text key="status" style={styles.status}>
                {String(row.RRSStatus ?? '').trim()}
              </Text>,
            ]}
            isOpen={isOpen}
          />
        )}
        renderContent={(row) => (
          <RequisitionDetails
            row={row}
            recruiters={isAdmin ? options : undefined}
            loadRecruiters={recruiters.failure && recruiters.reload}
            picked={pickedFor(row)}
            onPick={(picked) => setPicks({ ...picks, [placeOf(row)]: picked })}
            onAct={(action) => act(action, row)}
            onAssign={() => assign(row, pickedFor(row))}
            isAssigning={isAssigning}
          />
        )}
      />
      {popup}
    </Screen>
  );
}

const styles = StyleSheet.create({
  status: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
