/*
 * Lets an approver reject a hiring, approve it, or just write something about it. useOffer loads
 * the record from the route's data, and the two lists of comments wait for that record. The three
 * buttons differ in the function that sends and the words of success; they share one comment and
 * one decide from useOfferDecision, which also gives the notice and the disabled state.
 */
import { Button } from '@/component/basic/Button';
import { DecisionBar } from '@/component/request/DecisionBar';
import { Sections } from '@/component/screen/Sections';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { formatDate, timeAgo } from '@/core/dates';
import { meaningOf } from '@/core/meaningOf';
import type { Given } from '@/core/routes';
import type { Lookup } from '@/core/sending/known';
import { useStore } from '@/core/store';
import type { ServiceResult } from '@/core/types';
import { useList } from '@/core/useList';

import { rowsOf } from '../../interviews/loadFeedback';
import type { AmountField } from './amounts';
import { OfferComments } from './OfferComments';
import { hireRequestLines } from './offerLines';
import { OfferPage } from './OfferPage';
import {
  getHiringApprovalComments,
  getInitiateHiringComments,
  getUpdatedHiringComments,
  insertHiringApprovalComment,
  insertHiringRejectionComment,
  insertHiringUpdateComment,
} from './services';
import type { HiringApprovalDecision, UpdatedHiringComment } from './types';
import { useOffer } from './useOffer';
import { useOfferDecision } from './useOfferDecision';

/**
 * Kept outside the component, so useOffer gets the same array at every render.
 */
const fields: AmountField[] = [
  'CurrentFixctc',
  'CurrentVariablectc',
  'ExpectedFixctc',
  'ExpectedVariablectc',
  'recommendedFixCTC',
  'recommendedVariableCTC',
];

/**
 * Stands in for the server's answer when a sent comment is found among the stored ones.
 */
const arrived: ServiceResult = { type: 'SUCCESS', payload: null };

/** What is written about an offer has no id of its own. */
const findUpdate = ({
  RequestTransId,
}: HiringApprovalDecision): Lookup<UpdatedHiringComment, HiringApprovalDecision, ServiceResult> => ({
  // The rows are read by the request's own RequestTransId, so the search stays with the offer that
  // was written about.
  rows: () => rowsOf(getUpdatedHiringComments(RequestTransId)),
  id: meaningOf,
  // Both texts are trimmed before they are compared: a sent " fine " matches a stored "fine". A
  // match gives the ready answer above, no match gives false.
  find: (added, { RejectionApprovalComments: sent }) =>
    added.some(({ Comments }) => Comments.trim() === sent.trim()) && arrived,
});

/** The older screen for approvers, who can also only write something about the offer. */
export function HireRequestApproval({ route }: Given<'HIRING_REQUEST_APPROVAL'>) {
  // The screen can be opened without params. The candidate is then 0, while useOffer gets
  // undefined and has to cope with that.
  const data = route.params?.data;
  const candidateId = data?.candidateId ?? 0;
  const isAdministrator = useStore(({ userInfo }) => userInfo?.RoleName === 'RecruitmentAdmin');
  const offer = useOffer(data, fields, hireRequestLines);
  const { record } = offer;
  // Until the record is there, null is passed instead of a loader, so the comments are not asked
  // for before the offer they belong to.
  const comments = useList(record ? () => getHiringApprovalComments(candidateId, 'InitiateHiring') : null, {
    isQuiet: true,
  });
  const others = useList(record ? () => getInitiateHiringComments(candidateId) : null, { isQuiet: true });

  // The second entry of a check is the condition that refuses. Here it is an untouched comment,
  // whereas InitiateOfferApproval looks at the trimmed text.
  const { decide, ...decision } = useOfferDecision(offer, {
    checks: (_, isTouched) => [['comment', !isTouched, 'Please Provide Approver Comments']],
  });
  // The role changes the wording alone: an administrator's answer goes through the same
  // insertHiringApprovalComment.
  const approved = isAdministrator ? 'Candidate Sent for Approval' : 'Candidate Approved Successfully';
  // The order counts, as onDecide's boolean becomes the index: Number(false) is 0 and rejects,
  // Number(true) is 1 and approves. Swapped entries would swap what the buttons do.
  const answers = [
    { send: insertHiringRejectionComment, done: 'Candidate Rejected Successfully' },
    { send: insertHiringApprovalComment, done: approved },
  ];
  return (
    <OfferPage
      header_title="Hiring Approvals"
      offer={offer}
      label="Approver Comment"
      placeholder="Comments*"
      comment={decision.comment}
      notice={decision.notice}
      bar={
        <>
          <DecisionBar
            titles={['Reject', isAdministrator ? 'Send For Approval' : 'Approve']}
            disabled={decision.disabled}
            onDecide={(isApprove) => decide(answers[Number(isApprove)])}
          />
          <Button
            kind="outline"
            button_title="Update"
            disabled={decision.disabled}
            onPress={() =>
              decide({ send: insertHiringUpdateComment, done: 'Candidate Updated Successfully', find: findUpdate })
            }
          />
        </>
      }
    >
      <Sections
        sections={[
          {
            key: 'comments',
            title: 'Comments',
            left: sectionIcon('chats-circle'),
            render: () => (
              <OfferComments
                from={comments}
                remarks={comments.rows.map(({ Comments, CandidateName, RequestCreatedDate }) => ({
                  title: Comments,
                  by: CandidateName,
                  at: timeAgo(RequestCreatedDate, 'device'),
                }))}
              />
            ),
          },
          {
            key: 'recruiter',
            title: 'Recruiter Comment',
            left: sectionIcon('chat-text'),
            // The recruiter's remark is put in even when the record holds none, so the list has at
            // least one entry and OfferComments shows its EmptyList here just for a failure.
            render: () => (
              <OfferComments
                from={others}
                remarks={[
                  {
                    title: record?.RecruiterComment ?? '',
                    by: formatDate(record?.RecruiterCommentDate, 'DD MMMM YYYY', 'UTC'),
                  },
                  ...others.rows.map(({ CommentsBy, Comments, UpdatedDate }) => ({
                    title: `${CommentsBy} Comments:`,
                    text: Comments,
                    by: formatDate(UpdatedDate, 'DD-MMM-YYYY', 'UTC'),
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
