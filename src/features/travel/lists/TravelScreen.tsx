import { RequestHub } from '@/controls/requests/RequestHub';
import { TNEClaims } from '@/core/tne/claims';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';

import {
  GetAdvanceRequests,
  GetAllRequests,
  GetGlobalAccessEmployerList,
  GetMyRequests,
  GetTeamRequests,
  GetTNEClaims,
} from '../services';
import type { TravelRequestSummary } from '../types';
import { TravelRequestCell } from './TravelRequestCell';

const { CNST_VIEWTEAM_TRAVELREQUEST, CNST_VIEWALL_TRAVELREQUEST, CNST_ACCOUNT_PAID_AMOUNT } = TNEClaims;

/** The requests for journeys, in as many lists as the user may see. */
export function TravelScreen({ route }: Given<'TRAVEL'>) {
  const { currentpage, filterType = '' } = route.params ?? {};
  const ownEmployer = useStore((state) => state.userInfo?.Employerid);
  return (
    <RequestHub<TravelRequestSummary>
      title="Travel"
      start={currentpage}
      newRequest={{
        label: 'New travel request',
        picture: require('@/images/travel-request.png'),
        onPress: () => RootNavigation.navigate(Routes.CreateTravelRequest, {}),
      }}
      loadClaims={GetTNEClaims}
      loadEmployers={GetGlobalAccessEmployerList}
      loadOwn={GetMyRequests}
      others={[
        {
          title: 'Team\nRequests',
          claim: CNST_VIEWTEAM_TRAVELREQUEST,
          load: (employerId) => GetTeamRequests(employerId, filterType),
          firstEmployer: filterType ? -1 : ownEmployer,
        },
        { title: 'All\nRequests', claim: CNST_VIEWALL_TRAVELREQUEST, load: GetAllRequests },
        { title: 'Advance\nRequests', claim: CNST_ACCOUNT_PAID_AMOUNT, load: GetAdvanceRequests, hasDots: true },
      ]}
      keyword="TravelRequestId"
      searchBy={['EmployeeName', 'CustomTravelReqId', 'TravelType', 'RequestStatus', 'TravelPurpose']}
      filterBy={{ day: 'CreatedDate', name: 'EmployeeName', status: 'RequestStatus' }}
      renderRow={(row, hasDot) => <TravelRequestCell cellData={row} dotVisible={hasDot} />}
      onPressRow={(row) => RootNavigation.navigate(Routes.TravelDetails, { itemDetails: row, of: row.TravelRequestId })}
    />
  );
}
