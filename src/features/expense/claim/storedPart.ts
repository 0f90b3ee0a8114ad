import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { ExpenseRequestView, ExpenseSplit, ExpenseSummaryItem } from '../types';
import type { ClaimForm } from './claimForm';

/** A claim that the firm has, or may have, of a form: the user's own one, or a colleague's part. */
export interface StoredPart {
  /** 0 as long as no answer has told it. */
  ExpenseId: number;
  SubmittedFor: Id;
  /** The payment ids of its items, by their place, and which items of the form were sent there. */
  paymentIds: number[];
  places: string[];
  /** Those that were sent without an answer. */
  unsurePlaces?: string[];
  /** Its notice was accepted once: it is with the approver. */
  isSubmitted: boolean;
  /** What was accepted last; the same is not sent again. */
  sent?: string;
  told?: string;
  isNoticeLost?: boolean;
  /** A notice that submits it got no answer. */
  mayBeSubmitted?: boolean;
}

export const newPart = (SubmittedFor: Id): StoredPart => ({
  ExpenseId: 0,
  SubmittedFor,
  paymentIds: [],
  places: [],
  isSubmitted: false,
});

/** A part as the firm has it while the form still stands as it was opened. */
export const partFrom = (record: ExpenseRequestView, start: ClaimForm): StoredPart => ({
  ExpenseId: record.ExpenseId,
  SubmittedFor: record.SubmittedFor,
  paymentIds: paymentIdsOf(record),
  places: start.items.map(markOf),
  isSubmitted: Number(record.IsSubmitted) === 1,
});

/** Takes over the ids that no answer has told. Other payment ids than before say that the last change was stored. */
export function readInto(part: StoredPart, record: ExpenseRequestView) {
  const ids = paymentIdsOf(record);
  const isOther = String([...ids].sort()) !== String([...part.paymentIds].sort()); // firms may list them in any order
  if (part.unsurePlaces && isOther) part.places = part.unsurePlaces;
  part.unsurePlaces = undefined;
  part.ExpenseId = record.ExpenseId;
  if (isOther) part.paymentIds = ids;
}

const paymentIdsOf = (record: ExpenseRequestView) =>
  recordsIn(record.ExpenseTypeList).map(({ PaymentDetails }) => PaymentDetails.ExpensePaymentId);

/** Tells the items apart. What was typed before a session ended has other keys than the claim that is read again. */
export const markOf = ({ ExpensePaymentId, expenseSummaryId }: ExpenseSummaryItem) =>
  ExpensePaymentId ? String(ExpensePaymentId) : expenseSummaryId;

/** What is stored of a form, to tell whether it was changed since. */
export const contentOf = (share: ExpenseSplit, isSubmitted: 0 | 1, form: ClaimForm) =>
  JSON.stringify([share, isSubmitted, form.items, form.purpose, form.isAdvanceRequest, form.travelRequest]);

export const undivided: ExpenseSplit = {
  RootExpenseId: null,
  RequestRaisedBy: null,
  EmployeeID: null,
  ProjectID: null,
  ExpensePercentage: null,
};

export const splitOf = ({
  RootExpenseId,
  RequestRaisedBy,
  EmployeeID,
  ProjectID,
  ExpensePercentage,
}: ExpenseSplit) => ({
  RootExpenseId,
  RequestRaisedBy,
  EmployeeID,
  ProjectID,
  ExpensePercentage,
});
