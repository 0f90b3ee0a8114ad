import type { UploadedDocument } from '@/core/files';
import type { Id } from '@/core/types';

export interface CountryItem {
  CountryId: number;
  CountryName: string;
  CountryCode: string;
}

/** What an employee of a grade may spend at most. */
export interface ExpenseLevelLimit {
  /** The employee's `GradeId`. */
  LevelID: number;
  ExpenseTypeID: number;
  SubExpenseTypeID: number;
  MaxLimit: number;
}

/** An employee for whom the user may ask for something. */
export interface EmployeeSearchRecord {
  EmployeeId: number;
  FullName: string;
  EmploymentNumber: string;
  Designation: string;
  GradeName: string;
  GradeId: number;
  BUName: string;
  EmployerId: number;
  CountryId: number;
  BirthDate: string;
  Gender: string;
  PassportNumber: string | null;
  PassportExpiryDate: string | null;
  /** 0 when there is none. */
  VisaTypeId: number;
  VisaType: string | null;
  VisaExpiryDate: string | null;
}

/** E: the user's own record. M: those whom the user may choose. A: the same among all employees. */
export type SearchType = 'E' | 'M' | 'A';

/** An organisation whose requests the user may see. */
export interface GlobalAccessEmployer {
  EmployerID: number;
  EmployerName: string;
}

/** A row of the lists. */
export interface TravelRequestSummary {
  TravelRequestId: number;
  /** The number that people know the request by. */
  CustomTravelReqId: string;
  TravelPurpose: string;
  TravelType: string;
  RequestStatus: string;
  CreatedDate: string;
  EmployeeName?: string | null;
  EmployerId: number;
}

/** "Self" is the owner's own entry, made from an `EmployeeSearchRecord`, whose other fields it keeps. */
export interface Traveller extends Partial<Omit<EmployeeSearchRecord, 'VisaTypeId'>> {
  /** 0 is the owner's own entry. */
  TravellerId: Id;
  FullName: string;
  /** 1 is "Self". */
  RelationId: number;
  Relation: string;
  BirthDate: string;
  Gender: string;
  PassportNumber: string | null;
  PassportExpiryDate: string | null;
  /** 999 is "Visa Not Required"; empty when none is chosen. */
  VisaTypeId: number | '';
  VisaType: string | null;
  VisaExpiryDate: string | null;
  Nationality?: string | null;
  ListDocumentInfo: Pick<UploadedDocument, 'DocumentId' | 'FileName'>[];
}

export interface TravelAdvance {
  TravelAdvanceID: Id;
  /** With commas, as it was typed. */
  AdvanceAmtRequired: string | number;
  CurrencyCodeId: number;
  PaymentModeId: number;
  // What the firm adds
  Currency?: string;
  PaymentMode?: string;
  AmountSanctioned?: string | number | null;
  AmountPaid?: string | number | null;
}

/** Days are written as "YYYY-MM-DD" here; the firm answers with a time behind them. */
export interface TravelSchedule {
  /** Tells the rows of a form apart; the firm's own id is the next one. */
  ScheduleId?: string;
  TravelScheduleId: number | null;
  LeavingFrom: string;
  LeavingTo: string;
  DepartOn: string;
  ArriveOn: string | null;
  /** 201 by plane, 202 by train, 203 by bus, 204 by taxi. */
  TravelModeId: number;
  TravelMode: string;
  TravelClassId: number;
  TravelClass: string;
  UpgradeReason: string;
  /** 2: the traveller books the ticket. */
  BookingPrefId: Id;
  Reason: string;
  /** "Y" or "N". */
  BookReturnTicket: string;
  ReturnLeavingFrom: string;
  ReturnLeavingTo: string;
  ReturnDepartOn: string | null;
  ReturnArriveOn: string | null;
  ReturnTravelModeId: number | null;
  ReturnTravelMode: string | null;
  ReturnTravelClassId: number | null;
  ReturnTravelClass: string | null;
  // What the firm adds
  /** The option that was chosen for this journey. */
  TravelIternary?: { TravelItineraryId: number } | null;
  /** The chosen option still waits for its approval. */
  IsApprovalPending?: boolean;
  ApproverId?: Id | null;
}

