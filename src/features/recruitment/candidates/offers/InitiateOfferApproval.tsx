/*
 * Lets the recruitment manager submit a candidate for offer approval and, where canRemind allows
 * it, send a reminder by email. The route brings the candidate and whether the user is that
 * manager; useOffer then loads the record, the ids and the approval steps, and the steps decide on
 * the comment box and the reminder link. The reminder runs through useAction and reports in flash
 * messages, apart from the notice of the decision.
 */
import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { TextLink } from '@/component/basic/TextLink';
import { formatDate } from '@/core/dates';
import { flashRefusal, flashWords, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import type { Id } from '@/core/types';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { valueCells } from '../../cells';
import { rowsOf } from '../../interviews/loadFeedback';
import { getWorkFlowDetails } from '../../interviews/services';
import type { AmountField } from './amounts';
import type { OfferIds } from './loadOffer';
import { OfferComments, type Remark } from './OfferComments';
import { administratorLines } from './offerLines';
import { OfferPage } from './OfferPage';
import {
  getInitiateHiringComments,
  getUpdatedHiringComments,
  insertHiringApprovalComment,
  updateInitiateHiringByEmail,
} from './services';
import { canRemind, hasCommentBox } from './turns';
import { useOffer } from './useOffer';
import { useOfferDecision } from './useOfferDecision';

const fields: AmountField[] = ['ExpectedFixctc', 'ExpectedVariablectc', 'FixedNegotiatedCTC', 'NegotiatedVariable'];

const day = (value: string) => formatDate(value, 'DD-MMM-YYYY', 'UTC');

/**
 * Joins two sources into the one shape that OfferComments draws.
 */
async function loadRemarks(candidateId: Id): Promise<Remark[]> {
  // Both requests start at once. If either fails, the whole load fails, so the reader gets an
  // error with a way to reload and not half of the remarks.
  const [comments, updates] = await Promise.all([
    rowsOf(getInitiateHiringComments(candidateId)),
    rowsOf(getUpdatedHiringComments(candidateId)),
  ]);
  // The order is by source, not by date: an update written before the last comment still stands
  // below it.
  return [
    ...comments.map(({ CommentsBy, Comments, EmployeeName, UpdatedDate }) => ({
      title: `${CommentsBy} Comments:`,
      text: Comments,
      by: `${EmployeeName}, ${CommentsBy}, ${day(UpdatedDate)}`,
    })),
    ...updates.map(({ Comments, CommentsRaisedBy, CreatedDate }) => ({
      title: 'Approval Updated Comments:',
      text: Comments,
      by: `${CommentsRaisedBy}, ${day(CreatedDate)}`,
    })),
  ];
}

const notSent = 'Failed to Send Email Reminder';

/** Reminds the one who hires the candidate, by the firm's way of approval for that. */
async function remind({ candidateId, employerId, mappingId }: OfferIds) {
  // A refusal is flashed and leaves nothing in found, so the function ends before a reminder goes
  // out. An empty list is truthy and passes: found[0] is then undefined and the workflow id
  // becomes 0.
  const found = await rowsOf(getWorkFlowDetails(employerId, 'InitiateHiring', true)).catch((refusal) =>
    flashWords(refusal, notSent),
  );
  if (!found) return;
  const reminder = valueCells({
    Candidateid: candidateId,
    in_status: 'Submit' as const,
    updatedby: getUserInfo()!.EmployeeID,
    workflowid: found[0]?.WorkflowId ?? 0, // not every firm has one
    RequestType: 'InitiateHiring' as const,
    CandidateMappingId: mappingId,
  });
  // Without an answer it is unknown whether the mail went out, so these words do not claim that it
  // failed.
  const lost = 'No answer has come, but the reminder may have been sent.';
  // The refusal handler is the second argument of then and not a later catch, so it deals with
  // accepted alone and not with an error from the success message.
  await accepted(updateInitiateHiringByEmail(reminder), lost).then(
    () => showFlashMessage('Email Reminder Successfully Sent'),
    (refusal) => flashRefusal(refusal, notSent),
  );
}

/** The recruitment administrator sends a candidate on here, whom the hiring manager has approved. */
export function InitiateOfferApproval({ route }: Given<'INITIATE_OFFER_APPROVAL'>) {
  const { data } = route.params;
  const { candidateId, recruitmentManager, mileStoneStatus } = data;
  const offer = useOffer(data, fields, administratorLines);
  const { record, ids } = offer;
  // Freshly loaded steps win over those the route brought along. Since ?? passes over null and
  // undefined only, a loaded empty list stays empty and does not bring the older steps back.
  const sets = offer.sets ?? mileStoneStatus?.recordsets ?? [];
  const remarks = useList(record ? () => loadRemarks(candidateId) : null, { isQuiet: true });
  const [sendReminder] = useAction(remind);

  // The second check names no field, as no comment could cure it: it refuses whoever the route
  // does not mark as recruitment manager.
  const decision = useOfferDecision(offer, {
    checks: (comment) => [
      ['comment', !comment.trim(), 'Please Provide Approver Comments'],
      [null, !recruitmentManager, 'Only Recruitment Admin Allowed to Submit'],
    ],
  });
  // The fallback to 0 is not reached from this page, because OfferPage hides the button until
  // record and ids are there.
  const openMenu = () =>
    RootNavigation.navigate(Routes.ScrollableMenu, {
      data: {
        showStatus: true,
        showAddComment: false,
        SourceId: null,
        details: { CandidateMappingID: ids?.mappingId ?? 0, CandidateName: record?.CandidateName },
      },
      candidateId,
    });
  // The link needs record and ids before canRemind is asked, so sendReminder gets real ids. The
  // card of remarks is drawn for rows or a failure; an empty list leaves no card, and so no "No
  // Comments Yet".
  return (
    <OfferPage
      header_title="Initiate Offer Approval"
      rightIcon="chat-text"
      onPressRight={openMenu}
      offer={offer}
      photoOf={candidateId}
      label="Recruiter Manager Comments:"
      placeholder="Comments *"
      comment={hasCommentBox(sets) ? decision.comment : undefined}
      notice={decision.notice}
      link={
        record &&
        ids &&
        canRemind(record, sets, recruitmentManager) && (
          <TextLink title="Send Email Reminder" onPress={() => sendReminder(ids)} />
        )
      }
      bar={
        <Button
          button_title="Submit"
          disabled={decision.disabled}
          onPress={() =>
            decision.decide({
              send: insertHiringApprovalComment,
              done: 'Candidate Sent for Offer Approval Request',
            })
          }
        />
      }
    >
      {(remarks.rows.length > 0 || remarks.failure) && (
        <CardSection style={{ paddingVertical: 4, paddingHorizontal: 14, borderRadius: 12 }}>
          <OfferComments remarks={remarks.rows} from={remarks} />
        </CardSection>
      )}
    </OfferPage>
  );
}
