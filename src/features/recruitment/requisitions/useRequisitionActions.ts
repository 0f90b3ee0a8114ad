import { useTextPopup } from '@/controls/useTextPopup';
import { showFlashMessage, flashRefusal } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { accepted } from '@/core/sending/accepted';
import { failure, isFromFirm, messageOf, statusOf, wasNotSent } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import type { Id, ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { wait } from '@/core/wait';

import { valueCells } from '../cells';
import { getWorkFlowDetails } from '../services';
import { canBeAssigned, editMode, type CardAction, type RecruiterOption } from './requisitionList';
import { GetCancellationReason, insertCancellationReason, PostAssignRecruiter, PostCloseRRS } from './services';
import type { RRSDetailRow } from './types';

const noAnswer = 'No answer has come, but it may be done. The list shows how it stands.';

interface Options {
  /** The organisation whose requisitions are shown. */
  employerId: Id | undefined;
  onBack: (isStored: boolean) => void;
  reload: () => void;
  resetOrganization: () => void;
}

/** What the buttons of a requisition's card do. */
export function useRequisitionActions({ employerId, onBack, reload, resetOrganization }: Options) {
  const [ask, popup] = useTextPopup();

  /** The list is fresh afterwards, whatever came of it: somebody else may have been quicker, or the answer got lost. */
  const change = (answer: Promise<ServiceResult>, done: string, failed: string) =>
    accepted(answer, noAnswer)
      .then(() => showFlashMessage(done))
      .catch((refusal) => {
        if (wasNotSent(refusal)) throw refusal;
        throw failure(statusOf(refusal), { Message: isFromFirm(refusal) ? messageOf(refusal, failed) : failed });
      })
      .finally(reload);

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
    await change(answer, `RRS ${done} Successfully`, `Failed ${failed} of the RRS`);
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
        await change(answer, 'RRS closed successfully', 'Failed to close RRS');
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
    await change(answer, 'Recruiter Assigned Successfully.', 'Failed to assign recruiter.').catch(async (refusal) => {
      await wait(2000); // the list is there again by then
      throw refusal;
    });
  });

  return { act, assign, isAssigning, popup };
}
