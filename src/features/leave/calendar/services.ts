import { formatDate } from '@/core/dates';
import { call, type Call } from '@/core/sending/call';

import type {
  AttendanceDay,
  HolidayCalendarEntry,
  HolidayEntry,
  LeavePlanItem,
  TeamAttendanceMember,
  TeamLeavePlanItem,
} from './types';

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

/** The first set of rows in the answer; one without any is no answer. */
async function firstSet<Row>(request: Call): Promise<Row[]> {
  const result = await call(request);
  const rows = result.payload?.recordsets?.[0];
  if (!Array.isArray(rows)) throw result;
  return rows;
}

/** The rows in the answer; one without any is no answer. */
async function allRows<Row>(request: Call): Promise<Row[]> {
  const result = await call(request);
  if (!Array.isArray(result.payload)) throw result;
  return result.payload;
}

/** The month as "2026-03". */
export const GetEmployeeAttendanceDetails = (month: string, employeeId: number | string) =>
  firstSet<AttendanceDay>({
    ...node,
    get: 'dashBoard/GetEmployeeAttendanceDetails?',
    // These are a month and its year, whatever they are called.
    query: { employeeId, startDate: month.slice(5), endDate: month.slice(0, 4) },
  });

export const GetTeamAttendance = () =>
  allRows<TeamAttendanceMember>({
    ...node,
    get: '/dashBoard/getTeamAttendanceDetails',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
  });

const sentDay = (day: string) => formatDate(day, 'MM/DD/YYYY', 'written');

const planOf = <Row>(path: string, from: string, to: string) =>
  allRows<Row>({
    ...node,
    get: `dashBoard/${path}?`,
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID, startDate: sentDay(from), endDate: sentDay(to) }),
  });

export const getEmployeeLeavePlanChart = (from: string, to: string) =>
  planOf<LeavePlanItem>('getEmployeeLeavePlan', from, to);

export const getTeamLeavePlanChart = (from: string, to: string) =>
  planOf<TeamLeavePlanItem>('getTeamMonthlyLeavePlan', from, to);

export const GetCalendarList = () =>
  firstSet<HolidayCalendarEntry>({
    ...node,
    get: 'dashBoard/GetCalendarList',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

export const GetHolidaysList = (calendarId: number) =>
  firstSet<HolidayEntry>({ ...node, get: 'dashboard/GetCalendarHolidayList', query: { calendarId } });
