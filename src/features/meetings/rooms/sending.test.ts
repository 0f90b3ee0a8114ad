import { now } from '@/core/dates';
import { failure, standIn, withStatus } from '@/core/sending/result';

import { newForm, type Choices, type RoomForm } from './bookRoom';
import { custom, oneTime, weekly, type Occurrence } from './occurrences';
import { createSending, type Helpers } from './sending';
import type { BookingListItem, RoomBooking } from './types';

/** What was asked, in its order, and what goes wrong with it: "create 2026-12-07" -> its answer. */
let mockCalls: string[] = [];
let mockFaults: Record<string, unknown> = {};
let mockStored: Partial<BookingListItem>[] = [];
let mockBookings: RoomBooking[] = [];

async function mockCall(text: string, payload: unknown) {
  mockCalls.push(text);
  const fault: any = mockFaults[text];
  delete mockFaults[text];
  if (fault?.type === 'FAILURE') throw fault;
  return fault ?? mockAnswer(payload);
}
const mockAnswer = (payload: unknown) => withStatus({ type: 'SUCCESS' as const, payload }, 200);

jest.mock('./online', () => ({
  ...jest.requireActual('./online'),
  createMeeting: (body: any, kind: string) => {
    const date = (body.start_time ?? body.start.dateTime).slice(0, 10);
    const [id, joinUrl] = [`M${date.slice(-2)}`, 'https://join'];
    return mockCall(`create ${kind} ${date}`, { id, join_url: joinUrl, onlineMeeting: { joinUrl } });
  },
  updateMeeting: (_body: any, kind: string, id: string) => mockCall(`update ${kind} ${id}`, { id }),
  deleteOnlineMeeting: (id: string, kind: string) => mockCall(`delete ${kind} ${id}`, {}),
}));
jest.mock('./services', () => ({
  bookConferenceRoom: (booking: RoomBooking) => {
    mockBookings.push(booking);
    const { startDate } = booking.BookingDates[0];
    return mockCall(`book ${[startDate, booking.pMeetingID, booking.ConfBookingId].filter(Boolean).join(' ')}`, {
      success: true,
    });
  },
  deleteOfflineMeeting: (id: number) => mockCall(`delete booking ${id}`, {}),
  GetMyBookingList: () => mockCall('look', mockStored),
}));

beforeAll(() => void jest.useFakeTimers({ now: new Date('2026-12-01T08:00:00Z') }));
beforeEach(() => {
  [mockCalls, mockFaults, mockStored, mockBookings] = [[], {}, [], []];
});

const utc = { TimezoneValue: 'UTC', LookupText: '', Alias: 'UTC' };
const guest = (name: string) => ({ EmployeeId: name, EmailAddress: `${name}@x.example`, FullName: name });
const on = (fromDate: string, toDate = fromDate, ...weekDays: string[]): Occurrence => ({
  ...{ weekDays, fromDate, toDate },
  fromTime: '2026-12-01 10:00',
  toTime: '2026-12-01 11:00',
});
const form = (part: Partial<RoomForm>): RoomForm => ({
  ...newForm({ meetingTypes: [] as unknown[] } as Choices, utc, now()),
  ...{ floor: 101, room: 201, subject: 'Depots', required: [guest('ilse')] },
  ...part,
});
const [room, online, both] = [305, 306, 307].map((meetingType) => ({ meetingType }));
const [teams, zoom] = [310, 311].map((provider) => ({ provider }));

const helpers: Helpers = {
  login: async () => 'user',
  goesOnWithout: async () => true,
  makesAgain: async () => true,
};
const old = {
  ConfBookings_ID: 7,
  MeetingType: 'conference,ms_team',
  MeetingID: 'OLD',
  JoinUrl: 'https://old',
  DialNumber: null,
  RequiredParticipants: 'ilse@x.example;amal@x.example',
  OptionalParticipants: 'kwame@x.example',
} as BookingListItem;

