import type { Dayjs } from 'dayjs';

import { readDate, weekdays } from '@/core/dates';
import { prefixZero } from '@/core/text/format';

import type { BookingOccurrence } from './types';

/** When something is booked: a meeting at the same time on one day, on each day or on some days of the week. */
export interface Occurrence {
  /** As "Monday". */
  weekDays: string[];
  fromDate: string;
  toDate: string;
  /** As "2026-03-17 14:30": only the time counts, its day is the one on which it was set. */
  fromTime: string;
  toTime: string;
}

/** `type` is what a booking is stored with. */
export const recurrences = [
  { id: 1, text: 'One-time', type: 'OneTimePrefrence' },
  { id: 4, text: 'Daily', type: 'DailyPreference' },
  { id: 2, text: 'Weekly', type: 'showWeekDays' },
  { id: 3, text: 'Custom', type: 'CustomPreference' },
];
export const [oneTime, daily, weekly, custom] = recurrences.map(({ id }) => id);
export const hasWeekdays = (recurrence: number) => recurrence === weekly || recurrence === custom;

const dayForm = 'YYYY-MM-DD';
const timeForm = 'YYYY-MM-DD HH:mm';
const onClock = (time: string) => time.slice(-5);
const minuteOf = (time: string) => Number(time.slice(-5, -3)) * 60 + Number(time.slice(-2));

/** What is suggested: half an hour, beginning with the next five minutes, or at midnight when it would end after that. */
export function freshOccurrence(now: Dayjs): Occurrence {
  const next = now.add(5 - (now.minute() % 5), 'minute');
  const end = next.add(30, 'minute');
  const start = end.isSame(next, 'day') ? next : end.startOf('day');
  const day = start.format(dayForm);
  const toTime = start.add(30, 'minute').format(timeForm);
  return { weekDays: [], fromDate: day, toDate: day, fromTime: start.format(timeForm), toTime };
}

const halfAnHourAfter = (time: string) => readDate(time, 'written').add(30, 'minute').format(timeForm);

/** Whole minutes; none when the end is not after the start. */
export const minutesOf = ({ fromTime, toTime }: Occurrence) => Math.max(minuteOf(toTime) - minuteOf(fromTime), 0);

/** Where a clock with limits begins to offer an end, as "14:35". */
export const earliestEnd = ({ fromTime }: Occurrence) =>
  onClock(readDate(fromTime, 'written').add(5, 'minute').format(timeForm));

export function durationText(minutes: number) {
  if (minutes < 60) return `${minutes} ${minutes === 1 ? 'Minute' : 'Minutes'}`;
  const [hours, rest] = [prefixZero(minutes / 60), prefixZero(minutes % 60)];
  return `${hours} ${hours === '01' ? 'Hour' : 'Hours'}  ${rest} ${rest === '01' ? 'Minute' : 'Minutes'}`;
}

// What is picked. `now` is what the clocks show where the meeting is.

export function pickStartDate(given: Occurrence, fromDate: string, now: Dayjs, recurrence: number): Occurrence {
  const toDate = recurrence === oneTime || given.toDate < fromDate ? fromDate : given.toDate;
  const picked = { ...given, fromDate, toDate };
  if (!hasPassed(picked, given.fromTime, now)) return picked;
  const fresh = freshOccurrence(now);
  return {
    ...picked,
    fromDate: fresh.fromDate, // shortly before midnight, that is tomorrow
    toDate: toDate < fresh.fromDate ? fresh.fromDate : toDate,
    fromTime: fresh.fromTime,
    toTime:
      fresh.fromDate === fromDate && onClock(given.toTime) > onClock(fresh.fromTime) ? given.toTime : fresh.toTime,
  };
}

/** One date of a series, which is stored date by date, moves as a whole and takes its day of the week along. */
export function moveDate(given: Occurrence, fromDate: string, now: Dayjs): Occurrence {
  const moved = pickStartDate(given, fromDate, now, oneTime);
  return { ...moved, weekDays: [readDate(moved.fromDate, 'written').format('dddd')] };
}

const hasPassed = ({ fromDate }: Occurrence, time: string, now: Dayjs) =>
  fromDate === now.format(dayForm) && onClock(time) <= now.format('HH:mm');

const endsTooSoon = 'Please select end time greater than start time';
export const startsTooEarly = 'Please select start time greater than current time';
export const endsTooEarly = 'Please select end time greater than current time';

/** What comes of a pick: the occurrence, which stays as it was when the time cannot be, and what to say about it. */
type Picked = [occurrence: Occurrence, words?: string];

/** `time` is as "14:30". */
export function pickStartTime(given: Occurrence, time: string, now: Dayjs): Picked {
  if (hasPassed(given, time, now)) return [given, startsTooEarly];
  const fromTime = `${now.format(dayForm)} ${time}`;
  const toTime = onClock(given.toTime) <= time ? halfAnHourAfter(fromTime) : given.toTime;
  const picked = { ...given, fromTime, toTime };
  return [picked, minutesOf(picked) ? undefined : endsTooSoon];
}

export function pickEndTime(given: Occurrence, time: string, now: Dayjs): Picked {
  const picked = { ...given, toTime: `${now.format(dayForm)} ${time}` };
  if (!minutesOf(picked)) return [given, endsTooSoon];
  if (hasPassed(given, time, now)) return [given, endsTooEarly];
  return [picked];
}

/** The dates from the first to the last day that fall on a day of the week. */
export function datesOn(weekday: string, { fromDate, toDate }: Pick<Occurrence, 'fromDate' | 'toDate'>) {
  const first = readDate(fromDate, 'written');
  const ahead = (weekdays.indexOf(weekday) + 8 - first.day()) % 7;
  const dates: string[] = [];
  for (let day = first.add(ahead, 'day'); day.format(dayForm) <= toDate; day = day.add(7, 'day')) {
    dates.push(day.format(dayForm));
  }
  return dates;
}

/** The date of an occurrence's first meeting. */
export const firstDay = (one: Occurrence, recurrence: number) =>
  hasWeekdays(recurrence) ? one.weekDays.flatMap((day) => datesOn(day, one).slice(0, 1)).sort()[0] : one.fromDate;

/** What keeps the occurrences from being booked. */
export function faultOf(occurrences: Occurrence[], recurrence: number) {
  const place = (index: number) => (recurrence === custom ? `for occurrence ${index + 1} ` : '');
  for (const [index, one] of occurrences.entries()) {
    if (!hasWeekdays(recurrence) || one.weekDays.some((day) => datesOn(day, one).length)) continue;
    const valid = one.weekDays.length ? 'valid ' : '';
    return `Please select the ${valid}day/s ${place(index)}in between start date and end date.`;
  }
  return occurrences.every(minutesOf) ? '' : endsTooSoon;
}

export const toSend = ({ fromDate, fromTime, toDate, toTime }: Occurrence): BookingOccurrence => ({
  startDate: fromDate,
  startTime: fromTime,
  endDate: toDate,
  endTime: toTime,
});

/** One for each date; several days with the same times in a row are one online meeting. */
export const singleDates = (occurrence: Occurrence, recurrence: number): Occurrence[] =>
  hasWeekdays(recurrence)
    ? occurrence.weekDays.flatMap((weekday) =>
        datesOn(weekday, occurrence).map((date) => ({
          ...occurrence,
          weekDays: [weekday],
          fromDate: date,
          toDate: date,
        })),
      )
    : [{ ...occurrence, weekDays: [] }];
