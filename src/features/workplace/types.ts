import type { FeedbackQuestion } from '@/controls/answers/types';
import type { Id } from '@/core/types';

type Text = string | null;

/** Who somebody is at the firm. Days are "2021-03-05" or "2021-03-05T00:00:00". */
export interface EmployeeProfile {
  /** A list, of which the first one counts, or a text. */
  EmploymentNumber?: string[] | Text;
  FName?: Text;
  LName?: Text;
  Designation?: Text;
  BusinessUnit?: Text;

  DOB?: Text;
  MaritalStatusText?: Text;
  WeddingDate?: Text;
  AadharNumber?: Text;
  TaxID?: Text;
  BloodGroup?: Text;
  PostalAddress?: Text;
  PermanentAddress?: Text;

  DOJ?: Text;
  TotalExperience?: Text;
  /** Within the firm. */
  VLMExperience?: Text;
  FunctionalManagerName?: Text;
  ReportsToName?: Text;
  EmpLocation?: Text;
  EmpWorkLocation?: Text;
  GradeBand?: Text;
  /** The name of the attendance calendar. */
  Calendar?: Text;
  /** In days. */
  NoticePeriod?: number | null;
  UANNumber?: Text;
  PFNumber?: Text;

  EmailID?: Text;
  PersonalEmailId?: Text;
  WorkLocationNumber?: Text;
  CellNumber?: Text;
  ExtensionNumber?: Text;

  VisaType?: Text;
  VisaCountry?: Text;
  VisaExpiryDate?: Text;

  /** One to three parts, as in "Quay Bank-Aarhaven-QUAY0104"; the third is the bank's code. */
  BankName?: Text;
  BranchCode?: Text;
  AccountNumber?: Text;
  AccountTypeName?: Text;

  EmployerID?: number;
}

export interface PassportDetails {
  PassportNo?: Text;
  ExpiryDate?: Text;
}

export interface HRDocumentCategory {
  ID: number;
  Category: string;
}

export interface HRDocument {
  /** The file's name. */
  DisplayName: string;
  BulkDetailid: Id;
  BulkId: Id;
}

/** A colleague in the directory. */
export interface DirectoryEntry {
  Employeeid: number;
  EmpName: string;
  EmployeeDesignation: Text;
  OrganizationUnit: Text;
  /** "IN", in any letter case, for who is there. */
  In_Out: Text;
  employmentnumber: Text;
  EmailID: Text;
  ExtensionNumber: Text;
  WorkMobileNo: Text;
  BaseLocation: Text;
}

// News

/** A picture or a video among the firm's documents. */
export interface NewsDocument {
  DocumentId: string | null;
  /** With its dot, as in ".png". */
  FileExtension: Text;
}

export interface NewsEventItem extends NewsDocument {
  NewsEventHeader: string;
  /** HTML, its signs written as entities. */
  NewsEventDetails: Text;
  /** "05-Mar-2026" */
  CreatedDate: Text;
  /** "html", "image" or "video", in any letter case. */
  documentType: Text;
  /** Its pictures. */
  DocumentGroupId: Id | null;
}

// Surveys

export interface SurveyListItem {
  SurveyId: number;
  Title: string;
  StartDate: string;
  EndDate: string;
  /** "closed", in any letter case; all else is open. */
  Status: string;
  /** Empty once the survey has expired. */
  ViewLink: Text;
}

export interface SurveyQuestionSet {
  /** 1 for who may take part. */
  IsParticipant: number;
  /** 0 as long as the survey can be answered. */
  IsSubmitted: number;
  QuestionList: FeedbackQuestion[];
}
