/*
 * Shows a resignation to its reviewer and offers what the reviewer may do at this point. The
 * stored status and the reviewer's rights give a step, and the step settles whether the date can
 * be edited, whether the manager's comment is typed or read, and which buttons appear. Deciding
 * leaves the screen afterwards, whereas updating the date stays on it. Both actions check the same
 * form and pass through the same `change`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { FormScreen } from '@/component/screen/FormScreen';
import { Screen } from '@/component/screen/Screen';
import { DateField } from '@/controls/DateField';
import { SideChoice, yesOrNo } from '@/controls/SideChoice';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { inFull, wordsOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useForm } from '@/core/useForm';

import { LeaveBalance, LeaverFacts, LongLabel } from './LeaverParts';
import {
  endOfNoticeRow,
  lastDayRow,
  letterRows,
  noDay,
  noticeRows,
  reviewChecks,
  reviewFacts,
  reviewOf,
  sentDay,
  stepFor,
} from './resignation';
import { Reviewed, type ReviewProps } from './Reviewed';
import { ifTrue, PostApproveRejectResignRequest, UpdateResignationByAdmin } from './services';

/** The manager above decides on a resignation; HR has the last word on the date. */
export const ResignationApproveScreen = ({ route }: Given<'RESIGNATION_APPROVE'>) => (
  <Screen white header_title="Record Resignation">
    <Reviewed employeeId={route.params?.EmployeeId || 0}>
      {/* Once it is decided, what was typed for that gives way to what is stored. */}
      {(props) => <Review key={props.resignation.ApproveStatus} {...props} />}
    </Reviewed>
  </Screen>
);

/**
 * The form starts from the stored resignation by way of `reviewOf`, so the date and the leave
 * choice show stored values until the reviewer changes them.
 */
function Review({ leaver, resignation, reviewer }: ReviewProps) {
  const change = useChange(leaver.loading);
  // The comparison is strict: a window 359 wide marks the date entry as 'wide', one of 360 does
  // not.
  const isNarrow = useWindowDimensions().width < 360;
  const { form, reset, passes, text, value } = useForm(reviewOf(resignation));
  // The letter's day is the stored one and cannot be changed here. It goes into each check beside
  // the form's own values.
  const letter = sentDay(resignation.ResignationDate);
  const id = resignation.ResignationDetailId;
  // 'decide' brings the comment box with its two buttons, 'update' a live SUBMIT, and 'wait' the
  // same SUBMIT disabled. With another step there is no button and the page is for reading.
  const step = stepFor(resignation.ApproveStatus, reviewer);
  // Opens the date and the leave choice together. When it is false, the stored last day takes the
  // place of the date field and the choice is locked.
  const isOpen = step === 'decide' || step === 'update';

  // Checks, sends, waits for the outcome, and only then clears the form and goes back. A throw on
  // the way skips the last two, so the typed comment is kept.
  const [decide, isDeciding] = useAction(async (isApprove: boolean) => {
    // The rules differ between approving and rejecting, so the check has to know which button was
    // pressed.
    if (!passes((now) => reviewChecks(now, letter, isApprove ? 'approve' : 'reject'))) return;
    // The date in the field travels only with an approval. The leave choice and the comment are
    // sent in both cases.
    const lastDay = isApprove ? form.lastDay : '';
    const answer = PostApproveRejectResignRequest(id, form.comments, isApprove, lastDay, form.addsLeaves);
    await change(inFull(answer), {
      done: (told) => wordsOf(told, AppConstants.SuccessMessage.success),
      isDone: (now) => now?.ApproveStatus !== resignation.ApproveStatus,
      reloads: false,
    });
    reset();
    RootNavigation.goBack();
  });
  // Does not clear the form or go back, unlike a decision, so the reviewer goes on seeing the date
  // just saved. The comment is not sent with it.
  const [update, isUpdating] = useAction(async () => {
    if (!passes((now) => reviewChecks(now, letter, 'update'))) return;
    await change(inFull(UpdateResignationByAdmin(id, form.lastDay, form.addsLeaves).then(ifTrue)), {
      done: 'Resignation details updated successfully.',
    });
  });

  // The manager's comment has two places but shows in one: while deciding it is the input at the
  // bottom, and in other steps it is the stored text beside the employee's.
  return (
    <FormScreen>
      <View>
        <LeaverFacts leaver={leaver} rows={reviewFacts(leaver)} />
        <LeaveBalance employeeId={leaver.employeeId} />
        <DashedLine />
        <DetailColumns
          items={[
            ...letterRows(leaver),
            isOpen
              ? [
                  '',
                  <DateField
                    key="day"
                    {...value('lastDay')}
                    label="Actual Relieving Date"
                    placeholder={noDay}
                    isNarrow
                  />,
                  isNarrow ? 'wide' : undefined,
                ]
              : lastDayRow(leaver),
            endOfNoticeRow(leaver),
            ...noticeRows(leaver),
          ]}
        />
        <LongLabel label="Leaves Taken During Notice Period" value={resignation.NoOfDays} />
        <SideChoice
          {...value('addsLeaves')}
          label="Add Number of Leaves in Notice Period"
          options={yesOrNo}
          disabled={!isOpen}
          style={styles.choice}
        />
        <DashedLine />
        <DetailColumns
          isLast
          items={[
            ['Employee Comments *', resignation.Comments, 'long'],
            step !== 'decide' && ['Manager Comments *', resignation.ManagerComments, 'long'],
          ]}
        />
      </View>
      {step === 'decide' && (
        <>
          <CommentBox label="Manager Comments" mandatory placeholder="Enter Comments" {...text('comments')} />
          <DecisionBar onDecide={decide} disabled={isDeciding} />
        </>
      )}
      {(step === 'update' || step === 'wait') && (
        <Button button_title="SUBMIT" disabled={step === 'wait' || isUpdating} onPress={update} />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ choice: { paddingVertical: 10 } });
