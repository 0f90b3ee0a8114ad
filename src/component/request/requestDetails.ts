import type { ReactNode } from 'react';

import { formatDate, type DateValue } from '@/core/dates';
import type { UserInfo } from '@/core/types';

import type { DetailRow } from './DetailRows';

/**
 * A line in the details of a request: the label and the field that it shows. "date" shows it as a day, "document" as an
 * eye that opens the request's document, when it has one. Where a field is not enough, a function tells the value; one
 * tells the label too where firms have words of their own, as `getBuLabel`.
 */
export type Detail<Row> =
  | readonly [label: Label, field: keyof Row, kind?: 'date' | 'document']
  | readonly [label: Label, value: (row: Row, user: UserInfo) => ReactNode];

type Label = string | (() => string);

/** The form that requests show days in. */
export const shownDay = (value: DateValue) => formatDate(value, 'DD-MMM-YYYY', 'device');

export const shownDays = (from: DateValue, to: DateValue) => `${shownDay(from)} to ${shownDay(to)}`;

/** The parts that the firm has given: "EL - 2 Day's". */
export const dashed = (...parts: (string | number | null | undefined)[]) =>
  parts
    .map((part) => String(part ?? '').trim())
    .filter(Boolean)
    .join(' - ');

export function detailRows<Row>(
  details: readonly Detail<Row>[],
  row: Row,
  user: UserInfo,
  drawDocument?: (name: string) => ReactNode,
): (DetailRow | false)[] {
  return details.map(([given, value, kind]) => {
    const label = typeof given === 'function' ? given() : given;
    if (typeof value === 'function') return [label, value(row, user)];
    const shown = row[value] as string | number | null | undefined;
    if (kind === 'document') return !!shown && [label, drawDocument?.(String(shown))];
    return [label, kind === 'date' ? shownDay(shown) : shown];
  });
}
