import * as format from './format';
import * as messages from '../messages';

const { formatDuration, getFileIcon, isValidEmail, paginateArray, prefixZero, randomString } = format;

const alert = jest.spyOn(messages, 'showAlert').mockImplementation(() => {});
beforeEach(() => alert.mockClear());

const refused = 'Please enter valid duration ';
test.each([
  ['', '', ''],
  ['.', '00.', ''],
  ['x', 'x', refused],
  ['7', '7', ''],
  ['24', '24', ''],
  ['25', '02.5', ''],
  ['5.', '05.', ''],
  ['123', '12.3', ''],
  ['1.5', '1.5', ''],
  ['12.', '12.', ''],
  ['12x', '12x', refused],
  ['305', '03.05', ''],
  ['240', '24.0', ''],
  ['245', '24.5', refused],
  ['12.5', '12.5', ''],
  ['12.50', '12.50', ''],
  ['25.00', '25.00', 'Invalid duration: 25'],
  ['24.01', '24.01', refused],
  ['00.00', '00.00', refused],
])('typing the duration "%s" holds "%s"', (typed, held, complaint) => {
  expect(formatDuration(typed)).toBe(held);
  expect(alert.mock.calls).toEqual(complaint ? [['Quorvane', complaint, 'Ok']] : []);
});

test.each([
  ['jane.doe@mail.firm.com', true],
  ['jane-doe@firm.in', true],
  ['jane..doe@firm.com', false],
  ['jane@firm', false],
  ['jane@firm.info', false],
  ['jane@mail-com', false],
  ['jane doe@firm.com', false],
  ['a'.repeat(200000), false],
])('%.30s is an address: %s', (text, valid) => {
  expect(isValidEmail(text)).toBe(valid);
});

test.each([
  ['Report.PDF', 'file-pdf'],
  ['clip.final.webm', 'file-audio'],
  ['pay.xlsx', 'file-excel'],
  ['pdf', 'file-alt'],
])('%s has the icon %s', (name, icon) => {
  expect(getFileIcon(name)).toBe(icon);
});

test('a list is cut into pages', () => {
  const list = Array.from({ length: 25 }, (_, i) => i);
  expect(paginateArray(list, '3')).toEqual({
    currentPage: 3,
    perPage: 10,
    total: 25,
    totalPages: 3,
    data: [20, 21, 22, 23, 24],
  });
  expect(() => paginateArray('text' as never)).toThrow('Expect array and got string');
});

test.each([
  [100, [0, 20, 40, 60, 80, 100, 120]],
  [35, [0, 9, 18, 27, 36]],
  [12, [0, 20]],
  [5, [0, 5]],
  [4, []],
])('an axis up to %d', (max, ticks) => {
  expect.assertions(1);
  format.calculateXAxisValues(max, (values) => expect(values).toEqual(ticks));
});

test('small texts', () => {
  expect([7, 12, '9.5', 0, '', null].map(prefixZero)).toEqual(['07', '12', '09', '00', '00', '00']);
  expect([90, 0, 'none'].map(format.formatTimeInput)).toEqual(['1.50', '0.00', 'none']);
  expect([3725, 86400 + 75.9, Infinity].map(format.formatToDateTime)).toEqual([
    '1970-01-01T01:02:05.000Z',
    '1970-01-01T00:01:15.000Z',
    '1970-01-01T00:00:00.000Z',
  ]);
  expect(format.ConvertToISODateString(new Date(2024, 2, 5, 23, 59))).toBe('2024-03-05');
  expect(format.ConvertToISODateString(null, 'Start Date')).toBe('Start Date');
  expect(format.ConvertToLocalTimeZoneDateString('2024-03-05T23:30:00Z')).toBe('2024-03-05');
  expect(format.getCamelCase('approved')).toBe('Approved');
  expect([format.containsAll([], []), format.containsAll([1, 2], [2, 1]), format.containsAll([1], [2])]).toEqual([
    true,
    true,
    false,
  ]);
});

test('random texts are drawn from the sets asked for', () => {
  expect(randomString(2000, 'a#')).toMatch(/^(?=.*[a-z])(?=.*\d)[a-z\d]{2000}$/);
  expect(new Set(randomString(5000, '!')).size).toBe(32);
  expect(format.getRandomId()).toMatch(/^[A-Za-z]{5}$/);
  expect(format.getRandomColor()).toMatch(/^rgb\(\d+ ,\d+,\d+\)$/);
});
