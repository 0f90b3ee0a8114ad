/*
 * Turns attendance rows into calendar markings, a list of absences and counts by kind, without
 * keeping any state. Small predicates on a row feed two tables. In the table of looks the order
 * decides, because the last match wins; in the table of counts each match adds to its own kind.
 */
import { corner, type DayMarking } from '@/component/calendar/dayLook';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';

import type { AttendanceDay } from './types';

const { Absent, OptionalHoliday, Holiday, WeekOff, Leave, HalfDay, defaultColor, blackColor } = AppConstants;

type Applies = (day: AttendanceDay) => boolean;

/**
 * Compares whole statuses, case included: 'Absent' does not cover 'Absent-Half Day', so each
 * variant has to be listed.
 */
const is =
  (...statuses: string[]): Applies =>
  (day) =>
    statuses.includes(day.Processedattendancestatus);
const isOptionalHoliday: Applies = (day) => day.isoptionalholiday === 'Y';
/**
 * A pending request counts like an approved one; any other status, or none, is no leave.
 */
const hasLeave: Applies = (day) => day.statusleaves === 'Approved' || day.statusleaves === 'Pending';

const holidayName = (day: AttendanceDay) => day.HolidayDesc ?? '';
const leaveName = (day: AttendanceDay) => `${day.leavetype ?? ''} - ${day.statusleaves ?? ''}`;

/** What a day looks like. When several apply, the last one counts; the list knows only those with a text. */
const looks: { applies: Applies; color: string; text?: (day: AttendanceDay) => string }[] = [
  { applies: is('Absent', 'Absent-Full Day'), color: Absent, text: () => 'Absent' },
  { applies: isOptionalHoliday, color: OptionalHoliday, text: holidayName },
  { applies: is('Holiday'), color: Holiday, text: holidayName },
  { applies: is('Weekly Off'), color: WeekOff },
  { applies: is('Earned Leave'), color: Leave, text: leaveName },
  { applies: is('Absent-Half Day'), color: HalfDay, text: () => 'Half day absent' },
  { applies: is('Present-Half Day'), color: HalfDay },
  { applies: is('Present-Full Day', 'Present'), color: defaultColor },
  { applies: hasLeave, color: Leave, text: leaveName },
];

/**
 * Must give the same format as the today passed to markDays, which is compared with this key.
 */
const keyOf = (day: AttendanceDay) => formatDate(day.Attendancedate, 'YYYY-MM-DD', 'device');

/** The days as the calendar shows them. One can apply only for a day that has no entry yet, and for today. */
export function markDays(days: AttendanceDay[], today: string) {
  const marked: Record<string, DayMarking> = {};
  for (const day of days) {
    const key = keyOf(day);
    // Searches from the end, so a weekly off with approved leave gets the leave colour. An unknown
    // status finds nothing, hence the optional access below.
    const look = looks.findLast(({ applies }) => applies(day));
    // Replaces the whole marking if an earlier row had the same day. Days without a row get no key
    // here and so are not disabled.
    marked[key] = {
      selected: true,
      selectedColor: AppConstants.whiteColor,
      textColor: is('Weekly Off')(day) ? '#ff0000' : undefined,
      legendStyle: corner(look?.color),
      legend: look?.text?.(day),
      disableTouchEvent: key !== today,
    };
  }
  // Runs after all markings exist, since Object.assign needs its target. It also means that with
  // two rows for one day, a worked time in the first is not lost when the second replaces the
  // marking.
  for (const day of days) {
    const worked = day.ActualWorkedHrs;
    if (worked && worked !== '00:00') Object.assign(marked[keyOf(day)], { showTime: true, timeValue: worked });
  }
  return marked;
}

/** The days on which somebody was not there, and why. */
export const absences = (days: AttendanceDay[]) =>
  days
    .filter((day) => Number(day.AttendanceStatus) !== 1 && !is('Weekly Off')(day))
    .map((day) => {
      // Skips looks without a text, unlike markDays. 'Present-Half Day' with status 0 therefore
      // has the half-day corner in the calendar, but is listed in black with no text.
      const look = looks.findLast(({ applies, text }) => text && applies(day));
      return {
        day: formatDate(day.Attendancedate, 'DD MMM', 'device'),
        color: look?.color ?? blackColor,
        text: look?.text?.(day) ?? '',
      };
    });

/**
 * The kinds do not exclude each other: a weekly off with approved leave adds one to both, so the
 * values can sum to more than the number of days. A plain present day adds to none.
 */
const counted: { name: string; applies: Applies; color: string }[] = [
  { name: 'Absent', applies: is('Absent'), color: Absent },
  { name: 'Optional Holiday', applies: isOptionalHoliday, color: OptionalHoliday },
  { name: 'Holiday', applies: is('Holiday'), color: Holiday },
  { name: 'Applied Leaves', applies: hasLeave, color: Leave },
  { name: 'Half Day', applies: is('Absent-Half Day'), color: HalfDay },
  { name: 'Weekly Off', applies: is('Weekly Off'), color: WeekOff },
];

/** How many days there are of each kind; a day can count in two. */
export const countDays = (days: AttendanceDay[]) =>
  counted
    .map(({ name, applies, color }) => ({ name, color, value: days.filter(applies).length }))
    .filter(({ value }) => value > 0);
