import type { Occurrence } from './occurrences';
import { providerOfKind } from './providers';
import { momentsOf } from './roomBooking';

const zone = { TimezoneValue: 'America/New_York', LookupText: 'New York', Alias: 'Eastern Standard Time' };
const guests = [{ EmployeeId: 934, EmailAddress: 'ilse@x.example', FullName: 'Ilse' }];
const occurrence = (days: string, from: string, to: string): Occurrence => ({
  weekDays: [],
  fromDate: days.split('..')[0],
  toDate: days.split('..').at(-1)!,
  fromTime: `2026-06-01 ${from}`,
  toTime: `2026-06-01 ${to}`,
});
const written = (kind: string, one: Occurrence) => {
  const { times, ...moments } = momentsOf(one, zone);
  return providerOfKind(kind).body({ subject: 'Depots', agenda: 'Prices', zone, guests, ...moments });
};

/** 10:00:20 in New York. */
beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-06-10T14:00:20Z') }));

test('each provider is told the time of the chosen zone, a daily meeting from its first to its last day', () => {
  const daily = occurrence('2026-06-11..2026-06-12', '21:00', '22:30');
  expect(JSON.stringify(written('gotomeeting', daily))).toBe(
    '{"subject":"Depots","starttime":"2026-06-12T01:00:00Z","endtime":"2026-06-13T02:30:00Z",' +
      '"passwordrequired":false,"conferencecallinfo":"hybrid","timezonekey":"","meetingtype":"scheduled"}',
  );
  expect(written('ms_team', daily)).toMatchObject({
    start: { dateTime: '2026-06-12T01:00:00Z', timeZone: 'Eastern Standard Time' },
    attendees: [{ emailAddress: { address: 'ilse@x.example', name: 'Ilse' }, type: 'required' }],
  });
  expect(written('ZoomUs', daily)).toMatchObject({
    type: '2',
    start_time: '2026-06-12T01:00:00Z',
    duration: 90,
    timezone: 'America/New_York',
    settings: { host_video: 'true', global_dial_in_countries: [] },
  });
});

test.each([
  ['09:00', '11:00', '14:00:30', '15:00:00', '10:00-11:00'],
  ['09:00', '09:30', '14:00:30', '14:00:50', '10:00-10:00'],
  ['10:05', '10:35', '14:05:00', '14:35:00', '10:05-10:35'],
])('at ten, a meeting from %s to %s today begins at %s and ends at %s UTC', (from, to, start, end, told) => {
  const moments = momentsOf(occurrence('2026-06-10', from, to), zone);
  expect([moments.start, moments.end].map((one) => one.toISOString().slice(11, 19))).toEqual([start, end]);
  expect(`${moments.times.startTime.slice(-5)}-${moments.times.endTime.slice(-5)}`).toBe(told);
});

test.each([
  ['Germany: +49 721 6059 6510\nAccess Code: 318-204-771', '+49 721 6059 6510'],
  ['+45 32 72+46 31', '+45 32 72'],
  ['VoIP only', null],
])('the number in %j is %s', (conferenceCallInfo, dialNumber) => {
  const answer = [{ meetingid: 7, joinURL: 'https://join', conferenceCallInfo }];
  expect(providerOfKind('gotomeeting').read(answer)).toEqual({ id: 7, joinUrl: 'https://join', dialNumber });
});
