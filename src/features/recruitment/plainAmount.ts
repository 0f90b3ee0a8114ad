import { failure } from '@/core/sending/result';

import { isMissing } from './isMissing';

/** What the firm has sent for a cipher. Anything but an amount, or none, is a failure: it must not pass for 0. */
export function plainAmount(payload: unknown) {
  if (isMissing(payload)) return '';
  const text = String(payload).trim();
  if (!/^-?(?=[,.]*\d)[\d,]*(\.\d*)?$/.test(text)) throw failure(0);
  return text;
}
