import type { Dayjs } from 'dayjs';

/** A booking as the firm's lists tell it. */
export interface BookingListItem {
  ConfBookings_ID: number;
  /** The first and the last day. The times hold on each, on the clocks of `Timezone`. */
  BookingStartDate: string;
  BookingEndDate: string;
  /** As "14:30". */
  StartTime: string;
  EndTime: string;
  /** As "Asia/Calcutta". */
  Timezone: string | null;
  FloorId: number | string | null;
  FloorName: string | null;
  RoomId: number | string | null;
  RoomName: string | null;
  /** See `providerOf`. */
  MeetingType: string | null;
  MeetingID: string | number | null;
  JoinUrl: string | null;
  DialNumber: string | null;
  Subject: string;
  /** HTML whose markup is written as entities. */
  Agenda: string | null;
  /** E-mail addresses, with ";" between them. */
  RequiredParticipants: string | null;
  OptionalParticipants: string | null;
  /** Ids, with "," between them. */
  AvailableOptions: string | null;
  Recurrence: string | null;
  EmployeeName: string;
}

/** What a floor has: a row for each option. */
export interface MasterDataRow {
  FloorID: number;
  OptionID: number;
}

export interface Participant {
  EmployeeId: number | string;
  EmailAddress: string;
  FullName: string;
}

export interface TimeZoneRow {
  /** As "Asia/Calcutta". */
  TimezoneValue: string;
  LookupText: string;
  /** Its name in calendars, as "India Standard Time". */
  Alias: string;
}

/** A booking that is in the way. */
export interface Clash {
  ConfBookings_ID: number | string;
}

/** One or several days with the same times. */
export interface BookingOccurrence {
  startDate: string;
  /** As "2026-03-17 14:30": only the time counts, its day is the one on which it was set. */
  startTime: string;
  endDate: string;
  endTime: string;
}

/** What `bookConferenceRoom` sends, beside who books. */
export interface RoomBooking {
  BookingDates: BookingOccurrence[];
  FloorId: string;
  SelectedWeekDays: string[];
  RoomId: string;
  Subject: string;
  RequiredParticipants: string;
  OptionalParticipants: string;
  Agenda: string;
  pJoinUrl: string;
  pMeetingID: string | number;
  pMeetingType: string;
  pDialNumber: string | null;
  Timezone: string;
  TimeZoneAliasName: string;
  /** The booking that this one replaces. */
  ConfBookingId: number | null;
  RemovedReqParticipants: string;
  RemovedOpParticipants: string;
  Recurrence: string;
  AvailableOptions: number[];
}

/** An online meeting as its booking keeps it. */
export interface Meeting {
  id: string | number;
  joinUrl: string;
  dialNumber: string | null;
}

/** What a provider is told of a meeting, each in its own words. */
export interface MeetingPlan {
  subject: string;
  agenda: string;
  start: Dayjs;
  end: Dayjs;
  /** From the time of the start to that of the end, whatever days lie in between. */
  minutes: number;
  zone: TimeZoneRow;
  guests: Participant[];
}

/** Somebody's account at a provider, as typed or as the firm has saved it. */
export interface ProviderLogin {
  UserName: string;
  Password: string;
  TVirtualRoomLoginDetailsID?: number | null;
  [field: string]: unknown;
}

export interface ProviderToken {
  /** On the device's clocks; Zoom's has none, since it does not end. */
  tokenReceivedTime?: string;
  /** The whole `Authorization`. */
  OAuthToken: string;
}
