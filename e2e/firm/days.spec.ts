import { expect, test, type APIRequestContext } from '@playwright/test';
import dayjs from 'dayjs';

import { start } from '../../firm/main';
import { people, type Person } from '../../firm/people';

const Today = Date;
let ahead = 0;
/** The firm's clock: all that runs in this process goes by it. */
class Later extends Today {
  constructor(...given: any[]) {
    super(...((given.length ? given : [Later.now()]) as [number]));
  }
  static now = () => Today.now() + ahead * 24 * 60 * 60_000;
}
test.beforeEach(() => void (globalThis.Date = Later as unknown as DateConstructor));
test.afterEach(() => void (globalThis.Date = Today));

/** Signs in and returns how to ask the firm's two older services. */
async function signIn(request: APIRequestContext, { userName, password, id }: Person) {
  const data = String(new URLSearchParams({ username: userName, password }));
  const headers = { 'Content-Type': 'text/plain' };
  const { token_type, access_token } = await (await request.post('WebAPI/api/login', { headers, data })).json();
  const main = `${token_type} ${access_token}`;
  const token = await request.post(`WebAPI/api/login/GetJWTToken/${id}`, { headers: { Authorization: main } });
  const node = `Bearer ${await token.json()}`;
  return async (path: string, data?: object) => {
    const Authorization = path.startsWith('node') ? node : main;
    const answer = await request.fetch(path, { method: data ? 'POST' : 'GET', headers: { Authorization }, data });
    return answer.ok() ? answer.json() : answer.status();
  };
}

test('what people do today still holds a day, a week and a month later', async ({ playwright }) => {
  const firm = await start();
  const request = await playwright.request.newContext({ baseURL: `${firm.url}/marenholt/` });
  const [noor, tobias] = [await signIn(request, people.noor), await signIn(request, people.tobias)];
  const checkIn = () => noor('WebAPI/api/Attendance/SaveAttendanceTransaction', { AttendanceType: 'Login' });
  const daysOf = async (id: number, date: dayjs.Dayjs) => {
    const asked = `startDate=${date.format('MM')}&endDate=${date.year()}&employeeId=${id}`;
    const { recordsets } = await tobias(`node/api/dashBoard/GetEmployeeAttendanceDetails?${asked}`);
    return Object.fromEntries(
      recordsets[0].map((one: any) => [one.Attendancedate.slice(0, 10), one.Processedattendancestatus]),
    );
  };

  const first = dayjs();
  const before = await daysOf(people.noor.id, first.subtract(1, 'month'));
  await checkIn(); // and forgets to check out
  for (ahead of [1, 7, 30]) {
    const today = dayjs();
    const [approval] = await noor('node/api/geoTracking/getEmployeeRequestList');
    expect(approval.Startdate).toContain(today.format('YYYY-MM-DD'));
    expect(await checkIn()).toMatchObject({ Message: expect.stringContaining('saved') });
    const { CurrentWeekHours } = await noor('WebAPI/api/dashboard/timedetails/31/1048');
    expect(parseInt(CurrentWeekHours, 10)).toBeLessThan(48);
    expect(await daysOf(people.noor.id, first.subtract(1, 'month'))).toEqual(before);
  }
  const since = Object.entries(await daysOf(people.kwame.id, dayjs()));
  expect(since.filter(([, status]) => status === 'Absent')).toEqual([]);
  await request.dispose();
  await firm.close();
});

test('a leave that was approved a moment ago can be taken back', async ({ playwright }) => {
  const firm = await start();
  const request = await playwright.request.newContext({ baseURL: `${firm.url}/marenholt/` });
  const [noor, tobias] = [await signIn(request, people.noor), await signIn(request, people.tobias)];
  const [leave] = await noor('WebAPI/api/LeaveRequest/AppliedLeaveRequest/1048');
  expect(leave.LeaveStatus).toBe('Pending');
  const decision = { RequestType: 'LeaveRequest', LeavetransId: leave.TransId, IsApprove: true };
  await tobias('WebAPI/api/dashboard/ApproveRejectLeave', decision);
  const taken = await noor('WebAPI/api/LeaveRequest/ApplyLeavePullbackRequest', { TransId: leave.TransId });
  expect(taken).toMatchObject({ Message: expect.stringContaining('submitted') });
  await request.dispose();
  await firm.close();
});
