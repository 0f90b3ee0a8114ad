import { spokenDuration, spokenTime } from './spokenTask';

test.each([
  ['enter end time 5 pm', '17:00'],
  ['enter start time 12:05 am', '00:05'],
  ['enter start time 9:30am', '09:30'],
  ['enter start time 17', ''],
])('"%s" is %s', (command, time) => expect(spokenTime(command)).toBe(time));

test.each([
  ['enter duration 2 hours 30 minutes', '2.50'],
  ['enter duration 2.5 hours', '2.50'],
  ['enter duration 1 hour 6 minutes', '1.10'],
  ['enter duration three hours', '3.00'],
  ['enter duration 2 and a half hours', '2.50'],
  ['enter duration 45 minutes', '0.75'],
  ['enter duration half an hour', '0.50'],
  ['enter duration 5', '5.00'],
  ['enter duration please', ''],
])('"%s" is %s hours', (command, hours) => expect(spokenDuration(command)).toBe(hours));
