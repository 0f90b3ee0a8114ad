/** What the firm and the providers are told of an occurrence. */
import { formatDate, fromZone, inZone, now, readDate } from '@/core/dates';
import { fromEntities } from '@/core/entities';
import { sameId } from '@/core/sameId';

import { needsRoom, placeOf, type RoomForm } from './bookRoom';
import { hasWeekdays, recurrences, type Occurrence } from './occurrences';
import type { Provider } from './providers';
import type { BookingListItem, BookingOccurrence, Meeting, Participant, RoomBooking, TimeZoneRow } from './types';

const conference = 'conference';
const addressesOf = (people: Participant[]) => people.map(({ EmailAddress }) => EmailAddress).join(';');

/** Who is no longer invited, in neither way. While nobody at all is left, the firm is told of none. */
const removedFrom = (before: string | null | undefined, people: Participant[], others: Participant[]) =>
  people.length
    ? String(before ?? '')
        .split(';')
        .filter((address) => address && ![...people, ...others].some(({ EmailAddress }) => EmailAddress === address))
        .map((address) => `${address};`)
        .join('')
    : '';

/** `old` is the booking that this one replaces; without a meeting it is a room alone. */
export function bookingOf(
  form: RoomForm,
  { weekDays }: Occurrence,
  times: BookingOccurrence,
  old: BookingListItem | null,
  meeting?: Meeting & { provider: Provider },
): RoomBooking {
  const { floorId, roomId } = placeOf(form);
  const kinds = [needsRoom(form) && conference, meeting?.provider.kind];
  return {
    BookingDates: [times],
    FloorId: floorId,
    SelectedWeekDays: hasWeekdays(form.recurrence) && !meeting ? weekDays : [],
    RoomId: roomId,
    Subject: form.subject,
    RequiredParticipants: addressesOf(form.required),
    OptionalParticipants: addressesOf(form.optional),
    Agenda: form.agenda,
    pJoinUrl: meeting?.joinUrl ?? '',
    pMeetingID: meeting?.id ?? '',
    pMeetingType: kinds.filter(Boolean).join(),
    pDialNumber: meeting ? meeting.dialNumber : '',
    Timezone: form.zone!.TimezoneValue,
    TimeZoneAliasName: form.zone!.Alias,
    ConfBookingId: old?.ConfBookings_ID ?? null,
    RemovedReqParticipants: old ? removedFrom(old.RequiredParticipants, form.required, form.optional) : '',
    RemovedOpParticipants: old ? removedFrom(old.OptionalParticipants, form.optional, form.required) : '',
    Recurrence: recurrences.find(({ id }) => id === form.recurrence)!.type,
    AvailableOptions: needsRoom(form) ? form.options : [],
  };
}

const optionsIn = (ids: string | null) =>
  String(ids ?? '')
    .split(',')
    .map((id) => id.trim())
    .sort()
    .join();

/** Whether one of the firm's bookings, or one date of it, is what was sent. */
export function isStoredAs(row: BookingListItem, sent: RoomBooking) {
  const [times] = sent.BookingDates;
  const [first, last] = [row.BookingStartDate, row.BookingEndDate].map((day) =>
    formatDate(day, 'YYYY-MM-DD', 'device'),
  );
  // Another booking of one's own may have the same times on other days of the week.
  const isOnDays =
    !sent.SelectedWeekDays.length ||
    first !== last ||
    sent.SelectedWeekDays.includes(readDate(first, 'written').format('dddd'));
  const isThen =
    isOnDays &&
    row.StartTime === times.startTime.slice(-5) &&
    row.EndTime === times.endTime.slice(-5) &&
    row.Timezone === sent.Timezone &&
    first >= times.startDate &&
    last <= times.endDate;
  const hasRoom = sameId(Number(row.RoomId) || 0, Number(sent.RoomId));
  const isThere = sent.pMeetingID ? sameId(row.MeetingID, sent.pMeetingID) : hasRoom;
  // A booking that was changed may have had the same time and place before.
  const isChanged =
    !sent.ConfBookingId ||
    (hasRoom &&
      optionsIn(row.AvailableOptions) === optionsIn(sent.AvailableOptions.join()) &&
      (['Subject', 'Agenda', 'RequiredParticipants', 'OptionalParticipants'] as const).every(
        (field) => fromEntities(row[field] ?? '').trim() === sent[field].trim(),
      ));
  return isThen && isThere && isChanged;
}

/** When an online meeting is. One that should have begun, or ended, by now does so in a moment. */
export function momentsOf({ fromDate, toDate, fromTime, toTime }: Occurrence, { TimezoneValue }: TimeZoneRow) {
  const clocks = inZone(now(), TimezoneValue);
  const timeOn = (day: string, time: string, seconds: number) => {
    const planned = `${time.slice(-5)}:00`;
    const hasPassed = day === clocks.format('YYYY-MM-DD') && planned < clocks.format('HH:mm:ss');
    return hasPassed ? clocks.add(seconds, 'second').format('HH:mm:ss') : planned;
  };
  const [from, to] = [timeOn(fromDate, fromTime, 10), timeOn(toDate, toTime, 30)];
  const [seconds, lastSeconds] = [from, to].map((time) => {
    const [hours, minutes, rest] = time.split(':').map(Number);
    return hours * 3600 + minutes * 60 + rest;
  });
  return {
    start: fromZone(`${fromDate}T${from}`, TimezoneValue),
    end: fromZone(`${toDate}T${to}`, TimezoneValue),
    minutes: Math.trunc((lastSeconds - seconds) / 60),
    /** As the firm is told. */
    times: {
      startDate: fromDate,
      startTime: fromTime.slice(0, -5) + from.slice(0, 5),
      endDate: toDate,
      endTime: toTime.slice(0, -5) + to.slice(0, 5),
    },
  };
}
