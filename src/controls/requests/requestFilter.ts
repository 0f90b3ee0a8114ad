import { dayOf } from '@/core/dates';
import { contains, plain } from '@/core/text/findRows';

/** What a list of requests is narrowed down to; empty texts for what does not matter. */
export interface RequestCriteria {
  /** Days, both included. */
  from: string;
  to: string;
  name: string;
  status: string;
}

export const noCriteria: RequestCriteria = { from: '', to: '', name: '', status: '' };

/** In which fields of a request the criteria are looked for. */
export interface CriteriaFields<Row> {
  day: keyof Row;
  name: keyof Row;
  status: keyof Row;
}

export function filterRequests<Row>(
  rows: readonly Row[],
  { from, to, name, status }: RequestCriteria,
  fields: CriteriaFields<Row>,
) {
  const [first, last] = [dayOf(from, 'written') || 0, dayOf(to, 'written') || Infinity];
  return rows.filter((row) => {
    const day = from || to ? dayOf(row[fields.day] as string, 'written') : 0;
    return (
      (!(from || to) || (first <= day && day <= last)) &&
      contains(row[fields.name], plain(name.trim() || name)) &&
      (!status || String(row[fields.status]).toLowerCase() === status.toLowerCase())
    );
  });
}
