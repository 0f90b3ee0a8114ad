import { call } from '@/core/sending/call';
import { inFull } from '@/core/sending/result';
import type { Id, LookupItem } from '@/core/types';
import { sendWorkflowNotice, submissionType, type WorkflowNotificationRequest } from '@/core/tne/workflowNotice';
import type { EmployeeSearchRecord, SearchType } from '@/features/travel/types';

import type {
  ApprovedTravelRequest,
  CostCenterItem,
  ExpensePaymentUpdate,
  ExpenseRequestRecord,
  ExpenseRequestSummary,
  ExpenseRequestView,
  ExpenseSplit,
  PreviousExpenseRequest,
  ProjectCodeItem,
  WorkLocationItem,
} from './types';

/** The same organisations as for journeys. */
export { GetGlobalAccessEmployerList } from '@/features/travel/services';

const expense = { base: 'TravelAndExpenseURL', as: 'secure' } as const;

// What there is to choose from

const ofEmployer = <Row>(get: string) => {
  return () => call<Row[]>({ ...expense, get, query: ({ Employerid }) => ({ employerId: Employerid }) });
};

export const GetCostCenterDetails = ofEmployer<CostCenterItem>('Employee/ViewCostCenterDetails');
export const GetProjectCodes = ofEmployer<ProjectCodeItem>('Employee/GetProjectNamesandCodes');
export const GetWorkLocation = ofEmployer<WorkLocationItem>('Employee/GetWorkLocation');

/** Projects by name; those with a code come from `GetProjectCodes`. */
export const GetProjectNamesandCodes = () =>
  call<LookupItem[]>({
    ...expense,
    get: 'Travel/GetLookupItemsByType',
    query: ({ Employerid }) => ({ lookupType: 'ProjectName', EmployerId: Employerid }),
  });

/** With 0 as `of`, the search is not bound to the user. */
export const GetEmployeeDetails = (searchType: SearchType, countryId: Id, of?: Id) =>
  call<EmployeeSearchRecord[]>({
    ...expense,
    get: 'Employee/GetEmployeeDetails',
    query: ({ EmployeeID, Employerid }) => ({
      EmployeeId: Number(of ?? NaN) === 0 ? 0 : EmployeeID,
      EmployerId: Employerid,
      SearchKey: '',
      SearchType: searchType,
      CountryId: countryId,
    }),
    private: true,
  });

export const DeleteExpenseDocument = (documentId: Id) =>
  call<boolean>({
    ...expense,
    get: 'Document/DeleteExpenseDocument',
    query: { DocumentId: documentId },
    private: true,
  });

export const GetMedicalBalance = (levelId: Id, subExpenseTypeId: Id) =>
  call<{ BalanceAmount: number }[]>({
    ...expense,
    get: 'Expense/GetMedicalExpenseBal',
    query: ({ EmployeeID, Employerid }) => ({
      employeeId: EmployeeID,
      employerId: Employerid,
      levelWiseExpenseID: levelId,
      subExpenseTypeId,
    }),
    private: true,
  });

/** Currencies are "INR", "USD", "GBP" or "EUR", the day "2026-Mar-16". */
export const GetConvertedAmount = (fromCurrency: string, toCurrency: string, currencyDate: string) =>
  call<{ ConvertedRate: number }>({
    ...expense,
    get: 'Expense/GetConvertedCurrency',
    query: { fromCurrency, toCurrency, currencyDate },
  });

export const GetApprovedTravelRequestDetails = () =>
  call<ApprovedTravelRequest[]>({
    ...expense,
    get: 'Expense/GetApprovedTravelRequestDetails',
    query: ({ EmployeeID, Employerid }) => ({ EmployeeId: EmployeeID, employerId: Employerid }),
    private: true,
  });

/** What else was claimed for a journey. */
export const GetPreviousExpenseRequest = (travelId: Id) =>
  call<PreviousExpenseRequest[]>({
    ...expense,
    get: 'Expense/GetPreviousExpenseRequest',
    query: ({ EmployeeID, Employerid }) => ({
      employeeId: EmployeeID,
      employerId: Employerid,
      expenseId: 0,
      travelId,
    }),
    private: true,
  });

// Claims

const requests = (viewType: 'E' | 'M' | 'A' | 'F', employerId?: Id, filterType = '') =>
  call<ExpenseRequestSummary[]>({
    ...expense,
    get: 'Expense/GetAllExpense',
    query: ({ EmployeeID, Employerid }) => ({
      employeeId: EmployeeID,
      employerId: employerId ?? Employerid,
      viewType,
      filterType,
    }),
    private: true,
  });

export const GetMyRequests = () => requests('E');
/** `filterType` "PE" gives the claims that wait for the user. */
export const GetTeamRequests = (employerId: Id, filterType: string) => requests('M', employerId, filterType);
export const GetAllRequests = (employerId: Id) => requests('A', employerId);
export const GetReimRequests = (employerId: Id) => requests('F', employerId);

