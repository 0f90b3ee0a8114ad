import type { UploadedDocument } from '@/core/files';
import type { Id } from '@/core/types';

export interface CostCenterItem {
  /** 0 is no cost centre. */
  CostCenterId: number;
  CostCenterName: string;
  ParentUnitName: string;
}

export interface ProjectCodeItem {
  /** The project's id. */
  LookupId: number;
  LookupText: string;
  /** 2000 for those that have a code. */
  LookupParentId: number;
  ProjectCode: string | null;
  CostCenterName: string;
  ParentUnitName: string;
  /** A `LocationId`. */
  WorkLocationID: number;
}

export interface WorkLocationItem {
  LocationId: number;
  LocationName: string;
}

/** A row of the lists. */
export interface ExpenseRequestSummary {
  ExpenseId: number;
  ClaimNumber: string;
  AppliedOn: string;
  RequestStatus: string;
  RequestedBy: string;
  RequestedFor: string;
  ConvertedAmount: string;
}

/** Whose part of a divided claim this is. All are null when the claim is not divided. */
export interface ExpenseSplit {
  /** The first of the claims that belong together. */
  RootExpenseId: number | null;
  RequestRaisedBy: number | null;
  EmployeeID: number | null;
  ProjectID: number | null;
  ExpensePercentage: number | null;
}

/** A claim as it is stored. */
export interface ExpenseRequestRecord extends ExpenseSplit {
  /** 0 for a new one. */
  ExpenseId: number;
  IsAdvanceRequest: boolean;
  CostCenter: string;
  Purpose: string;
  SubmittedFor: Id;
  SubmittedBy: Id;
  EditedBy: Id;
  /** 1 when it is submitted, 0 for a draft. */
  IsSubmitted: 0 | 1;
  EmployerId: Id;
  /** The approved journey that it belongs to; 0 for none. */
  TravelRequestId: number;
  ExpenseTypeList: object[];
}

/** What only items of some types have; `expenseTypes` tells which. What is chosen has its words in a field beside it. */
export interface TypeValues {
  TravelModeId?: number;
  TravelModeText?: string;
  TravelClassId?: number;
  TravelClassText?: string;
  FromTo?: string;
  CityCategoryId?: number;
  CityCategoryText?: string;
  City?: string;
  StayTypeId?: number;
  StayTypeText?: string;
  ConveyanceModeId?: number;
  ConveyanceModeText?: string;
  Distance?: string;
  FoodTypeId?: number;
  FoodTypeText?: string;
  InsuranceTypeId?: number;
  InsuranceTypeText?: string;
  Facility?: string;
  Purpose?: string;
  OtherExpenseText?: string;
  ProjectNameId?: number;
  ProjectNameIdText?: string;
  ProjectNumber?: string;
}

export type Receipt = Pick<UploadedDocument, 'FileName' | 'DocumentId'>;

/** What was spent on an item, what is asked for, and what was approved and paid of it. */
export interface PaymentDetails {
  ExpensePaymentId: number;
  PaymentModeId: number;
  PaymentModeText: string;
  /** The currency in which it was spent. */
  TxnCurrencyCodeId: number;
  TxnCurrencyCodeText: string;
  AmountTransaction: string | number;
  BillDate: string;
  /** The currency in which it is asked for and approved. */
  ReqCurrencyCodeId: number;
  ReqCurrencyCodeText: string;
  ConvertedAmount: string | number;
  isMaxLimitExceed: boolean;
  /** 0 until it is approved. */
  AmountApproved: string | number;
  /** 0 until it is paid; so are the two ids. */
  AmountPaid: string | number;
  PaidCurrencyCodeId: number;
  PaidCurrencyCodeText: string;
  PaidPaymentModeId: number;
  PaidPaymentModeText: string;
  PaidRefNumber: string | null;
  BankTransCharges: string | number | null;
  /** The accountant's notes. */
  Comments: string | null;
}

