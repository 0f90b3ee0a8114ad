/*
 * Lets a manager approve or reject an employee's request to take a resignation back. The route's
 * employee id goes to `Reviewed`, which calls the inner part once the resignation and the reader's
 * rights are known. That part shows the facts and the reason, takes a mandatory comment, sends the
 * decision, and then leaves the screen.
 */
import { View } from 'react-native';

import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { FormScreen } from '@/component/screen/FormScreen';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { inFull, wordsOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useForm } from '@/core/useForm';

import { LeaverFacts } from './LeaverParts';
import { pullbackRows } from './resignation';
import { Reviewed, type ReviewProps } from './Reviewed';
import { PostApproveRejectPullbackRequest } from './services';

/** The manager above decides whether a resignation may be taken back. */
export const PullbackApproveScreen = ({ route }: Given<'PULLBACK_APPROVE'>) => (
  <Screen white header_title="Resignation Pullback">
    <Reviewed employeeId={route.params?.EmployeeId || 0}>{(props) => <Review {...props} />}</Reviewed>
  </Screen>
);

/**
 * The comment box and the decision buttons appear for a reader who decides at the second level and
 * is not the leaver. Everybody else sees the same page as plain reading.
 */
function Review({ leaver, resignation, reviewer }: ReviewProps) {
  const { form, reset, passes, text } = useForm({ comments: '' });

  const change = useChange(leaver.loading);
  // The one action serves both buttons, with `isApprove` telling them apart, so `isBusy` blocks
  // approving and rejecting together while either is on its way.
  const [decide, isBusy] = useAction(async (isApprove: boolean) => {
    // The check applies to a rejection as well as to an approval. When it fails, nothing has been
    // sent yet.
    if (!passes(({ comments }) => [['comments', !comments, 'Please enter Manager Comments.']])) return;
    const answer = PostApproveRejectPullbackRequest(resignation.ResignationDetailId, form.comments, isApprove);
    // The request has already been started when it is handed over here. `change` gets its answer
    // as a promise, together with the signs by which the outcome is told.
    await change(inFull(answer), {
      done: (told) => wordsOf(told, AppConstants.SuccessMessage.success),
      // Compares a newer record with the one this render was given: a different pullback comment
      // or a different status means that the decision arrived. A record that is gone counts too,
      // since undefined differs from a stored text.
      isDone: (now) =>
        now?.PullbackComments !== resignation.PullbackComments || now?.ApproveStatus !== resignation.ApproveStatus,
      reloads: false,
    });
    // Reached only when `change` has not thrown. After a failure the typed comment and the screen
    // stay, so the manager can try again.
    reset();
    RootNavigation.goBack();
  });

  return (
    <FormScreen>
      <View>
        <LeaverFacts leaver={leaver} rows={pullbackRows(leaver, { period: '0', shortfall: '0' })} />
        <DetailColumns isLast items={[['Reason For Pullback *', resignation.PullbackComments, 'long']]} />
      </View>
      {reviewer.decides && !reviewer.isLeaver && (
        <>
          <CommentBox
            label="Manager Comments"
            mandatory
            placeholder="Enter Comments"
            maxLength={1000}
            {...text('comments')}
          />
          <DecisionBar onDecide={decide} disabled={isBusy} />
        </>
      )}
    </FormScreen>
  );
}
