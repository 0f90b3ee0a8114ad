import { now } from '@/core/dates';
import { emitEvent, onEvent } from '@/core/events';
import { log } from '@/core/log';
import { toHundredths } from '@/core/money';
import { onSignOut } from '@/core/signOut';
import { getUserInfo } from '@/core/user';

import { getEmployeeTaskList } from '../services';
import { saveTasks, watchSaves } from '../task/saveTasks';
import type { DayTask } from '../types';
import { isRunning, measure, type Moment } from './dayTasks';

const fiveMinutes = 300000;

/** There is one for the app: it goes on in whatever screen the user is. */
let timer: ReturnType<typeof setInterval> | undefined;

export function stopTaskTimer() {
  clearInterval(timer);
  timer = undefined;
}
onSignOut(stopTaskTimer);

export const present = (): Moment => ({ day: now().format('YYYY-MM-DD'), time: now().format('HH:mm') });

const measured = 'TaskMeasured';
/** Hears of the days whose running task was saved. */
export const onTaskMeasured = (hear: (date: string) => void) => onEvent(measured, hear);

/**
 * Saves what the running task of a day has come to, and goes on doing so every five minutes until it ends. Given the
 * tasks as they were loaded; if others were saved since, a task that was stopped would run again.
 */
export async function followRunningTask(date: string, tasks: DayTask[], isFresh: boolean) {
  const task = tasks.find(isRunning);
  const moment = present();
  const user = getUserInfo()?.EmployeeID;
  if (date === moment.day && task && !timer) timer = setInterval(() => void tick(date, user), fiveMinutes);
  if (!task || !isFresh) return;
  const changed = measure(task, tasks, date, moment);
  if (!changed.EndTime && toHundredths(changed.TaskDuration) === toHundredths(task.TaskDuration)) return;
  try {
    await saveTasks([changed], '', 'MD', false);
    emitEvent(measured, date);
  } catch (failure) {
    log('The running task was not saved', failure); // the next measurement counts from its start again
  }
}

/** Goes by what is stored now: the task may have been stopped, changed or deleted, here or elsewhere. */
async function tick(date: string, user: unknown): Promise<void> {
  const isTheirs = () => getUserInfo()?.EmployeeID === user;
  if (!isTheirs()) return;
  const isFresh = watchSaves();
  const answer = await getEmployeeTaskList(date, false).catch(() => null);
  if (!answer || !isTheirs()) return;
  const tasks = answer.payload?.recordsets?.[0] ?? [];
  if (!tasks.some(isRunning)) {
    stopTaskTimer();
    // Since midnight another one may run.
    if (date < present().day) return tick(present().day, user);
  }
  await followRunningTask(date, tasks, isFresh());
}
