import { readDate } from '@/core/dates';

import {
  custom,
  daily,
  datesOn,
  durationText,
  faultOf,
  freshOccurrence,
  minutesOf,
  oneTime,
  pickEndTime,
  pickStartDate,
  pickStartTime,
  singleDates,
  weekly,
  type Occurrence,
} from './occurrences';

const at = (time: string) => readDate(time, 'written');

/** "2026-03-16..2026-03-22 09:00-10:00 Monday,Friday" */
function read(text: string): Occurrence {
  const [days, times, weekDays = ''] = text.split(' ');
  const [fromDate, toDate = fromDate] = days.split('..');
  const [from, to] = times.split('-');
  return {
    weekDays: weekDays.split(',').filter(Boolean),
    fromDate,
    toDate,
    fromTime: `2026-03-16 ${from}`,
    toTime: `2026-03-16 ${to}`,
  };
}
const write = ({ fromDate, toDate, fromTime, toTime }: Occurrence) =>
  `${fromDate === toDate ? fromDate : `${fromDate}..${toDate}`} ${fromTime.slice(-5)}-${toTime.slice(-5)}`;

test.each([
  ['10:00', '2026-03-16 10:05-10:35'],
  ['10:04', '2026-03-16 10:05-10:35'],
  ['10:05', '2026-03-16 10:10-10:40'],
  ['23:24', '2026-03-16 23:25-23:55'],
  ['23:25', '2026-03-17 00:00-00:30'],
  ['23:57', '2026-03-17 00:00-00:30'],
])('at %s, %s is suggested', (time, suggested) => {
  expect(write(freshOccurrence(at(`2026-03-16T${time}`)))).toBe(suggested);
});

test.each([
  ['09:00-09:01', '1 Minute'],
  ['09:00-09:30', '30 Minutes'],
  ['09:00-10:30', '01 Hour  30 Minutes'],
  ['09:00-21:01', '12 Hours  01 Minute'],
  ['23:30-00:00', '0 Minutes'],
])('%s lasts %s', (times, text) => {
  expect(durationText(minutesOf(read(`2026-03-16 ${times}`)))).toBe(text);
});

const noon = at('2026-03-16T12:00');

test.each([
  [oneTime, '2026-03-16 09:00-09:30', '2026-03-20', '2026-03-20 09:00-09:30'],
  [daily, '2026-03-17..2026-03-19 09:00-09:30', '2026-03-18', '2026-03-18..2026-03-19 09:00-09:30'],
  [daily, '2026-03-17..2026-03-19 09:00-09:30', '2026-03-20', '2026-03-20 09:00-09:30'],
  [oneTime, '2026-03-17 16:00-16:30', '2026-03-16', '2026-03-16 16:00-16:30'],
  [oneTime, '2026-03-17 09:00-09:30', '2026-03-16', '2026-03-16 12:05-12:35'],
  [daily, '2026-03-17..2026-03-18 09:00-17:00', '2026-03-16', '2026-03-16..2026-03-18 12:05-17:00'],
])('recurrence %i: %s from %s on is %s', (recurrence, given, day, expected) => {
  expect(write(pickStartDate(read(given), day, noon, recurrence))).toBe(expected);
});

test('a start that moves to midnight takes its end along', () => {
  const moved = pickStartDate(read('2026-03-18 10:00-10:30'), '2026-03-16', at('2026-03-16T23:30'), oneTime);
  expect(write(moved)).toBe('2026-03-17 00:00-00:30');
});

test.each([
  // Today's start can be moved back, too.
  [pickStartTime, '2026-03-16 15:00-16:00', '13:00', '2026-03-16 13:00-16:00', undefined],
  [pickStartTime, '2026-03-16 15:00-16:00', '16:30', '2026-03-16 16:30-17:00', undefined],
  [pickStartTime, '2026-03-16 14:00-14:30', '14:30', '2026-03-16 14:30-15:00', undefined],
  [pickStartTime, '2026-03-16 15:00-16:00', '12:00', '2026-03-16 15:00-16:00', /start time greater than current/],
  [pickStartTime, '2026-03-17 15:00-16:00', '08:00', '2026-03-17 08:00-16:00', undefined],
  [pickStartTime, '2026-03-17 15:00-16:00', '23:45', '2026-03-17 23:45-00:15', /end time greater than start/],
  [pickEndTime, '2026-03-17 15:00-16:00', '15:00', '2026-03-17 15:00-16:00', /end time greater than start/],
  [pickEndTime, '2026-03-16 09:00-16:00', '10:00', '2026-03-16 09:00-16:00', /end time greater than current/],
  [pickEndTime, '2026-03-16 15:00-16:00', '17:10', '2026-03-16 15:00-17:10', undefined],
])('%p in %s to %s gives %s', (pick, given, time, expected, told) => {
  const [picked, words] = pick(read(given), time, noon);
  expect(write(picked)).toBe(expected);
  if (told) expect(words).toMatch(told);
  else expect(words).toBeUndefined();
});

test('a day of the week falls on its dates up to the last day', () => {
  const twoWeeks = read('2026-03-16..2026-03-29 09:00-10:00 Monday,Sunday');
  expect(datesOn('Sunday', twoWeeks)).toEqual(['2026-03-22', '2026-03-29']);
  expect(singleDates(twoWeeks, weekly).map(write)).toEqual([
    '2026-03-16 09:00-10:00',
    '2026-03-23 09:00-10:00',
    '2026-03-22 09:00-10:00',
    '2026-03-29 09:00-10:00',
  ]);
  expect(singleDates(twoWeeks, daily).map(write)).toEqual(['2026-03-16..2026-03-29 09:00-10:00']);
});

test.each([
  [weekly, ['2026-03-16..2026-03-22 09:00-10:00 Wednesday'], ''],
  [
    weekly,
    ['2026-03-16..2026-03-17 09:00-10:00 Friday'],
    'Please select the valid day/s in between start date and end date.',
  ],
  [
    custom,
    ['2026-03-16 09:00-10:00 Monday', '2026-03-16 09:00-10:00'],
    'Please select the day/s for occurrence 2 in between start date and end date.',
  ],
  [oneTime, ['2026-03-16 23:45-00:15'], 'Please select end time greater than start time'],
])('recurrence %i of %j: %s', (recurrence, given, words) => {
  expect(faultOf(given.map(read), recurrence)).toBe(words);
});
