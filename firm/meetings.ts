/*
 * The practice firm's rooms. A booking names the zone in which its times are meant; where a call names none, the firm's
 * own holds, which is that of the machine.
 */
import { fromZone } from '@/core/dates';
import type { BookingListItem, BookingOccurrence, RoomBooking } from '@/features/meetings/rooms/types';

import './onlineMeetings';
import { colleagues } from './colleagues';
import { conference, day, newId, perFirm, refuse } from './kit';
import { sendMail } from './mails';
import { people, type Person } from './people';
import type { Firm } from './state';
import { mailOf } from './workplace';

// What there is to choose from

const lookup = (LookupId: number, LookupText: string, LookupParentId = 0, SubParentId = 0) => ({
  LookupId,
  LookupText,
  LookupParentId,
  SubParentId,
  LookupParentText: null,
});

const lookups = [
  lookup(100, 'Floor'),
  lookup(101, 'Ground Floor', 100),
  lookup(102, 'First Floor', 100),
  lookup(103, 'Second Floor', 100),
  lookup(200, 'Room'),
  lookup(201, 'Harbour Room', 200, 101),
  lookup(202, 'Lantern Room', 200, 102),
  lookup(203, 'Room of the Founders Henrike and Aurelius Marenholt', 200, 102),
  lookup(204, 'Quay Room', 200, 103),
  lookup(205, 'Crow’s Nest', 200, 103),
  lookup(300, 'Available Options'),
  lookup(301, 'Projector', 300),
  lookup(302, 'Whiteboard', 300),
  lookup(303, 'Video', 300),
  lookup(304, 'Meeting Type'),
  lookup(305, 'Conference', 304),
  lookup(306, 'Online Meeting', 304),
  lookup(307, 'Both', 304),
  lookup(308, 'Virtual Room'),
  lookup(309, 'GoToMeeting', 308),
  lookup(310, 'MS Teams', 308),
  lookup(311, 'Zoom', 308),
];
const seats: Record<string, number> = { 201: 6, 202: 8, 203: 30, 204: 12, 205: 4 };

/** No floor has both a whiteboard and video. */
const optionsOf: Record<number, number[]> = { 101: [302], 102: [301, 302], 103: [301, 303] };

const zones = [
  ['America/Los_Angeles', '(UTC-08:00) Pacific Time (US & Canada)', 'Pacific Standard Time'],
  ['America/New_York', '(UTC-05:00) Eastern Time (US & Canada)', 'Eastern Standard Time'],
  ['UTC', '(UTC) Coordinated Universal Time', 'UTC'],
  ['Europe/London', '(UTC+00:00) Dublin, Lisbon, London', 'GMT Standard Time'],
  ['Europe/Berlin', '(UTC+01:00) Amsterdam, Berlin, Rome, Stockholm, Vienna', 'W. Europe Standard Time'],
  ['Europe/Paris', '(UTC+01:00) Brussels, Copenhagen, Madrid, Paris', 'Romance Standard Time'],
  ['Asia/Calcutta', '(UTC+05:30) Chennai, Kolkata, Mumbai, New Delhi', 'India Standard Time'],
  ['Australia/Sydney', '(UTC+10:00) Canberra, Melbourne, Sydney', 'AUS Eastern Standard Time'],
].map(([TimezoneValue, LookupText, Alias]) => ({ TimezoneValue, LookupText, Alias }));

conference.get('employee/getUserSetupDetails', ({ me }) => [[{ EmployeeId: me.id, RoleId: 4 }], lookups]);
conference.get('employee/GetTimezoneList', () => zones);
conference.get('masterData/getAllMasterDataList', () =>
  Object.entries(optionsOf).flatMap(([floor, options]) =>
    options.map((OptionID) => ({ FloorID: Number(floor), OptionID })),
  ),
);
conference.get('booking/getSeatingCapacity', ({ query }) =>
  query.roomId in seats ? [{ SeatingCapacity: seats[query.roomId] }] : [],
);
conference.get('employee/getEmployeeDetails', ({ firm }) => [
  ...firm.people.map((person) => ({ EmployeeId: person.id, EmailAddress: mailOf(person), FullName: person.name })),
  ...(firm.customerNumber === people.noor.customerNumber ? colleagues : []).map((one) => ({
    EmployeeId: one.Employeeid,
    EmailAddress: one.EmailID,
    FullName: one.EmpName,
  })),
]);

// Bookings

interface Booking extends BookingListItem {
  by: number;
}

