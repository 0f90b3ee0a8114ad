// The records as the server sends them, spellings included. Dates are date-time texts.

type Id = number | string;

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
