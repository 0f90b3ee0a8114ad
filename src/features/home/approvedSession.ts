import AppConstants from '@/core/AppConstants';
import { dayOf, formatDate, now, readDate } from '@/core/dates';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { sameId } from '@/core/sameId';
import { store } from '@/core/store';
import { recordsIn } from '@/core/useList';

import { me } from './attendanceStore';
import type { HomeStore } from './homeState';
import { GetEmpAttendanceRequestList, GetSession } from './services';
import type { EmployeeGeoAttendanceRequest, GeoAttendanceSession } from './types';

/** For firms where attendance from outside of the office has to be asked for; `mayBeOver` as below. */
export async function findSession(home: HomeStore, mayBeOver?: boolean) {
  if (!store.getState().userConfig.HomeScreen?.RequestGeoAttendance) return;
  const user = me();
  const told = await Promise.all([GetEmpAttendanceRequestList(), GetSession()]);
  const [requests, sessions] = [recordsIn(told[0].payload), recordsIn(told[1].payload)];
  home.set({ session: approvedSession(requests, sessions, mayBeOver) });
  await writeDevice(key, { user, requests, sessions });
}

const key = AppConstants.STORAGE_KEYS.GeoAttendance;

/** Does with what the firm told last time: it may be out of reach when somebody wants to punch. */
export async function recallSession(home: HomeStore, mayBeOver: boolean) {
  const told = await readDevice(key);
  if (told && told.user === me()) {
    home.set({ session: approvedSession(told.requests, told.sessions, mayBeOver) });
  }
}

/**
 * The session under way in which the user may attend from outside of the office, as "HH:mm", with those that follow it
 * without a break; null without one. Who was in one that is over can still leave: for them it may be the last one of today.
 */
export function approvedSession(
  requests: EmployeeGeoAttendanceRequest[],
  sessions: GeoAttendanceSession[],
  mayBeOver = false,
) {
  const today = dayOf(now(), 'device');
  const approved = requests.filter(
    ({ GeoAttendanceStatus, Startdate, Enddate }) =>
      Number(GeoAttendanceStatus) === 1 && dayOf(Startdate, 'written') <= today && today <= dayOf(Enddate, 'written'),
  );
  const times = sessions
    .filter((session) => approved.some((request) => sameId(request.SessionMappingId, session.SessionMappingId)))
    .map(({ SessionStartTime, SessionEndTime }) => {
      const [start, end] = [clock(SessionStartTime), clock(SessionEndTime)];
      return { start, end: end.isAfter(start) ? end : end.endOf('day') }; // one until "12:00 AM" ends with the day
    });
  const begun = times.filter(({ start }) => start.isBefore(now()));
  const session = begun.find(({ end }) => end.isAfter(now())) ?? (mayBeOver && begun.at(-1));
  if (!session) return null;
  let { end } = session;
  for (const next of times.sort((a, b) => a.start.diff(b.start))) {
    if (!next.start.isAfter(end) && next.end.isAfter(end)) end = next.end;
  }
  return { start: session.start.format('HH:mm'), end: end.format('HH:mm') };
}

/** Today at a time such as "9:00 AM". */
const clock = (time: string) =>
  readDate(`${formatDate(now(), 'YYYY-MM-DD', 'device')} ${time}`, 'device', 'YYYY-MM-DD h:mm A');
