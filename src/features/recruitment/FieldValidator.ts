type Tests = Record<keyof typeof messages, (value: unknown) => boolean>;
/** Which rules a value has to keep; flags of any other name count for nothing. */
type Rules = Partial<Record<string, boolean>>;

/** The rules in the order in which they are applied. */
const messages = {
  Required: 'value is required',
  Email: 'email format is incorrect',
  USAZip: 'zip code format is incorrect',
  Zip: 'zip code format is incorrect',
  Numeric: 'only numbers are allowed',
  Decimal: 'value is incorrect',
  Currency: 'value is incorrect',
  CurrencyWithZeroAllowed: 'value is incorrect',
  RestrictSpecialCharacters: 'special character is not allowed',
  AllowOnlyCharacters: 'only characters allowed',
  CurrencyCode: 'currency format should be CurrencySymbol (CurrencyCode) e.g.$ (USD)',
  TimeFormat: 'Time format should be HH:MM AM/PM',
};

/** An empty value has no format to keep. */
const has = (format: RegExp) => (value: unknown) => value === undefined || value === '' || format.test(String(value));

const piece = "[a-z\\d!#$%&'*+/=?^_`{|}~-]+";
const label = '[a-z\\d](?:[a-z\\d-]*[a-z\\d])?';
const address = new RegExp(`${piece}(?:\\.${piece})*@(?:${label}\\.)+${label}`);

const tests: Tests = {
  /** The only one that tells the opposite: whether the value is missing. */
  Required: (value) => !String(value ?? '').trim() || String(value).includes('null'),
  Email: (value) => address.test(String(value ?? '')),
  USAZip: has(/^\d{5}(-\d{4})?$/),
  Zip: has(/^[1-9]\d{5}$/),
  Numeric: has(/^\d+$/),
  Decimal: has(/^(0|[1-9]\d*)(\.\d*[1-9])?$/),
  Currency: has(/^([1-9]+\d{0,2}(,\d{3})*|[1-9]\d*)(\.\d\d)?$/),
  CurrencyWithZeroAllowed: has(/^\d+(,\d{3})*(\.\d\d)?$/),
  RestrictSpecialCharacters: has(/^[A-Za-z\d\s]+$/),
  AllowOnlyCharacters: has(/^[A-Za-z\s]+$/),
  CurrencyCode: has(/\([A-Za-z]{3}\)$/),
  TimeFormat: has(/(0[1-9]|1[0-2]):[0-5]\d (AM|PM)/),
};

/** Says what is wrong with one value, if anything: the first rule that it breaks. */
export const FieldValidator = {
  ...tests,
  Validate(value: unknown, rules?: Rules) {
    const broken = (Object.keys(messages) as (keyof Tests)[]).find(
      (rule) => rules?.[rule] === true && tests[rule](value) === (rule === 'Required'),
    );
    return { isValid: !broken, validationMessage: broken ? messages[broken] : null };
  },
};
