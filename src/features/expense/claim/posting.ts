import { TNEClaims } from '@/core/tne/claims';
import { log } from '@/core/log';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { failure, isUncertain, messageOf, statusOf } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { itemToSend } from '../item/expenseItem';
import { partsOf } from '../parts';
import {
  GetExpenseDetails,
  PostExpenseRequest,
  SendCancelNotification,
  SendExpenseNotification,
  SendPullbackNotification,
} from '../services';
import type { ExpenseRequestView, ExpenseSplit } from '../types';
import { moduleOf } from '../workflow';
import { isDividedHere, type Claimant, type ClaimForm, type SplitWithRow } from './claimForm';
import { claimLookup } from './newClaim';
import { contentOf, markOf, newPart, partFrom, readInto, splitOf, undivided, type StoredPart } from './storedPart';

interface Opened {
  userId: Id;
  /** The claim that is changed, with all that belong to it; nothing for a new one. */
  claim?: ExpenseRequestView;
  records: ExpenseRequestView[];
  /** The form as it was opened. */
  start: ClaimForm;
}

export interface Given {
  form: ClaimForm;
  claimant: Claimant;
  /** Those who share the claim, the user among them; null when it is not shared. */
  rows: SplitWithRow[] | null;
  isSubmitted: 0 | 1;
}

/** What is claimed for somebody else need not be in the user's own list. */
const lost = 'The request may be stored all the same. Please look under "My Requests" before you send it again.';
const own = 'own';

/**
 * Stores a claim and tells its approver; one that is shared then goes to each colleague too. It stops at the first
 * failure. Pressed again, it goes on from there: what is stored is changed, and nothing is claimed a second time.
 */
