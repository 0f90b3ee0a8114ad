import { writeDevice } from '@/core/deviceStore';
import { store, updateUserInfo } from '@/core/store';
import type { UserInfo } from '@/core/types';

import { approvedSession, recallSession } from './approvedSession';
import { createHomeState } from './homeState';
import type { EmployeeGeoAttendanceRequest, GeoAttendanceSession } from './types';

const session = (SessionMappingId: number, SessionStartTime: string, SessionEndTime: string): GeoAttendanceSession => ({
  SessionMappingId,
  SessionDescription: '',
  SessionStartTime,
  SessionEndTime,
});
const sessions = [
  session(1, '9:00 AM', '1:00 PM'),
  session(2, '1:00 PM', '5:30 PM'),
  session(3, '9:00 AM', '5:30 PM'),
  session(4, '7:00 PM', '9:00 PM'),
  session(5, '4:00 PM', '12:00 AM'),
];

const request = (id: number | string, status: number | string, from = '2024-03-04', to = '2024-03-05') =>
  ({
    SessionMappingId: id,
    GeoAttendanceStatus: status,
    Startdate: `${from}T00:00:00`,
    Enddate: `${to}T00:00:00`,
  }) as EmployeeGeoAttendanceRequest;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, string, EmployeeGeoAttendanceRequest[], string | undefined]>([
  ['approved until today', '10:15', [request(1, 1)], '09:00 to 13:00'],
  ['ids and states as text', '14:00', [request('2', '1')], '13:00 to 17:30'],
  ['another session overlaps', '10:15', [request(3, 1)], '09:00 to 17:30'],
  ['approved for the next ones, too', '10:15', [request(4, 1), request(2, 1), request(1, 1)], '09:00 to 17:30'],
  ['until midnight', '22:15', [request(5, 1)], '16:00 to 23:59'],
  ['not decided', '10:15', [request(1, 0)], undefined],
  ['approved until yesterday', '10:15', [request(1, 1, '2024-03-01', '2024-03-04')], undefined],
  ['another session is under way', '14:00', [request(1, 1)], undefined],
  ['it ends just now', '13:00', [request(1, 1)], undefined],
  ['nothing was asked for', '10:15', [], undefined],
])('%s, at %s', (_, time, requests, expected) => {
  jest.setSystemTime(new Date(`2024-03-05T${time}:00`));
  const found = approvedSession(requests, sessions);
  expect(found ? `${found.start} to ${found.end}` : undefined).toBe(expected);
});

test('who was in a session can leave when it is over, but nobody before it begins', () => {
  const at = (time: string) => {
    jest.setSystemTime(new Date(`2024-03-05T${time}:00`));
    return approvedSession([request(1, 1)], sessions, true)?.end;
  };
  expect([at('08:59'), at('13:05')]).toEqual([undefined, '13:00']);
});

test.each([
  [31, '13:00'],
  [32, undefined],
])('what firm 31 has approved is remembered for its own people: firm %i', async (Employerid, end) => {
  jest.setSystemTime(new Date('2024-03-05T10:15:00'));
  await writeDevice('GeoAttendance', { user: '31/21', requests: [request(1, 1)], sessions });
  store.dispatch(updateUserInfo({ Employerid, EmployeeID: 21 } as UserInfo));
  const home = createHomeState();
  await recallSession(home, false);
  expect(home.get().session?.end).toBe(end);
});
