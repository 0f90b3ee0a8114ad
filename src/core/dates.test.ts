/*
 * Checks how dates are read, shown and compared, and how clock times move between named zones. The
 * expectations must hold whatever zone the device is in, so inputs are either built from local
 * parts or carry a day and time that the chosen zone keeps. Nearly all reading passes through
 * `readDate`, whose result the other functions format or shift.
 */
import { dayOf, formatDate, fromZone, inZone, now, readDate, type Zone } from './dates';

const lateEvening = new Date(2024, 2, 5, 23, 30); // in the device's zone, whichever that is

// A format without hours, minutes or seconds lets a device date at midnight be read as written:
// "2024-03-05T00:00:00+14:00" stays 5 March, though on a device set to UTC that moment falls on 4
// March.
test.each<[unknown, string, Zone, string]>([
  // A text without a zone keeps its day and time
  ['2024-03-05', 'DD-MMM-YYYY', 'device', '05-Mar-2024'],
  ['2024-03-05', 'DD-MMM-YYYY', 'UTC', '05-Mar-2024'],
  ['2024-03-05T23:30:00', 'YYYY-MM-DD HH:mm:ss', 'device', '2024-03-05 23:30:00'],
  ['2024-03-05T00:10:00.1234567', 'h:mm A', 'UTC', '12:10 AM'],
  // One with a zone is turned into the zone asked for, or stands as written
  ['2024-03-05T23:30:00+05:30', 'DD MMM YYYY, hh:mm a', 'UTC', '05 Mar 2024, 06:00 pm'],
  ['2024-03-05T00:00:00+05:30', 'DD MMMM YY', 'written', '05 March 24'],
  ['2024-03-05T23:30:00.1234567Z', 'HH:mm', 'written', '23:30'],
  [lateEvening.toISOString(), 'Do MMM YYYY', 'device', '5th Mar 2024'],
  [lateEvening, 'ddd, DD-MMM-YYYY HH:mm', 'device', 'Tue, 05-Mar-2024 23:30'],
  [lateEvening.getTime(), 'MM/DD/YYYY 00:00:00', 'device', '03/05/2024 00:00:00'],
  // But a day that comes as midnight is the same everywhere
  ['2024-03-05T00:00:00+14:00', 'DD-MMM-YYYY', 'device', '05-Mar-2024'],
  ['2024-03-05T00:00:00.000Z', 'DD-MMM-YYYY', 'device', '05-Mar-2024'],
  // The app's own forms
  ['05-Mar-2024', 'YYYY-MM-DD', 'device', '2024-03-05'],
  ['05-Mar-2024 14:05', 'YYYY-MM-DD HH:mm', 'UTC', '2024-03-05 14:05'],
  ['03/05/2024 00:00:00', 'YYYY-MMM-DD', 'device', '2024-Mar-05'],
  // No date
  [undefined, 'YYYY', 'device', ''],
  [null, 'YYYY', 'UTC', ''],
  ['', 'YYYY', 'device', ''],
  ['DD-MMM-YYYY', 'YYYY', 'device', ''],
])('%s as %s (%s) is %s', (value, format, zone, text) => {
  expect(formatDate(value as string, format, zone)).toBe(text);
});

// Text and format are reduced to words before parsing, so "2:30pm" matches "HH:mm A"; the trailing
// "a" turns "HH" into "hh", which gives 14:30.
test.each([
  ['1 JUNE 2024', 'DD MMMM YYYY', '2024-06-01 00:00'],
  ['1/6/2024', 'DD/MM/YYYY', '2024-06-01 00:00'],
  ['06/2024', 'MM/YYYY', '2024-06-01 00:00'],
  ['05-Mar-2024 2:30pm', 'DD-MMM-YYYY HH:mm A', '2024-03-05 14:30'],
  ['05-Mar-2024 12:05 AM', 'DD-MMM-YYYY hh:mm a', '2024-03-05 00:05'],
  ['31-Feb-2024', 'DD-MMM-YYYY', 'Invalid Date'],
  ['05-Mar', 'DD-MMM-YYYY', 'Invalid Date'],
  ['soon', 'DD-MMM-YYYY', 'Invalid Date'],
])('"%s" read as %s is %s', (text, format, date) => {
  expect(readDate(text, 'device', format).format('YYYY-MM-DD HH:mm')).toBe(date);
});

test('days are compared without their time, each in its own zone', () => {
  expect(dayOf(lateEvening, 'device')).toBe(dayOf('2024-03-05T01:00:00Z', 'UTC'));
  // Compares 20240331 with 20240401, so the order holds across the end of a month.
  expect(dayOf('2024-03-31', 'device')).toBeLessThan(dayOf('01-Apr-2024', 'device'));
  expect(dayOf(null, 'device')).toBeNaN();
});

test('the clock can be set', () => {
  jest.useFakeTimers({ now: lateEvening });
  expect(now().format('YYYY-MM-DD HH:mm')).toBe('2024-03-05 23:30');
  // Without this, later tests would run on the faked clock.
  jest.useRealTimers();
});

test.each([
  ['2026-03-17T10:00', 'Asia/Calcutta', '2026-03-17T04:30:00Z'],
  // The clocks of New York change on 8 March and 1 November, at two.
  ['2026-03-07T19:30', 'America/New_York', '2026-03-08T00:30:00Z'],
  ['2026-03-08T00:00', 'America/New_York', '2026-03-08T05:00:00Z'],
  ['2026-03-08T03:30', 'America/New_York', '2026-03-08T07:30:00Z'],
  ['2026-11-01T12:00', 'America/New_York', '2026-11-01T17:00:00Z'],
])('the clocks show %s in %s at %s', (written, zone, utc) => {
  // The offset is looked up twice: 03:30 on 8 March is first taken as five hours behind, giving
  // 08:30Z, where New York is already four behind, hence 07:30Z.
  expect(fromZone(written, zone).toISOString()).toBe(utc.replace('Z', '.000Z'));
  expect(inZone(readDate(utc, 'device'), zone).format('YYYY-MM-DDTHH:mm')).toBe(written);
});

// Without a usable zone no offset is found, so both directions fall back to the device's.
test.each(['Somewhere/Else', '', null])('with the zone %s the device keeps its own', (zone) => {
  expect(fromZone('2026-03-17T10:00', zone).format('HH:mm')).toBe('10:00');
  expect(inZone(readDate('2026-03-17T10:00', 'device'), zone).format('HH:mm')).toBe('10:00');
});
