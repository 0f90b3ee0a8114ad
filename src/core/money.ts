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
