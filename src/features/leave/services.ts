/*
 * Builds the server calls behind the apply forms: the kinds of leave and of AR, the check of a
 * leave, and the sending of leave, AR and WFH requests. The three requests are given their
 * employee by the caller, while the employer comes from the argument of `body`. Days are rewritten
 * here into the form that each address gets, and a document travels as a name and its data, both
 * empty when there is no data.
 */
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { timesOf, type ARForm } from './applyAR';
import type { WFHForm } from './applyWFH';
import type { ARCategory, EmployeeLeaveType, LeaveApplication, LeaveDayEntry, LeaveValidationResult } from './types';

const main = { base: 'BaseURL', as: 'main', overlay: true } as const;

/**
 * Turns "2026-03-05" into "03/05/2026 00:00:00"; the zeros belong to the pattern, so the time is
 * midnight whatever `day` holds.
 */
const sentDay = (day: string) => formatDate(day, 'MM/DD/YYYY 00:00:00', 'written');

/**
 * A name goes out only together with data, so the server is not told of a document that did not
 * come along.
 */
const nameOf = (document?: { name: string; data?: string }) => (document?.data ? document.name : '');

/**
 * `overlay` stands after the spread of `main` and so overrides its `true`; the order matters.
 */
export const getLeaveCategory = (employeeId: Id, overlay = true) =>
  call<EmployeeLeaveType[]>({
    ...main,
    get: at`LeaveRequest/EmployeeLeaveTypes/${employeeId}`,
    overlay,
    private: true,
  });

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
    changesNothing: true,
    overlay: !!days, // single days are asked for many at a time, under one sign
    // Null `days` sends both half-day fields as null, an empty list sends them as false, and
    // neither sends `LeaveDates`. One half day gives `FromHalfDay` true and `ToHalfDay` false,
    // because the end is looked at only from two days on.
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

/**
 * `days` and `daysCount` have to agree with `from` and `to` beforehand, since nothing here
 * compares them.
 */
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
      SupportDocPath: nameOf(document),
      AdditionalDocsInBase64: document?.data ?? '',
      Avaliableleave: type.balancedays, // left out for a kind of leave that was only spoken
      PendingLeaves: type.PendingApprovalDays || 0,
      AssignedWorkto: '',
      RequestType: AppConstants.LeaveRequestTypes.LEAVE,
    }),
  });

export const getARCategory = () =>
  call<ARCategory[]>({
    ...main,
    get: ({ Employerid }) => at`LeaveRequest/AttendanceCategories/${Employerid}`,
  });

/**
 * A category must be chosen before this is called, as building the body throws without one. A
 * missing duration is allowed and leaves all three duration flags false.
 */
export function sendARRequest(employeeId: Id, form: ARForm) {
  const { category, from, to, duration, reason, document } = form;
  const { start, end, total } = timesOf(form);
  return call<{ Message?: string }>({
    ...main,
    post: 'ARRequest/AR',
    private: true,
    body: ({ Employerid }) => ({
      EmployeeId: employeeId,
      EmployerId: Employerid,
      FromDate: sentDay(from),
      ToDate: sentDay(to),
      StartTime: start,
      EndTime: end,
      AttendanceCategoryId: category!.categoryid,
      CategoryDescription: category!.AttandanceCategoryType,
      IsFirstHalf: duration?.value === 'FH',
      IsSecondHalf: duration?.value === 'SH',
      IsFullDay: duration?.value === 'FL',
      Reason: reason,
      ARDocName: nameOf(document),
      UploadedFile: nameOf(document),
      AdditionalDocsInBase64: document?.data ?? '',
      TotalHours: total,
    }),
  });
}

/**
 * A duration must be chosen, or building the body throws. A full day has no flag here: it shows in
 * `WFHDuration`, with both half-day flags false.
 */
export const sendWFHRequest = (employeeId: Id, { from, to, duration, reason, document }: WFHForm) =>
  call<{ Message?: string }>({
    ...main,
    post: 'WFHRequest/WFH',
    private: true,
    // The month goes out in letters, as in "20-Mar-2026 00:00:00", unlike the digits that leave
    // and AR requests send.
    body: ({ Employerid }) => ({
      ID: 0,
      WorkflowId: 11,
      ARFromDate: null,
      ARToDate: null,
      WFHDocName: nameOf(document),
      Category: 'Work from Home',
      RequestType: AppConstants.LeaveRequestTypes.WFH,
      CustomerNumber: null,
      EmployerId: Employerid,
      EmployeeId: employeeId,
      CreatedBy: employeeId,
      FromDate: formatDate(from, 'DD-MMM-YYYY 00:00:00', 'written'),
      ToDate: formatDate(to, 'DD-MMM-YYYY 00:00:00', 'written'),
      WFHDuration: duration!.value,
      IsFirstHalf: duration!.value === 'FH',
      IsSecondHalf: duration!.value === 'SH',
      Reason: reason,
      UploadedFile: nameOf(document),
      AdditionalDocsInBase64: document?.data ?? '',
    }),
  });
