import { at, call as ask, type Call } from '@/core/sending/call';
import { inFull } from '@/core/sending/result';
import type { Id } from '@/core/types';
import { sendWorkflowNotice as send, type WorkflowNotificationRequest } from '@/core/tne/workflowNotice';

import type { ItineraryChange, ItineraryDocument, ItineraryOption, TravelTicketInfo } from './types';

const travel = { base: 'TravelAndExpenseURL', as: 'secure' } as const;

// What the firm says of an itinerary is told whole.
const call = <T = any>(request: Call) => inFull(ask<T>(request));
const sendWorkflowNotice = (notice: WorkflowNotificationRequest) => inFull(send(notice, { overlay: true }));

// The options of a schedule

export const GetItineraryDetails = (travelRequestId: Id, travelScheduleId: Id) =>
  call<ItineraryOption[]>({
    ...travel,
    get: 'Travel/ViewTravelIternaryDetails',
    query: ({ Employerid }) => ({
      TravelRequestId: travelRequestId,
      TravelScheduleId: travelScheduleId,
      employerId: Employerid,
    }),
  });

/** Chooses an option, or takes the choice back. */
export const UpdateItineraryStatus = (travelScheduleId: Id, travelItineraryId: Id, isSelected: boolean) =>
  call({
    ...travel,
    post: 'Travel/UpdateIternaryStatus',
    overlay: true,
    body: ({ EmployeeID }) => ({
      TravelItineraryId: travelItineraryId,
      TravelScheduleId: travelScheduleId,
      EditedBy: EmployeeID,
      IsSelected: isSelected,
    }),
  });

/** Resolves with the new option's id. */
export const PostItineraryInsertRequest = (option: object) =>
  call<number>({ ...travel, post: 'Travel/InsertTravelIternary', body: option, overlay: true });

export const PostItineraryDeleteRequest = (travelScheduleId: Id, travelItineraryId: Id) =>
  call({
    ...travel,
    post: at`Travel/DeleteTravelItinerary/${travelItineraryId}/${travelScheduleId}`,
    overlay: true,
  });

const option = (travelRequestId: Id, travelScheduleId: Id, travelItineraryId: Id) => ({
  TravelRequestId: travelRequestId,
  TravelScheduleId: travelScheduleId,
  TravelItineraryID: travelItineraryId,
});

// Changes of an option's day and fare

const changes =
  (overlay: boolean) =>
  (...ids: Parameters<typeof option>) =>
    call<{ ListViewTravelTicketHistory?: ItineraryChange[] | null }>({
      ...travel,
      get: 'Travel/ViewTravelTicketHistory',
      query: option(...ids),
      overlay,
    });

export const GetItineraryOptionHistory = changes(true);
/** The same without the busy sign, while people type. */
export const GetItineraryChanges = changes(false);

/** Approves a change. */
export const PostItineraryUpdateHistory = (
  travelRequestId: Id,
  travelScheduleId: Id,
  travelItineraryId: Id,
  itineraryChangeId: Id,
) =>
  call({
    ...travel,
    post: 'Travel/UpdateTicketHistory',
    query: { ...option(travelRequestId, travelScheduleId, travelItineraryId), ItineraryChangeId: itineraryChangeId },
    overlay: true,
  });

export const PostItineraryChangeRequest = (
  travelRequestId: Id,
  travelScheduleId: Id,
  travelItineraryId: Id,
  isReturn: boolean,
  changeDate: string,
  changeFee: string,
  changeApprovedBy: Id,
  reasonForChange: string,
) =>
  call({
    ...travel,
    post: 'Travel/InsertTravelItineraryChange',
    overlay: true,
    body: ({ EmployeeID }) => ({
      TravelRequestId: travelRequestId,
      TravelScheduleId: travelScheduleId,
      TravelItineraryId: travelItineraryId,
      DateChangeType: isReturn,
      ChangeDate: changeDate,
      ChangeFee: changeFee,
      ChangeApprovedBy: changeApprovedBy,
      ReasonForChange: reasonForChange,
      CreatedBy: EmployeeID,
    }),
  });

// Tickets

/** 0 stands for the option of a schedule that has none. */
export const GetTravelTicketInfo = (...ids: Parameters<typeof option>) =>
  ask<{ ListViewTravelTicketInfo?: TravelTicketInfo[] | null }>({
    ...travel,
    get: 'Travel/ViewTravelTicketInfo',
    query: option(...ids),
    private: true,
  });