/** Presses once for each list of calls that is expected; resolves with the days that each press missed. */
async function press(given: RoomForm, before: BookingListItem | null, ...expected: string[][]) {
  const sending = createSending(before, given);
  const missed: string[][] = [];
  for (const calls of expected) {
    mockCalls = [];
    await sending.settle(given);
    missed.push(
      ((await sending.send(given, helpers)) ?? []).map(({ occurrence, why }) => `${occurrence.fromDate} ${why}`),
    );
    expect(mockCalls).toEqual(calls);
  }
  return missed;
}

test('a weekly room is one booking, an online one has a meeting for each date, day of the week by day', async () => {
  const occurrences = [on('2026-12-07', '2026-12-15', 'Monday', 'Tuesday')];
  await press(form({ ...room, recurrence: weekly, occurrences }), null, ['book 2026-12-07']);
  await press(form({ ...both, ...teams, recurrence: weekly, occurrences }), null, [
    'create ms_team 2026-12-07',
    'book 2026-12-07 M07',
    'create ms_team 2026-12-14',
    'book 2026-12-14 M14',
    'create ms_team 2026-12-08',
    'book 2026-12-08 M08',
    'create ms_team 2026-12-15',
    'book 2026-12-15 M15',
  ]);
  expect(mockBookings.map(({ SelectedWeekDays }) => SelectedWeekDays.join())).toEqual([
    'Monday,Tuesday',
    '',
    '',
    '',
    '',
  ]);
  expect(mockBookings[1]).toMatchObject({
    pMeetingType: 'conference,ms_team',
    pJoinUrl: 'https://join',
    RoomId: '201',
  });
});

const twoDays = {
  recurrence: custom,
  occurrences: [on('2026-12-07', '2026-12-07', 'Monday'), on('2026-12-08', '2026-12-08', 'Tuesday')],
};

test('what fails is told and sent again, and only that', async () => {
  mockFaults = {
    'book 2026-12-07': failure(500, { Message: 'Down' }),
    'book 2026-12-08': mockAnswer({ success: false }),
  };
  const missed = await press(
    form({ ...room, ...twoDays }),
    null,
    ['book 2026-12-07', 'book 2026-12-08'],
    ['look', 'book 2026-12-07', 'book 2026-12-08'],
    [],
  );
  expect(missed).toEqual([['2026-12-07 Down', '2026-12-08 Oops, something went wrong. please try again.'], [], []]);
});

test('what is stored leaves the form: another room for the rest books nothing else again', async () => {
  const sending = createSending(old, form({}));
  const occurrences = [on('2026-12-07', '2026-12-15', 'Monday')];
  const given = form({ ...both, ...teams, recurrence: weekly, occurrences });
  expect(sending.rest(given)).toBe(given);
  mockFaults = { 'book 2026-12-14 M14': failure(500) };
  await sending.send(given, helpers);
  const rest = sending.rest(given);
  expect(rest).toMatchObject({ recurrence: custom, occurrences: [on('2026-12-14', '2026-12-14', 'Monday')] });
  mockCalls = [];
  await sending.send({ ...rest, room: 202 }, helpers);
  expect(mockCalls).toEqual(['update ms_team M14', 'book 2026-12-14 M14']);
});

test('a meeting that the firm did not take is changed, not made again', async () => {
  mockFaults = { 'book 2026-12-07 M07': withStatus({ type: 'SUCCESS', payload: { Message: 'Taken' } }, 409) };
  const missed = await press(
    form({ ...online, ...teams, ...twoDays }),
    null,
    ['create ms_team 2026-12-07', 'book 2026-12-07 M07', 'create ms_team 2026-12-08', 'book 2026-12-08 M08'],
    ['update ms_team M07', 'book 2026-12-07 M07'],
  );
  expect(missed).toEqual([['2026-12-07 Taken'], []]);
  expect(mockBookings[0]).toMatchObject({ RoomId: '0', FloorId: '0', pMeetingType: 'ms_team' });
});

