import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { confirm, dropMessages, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { accepted } from '@/core/sending/accepted';
import { isRefused } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import type { ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { useTyped } from '@/core/useTyped';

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
import { inputOf, itemOffersOf, keyOf, type ItemInput, type Viewer } from './claimRules';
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
  claim: ExpenseRequestView;
  viewer: Viewer;
  /** Opens these items, and closes all others. */
  show: (keys: string[]) => void;
  /** Loads the claim again. */
  reload: () => void;
  /** The same, and forgets what was typed and decided. */
  startAnew: () => void;
  onAcknowledged: () => void;
}

/** What can be done with a claim, and what is typed and decided for its items. */
export function useClaimActions({ claim, viewer, show, reload, startAnew, onAcknowledged }: Handled) {
  const { config, rights, userId } = viewer;
  const { ExpenseId: id, SubmittedFor: owner } = claim;
  const navigation = useNavigation();
  const [typed, setTyped] = useTyped<Record<string, Partial<ItemInput>>>('inputs', {});
  const [steps] = useState(createSteps);

  const rows = recordsIn(claim.ExpenseTypeList).map((item): ItemRow => ({
    item,
    input: { ...inputOf(item, claim, rights), ...typed[keyOf(item)] },
    needsApproved: itemOffersOf(item, claim, viewer).needsApproved,
  }));
  const change = (item: ExpenseItem, part: Partial<ItemInput>) => {
    const key = keyOf(item);
    setTyped((last) => ({ ...last, [key]: { ...last[key], ...part } }));
  };

  const isFaulty = (fault: RowFault | undefined) => {
    if (!fault) return false;
    show([keyOf(fault.row.item)]);
    showFlashMessage(fault.words);
    return true;
  };

  /** It may be settled all the same, by somebody else or without an answer: the claim is shown as it is now. */
  const tried = <Given extends unknown[]>(action: (...given: Given) => Promise<void>) => {
    return (...given: Given) =>
      action(...given).catch((refusal) => {
        if (isRefused(refusal)) steps.forget();
        reload();
        throw refusal;
      });
  };
  const [run, isBusy] = useAction((action: () => Promise<void>) => tried(action)());

  /** Stores what was entered and then tells people of it; after a failure of the second, only that is done again. */
  const settle = async (updates: ExpensePaymentUpdate[], notify: () => Promise<ServiceResult>, words: string) => {
    const entered = updates.map(({ EditedOn, ...update }) => update);
    await whileBusy(async () => {
      await steps.do('updates', entered, () => UpdateExpensePayments(updates));
      await accepted(notify());
    });
    showFlashMessage(words);
    startAnew();
  };

  return {
    rows,
    change,
    isBusy,

    /** Only held here until all decisions are sent. */
    approveReject: (row: ItemRow, decision: 'A' | 'R') => {
      dropMessages();
      const words = decisionFault(row, decision, config);
      if (words) return showFlashMessage(words);
      change(row.item, { ApproveRejectFlag: decision });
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
        const isApproval = rows.some(({ input }) => input.ApproveRejectFlag === 'A');
        const send = isApproval ? SendApprovalNotification : SendRejectionNotification;
        const module = moduleOf(claim.ExpenseTypeList[0]?.ExpenseTypeId, 'ExpenseRequest');
        await settle(
          decisionsToSend(claim, rows, userId),
          () => send(id, module, owner, claim.ApprovalLevel ?? 0),
          `Expense request has been ${isApproval ? 'approved' : 'rejected'}.`,
        );
      }),

    acknowledgeRequest: () =>
      run(async () => {
        await whileBusy(() => accepted(PostAcknowledgeRequest(id, owner)));
        showFlashMessage('Request acknowledged successfully.');
        onAcknowledged();
      }),

    markAmountPaid: () =>
      run(async () => {
        if (isFaulty(paymentFault(rows, config))) return;
        await settle(
          paymentsToSend(claim, rows, userId),
          () => SendAmountPaidNotification(id, owner),
          'Marked as paid successfully.',
        );
      }),

    /** For a popup, which tells why it failed and stays open then. */
    cancelRequest: tried(async (reason: string) => {
      await accepted(SendCancelNotification(id, owner, reason, moduleOf(claim.ExpenseTypeList[0]?.ExpenseTypeId)));
      showFlashMessage('Expense Request has been cancelled successfully.');
      if (navigation.isFocused()) RootNavigation.goBack(); // the user may have gone on
    }),
  };
}