export const PostTravelTicketInsertRequest = (
  travelRequestId: Id,
  travelScheduleId: Id,
  travelItineraryId: Id,
  ticketNo: string,
  purchaseDate: string,
  validityInDays: string,
  bookingRefNo: string,
  otherFeesCost: string,
  finalTicketPrice: string,
  bookingComments: string,
) =>
  call({
    ...travel,
    post: 'Travel/InsertTravelItineraryTicket',
    overlay: true,
    body: ({ EmployeeID }) => ({
      TravelRequestId: travelRequestId,
      TravelScheduleId: travelScheduleId,
      TravelItineraryId: travelItineraryId,
      TicketNo: ticketNo,
      PurchaseDate: purchaseDate,
      ValidityInDays: validityInDays,
      BookingRefNo: bookingRefNo,
      OtherFeesCost: otherFeesCost,
      FinalTicketPrice: finalTicketPrice,
      BookingComments: bookingComments,
      CreatedBy: EmployeeID,
    }),
    private: true,
  });

// Documents: each is uploaded first, and then belongs to the options or to a ticket

export const GetItineraryDocuments = (travelRequestId: Id, travelScheduleId: Id) =>
  call<ItineraryDocument[]>({
    ...travel,
    get: 'Document/GetItineraryDocumentOptions',
    query: { TravelRequestId: travelRequestId, TravelScheduleId: travelScheduleId },
  });

export const InsertItineraryDocument = (travelRequestId: Id, travelScheduleId: Id, documentId: Id) =>
  call({
    ...travel,
    get: 'Document/InsertItineraryDocumentOptions',
    query: ({ EmployeeID }) => ({
      DocumentId: documentId,
      TravelRequestId: travelRequestId,
      TravelScheduleId: travelScheduleId,
      CreatedBy: EmployeeID,
    }),
    private: true,
  });

export const InsertTravelTicketDocument = (
  travelRequestId: Id,
  travelScheduleId: Id,
  travelItineraryId: Id,
  documentId: Id,
) =>
  call({
    ...travel,
    get: 'Document/InsertTravelTicketDocs',
    query: ({ EmployeeID }) => ({
      DocumentId: documentId,
      TravelRequestId: travelRequestId,
      TravelScheduleId: travelScheduleId,
      TravelItineraryId: travelItineraryId,
      CreatedBy: EmployeeID,
    }),
    private: true,
  });

const remove = (get: string) => (documentId: Id) =>
  call<boolean>({ ...travel, get, query: { DocumentId: documentId }, private: true });

export const DeleteItineraryDocument = remove('Document/DeleteItineraryDocumentOptions');
export const DeleteTravelTicketDocument = remove('Document/DeleteTravelTicketDocs');

// What moves an itinerary on. The first three are about a schedule: its id is the request's.

const decision =
  (NotificationType: WorkflowNotificationRequest['NotificationType']) =>
  (travelScheduleId: Id, raisedFor: Id, employerId: Id, comments: string, eventId: number, level: number) =>
    sendWorkflowNotice({
      RequestId: travelScheduleId,
      ModulePageName: 'ItineraryRequest',
      NotificationType,
      RequestRaisedFor: raisedFor,
      EmployerId: employerId,
      Comments: comments,
      EventId: eventId,
      Level: level,
    });

export const PostItineraryApprovedRequest = decision('APPROVED');
export const PostItineraryRejectRequest = decision('REJECTED');
export const PostItineraryNotifyRequest = decision('NOTIFICATION');

const progress =
  (ModulePageName: string, NotificationType: WorkflowNotificationRequest['NotificationType']) =>
  (requestId: Id, raisedFor: Id, comments: string, eventId: number, level: number) =>
    sendWorkflowNotice({
      RequestId: requestId,
      ModulePageName,
      NotificationType,
      RequestRaisedFor: raisedFor,
      Comments: comments,
      EventId: eventId,
      Level: level,
    });

export const PostItineraryChangeNotification = progress('TravelChangeRequest', 'NOTIFICATION');
export const PostTravelTicketNotification = progress('TravelTicketUploaded', 'NOTIFICATIONONLY');
