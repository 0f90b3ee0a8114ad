// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Id } from '@/core/types';

import type { ValueCell } from '../types';

/** A requisition that waits for the user's decision. */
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

/** A requisition, in lists and alone. Ids come as numbers and as texts. */
export interface RRSDetailRow {
  RRSId: Id;
  RRSNumber: Id;
  RRSTitle: string;
  /** "Pending", "Submitted", "Update", "Inprocess", "Approved", "Allocated", "Cancelled", "Closed", "Rejected" */
  RRSStatus: string;
  RRSCreationDate: string;
  CreatedByName?: string;
  EmployerId: Id;
  BusinessUnitid?: Id;
  OrganizationUnit?: string;
  ProjectName?: string;
  ClientName?: string;
  /** The position title, and its id. */
  EmployeeDesignation?: string;
  Designationid?: Id;
  NoOfPositions?: Id;
  HiringReasonID?: Id;
  HiringReasonName?: string;
  JobLocation?: Id;
  JobLocationName?: string;
  WorkTimingFrom?: string;
  WorkTimingTo?: string;
  OnsiteTravel?: string;
  /** The skill stack. */
  Technology?: string;
  Billingid?: Id;
  BillingType?: string;
  BillingStartDate?: string;
  BillingEndDate?: string;
  ResourceRequiredFrom?: string;
  ResourceRequiredTo?: string;
  /** Cipher texts. */
  MinCTC?: string;
  MaxCTC?: string;
  /** The currency's name. */
  CTCCurrency?: string;
  L1Reporting?: Id;
  L1ReportingName?: string;
  L2Reporting?: Id;
  L2ReportingName?: string;
  MinYrsofExp?: Id;
  MaxYrsOfExp?: Id;
  /** Ids with "," between them, like `ApprovedBy` and `Recruiters`. */
  RequiredEducation?: string;
  RequiredEducationName?: string;
  Domainexpertise?: string;
  Toolexposure?: string;
  CoreResponsibilities?: string;
  HiringMGR?: Id;
  HiringManagerName?: string;
  /** The resume selectors. */
  ApprovedBy?: string;
  RRSApprovedByName?: string;
  EmploymentType?: Id;
  /** HTML. */
  JobDescription?: string;
  Recruiters?: string;
  RecruiterName?: string;
  ParentRRSId?: Id;
  RRSApprovedDocPath?: string;
  SkillName?: string;
  RRSassignedToName?: string;
}

export interface RRSNote {
  NotesID: Id;
  Notes: string;
  CreatedByName: string;
  CreatedDate: string;
}

export interface RRSSkillDetail {
  RRSSkillId: Id;
  SkillNameText: string;
  YrsOfExp: Id;
  Description: string;
  ExpertiseLevel: Id;
  Required: string;
  /** "T" for a technical skill, "N" for a soft one. */
  SkillType: string;
}

export interface RRSDomainDetail {
  TrrsDomainDetailsID: Id;
  DomainNameText: string;
  YrsOfExp: Id;
  Description: string;
  ExpertiseLevel: Id;
  Required: string;
  DomainType: string;
}

// What there is to choose from

export interface ClientItem {
  TRRSClientid: Id;
  TRRClientName: string;
}

export interface BusinessUnitItem {
  UnitId: Id;
  UnitName: string;
}

export interface OrgEmployee {
  EmployeeID: Id;
  Name: string;
}

export interface RoleItem {
  ID: Id;
  Title: string;
}

/** "T" is a technical skill, anything else a soft one. */
export interface MandatorySkill {
  SkillID: Id;
  TypeValue: string;
}

export interface BillingTypeItem {
  BillingId: Id;
  BillingType: string;
  Isbillable: boolean | string | number;
}

export interface HiringReasonItem {
  HiringReasonId: Id;
  HiringReasonName: string;
}

export interface JobLocationItem {
  JobLocationId: Id;
  JobLocationName: string;
}

export interface EmploymentTypeItem {
  EmploymentTypeID: Id;
  EmploymentType: string;
}

export interface QualificationItem {
  ID: Id;
  QualificationName: string;
}

export interface SkillItem {
  SkillID: Id;
  SkillName: string;
  Keywords?: string;
  /** 1 for a technical skill, 2 for a soft one. */
  TypeID: Id;
  TypeName: string;
}

export interface DomainItem {
  Domainid: Id;
  DomainName: string;
  DomainDescription?: string;
  IsActive?: boolean;
}

/** The forms offer the first five. */
export interface ExpertiseItem {
  ExpertiseId: Id;
  Position: Id;
  [field: string]: any;
}

/** Which fields of the form an organisation requires; a missing one is not required. */
export type PageConfig = Partial<Record<PageConfigKey, { required?: boolean }>>;

export type PageConfigKey =
  | 'ClientName'
  | 'BUName'
  | 'HiringManager'
  | 'ResumeSelector'
  | 'ProjectName'
  | 'PositionTitle'
  | 'NoOfPosition'
  | 'BillingType'
  | 'ReasonForHire'
  | 'DateOfHire'
  | 'AllocationDuration'
  | 'ShiftTime'
  | 'OnSiteTravel'
  | 'JobLocation'
  | 'EmploymentType'
  | 'Budget'
  | 'ReportingManagerL1'
  | 'ReportingManagerL2'
  | 'RequiredQualification'
  | 'TotalExp'
  | 'SkillStack'
  | 'RolesandResponsibility'
  | 'JobDescription'
  | 'AssessmentAreas';

// What ends a requisition or hands it to recruiters

export interface CancellationReasonRow {
  CancelledReasonId: number;
  CancelledReason: string;
}

/** `RecrutierName` is the server's spelling. */
export interface RecruiterRow {
  RecruiterId: number;
  RecrutierName: string;
}

export interface RRSReasonRequest {
  RRSId: ValueCell<Id>;
  RrsTransid: ValueCell<0>;
  updatedby: ValueCell<Id>;
  comments: ValueCell<string>;
  CancelledReasonId: ValueCell<Id>;
  RequestType: ValueCell<string>;
  WorkflowId: ValueCell<Id>;
  Isdeleted: ValueCell<'Y' | 'N'>;
}
