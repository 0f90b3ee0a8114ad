import { platformName } from '@/platform/device';
import { openLink } from '@/platform/links';

import AppConstants from '../AppConstants';
import { log } from '../log';

/** Web, mail and phone links and the two stores. Links come from other people: one that runs a script is refused. */
const allowed = /^(https?|mailto|tel|market|itms-apps):/i;

/** Opens the link in the app that the device has for it; rejects, without a value, when that fails. */
export async function openURL(url: string): Promise<void> {
  try {
    const link = url.trim();
    if (!allowed.test(link)) throw new Error('No link of a kind that is opened');
    await openLink(link);
  } catch (error) {
    log('Error in opening link: ', error);
    return Promise.reject();
  }
}

/** Where the phone's store has the app. */
export const openStorePage = () =>
  openURL(platformName === 'iOS' ? AppConstants.AppStoreURL : AppConstants.PlayStoreURL).catch(() => {});
