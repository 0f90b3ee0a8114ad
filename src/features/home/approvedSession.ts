import { dayOf, formatDate, now, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { store } from '@/core/store';

import type { HomeStore } from './homeState';
import { GetEmpAttendanceRequestList, GetSession } from './services';
import type { EmployeeGeoAttendanceRequest, GeoAttendanceSession } from './types';

/** For firms where attendance from outside of the office has to be asked for. */
export async function findSession(home: HomeStore) {
  if (!store.getState().userConfig.HomeScreen?.RequestGeoAttendance) return;
  const [requests, sessions] = await Promise.all([GetEmpAttendanceRequestList(), GetSession()]);
  home.set({ session: approvedSession(requests.payload, sessions.payload) });
}

/** The session under way in which the user may attend from outside of the office, as "HH:mm"; null without one. */
export function approvedSession(requests: EmployeeGeoAttendanceRequest[], sessions: GeoAttendanceSession[]) {
  const today = dayOf(now(), 'device');
  const approved = requests.filter(
    ({ GeoAttendanceStatus, Startdate, Enddate }) =>
      Number(GeoAttendanceStatus) === 1 && dayOf(Startdate, 'written') <= today && today <= dayOf(Enddate, 'written'),
  );
  const current = sessions
    .filter((session) => approved.some((request) => sameId(request.SessionMappingId, session.SessionMappingId)))
    .map(({ SessionStartTime, SessionEndTime }) => ({ start: clock(SessionStartTime), end: clock(SessionEndTime) }))
    .find(({ start, end }) => start.isBefore(now()) && end.isAfter(now()));
  return current ? { start: current.start.format('HH:mm'), end: current.end.format('HH:mm') } : null;
}

/** Today at a time such as "9:00 AM". */
const clock = (time: string) =>
  readDate(`${formatDate(now(), 'YYYY-MM-DD', 'device')} ${time}`, 'device', 'YYYY-MM-DD h:mm A');
