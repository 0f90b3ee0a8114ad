import { at, call } from '@/core/call';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';

import type { EmployeeLeaveType, LeaveApplication, LeaveDayEntry, LeaveValidationResult } from './types';

type Id = number | string;

const main = { base: 'BaseURL', as: 'main', overlay: true } as const;

const sentDay = (day: string) => formatDate(day, 'MM/DD/YYYY 00:00:00', 'written');

export const getLeaveCategory = (employeeId: Id, overlay = true) =>
  call<EmployeeLeaveType[]>({ ...main, get: at`LeaveRequest/EmployeeLeaveTypes/${employeeId}`, overlay });

/** Whether the leave begins and ends with half a day. */
const halfDays = (days: LeaveDayEntry[]) => ({
  FromHalfDay: days.length > 0 && days[0].IsHalfDay,
  ToHalfDay: days.length > 1 && days[days.length - 1].IsHalfDay,
});

/** Whether a leave can be taken, and how many days it takes; without `days`, whether a single day is a working day. */
export const validateLeaveRequest = (
  leaveCode: string,
  from: string,
  to: string,
  days: LeaveDayEntry[] | null,
  employeeId: Id,
) =>
  call<LeaveValidationResult[]>({
    ...main,
    post: 'LeaveRequest/ValidateLeaveRequest',
    overlay: !!days, // single days are asked for many at a time, under one sign
    body: ({ Employerid }) => ({
      EmployeeId: employeeId,
      EmployerId: Employerid,
      LeaveCode: leaveCode,
      StartDate: sentDay(from),
      EndDate: sentDay(to),
      ...(days ? halfDays(days) : { FromHalfDay: null, ToHalfDay: null }),
      ...(days?.length && { LeaveDates: days }),
    }),
  });

export const sendLeaveRequest = ({ employeeId, type, days, document, ...leave }: LeaveApplication) =>
  call<{ Message?: string }>({
    ...main,
    post: 'LeaveRequest/Leaves',
    private: true,
    body: ({ Employerid }) => ({
      EmployeeId: employeeId,
      EmployerId: Employerid,
      AppliedBy: employeeId,
      LeaveCode: type.LeaveCode,
      Leavename: type.LeaveName,
      StartDate: sentDay(leave.from),
      EndDate: sentDay(leave.to),
      LeaveDaysCount: leave.daysCount,
      LeaveDates: days,
      ...halfDays(days),
      LeaveReason: leave.reason,
      OnleaveAddresss: leave.address,
      OnLeaveContactNo: leave.phone,
      SupportDocPath: document?.data ? document.name : '',
      AdditionalDocsInBase64: document?.data ?? '',
      Avaliableleave: type.balancedays, // left out for a kind of leave that was only spoken
      PendingLeaves: type.PendingApprovalDays || 0,
      AssignedWorkto: '',
      RequestType: AppConstants.LeaveRequestTypes.LEAVE,
    }),
  });
