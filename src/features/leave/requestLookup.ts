/*
 * Finds out whether a request whose answer got lost has arrived, by looking for it in the server's
 * lists. `requestLookup` supplies the steps: `rows` fetches the list, `find` compares the added
 * rows with what was sent by means of `fits`, and `again` compares two ranges of days.
 */
import { asksForMore, type DayRange } from '@/controls/dayRange';
import { formatDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { durations } from './formRules';
import { getRequestsUnseen, type RequestKind } from './requests/services';
import type { Duration } from './types';

/**
 * The fields are optional because one type serves the leave, AR and WFH rows, which spell them
 * differently.
 */
type Row = NonNullable<Awaited<ReturnType<typeof getRequestsUnseen>>['payload']>[number];
type Wanted = DayRange & { reason: string; duration?: Duration | null };

/** Stands for the answer that got lost. */
export const applied = { payload: { Message: 'This has been applied for already.' } };

/** Finds a request among those of the employee, or those of the team that wait for the user. */
export function requestLookup(kind: RequestKind, employeeId: Id): Lookup<Row, Wanted, typeof applied> {
  // A request for somebody else is looked for in the team's list, which then has to be narrowed to
  // that employee.
  const isOwn = sameId(employeeId, getUserInfo()?.EmployeeID);
  return {
    rows: async () => {
      const rows = recordsIn((await getRequestsUnseen(kind, isOwn ? 'own' : 'team')).payload);
      return isOwn ? rows : rows.filter((row) => sameId(row.EmployeeId, employeeId));
    },
    // Leaves use `TransId`; waiting WFH and AR rows use `TransID` and `id`, one's own use `ID`.
    id: ({ TransId, TransID, ID, id }) => (TransId ?? TransID ?? ID ?? id)!,
    find: (added, sent) => added.some((row) => fits(row, sent)) && applied,
    again: (sent, now) => asksForMore([sent], [now]),
  };
}

/**
 * Cuts "2026-03-20T00:00:00" to "2026-03-20", the form of `from` and `to`.
 */
const dayOf = (value?: string) => formatDate(value, 'YYYY-MM-DD', 'device');

/** One that was refused or taken back may be made again. */
export const fits = (row: Row, { from, to, reason, duration }: Wanted) =>
  dayOf(row.Fromdate ?? row.FromDate) === from &&
  dayOf(row.Todate ?? row.ToDate) === to &&
  row.Reason?.trim() === reason.trim() &&
  !otherDurations(duration).includes(row.AttendanceDuration ?? row.REQUESTDURATION) &&
  !/reject|pullback|cancel/i.test(row.LeaveStatus ?? row.requeststatus ?? '');

/**
 * Gives the texts of the durations that were not chosen, such as "Second Half" for `id` 2.
 * Excluding these, rather than requiring the chosen one, lets rows without a duration match.
 */
const otherDurations = (duration: Wanted['duration']): unknown[] =>
  duration ? durations.filter(({ id }) => id !== duration.id).map(({ text }) => text) : [];
