import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { AddButton } from '@/component/screen/AddButton';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { confirm, showFlashMessage } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useKept } from '@/core/useKept';
import { useLeaveQuestion } from '@/core/useLeaveQuestion';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';

import { present } from '../day/taskTimer';
import { getModifiedApprovalTaskDetails, GetTimeSheetStatusDetails, SaveTasklaneData } from '../services';
import { dayIsOverWords } from '../task/taskForm';
import { openCSV } from './csv';
import { changeOf } from './editTask';
import { PeriodFigures, PeriodHeading, PeriodInformation, periodStyles } from './PeriodParts';
import { PeriodTaskList } from './PeriodTaskList';
import {
  cloneOf,
  employeeRecords,
  figuresOf,
  isHandedIn,
  newTask,
  numbered,
  withTask,
  type PeriodRow,
  type PeriodTasks,
} from './periodTasks';
import { reportLines } from './report';
import { periodId, reviewPeriod, sentDate } from './summaries';
import { useSafeSave } from './useSafeSave';

const nothing: PeriodTasks = { own: [], modified: [] };
const noRows: PeriodRow[] = [];
const noChanges = { rows: noRows };
const isSameTask = (a: Partial<PeriodRow>, b: PeriodRow) => sameId(a.TimesheetId, b.TimesheetId);

