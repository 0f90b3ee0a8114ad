import { formatDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import type { Checks } from '@/core/useForm';

import type { EmployeeGeoAttendanceRequest, GeoAttendanceRequest, GeoAttendanceSession } from '../types';

// Days are "YYYY-MM-DD", and empty while none is chosen.

export interface Days {
  start: string;
  end: string;
}

/** A session on some days: approved by the firm, or added here and not sent yet. */
export interface GeoAttendanceRequestEntry extends Days {
  session: GeoAttendanceSession;
}

/** The next entry, as it is filled in. */
export interface RequestForm extends Days {
  session?: GeoAttendanceSession;
}

export const requestChecks = ({ start, end, session }: RequestForm): Checks<RequestForm> => [
  ['start', !start, 'Please select Start Date'],
  ['end', !end, 'Please select End Date'],
  ['end', start > end, 'Start-date must be same or less than End-date'],
  ['session', !session, 'Please select session'],
];

/** The approved ones among the user's requests. */
export const approvedEntries = (requests: EmployeeGeoAttendanceRequest[], sessions: GeoAttendanceSession[]) =>
  requests
    .filter(({ GeoAttendanceStatus }) => Number(GeoAttendanceStatus) === 1)
    .flatMap(({ SessionMappingId, Startdate, Enddate }): GeoAttendanceRequestEntry[] =>
      sessions
        .filter((session) => sameId(session.SessionMappingId, SessionMappingId))
        .map((session) => ({ session, start: dayOf(Startdate), end: dayOf(Enddate) })),
    );

const dayOf = (date: string) => formatDate(date, 'YYYY-MM-DD', 'written');

/** Those that begin or end on one of the days. */
export const entriesIn = ({ start, end }: Days, entries: readonly GeoAttendanceRequestEntry[]) =>
  entries.filter((entry) => [entry.start, entry.end].some((day) => start <= day && day <= end));

/** The sessions that are not taken; all of them when none is left. */
export function freeSessions(sessions: GeoAttendanceSession[], taken: readonly GeoAttendanceRequestEntry[]) {
  const free = sessions.filter(
    ({ SessionMappingId }) => !taken.some(({ session }) => sameId(session.SessionMappingId, SessionMappingId)),
  );
  return free.length ? free : sessions;
}

/** What tells requests apart; they have no ids. */
export const keyOf = ({ SessionMappingId, Startdate, Enddate }: EmployeeGeoAttendanceRequest) =>
  [SessionMappingId, dayOf(Startdate), dayOf(Enddate)].join(' ');

/** The entries for which there is no request among these, each of which stands for one. */
export function entriesWithout(requests: EmployeeGeoAttendanceRequest[], entries: GeoAttendanceRequestEntry[]) {
  const keys = requests.map(keyOf);
  return entries.filter(({ session, start, end }) => {
    const place = keys.indexOf([session.SessionMappingId, start, end].join(' '));
    if (place >= 0) keys.splice(place, 1);
    return place < 0;
  });
}

/** An entry as the firm takes it. */
export const toRequest = (
  { session, start, end }: GeoAttendanceRequestEntry,
  { EmployeeID, Employerid }: { EmployeeID: number | string; Employerid: number | string },
): GeoAttendanceRequest => ({
  EmployeeId: EmployeeID,
  EmployerId: Employerid,
  SessionMappingId: session.SessionMappingId,
  Startdate: start,
  Enddate: end,
  CreatedBy: EmployeeID,
});
