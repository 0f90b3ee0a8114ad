import { toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { createSendOnce } from '@/core/sending/sendOnce';
import type { Id, ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { itemToSend } from '../item/expenseItem';
import { GetExpenseDetails, GetMyRequests } from '../services';
import type { ExpenseItem, ExpenseRequestSummary, ExpenseRequestView, Receipt } from '../types';

interface SentClaim {
  SubmittedFor: Id;
  Purpose: string;
  items: ReturnType<typeof itemToSend>[];
}

/** Stores a new claim of the user's once, though its answer may get lost, and though there may be an equal older one. */
export function createNewClaim() {
  const sendOnce = createSendOnce();
  let sent: SentClaim;
  let foundId = 0;
  const lookup: Lookup<ExpenseRequestSummary, void, boolean> = {
    rows: async () => recordsIn((await GetMyRequests()).payload),
    id: ({ ExpenseId }) => ExpenseId,
    find: async (added) => {
      foundId = await findClaim(added, sent);
      return foundId > 0;
    },
  };
  return {
    /** Notes which claims there are while people type. */
    note: () => sendOnce.note(lookup),
    /** The id of the claim if it is there although nobody heard of it, else 0. To be asked before it is sent again. */
    find: async () => ((await sendOnce.hasArrived(lookup)) ? foundId : 0),
    store: async (claim: SentClaim, post: () => Promise<ServiceResult<number>>) => {
      sent = claim;
      return (await sendOnce(post, lookup))!;
    },
  };
}

async function findClaim(added: ExpenseRequestSummary[], sent: SentClaim) {
  for (const { ExpenseId } of added) {
    const { payload } = await GetExpenseDetails(ExpenseId);
    const claim = recordsIn(payload).find((one) => sameId(one.ExpenseId, ExpenseId));
    if (claim && isSameClaim(claim, sent)) return Number(ExpenseId);
  }
  return 0;
}

/** The firm may have taken away the blanks around what was typed. */
const isSameClaim = (claim: ExpenseRequestView, sent: SentClaim) =>
  ['Saved As Draft', 'Submitted'].includes(claim.RequestStatus) &&
  sameId(claim.SubmittedFor, sent.SubmittedFor) &&
  String(claim.Purpose ?? '').trim() === sent.Purpose.trim() &&
  textOf(recordsIn(claim.ExpenseTypeList)) === textOf(sent.items);

/** What tells the items of one claim from those of another; a day that was not picked is sent as words. */
const textOf = (items: (ExpenseItem | SentClaim['items'][number])[]) =>
  JSON.stringify(
    items.map(({ ExpenseTypeId, DocumentList, PaymentDetails: payment }) => [
      Number(ExpenseTypeId),
      /^\d{4}-\d\d-\d\d/.exec(String(payment.BillDate))?.[0],
      toHundredths(payment.AmountTransaction),
      toHundredths(payment.ConvertedAmount),
      recordsIn<Receipt>(DocumentList).map(({ DocumentId }) => String(DocumentId)),
    ]),
  );