test('who gets no answer from a provider is sent to look there, and asked before another meeting is made', async () => {
  mockFaults = { 'create ms_team 2026-12-07': failure(0) };
  const given = form({ ...online, ...teams, occurrences: [on('2026-12-07')] });
  const sending = createSending(null, form({}));
  const [missed] = (await sending.send(given, helpers))!;
  expect(missed.why).toContain('No answer came from MS Teams: the meeting may be there all the same.');
  expect(await sending.send(given, { ...helpers, makesAgain: async () => false })).toBeNull();
  expect(mockCalls).toEqual(['create ms_team 2026-12-07']);
  expect(await sending.send(given, helpers)).toEqual([]);
});

const storedAt = (ConfBookings_ID: number, day: string, own: Partial<BookingListItem> = {}) => ({
  ...{ ConfBookings_ID, BookingStartDate: day, BookingEndDate: day },
  ...{ StartTime: '10:00', EndTime: '11:00', Timezone: 'UTC', RoomId: 201 },
  ...own,
});

test.each([
  ['another room', room, { room: 202 }, ['look', 'delete booking 32', 'book 2026-12-07 31']],
  ['another subject', room, { subject: 'Docks' }, ['look', 'delete booking 32', 'book 2026-12-07 31']],
  [
    'another day',
    { ...online, ...teams, recurrence: oneTime },
    { occurrences: [on('2026-12-09')] },
    [
      ...['look', 'delete ms_team M07', 'delete booking 32'],
      ...['create ms_team 2026-12-09', 'book 2026-12-09 M09 31'],
    ],
  ],
])('what has arrived without an answer gives way to %s', async (_case, kind, changed, calls) => {
  const days = [on('2026-12-07', '2026-12-08', 'Monday', 'Tuesday')];
  const given = form({ ...room, recurrence: weekly, occurrences: days, ...kind });
  mockStored = [storedAt(31, '2026-12-07', { MeetingID: 'M07' }), storedAt(32, '2026-12-08', { MeetingID: 'M07' })];
  mockFaults = { 'book 2026-12-07': failure(0), 'book 2026-12-07 M07': failure(0) };
  const sending = createSending(null, form({}));
  await sending.send(given, helpers);
  mockCalls = [];
  await sending.look();
  expect([31, 32, 33].map(sending.isOwn)).toEqual([true, true, false]);
  const now = { ...given, ...changed };
  await sending.settle(now);
  expect(await sending.send(sending.rest(now), helpers)).toEqual([]);
  expect(mockCalls).toEqual(calls);
});

test.each([
  ['stays where another booking is meant', { occurrences: [on('2026-12-09')] }, 'book 2026-12-09'],
  ['stays where another zone is meant', { zone: { ...utc, TimezoneValue: 'Asia/Tokyo' } }, 'book 2026-12-07'],
  ['can only be changed at its time and place', { subject: 'Docks' }, 'book 2026-12-07 31'],
])('what has arrived without an answer %s', async (_case, changed, call) => {
  const given = form({ ...room, occurrences: [on('2026-12-07')] });
  mockStored = [storedAt(31, '2026-12-07', { Subject: 'Depots' })];
  mockFaults = { 'book 2026-12-07': failure(0) };
  const sending = createSending(null, form({}));
  await sending.send(given, helpers);
  const next = { ...given, ...changed };
  await sending.settle(next, async (subject) => subject === 'Depots');
  await sending.send(sending.rest(next), helpers);
  expect(mockCalls).toEqual(['book 2026-12-07', 'look', call]);
});

test('a form that is left takes along the meetings that came into no booking, and gives the old one its time back', async () => {
  const given = form({ ...both, ...teams, occurrences: [on('2026-12-07')] });
  const sending = createSending(old, given);
  mockStored = [storedAt(33, '2026-12-10', { MeetingID: 'M10' })];
  mockFaults = {
    'book 2026-12-08 OLD 7': failure(400, { Message: 'No' }),
    'book 2026-12-09 M09': failure(400, { Message: 'No' }),
    'book 2026-12-10 M10': failure(0),
  };
  const days = ['Tuesday', 'Wednesday', 'Thursday'];
  const occurrences = [on('2026-12-08', '2026-12-10', ...days)];
  expect(await sending.send({ ...given, recurrence: weekly, occurrences }, helpers)).toHaveLength(3);
  mockCalls = [];
  await sending.leave();
  expect(mockCalls).toEqual(['look', 'update ms_team OLD', 'delete ms_team M09']);
});

