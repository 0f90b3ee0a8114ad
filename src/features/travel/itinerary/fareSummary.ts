import { formatAmountInput, formatAmountValue, product, removeFormat } from '@/core/money';

import type { FareSummary } from './types';

export const travellerTypes = ['Adult', 'Child', 'Infant'];

export const emptySummary = (): FareSummary[] =>
  travellerTypes.map((_, type) => ({ TravellerTypeId: String(type), NoOfTraveller: '', Fare: '', SubTotal: '' }));

/** The row with what was typed, and what it comes to in whole units. */
export function changedFare(row: FareSummary, typed: Partial<Pick<FareSummary, 'NoOfTraveller' | 'Fare'>>) {
  const next = { ...row, ...typed, Fare: formatAmountInput(typed.Fare ?? row.Fare) };
  return { ...next, SubTotal: formatAmountValue(product(next.NoOfTraveller, next.Fare)) };
}

/** What is missing; of several faults the last one is told. */
export function summaryFault(rows: FareSummary[]) {
  const faults = rows.map(({ NoOfTraveller, Fare }) => {
    const [travellers, fare] = [NoOfTraveller, Fare].map((text) => removeFormat(text) > 0);
    if (travellers === fare) return '';
    return travellers ? 'Please enter fare' : 'Please enter no. of traveller';
  });
  return faults.findLast(Boolean);
}
