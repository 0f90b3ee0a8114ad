import { sameId } from '@/core/sameId';

import type { ExpenseRequestView } from './types';

export const isPart = ({ ProjectID }: Pick<ExpenseRequestView, 'ProjectID'>) => !!Number(ProjectID);

/** The parts of a divided claim that count, without the cancelled ones. */
export const partsOf = (records: ExpenseRequestView[]) =>
  records.filter((record) => isPart(record) && record.RequestStatus !== 'Cancelled');

/** Whether submitting a divided claim stopped half-way: the raiser's own part waits for its approver, others don't yet. */
export function lacksParts(claim: ExpenseRequestView, records: ExpenseRequestView[]) {
  const parts = partsOf(records).filter(({ RequestStatus }) => RequestStatus !== 'Saved As Draft');
  const total = parts.reduce((sum, { ExpensePercentage }) => sum + Number(ExpensePercentage), 0);
  const isOwn = !claim.RootExpenseId && sameId(claim.SubmittedFor, claim.RequestRaisedBy);
  return isOwn && parts.includes(claim) && claim.RequestStatus === 'Submitted' && total < 100;
}
