import type { UploadedDocument } from '@/core/files';
import type { Id } from '@/core/types';

/**
 * One direction of a way to travel that the travel desk offers for a schedule: a round trip comes as two of them. Places,
 * carrier and times are each one's own; all else is told by the first.
 */
export interface ItineraryOption {
  TravelItineraryId: number;
  /** 0 where the journey begins; the way back names the one that it belongs to. */
  ConnectingOptionId: Id;
  TravelScheduleId: number;
  /** "Y" for the one that the approver has chosen. */
  IsSelected: string;
  CarrierName: string;
  DepartureFrom: string;
  DepartureTo: string;
  DepartureDate: string;
  ArrivalDate: string;
  CarrierVia: string | null;
  /** These two lie at 1 January 1970 or before when there is no stop. */
  ViaArrivalDate: string | null;
  ViaDepartureDate: string | null;
  /** "05:45" */
  JourneyDuration: string | null;
  FareCurrencyCodeText: string;
  TravelFare: Id;
  DateChangeCharges: Id;
  CancellationCharges: Id;
  /** Until when the ticket has to be bought, in words. */
  TurnAroundTime: string;
  Baggage: string;
  /** Where the desk has this from. */
  Comments: string;
}

/** What the travellers of one kind pay; texts as they are typed. */
export interface FareSummary {
  /** "0" adults, "1" children, "2" infants. */
  TravellerTypeId: string;
  NoOfTraveller: string;
  Fare: string;
  SubTotal: string;
}

/** Another day for a chosen option, and what that makes of its fare. */
export interface ItineraryChange {
  TravelRequestId: number;
  TravelScheduleId: number;
  TravelItineraryID: number;
  ItineraryChangeId: number;
  /** "Departure" or "Return". */
  DateChangeType: string;
  ChangeDate: string;
  OldDate: string;
  CurrencyCodeText: string;
  ChangeFare: Id;
  OldFare: Id;
  ApproverName: string;
  ApproverId: Id;
  /** Nothing while it waits. */
  ApprovedDate?: string | null;
  ReasonForChange: string;
}

export type DocumentInfo = Pick<UploadedDocument, 'DocumentId' | 'FileName'>;

export interface ItineraryDocument extends DocumentInfo {
  CreatedOn: string;
}

export interface TravelTicketInfo {
  TicketNo: string;
  PurchaseDate: string;
  ValidityInDays: Id;
  BookingRefNo: string;
  OtherFeesCost: Id;
  FinalTicketPrice: Id;
  BookingComments: string | null;
  ListDocumentInfo?: DocumentInfo[] | null;
}
