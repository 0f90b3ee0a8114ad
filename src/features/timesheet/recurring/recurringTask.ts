import { formatDate, readDate, weekdays } from '@/core/dates';
import { toHundredths, total } from '@/core/money';
import type { Checks } from '@/core/useForm';

import {
  choiceChecks,
  completeDuration,
  dayIsOver,
  descriptionCheck,
  durationChecks,
  needsOf,
  newRecord,
  taskTime,
  timeChecks,
  type TaskForm,
} from '../task/taskForm';
import type { TimesheetTask, WorkedDay } from '../types';

export interface RecurringTaskForm extends TaskForm {
  /** "2026-03-16" */
  from: string;
  to: string;
  /** Names of weekdays. */
  days: string[];
  isRemember: boolean;
}

export const recurringChecks = (form: RecurringTaskForm): Checks<RecurringTaskForm> => [
  ...choiceChecks(form),
  ['from', !form.from, 'Please select task start date '],
  ['to', !form.to, 'Please select task end date '],
  ...durationChecks(form),
  ['duration', Number(form.duration) > 24, 'Please enter valid duration '],
  ...descriptionCheck(form),
  ['days', !form.days.length, 'Please select recurrence day / days'],
  ...timeChecks(form),
];

const shown = 'DD-MMM-YYYY';

/** The days from one date to another that have one of these names, "16-Mar-2026": all of the first name, then the next. */
export function datesOf({ from, to, days }: Pick<RecurringTaskForm, 'from' | 'to' | 'days'>) {
  const [first, last] = [readDate(from, 'written'), readDate(to, 'written')];
  return days.flatMap((name) => {
    const weekday = (weekdays.indexOf(name) + 1) % 7;
    const dates: string[] = [];
    let date = first.add((weekday - first.day() + 7) % 7, 'day');
    for (; !date.isAfter(last); date = date.add(7, 'day')) dates.push(date.format(shown));
    return dates;
  });
}

/** The months that a range touches, "03/2026". */
export function monthsOf({ from, to }: Pick<RecurringTaskForm, 'from' | 'to'>) {
  const months: string[] = [];
  const last = readDate(to, 'written');
  for (let month = readDate(from, 'written').startOf('month'); !month.isAfter(last); month = month.add(1, 'month')) {
    months.push(month.format('MM/YYYY'));
  }
  return months;
}

/** The days of an answer, in the same form. */
export const daysIn = (rows: Pick<WorkedDay, 'TimeSheetDate'>[]) =>
  rows.map(({ TimeSheetDate }) => formatDate(TimeSheetDate, shown, 'UTC'));

/** The hours that are logged on a date. */
const hoursOn = (date: string, worked: WorkedDay[]) =>
  toHundredths(worked.find((day) => daysIn([day])[0] === date)?.TaskDuration) / 100;

/** The hours that a date has with a task more. */
export const hoursWith = (date: string, worked: WorkedDay[], duration: string) =>
  total([hoursOn(date, worked), duration]);

/** The dates that would have more than 24 hours. */
export const fullDates = (dates: string[], worked: WorkedDay[], duration: string) =>
  dates.filter((date) => dayIsOver(hoursWith(date, worked, duration)));

export function frozenWords(frozen: string[], isSeveral: boolean) {
  const reason = isSeveral ? 'these days are' : 'this day is';
  return `You can't add task for below dates\n ${frozen.join(' , ')}\nbecause ${reason} freezed`;
}

/** One for each date. */
export function tasksFor(form: RecurringTaskForm, dates: string[]): TimesheetTask[] {
  const hasTimes = needsOf(form.project).times;
  const written = {
    StartTime: hasTimes ? taskTime(form.start) : null,
    EndTime: hasTimes ? taskTime(form.end) : null,
    Duration: completeDuration(form.duration),
    description: form.description,
    TSStatus: '',
    TaskId: '',
  };
  return dates.map((date) => newRecord(form, { TimeSheetDate: date, ...written }));
}

/** The weekdays that are said, in that order. */
export const spokenDays = (command: string) =>
  [...new Set(command.match(/\b(mon|tues|wednes|thurs|fri|satur|sun)day/g))].map((day) =>
    weekdays.find((name) => name.toLowerCase() === day)!,
  );
