import { createHash, randomBytes } from 'node:crypto';

import { main, refuse } from './kit';
import type { Person } from './people';
import type { Firm } from './state';

const maskOf = (start: Buffer) => createHash('sha256').update('practice').update(start).digest();
const masked = (text: Buffer, start: Buffer) => text.map((byte, i) => byte ^ maskOf(start)[i]);

/** An amount as cipher text of 32 letters. It always holds signs that mean something in an address. */
export function seal(amount: number | string): string {
  const start = randomBytes(8);
  const text = Buffer.from(String(amount).padEnd(16).slice(0, 16));
  const cipher = Buffer.concat([start, masked(text, start)]).toString('base64');
  return cipher.includes('/') && cipher.includes('+') ? cipher : seal(amount);
}

/** The amount of a cipher; none when it holds no amount. */
function opened(cipher: string) {
  const bytes = Buffer.from(cipher, 'base64');
  const text = Buffer.from(masked(bytes.subarray(8), bytes.subarray(0, 8)))
    .toString('latin1')
    .trim();
  return /^([\d.,]+|null)$/.test(text) ? text : '';
}

/** Whether somebody may read the amount of a cipher: each area that keeps such amounts adds its own. */
export const mayOpen: ((firm: Firm, me: Person, cipher: string) => boolean)[] = [];

main.as('node').get('recruitment/encrypt/:amount{.+}', ({ params }) => {
  if (!/^[\d.,]{1,16}$/.test(params.amount)) return refuse(400, 'This is not an amount.');
  return seal(params.amount);
});

main.as('main', 'node').get('recruitment/decrypt/:cipher{.+}', ({ firm, me, params }) => {
  const amount = opened(params.cipher);
  if (amount && !mayOpen.some((may) => may(firm, me, params.cipher))) {
    return refuse(403, 'You are not allowed to see this amount.');
  }
  return amount;
});