export function createPosting({ userId, claim, records, start }: Opened) {
  const wasDraft = claim?.RequestStatus === 'Saved As Draft';
  const stored = new Map<string, StoredPart>();
  /** Colleagues' parts that are to be cancelled, and the ids of all that ever were. */
  const leaving = new Set<StoredPart>();
  const left = new Set<number>();
  const steps = createSteps();
  let isStopped = false;

  if (claim) stored.set(own, partFrom(claim, start));
  if (claim && isDividedHere(claim, records)) {
    for (const record of partsOf(records)) {
      if (record === claim) continue;
      const part = partFrom(record, start);
      // It may be approved by now, and then can only stay as it is.
      if (part.isSubmitted) part.sent = part.told = contentOf(splitOf(record), 1, start);
      stored.set(String(record.EmployeeID), part);
    }
  }

  const withdraw = async (part: StoredPart) => {
    const answer = await SendPullbackNotification({
      RequestId: part.ExpenseId,
      ModulePageName: TNEClaims.CNST_MODULE_EXPENSE_REQUEST_SPLIT,
      NotificationType: TNEClaims.CNST_NOTIFICATION_PULLBACK_TYPE,
      RequestRaisedFor: part.SubmittedFor,
      Level: 1,
      Comments: 'Split Cancel Request',
      EventId: 511,
    });
    leaving.delete(part); // a conflict says that it was cancelled or decided before
    return answer;
  };
  /** A part that is left counts as cancelled at once: who is taken in again gets a new one. */
  const leaveOut = (rows: SplitWithRow[]) => {
    for (const [employee, part] of stored) {
      if (employee === own || rows.some(({ EmployeeId }) => sameId(EmployeeId, employee))) continue;
      if (!part.ExpenseId) continue; // it may be there all the same, which is read back later
      stored.delete(employee);
      leaving.add(part);
      left.add(part.ExpenseId);
    }
  };

  /** A claim stays with whom it was stored for: for somebody else, a new one takes its place. */
  const replaceOther = async ({ claimant, form }: Given) => {
    const part = stored.get(own);
    if (!part || sameId(part.SubmittedFor, claimant.EmployeeId)) return;
    const module = moduleOf(form.items[0].ExpenseTypeId);
    if (part.ExpenseId) await SendCancelNotification(part.ExpenseId, part.SubmittedFor, 'For somebody else', module);
    stored.delete(own);
    steps.forget();
  };

  /** After a stop, what was stored has ids that no answer has told. */
  const readBack = async () => {
    const ownPart = stored.get(own);
    if (ownPart) ownPart.ExpenseId ||= (await steps.settle(own))?.answer.payload ?? 0;
    const root = ownPart?.ExpenseId;
    if (!root) return;
    const { payload } = await GetExpenseDetails(root);
    for (const record of recordsIn(payload)) {
      const part = stored.get(sameId(record.ExpenseId, root) ? own : String(record.EmployeeID));
      if (!part || record.RequestStatus === 'Cancelled' || left.has(record.ExpenseId)) continue;
      if (part.ExpenseId && !sameId(part.ExpenseId, record.ExpenseId)) continue;
      readInto(part, record);
    }
  };

  const store = async (name: string, share: ExpenseSplit, SubmittedFor: Id, given: Given) => {
    const { form, claimant } = given;
    const part = stored.get(name) ?? newPart(SubmittedFor);
    stored.set(name, part);
    const { items: all, purpose, isAdvanceRequest, travelRequest } = form;
    const isSubmitted = flagOf(part, given);
    const what = contentOf(share, isSubmitted, form);
    if (part.sent === what) return { part, what };

    // The share that was stored before stays to the last digit.
    const isKept = !given.rows && !!share.ProjectID;
    const list = all.map((item) => {
      const paymentId = part.paymentIds[part.places.indexOf(markOf(item))] ?? 0;
      const isItem = ({ PaymentDetails }: ExpenseRequestView['ExpenseTypeList'][number]) =>
        PaymentDetails.ExpensePaymentId === paymentId;
      return itemToSend(item, {
        config: getTNEConfig(),
        paymentId,
        isNewClaim: !claim && !part.ExpenseId,
        percentage: given.rows && share.ExpensePercentage,
        stored: isKept ? claim?.ExpenseTypeList.find(isItem) : undefined,
      });
    });
    part.sent = undefined; // without an answer, nobody knows which of the two is stored
    const isNew = name === own && !part.ExpenseId;
    const isForOther = !sameId(SubmittedFor, userId);
    const post = async () => {
      const answer = await accepted(
        PostExpenseRequest(
          part.ExpenseId,
          SubmittedFor,
          claimant.EmployerId,
          isAdvanceRequest,
          '',
          purpose,
          travelRequest?.TravelRequestId ?? 0,
          list,
          isSubmitted,
          share,
        ),
        isNew && isForOther ? lost : undefined,
      );
      if (!(answer.payload > 0)) throw failure(200, { Message: 'Error in saving expense request.' });
      return answer;
    };
    const places = all.map(markOf);
    try {
      const sent = { SubmittedFor, Purpose: purpose, items: list };
      const { payload } = await (isNew ? steps.do(own, sent, post, claimLookup) : post());
      part.ExpenseId ||= payload;
      part.places = places;
    } catch (refusal) {
      if (isUncertain(refusal)) part.unsurePlaces = places;
      throw refusal;
    }
    part.sent = what;
    return { part, what };
  };

  const tell = async (part: StoredPart, what: string, given: Given) => {
    const { form, claimant } = given;
    const isSubmitted = flagOf(part, given);
    if (part.told === what || (wasDraft && !isSubmitted)) return;
    const module = moduleOf(form.items[0].ExpenseTypeId);
    try {
      await accepted(SendExpenseNotification(part.isSubmitted, part.ExpenseId, module, claimant.EmployeeId));
    } catch (refusal) {
      // After a notice without a clear answer, a conflict says that it had arrived.
      const hadArrived = part.isNoticeLost && statusOf(refusal) === 409;
      part.isNoticeLost = isUncertain(refusal);
      part.mayBeSubmitted ||= part.isNoticeLost && isSubmitted === 1;
      if (!hadArrived) throw refusal;
    }
    part.told = what;
    part.isSubmitted ||= isSubmitted === 1;
  };

  return {
    hasSent: steps.hasSent,

    /** For `useNote`. */
    note: () => (claim ? undefined : steps.note(own, claimLookup)),

    /** Whether the approver has the user's own part, or may have it: it is no draft any more. */
    isSubmitted: () => {
      const part = stored.get(own);
      return !!part && (part.isSubmitted || !!part.mayBeSubmitted);
    },

    /** Cancels the parts of those who are no longer among the rows, without waiting for it. */
    leave: (rows: SplitWithRow[]) => {
      leaveOut(rows);
      leaving.forEach((part) => withdraw(part).catch((refusal) => log('A part was not withdrawn', refusal)));
    },

    post: async (given: Given) => {
      const { rows } = given;
      for (const part of leaving) await withdraw(part);
      if (isStopped) await readBack();
      isStopped = true;
      leaveOut(rows ?? []);
      for (const part of leaving) await withdraw(part);
      await replaceOther(given);

      const shareOf = (row: SplitWithRow): ExpenseSplit => ({
        RootExpenseId: null,
        RequestRaisedBy: Number(userId),
        EmployeeID: Number(row.EmployeeId),
        ProjectID: Number(row.ProjectId),
        ExpensePercentage: Number(row.splitPercentage),
      });
      const isUser = ({ EmployeeId }: SplitWithRow) => sameId(EmployeeId, userId);
      const ownRow = rows?.find(isUser);
      const ownShare = ownRow ? shareOf(ownRow) : claim?.ProjectID ? splitOf(claim) : undivided;
      const root = await store(own, ownShare, given.claimant.EmployeeId, given);
      await tell(root.part, root.what, given);

      for (const row of rows ?? []) {
        if (isUser(row)) continue;
        const share = { ...shareOf(row), RootExpenseId: root.part.ExpenseId };
        try {
          const { part, what } = await store(String(row.EmployeeId), share, row.EmployeeId, given);
          await tell(part, what, given);
        } catch (refusal) {
          if (!given.isSubmitted) throw refusal;
          const words = `Your part is submitted, but not that of ${row.EmpNameID}. Press "Submit" again, or edit the claim later.`;
          throw failure(statusOf(refusal), { Message: `${messageOf(refusal)} ${words}` });
        }
      }
    },
  };
}

/** What is with its approver is no draft any more, whatever the rest is saved as. */
const flagOf = (part: StoredPart, given: Given) => (part.isSubmitted ? 1 : given.isSubmitted);
