import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.extend(advancedFormat); // "Do" for 5th
dayjs.extend(relativeTime);

/**
 * Where a date is read and shown. "device" and "UTC" turn a text that names its own zone into theirs; "written" keeps
 * the day and time as they stand in the text. A text without a zone means the same day and time in all three.
 */
export type Zone = 'device' | 'UTC' | 'written';
export type DateValue = string | number | Date | Dayjs | null | undefined;

/**
 * The present time; components draw with `useToday`. Tests set it with `jest.useFakeTimers({ now })`, in the browser with
 * `page.clock`.
 */
export const now = () => dayjs();

export const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

const forms = ['DD-MMM-YYYY', 'DD-MMM-YYYY HH:mm', 'DD-MMM-YYYY HH:mm:ss', 'MM/DD/YYYY', 'MM/DD/YYYY HH:mm:ss'];
const unreadable = dayjs(null);

/**
 * Reads a date; `isValid()` is false for one that is missing, unreadable or not in the calendar. A text is read in the
 * format given, whatever its letter case, separators and leading zeros; without a format as the services and the app
 * write dates.
 */
export function readDate(value: DateValue, zone: Zone, format?: string): Dayjs {
  const read = zone === 'device' ? dayjs : dayjs.utc;
  if (typeof value !== 'string') return read(value?.valueOf() ?? null);
  if (format) return readAs(value, format, read);
  if (!/^\s*\d{4}-/.test(value)) return forms.map((form) => readAs(value, form, read)).find(isValid) ?? unreadable;
  const text = value.trim().replace(/(\.\d{3})\d+/, '$1');
  return read(zone === 'written' ? text.replace(/(Z|[+-]\d\d:?\d\d)$/i, '') : text);
}

const midnight = /[T ]00:00(:00(\.0+)?)?(Z|[+-][\d:]+)$/i;

/** Where the device's day of a date is read: one that comes as midnight is that day everywhere, whatever zone it names. */
export const dayZone = (value: DateValue): Zone =>
  typeof value === 'string' && midnight.test(value) ? 'written' : 'device';

/** The date as text, with English names; empty when there is none. */
export function formatDate(value: DateValue, format: string, zone: Zone) {
  const hasTime = /[Hhms]/.test(format);
  const date = readDate(value, zone === 'device' && !hasTime ? dayZone(value) : zone);
  return date.isValid() ? date.format(format) : '';
}

/** How long ago that was, as "2 days ago"; empty when there is no date. */
export function timeAgo(value: DateValue, zone: Zone) {
  const date = readDate(value, zone);
  return date.isValid() ? date.from(now()) : '';
}

/** The calendar day as a number to compare with others, 20240305 for 5 March 2024; not a number when there is none. */
export const dayOf = (value: DateValue, zone: Zone) => Number(formatDate(value, 'YYYYMMDD', zone) || NaN);

const isValid = (date: Dayjs) => date.isValid();

function readAs(value: string, format: string, read: (text: string, format: string) => Dayjs) {
  const text = words(value).replace(/[a-z]{3,}/g, (month) => month[0].toUpperCase() + month.slice(1));
  let pattern = (format.match(/[a-z]+/gi) ?? [])
    .join(' ')
    .replace('DD', 'D')
    .replace(/\bMM\b/, 'M')
    .replace('A', 'a');
  if (pattern.endsWith('a')) pattern = pattern.replace('HH', 'hh');
  const date = read(text, pattern);
  // "31-Feb" would otherwise become a day of March.
  return plain(date.format(pattern)) === plain(text) ? date : unreadable;
}

const words = (text: string) => (text.toLowerCase().match(/\d+|[a-z]+/g) ?? []).join(' ');
const plain = (text: string) => words(text).replace(/\b0+(?=\d)/g, '');

/** The name of the device's zone, as "Europe/London". */
export const zoneOfDevice = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** What the clocks of a zone with such a name show at a moment; those of the device, when there is no such zone. */
export function inZone(moment: Dayjs, zone: string | null | undefined): Dayjs {
  return dayjs.utc(moment.valueOf()).add(minutesAhead(moment.valueOf(), zone) ?? moment.utcOffset(), 'minute');
}

/** The moment at which the clocks of a zone with such a name show a day and time, as "2026-03-16T09:00"; see `inZone`. */
export function fromZone(written: string, zone: string | null | undefined): Dayjs {
  const clocks = dayjs.utc(written);
  const guess = minutesAhead(clocks.valueOf(), zone);
  if (guess === undefined || !clocks.isValid()) return dayjs(written);
  const moment = clocks.subtract(guess, 'minute').valueOf();
  return dayjs(clocks.subtract(minutesAhead(moment, zone)!, 'minute').valueOf()); // the clocks may change in between
}

const clocksOf = new Map<string, Intl.DateTimeFormat | undefined>();

function minutesAhead(time: number, zone: string | null | undefined) {
  if (!zone || Number.isNaN(time)) return undefined;
  if (!clocksOf.has(zone)) clocksOf.set(zone, clocksIn(zone));
  const parts = clocksOf.get(zone)?.formatToParts(time);
  if (!parts) return undefined;
  const [year, month, day, hour, minute] = ['year', 'month', 'day', 'hour', 'minute'].map((type) =>
    Number(parts.find((part) => part.type === type)!.value),
  );
  // Some devices write midnight as 24.
  return Math.round((Date.UTC(year, month - 1, day, hour % 24, minute) - Math.floor(time / 60_000) * 60_000) / 60_000);
}

function clocksIn(timeZone: string) {
  const number = 'numeric';
  try {
    const fields = { year: number, month: number, day: number, hour: number, minute: number } as const;
    return new Intl.DateTimeFormat('en-US', { ...fields, timeZone, hour12: false });
  } catch {
    return undefined;
  }
}
