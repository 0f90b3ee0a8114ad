import { useNavigation } from '@react-navigation/native';

import { changesFrom } from '@/core/changesFrom';
import { meaningOf } from '@/core/meaningOf';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Lookup } from '@/core/sending/known';
import { isRefused } from '@/core/sending/result';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { useMarked } from '@/core/useMarked';
import type { CheckedRecord } from '@/core/useRecord';
import { useTyped } from '@/core/useTyped';

import { askedIn } from '../claim/claimForm';
import { loadClaim } from '../claim/newClaim';
import { askedWith } from '../item/expenseItem';
import {
  PostAcknowledgeRequest,
  SendAmountPaidNotification,
  SendApprovalNotification,
  SendCancelNotification,
  SendRejectionNotification,
  UpdateExpensePayments,
} from '../services';
import type { ExpenseItem, ExpensePaymentUpdate, ExpenseRequestView } from '../types';
import { moduleOf } from '../workflow';
import {
  inputOf,
  itemOffersOf,
  keyOf,
  type ItemInput,
  type offersOf,
  type OpenedClaim,
  type Viewer,
} from './claimRules';
import { areSaid, commentsIn, type Comment } from './comments';
import {
  decisionFault,
  decisionsToSend,
  paymentFault,
  paymentsToSend,
  submitFault,
  type ItemRow,
  type RowFault,
} from './decisions';

interface Handled {
  /** How the claim is loaded. */
  shown: CheckedRecord<OpenedClaim>;
  claim: ExpenseRequestView;
  viewer: Viewer;
  offers: ReturnType<typeof offersOf>;
  /** Opens these items, and closes all others. */
  show: (keys: string[]) => void;
  /** Loads the claim again, and forgets what was typed and decided. */
  startAnew: () => void;
  onAcknowledged: () => void;
}

const isNow = (isIt: (claim: ExpenseRequestView) => boolean | undefined) => (now?: OpenedClaim) =>
  !!now && !!isIt(now.claim);
const isCancelled = ({ RequestStatus }: ExpenseRequestView) => RequestStatus === 'Cancelled';

