import { FieldValidator } from './FieldValidator';

test.each([
  ['', undefined, null],
  ['', { Required: false }, null],
  [' \u00a0\ufeff', { Required: true }, 'value is required'],
  [null, { Required: true }, 'value is required'],
  [undefined, { Required: true }, 'value is required'],
  ['annulled', { Required: true }, 'value is required'],
  [0, { Required: true }, null],
  ['Null', { Required: true }, null],
  // the first broken rule is told, whatever the order of the flags
  ['', { Numeric: true, Required: true }, 'value is required'],
  ['12a', { Required: true, Numeric: true }, 'only numbers are allowed'],
  ['abc', { TimeFormat: true, Numeric: true }, 'only numbers are allowed'],
  ['', { Email: true }, 'email format is incorrect'],
  ['', { USAZip: true }, null],
  [null, { Numeric: true }, 'only numbers are allowed'],
  [null, { AllowOnlyCharacters: true }, null],
  ['x', { Unknown: true }, null],
])('%j with %j: %s', (value, rules, message) => {
  expect(FieldValidator.Validate(value, rules)).toEqual({ isValid: !message, validationMessage: message });
});

test.each([
  [
    'Email',
    ['n.alder@quorvane.example', 'Noor@mail.example'],
    ['n@localhost', 'N@mail.example', 'n@Mail.example', 'n@-a.example'],
  ],
  ['USAZip', ['12345', '12345-6789'], ['1234']],
  ['Zip', ['123456'], ['012345']],
  ['Decimal', ['10', '0.05', '1.505'], ['1.50', '1.0', '01', '.5', '1.', '1x5', '-1']],
  ['Currency', ['1,234.50', '1234', '12,345,678', '1234,567'], ['0', '0.50', '01', '1,23', '1.5']],
  ['CurrencyWithZeroAllowed', ['0', '0.50', '007', '12345,678.90'], [',123', '1,23', '1.5']],
  ['RestrictSpecialCharacters', ['Level 2'], ['Level-2']],
  ['CurrencyCode', ['$ (USD)', 'Rupee (inr)'], ['USD', '$ (USD) ']],
  [
    'TimeFormat',
    ['09:30 AM', 'Start 12:05 PM', '111:30 AM'],
    ['9:30 AM', '09:30AM', '09:30 am', '13:00 PM', '00:30 AM'],
  ],
] as const)('%s', (rule, right, wrong) => {
  expect(right.filter((value) => !FieldValidator[rule](value))).toEqual([]);
  expect(wrong.filter((value) => FieldValidator[rule](value))).toEqual([]);
});