/** The claim, and the others that belong to a divided one: which of them was asked for is told by its `ExpenseId`. */
export const GetExpenseDetails = (expenseRequestId: Id) =>
  call<ExpenseRequestView[]>({
    ...expense,
    get: 'Expense/ViewExpenseRequestDetails',
    query: ({ EmployeeID, Employerid }) => ({
      ExpenseRequestId: expenseRequestId,
      employerId: Employerid,
      employeeId: EmployeeID,
    }),
    private: true,
  });

/** Resolves with the claim's id, or with 0 if it was not stored. */
export const PostExpenseRequest = (
  expenseId: number,
  submittedFor: Id,
  employerId: Id,
  isAdvanceRequest: boolean,
  costCenter: string,
  purpose: string,
  travelRequestId: number,
  items: object[],
  isSubmitted: 0 | 1,
  split: ExpenseSplit,
) =>
  call<number>({
    ...expense,
    post: expenseId > 0 ? 'Expense/UpdateExpenseRequest' : 'Expense/SaveExpenseRequest',
    body: ({ EmployeeID }): ExpenseRequestRecord => ({
      RootExpenseId: split.RootExpenseId || null,
      RequestRaisedBy: split.RequestRaisedBy || null,
      EmployeeID: split.EmployeeID || null,
      ProjectID: split.ProjectID || null,
      ExpensePercentage: split.ExpensePercentage || null,
      ExpenseId: expenseId,
      IsAdvanceRequest: isAdvanceRequest,
      CostCenter: costCenter,
      Purpose: purpose,
      SubmittedFor: submittedFor,
      SubmittedBy: EmployeeID,
      EditedBy: EmployeeID,
      IsSubmitted: isSubmitted,
      EmployerId: employerId,
      TravelRequestId: travelRequestId,
      ExpenseTypeList: items,
    }),
    private: true,
  });

/** What the approver, or accounts, has decided about the items of a claim. */
export const UpdateExpensePayments = (rows: ExpensePaymentUpdate[]) =>
  call({ ...expense, post: 'Expense/UpdateExpensePayments', body: rows, private: true });

// What moves a claim on

export const SendExpenseNotification = (wasSubmitted: boolean, requestId: Id, module: string, raisedFor: Id) =>
  sendWorkflowNotice({
    RequestId: requestId,
    ModulePageName: module,
    NotificationType: submissionType(wasSubmitted),
    RequestRaisedFor: raisedFor,
    Level: 1,
  });

const decision =
  (NotificationType: 'APPROVED' | 'REJECTED', Comments: string, EventId: number) =>
  (requestId: Id, module: string, raisedFor: Id, level: number) =>
    sendWorkflowNotice({
      RequestId: requestId,
      ModulePageName: module,
      NotificationType,
      RequestRaisedFor: raisedFor,
      Comments,
      EventId,
      Level: level,
    });

const approve = decision('APPROVED', 'Approved', 1021);
/** What the firm says against an approval is told whole. */
export const SendApprovalNotification = (...approval: Parameters<typeof approve>) => inFull(approve(...approval));
export const SendRejectionNotification = decision('REJECTED', 'Rejected', 1051);

const progress = (ModulePageName: string, Comments: string, EventId: number) => (requestId: Id, raisedFor: Id) =>
  sendWorkflowNotice({
    RequestId: requestId,
    ModulePageName,
    NotificationType: 'NOTIFICATIONONLY',
    RequestRaisedFor: raisedFor,
    Comments,
    EventId,
  });

export const PostAcknowledgeRequest = progress('ExpenseRequestAcknowledged', 'Acknowledged', 1041);
export const SendAmountPaidNotification = progress('ExpensePayment', 'Payment Done', 1055);

/** For a notice that cancels a colleague's copy of a divided claim; its fields have an order of their own. */
export const SendPullbackNotification = (notice: WorkflowNotificationRequest) =>
  call({
    ...expense,
    post: 'Notification/SendPullbackNotification',
    body: ({ EmployeeID, Employerid }) => ({
      RequestId: notice.RequestId,
      ModulePageName: notice.ModulePageName,
      NotificationType: notice.NotificationType,
      RequestRaisedFor: notice.RequestRaisedFor,
      Level: notice.Level,
      EmployerId: Employerid,
      UpdatedBy: EmployeeID,
      Comments: notice.Comments,
      EventId: notice.EventId,
    }),
  });

export const SendCancelNotification = (requestId: Id, raisedFor: Id, reason: string, module: string) =>
  sendWorkflowNotice({
    RequestId: requestId,
    ModulePageName: module,
    NotificationType: 'PULLBACK',
    RequestRaisedFor: raisedFor,
    Comments: reason,
    EventId: 511,
    Level: 1,
  });