/** An item as it is read back. */
export interface ExpenseItem extends TypeValues {
  /** Tells the items of a claim apart. */
  SeqNo: number;
  /** Approved, rejected, or not decided yet. */
  Status: 'A' | 'R' | 'P';
  /** 701 to 712. */
  ExpenseTypeId: number;
  ExpenseTypeText: string;
  ExpenseFromDate: string;
  ExpenseTillDate: string;
  /** The words of a cost centre, or the id of a project. */
  CostCenter: Id;
  CostCenterDept: string;
  ProjectRegion: Id;
  /** The claimant's notes. */
  Comments: string | null;
  /** Lines with "<br/>" between them. */
  ApproverComments: string | null;
  DocumentList: Receipt[] | null;
  PaymentDetails: PaymentDetails;
}

/** An item while the claim is written. Ids are 0 while nothing is chosen. */
export interface ExpenseSummaryItem extends TypeValues {
  /** Tells the items apart while they are edited; empty for one that is not in the claim yet. */
  expenseSummaryId: string;
  /** 0 for one that the firm has not stored yet. */
  ExpensePaymentId: number;
  ExpenseTypeId: number;
  ExpenseTypeText: string;
  /** Days as "YYYY-MM-DD"; until one is picked, the name of the field stands there, and is sent too. */
  ExpenseFromDate: string;
  ExpenseTillDate: string;
  BillDate: string;
  PaymentModeId: number;
  PaymentModeText: string;
  TxnCurrencyCodeId: number;
  TxnCurrencyCodeText: string;
  /** With commas, as it was typed. */
  amountSpent: string;
  ReqCurrencyCodeId: number;
  ReqCurrencyCodeText: string;
  amountRequested: string;
  /** As it is sent: the words of a cost centre, or the id of a project. */
  CostCenter: Id;
  /** Which of those with the same words was picked. */
  costCenterId?: number;
  CostCenterDept: string;
  ProjectRegion: Id;
  Comments: string;
  DocumentList: Receipt[];
  isMaxLimitExceed: boolean;
  /** What was left for medical expenses, if that was asked for. */
  BalanceAmount?: number | '';
}

/** A claim as it is read back. */
export interface ExpenseRequestView extends Omit<ExpenseRequestRecord, 'ExpenseTypeList' | 'EditedBy'> {
  /** The number that people know the claim by. */
  CustomExpenseId: string;
  /** "Saved As Draft", "Submitted", "In-Process", "Completed", "Rejected" or "Cancelled". */
  RequestStatus: string;
  EmployeeName: string;
  EmploymentNumber: string;
  EmpDesignation: string;
  DeptName: string;
  CustomTravelRequestId: string | null;
  CreatedBy: Id;
  ApprovalLevel?: number;
  IsL1Approved: boolean;
  IsApproved: boolean;
  IsRejected: boolean;
  IsAcknowledged: boolean;
  IsPaidRequest: boolean;
  /** Whether it waits for the user's decision. */
  CanIApproveReject: boolean;
  ExpenseTypeList: ExpenseItem[];
}

/** An approved journey, to which a claim can belong. */
export interface ApprovedTravelRequest {
  TravelRequestId: number;
  /** 0 is no request. */
  CustomTravelReqId: string;
  TravelType: string;
  TravelPurpose: string;
  TravelFromDate: string;
  TravelToDate: string;
  AdvancePaidList: { Currency: string; AmountPaid: number }[] | null;
}

/** What was claimed before for the same journey. */
export interface PreviousExpenseRequest {
  CustomExpenseId: string;
  ExpenseFromDate: string | null;
  ExpenseType: string;
  RequestedAmount: string;
  AmountApproved: string;
  ExpenseStatus: string;
}

/** What an approver or accounts has decided about one item. Amounts are texts with two decimals. */
export interface ExpensePaymentUpdate {
  ExpenseId: number;
  ExpensePaymentId: number;
  AmountApproved: string | number;
  AmountPaid: string | number;
  PaidCurrencyCodeId: Id;
  PaidRefNumber: string;
  Comments: string;
  PaidPaymentModeId: Id;
  /** From accounts only. */
  BankTransCharges?: string;
  EditedBy: number;
  EditedOn: string;
  SeqNo: number;
  // From the approver only
  ApproverComments?: string;
  ExpenseTypeId?: number;
  /** Empty for one that was rejected before and is left so. */
  ApproveReject?: 'A' | 'R' | '';
  IsManager: boolean;
}
