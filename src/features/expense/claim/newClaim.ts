import { meaningOf } from '@/core/meaningOf';
import { toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { itemToSend } from '../item/expenseItem';
import { GetExpenseDetails, GetMyRequests } from '../services';
import type { ExpenseItem, ExpenseRequestSummary, ExpenseRequestView, Receipt } from '../types';

/** A claim as it is stored now, without those that share it. */
export async function loadClaim(id: Id) {
  const { payload } = await GetExpenseDetails(id);
  return recordsIn(payload).find(({ ExpenseId }) => sameId(ExpenseId, id));
}

interface SentClaim {
  SubmittedFor: Id;
  Purpose: string;
  items: ReturnType<typeof itemToSend>[];
}

/** Finds a new claim of the user's that was stored although nobody heard of it. */
export const claimLookup: Lookup<ExpenseRequestSummary, SentClaim, { payload: number }> = {
  rows: async () => recordsIn((await GetMyRequests()).payload),
  id: ({ ExpenseId }) => ExpenseId,
  find: async (added, sent) => {
    for (const { ExpenseId } of added) {
      const claim = await loadClaim(ExpenseId);
      if (claim && isSameClaim(claim, sent)) return { payload: Number(ExpenseId) };
    }
    return undefined;
  },
};

/** The firm may have taken away the blanks around what was typed. */
const isSameClaim = (claim: ExpenseRequestView, sent: SentClaim) =>
  ['Saved As Draft', 'Submitted'].includes(claim.RequestStatus) &&
  sameId(claim.SubmittedFor, sent.SubmittedFor) &&
  String(claim.Purpose ?? '').trim() === sent.Purpose.trim() &&
  textOf(recordsIn(claim.ExpenseTypeList)) === textOf(sent.items);

/** What tells the items of one claim from those of another; a day that was not picked is sent as words. */
const textOf = (items: (ExpenseItem | SentClaim['items'][number])[]) =>
  meaningOf(
    items.map(({ ExpenseTypeId, DocumentList, PaymentDetails: payment }) => [
      ExpenseTypeId,
      /^\d{4}-\d\d-\d\d/.exec(String(payment.BillDate))?.[0],
      toHundredths(payment.AmountTransaction),
      toHundredths(payment.ConvertedAmount),
      recordsIn<Receipt>(DocumentList).map(({ DocumentId }) => ({ DocumentId })),
    ]),
  );
