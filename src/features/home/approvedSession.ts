import { dayOf, formatDate, now, readDate } from '@/core/dates';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { sameId } from '@/core/sameId';
import { store } from '@/core/store';
import { getUserInfo } from '@/core/user';

import type { HomeStore } from './homeState';
import { GetEmpAttendanceRequestList, GetSession } from './services';
import type { EmployeeGeoAttendanceRequest, GeoAttendanceSession } from './types';

/** For firms where attendance from outside of the office has to be asked for. */
export async function findSession(home: HomeStore) {
  if (!store.getState().userConfig.HomeScreen?.RequestGeoAttendance) return;
  const user = getUserInfo()?.EmployeeID;
  const [{ payload: requests }, { payload: sessions }] = await Promise.all([
    GetEmpAttendanceRequestList(),
    GetSession(),
  ]);
  home.set({ session: approvedSession(requests, sessions) });
  await writeDevice(key, { user, requests, sessions });
}

const key = 'GeoAttendance';

/** Does with what the firm told last time: it may be out of reach when somebody wants to punch. */
export async function recallSession(home: HomeStore) {
  const told = await readDevice(key);
  if (told && told.user === getUserInfo()?.EmployeeID) {
    home.set({ session: approvedSession(told.requests, told.sessions) });
  }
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