/** What can be done with a claim, and what is typed and decided for its items. */
export function useClaimActions({ claim, viewer, shown, offers, show, startAnew, ...rest }: Handled) {
  const { onAcknowledged } = rest;
  const { config, rights, userId } = viewer;
  const { ExpenseId: id, SubmittedFor: owner } = claim;
  const navigation = useNavigation();
  const [typed, setTyped] = useTyped<Record<string, Partial<ItemInput>>>(
    'inputs',
    {},
    offers.decide || offers.acknowledge || offers.pay,
  );
  const steps = useSteps('steps');
  const load = () => loadClaim(id);

  /** Of a decision on what has changed since, only the comment is left. */
  const enteredFor = (item: ExpenseItem, all: typeof typed) => {
    const own = all[keyOf(item)];
    const isOld = own?.decidedOn && own.decidedOn !== meaningOf(askedWith(item));
    return isOld ? { Comments: own.Comments ?? '' } : own;
  };
  const rows = recordsIn(claim.ExpenseTypeList).map((item): ItemRow => ({
    item,
    input: { ...inputOf(item, claim, rights), ...enteredFor(item, typed) },
    needsApproved: itemOffersOf(item, claim, viewer).needsApproved,
  }));
  const { mark, release, faultOf } = useMarked<keyof ItemInput>();
  const enter = (item: ExpenseItem, part: Partial<ItemInput>) => {
    const key = keyOf(item);
    release(key, Object.keys(part) as (keyof ItemInput)[]);
    const given = inputOf(item, claim, rights);
    setTyped((last) => ({ ...last, [key]: changesFrom(given, { ...enteredFor(item, last), ...part }) }));
  };

  /** Tells what is wrong with an item, and leads to the field. */
  const isFaulty = (fault: RowFault | undefined) => {
    if (!fault) return false;
    const key = keyOf(fault.row.item);
    show([key]);
    showFlashMessage(fault.words);
    if (fault.field) mark(key, fault.field);
    return true;
  };

  const change = useChange(shown);
  const [run, isBusy] = useAction((action: () => Promise<unknown>) => action());

  /** Each decision adds a comment to those that are there: sent twice, it would be said twice. */
  const comments: Lookup<Comment, ExpensePaymentUpdate[]> = {
    rows: async () => commentsIn(await load()),
    id: ({ SeqNo, line }) => `${SeqNo} ${line}`,
    find: (added, sent) => areSaid(sent, added) && { type: 'SUCCESS' },
  };

  /** Stores what was entered and then tells people of it; after a failure of the second, only that is done again. */
  const settle = async (
    updates: ExpensePaymentUpdate[],
    notify: () => Promise<ServiceResult>,
    isDone: (now: ExpenseRequestView) => boolean | undefined,
    words: string,
    lookup?: typeof comments,
  ) => {
    // Sent again, they are the same ones, whatever the order in which the firm lists the items by then.
    const entered = updates.map(({ EditedOn, ...update }) => update).sort((one, other) => one.SeqNo - other.SeqNo);
    await whileBusy(async () => {
      await change(
        steps.do('updates', entered, () => UpdateExpensePayments(updates), lookup),
        { isStep: true },
      );
      await change(notify(), { done: words, isDone: isNow(isDone), reloads: false });
    }).catch((refusal) => {
      if (isRefused(refusal)) steps.forget();
      throw refusal;
    });
    startAnew();
  };

  return {
    rows,
    faultOf,
    change: enter,
    isBusy,

    /** Only held here until all decisions are sent. */
    approveReject: (row: ItemRow, decision: 'A' | 'R') => {
      const fault = decisionFault(row, decision, config);
      if (isFaulty(fault && { row, ...fault })) return;
      enter(row.item, { ApproveRejectFlag: decision, decidedOn: meaningOf(askedWith(row.item)) });
      show([]);
    },

    reset: () => {
      setTyped({});
      show([]);
    },

    submitRequest: () =>
      run(async () => {
        if (isFaulty(submitFault(rows, config))) return;
        if (!(await confirm('Confirmation', 'Do you want to proceed with request?'))) return;
        if (!(await shown.isAsShown((now) => askedIn(now.claim)))) return;
        const isApproval = rows.some(({ input }) => input.ApproveRejectFlag === 'A');
        const send = isApproval ? SendApprovalNotification : SendRejectionNotification;
        const module = moduleOf(rows[0]?.item.ExpenseTypeId, 'ExpenseRequest');
        await steps.note('updates', { ...comments, rows: async () => commentsIn(claim) });
        await settle(
          decisionsToSend(claim, rows, userId),
          () => send(id, module, owner, claim.ApprovalLevel ?? 0),
          (now) => (isApproval ? !now.CanIApproveReject && !now.IsRejected && !isCancelled(now) : now.IsRejected),
          `Expense request has been ${isApproval ? 'approved' : 'rejected'}.`,
          comments,
        );
      }),

    acknowledgeRequest: () =>
      run(async () => {
        const sent = whileBusy(() => PostAcknowledgeRequest(id, owner));
        const done = 'Request acknowledged successfully.';
        await change(sent, { done, isDone: isNow((now) => now.IsAcknowledged), reloads: false });
        onAcknowledged();
      }),

    markAmountPaid: () =>
      run(async () => {
        if (isFaulty(paymentFault(rows, config))) return;
        await settle(
          paymentsToSend(claim, rows, userId),
          () => SendAmountPaidNotification(id, owner),
          (now) => now.IsPaidRequest,
          'Marked as paid successfully.',
        );
      }),

    /** For a popup, which tells why it failed and stays open then. */
    cancelRequest: async (reason: string) => {
      const module = moduleOf(rows[0]?.item.ExpenseTypeId);
      await change(() => SendCancelNotification(id, owner, reason, module), {
        done: 'Expense Request has been cancelled successfully.',
        isDone: isNow(isCancelled),
        reloads: false,
      });
      setTyped({});
      if (navigation.isFocused()) RootNavigation.goBack(); // the user may have gone on
    },
  };
}