/** One period of the user's own, to look at and, while it is open, to work on. */
export function TimesheetStatusDetailsScreen({ route }: Given<'TIMESHEET_STATUS_DETAILS'>) {
  const { data, headerTitle } = route.params;
  const [user] = useState(() => getUserInfo()!); // also while the screen is left at signing out
  const [isOpen, setOpen] = useState({ own: true, added: true });

  const [fromDate, ToDate] = [sentDate(data.StartDate), sentDate(data.EndDate)];
  const loadOwn = async (isUnseen = false) => {
    const query = { projectID: data.projectId, fromDate, ToDate, TimeSheetApprover: data.TimeSheetApproverID };
    const own = numbered(
      (await GetTimeSheetStatusDetails({ ...query, status: data.ApprovalStatus }, !isUnseen)).payload,
    );
    if (own.length || data.ApprovalStatus !== 'Rejected') return own;
    // Once its rejected tasks are deleted, a period is an open one.
    return numbered((await GetTimeSheetStatusDetails({ ...query, status: 'Open' }, !isUnseen)).payload);
  };
  const load = async (): Promise<PeriodTasks> => {
    const own = await loadOwn();
    const modified = await getModifiedApprovalTaskDetails(null, data.Employeeid, fromDate, ToDate, data.projectId)
      .then(({ payload }) => payload)
      .catch(() => []); // they only add to the figures
    return { own, modified: numbered(modified) };
  };
  /** New tasks and copies. */
  const [toAdd, setAdded] = useKept('added', noRows);
  const [safely, isUnsure] = useSafeSave(loadOwn, toAdd);
  const tab = useNavigation().getParent()!;
  const period = useRecord(load, {
    // In another tab, its tasks may be changed or stopped meanwhile: all of them are sent.
    follow: (reload) => tab.addListener('focus', () => isUnsure() || reload()),
    clearOnFailure: true,
  });
  const stored = period.record ?? nothing;

  /** Stored tasks as they were changed. Once saved, they stand until the tasks are loaded again; others stay. */
  const [changes, setChanges] = useKept<{ rows: Partial<PeriodRow>[]; savedIn?: PeriodTasks }>('changes', noChanges);
  const changed = changes.savedIn && changes.savedIn !== stored ? [] : changes.rows;
  const changeTo = (task: PeriodRow) => changed.find((one) => isSameTask(one, task));
  /** What was submitted still shows, but is not kept: after a rejection it would be sent again. */
  const [submitted, setSubmitted] = useState<{ own: PeriodRow[]; added: PeriodRow[] }>();
  const allowChanges = route.params.allowChanges && !submitted;
  const { own, added } = submitted ?? {
    own: stored.own.map((task) => (isHandedIn(task) ? task : { ...task, ...changeTo(task) })),
    added: toAdd,
  };
  const all = [...own, ...added];

  const edit = (task: PeriodRow) =>
    RootNavigation.navigate(Routes.EditTask, {
      params: { ...task, employeeId: data.Employeeid, minDate: fromDate, maxDate: ToDate },
      taskList: all,
      of: [...periodId(data), task.TimesheetId || all.indexOf(task)],
      callBack: (next) => {
        if (!next.TimesheetId) return setAdded(withTask(added, { ...next, ...changeOf(task, next) }));
        const others = changed.filter((one) => !isSameTask(one, next));
        setChanges({
          rows: [{ ...changeTo(task), ...changeOf(task, next) }, ...others],
        });
      },
    });
  const clone = (task: PeriodRow) => {
    const copy = cloneOf(task, all, added, '');
    if (copy) setAdded([...added, copy]);
    else showFlashMessage(dayIsOverWords);
  };

  const isUnsaved = added.length > 0 || (changed.length > 0 && !changes.savedIn);
  useLeaveQuestion(allowChanges && isUnsaved);
  const [send, isSending] = useAction(async (tasks: PeriodRow[], done: 'saved' | 'submitted' | 'deleted') => {
    const open = tasks.filter((task) => !isHandedIn(task));
    const handedInAt = done === 'submitted' ? present() : undefined;
    const outcome = await safely(open, !!handedInAt, (left) =>
      SaveTasklaneData(employeeRecords(left, handedInAt), 'MD', true),
    );
    if (outcome === 'refused' || outcome === 'unsure') return;
    if (outcome === 'done') showFlashMessage(`${open.length === 1 ? 'Task' : 'Tasks'} ${done} successfully`);
    // The tasks of a submitted period are not to be found any more under the status that it had.
    if (outcome === 'done' && handedInAt) {
      setSubmitted({ own, added });
      setAdded(noRows);
      return setChanges(noChanges);
    }
    // A delete is sent without them.
    if (outcome !== 'late') setChanges({ rows: changed, savedIn: stored });
    if (outcome === 'done' && done === 'saved') setAdded([]);
    period.reloadAfterChange();
  });
  const remove = async (task: PeriodRow) => {
    if (!(await confirm('Confirm?', '\nAre you sure you want to delete this timesheet?'))) return;
    if (added.includes(task)) setAdded(added.filter((one) => one !== task));
    else await send(withTask(own, { ...task, IsActive: 'N' }), 'deleted');
  };

  const figures = {
    ...figuresOf(own),
    ...(!own.length && { logged: formatAmountText(data.TotalDuration) }),
  };
  const about = {
    period: reviewPeriod(data),
    employee: data.EmpName,
    organization: own[0]?.OrganizationName ?? data.OrganizationName ?? '',
    approver: data.TimeSheetApprover,
    generatedBy: user.Name,
  };
  const report = () =>
    openCSV(
      'TaskDetails.csv',
      reportLines({ ...about, title: 'Task Detail Report', tasks: own, figures }),
      'Oops, something went wrong please try again.',
    );
  const list = {
    canChange: (task: PeriodRow) => allowChanges && !isHandedIn(task),
    onClone: clone,
    onEdit: edit,
    onDelete: remove,
  };
  const isBusy = isSending || period.isRefreshing;

  return (
    <Screen header_title={headerTitle}>
      <KeyboardScroll contentContainerStyle={periodStyles.content}>
        <PeriodInformation {...about} onExport={period.record && report} />
        {!period.record ? (
          <EmptyList list={period} />
        ) : (
          <>
            <PeriodHeading title="Timesheet Summary" />
            <PeriodFigures project={data.ProjectName} figures={figures} />
            <PeriodHeading
              title="Timesheet Details"
              isOpen={isOpen.own}
              onPress={() => setOpen({ ...isOpen, own: !isOpen.own })}
            />
            {isOpen.own &&
              (own.length ? (
                <PeriodTaskList items={own} {...list} />
              ) : (
                <Text style={periodStyles.none}>No records to display.</Text>
              ))}

            {added.length > 0 && (
              <>
                <PeriodHeading
                  title="Updated Timesheet"
                  isOpen={isOpen.added}
                  onPress={() => setOpen({ ...isOpen, added: !isOpen.added })}
                >
                  {allowChanges && <AddButton title="Add Task" onPress={() => edit(newTask(added, ''))} />}
                </PeriodHeading>
                {isOpen.added && (
                  <>
                    <PeriodTaskList items={added} {...list} />
                    <PeriodHeading title="To be Submitted Summary" />
                    <PeriodFigures
                      project={data.ProjectName}
                      figures={figuresOf(added, stored.modified.length ? stored.modified : added)}
                    />
                  </>
                )}
              </>
            )}

            {allowChanges && !all.every(isHandedIn) && (
              <View style={periodStyles.buttons}>
                <Button
                  kind="outline"
                  button_title="SUBMIT"
                  disabled={isBusy}
                  onPress={() => send(all, 'submitted')}
                  buttonStyle={periodStyles.button}
                />
                <Button
                  button_title="SAVE"
                  disabled={isBusy}
                  onPress={() => send(all, 'saved')}
                  buttonStyle={periodStyles.button}
                />
              </View>
            )}
          </>
        )}
      </KeyboardScroll>
    </Screen>
  );
}
