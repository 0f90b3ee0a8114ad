import { exactTotal } from '@/core/money';

import { isMissing } from '../../isMissing';
import { plainAmount } from '../../plainAmount';
import { decrypt } from './services';
import type { HiringApprovalDetails } from './types';

/** The ciphers of an offer. */
export type AmountField =
  | 'CurrentFixctc'
  | 'CurrentVariablectc'
  | 'ExpectedFixctc'
  | 'ExpectedVariablectc'
  | 'FixedNegotiatedCTC'
  | 'NegotiatedVariable'
  | 'recommendedFixCTC'
  | 'recommendedVariableCTC';

/** Plain texts; empty where the firm has none, and missing as long as they could not be read. */
export type Amounts = Partial<Record<AmountField, string>>;

/** The total of a fixed and a variable amount; none counts as 0. */
export const calculateTotal = (fixed: string | undefined, variable: string | undefined) =>
  exactTotal([fixed, variable]);

const signs: Record<string, string> = { Rupees: '₹', INR: '₹', Rs: '₹', Dollar: '$', USD: '$' };

/** The sign of a currency; none for one whose name is not listed exactly so. */
export const currencySign = (name: string | null | undefined) =>
  name && Object.hasOwn(signs, name) ? signs[name] : '';

/** Reads amounts, each of them once. */
export function createAmountReader() {
  const known = new Map<string, string>();

  async function read(cipher: string | null | undefined) {
    if (isMissing(cipher)) return '';
    if (!known.has(cipher!)) known.set(cipher!, plainAmount((await decrypt(cipher!)).payload));
    return known.get(cipher!)!;
  }

  /** Those that could be read, and why others could not. */
  return async (record: HiringApprovalDetails, fields: readonly AmountField[]) => {
    const answers = await Promise.allSettled(fields.map((field) => read(record[field])));
    const amounts: Amounts = {};
    answers.forEach((answer, i) => {
      if (answer.status === 'fulfilled') amounts[fields[i]] = answer.value;
    });
    const failed = answers.find((answer) => answer.status === 'rejected');
    return { amounts, failure: failed?.reason };
  };
}
