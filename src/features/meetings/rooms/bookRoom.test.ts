import { readDate, zoneOfDevice } from '@/core/dates';
import { firstFault } from '@/core/useForm';

import { choicesIn, floorsWith, formOf, ownZone, questionOf, timeChecks, type RoomForm } from './bookRoom';
import { timesOf } from './bookings';
import type { BookingListItem } from './types';

const zone = (TimezoneValue: string) => ({ TimezoneValue, LookupText: '', Alias: '' });
/** Ids may come as texts. */
const lookup = (LookupId: number, LookupParentId: number, SubParentId = 0) => ({
  ...{ LookupId, LookupParentId: String(LookupParentId) as any, SubParentId: String(SubParentId) as any },
  LookupText: '',
});
const ilse = { EmployeeId: 934, EmailAddress: 'ilse@marenholt.example', FullName: 'Ilse Marquardt' };
const here = zone(zoneOfDevice());
const choices = choicesIn(
  [zone('America/New_York'), zone('Asia/Calcutta'), here],
  [
    { FloorID: 102, OptionID: 301 },
    { FloorID: 101, OptionID: 301 },
    { FloorID: 101, OptionID: 302 },
  ],
  [ilse, { ...ilse, EmployeeId: 935 }],
  [
    lookup(101, 100),
    lookup(102, 100),
    lookup(201, 200, 101),
    lookup(202, 200, 102),
    lookup(301, 300),
    lookup(302, 300),
  ],
);

test('a floor must have all that is wanted', () => {
  const floors = (...options: number[]) => floorsWith(options, choices).map(({ LookupId }) => LookupId);
  expect([floors(), floors(301), floors(301, 302)]).toEqual([[101, 102], [102, 101], [101]]);
});

test.each([
  ['Asia/Kolkata', 'Asia/Calcutta'],
  ['america/new_york', 'America/New_York'],
  ['Europe/Somewhere', undefined],
])('the firm has %s as %s', (name, found) => expect(ownZone(choices, name)?.TimezoneValue).toBe(found));

const booking = {
  ConfBookings_ID: 7,
  BookingStartDate: '2026-03-17T00:00:00',
  BookingEndDate: '2026-03-17T00:00:00',
  StartTime: '10:00',
  EndTime: '11:00',
  Timezone: here.TimezoneValue,
  FloorId: '101',
  RoomId: '201',
  MeetingType: 'conference',
  Subject: 'Depots',
  Agenda: 'Prices (in EUR) &amp; dates',
  RequiredParticipants: 'ilse@marenholt.example;sales@porto.example',
  OptionalParticipants: null,
  AvailableOptions: '302',
  Recurrence: 'showWeekDays',
} as BookingListItem;

test('a booking fills the form as it is, guests from outside included', () => {
  expect(formOf(booking, choices, '2026-03-01')).toMatchObject({
    zone: here,
    recurrence: 2,
    occurrences: [{ weekDays: ['Tuesday'], fromTime: '2026-03-01 10:00', toTime: '2026-03-01 11:00' }],
    options: [302],
    floor: 101,
    room: 201,
    agenda: 'Prices (in EUR) & dates',
    required: [ilse, { EmailAddress: 'sales@porto.example', FullName: 'sales' }],
    optional: [],
  });
});

test.each([
  ['conference', 305, null],
  [null, 305, null],
  ['null', 305, null],
  ['ms_team', 306, 310],
  ['conference,ZoomUs', 307, 311],
])('the kind %s is meeting type %i with provider %s', (MeetingType, meetingType, provider) => {
  expect(formOf({ ...booking, MeetingType }, choices, '2026-03-01')).toMatchObject({ meetingType, provider });
});

test('a booking whose times go beyond midnight here, or over a clock change, stays on its own clocks', () => {
  const late = { ...booking, Timezone: 'America/New_York', ...lateOn('America/New_York') };
  expect(formOf(late, choices, '2026-03-01')).toMatchObject({
    zone: { TimezoneValue: 'America/New_York' },
    occurrences: [{ fromDate: '2026-03-17', toDate: '2026-03-17' }],
  });

  const series = { ...booking, Timezone: 'America/New_York', BookingStartDate: '2026-03-05T00:00:00' };
  const firstDay = { ...series, BookingEndDate: series.BookingStartDate };
  expect(timesOf(series).end.time).toBe(timesOf(firstDay).end.time);
  expect(formOf(series, choices, '2026-03-01')).toMatchObject({
    zone: { TimezoneValue: 'America/New_York' },
    occurrences: [
      { fromDate: '2026-03-05', toDate: '2026-03-17', fromTime: '2026-03-01 10:00', toTime: '2026-03-01 11:00' },
    ],
  });
});

