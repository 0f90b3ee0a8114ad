import { call } from '@/core/sending/call';
import { updateTNEClaims, store } from '@/core/store';
import type { ClaimEntry, Id, LookupItem } from '@/core/types';
import { wait } from '@/core/wait';
import { sendWorkflowNotice, submissionType, type WorkflowNotificationRequest } from '@/core/tne/workflowNotice';

import type {
  CountryItem,
  EmployeeSearchRecord,
  ExpenseLevelLimit,
  GlobalAccessEmployer,
  SearchType,
  TravelRequestDetails,
  TravelRequestSummary,
  TravelRequestView,
} from './types';

const travel = { base: 'TravelAndExpenseURL', as: 'secure' } as const;

/** Loads what the user may do with journeys and expenses into the store, and resolves with it as it came. */
export async function GetTNEClaims() {
  const { payload } = await call<ClaimEntry[]>({
    ...travel,
    get: 'Employee/GetTNEClaims',
    query: ({ RoleId, Employerid, EmployeeID }) => ({ roleid: RoleId, employerId: Employerid, employeeId: EmployeeID }),
  });
  store.dispatch(updateTNEClaims(Array.isArray(payload) ? payload : []));
  await wait(500);
  return payload;
}

// What there is to choose from

/** A list has one root, whose `LookupParentId` is 0, and below it what can be chosen. */
const lookup = (lookupType: string) => () =>
  call<LookupItem[]>({
    ...travel,
    get: 'Travel/GetLookupItemsByType',
    query: ({ Employerid }) => ({ lookupType, EmployerId: Employerid }),
  });

export const GetPaymentModes = lookup('PaymentMode');
export const GetCurrency = lookup('Currency');
/** Also the classes, each below its mode. */
export const GetTravelMode = lookup('TravelMode');
export const GetTravelPurpose = lookup('TravelPurpose');
export const GetCityCategory = lookup('CityCategory');
export const GetAccommodationType = lookup('AccommodationType');
export const GetVisaType = lookup('VisaType');
export const GetRelationType = lookup('Relation');
export const GetExpenseType = lookup('ExpenseType');
export const GetConveyanceMode = lookup('ConveyanceMode');
export const GetFoodType = lookup('FoodType');
export const GetProjectName = lookup('ProjectName');

/** All of them at once, each with its group in `LookupParentId`; a class has its mode in `SubParentId`. */
export const GetLookupItems = () =>
  call<LookupItem[]>({
    ...travel,
    get: 'Travel/GetLookupItems',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

export const GetCountryData = () => call<CountryItem[]>({ ...travel, get: 'Travel/GetAllCountries' });

export const GetExpenseLevelLookupItem = () =>
  call<ExpenseLevelLimit[]>({
    ...travel,
    get: 'Travel/GetExpenseLevelLookupItems',
    query: ({ Employerid }) => ({ employerId: Employerid, levelWiseExpenseDetailsID: 0 }),
  });

export const GetEmployeeDetails = (searchType: SearchType, countryId: Id) =>
  call<EmployeeSearchRecord[]>({
    ...travel,
    get: 'Employee/GetEmployeeDetails',
    query: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      SearchKey: '',
      SearchType: searchType,
      CountryId: countryId,
    }),
    private: true,
  });

export const GetGlobalAccessEmployerList = () =>
  call<GlobalAccessEmployer[]>({
    ...travel,
    get: 'Employee/GetGlobalAccessEmployerList',
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID }),
  });

/** The document is deleted only if the answer is true. */
export const DeleteTravelDocument = (documentId: Id) =>
  call<boolean>({ ...travel, get: 'Document/Delete', query: { DocumentId: documentId }, private: true });

// Requests

const requests = (viewType: 'E' | 'M' | 'A' | 'F', filterType: string, employerId?: Id) =>
  call<TravelRequestSummary[]>({
    ...travel,
    get: 'Travel/GetTravelRequestDetails',
    query: ({ EmployeeID, Employerid }) => ({
      employeeId: EmployeeID,
      employerId: employerId ?? Employerid,
      viewType,
      filterType,
    }),
  });

export const GetMyRequests = () => requests('E', '');
/** `filterType` "PT" gives the requests that wait for the user, "PI" those whose itinerary does. */
export const GetTeamRequests = (employerId: Id, filterType: string) => requests('M', filterType, employerId);
export const GetAllRequests = (employerId: Id) => requests('A', 'null', employerId);
export const GetAdvanceRequests = (employerId: Id) => requests('F', 'null', employerId);

export const GetTravelDetails = (travelRequestId: Id, employerId: Id) =>
  call<TravelRequestView>({
    ...travel,
    get: 'Travel/ViewTravelRequestDetails',
    query: ({ EmployeeID }) => ({ TravelRequestId: travelRequestId, EmployerId: employerId, EmployeeId: EmployeeID }),
    overlay: true,
    private: true,
  });

/** Stores a request, new or changed, as a draft or submitted; resolves with its id, or with 0 if it was not stored. */
export const InsertTravelRequest = (record: TravelRequestDetails) =>
  call<number>({
    ...travel,
    post: 'Travel/InsertTravelRequest',
    body: { TravelRequestDetails: record },
    private: true,
  });

export const UpdateTravelAdvance = (
  travelRequestId: Id,
  travelAdvanceId: Id,
  amountSanctioned: number,
  amountPaid: number,
) =>
  call({
    ...travel,
    post: 'Travel/UpdateTravelAdvanceDetails',
    body: ({ EmployeeID }) => ({
      TravelRequestId: travelRequestId,
      TravelAdvanceID: travelAdvanceId,
      AmountSanctioned: amountSanctioned,
      AmountPaid: amountPaid,
      EditedBy: EmployeeID,
    }),
    private: true,
  });

// What moves a request on

export const SendTravelNotification = (wasSubmitted: boolean, requestId: Id, module: string, raisedFor: Id) =>
  sendWorkflowNotice({
    RequestId: requestId,
    ModulePageName: module,
    NotificationType: submissionType(wasSubmitted),
    RequestRaisedFor: raisedFor,
    Level: 1,
  });

const decision =
  (NotificationType: WorkflowNotificationRequest['NotificationType']) =>
  (requestId: Id, module: string, raisedFor: Id, employerId: Id, comments: string, eventId: number, level: number) =>
    sendWorkflowNotice(
      {
        RequestId: requestId,
        ModulePageName: module,
        NotificationType,
        RequestRaisedFor: raisedFor,
        EmployerId: employerId,
        Comments: comments,
        EventId: eventId,
        Level: level,
      },
      { overlay: true },
    );

export const PostApproveRequest = decision('APPROVED');
export const PostRejectRequest = decision('REJECTED');
export const PostCancelRequest = decision('PULLBACK');

const progress =
  (ModulePageName: string) => (requestId: Id, raisedFor: Id, employerId: Id, comments: string, eventId: number) =>
    sendWorkflowNotice(
      {
        RequestId: requestId,
        ModulePageName,
        NotificationType: 'NOTIFICATIONONLY',
        RequestRaisedFor: raisedFor,
        EmployerId: employerId,
        Comments: comments,
        EventId: eventId,
      },
      { overlay: true },
    );

export const PostAcknowledgeRequest = progress('TravelRequestAcknowledged');
export const PostAdvancePaidRequest = progress('TravelAdvancePayment');
export const PostTicketBookedRequest = progress('TravelTicketBooked');
export const PostAccommodationBookedRequest = progress('TravelAccommodationBooked');
