import { formatDate } from '@/core/dates';
import type { Checks } from '@/core/useForm';

/** Days are "YYYY-MM-DD", and empty while none is chosen. */
export interface DayRange {
  from: string;
  to: string;
}

export const noDays: DayRange = { from: '', to: '' };

/** What can be wrong with the days of a request. */
export const dayChecks = (
  { from, to }: DayRange,
  wrongOrder = 'Please select a valid date range!',
): Checks<DayRange> => [
  ['from', !from, 'Please select from date!'],
  ['to', !to, 'Please select to date!'],
  ['to', from > to, wrongOrder],
];

/** "4 May to 6 May". */
const spanOf = ({ from, to }: DayRange) =>
  [...new Set([from, to])].map((day) => formatDate(day, 'D MMMM', 'written')).join(' to ');

/** Asks whether these days are wanted, too, once it shows that others were applied for. */
export function asksForMore(sent: DayRange[], now: DayRange[]) {
  const [before, days] = [sent, now].map((ranges) => ranges.map(spanOf).join(', '));
  const wish = days === before ? 'apply once more, as it is now' : `apply for ${days} as well`;
  return `Your request of ${before} has arrived. Do you want to ${wish}?`;
}
