import { readMoment } from './readMoment';

const christmas = { 'Great Britain': '25/12/2026', Sweden: '2026-12-25', 'the USA': '12/25/2026' };
const writtenIn = (place: keyof typeof christmas) =>
  jest.spyOn(Date.prototype, 'toLocaleDateString').mockReturnValue(christmas[place]);

test.each<[text: string, day: string, inUSA?: string]>([
  ['05-Jan-2027', '2027-01-05'],
  ['5/1/27', '2027-01-05', '2027-05-01'],
  ['05-01-2027', '2027-01-05', '2027-05-01'],
  ['05012027', '2027-01-05', '2027-05-01'],
  ['5.1.2027', '2027-01-05'],
  ['2027/01/05', '2027-01-05'],
  ['25/12/2026', '2026-12-25'],
  ['12/25/2026', '2026-12-25'],
  ['Tuesday, January 5th, 2027', '2027-01-05'],
  ['1.6.80', '1980-06-01'],
  ['２０２７／１／５', '2027-01-05'],
  ['٢٠٢٧/٠١/٠٥', '2027-01-05'],
  ['5/1/2570', ''], // the year in Thailand
  ['31-Feb-2027', ''],
  ['05-Jan-9 feb 2027', ''],
  ['5 jan', ''],
  ['5 jan 1027', ''],
  ['5/1/12027', ''],
  ['soon', ''],
  ['', ''],
])('"%s" is the day "%s"', (text, day, inUSA = day) => {
  for (const place of ['Great Britain', 'Sweden'] as const) {
    writtenIn(place);
    expect(readMoment(text, 'date')).toBe(day);
  }
  writtenIn('the USA');
  expect(readMoment(text, 'date')).toBe(inUSA);
});

test.each([
  ['09:30 am', 'time', '09:30'],
  ['0930a', 'time', '09:30'],
  ['930', 'time', '09:30'],
  ['5.45 p.m.', 'time', '17:45'],
  ['17:45', 'time', '17:45'],
  ['１７：４５', 'time', '17:45'],
  ['12:00 AM', 'time', '00:00'],
  ['12:15', 'time', '12:15'],
  ['9', 'time', '09:00'],
  ['25:00', 'time', ''],
  ['9:75', 'time', ''],
  ['09:10:45 am', 'time', ''], // "10:45" was written over the minutes
  ['', 'time', ''],
  ['25-Dec-2026 09:30', 'datetime', '2026-12-25T09:30'],
  ['25.12.2026, 9.30 pm', 'datetime', '2026-12-25T21:30'],
  ['2026-12-25T09:30', 'datetime', '2026-12-25T09:30'],
  ['25-Dec-2026', 'datetime', ''],
  ['10.12', 'datetime', ''],
  ['', 'datetime', ''],
] as const)('"%s" as %s is "%s"', (text, mode, moment) => {
  expect(readMoment(text, mode)).toBe(moment);
});
