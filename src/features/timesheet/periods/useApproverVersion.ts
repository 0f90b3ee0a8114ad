import { useState } from 'react';

import { meaningOf } from '@/core/meaningOf';
import { confirm, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { lookAgain } from '@/core/sending/lookAgain';
import { useAction } from '@/core/sending/useAction';
import { useKept } from '@/core/useKept';
import { useLeaveQuestion } from '@/core/useLeaveQuestion';

import { saveModifiedTimesheetsByApprover } from '../services';
import { dayIsOverWords } from '../task/taskForm';
import { changeOf } from './editTask';
import {
  approverRecord,
  cloneOf,
  copiesOf,
  hoursIn,
  newTask,
  sent,
  withOwnIds,
  withTask,
  type PeriodRow,
  type PeriodTasks,
} from './periodTasks';
import { periodId } from './summaries';
import type { PeriodToApprove, Show } from './usePeriodToApprove';
import { useSafeSave } from './useSafeSave';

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
  meaningOf({ own: hoursIn(own), modified: modified.map(({ TimesheetId }) => ({ TimesheetId })) });

/** The approver's own version of a period: its tasks, what can be done with them, and how they are saved. */
export function useApproverVersion(opened: PeriodToApprove, show: Show) {
  const { data, user, days, period, stored, setStatus, admin, load, loadModified } = opened;
  const { Employeeid } = data;
  const [wasSaved, setWasSaved] = useState(false);

  const [changes, setChanges] = useKept<Draft | undefined>('changes', undefined);
  const draft = changes?.savedIn && changes.savedIn !== stored ? undefined : changes;
  const { rows, deleted, from } = draft ?? { rows: stored.modified, deleted: [], from: stored };
  const change = (part: Partial<Draft>) => setChanges({ rows, deleted, from, ...part });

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

  useLeaveQuestion(!!draft && !draft.savedIn);
  const [safely, isUnsure, startAnew] = useSafeSave(
    loadModified,
    rows.filter(({ TimesheetId }) => !TimesheetId),
  );
  const [save, isSaving] = useAction(async (next: Pick<Draft, 'rows' | 'deleted'>) => {
    // What was handed in since would be lost, and another approver's version count besides.
    const now = isUnsure() ? undefined : await lookAgain(() => load(true));
    // What has come since may be the user's own, saved without an answer before the app has ended.
    const own = now && withOwnIds(next.rows, now.modified, from.modified);
    if (own) startAnew();
    const isAsBegun = !now || basisOf(own ? { ...now, modified: from.modified } : now) === basisOf(from);
    const question = '\nMore was handed in or saved since you began: CANCEL shows it. Save your version all the same?';
    if (!isAsBegun && !(await confirm('Confirm?', question))) return;
    const outcome = await safely([...next.deleted, ...(own ?? next.rows)], false, (tasks) => {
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
    show({ own: true });
    await save(next);
  };

  return {
    rows,
    isChanged: !!draft,
    wasSaved,
    isSaving,
    listActions: { onClone: clone, onEdit: edit, onDelete: remove },
    add: () => edit(newTask(rows, sent)),
    editAll: () => change({ rows: copiesOf(stored.own), savedIn: stored }), // nobody would miss mere copies
    save: () => save({ rows, deleted }),
    cancel: () => {
      setChanges(undefined);
      startAnew();
      show({ own: true, modified: true });
      period.reload();
    },
  };
}
