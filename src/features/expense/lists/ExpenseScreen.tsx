import { RequestHub } from '@/controls/requests/RequestHub';
import { TNEClaims } from '@/core/tne/claims';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { GetTNEClaims } from '@/features/travel/services';

import {
  GetAllRequests,
  GetGlobalAccessEmployerList,
  GetMyRequests,
  GetReimRequests,
  GetTeamRequests,
} from '../services';
import type { ExpenseRequestSummary } from '../types';
import { ExpenseRequestCell } from './ExpenseRequestCell';

const { CNST_VIEW_TEAM_EXPENSEREQUEST, CNST_VIEW_ALL_EXPENSEREQUEST, CNST_VIEW_REIMBURSEMENT_REQ } = TNEClaims;

/** The claims for expenses, in as many lists as the user may see. */
export function ExpenseScreen({ route }: Given<'EXPENSE'>) {
  const { currentpage, shouldFilter, filterType = '' } = route.params ?? {};
  return (
    <RequestHub<ExpenseRequestSummary>
      title="Expenses"
      start={currentpage}
      newRequest={{
        label: 'New expense request',
        picture: require('@/images/new-request.png'),
        onPress: () => RootNavigation.navigate(Routes.CreateExpense, {}),
      }}
      loadClaims={loadClaims}
      loadEmployers={GetGlobalAccessEmployerList}
      loadOwn={GetMyRequests}
      others={[
        {
          title: 'Team\nRequests',
          claim: CNST_VIEW_TEAM_EXPENSEREQUEST,
          load: (employerId) => GetTeamRequests(employerId, filterType),
          unfiltered: shouldFilter ? isPending : undefined,
        },
        { title: 'All\nRequests', claim: CNST_VIEW_ALL_EXPENSEREQUEST, load: GetAllRequests },
        { title: 'Reimb\nRequests', claim: CNST_VIEW_REIMBURSEMENT_REQ, load: GetReimRequests, hasDots: true },
      ]}
      keyword="ExpenseId"
      searchBy={['RequestedBy', 'ClaimNumber', 'RequestStatus', 'ConvertedAmount']}
      filterBy={{ day: 'AppliedOn', name: 'RequestedBy', status: 'RequestStatus' }}
      renderRow={(row, hasDot) => <ExpenseRequestCell cellData={row} dotVisible={hasDot} />}
      onPressRow={({ ExpenseId }) => RootNavigation.navigate(Routes.ExpenseDetails, { itemDetails: { ExpenseId } })}
    />
  );
}

/** Everybody may claim: who has no rights at all has not been told them. */
async function loadClaims() {
  const claims = await GetTNEClaims();
  return Array.isArray(claims) && claims.length ? claims : null;
}

const isPending = ({ RequestStatus }: ExpenseRequestSummary) =>
  ['submitted', 'in-process'].includes(String(RequestStatus).toLowerCase());
