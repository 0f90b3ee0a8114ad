// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Applicant, Id } from '@/core/types';

/**
 * Leaves spell their days `Fromdate` and `Todate`, AR and WFH rows `FromDate` and `ToDate`, so
 * code that handles every kind has to read both.
 */
export interface PendingLeaveItem extends Applicant {
  TransId: Id;
  LeaveCode: string;
  NoofDays: number | string;
  Fromdate: string;
  Todate: string;
  Reason: string;
  SupportDocPath?: string;
}

export interface PendingARItem extends Applicant {
  id: Id;
  AttendanceCategory: string;
  FromDate: string;
  ToDate: string;
  AttendanceDuration: string;
  Reason: string;
  SupportDocument?: string;
}

/**
 * `EmploymentNumber` is taken out of `Applicant` because these rows spell it in lower case.
 */
export interface PendingWFHItem extends Omit<Applicant, 'EmploymentNumber'> {
  TransID: Id;
  employmentnumber: string;
  FromDate: string;
  ToDate: string;
  REQUESTDURATION: string;
  Reason: string;
  supportdocument?: string;
}

/**
 * Holds no ID of a request, only the employee's ID and the day that the alert is about.
 */
export interface AttendanceAlertItem {
  EmpId: Id;
  EmployeeName: string;
  EmploymentNumber: string;
  AttendanceDate: string;
  AlertMessage: string;
}

/**
 * Indexes the table of withdrawals behind `GetPullbackLeaveRequest`, so a further value needs an
 * entry there for every kind of request.
 */
export type WorkFlowType = 'Pullback' | 'Cancellation';

/** What every request of one's own tells, whatever its kind. */
export interface AppliedRequestItem {
  /** "N": it may be withdrawn, by the request that `WorkFlowType` names. "Y": `Remark` is shown instead. */
  IsHide: string;
  WorkFlowType: WorkFlowType;
  Remark?: string;
  InitiatedBy: string;
}

/**
 * Has no `EmploymentNumber`, unlike the AR and WFH rows; the status screen takes it from the user.
 */
export interface AppliedLeave extends AppliedRequestItem {
  TransId: Id;
  LeaveStatus: string;
  LeaveCode: string;
  LeaveName: string;
  Fromdate: string;
  Todate: string;
  InitiatedOn: string;
  Reason: string;
}

export interface AppliedWFH extends AppliedRequestItem {
  ID: Id;
  EmployeeId: Id;
  EmploymentNumber: string;
  requeststatus: string;
  FromDate: string;
  ToDate: string;
  AttendanceDuration: string;
  Reason: string;
}

/**
 * Builds on the WFH row, so the ID, days, status and duration are read alike for both.
 */
export interface AppliedAR extends AppliedWFH {
  AttendanceCategory: string;
  Noofdays: number | string;
}

export interface PullbackApprovalItem extends Applicant {
  RequestTransid: Id;
}

export interface PullbackLeaveItem extends PullbackApprovalItem {
  LeaveCode: string;
  Duration: number | string;
  StartDate: string;
  EndDate: string;
  PullbackAppliedBy: string;
  PullbackAppliedDate: string;
  CancellationComments: string;
}

/**
 * `Duration` is a text here, but may be a number for a leave, and `PullBackAppliedBy` has a
 * capital B that the leave's field lacks.
 */
export interface PullbackARItem extends PullbackApprovalItem {
  Duration: string;
  StartDate: string;
  EndDate: string;
  PullBackAppliedBy: string;
  CancellationAppliedDate: string;
  CancellationReason: string;
}

export interface PullbackWFHItem extends PullbackARItem {
  NoofDays: number | string;
}
