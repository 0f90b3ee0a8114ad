import { useState } from 'react';
import { Keyboard } from 'react-native';

import { confirm, showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import type { Fault } from '@/core/useForm';
import { useTyped } from '@/core/useTyped';

import { publishTask, updateTaskStatus } from '../services';
import { oops, outcomeOf } from './outcome';
import { canDecide, hoursIn, type PeriodRow } from './periodTasks';
import type { PeriodToApprove, Show } from './usePeriodToApprove';

/** Approves or rejects a period with a comment, and publishes it; `rows` are those of the approver's own version. */
export function usePeriodDecision(opened: PeriodToApprove, rows: PeriodRow[], show: Show) {
  const { data, user, period, stored, status, setStatus, inClickTime } = opened;
  const { Employeeid, projectId } = data;
  const canBeDecided = canDecide(stored, status, !!inClickTime?.approver);
  const [comment, setComment] = useTyped('comment', '', canBeDecided);
  const [missing, setMissing] = useState<Fault>();

  const [decide, isDeciding] = useAction(async (isApprove: boolean) => {
    if (!isApprove && !comment.trim()) {
      show({ own: true, modified: true }); // one of them has the comment
      setMissing({});
      return showFlashMessage('Please input your comment.');
    }
    Keyboard.dismiss();
    const what = isApprove ? 'approve' : 'reject';
    if (!(await confirm('Confirm?', `\nAre you sure you want ${what} this timesheet?`))) return;
    const isAsShown = await period.isAsShown(({ own, modified }) =>
      own.length ? hoursIn([...own, ...modified]) : undefined,
    );
    if (!isAsShown) return show({ own: true, modified: true });
    const AppStatus = isApprove ? 'Approved' : 'Rejected';
    const decision = {
      FromDate: data.StartDate,
      ToDate: data.EndDate,
      EmployeeId: Employeeid,
      ApprovedBy: user.EmployeeID,
      AppStatus,
      comments: comment || null,
      pEmployerId: data.EmployerId,
      ProjectID: projectId,
    } as const;
    const outcome = await outcomeOf(updateTaskStatus({ approvalDetails: [decision] }), true);
    if (outcome === 'done') showFlashMessage(`Task ${AppStatus} Successfully.`);
    if (outcome === 'done' || outcome === 'late') setComment('');
    if (outcome === 'done' && isApprove && inClickTime?.both) setStatus(AppStatus);
    else if (outcome === 'done' || outcome === 'late') RootNavigation.goBack(); // the list tells how it stands now
  });

  const [publish, isPublishing] = useAction(async () => {
    if (!(await confirm('Confirm?', '\nAre you sure you want to publish this timesheet?'))) return;
    const tasks = (rows.length ? rows : stored.own).map((task) => ({
      TimeSheetId: task.TimesheetId,
      EmployeeId: Employeeid,
    }));
    const { payload } = await accepted(publishTask({ data: tasks }));
    const { FailedData, DuplicateData, message = '' } = payload ?? {};
    if (FailedData?.length || DuplicateData?.length) return showAlert('Message', `\n${message}`, 'Ok');
    if (!FailedData || !DuplicateData) return showFlashMessage(oops);
    showFlashMessage('Timesheet published successfully!');
    RootNavigation.goBack();
  });

  return {
    canBeDecided,
    canBePublished: !!inClickTime?.both && status === 'Approved',
    isBusy: isDeciding || isPublishing,
    decide,
    publish,
    /** For the box in which it is written. */
    commentField: {
      value: comment,
      fault: comment.trim() ? undefined : missing,
      onChangeText: setComment,
      onBlur: () => setMissing(undefined), // else it would take the cursor when its section is opened again
    },
  };
}
