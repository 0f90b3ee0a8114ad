import type { Id } from '@/core/types';

// The records as the services send them, spellings included. Dates are date-time texts.

type Text = string | null;

/** An employee's current resignation. */
export interface ResignationDetail {
  ResignationDetailId: Id;
  SeparationTypeId: Id;
  ResignationId: Id;
  ResignationDescription?: Text;
  /** The reason in the employee's own words. */
  ResignationTypeDetails?: Text;
  /** The secondary reasons as one text. */
  ResignationSecReason?: Text;
  ResignationDate: Text;
  RequestedReleavingDate: Text;
  ActualReleavingDate: Text;
  EndofNoticePeriod: Text;
  /** The day on which the notice ends, too. */
  NoticePeriod: Text;
  ContractEndDate: Text;
  Comments?: Text;
  ManagerComments?: Text;
  /** Null until the employee asks to take the resignation back. */
  PullbackComments?: Text;
  ApproveStatus: Text;
  /** "C" counts calendar days, anything else working days. */
  NoticePeriodType?: Text;
  /** Leaves during the notice period. */
  NoOfDays?: number | string | null;
  /** Whether these leaves are added to it. */
  LeaveApplicableYesNo?: Text;
}

/** The notice that somebody has to give from a certain day on. */
export interface NoticePeriodDetails {
  /** In days. */
  NoticePeriod: number | string;
  EmpNoticePeriodShortFall: number | string | null;
  EndofNoticePeriodDate: Text;
}

export interface SeparationType {
  SeparationTypeId: number;
  SeparationTypeDescription: string;
  IsActive: string;
}

export interface ResignationReason {
  ResignationId: number;
  ResignationDescription: string;
}

/** A row of the two lists of what waits; some fields are only in one of them. */
export interface PendingResignationRow {
  EmployeeId: Id;
  EmployeeName: string;
  /** The first one counts. */
  EmploymentNumber: string[] | string | null;
  ResignationDate: Text;
  RequestedReleavingDate?: Text;
  NoticePeriod?: Text;
  ApproveStatus?: Text;
  Pullbackdate?: Text;
}

/** What a department does before somebody leaves. */
export interface SeparationActivity {
  ActivityDetailId: Id;
  employeeName: string;
  EmploymentNumber: string;
  ActivityName: string;
  ActivityDescription: string;
  DueDate: string;
  ActivityOwnerName: string;
  InitiatedOn: string;
}

export interface ExitInterviewTemplate {
  TemplateId: number;
  TemplateName: string;
}

export interface ResignedEmployee {
  EmployeeId: Id;
  Name: string;
}

export interface Organisation {
  EmployerID: number;
  EmployerName: string;
}
