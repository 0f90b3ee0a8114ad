import { toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';
import { recordsIn } from '@/core/useList';
import type { Id } from '@/features/travel/types';

import type { itemToSend } from '../item/expenseItem';
import { GetExpenseDetails, GetMyRequests } from '../services';
import type { ExpenseItem, Receipt } from '../types';

export interface SentClaim {
  SubmittedFor: Id;
  Purpose: string;
  items: ReturnType<typeof itemToSend>[];
}

const isOpen = ({ RequestStatus }: { RequestStatus: string }) =>
  ['Saved As Draft', 'Submitted'].includes(RequestStatus);

/** The id of a new claim that got no answer, or 0 if the firm does not have it. Only the user's newest one can be it. */
export async function findClaim(sent: SentClaim) {
  const { payload: rows } = await GetMyRequests();
  const newest = Math.max(0, ...recordsIn(rows).map(({ ExpenseId }) => Number(ExpenseId)));
  if (!newest) return 0;
  const { payload: records } = await GetExpenseDetails(newest);
  const claim = recordsIn(records).find(({ ExpenseId }) => sameId(ExpenseId, newest));
  const isIt =
    claim &&
    isOpen(claim) &&
    sameId(claim.SubmittedFor, sent.SubmittedFor) &&
    String(claim.Purpose ?? '') === sent.Purpose &&
    textOf(recordsIn(claim.ExpenseTypeList)) === textOf(sent.items);
  return isIt ? newest : 0;
}

/** What tells the items of one claim from those of another. */
const textOf = (items: (ExpenseItem | SentClaim['items'][number])[]) =>
  JSON.stringify(
    items.map(({ ExpenseTypeId, DocumentList, PaymentDetails: payment }) => [
      Number(ExpenseTypeId),
      String(payment.BillDate ?? '').slice(0, 10),
      toHundredths(payment.AmountTransaction),
      toHundredths(payment.ConvertedAmount),
      recordsIn<Receipt>(DocumentList).map(({ DocumentId }) => String(DocumentId)),
    ]),
  );
