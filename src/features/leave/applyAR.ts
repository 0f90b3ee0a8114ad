import { dayChecks, noDays, type DayRange } from '@/controls/dayRange';
import type { PickedFile } from '@/controls/documents/attachments';
import { formatDate, readDate } from '@/core/dates';
import type { Checks } from '@/core/useForm';
import { parseDateFromString } from '@/core/voice/speech';

import { dictated, dictatedDays, given } from './formRules';
import type { ARCategory, Duration } from './types';

/** The form as it is filled in. */
export interface ARForm extends DayRange {
  category: ARCategory | null;
  /** The day that is corrected by times. */
  attendanceDate: string;
  /** Whether the times have to lie around that day, as they do once it was picked. */
  isAround: boolean;
  /** When the work began and ended, as "17:45"; empty while that is not chosen. */
  fromTime: string;
  toTime: string;
  duration: Required<Duration> | null;
  reason: string;
  document?: PickedFile;
}

const noTimes = { fromTime: '', toTime: '' };

export const emptyARForm: ARForm = {
  category: null,
  attendanceDate: '',
  isAround: false,
  ...noDays,
  ...noTimes,
  duration: null,
  reason: '',
};

/** Corrections by times tell when the work began and ended; the others are about whole or half days. */
export const isTimeBased = (category: ARCategory | null) =>
  !!category && category.AttandanceCategoryType !== 'Day Based';

export const categoryLabel = ({ RegularizationCategory, AttandanceCategoryType: type }: ARCategory) =>
  type ? `${RegularizationCategory} (${type})` : RegularizationCategory;

export const arChecks = (form: ARForm): Checks<ARForm> => [
  ['category', !form.category, 'Please select regularization category!'],
  ...(isTimeBased(form.category) ? timeChecks(form) : dayChecks(form)),
  ['reason', !form.reason.trim(), 'Please enter reason!'],
];

const timeChecks = ({ attendanceDate, from, fromTime, to, toTime }: ARForm): Checks<ARForm> => [
  ['attendanceDate', !attendanceDate, 'Please select attendance date!'],
  ['from', !from, 'Please select from date!'],
  ['fromTime', !fromTime, 'Please select from date time!'],
  ['to', !to, 'Please select to date!'],
  ['toTime', !toTime, 'Please select to date time!'],
  ['toTime', `${from} ${fromTime}` >= `${to} ${toTime}`, 'Please select a valid date time range!'],
];

/** The first category, and one by times after one by days, takes over the day that the form is about. */
export function withCategory(form: ARForm, category: ARCategory) {
  const takesOver = !form.category || (!isTimeBased(form.category) && isTimeBased(category));
  return { category, isAround: false, attendanceDate: takesOver ? form.from : form.attendanceDate };
}

export const withAttendanceDate = (day: string) => ({
  attendanceDate: day,
  isAround: true,
  from: day,
  to: day,
  ...noTimes,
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
      ...dictatedDays(command, 'apply ar', 'apply air', 'apply a r', 'apply attendance regularization'),
      reason: dictated(command, 'enter reason', 'enter ar reason'),
    }),
    ...(attendanceDate && withAttendanceDate(attendanceDate)),
  };
}

/** When the work began and ended, and how long that is: "8 Hrs and 45 Mins". Days are corrected from midnight on. */
export function timesOf({ category, from, fromTime, to, toTime }: ARForm) {
  const [start, end] = isTimeBased(category) ? [fromTime, toTime] : ['00:00', '00:00'];
  const minutes = readDate(`${to}T${end}`, 'written').diff(readDate(`${from}T${start}`, 'written'), 'minute');
  return { start, end, total: `${Math.floor(minutes / 60)} Hrs and ${minutes % 60} Mins` };
}
