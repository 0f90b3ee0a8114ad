import { formatTimeInput } from '@/core/text/format';
import { amountToSend, toHundredths } from '@/core/money';
import type { Checks } from '@/core/useForm';

import {
  choiceChecks,
  chosenFields,
  completeDuration,
  dayIsOver,
  descriptionCheck,
  durationChecks,
  fieldTime,
  hoursOf,
  laterEnd,
  minutesBetween,
  needsOf,
  nextTaskId,
  timeChecks,
  timesToSend,
  type TaskForm,
} from '../task/taskForm';
import { dateOf, descriptionOf, onDay, type PeriodRow } from './periodTasks';
import { sentDate } from './summaries';

export interface PeriodTaskForm extends TaskForm {
  /** "2026-03-11"; empty for a new task. */
  date: string;
}

export const formOf = (task: PeriodRow): PeriodTaskForm => ({
  date: sentDate(dateOf(task)),
  start: fieldTime(task.StartTime),
  end: fieldTime(task.EndTime),
  duration: task.TaskDuration ? amountToSend(task.TaskDuration) : '',
  description: descriptionOf(task),
});

/** The duration that follows from the times; the former one as long as there is none. */
export function durationOf({ start, end, duration }: TaskForm) {
  const minutes = start && end ? minutesBetween(start, end) : 0;
  return minutes > 0 ? String(formatTimeInput(minutes)) : duration;
}

export const taskChecks = (form: PeriodTaskForm): Checks<PeriodTaskForm> => {
  const { times } = needsOf(form.project);
  return [
    ...choiceChecks(form),
    ['date', !form.date, 'Please select date '],
    ...timeChecks(form),
    ['end', times && minutesBetween(form.start, form.end) <= 0, laterEnd],
    ...(times ? [] : durationChecks(form)),
    ...descriptionCheck(form),
  ];
};

/** The task as it was changed, or nothing when its day has no hours left for it. */
export function changedTask(task: PeriodRow, form: PeriodTaskForm, tasks: PeriodRow[]): PeriodRow | null {
  const { times } = needsOf(form.project);
  const { projectId, ...chosen } = chosenFields(form);
  const Duration = times ? durationOf(form) : completeDuration(form.duration);
  const others = onDay(tasks, form.date).filter(({ id }) => id !== task.id);
  if (dayIsOver(hoursOf([...others, { TaskDuration: Duration }]))) return null;
  const isMoved = !!dateOf(task) && sentDate(dateOf(task)) !== form.date;
  const date = `${form.date}T00:00:00.000Z`;
  return {
    ...task,
    ...chosen,
    ProjectId: projectId,
    ...timesToSend(form, isMoved && !task.EndTime ? undefined : task), // nothing runs on another day
    Duration,
    TaskDuration: Number(Duration),
    description: form.description,
    Description: form.description,
    timesheetDate: date,
    IsQueued: 0,
    TaskId: isMoved || !task.TaskId ? nextTaskId(others, 5000 + tasks.length) : task.TaskId,
  };
}

/** What is kept of a change until it is saved: hours that it left as they were may be corrected elsewhere meanwhile. */
export function changeOf(task: PeriodRow, changed: PeriodRow): Partial<PeriodRow> {
  const { StartTime, EndTime, Duration, TaskDuration, BillableDuration, NonBillableDuration, ...rest } = changed;
  const isSame =
    toHundredths(TaskDuration) === toHundredths(task.TaskDuration) &&
    fieldTime(StartTime) === fieldTime(task.StartTime) &&
    fieldTime(EndTime) === fieldTime(task.EndTime);
  if (isSame) return rest;
  // What was billable as a whole stays so, and so does what was not.
  const before = toHundredths(task.TaskDuration);
  const kind = (['BillableDuration', 'NonBillableDuration'] as const).find(
    (one) => before && toHundredths(task[one]) === before,
  );
  return kind ? { ...changed, [kind]: TaskDuration } : changed;
}
