import type { Id } from '@/core/types';

// The records as the server sends them, spellings included. Dates are date-time texts.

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

export interface HelpDeskCategory {
  CategoryId: number;
  CategoryType: string;
  CategoryName: string;
  IsActive: string;
}

/** Somebody of HR, with the unit that they look after. */
export interface SupportContact {
  BusinessUnitName: string;
  EmployeeID: Id;
  EmployeeName: string;
  Designation: string;
  /** One or more numbers, separated by "/". */
  ContactNo: string | null;
  EmailID: string | null;
}
