import type { PickedFile } from '@/controls/attachments';
import { formatDate, readDate } from '@/core/dates';
import { parseDateFromString } from '@/core/speech';

import { dictated, dictatedDays, given, noDays, rangeFault, type DayRange } from './formRules';
import type { ARCategory, Duration } from './types';

/** The form as it is filled in. */
export interface ARForm {
  category: ARCategory | null;
  /** The day that is corrected by times. */
  attendanceDate: string;
  /** Whether the times have to lie around that day, as they do once it was picked. */
  isAround: boolean;
  days: DayRange;
  /** When the work began and ended, as "17:45"; empty while that is not chosen. */
  times: DayRange;
  duration: Required<Duration> | null;
  reason: string;
  document?: PickedFile;
}

export const emptyARForm: ARForm = {
  category: null,
  attendanceDate: '',
  isAround: false,
  days: noDays,
  times: noDays,
  duration: null,
  reason: '',
};

/** Corrections by times tell when the work began and ended; the others are about whole or half days. */
export const isTimeBased = (category: ARCategory | null) =>
  !!category && category.AttandanceCategoryType !== 'Day Based';

export const categoryLabel = ({ RegularizationCategory, AttandanceCategoryType: type }: ARCategory) =>
  type ? `${RegularizationCategory} (${type})` : RegularizationCategory;

/** What keeps the correction from being sent. */
export function arFault({ category, days, reason, ...form }: ARForm) {
  if (!category) return 'Please select regularization category!';
  const fault = isTimeBased(category) ? timesFault(days, form) : rangeFault(days);
  return fault ?? (reason.trim() ? undefined : 'Please enter reason!');
}

function timesFault({ from, to }: DayRange, { attendanceDate, times }: Pick<ARForm, 'attendanceDate' | 'times'>) {
  if (!attendanceDate) return 'Please select attendance date!';
  if (!from) return 'Please select from date!';
  if (!times.from) return 'Please select from date time!';
  if (!to) return 'Please select to date!';
  if (!times.to) return 'Please select to date time!';
  if (`${from} ${times.from}` >= `${to} ${times.to}`) return 'Please select a valid date time range!';
}

/** The first category, and one by times after one by days, takes over the day that the form is about. */
export function withCategory(form: ARForm, category: ARCategory): ARForm {
  const takesOver = !form.category || (!isTimeBased(form.category) && isTimeBased(category));
  return { ...form, category, isAround: false, attendanceDate: takesOver ? form.days.from : form.attendanceDate };
}

export const withAttendanceDate = (day: string) => ({
  attendanceDate: day,
  isAround: true,
  days: { from: day, to: day },
  times: noDays,
});

/** A night's work may begin on the day before, or end on the day after. */
export function dayLimits({ attendanceDate, isAround }: ARForm, today: string) {
  if (!isAround) return { from: { max: today }, to: { max: today } };
  const [before, after] = [-1, 1].map((days) =>
    readDate(attendanceDate, 'written').add(days, 'day').format('YYYY-MM-DD'),
  );
  const max = attendanceDate === today ? today : after; // a spoken day may lie ahead
  return { from: { min: before, max }, to: { min: attendanceDate, max } };
}

/** What a spoken command fills in. */
export function dictatedAR(command: string): Partial<ARForm> {
  const day = command.includes('enter attendance date') && parseDateFromString(command, true);
  const attendanceDate = typeof day === 'string' && formatDate(day, 'YYYY-MM-DD', 'written');
  return {
    ...given({
      days: dictatedDays(command, 'apply ar', 'apply air', 'apply a r', 'apply attendance regularization'),
      reason: dictated(command, 'enter reason', 'enter ar reason'),
    }),
    ...(attendanceDate && withAttendanceDate(attendanceDate)),
  };
}

/** When the work began and ended, and how long that is: "8 Hrs and 45 Mins". Days are corrected from midnight on. */
export function timesOf({ category, days, times }: ARForm) {
  const [start, end] = isTimeBased(category) ? [times.from, times.to] : ['00:00', '00:00'];
  const minutes = readDate(`${days.to}T${end}`, 'written').diff(readDate(`${days.from}T${start}`, 'written'), 'minute');
  return { start, end, total: `${Math.floor(minutes / 60)} Hrs and ${minutes % 60} Mins` };
}
