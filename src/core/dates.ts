import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.extend(advancedFormat); // "Do" for 5th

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

/** The date as text, with English names; empty when there is none. */
export function formatDate(value: DateValue, format: string, zone: Zone) {
  const date = readDate(value, zone);
  return date.isValid() ? date.format(format) : '';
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
