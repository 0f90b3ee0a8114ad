import { failure } from '@/core/sending/result';

import { withValue } from '../../cells';
import type { HRForm } from './hrForm';
import { ciphersOf, inputOf, payGroups } from './recordFields';
import { encryptAmount } from './services';

/** Puts the ciphers of the salaries into a form. The firm makes them, a new one only for an amount that has changed. */
export function createSealing(stored: HRForm) {
  /** With each cipher the amount that it stands for. */
  const ciphers = new Map(
    payGroups.flatMap((group) =>
      ciphersOf(group).map((cipher) => {
        const record = stored[group.record][0];
        return [cipher, { amount: String(record[inputOf(cipher)].value), cipher: record[cipher].value }] as const;
      }),
    ),
  );

  return async (form: HRForm): Promise<HRForm> => {
    const changed = { ctcDetails: form.ctcDetails[0], recommendationDetails: form.recommendationDetails[0] };
    for (const group of payGroups) {
      for (const name of ciphersOf(group)) {
        const typed = String(changed[group.record][inputOf(name)].value ?? '');
        const amount = /\d/.test(typed) ? typed : ''; // a point alone is none
        if (amount && ciphers.get(name)?.amount !== amount) {
          const { payload } = await encryptAmount(amount);
          if (typeof payload !== 'string' || !payload) throw failure(0);
          ciphers.set(name, { amount, cipher: payload });
        }
        const cipher = amount ? ciphers.get(name)!.cipher : '';
        changed[group.record] = withValue(changed[group.record], name, cipher);
      }
    }
    return { ...form, ctcDetails: [changed.ctcDetails], recommendationDetails: [changed.recommendationDetails] };
  };
}
