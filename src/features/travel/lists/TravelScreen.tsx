import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { RequestListTab } from '@/controls/RequestListTab';
import { isAllowedClaim } from '@/core/access';
import { TNEClaims } from '@/core/claims';
import { showAlert } from '@/core/messages';
import { failure } from '@/core/result';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';
import type { ClaimEntry } from '@/core/types';
import { useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import {
  GetAdvanceRequests,
  GetAllRequests,
  GetGlobalAccessEmployerList,
  GetMyRequests,
  GetTeamRequests,
  GetTNEClaims,
} from '../services';
import type { Id, TravelRequestSummary } from '../types';
import { TravelRequestCell } from './TravelRequestCell';

const { CNST_VIEWTEAM_TRAVELREQUEST, CNST_VIEWALL_TRAVELREQUEST, CNST_ACCOUNT_PAID_AMOUNT } = TNEClaims;

const ownFields = ['CustomTravelReqId', 'TravelType', 'RequestStatus', 'TravelPurpose'] as const;
const allFields = ['EmployeeName', ...ownFields] as const;
const filterBy = { day: 'CreatedDate', name: 'EmployeeName', status: 'RequestStatus' } as const;

/** The requests for journeys, in as many lists as the user may see. */
export function TravelScreen({ route }: Given<'TRAVEL'>) {
  const { currentpage = 0, filterType = '' } = route.params ?? {};
  const ownEmployer = useStore((state) => state.userInfo?.Employerid);
  const claims = useRecord(loadClaims, { isQuiet: true });
  const may = (claim: string) => isAllowedClaim(claims.record?.all, claim);
  const mayOthers = [CNST_VIEWTEAM_TRAVELREQUEST, CNST_VIEWALL_TRAVELREQUEST, CNST_ACCOUNT_PAID_AMOUNT].some(may);
  const employers = useList(mayOthers ? GetGlobalAccessEmployerList : null);

  const list = {
    keyword: 'TravelRequestId',
    renderHeader: (row: TravelRequestSummary) => <TravelRequestCell cellData={row} />,
    onPressRow: (row: TravelRequestSummary) => RootNavigation.navigate(Routes.TravelDetails, { itemDetails: row }),
  } as const;
  const own = <RequestListTab {...list} load={GetMyRequests} searchBy={ownFields} />;
  const others = { ...list, employers, filterBy, searchBy: allFields };

  const tabs = [
    { title: 'My\nRequests', render: () => own },
    {
      title: 'Team\nRequests',
      claim: CNST_VIEWTEAM_TRAVELREQUEST,
      render: () => (
        <RequestListTab
          {...others}
          load={(employerId: Id) => GetTeamRequests(employerId, filterType)}
          firstEmployer={filterType ? -1 : ownEmployer}
        />
      ),
    },
    {
      title: 'All\nRequests',
      claim: CNST_VIEWALL_TRAVELREQUEST,
      render: () => <RequestListTab {...others} load={GetAllRequests} />,
    },
    {
      title: 'Advance\nRequests',
      claim: CNST_ACCOUNT_PAID_AMOUNT,
      render: () => (
        <RequestListTab
          {...others}
          load={GetAdvanceRequests}
          renderHeader={(row) => <TravelRequestCell cellData={row} dotVisible />}
        />
      ),
    },
  ];
  const pages = tabs.filter(({ claim }) => !claim || may(claim)).map((tab) => ({ key: tab.title, ...tab }));

  return (
    <Screen
      header_title={claims.record ? (mayOthers ? 'Travel' : 'My Requests') : ''}
      rightImage={require('@/images/travel-request.png')}
      rightLabel="New travel request"
      rightIconSize={32}
      onPressRight={() => RootNavigation.navigate(Routes.CreateTravelRequest, {})}
    >
      <RecordView of={claims}>
        {() => (mayOthers ? <TabPages pages={pages} start={currentpage} createAll /> : own)}
      </RecordView>
    </Screen>
  );
}

async function loadClaims() {
  const all = await GetTNEClaims().catch(() => null);
  if (Array.isArray(all)) return { all: all as ClaimEntry[] };
  const close = () => void RootNavigation.goBack();
  showAlert('Error', 'Something went wrong. Please try after some time.', 'Ok', undefined, undefined, close);
  throw failure(0);
}
