import {
  amountToChange,
  amountToSend,
  exactTotal,
  formatAmountInput,
  formatAmountText,
  formatAmountValue,
  localAmount,
  product,
  removeFormat,
  share,
  toHundredths,
  total,
} from './money';

test.each([
  ['1234567.891', undefined, '1,234,567.89'],
  ['1,2345', undefined, '12,345'],
  ['1234.', undefined, '1,234.'],
  ['1.2.3', undefined, '1.2'],
  ['0123', undefined, '0,123'],
  ['999.9876', 3, '999.987'],
  [0, undefined, ''],
  ['0', undefined, '0'],
  ['', undefined, ''],
])('typing %j with %s decimals holds "%s"', (typed, decimals, text) => {
  expect(formatAmountInput(typed, decimals)).toBe(text);
});

test.each([
  ['1234.5', 2, '1,234.50'],
  ['1,234.5', 0, '1,235'],
  [1.005, 2, '1.01'], // 1.00 by the binary value
  [-1234567.005, 2, '-1,234,567.01'],
  [5.5e-17, 2, '0.00'],
  [0, 2, '0.00'],
  [0, 0, ''],
  ['0', 0, '0'],
  ['', 2, '0.00'],
  ['', undefined, ''],
  [null, 2, '0.00'],
  ['none', 2, '0.00'],
])('%j with %s decimals is shown as "%s"', (value, decimals, text) => {
  expect(formatAmountValue(value, decimals)).toBe(text);
});

test('sums and texts of amounts are exact', () => {
  expect(total(['0.1', 0.2, '1,000.05', '', null, '.'])).toBe(1000.35);
  expect(total(Array(10).fill(1.1))).toBe(11);
  expect([toHundredths('1.005'), toHundredths(8.2)]).toEqual([101, 820]);
  expect(formatAmountText(1234.5)).toBe('1,234.50');
  expect([removeFormat('1,234.50 INR'), removeFormat('.'), removeFormat(null)]).toEqual([1234.5, 0, 0]);
});

test.each([
  ['100', 1.15, 115],
  ['1,000.00', 83.456, 83456],
  ['1,000', 0.0123456, 12.34],
  ['0.07', 100, 7],
  [-1.005, 1, -1],
  ['950.50', 1.5e-7, 0],
  [1e21, 0.01, 1e19],
  ['', 1.15, 0],
])('%j at a rate of %j is %j', (amount, rate, expected) => {
  expect(product(amount, rate)).toBe(expected);
});

test('amounts to send, and shares', () => {
  expect(['950.5', '1,234,567.1', 1.005, '', null].map(amountToSend)).toEqual([
    '950.50',
    '1234567.10',
    '1.01',
    '0.00',
    '0.00',
  ]);
  expect([share('1,000', 60), share(100.02, '33'), share(0.1, 30)]).toEqual([600, 33.0066, 0.03]);
});

test('amounts to change have decimals only where there are any', () => {
  expect([1500.6, '1,500.00', 0, '0.00', null].map(amountToChange)).toEqual(['1,500.60', '1,500', '', '', '']);
});

test('a total keeps all decimals of its amounts', () => {
  expect(exactTotal(['1,500,000', '12.345', 0.1, 0.2, ''])).toBe(1500012.645);
  expect(localAmount('1500012.5')).toBe('1,500,012.5');
});
