/*
 * Lets an approver reject or approve an offer. useOffer loads the record, the ids and the approval
 * steps; approverIn reads from the steps and the user's id the title of the page and whether a
 * remark is required. The title also goes to the menu as the page a new comment is written for. If
 * loading ends with neither a record nor a failure, an alert tells so and leads back.
 */
import { useEffect } from 'react';

import { DecisionBar } from '@/component/request/DecisionBar';
import { Sections } from '@/component/screen/Sections';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { formatDate } from '@/core/dates';
import { showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';

import type { AmountField } from './amounts';
import { OfferComments } from './OfferComments';
import { approverLines } from './offerLines';
import { OfferPage } from './OfferPage';
import { getInitiateHiringComments, insertHiringApprovalComment, insertHiringRejectionComment } from './services';
import { approverIn } from './turns';
import { notAvailable, useOffer } from './useOffer';
import { useOfferDecision } from './useOfferDecision';

const fields: AmountField[] = [
  'CurrentFixctc',
  'CurrentVariablectc',
  'ExpectedFixctc',
  'ExpectedVariablectc',
  'FixedNegotiatedCTC',
  'NegotiatedVariable',
  'recommendedFixCTC',
  'recommendedVariableCTC',
];

const time = (value: string | null | undefined) => formatDate(value, 'DD-MMM-YYYY, hh:mm A', 'UTC');

/** The hiring manager and the managing director decide here on an offer. */
export function OfferApprovalRequest({ route }: Given<'OFFER_APPROVAL_REQUEST'>) {
  // Just these two ids go on to useOffer. The status and the manager flag that the dashboard puts
  // in the params have no say here; the steps come from offer.sets.
  const { candidateId, candidateMappingID } = route.params.data;
  const user = useStore(({ userInfo }) => userInfo);
  const offer = useOffer({ candidateId, candidateMappingID }, fields, approverLines);
  const { record, ids, loaded } = offer;
  // Worked out anew at each render, so title and duty to remark follow the steps as they arrive.
  // Without a user the id is 0.
  const { title, needsRemark } = approverIn(offer.sets, user?.EmployeeID ?? 0);
  const comments = useList(record ? () => getInitiateHiringComments(candidateId) : null, { isQuiet: true });

  // An untouched comment refuses the answer where a remark is needed. With needsRemark false the
  // condition is false whatever the comment, and the answer may go without one.
  const decision = useOfferDecision(offer, {
    checks: (_, isTouched) => [['comment', needsRemark && !isTouched, 'Please Provide Approver Comments']],
    closesAfter: 2000,
    also: { IsUpdated: false },
  });
  // Changes the words of success alone; what is sent is the same for both roles.
  const approved =
    user?.RoleName === 'RecruitmentAdmin' ? 'Candidate Sent for Approval.' : 'Candidate Approved Successfully.';

  // A failure is kept apart from an absent record: it can be tried again on the page, so it must
  // not send the user back.
  const isNone = !record && !loaded.isLoading && !loaded.failure;
  // Depends on isNone alone, so further renders do not raise the alert again. goBack is handed
  // over uncalled, for the alert to run.
  useEffect(() => {
    if (isNone) showAlert('Quorvane', notAvailable, 'Ok', undefined, undefined, RootNavigation.goBack);
  }, [isNone]);

  // Unlike in InitiateOfferApproval, comments can be added in the menu here, which is why it needs
  // the page's title.
  const openMenu = () =>
    RootNavigation.navigate(Routes.ScrollableMenu, {
      data: {
        showStatus: true,
        showAddComment: true,
        CreatedForPage: title,
        details: { CandidateMappingID: ids?.mappingId ?? 0, CandidateName: record?.CandidateName },
        SourceId: null,
      },
      candidateId,
    });
  return (
    <OfferPage
      header_title={title}
      rightIcon="chat-text"
      onPressRight={openMenu}
      offer={offer}
      photoOf={candidateId}
      label="Approver Remarks/Queries/Request Addition Information:"
      placeholder="Add Remarks/Queries/Request Addition Information *"
      comment={decision.comment}
      notice={decision.notice}
      bar={
        <DecisionBar
          titles={['Reject', 'Approve']}
          disabled={decision.disabled}
          onDecide={(isApprove) =>
            decision.decide(
              isApprove
                ? { send: insertHiringApprovalComment, done: approved, failed: 'Failed Submit Data.' }
                : { send: insertHiringRejectionComment, done: 'Candidate Rejected Successfully' },
            )
          }
        />
      }
    >
      <Sections
        sections={[
          {
            key: 'comments',
            title: 'Comments',
            left: sectionIcon('chats-circle'),
            // The recruiter's entry is there even without a text, which OfferComments then leaves
            // out. The list is thus not empty, and EmptyList appears just for a failure.
            render: () => (
              <OfferComments
                from={comments}
                remarks={[
                  {
                    title: 'Recruiter Comments:',
                    text: record?.RecruiterComment,
                    by: `${record?.RecruiterName ?? ''}, Recruiter, ${time(record?.RecruiterCommentDate)}`,
                  },
                  ...comments.rows.map(({ CommentsBy, Comments, EmployeeName, UpdatedDate }) => ({
                    title: `${CommentsBy} Comments:`,
                    text: Comments,
                    by: `${EmployeeName}, ${CommentsBy}, ${time(UpdatedDate)}`,
                  })),
                ]}
              />
            ),
          },
        ]}
      />
    </OfferPage>
  );
}
