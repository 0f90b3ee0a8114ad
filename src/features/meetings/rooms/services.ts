import { call } from '@/core/sending/call';
import type { Id, LookupItem, UserInfo } from '@/core/types';
import type { Turn } from '@/core/useList';

import type {
  BookingListItem,
  BookingOccurrence,
  Clash,
  MasterDataRow,
  Participant,
  RoomBooking,
  TimeZoneRow,
} from './types';

const rooms = { base: 'ConferenceURL', as: 'node' } as const;

const employer = ({ Employerid }: UserInfo) => ({ employerId: Employerid });

// What there is to choose from

/** Floors, rooms, their options, kinds of meetings and providers: `choicesIn` tells them apart. */
export async function GetUserSetupDetails() {
  const result = await call<LookupItem[][]>({
    ...rooms,
    get: 'employee/getUserSetupDetails',
    query: ({ Employerid, EmployeeID }) => ({ roleId: 4, EId: Employerid, EmpId: EmployeeID }),
  });
  return { ...result, payload: result.payload[1] };
}

export const GetMasterDataList = () =>
  call<MasterDataRow[]>({
    ...rooms,
    get: 'masterData/getAllMasterDataList',
    query: ({ Employerid }) => ({ EID: Employerid }),
  });

export const GetParticipants = () =>
  call<Participant[]>({
    ...rooms,
    get: 'employee/getEmployeeDetails',
    query: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      SearchKey: '',
      SearchType: '',
      CountryId: -1,
    }),
  });

export const getTimeZoneList = () =>
  call<TimeZoneRow[]>({ ...rooms, get: 'employee/GetTimezoneList', query: employer });

export const getSeatingCapacity = (floorId: Id, roomId: Id) =>
  call<{ SeatingCapacity: number }[]>({
    ...rooms,
    get: 'booking/getSeatingCapacity',
    query: ({ Employerid }) => ({ EmployerId: Employerid, floorId, roomId }),
  });

// Bookings

/** A list that is loaded again quietly covers nothing. */
export const GetMyBookingList = ({ isQuiet }: Turn = {}) =>
  call<BookingListItem[]>({
    ...rooms,
    get: 'booking/getMyBookingList',
    query: ({ Employerid, EmployeeID }) => ({ EmployerId: Employerid, EmployeeId: EmployeeID }),
    overlay: !isQuiet,
  });

/** Those of the whole firm. */
export const GetAllBookingList = ({ isQuiet }: Turn = {}) =>
  call<BookingListItem[]>({
    ...rooms,
    post: 'booking/searchAllBookingList',
    changesNothing: true,
    body: ({ Employerid }) => ({ EmployerId: Employerid, FloorId: null, RoomId: null }),
    overlay: !isQuiet,
  });

export const getBookingDetail = (id: Id) =>
  call<BookingListItem>({ ...rooms, get: 'booking/getBookingDetail', query: { Id: id }, overlay: true });

/** Resolves with what is in the way; nothing when the room is free. */
export const checkAvailableRoom = (
  SelectedDates: BookingOccurrence[],
  SelectedWeekDays: object[],
  FloorId: string,
  RoomId: string,
) =>
  call<Clash[]>({
    ...rooms,
    post: 'booking/getBookedRoomDetailsList',
    changesNothing: true,
    body: ({ Employerid }) => ({ SelectedDates, FloorId, SelectedWeekDays, RoomId, EmployerId: Employerid }),
    overlay: true,
  });

/** `showLoader` is false between calls to a provider, which have the overlay of their own. */
export const bookConferenceRoom = (booking: RoomBooking, showLoader: boolean) => {
  const { BookingDates, FloorId, SelectedWeekDays, RoomId, ...rest } = booking;
  return call<{ success?: boolean; Message?: string }>({
    ...rooms,
    post: 'booking/insertBookings',
    body: ({ Employerid, EmployeeID }) => ({
      Booking: {
        ...{ BookingDates, FloorId, SelectedWeekDays, RoomId, EmployerId: Employerid, EmployeeId: EmployeeID },
        ...rest,
      },
      ExistingBookings: [],
    }),
    overlay: showLoader,
  });
};

export const deleteOfflineMeeting = (id: Id) =>
  call({ ...rooms, delete: 'booking/deleteBooking', query: { Id: id }, overlay: true });
