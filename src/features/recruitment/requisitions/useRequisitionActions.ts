import { useTextPopup } from '@/controls/useTextPopup';
import { showFlashMessage, flashRefusal } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { Id } from '@/core/types';
import { type Changed, recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { wait } from '@/core/wait';

import { valueCells } from '../cells';
import { getWorkFlowDetails } from '../services';
import { canBeAssigned, editMode, type CardAction, type RecruiterOption } from './requisitionList';
import { GetCancellationReason, insertCancellationReason, PostAssignRecruiter, PostCloseRRS } from './services';
import type { RRSDetailRow } from './types';

interface Options {
  /** The organisation whose requisitions are shown. */
  employerId: Id | undefined;
  onBack: (isStored: boolean) => void;
  list: Changed<RRSDetailRow[]>;
  resetOrganization: () => void;
}

/** What the buttons of a requisition's card do. */
export function useRequisitionActions({ employerId, onBack, list, resetOrganization }: Options) {
  const [ask, popup] = useTextPopup();

  const change = useChange(list);
  /** Whether it has another status by now, or is gone. */
  const hasEnded = (row: RRSDetailRow) => (now: RRSDetailRow[]) =>
    !now.some((one) => sameId(one.RRSId, row.RRSId) && one.RRSStatus === row.RRSStatus);

  const end = async (row: RRSDetailRow, comments: string, reasonId: Id, isDeletion: boolean) => {
    const workflow = await accepted(getWorkFlowDetails('RRSCANCELLATION'));
    const answer = insertCancellationReason(
      valueCells({
        RRSId: row.RRSId,
        RrsTransid: 0,
        updatedby: getUserInfo()!.EmployeeID,
        comments,
        CancelledReasonId: reasonId,
        RequestType: isDeletion ? '' : 'RRSCANCELLATION',
        WorkflowId: workflow.payload?.[0]?.WorkflowId ?? 0, // not every firm has one
        Isdeleted: isDeletion ? 'Y' : 'N',
      }),
    );
    const [done, failed] = isDeletion ? ['deleted', 'deletion'] : ['canceled', 'cancellation'];
    await change(answer, {
      done: `RRS ${done} Successfully`,
      failed: `Failed ${failed} of the RRS`,
      isDone: hasEnded(row),
    });
  };

  const close = (row: RRSDetailRow) => {
    const title = 'Please provide reason for RRS closure';
    ask({
      title,
      of: row.RRSId,
      placeholder: 'Enter RRS closure reason',
      missing: title,
      send: async (text) => {
        const answer = PostCloseRRS(row.RRSId, text, 0, 'RRSCANCELLATION', 'N');
        await change(answer, {
          done: 'RRS closed successfully',
          failed: 'Failed to close RRS',
          isDone: hasEnded(row),
        });
        resetOrganization();
      },
    });
  };

  const cancel = async (row: RRSDetailRow) => {
    const reasons = await GetCancellationReason().catch((refusal) => {
      flashRefusal(refusal, 'Failed to receive RRS Cancellation reasons');
    });
    if (!reasons) return;
    const title = 'Please provide reason for RRS cancellation';
    ask({
      title,
      of: row.RRSId,
      placeholder: 'Enter RRS cancellation reason',
      missing: title,
      reasons: recordsIn(reasons.payload).map((one) => [one.CancelledReasonId, one.CancelledReason]),
      send: (text, reasonId) => end(row, text, reasonId, false),
    });
  };

  const remove = (row: RRSDetailRow) => {
    const title = 'Please provide reason for RRS deletion';
    ask({
      title,
      of: row.RRSId,
      placeholder: 'Enter RRS deletion reason',
      missing: title,
      send: (text) => end(row, text, 0, true),
    });
  };

  const open = (mode: string, { RRSId }: RRSDetailRow) =>
    RootNavigation.navigate(Routes.CreateRRS, { mode, rrsId: RRSId, employerId, onBack });
  const actions: Record<CardAction, (row: RRSDetailRow) => unknown> = {
    Edit: (row) => open(editMode(row.RRSStatus), row),
    Copy: (row) => open('C', row),
    Delete: remove,
    Close: close,
    Cancel: cancel,
  };
  const [act] = useAction((action: CardAction, row: RRSDetailRow) => actions[action](row));

  const [assign, isAssigning] = useAction(async (row: RRSDetailRow, recruiters: RecruiterOption[]) => {
    const ids = recruiters.map(({ value }) => value).join();
    const fault = !canBeAssigned(row.RRSStatus)
      ? 'RRS status must be In-process or Approved.'
      : !ids && 'Please select Recruiter.';
    if (fault) {
      await wait(2000);
      return showFlashMessage(fault);
    }
    const answer = PostAssignRecruiter(row.RRSId, ids, 'RRSALLOCATION', 0);
    await change(answer, {
      done: 'Recruiter Assigned Successfully.',
      failed: 'Failed to assign recruiter.',
      isDone: (now) => now.some((one) => sameId(one.RRSId, row.RRSId) && one.Recruiters === ids),
    }).catch(async (refusal) => {
      await wait(2000); // the list is there again by then
      throw refusal;
    });
  });

  return { act, assign, isAssigning, popup };
}
