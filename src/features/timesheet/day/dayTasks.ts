import { formatTimeInput } from '@/core/text/format';
import { removeFormat, toHundredths } from '@/core/money';

import { fieldTime, hoursOf, minutesBetween, nextTaskId, taskTime } from '../task/taskForm';
import type { DayTask } from '../types';

const closing = ['Submitted', 'Sent for Approval', 'Approved'];

/** With it, the whole day is closed to the employee. */
export const isClosed = ({ TSStatus }: Pick<DayTask, 'TSStatus'>) => closing.includes(TSStatus);

export const isRunning = (task: DayTask) => !!task.StartTime && !task.EndTime && !isClosed(task);

/** Timed, but not started yet. */
const isReady = (task: DayTask) =>
  !task.StartTime && !task.EndTime && !toHundredths(task.TaskDuration) && !isClosed(task);

/** What the timer offers for a task of today. */
export const timerButtonOf = (task: DayTask) => (isRunning(task) ? 'stop' : isReady(task) ? 'start' : null);

/** The present, as "2026-03-11" and "17:45". */
export interface Moment {
  day: string;
  time: string;
}

const lastMinute = '23:59';
const written = (hours: number) => hours.toFixed(2);

/**
 * What a running task of a day has come to. It ends with its day, or when the day has no hours left; `isStopped` ends it
 * now.
 */
export function measure(task: DayTask, tasks: DayTask[], date: string, now: Moment, isStopped = false): DayTask {
  const isOver = date < now.day;
  const start = fieldTime(task.StartTime);
  const minutes = Math.max(0, minutesBetween(start, isOver ? lastMinute : now.time));
  const hours = Number(formatTimeInput(minutes));
  const left = Math.max(0, 24 - hoursOf(tasks.filter((one) => one !== task)));
  const isFull = hours > left;
  const end = isFull ? timeAfter(start, left) : isOver ? lastMinute : now.time;
  const Duration = written(isFull ? left : hours);
  return {
    ...task,
    TimeSheetDate: date,
    EndTime: isStopped || isOver || isFull ? taskTime(end, true) : null,
    Duration,
    TaskDuration: Duration,
  };
}

/** The time of the same day so many hours later. */
export function timeAfter(start: string, hours: number) {
  const minutes = Math.min(
    minutesBetween('00:00', start) + Math.round(60 * hours),
    minutesBetween('00:00', lastMinute),
  );
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** A stored task as it is sent again. */
export const resent = (task: DayTask, date: string, changes: Partial<DayTask> = {}) => ({
  ...task,
  TimeSheetDate: date,
  Duration: written(removeFormat(task.TaskDuration)),
  ...changes,
});

export const deleted = (task: DayTask, date: string) => resent(task, date, { IsActive: 'N' });

/** New tasks like these on a day that has others. One that still runs is only made ready. */
export function copies(tasks: DayTask[], date: string, others: DayTask[]) {
  const first = nextTaskId(others);
  return tasks.map((task, i) =>
    resent(task, date, {
      TimesheetId: '',
      TaskId: first + i,
      TSStatus: '',
      IsActive: 'Y',
      IsQueued: 0,
      ...(task.StartTime &&
        !task.EndTime && { StartTime: null, EndTime: null, Duration: '0.00', TaskDuration: '0.00' }),
    }),
  );
}

const changeable = ['open', 'saved', '', 'pending', 'rejected'];
/** In a day that is open. */
export const canChange = ({ TSStatus }: DayTask) => changeable.includes(String(TSStatus ?? '').toLowerCase());