/** From half an hour before the device's midnight to half an hour after it. */
function lateOn(timeZone: string) {
  const at = (minutes: number) =>
    new Date(2026, 2, 17, 24, minutes).toLocaleTimeString('en-GB', { timeZone, hour: '2-digit', minute: '2-digit' });
  return { StartTime: at(-30), EndTime: at(30) };
}

test('times that make no sense are shown as they came', () => {
  expect(timesOf({ ...booking, StartTime: '', EndTime: 'soon' })).toEqual({
    start: { day: '2026-03-17T00:00:00', time: '' },
    end: { day: '2026-03-17T00:00:00', time: 'soon' },
  });
});

test('the firm is asked on the clocks of the device, and about no room for an online meeting', () => {
  const form = { ...formOf(booking, choices, '2026-03-01'), zone: here } as RoomForm;
  const asked = { dates: [{ startDate: '2026-03-17', startTime: '2026-03-01 10:00' }], floorId: '101', roomId: '201' };
  const weekdays = [{ LookupId: 2, LookupText: 'Tuesday', isSelect: true }];
  expect(questionOf(form, form.occurrences[0])).toMatchObject({ ...asked, weekdays });

  // Late in New York it is the next day in Calcutta.
  const elsewhere = { ...form, zone: zone('America/New_York'), meetingType: 306 };
  const late = { ...form.occurrences[0], fromTime: '2026-03-17 22:00', toTime: '2026-03-17 23:00' };
  const { dates, floorId, roomId } = questionOf(elsewhere, late);
  const start = new Date('2026-03-18T02:00:00Z');
  expect([floorId, roomId]).toEqual(['0', '0']);
  expect(new Date(`${dates[0].startDate}T${dates[0].startTime.slice(-5)}`)).toEqual(start);

  const { StartTime, EndTime } = lateOn('America/New_York');
  const overMidnight = { ...late, fromTime: `2026-03-17 ${StartTime}`, toTime: `2026-03-17 ${EndTime}` };
  const [night] = questionOf({ ...elsewhere, recurrence: 1 }, overMidnight).dates;
  expect(readDate(night.endDate, 'written').diff(readDate(night.startDate, 'written'), 'day')).toBe(1);
});

/** It is 14:30 in Calcutta and five in the morning in New York, on a Tuesday. */
test.each<[string, Partial<RoomForm>, boolean]>([
  ['a time of today that is over', {}, false],
  ['the same one where it is still to come', { zone: zone('America/New_York') }, true],
  ['one that began while the form was filled in', { occurrences: [{ ...on(), toTime: '2026-03-17 15:00' }] }, true],
  ['an unchanged one of a booking that is there', { subject: 'Docks', meetingType: 305 }, true],
  [
    'that of an online meeting that is over',
    { subject: 'Docks', occurrences: [{ ...on(), toDate: '2026-03-17' }] },
    false,
  ],
  ['a week that begins with a later day', { recurrence: 2, occurrences: [on('Thursday')] }, true],
  ['a week that begins today', { recurrence: 2, occurrences: [on('Thursday', 'Tuesday')] }, false],
])('%s can be booked: %s', (_case, part, canBe) => {
  const form = { zone: zone('Asia/Calcutta'), recurrence: 1, occurrences: [on()], ...part } as RoomForm;
  const moment = readDate('2026-03-17T09:00:00Z', 'device');
  const old = part.subject ? { ...form, subject: '' } : null;
  expect(!firstFault(timeChecks(old, moment)(form))).toBe(canBe);
});

function on(...weekDays: string[]) {
  const days = { fromDate: '2026-03-17', toDate: '2026-03-24' };
  return { weekDays, ...days, fromTime: '2026-03-17 10:00', toTime: '2026-03-17 11:00' };
}
