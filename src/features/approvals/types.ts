// The records as the server sends them, spellings included. Dates are date-time texts.

type Id = number | string;

/** One kind of work that waits for the user; `ForMe` is the count. */
export interface NotificationCountItem {
  NotificationGroupName: string;
  NotificationDesc: string;
  ForMe: string;
  DisplayOrder: number | string;
}

interface Applicant {
  EmployeeId: Id;
  EmployeeName: string;
  EmploymentNumber: string;
}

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

export interface PendingWFHItem extends Omit<Applicant, 'EmploymentNumber'> {
  TransID: Id;
  employmentnumber: string;
  FromDate: string;
  ToDate: string;
  REQUESTDURATION: string;
  Reason: string;
  supportdocument?: string;
}

export interface PendingHolidayItem extends Applicant {
  TransId: Id;
  HolidayName: string;
  Holidaydate: string;
  InitiatedBy: string;
  InitiatedDate: string;
}

export interface PendingCompOffItem {
  CompOffId: Id;
  EmployeeName: string;
  Designation: string;
  OrganizationUnit: string;
  Location: string;
  WorkedOnDate?: string;
  NoOfDays: number | string;
  IsHalfDay: string;
  Status: string;
  Reason: string;
}

export interface AttendanceAlertItem {
  EmpId: Id;
  EmployeeName: string;
  EmploymentNumber: string;
  AttendanceDate: string;
  AlertMessage: string;
}

export interface CompOffRequestItem {
  CompOffId: Id;
  WorkedOn: string;
  NoOfDays: number | string;
  IsHalfDay: string;
  Reason: string;
  Status?: string;
  ApproveRejectComments?: string;
}

export type WorkFlowType = 'Pullback' | 'Cancellation';

/** What every request of one's own tells, whatever its kind. */
interface AppliedRequestItem {
  /** "N": it may be withdrawn, by the request that `WorkFlowType` names. "Y": `Remark` is shown instead. */
  IsHide: string;
  WorkFlowType: WorkFlowType;
  Remark?: string;
  InitiatedBy: string;
}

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

export interface AppliedAR extends AppliedWFH {
  AttendanceCategory: string;
  Noofdays: number | string;
}

export interface AppliedHoliday extends AppliedRequestItem {
  TransId: Id;
  HolidayStatus: string;
  HolidayDesc: string;
  Holidaydate: string;
  InitiatedOn: string;
  PullBackAppliedBy?: string;
}

interface PullbackApprovalItem extends Applicant {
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

export interface PullbackHolidayItem extends PullbackApprovalItem {
  HolidayName: string;
  HolidayDate: string;
  PullbackAppliedBy: string;
  CancellationAppliedDate: string;
  CancellationComments: string;
}

export interface PendingRRSItem {
  RRSId: Id;
  RRSNumber: string;
  RRSTitle: string;
  RRSCreationDate: string;
  ProjectName: string;
  OrganizationUnit: string;
  NoOfPositions: number;
  JobLocationName: string;
  HiringReasonName: string;
  HiringManagerName: string;
  ClientName: string;
  BillingType: string;
}

export interface CelebrationEntry {
  /** "birthday" in any letter case; anything else is a work anniversary. */
  Type: string;
  EmployeeId: Id;
  /** The name, directly followed by the designation in parentheses. */
  Name: string;
}

export interface HelpDeskRequest {
  HelpdeskRequestId: Id;
  EmployeeId: Id;
  EmployeeName: string;
  EmploymentNumber: string;
  BusinessUnit: string;
  CategoryId: Id;
  CategoryType: string;
  RequestedFor: string;
  RequestDetails: string;
  RequestStatus: string;
  RequestStatusDate: string;
  InitiatedOn: string;
  InitiatedBy: string;
}

export interface GeoAttendanceRequestItem extends Applicant {
  AttendanceId: Id;
  Startdate: string;
  Enddate: string;
  SessionDescription: string;
  InitiatedOn: string;
  InitiatedBy: string;
}
