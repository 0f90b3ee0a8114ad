import { formatDate } from '@/core/dates';
import { toHundredths } from '@/core/money';
import type { Lookup } from '@/core/sending/known';
import { createSendOnce, type SendOnce } from '@/core/sending/sendOnce';
import type { ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { getEmployeeTaskList } from '../services';
import type { DayTask, Hours, Id, PeriodTask } from '../types';
import { saveTasks } from './saveTasks';
import { fieldTime } from './taskForm';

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

/** Whether there is a stored one for each of those that were sent. */
export function areStored(rows: AnyTask[], sent: AnyTask[]) {
  const left = rows.map(contentOf);
  return sent.map(contentOf).every((one) => left.includes(one) && left.splice(left.indexOf(one), 1));
}

/** Finds a new task of a day, "YYYY-MM-DD". */
export const taskLookup = (date: string): Lookup<DayTask, AnyTask, DayTask> => ({
  rows: async () => recordsIn((await getEmployeeTaskList(date, false)).payload?.recordsets?.[0]),
  id: ({ TimesheetId }) => TimesheetId,
  find: findSent,
});

/** Saves a new task of a day. When no answer comes, it looks at once whether the task is there: nobody copies it again. */
export async function saveOnce(task: DayTask, date: string, words: string) {
  const tries = createTries();
  const find = (added: DayTask[]) => !!findSent(added, task);
  await tries
    .send(() => saveTasks([task], words), { ...taskLookup(date), find })
    .catch(async (failure) => {
      if (!(await tries.hasArrived())) throw failure;
    });
}

/** Sends tasks that may be others at each press: those of the last one are looked for before. */
export function createTries() {
  let last: { sendOnce: SendOnce; lookup: Lookup<any, void, boolean> } | undefined;
  return {
    /** Whether the last ones were stored although nobody heard of it. */
    hasArrived: async () => !!last && last.sendOnce.hasArrived(last.lookup),
    send: async (save: () => Promise<ServiceResult>, lookup: Lookup<any, void, boolean>) => {
      const sendOnce = createSendOnce();
      last = { sendOnce, lookup };
      return (await sendOnce(save, lookup))!;
    },
  };
}
