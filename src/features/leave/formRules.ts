import type { DayRange } from '@/controls/dayRange';
import { formatDate, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { getUserInfo } from '@/core/user';
import { parseDateFromString } from '@/core/voice/speech';

import type { ApplyParams, Duration } from './types';

// What the forms of all requests have in common. Days are "YYYY-MM-DD", and empty while none is chosen.

const form = 'YYYY-MM-DD';

/** How much of each day is corrected, or worked at home. */
export const durations: Required<Duration>[] = [
  { id: 1, text: 'Full Day', value: 'FL' },
  { id: 2, text: 'First Half', value: 'FH' },
  { id: 3, text: 'Second Half', value: 'SH' },
];

/** What another screen filled in; a manager may apply for somebody in the team. */
export function prefilled({ inputData = {} }: ApplyParams = {}) {
  const { fromDate, toDate, leaveReason = '', leaveDuration, userId, leaveType } = inputData;
  return {
    employeeId: userId || getUserInfo()!.EmployeeID,
    leaveType,
    duration: durations.find(({ id }) => id === leaveDuration?.id) ?? null,
    start: { from: dayOrNone(fromDate), to: dayOrNone(toDate), reason: leaveReason },
  };
}

/** Whether the form is the user's own, and not for somebody in the team. */
export const isForSelf = ({ inputData }: ApplyParams = {}) =>
  !inputData?.userId || sameId(inputData.userId, getUserInfo()?.EmployeeID);

/** Other screens write "DD-MMM-YYYY" or "Invalid date" for a day that they don't know. */
const dayOrNone = (text?: string) => formatDate(text, form, 'written');

/** Each day from the first to the last. */
export function daysOf({ from, to }: DayRange) {
  const days = [];
  for (let day = from; day <= to; day = readDate(day, 'written').add(1, 'day').format(form)) days.push(day);
  return days;
}

/** What the user said after one of these phrases; nothing when none of them was said. */
export function dictated(command: string, ...phrases: string[]) {
  const phrase = phrases.find((one) => command.includes(one));
  return phrase && command.replace(phrase, '').trim();
}

/** The days from one to another that the user said after one of these phrases. */
export function dictatedDays(command: string, ...phrases: string[]): DayRange | undefined {
  if (!phrases.some((phrase) => command.includes(phrase))) return undefined;
  const { fromDate, toDate } = parseDateFromString(command);
  const days = { from: dayOrNone(fromDate), to: dayOrNone(toDate) };
  return days.from && days.to ? days : undefined;
}

/** The parts of a form that there is something for. */
export const given = <Form extends object>(parts: Form) =>
  Object.fromEntries(Object.entries(parts).filter(([, part]) => part !== undefined)) as Partial<Form>;
