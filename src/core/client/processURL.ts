import { isOnline } from '@/platform/network';

import { bases } from '../AppConstants';
import { log } from '../log';
import { showFlashMessage } from '../messages';
import { offlineWords } from '../sending/result';
import { store } from '../store';

/** A service of the firm. */
export type Base = keyof typeof bases;

/** The service that an address begins with; none when the address was given in full. */
export const baseOf = (url: string) => (Object.keys(bases) as Base[]).find((base) => url.startsWith(bases[base]));

/** The address at the signed-in firm. Refuses without a value when the device is offline, after telling the user. */
export async function processURL(url: string): Promise<string> {
  if (!(await new Promise(isInternetAvailable))) {
    showFlashMessage(offlineWords);
    throw undefined;
  }
  return addressOf(url);
}

/** The same, also while the device is offline. */
export function addressOf(url: string) {
  const { organization } = store.getState();
  const base = baseOf(url);
  if (!organization || !base) return url;
  const host = organization[base === 'SurveyUrl' ? 'SurveyURL' : base];
  return (host ?? '') + url.slice(bases[base].length);
}

export async function isInternetAvailable(callback: (isAvailable: boolean) => void) {
  const isAvailable = await isOnline().catch((error) => {
    log('Could not read the network state', error);
    return false;
  });
  callback(isAvailable);
}
