import type { Dayjs } from 'dayjs';

import { now, readDate } from '../dates';

const digits = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine'];

/** The number in a spoken text: the first of the ten words that it contains anywhere, else its first digits. */
export function getNumber(text: string) {
  const spoken = text.toLowerCase();
  const digit = digits.findIndex((word) => spoken.includes(word));
  return digit >= 0 ? digit : parseInt(/\d+/.exec(spoken)?.[0] ?? '', 10);
}

const tens = ['twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety'];
const numbers = [
  ...digits,
  ...['ten', 'eleven', 'twelve', 'thirteen', 'fourteen', 'fifteen', 'sixteen', 'seventeen', 'eighteen', 'nineteen'],
  ...tens.flatMap((ten) => [ten, ...digits.slice(1).map((digit) => `${ten} ${digit}`)]),
];
const spokenDays = new RegExp(`\\b(?:for|from) ((?:(?:${tens.join('|')})[ -])?\\w+) days?\\b`);

/** "14", "fourteen" or "twenty-one" as a whole, where `getNumber` hears the first digit in it. */
function wholeNumber(text: string) {
  const place = numbers.indexOf(text.replace('-', ' '));
  return place >= 0 ? place : parseInt(text, 10);
}

const format = 'DD-MMM-YYYY';
const months = 'january|february|march|april|may|june|july|august|september|october|november|december';
const units = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh', 'eighth', 'ninth'];
const ordinals = [
  ...units,
  ...['tenth', 'eleventh', 'twelfth', 'thirteenth', 'fourteenth', 'fifteenth', 'sixteenth', 'seventeenth'],
  ...['eighteenth', 'nineteenth', 'twentieth', ...units.map((unit) => `twenty ${unit}`), 'thirtieth', 'thirty first'],
];
const spokenOrdinals = new RegExp(`\\b(${ordinals.join('|')})\\b`, 'g');
const dayAndMonth = new RegExp(`\\b(\\d+)(?:st|nd|rd|th)?(?: of)? (${months})\\b(?: (\\d{4}))?`);
const aDate = dayAndMonth.source;

/** "from 5 january to 14 january"; a reason may stand around all of it, with a date and a "to" of its own. */
const range = new RegExp(`\\bfrom\\b(?<from>.*?${aDate}.*?)\\bto\\b(?<to>.*?${aDate})`);
const vagueRange = /\bfrom\b(?<from>.*?)\bto\b(?<to>.*)/;
const reason = /\b(?:as|because|due)\b/;
const begins = new RegExp(`\\bfrom (?:(?:\\w+day|the|date) )*(?<begin>${aDate})`);
/** Another day than today, without a date. */
const beginsVaguely = /\bfrom (?:tomorrow|next|(?!today)\w+day)\b/;

interface DateRange {
  fromDate: string;
  toDate: string;
}

/**
 * Reads "from 1st june to 3rd june", "for 3 days", "for 3 days from 5 january" or "date 31st august" out of a sentence in
 * small letters. Without a whole range it gives the end alone when asked for that, else the format itself in both places;
 * a date that cannot be read is "Invalid date".
 */
export function parseDateFromString(sentence: string): DateRange;
export function parseDateFromString(sentence: string, toDateOnly: boolean): DateRange | string | undefined;
export function parseDateFromString(sentence: string, toDateOnly = false) {
  const text = sentence
    .replace('work from home', '')
    .replaceAll('-', ' ')
    .replace(spokenOrdinals, (word) => String(ordinals.indexOf(word) + 1));
  const days = spokenDays.exec(text)?.[1];
  const found = (range.exec(text) ?? (days ? null : vagueRange.exec(text)))?.groups;
  // "for 3 days from 5 january because i have to …" names no end.
  const { from, to } = found && !(days && reason.test(found.from)) ? found : {};
  const end = [to, textAfter('date', text), !days && textAfter('to', text)].find((one) => one && hasMonth.test(one));

  if (days && !end) {
    const begin = begins.exec(text)?.groups?.begin;
    if (!begin && beginsVaguely.test(text.split(reason)[0]))
      return { fromDate: 'Invalid date', toDate: 'Invalid date' };
    const first = begin ? spokenDate(begin) : now();
    const more = days === 'a' ? 1 : wholeNumber(days) - 1;
    return { fromDate: written(first), toDate: Number.isNaN(more) ? 'Invalid date' : written(first.add(more, 'day')) };
  }
  const begin = from === undefined ? undefined : spokenDate(from);
  const fromDate = begin && written(begin);
  const toDate = end && written(spokenDate(end, begin?.isValid() ? begin : undefined));
  if (fromDate && toDate) return { fromDate, toDate };
  return toDateOnly ? toDate : { fromDate: format, toDate: format };
}

const hasMonth = new RegExp(`\\b(?:${months})\\b`);
const textAfter = (word: string, text: string) => new RegExp(`\\b${word}\\b(.*)`).exec(text)?.[1];

/**
 * "1st june", "monday the 1 of june" or "1st june 2026". Without a year it means the first such day after the `begin` of a
 * range, else that of this year; but what is over for three months is the next one, and in January "30th december" the
 * last one.
 */
function spokenDate(text: string, begin?: Dayjs) {
  const [, day, month, year] = dayAndMonth.exec(text) ?? [];
  const inYear = (one: number | string) => readDate(`${day} ${month} ${one}`, 'device', 'D MMMM YYYY');
  if (year) return inYear(year);
  const thisYear = (begin ?? now()).year();
  const date = inYear(thisYear);
  if (begin) return date.isBefore(begin) ? inYear(thisYear + 1) : date;
  const monthsAhead = date.diff(now(), 'month', true);
  if (monthsAhead < -3) return inYear(thisYear + 1);
  return monthsAhead > 11 ? inYear(thisYear - 1) : date;
}

const written = (date: Dayjs) => (date.isValid() ? date.format(format) : 'Invalid date');
