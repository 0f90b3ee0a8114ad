import type { ReactNode } from 'react';

import { formatDate, type DateValue } from '@/core/dates';
import type { UserInfo } from '@/core/types';

import type { DetailRow } from './DetailRows';

/**
 * A line in the details of a request: the label and the field that it shows. "date" shows it as a day, "document" as an
 * eye that opens the request's document, when it has one. Where a field is not enough, a function tells the value.
 */
export type Detail<Row> =
  | readonly [label: string, field: keyof Row, kind?: 'date' | 'document']
  | readonly [label: string, value: (row: Row, user: UserInfo) => ReactNode];

/** The form that requests show days in. */
export const shownDay = (value: DateValue) => formatDate(value, 'DD-MMM-YYYY', 'device');

export const shownDays = (from: DateValue, to: DateValue) => `${shownDay(from)} to ${shownDay(to)}`;

export function detailRows<Row>(
  details: readonly Detail<Row>[],
  row: Row,
  user: UserInfo,
  drawDocument?: (name: string) => ReactNode,
): (DetailRow | false)[] {
  return details.map(([label, value, kind]) => {
    if (typeof value === 'function') return [label, value(row, user)];
    const given = row[value] as string | number | null | undefined;
    if (kind === 'document') return !!given && [label, drawDocument?.(String(given))];
    return [label, kind === 'date' ? shownDay(given) : given];
  });
}
