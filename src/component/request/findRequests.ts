import { formatDate } from '@/core/dates';
import { contains, searched } from '@/core/text/findRows';

export interface RequestSearch<Row> {
  fields: readonly (keyof Row)[];
  days: readonly (keyof Row)[];
  /** How a day has to be typed. */
  dayForm: string;
  /** A request in which one of these is missing is never found. */
  required: readonly (keyof Row)[];
  /** What is said when nothing was typed; all requests are shown then in any case. */
  emptyText?: string;
}

/** The requests in which a field or a day contains the text, whatever the letter case. */
export function findRequests<Row>(rows: readonly Row[], search: RequestSearch<Row>, text: string) {
  const wanted = searched(text);
  const days = new Map<unknown, boolean>(); // many requests fall on the same days, and reading a day takes long
  const dayContains = (day: unknown) => {
    if (!days.has(day)) days.set(day, contains(formatDate(day as string, search.dayForm, 'device'), wanted));
    return days.get(day);
  };
  return rows.filter(
    (row) =>
      search.required.every((field) => row[field]) &&
      (search.fields.some((field) => contains(row[field], wanted)) ||
        search.days.some((field) => dayContains(row[field]))),
  );
}
