/**
 * Amounts and hours are reckoned in whole hundredths: `total([0.1, 0.2])` is 0.3, which a plain sum misses. Outside they
 * are texts with commas.
 */
type Amount = string | number | null | undefined;

/** The value times ten to the power given, without the error that a multiplication brings. */
function shifted(value: number, places: number) {
  const [digits, power = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(power) + places}`);
}

/** The nearest number with that many decimals, halves away from zero. */
const rounded = (value: number, decimals: number) =>
  shifted(Math.sign(value) * Math.round(shifted(Math.abs(value), decimals)), -decimals);

const withCommas = (whole: string) => whole.replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** The number of an amount's text; 0 when there is none. */
export const removeFormat = (value: Amount) => parseFloat(String(value ?? '').replaceAll(',', '')) || 0;

export const toHundredths = (value: Amount) => shifted(rounded(removeFormat(value), 2), 2);

export const total = (values: Amount[]) => values.reduce<number>((sum, value) => sum + toHundredths(value), 0) / 100;

/** The sum with all decimals that the amounts have, where hundredths are not enough. */
export function exactTotal(values: Amount[]) {
  const parts = values.map(decimal);
  const places = Math.max(0, ...parts.map((part) => part.places));
  const sum = parts.reduce(
    (total, part) => total + part.digits * BigInt(10) ** BigInt(places - part.places),
    BigInt(0),
  );
  return Number(`${sum}e-${places}`);
}

/** An amount as the device groups its digits, with the decimals that it has. */
export const localAmount = (value: Amount) =>
  removeFormat(value).toLocaleString(undefined, { maximumFractionDigits: 10 });

/** Whether the device has "1,5" for 1.5. People type "2.300,75" there. */
export const hasDecimalComma = () => localAmount(1.5).includes(',');

/** An amount as it is typed: commas are set, further decimals dropped, a point at the end stays. */
export function formatAmountInput(value: Amount, decimals = 2) {
  if (!value) return '';
  const [whole, fraction] = String(value).split('.');
  return withCommas(whole.replaceAll(',', '')) + (fraction === undefined ? '' : `.${fraction.slice(0, decimals)}`);
}

/** An amount as it is shown, with exactly that many decimals. */
export function formatAmountValue(value: Amount, decimals = 0) {
  const amount = parseFloat(String(value ?? '').replaceAll(',', ''));
  if (value === 0 || Number.isNaN(amount)) return decimals > 0 ? '0.00' : '';
  const [whole, fraction] = rounded(amount, decimals).toFixed(decimals).split('.');
  return withCommas(whole) + (fraction ? `.${fraction}` : '');
}

export const formatAmountText = (value: Amount) => formatAmountValue(value, 2);

/** An amount as the services take it: "950.50", and "0.00" when there is none. */
export const amountToSend = (value: Amount) => (toHundredths(value) / 100).toFixed(2);

/** The amount at a rate, exactly, cut to whole hundredths: 100 at 1.15 is 115, where a plain product gives 114.99. */
export function product(amount: Amount, rate: Amount) {
  const [one, other] = [decimal(amount), decimal(rate)];
  const places = one.places + other.places - 2;
  const digits = one.digits * other.digits;
  const ten = BigInt(10);
  return Number(places > 0 ? digits / ten ** BigInt(places) : digits * ten ** BigInt(-places)) / 100;
}

/** A number as the whole one that its digits make, and how many of them stand behind the point. */
function decimal(value: Amount) {
  const [number, power = '0'] = String(removeFormat(value)).split('e');
  const [whole, fraction = ''] = number.split('.');
  return { digits: BigInt(whole + fraction), places: fraction.length - Number(power) };
}

/** So many per cent of an amount, not rounded: 33 % of 100.02 is 33.0066. Compare shares by `toHundredths`. */
export const share = (amount: Amount, percentage: Amount) =>
  (toHundredths(amount) * toHundredths(percentage)) / 1_000_000;

/** An amount as it stands in a field to be changed: with decimals only where there are any, and nothing for 0. */
export const amountToChange = (value: Amount) => {
  const hundredths = toHundredths(value);
  return hundredths ? formatAmountValue(value, hundredths % 100 ? 2 : 0) : '';
};
