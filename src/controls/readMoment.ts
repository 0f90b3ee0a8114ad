import { readDate } from '@/core/dates';
import { plainDigits } from '@/core/text/digits';
import type { Moment } from '@/platform/datePicker';

import { momentForms } from './momentForms';

/**
 * Reads a day or a time as people write it: "5/1/27", "5 Jan 2027", "2027-01-05"; "17:45", "930a". The answer is as in
 * `momentForms`, or empty when something is missing or there is no such moment: nothing is guessed.
 */
export function readMoment(typed: string, mode: Moment['mode']) {
  const text = plainDigits(typed.normalize('NFKC')); // Japanese keyboards write "９：３０"
  if (mode === 'date') return readDay(text);
  if (mode === 'time') return readTime(text);
  const [, day, time] = /^(.*\d)[\sT,]+(\d.*)$/i.exec(text) ?? ['', '', ''];
  const parts = [readDay(day), readTime(time)];
  return parts.includes('') ? '' : parts.join('T');
}

/** "Tuesday, January 5th" */
const besides = /^(st|nd|rd|th|mon|tue|wed|thu|fri|sat|sun)/i;

function readDay(text: string) {
  const written = text
    .trim()
    .replace(/^(\d\d)(\d\d)(\d\d|\d{4})$/, '$1/$2/$3')
    .replace(/[a-z]+/gi, (word) => (besides.test(word) ? '' : word.slice(0, 3)));
  const days = ['DD MM', 'MM DD', 'DD MMM', 'MMM DD'];
  if (putsMonthFirst() && !written.includes('.')) days.unshift('MM DD');
  return (
    ['YYYY MM DD', ...days.flatMap((day) => [`${day} YYYY`, `${day} YY`])]
      .map((form) => readDate(written, 'written', form))
      .find((date) => date.year() > 1900 && date.year() < 2400) // 2027 is 2570 in Thailand
      ?.format(momentForms.date) ?? ''
  );
}

/** Whoever begins with the year has the month before the day there, but writes "5/1" as most others do. */
const putsMonthFirst = () => /^\D*12/.test(new Date(2026, 11, 25).toLocaleDateString());

function readTime(text: string) {
  const [, hours, minutes = '00', half] = /^\s*(\d{1,2})(?:[:.h ]?(\d\d))?\s*(?:([ap])\.?m?\.?)?\s*$/i.exec(text) ?? [];
  const hour = half && Number(hours) <= 12 ? (Number(hours) % 12) + (/p/i.test(half) ? 12 : 0) : Number(hours);
  return hour < 24 && minutes < '60' ? `${String(hour).padStart(2, '0')}:${minutes}` : '';
}
