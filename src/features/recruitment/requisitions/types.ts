// The records as the server sends them, spellings included. Dates are date-time texts.

type Id = number | string;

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
