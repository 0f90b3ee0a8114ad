import type { Id } from '@/core/types';

/** Decimal hours as the service has them: a number or its text; empty, null and "null" are none. */
export type Hours = number | string | null;

/** One task of one day, as it is saved. */
export interface TimesheetTask {
  /** Empty for one that is new. */
  TimesheetId: Id;
  /** "YYYY-MM-DD" from the day, "DD-MMM-YYYY" from the recurring form and from periods. */
  TimeSheetDate: string;
  /** "hh:mm A" when it was typed, "hh:mm a" when it was timed; null without a time. */
  StartTime: string | null;
  EndTime: string | null;
  /** Hours with two decimals. */
  Duration: string;
  description: string | null;
  projectId: Id;
  ProjectName: string;
  SDLCId: Id | null;
  SDLCName: string | null;
  WorkitemTypeId: Id;
  WorkItemName: string;
  WorkProductTypeId: Id | null;
  WorkproductName: string | null;
  Location: Id;
  LocationName: string;
  /** Empty for one that is only saved. */
  TSStatus: string;
  IsQueued: number;
  TSComments: null;
  ProjectConfigId: Id;
  /** "N" deletes it. */
  IsActive: 'Y' | 'N';
  /** Its number within the day; empty for a recurring task. */
  TaskId: Id;
}

/** A task as the list of a day has it. */
export interface DayTask extends Omit<TimesheetTask, 'Duration'> {
  TaskDuration: Hours;
  Duration?: string;
  RejectReason?: string | null;
}

/** A task as the lists of a period have it: they spell some fields in other ways. */
export interface PeriodTask {
  TimesheetId: Id;
  timesheetDate?: string;
  TimesheetDate?: string;
  StartTime?: string | null;
  EndTime?: string | null;
  TaskDuration?: Hours;
  Description?: string | null;
  description?: string | null;
  ProjectId?: Id;
  ProjectName?: string;
  ProjectConfigId?: Id | Id[];
  SDLCId?: Id | null;
  SDLCName?: string | null;
  WorkItemTypeId?: Id;
  WorkitemTypeId?: Id;
  WorkItemName?: string;
  WorkProductTypeId?: Id | null;
  WorkproductName?: string | null;
  Location?: Id | null;
  LocationName?: string | null;
  TSStatus?: string;
  TaskId?: Id;
  RejectReason?: string | null;
  BillableDuration?: Hours;
  NonBillableDuration?: Hours;
  TimeOffDuration?: Hours;
  HolidaysDuration?: Hours;
  TotalCapacity?: Hours;
  TotalCapacityForDay?: Hours;
  /** "N" keeps the approver from a period that is not sent for approval. */
  IsEditable?: 'Y' | 'N';
  OrganizationName?: string;
  AdminComments?: string | null;
  AdminTSStatus?: string | null;
  TSFrzee?: unknown;
  /** The employee's task that the approver's one stands for. */
  EMPTimeSheetID?: Id;
  CreatedBy?: Id;
  ModifiedBy?: Id;
}

/** What the administrator has said of a period; goes back as it came. */
export interface AdminStatusRecord {
  status: string;
  comment: string;
  TSFreeze: unknown;
}

export interface TimesheetProject {
  ProjectId: Id;
  ProjectName: string;
  /** Names what can be chosen for its tasks, and what hours are allocated. */
  ProjectConfigId: Id;
  /** "N" where nothing is to be chosen. */
  SDLCReq?: string | null;
  WorkProductTypeReq?: string | null;
  /** "N" where a duration is typed in place of start and end. */
  TaskStartEndTimereq?: string | null;
  /** "Y" where a description must be given. */
  IsDescriptionMandatory?: string | null;
  AllocatedHours?: Hours;
}

export interface TimesheetLookup {
  LookupId: Id;
  LookupName: string;
  /** 100 SDLC, 1000 work item types, 2000 work product types; none for places, projects and clients. */
  LookupParentId?: Id;
}

export interface WorkedDay {
  TimeSheetDate: string;
  TaskDuration: Hours;
}

/** A leave or a holiday, by the date that it has. */
export interface DayOff {
  LeaveDate?: string | null;
  HolidayDate?: string | null;
}

/** What is logged on the days of a month, the employee's leaves, and the holidays. */
export type TimesheetMonthData = [WorkedDay[]?, DayOff[]?, DayOff[]?];

export interface EmployerRow {
  Employerid: Id;
  EmployerName: string;
}

export interface StatusRow {
  TSStatus: string | null;
}

/** One employee's time on one project in one review period. */
export interface TimesheetSummary {
  StartDate: string;
  EndDate: string;
  Employeeid: Id;
  EmpName: string;
  EmploymentNumber: Id;
  EmployerId: Id;
  projectId: Id;
  ProjectName: string;
  OrganizationName: string;
  ClientName: string | null;
  BusinessUnit: string | null;
  TimeSheetApprover: string;
  TimeSheetApproverID: Id;
  TotalCapacity: Hours;
  TotalDuration: Hours;
  BillableDuration: Hours;
  NonBillableDuration: Hours;
  TimeOffDuration: Hours;
  HolidaysDuration: Hours;
  ReviewFrequency: string;
  ApprovalStatus: string;
  AdminTSStatus: string | null;
}

/** Ids and statuses are joined by commas; what is not chosen is null. */
export interface TimesheetSummaryQuery {
  employerId: Id | null;
  ProjectId: string | null;
  FromDate: string | null;
  ToDate: string | null;
  Status: string;
  BusinessUnit: string | null;
}

export interface TimesheetSubmitRequest {
  approvalDetails: { FromDate: string; ToDate: string; EmployeeId: Id; ProjectID: Id; LoginUserID: Id }[];
}

export interface TimesheetApprovalRequest {
  approvalDetails: {
    FromDate: string;
    ToDate: string;
    EmployeeId: Id;
    ApprovedBy: Id;
    AppStatus: 'Approved' | 'Rejected';
    comments: string | null;
    pEmployerId: Id;
    ProjectID: Id;
  }[];
}

export interface TimesheetPublishRequest {
  data: { StartDate: string; EndDate: string; EmployeeId: Id; ProjectId: Id; EmpName: string }[];
}

export interface TimesheetEntryPublishRequest {
  data: { TimeSheetId: Id; EmployeeId: Id }[];
}

/** What was chosen for the last task, kept for the next one; the recurring form tells no mode. */
export interface RememberedTaskSelections {
  projectItem?: TimesheetProject;
  sdlc?: Partial<TimesheetLookup>;
  location?: Partial<TimesheetLookup>;
  workItem?: Partial<TimesheetLookup>;
  workProduct?: Partial<TimesheetLookup>;
  isManually?: boolean;
  isRemember?: boolean;
}
