import type { Id } from '@/features/travel/types';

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
  ApproveReject?: 'A' | 'R';
  IsManager: boolean;
}