export interface TravelAccommodation {
  /** Tells the rows of a form apart. */
  AccommodationId?: Id;
  StayPlace: string;
  StayFrom: string;
  StayTo: string;
  CityCategoryId: number;
  CityCategory: string;
  StayTypeId: number;
  StayType: string;
  StayPrefDesc: string;
  /** 1: the firm books the stay. 2: the traveller does. */
  BookingPrefId: number;
}

/** A request as the form stores it. */
export interface TravelRequestDetails {
  /** Empty until it is stored for the first time. */
  TravelRequestId: number | null;
  CustomTravelRequestId: string;
  /** "S" when the owner is the user, "T" for somebody else. */
  OnBehalf: 'S' | 'T';
  Grade: string;
  StatusId: null;
  /** "151" is domestic, "152" overseas. */
  TravelTypeId: string;
  TravelCountryId: Id;
  TravelCountryName: string;
  EmployeeName: string;
  EmployeeID: Id;
  employmentNumber: string;
  Designation: string;
  TravelPurposeId: string;
  BillTo: string;
  EmployerId: Id;
  /** "161" is work for a client, "162" is not. */
  WorkTypeId: string;
  ClientName: string;
  CostCenter?: Id;
  ClientContactName: string;
  ClientContactNumber: string;
  ListTravellers: Traveller[];
  IsAdvanceRequired: boolean;
  ListTravelAdvance: TravelAdvance[];
  Description: string;
  IsSubmitted: boolean;
  SubmittedBy: Id;
  /** Whose request it is. */
  SubmittedFor: Id;
  CreatedBy: Id;
  EditedBy: Id;
  TravelPurpose: string;
  /** The text "true" until the user has touched it. */
  IsAccomodationRequired: boolean | 'true';
  ListTravelSchedule: TravelSchedule[];
  ListTravelAccommodation: TravelAccommodation[];
  IsApproved: boolean;
  ApprovedLevel: string;
  IsRequestCompleted: boolean;
  IsCancelled: boolean;
}

/** A request as the firm reads it out. Its flags may be missing, which means no. */
export interface TravelRequestView {
  TravelRequestId: number;
  CustomTravelReqId: string;
  RequestStatus: string;
  EmployeeName: string;
  EmployeeID: Id;
  EmploymentNumber: string;
  EmpDesignation: string;
  GradeName: string;
  TravelTypeId: Id;
  TravelType: string;
  TravelCountryId: Id | null;
  CountryName: string | null;
  TravelPurposeId: Id;
  TravelPurpose: string;
  BillTo: string;
  TravelDescription: string | null;
  WorkTypeId: Id;
  WorkType: string;
  ClientName: string | null;
  ClientContactName: string | null;
  ClientContactNumber: string | null;
  /** A cost centre's name, or the id of a project. */
  CostCenter: string | null;
  EmployerId: number;
  SubmittedBy: Id;
  SubmittedFor: Id;
  FunctionalMgr: Id | null;
  ReportingMgr: Id | null;
  ApprovalLevel: string;
  IsSubmitted?: boolean;
  IsL1Approved?: boolean;
  IsApproved?: boolean;
  IsRejected?: boolean;
  IsCancelled?: boolean;
  IsAcknowledged?: boolean;
  IsItineraryApproved?: boolean;
  IsTicketBooked?: boolean;
  IsAccommodationRequired?: boolean;
  IsAccomodationDone?: boolean;
  IsAdvRequired?: boolean;
  IsPaidRequest?: boolean;
  IsRequestCompleted?: boolean;
  /** It is the user's turn to decide. */
  CanIApproveReject?: boolean;
  ListTravellers?: Traveller[] | null;
  ListTravelAdvance?: TravelAdvance[] | null;
  ListTravelSchedule?: TravelSchedule[] | null;
  ListTravelAccmd?: TravelAccommodation[] | null;
}