const textOf = (id: number | string | null) =>
  lookups.find(({ LookupId }) => String(LookupId) === String(id))?.LookupText ?? null;

const inEntities = (text: string) =>
  text.replace(/[&<>]/g, (sign) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;' })[sign]!);

const date = (after: number) => day(after).format('YYYY-MM-DDT00:00:00');

function seed(firm: Firm): Booking[] {
  const [first, second, third] = firm.people;
  const booking = (by: Person, after: number, times: string, roomId: number, own: Partial<Booking>): Booking => ({
    ConfBookings_ID: newId(),
    by: by.id,
    EmployeeName: by.name,
    BookingStartDate: date(after),
    BookingEndDate: date(after),
    StartTime: times.slice(0, 5),
    EndTime: times.slice(-5),
    Timezone: 'Asia/Calcutta',
    ...placeOf(roomId),
    MeetingType: 'conference',
    MeetingID: '',
    JoinUrl: '',
    DialNumber: '',
    Subject: 'Weekly round',
    Agenda: '',
    RequiredParticipants: firm.people.slice(0, 2).map(mailOf).join(';'),
    OptionalParticipants: '',
    AvailableOptions: '',
    Recurrence: 'OneTimePrefrence',
    ...own,
  });
  return [
    booking(first, 3, '09:00-09:45', 204, {
      Timezone: 'America/New_York',
      Subject: 'Carriers from Boston: prices, customs & the first trip in April',
      Agenda: 'Offers &amp; dates\nWho meets them in Aarhaven',
      RequiredParticipants: `${mailOf(second)};t.okonkwo@boston-carriers.example`,
      AvailableOptions: '301,303',
    }),
    booking(second, 1, '10:00-11:30', 203, {
      Subject: 'Yearly plan of the depots',
      Agenda:
        '&lt;p&gt;Bring your &lt;b&gt;figures&lt;/b&gt;&lt;/p&gt;&lt;script&gt;document.title = "taken over"&lt;/script&gt;',
    }),
    booking(third, 2, '14:00-15:00', 202, { MeetingType: null, Agenda: null, OptionalParticipants: null }),
  ];
}

const placeOf = (roomId: number | string) => {
  const floorId = lookups.find(({ LookupId }) => String(LookupId) === String(roomId))?.SubParentId ?? 0;
  return { FloorId: floorId, FloorName: textOf(floorId), RoomId: Number(roomId), RoomName: textOf(roomId) };
};

export const bookings = perFirm(seed);

const sent = ({ by, ...row }: Booking): BookingListItem => row;

conference.get('booking/getMyBookingList', ({ firm, me }) =>
  bookings(firm)
    .filter(({ by }) => by === me.id)
    .map(sent),
);
conference.post('booking/searchAllBookingList', ({ firm }) => bookings(firm).map(sent));

function ownBooking(firm: Firm, me: Person, id: number | string) {
  const booking = bookings(firm).find((one) => String(one.ConfBookings_ID) === String(id));
  if (!booking) return refuse(404, 'There is no such booking.');
  return booking.by === me.id ? booking : refuse(403, 'Only whoever has booked may change this.');
}
conference.get('booking/getBookingDetail', ({ firm, me, query }) => sent(ownBooking(firm, me, query.Id)));

conference.delete('booking/deleteBooking', ({ firm, me, query }) => {
  const booking = ownBooking(firm, me, query.Id);
  bookings(firm).splice(bookings(firm).indexOf(booking), 1);
  tell(firm, addressesIn(booking), `Cancelled: ${booking.Subject}`, booking);
  return { success: true };
});

// Whether a room is free

type Days = Pick<Booking, 'BookingStartDate' | 'BookingEndDate' | 'StartTime' | 'EndTime' | 'Timezone'>;

const weekday = (one: string) => fromZone(one, null).format('dddd');

/** The days from the first to the last one; only some days of the week, when these are told. */
function daysOf({ startDate, endDate }: BookingOccurrence, weekdays: string[]) {
  const days: string[] = [];
  for (let one = fromZone(startDate, null); !one.isAfter(fromZone(endDate, null)); one = one.add(1, 'day')) {
    days.push(one.format('YYYY-MM-DD'));
  }
  return weekdays.length ? days.filter((one) => weekdays.includes(weekday(one))) : days;
}

/** From when to when a booking takes its room, for each of its days. */
function timesOf({ BookingStartDate, BookingEndDate, StartTime, EndTime, Timezone }: Days) {
  const occurrence = { startDate: BookingStartDate, endDate: BookingEndDate, startTime: '', endTime: '' };
  const days = daysOf(occurrence, []);
  if (days.length > 1 && EndTime <= StartTime) days.pop(); // the last one is only that of the end
  return days.map((one) => {
    const start = fromZone(`${one}T${StartTime}`, Timezone).valueOf();
    const end = fromZone(`${one}T${EndTime}`, Timezone).valueOf();
    return [start, end > start ? end : end + 24 * 3_600_000];
  });
}

const clashesWith = (firm: Firm, roomId: number | string, days: Days[]) =>
  bookings(firm).filter(
    (booking) =>
      String(roomId) !== '0' &&
      String(booking.RoomId) === String(roomId) &&
      timesOf(booking).some(([start, end]) =>
        days.flatMap(timesOf).some(([from, until]) => from < end && start < until),
      ),
  );

/** A weekly booking becomes one for each of its dates. */
function rowsOf(occurrence: BookingOccurrence, weekdays: string[], Timezone: string | null): Days[] {
  const row = (start: string, end: string) => ({
    BookingStartDate: `${start}T00:00:00`,
    BookingEndDate: `${end}T00:00:00`,
    StartTime: occurrence.startTime.slice(-5),
    EndTime: occurrence.endTime.slice(-5),
    Timezone,
  });
  if (!weekdays.length) return [row(occurrence.startDate, occurrence.endDate)];
  return daysOf(occurrence, weekdays).map((one) => row(one, one));
}

conference.post('booking/getBookedRoomDetailsList', ({ firm, body }) => {
  const { SelectedDates, SelectedWeekDays, RoomId } = body;
  const weekdays = SelectedWeekDays.map(({ LookupText }: { LookupText: string }) => LookupText);
  const days = SelectedDates.flatMap((one: BookingOccurrence) => rowsOf(one, weekdays, null));
  return clashesWith(firm, RoomId, days).map(sent);
});

conference.post('booking/insertBookings', ({ firm, me, body }) => {
  const given: RoomBooking = body.Booking;
  const old = given.ConfBookingId ? ownBooking(firm, me, given.ConfBookingId) : undefined;
  const place = placeOf(given.RoomId);
  if (String(place.FloorId) !== given.FloorId) refuse(400, 'There is no such room.');
  if (!zones.some(({ TimezoneValue }) => TimezoneValue === given.Timezone)) refuse(400, 'There is no such time zone.');
  const days = given.BookingDates.flatMap((one) => rowsOf(one, given.SelectedWeekDays, given.Timezone));
  if (!days.length) refuse(400, 'There is no day to book.');
  if (clashesWith(firm, given.RoomId, days).some((one) => one !== old)) {
    return refuse(409, 'Somebody else has booked the room for this time.');
  }

  const rows = days.map((times, i): Booking => ({
    ConfBookings_ID: i === 0 && old ? old.ConfBookings_ID : newId(),
    by: me.id,
    EmployeeName: me.name,
    ...times,
    ...place,
    MeetingType: given.pMeetingType,
    MeetingID: given.pMeetingID,
    JoinUrl: given.pJoinUrl,
    DialNumber: given.pDialNumber,
    Subject: given.Subject,
    Agenda: inEntities(given.Agenda),
    RequiredParticipants: given.RequiredParticipants,
    OptionalParticipants: given.OptionalParticipants,
    AvailableOptions: given.AvailableOptions.join(),
    Recurrence: given.Recurrence,
  }));
  bookings(firm).splice(old ? bookings(firm).indexOf(old) : 0, old ? 1 : 0, ...rows);

  const removed = `${given.RemovedReqParticipants};${given.RemovedOpParticipants}`.split(';').filter(Boolean);
  if (old) tell(firm, removed, `Cancelled: ${old.Subject}`, old);
  tell(firm, addressesIn(rows[0]), `${old ? 'Changed' : 'Invitation'}: ${given.Subject}`, ...rows);
  return { success: true };
});

const addressesIn = ({ RequiredParticipants, OptionalParticipants }: Booking) =>
  `${RequiredParticipants ?? ''};${OptionalParticipants ?? ''}`.split(';').filter(Boolean);

function tell(firm: Firm, addresses: string[], subject: string, ...rows: Booking[]) {
  const text = rows
    .map((row) =>
      [row.BookingStartDate.slice(0, 10), `${row.StartTime}-${row.EndTime}`, row.Timezone, row.RoomName, row.JoinUrl]
        .filter(Boolean)
        .join(', '),
    )
    .join('\n');
  for (const to of addresses) sendMail(firm, { to, subject, text });
}
