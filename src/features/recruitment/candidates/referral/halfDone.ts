import { readDevice, writeDevice } from '@/core/deviceStore';
import { store } from '@/core/store';

/** A friend who is referred, or about to be, and whom the firm does not have among its candidates yet. */
export interface HalfDone {
  /** The candidate was sent, and nobody knows whether it has arrived. */
  isUnsure?: boolean;
}

/** It waits under its owner, also after a sign-out: only this device knows what is missing. */
const place = () => `HalfReferrals/${store.getState().lastUser}`;
const read = async () => (await readDevice<Record<string, HalfDone>>(place())) ?? {};

export const readHalfDone = async (email: string) => (await read())[email.toLowerCase()] as HalfDone | undefined;

/** Left out, nothing is missing any more. */
export async function keepHalfDone(email: string, halfDone?: HalfDone) {
  const { [email.toLowerCase()]: _, ...others } = await read();
  await writeDevice(place(), halfDone ? { ...others, [email.toLowerCase()]: halfDone } : others);
}
