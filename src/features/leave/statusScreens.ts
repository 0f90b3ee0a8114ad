/*
 * Describes the four lists of the employee's own requests to `ownRequestsScreen`, which makes a
 * screen of each. A description names the call that loads the rows, the field with their ID, what
 * a row shows, and how it is withdrawn. Details are given as field names or as functions of the
 * row and the user. The row's own `WorkFlowType` is handed to `GetPullbackLeaveRequest`, which
 * picks pullback or cancellation by it, so no screen makes that choice.
 */
import { ownRequestsScreen } from '@/component/request/OwnRequestsScreen';
import { dashed, shownDay, shownDays } from '@/component/request/requestDetails';
import { formatDate, now, type DateValue } from '@/core/dates';

import { GetPullbackOptionalHolidays } from './optionalHoliday/services';
import type { AppliedHoliday } from './optionalHoliday/types';
import { GetPullbackAR, GetPullbackLeave, GetPullbackLeaveRequest, GetPullbackWFH } from './requests/services';
import type { AppliedAR, AppliedLeave, AppliedWFH } from './requests/types';

/**
 * Writes 20 March 2026 as "03/20/2026", the form that `GetPullbackLeaveRequest` expects, without
 * the time that the apply calls add.
 */
const sentDay = (value: DateValue) => formatDate(value, 'MM/DD/YYYY', 'device');

/**
 * Leave rows carry neither `EmployeeId` nor `EmploymentNumber`, so there is no `photo` field to
 * name and the number is taken from the user.
 */
export const LeaveStatusScreen = ownRequestsScreen<AppliedLeave>({
  title: 'Leave Status',
  load: GetPullbackLeave,
  id: 'TransId',
  name: (row) => row.InitiatedBy,
  line: (row) => dashed(row.LeaveCode, shownDays(row.Fromdate, row.Todate)),
  status: 'LeaveStatus',
  details: [
    ['Leave Type', 'LeaveName'],
    ['Employee Id', (_, user) => user.EmploymentNumber],
    ['From Date', 'Fromdate', 'date'],
    ['To Date', 'Todate', 'date'],
    ['Initiated On', 'InitiatedOn', 'date'],
    ['Reason', 'Reason'],
    ['Status', 'LeaveStatus'],
  ],
  search: {
    fields: ['InitiatedBy', 'LeaveStatus'],
    days: ['Fromdate', 'Todate'],
    dayForm: 'DD MMM-YYYY',
    required: ['InitiatedBy'],
  },
  // The first day of the leave goes along as the date of the withdrawal, and `TransId` says which
  // leave is meant.
  pullBack: (row, comment) =>
    GetPullbackLeaveRequest('LEAVE', sentDay(row.Fromdate), row.TransId, comment, row.WorkFlowType),
});

/** Attendance and home-working requests are looked for in the same way. */
const attendanceSearch = {
  fields: ['InitiatedBy', 'requeststatus'],
  days: ['FromDate', 'ToDate'],
  dayForm: 'DD MMM YYYY',
  required: ['InitiatedBy', 'requeststatus'],
  emptyText: 'Enter name or status',
} as const;

/**
 * AR rows are told apart by `ID`, which the withdrawal sends on under the name `TransId`.
 */
export const ARStatusScreen = ownRequestsScreen<AppliedAR>({
  title: 'AR Status',
  load: GetPullbackAR,
  id: 'ID',
  name: (row) => row.InitiatedBy,
  photo: 'EmployeeId',
  line: (row) => dashed(row.AttendanceCategory, shownDays(row.FromDate, row.ToDate)),
  status: 'requeststatus',
  details: [
    ['Regularization Category', 'AttendanceCategory'],
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'FromDate', 'date'],
    ['To Date', 'ToDate', 'date'],
    ['No of days', 'Noofdays'],
    ['AR Duration', 'AttendanceDuration'],
    ['AR Reason', 'Reason'],
    ['Status', 'requeststatus'],
  ],
  search: attendanceSearch,
  // The firm wants the day of the withdrawal here, not that of the request.
  pullBack: (row, comment) => GetPullbackLeaveRequest('AR', sentDay(now()), row.ID, comment, row.WorkFlowType),
});

/**
 * WFH rows have no category, so their line shows the days alone.
 */
export const WFHStatusScreen = ownRequestsScreen<AppliedWFH>({
  title: 'WFH Status',
  load: GetPullbackWFH,
  id: 'ID',
  name: (row) => row.InitiatedBy,
  photo: 'EmployeeId',
  line: (row) => shownDays(row.FromDate, row.ToDate),
  status: 'requeststatus',
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'FromDate', 'date'],
    ['To Date', 'ToDate', 'date'],
    ['Status', 'requeststatus'],
    ['Attendance Duration', 'AttendanceDuration'],
    ['WFH Reason', 'Reason'],
  ],
  search: attendanceSearch,
  // Sends the first day of the request, as for a leave, where AR sends the current day.
  pullBack: (row, comment) => GetPullbackLeaveRequest('WFH', sentDay(row.FromDate), row.ID, comment, row.WorkFlowType),
});

/**
 * Gives neither `status` nor `search`, unlike the other three; the status is listed among the
 * details.
 */
export const HolidayStatusScreen = ownRequestsScreen<AppliedHoliday>({
  title: 'Holiday Status',
  load: GetPullbackOptionalHolidays,
  id: 'TransId',
  // The name is the user's own, and `InitiatedBy`, which titles the rows of the other lists, is
  // found in the details.
  name: (_, user) => user.Name,
  line: (row) => dashed(row.HolidayDesc, shownDay(row.Holidaydate)),
  details: [
    ['Employee Id', (_, user) => user.EmploymentNumber],
    ['Holiday Date', 'Holidaydate', 'date'],
    ['Initiated On', 'InitiatedOn', 'date'],
    ['Status', 'HolidayStatus'],
    ['Initiated By', 'InitiatedBy'],
    ['Pullback Applied By', 'PullBackAppliedBy'],
  ],
  // For this kind the date is sent as `Holidaydate` instead of `FromDate`; the table in
  // `GetPullbackLeaveRequest` does the renaming.
  pullBack: (row, comment) =>
    GetPullbackLeaveRequest('Holiday', sentDay(row.Holidaydate), row.TransId, comment, row.WorkFlowType),
});
