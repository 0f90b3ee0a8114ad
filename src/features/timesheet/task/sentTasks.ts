import { formatDate } from '@/core/dates';
import { toHundredths } from '@/core/money';
import type { Lookup } from '@/core/sending/known';
import { createSendOnce } from '@/core/sending/sendOnce';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { getEmployeeTaskList } from '../services';
import type { DayTask, Hours, PeriodTask } from '../types';
import { saveTasks } from './saveTasks';
import { fieldTime } from './taskForm';

/** The tasks of a day, "YYYY-MM-DD". */
export const loadTasks = async (date: string, isSeen = true): Promise<DayTask[]> =>
  recordsIn((await getEmployeeTaskList(date, isSeen)).payload?.recordsets?.[0]);

/** A task as it is sent or stored, for a day or for a period: each has spellings of its own. */
type AnyTask = Pick<Partial<PeriodTask>, 'timesheetDate' | 'TimesheetDate' | 'WorkItemTypeId' | 'Description'> & {
  TimeSheetDate?: string;
  ProjectConfigId?: Id | Id[];
  WorkitemTypeId?: Id;
  SDLCId?: Id | null;
  WorkProductTypeId?: Id | null;
  Location?: Id | null;
  StartTime?: string | null;
  EndTime?: string | null;
  Duration?: Hours;
  TaskDuration?: Hours;
  description?: string | null;
};

/** All that people fill in. The hours of a task that runs grow. */
function contentOf(task: AnyTask) {
  const { SDLCId, WorkProductTypeId, Location } = task;
  const [project] = [task.ProjectConfigId].flat();
  const [start, end] = [task.StartTime, task.EndTime].map(fieldTime);
  return [
    formatDate(task.timesheetDate ?? task.TimesheetDate ?? task.TimeSheetDate, 'YYYY-MM-DD', 'written'),
    ...[project, task.WorkitemTypeId ?? task.WorkItemTypeId, SDLCId, WorkProductTypeId, Location].map((id) => id || ''),
    start,
    end,
    start && !end ? '' : toHundredths(task.Duration ?? task.TaskDuration),
    (task.description || task.Description || '').trim(),
  ].join('|');
}

/** The stored task that was sent. */
export const findSent = <Row extends AnyTask>(rows: Row[], sent: AnyTask) =>
  rows.find((row) => contentOf(row) === contentOf(sent));

/** Finds a new task of a day, "YYYY-MM-DD". */
export const taskLookup = (date: string): Lookup<DayTask, AnyTask, DayTask> => ({
  rows: () => loadTasks(date, false),
  id: ({ TimesheetId }) => TimesheetId,
  find: findSent,
});

/**
 * For a new task of a day that is saved with one press. It begins to note what there is, so that nobody waits for that once
 * a question is answered; the returned function saves the task. When no answer comes, that looks at once whether the task is
 * there: nobody copies it again.
 */
export function prepareSave(task: DayTask, date: string, words: string) {
  const sendOnce = createSendOnce();
  const lookup = taskLookup(date);
  void sendOnce.note(lookup);
  return () =>
    sendOnce(task, () => saveTasks([task], words), lookup)
      .then(() => {})
      .catch(async (failure) => {
        if (!(await sendOnce.hasArrived(task))) throw failure;
      });
}