test.each([
  ['is found in one row', '2026-12-07', '2026-12-15', ['look']],
  ['is found in a row for each date', '2026-12-08', '2026-12-08', ['look']],
  ['is not one on another day of the week', '2026-12-09', '2026-12-09', ['look', 'book 2026-12-07']],
])('a weekly booking that got no answer %s', async (_case, BookingStartDate, BookingEndDate, calls) => {
  mockStored = [storedAt(31, BookingStartDate, { BookingEndDate })];
  mockFaults = { 'book 2026-12-07': failure(0) };
  const occurrences = [on('2026-12-07', '2026-12-15', 'Monday', 'Tuesday')];
  await press(form({ ...room, recurrence: weekly, occurrences }), null, ['book 2026-12-07'], calls);
});

test.each([
  ['other equipment', { AvailableOptions: '301' }],
  ['another room', { RoomId: 202 }],
])('a booking that still has %s was not changed by what got no answer', async (_case, own) => {
  const texts = { Subject: 'Depots', Agenda: '', RequiredParticipants: 'ilse@x.example', OptionalParticipants: '' };
  const before = storedAt(7, '2026-12-07', {
    MeetingType: 'conference',
    AvailableOptions: '302,301',
    ...texts,
    ...own,
  });
  mockStored = [before];
  mockFaults = { 'book 2026-12-07 7': failure(0) };
  const calls = ['book 2026-12-07 7'];
  const given = form({ ...room, options: [301, 302], occurrences: [on('2026-12-07')] });
  await press(given, before as BookingListItem, calls, ['look', ...calls]);
});

test('only the first date replaces the old booking, and tells who is no longer invited', async () => {
  const guests = { required: [guest('ilse'), guest('kwame')], optional: [guest('noor')] };
  await press(form({ ...both, ...teams, ...twoDays, ...guests }), old, [
    'update ms_team OLD',
    'book 2026-12-07 OLD 7',
    'create ms_team 2026-12-08',
    'book 2026-12-08 M08',
  ]);
  expect(mockBookings[0]).toMatchObject({
    pJoinUrl: 'https://old',
    RemovedReqParticipants: 'amal@x.example;',
    RemovedOpParticipants: '',
  });
  expect(mockBookings[1].RemovedReqParticipants).toBe('');
});

test.each([
  ['another company', { ...both, ...zoom }, ['create ZoomUs 2026-12-07', 'book 2026-12-07 M07 7']],
  ['nobody', room, ['book 2026-12-07 7']],
])('when %s holds the meeting, the old one is deleted first', async (_case, part, calls) => {
  mockFaults = { 'delete ms_team OLD': failure(404) };
  await press(form({ ...part, recurrence: oneTime, occurrences: [on('2026-12-07')] }), old, [
    'delete ms_team OLD',
    ...calls,
  ]);
});

test('a change that is answered without content is done, and the later dates follow', async () => {
  const atZoom = { ...old, MeetingType: 'ZoomUs' };
  mockFaults = { 'update ZoomUs OLD': withStatus({ type: 'SUCCESS', payload: standIn('Done') }, 204) };
  await press(form({ ...online, ...zoom, ...twoDays }), atZoom, [
    'update ZoomUs OLD',
    'book 2026-12-07 OLD 7',
    'create ZoomUs 2026-12-08',
    'book 2026-12-08 M08',
  ]);
});

test('without a login nothing is booked', async () => {
  const given = form({ ...online, ...teams, ...twoDays });
  expect(await createSending(null, form({})).send(given, { ...helpers, login: async () => null })).toBeNull();
  expect(mockCalls).toEqual([]);
});
