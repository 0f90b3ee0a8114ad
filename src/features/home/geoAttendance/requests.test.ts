import { firstFault } from '@/core/useForm';

import type { GeoAttendanceSession } from '../types';
import { approvedEntries, entriesIn, entriesWithout, freeSessions, requestChecks, type Days } from './requests';

const [morning, evening] = ['Morning', 'Evening'].map(
  (SessionDescription, i) => ({ SessionMappingId: i + 1, SessionDescription }) as GeoAttendanceSession,
);
const days = (start: string, end: string): Days => ({ start, end });

test.each([
  ['Please select Start Date', days('', '2026-03-28'), undefined],
  ['Please select End Date', days('2026-03-28', ''), morning],
  ['Start-date must be same or less than End-date', days('2026-04-03', '2026-03-28'), undefined],
  ['Please select session', days('2026-03-28', '2026-04-03'), undefined],
  [undefined, days('2026-03-28', '2026-03-28'), morning],
])('%s', (fault, chosen, session) => {
  expect(firstFault(requestChecks({ ...chosen, session }))?.[2]).toBe(fault);
});

test('an approved request that begins or ends on the chosen days takes its session', () => {
  const chosen = days('2026-03-05', '2026-03-20');
  const request = (SessionMappingId: number | string, from: string, to: string, GeoAttendanceStatus = 1) => ({
    ...{ EmployeeId: 1, EmployerId: 1, CreatedBy: 1, SessionMappingId, GeoAttendanceStatus },
    Startdate: `2026-03-${from}T00:00:00.000Z`,
    Enddate: `2026-03-${to}T00:00:00.000Z`,
  });
  const free = (...requests: ReturnType<typeof request>[]) =>
    freeSessions([morning, evening], entriesIn(chosen, approvedEntries(requests, [morning, evening])));

  expect(free(request('1', '01', '05'))).toEqual([evening]);
  expect(free(request(1, '20', '31'))).toEqual([evening]);
  expect(free(request(1, '01', '30'), request(2, '01', '04'))).toEqual([morning, evening]);
  expect(free(request(1, '01', '10', 0), request(7, '06', '07'))).toEqual([morning, evening]);
  expect(free(request(1, '06', '07'), request(2, '06', '07'))).toEqual([morning, evening]); // all are taken
});

test('each request stands for one entry', () => {
  const entry = { ...days('2026-03-05', '2026-03-06'), session: morning };
  const stored = {
    ...{ EmployeeId: 1, EmployerId: 1, CreatedBy: 1, SessionMappingId: '1', GeoAttendanceStatus: 0 },
    Startdate: '2026-03-05T00:00:00.000Z',
    Enddate: '2026-03-06T00:00:00.000Z',
  };
  const other = { ...entry, session: evening };
  expect(entriesWithout([stored], [entry, other, entry])).toEqual([other, entry]);
});
