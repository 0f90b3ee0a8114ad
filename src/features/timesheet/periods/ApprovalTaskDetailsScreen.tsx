import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { KeyboardScroll, type KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { confirm, showAlert, showFlashMessage } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { accepted } from '@/core/sending/accepted';
import { lookAgain } from '@/core/sending/lookAgain';
import { useAction } from '@/core/sending/useAction';
import type { Fault } from '@/core/useForm';
import { useKept } from '@/core/useKept';
import { useLeaveQuestion } from '@/core/useLeaveQuestion';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';
import { useTyped } from '@/core/useTyped';

import {
  getApprovalTaskDetails,
  getEmployeeStatus,
  getModifiedApprovalTaskDetails,
  publishTask,
  saveModifiedTimesheetsByApprover,
  updateTaskStatus,
} from '../services';
import { dayIsOverWords } from '../task/taskForm';
import { openCSV } from './csv';
import { changeOf } from './editTask';
import { oops, outcomeOf } from './outcome';
import { PeriodFigures, PeriodHeading, PeriodInformation, periodStyles } from './PeriodParts';
import { PeriodTaskList } from './PeriodTaskList';
import {
  approverRecord,
  canDecide,
  cloneOf,
  copiesOf,
  figuresOf,
  newTask,
  numbered,
  withTask,
  type PeriodRow,
  type PeriodTasks,
} from './periodTasks';
import { reportLines } from './report';
import { periodId, reviewPeriod, sentDate } from './summaries';
import { useSafeSave } from './useSafeSave';

const sent = 'Sent for Approval';
const nothing: PeriodTasks = { own: [], modified: [] };

/** What the approver has changed. Once saved, it stands until the tasks are loaded again. */
interface Draft {
  rows: PeriodRow[];
  deleted: PeriodRow[];
  /** The period as it was then. */
  from: PeriodTasks;
  savedIn?: PeriodTasks;
}

/** What a version is made of; its own hours may be those of a first try whose answer got lost. */
const basisOf = ({ own, modified }: PeriodTasks) =>
  JSON.stringify([own.map((task) => [task.TimesheetId, task.TaskDuration]), modified.map((task) => task.TimesheetId)]);

/** One period of an employee, for the approver to correct, to decide on and to publish. */
export function ApprovalTaskDetailsScreen({ route }: Given<'TIMESHEET_APPROVE_TASK'>) {
  const { data } = route.params;
  const { selectedEmployer = null, Employeeid, projectId } = data;
  const [user] = useState(() => getUserInfo()!); // also while the screen is left at signing out
  const [status, setStatus] = useState(data.ApprovalStatus);
  const [wasSaved, setWasSaved] = useState(false);
  const [missing, setMissing] = useState<Fault>();
  const [isOpen, setOpen] = useState({ own: true, modified: true });
  const scroll = useRef<KeyboardScrollHandle>(null);
  const showsCopies = useRef(false);

  const days = [sentDate(data.StartDate), sentDate(data.EndDate)] as const;
  const loadModified = async (isUnseen = false) =>
    numbered(
      (await getModifiedApprovalTaskDetails(selectedEmployer, Employeeid, ...days, projectId, !isUnseen)).payload,
    );
  const loadOwn = async (as: string) =>
    numbered(
      (await getApprovalTaskDetails(selectedEmployer, Employeeid, ...days, projectId, as)).payload?.recordsets?.[0],
    );
  const load = async (isUnseen?: boolean): Promise<PeriodTasks> => {
    let own = await loadOwn(status);
    if (!own.length && status !== sent) {
      // A change that got no answer has opened the period again.
      own = await loadOwn(sent);
      if (own.length) setStatus(sent);
    }
    return { own, modified: await loadModified(isUnseen) };
  };
  const period = useRecord(
    async ({ isQuiet }) => {
      const tasks = await load(isQuiet);
      if (!tasks.modified.length && !isQuiet) setOpen((last) => ({ ...last, own: true })); // with it goes the comment
      return tasks;
    },
    { clearOnFailure: true },
  );
  const stored = period.record ?? nothing;
  const { own } = stored;

  const inClickTime = useRecord(
    async () => {
      const isKnown = async (id: typeof Employeeid) => !!(await getEmployeeStatus(id)).payload?.Status;
      const approver = await isKnown(user.EmployeeID);
      return { approver, both: approver && (await isKnown(Employeeid)) };
    },
    { isQuiet: true },
  ).record;

  const [changes, setChanges] = useKept<Draft | undefined>('changes', undefined);
  const draft = changes?.savedIn && changes.savedIn !== stored ? undefined : changes;
  const { rows, deleted, from } = draft ?? { rows: stored.modified, deleted: [], from: stored };
  const change = (part: Partial<Draft>) => setChanges({ rows, deleted, from, ...part });

  const adminStatus = (own[0]?.AdminTSStatus ?? '').toLowerCase();
  const adminComment = own[0]?.AdminComments ?? '';
  const isAdminRejected = adminStatus === 'admin rejected';
  const isFrozen = adminStatus === 'freeze';
  const isDecidable = canDecide(stored, status, !!inClickTime?.approver);
  const decides = !draft && isDecidable;
  const [comment, setComment] = useTyped('comment', '', isDecidable);
  const figures = { ...figuresOf(own), ...(!own.length && { logged: formatAmountText(data.TotalDuration) }) };

  // Changes

  const edit = (task: PeriodRow) =>
    RootNavigation.navigate(Routes.EditTask, {
      params: { ...task, employeeId: Employeeid, minDate: days[0], maxDate: days[1] },
      taskList: rows,
      of: [...periodId(data), task.TimesheetId || rows.indexOf(task)],
      callBack: (changed) => change({ rows: withTask(rows, { ...changed, ...changeOf(task, changed) }) }),
    });
  const clone = (task: PeriodRow) => {
    const copy = cloneOf(task, rows, rows, sent);
    if (copy) change({ rows: [...rows, copy] });
    else showFlashMessage(dayIsOverWords);
  };
  const editAll = () => {
    change({ rows: copiesOf(own), savedIn: stored }); // nobody would miss mere copies
    setOpen({ own: false, modified: true });
    showsCopies.current = true;
  };

  useLeaveQuestion(!!draft && !draft.savedIn);
  const [safely, isUnsure] = useSafeSave(
    loadModified,
    rows.filter(({ TimesheetId }) => !TimesheetId),
  );
  const [save, isSaving] = useAction(async (next: Pick<Draft, 'rows' | 'deleted'>) => {
    // What was handed in since would be lost, and another approver's version count besides.
    const now = isUnsure.current ? undefined : await lookAgain(() => load(true));
    const question = '\nMore was handed in or saved since you began: CANCEL shows it. Save your version all the same?';
    if (now && basisOf(now) !== basisOf(from) && !(await confirm('Confirm?', question))) return;
    const admin = { status: adminStatus, comment: adminComment, TSFreeze: own[0]?.TSFrzee ?? false };
    const outcome = await safely([...next.deleted, ...next.rows], false, (tasks) => {
      const records = tasks.map((task) => approverRecord(task, admin, user.EmployeeID));
      return saveModifiedTimesheetsByApprover(records, 'MD', Employeeid, data.EmployerId, admin);
    });
    if (outcome === 'done') {
      showFlashMessage('Task saved successfully!');
      setStatus(sent);
      setWasSaved(true);
    }
    if (outcome === 'refused' || outcome === 'unsure') return;
    setChanges({ ...next, from, savedIn: stored });
    period.reloadAfterChange();
  });
  const remove = async (task: PeriodRow) => {
    if (!(await confirm('Confirm?', '\nAre you sure you want to delete this timesheet?'))) return;
    const next = {
      rows: rows.filter(({ id }) => id !== task.id),
      deleted: [{ ...task, IsActive: 'N' as const }, ...deleted],
    };
    change(next);
    if (next.rows.length) return;
    setOpen({ ...isOpen, own: true });
    await save(next);
  };
  const cancel = () => {
    setChanges(undefined);
    setOpen({ own: true, modified: true });
    period.reload();
  };

  // Decisions

  const [decide, isDeciding] = useAction(async (isApprove: boolean) => {
    if (!isApprove && !comment.trim()) {
      setOpen({ own: true, modified: true }); // one of them has the comment
      setMissing({});
      return showFlashMessage('Please input your comment.');
    }
    Keyboard.dismiss();
    const what = isApprove ? 'approve' : 'reject';
    if (!(await confirm('Confirm?', `\nAre you sure you want ${what} this timesheet?`))) return;
    const hoursIn = ({ own: now, modified }: PeriodTasks) =>
      now.length ? [...now, ...modified].map((task) => [task.TimesheetId, task.TaskDuration]) : undefined;
    if (!(await period.isAsShown(hoursIn))) return setOpen({ own: true, modified: true });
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
    const tasks = (rows.length ? rows : own).map((task) => ({ TimeSheetId: task.TimesheetId, EmployeeId: Employeeid }));
    const { payload } = await accepted(publishTask({ data: tasks }));
    const { FailedData, DuplicateData, message = '' } = payload ?? {};
    if (FailedData?.length || DuplicateData?.length) return showAlert('Message', `\n${message}`, 'Ok');
    if (!FailedData || !DuplicateData) return showFlashMessage(oops);
    showFlashMessage('Timesheet published successfully!');
    RootNavigation.goBack();
  });

  const about = {
    period: reviewPeriod(data),
    employee: data.EmpName,
    organization: own[0]?.OrganizationName ?? data.OrganizationName ?? '',
    approver: data.TimeSheetApprover,
    generatedBy: user.Name,
  };
  const report = () =>
    openCSV(
      'ApprovalDetails.csv',
      reportLines({
        ...about,
        title: 'TimeSheet Approval Report',
        adminComment: isAdminRejected ? adminComment : null,
        tasks: own,
        figures,
      }),
      'Oops, something went wrong please try again.',
    );

  const commentBox = decides && (
    <CommentBox
      placeholder="Please mention comment"
      value={comment}
      fault={comment.trim() ? undefined : missing}
      onChangeText={setComment}
      onBlur={() => setMissing(undefined)} // else it would take the cursor when its section is opened again
      spellCheck
      style={styles.comment}
    />
  );
  const listActions = { onClone: clone, onEdit: edit, onDelete: remove };

  return (
    <Screen header_title="Approval Details">
      <KeyboardScroll ref={scroll} contentContainerStyle={periodStyles.content}>
        <PeriodInformation {...about} onExport={period.record && report} />
        {!period.record && <EmptyList list={period} />}

        {(rows.length > 0 || isAdminRejected) && (
          <View
            onLayout={({ nativeEvent }) => {
              if (showsCopies.current) scroll.current?.scrollTo({ y: nativeEvent.layout.y, animated: true });
              showsCopies.current = false;
            }}
            style={styles.section}
          >
            <PeriodHeading
              title="Updated Timesheet By Approver"
              isOpen={isOpen.modified}
              onPress={() => setOpen({ ...isOpen, modified: !isOpen.modified })}
            >
              {!adminStatus && (
                <IconButton
                  icon="plus-circle"
                  label="Add Task"
                  color={AppConstants.buttonColor}
                  onPress={() => edit(newTask(rows, sent))}
                />
              )}
            </PeriodHeading>
            {isAdminRejected && (
              <View style={styles.adminRejected}>
                <Text kind="small" style={styles.adminTitle}>
                  Admin Rejected Comment:
                </Text>
                <Text kind="small">{adminComment}</Text>
              </View>
            )}
            {isOpen.modified && (
              <>
                {rows.length > 0 && <PeriodTaskList items={rows} canChange={() => !isFrozen} {...listActions} />}
                <PeriodHeading title="Modified Timesheet Summary" />
                <PeriodFigures
                  project={data.ProjectName}
                  figures={figuresOf(rows, stored.modified.length ? stored.modified : own)}
                />
                {rows.length > 0 && commentBox}
              </>
            )}
          </View>
        )}

        {period.record && (
          <>
            <PeriodHeading
              title={status === sent ? 'Timesheet Details' : 'Submitted Timesheet By Employee'}
              isOpen={isOpen.own}
              onPress={() => setOpen({ ...isOpen, own: !isOpen.own })}
            >
              {!rows.length && !draft && own.length > 0 && [sent, 'Approved'].includes(status) && !isFrozen && (
                <IconButton icon="edit" label="Edit all" color={AppConstants.buttonColor} onPress={editAll} />
              )}
            </PeriodHeading>
            {isOpen.own && (
              <>
                {own.length ? (
                  <PeriodTaskList items={own} canChange={() => false} {...listActions} />
                ) : (
                  <Text style={periodStyles.none}>No records to display.</Text>
                )}
                <PeriodHeading title="Timesheet Summary" />
                <PeriodFigures project={data.ProjectName} figures={figures} />
                {!rows.length && commentBox}
              </>
            )}

            {draft && (
              <View style={periodStyles.buttons}>
                <Button kind="outline" button_title="CANCEL" onPress={cancel} buttonStyle={periodStyles.button} />
                <Button
                  button_title="SAVE"
                  disabled={isSaving || period.isRefreshing}
                  onPress={() => save({ rows, deleted })}
                  buttonStyle={periodStyles.button}
                />
              </View>
            )}
            {decides &&
              (rows.length || wasSaved ? (
                <Button button_title="APPROVE" disabled={isDeciding} onPress={() => decide(true)} />
              ) : (
                <DecisionBar onDecide={decide} disabled={isDeciding} />
              ))}
            {!draft && !decides && inClickTime?.both && status === 'Approved' && (
              <Button button_title="PUBLISH" disabled={isPublishing} onPress={publish} />
            )}
          </>
        )}
      </KeyboardScroll>
    </Screen>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  comment: { backgroundColor: AppConstants.whiteColor, borderColor: AppConstants.whiteColor },
  adminRejected: { padding: 12, borderRadius: 12, backgroundColor: '#ffc4c4' },
  adminTitle: { fontFamily: AppConstants.boldFont },
});
