import { getNumber, parseDateFromString } from './speech';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 1, 28, 9) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['apply leave from 1st june to 3rd june', '01-Jun-2024', '03-Jun-2024'],
  ['apply leave from 30th october to 2 may', '30-Oct-2024', '02-May-2025'],
  ['apply leave from 30th december 2025 to 2nd january', '30-Dec-2025', '02-Jan-2026'],
  ['i want to apply leave from first june to twenty-third august', '01-Jun-2024', '23-Aug-2024'],
  ['apply leave from monday the 30th of december to 2nd january 2025', '30-Dec-2024', '02-Jan-2025'],
  ['apply work from home from 2nd june to 5th june', '02-Jun-2024', '05-Jun-2024'],
  ['apply leave from 1st june to 31st june', '01-Jun-2024', 'Invalid date'],
  ['apply leave from 31st june to 2nd july', 'Invalid date', '02-Jul-2024'],
  [
    'apply leave from 11 january to 14 january because i have to attend a wedding on 12 january',
    '11-Jan-2024',
    '14-Jan-2024',
  ],
  ['apply leave because i have to attend a wedding from 11 june to 12 june', '11-Jun-2024', '12-Jun-2024'],
  ['apply leave from 4 june to 5 june for a court date on 12 june', '04-Jun-2024', '05-Jun-2024'],
  ['apply leave for 3 days', '28-Feb-2024', '01-Mar-2024'],
  ['apply leave for 3 days from 5 june', '05-Jun-2024', '07-Jun-2024'],
  ['apply leave from monday the third of june for two days', '03-Jun-2024', '04-Jun-2024'],
  ['apply leave for 3 days from 5 june because i have to attend a wedding on 7 june', '05-Jun-2024', '07-Jun-2024'],
  ['apply leave for 3 days from friday 7 june to tuesday 11 june', '07-Jun-2024', '11-Jun-2024'],
  ['apply leave for 3 days because i have to attend a wedding on 1 march', '28-Feb-2024', '01-Mar-2024'],
  ['apply leave for 3 days from tomorrow', 'Invalid date', 'Invalid date'],
  ['apply leave for 3 days from today', '28-Feb-2024', '01-Mar-2024'],
  ['apply leave for three days', '28-Feb-2024', '01-Mar-2024'],
  ['apply leave for fourteen days', '28-Feb-2024', '12-Mar-2024'],
  ['apply leave for ten days', '28-Feb-2024', '08-Mar-2024'],
  ['apply leave for twenty-one days', '28-Feb-2024', '19-Mar-2024'],
  ['apply leave for a day', '28-Feb-2024', '29-Feb-2024'],
  ['apply work from home from 13 days', '28-Feb-2024', '11-Mar-2024'],
  ['apply leave for some days', '28-Feb-2024', 'Invalid date'],
  ['enter attendance date 31st august', 'DD-MMM-YYYY', 'DD-MMM-YYYY'],
  ['enter reason i am not well', 'DD-MMM-YYYY', 'DD-MMM-YYYY'],
])('"%s" means %s to %s', (sentence, fromDate, toDate) => {
  expect(parseDateFromString(sentence)).toEqual({ fromDate, toDate });
});

test.each([
  ['2026-12-28', '2nd january', '5th january', '02-Jan-2027', '05-Jan-2027'],
  ['2026-12-28', '6th april', '9th april', '06-Apr-2027', '09-Apr-2027'],
  ['2026-12-28', '1st october', '3rd october', '01-Oct-2026', '03-Oct-2026'],
  ['2027-01-04', '30th december', '2nd january', '30-Dec-2026', '02-Jan-2027'],
])('on %s, from %s to %s means %s to %s', (today, from, to, fromDate, toDate) => {
  jest.setSystemTime(new Date(`${today}T10:00:00`));
  expect(parseDateFromString(`apply leave from ${from} to ${to}`)).toEqual({ fromDate, toDate });
});

test.each([
  ['enter attendance date 31st august', '31-Aug-2024'],
  ['enter attendance date', undefined],
  ['from 1st june to 3rd june', { fromDate: '01-Jun-2024', toDate: '03-Jun-2024' }],
])('"%s" asked for one date', (sentence, date) => {
  expect(parseDateFromString(sentence, true)).toEqual(date);
});

test.each([
  ['seventeen', 7],
  ['someone', 1],
  ['Take 12', 12],
  ['nine to five', 5],
  ['ten', NaN],
])('"%s" holds the number %d', (text, number) => {
  expect(getNumber(text)).toBe(number);
});
