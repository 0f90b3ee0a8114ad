import { failure } from '@/core/sending/result';

import { isMissing } from './isMissing';

/** Such as "62,000.50"; "62.000,50" could not be read again. */
export const isAmount = (text: string) => /^-?(?=[,.]*\d)[\d,]*(\.\d*)?$/.test(text.trim());

/** What the firm has sent for a cipher. Anything but an amount, or none, is a failure: it must not pass for 0. */
export function plainAmount(payload: unknown) {
  if (isMissing(payload)) return '';
  const text = String(payload).trim();
  if (!isAmount(text)) throw failure(0);
  return text;
}
