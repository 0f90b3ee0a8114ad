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
