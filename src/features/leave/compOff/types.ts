import type { Id } from '@/core/types';

// The records as the server sends them, spellings included. Dates are date-time texts.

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

export interface CompOffRequestItem {
  CompOffId: Id;
  WorkedOn: string;
  NoOfDays: number | string;
  IsHalfDay: string;
  Reason: string;
  Status?: string;
  ApproveRejectComments?: string;
}
