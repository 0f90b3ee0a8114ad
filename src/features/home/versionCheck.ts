import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { openStorePage } from '@/core/text/links';
import { showAlert } from '@/core/messages';
import { store } from '@/core/store';
import { appVersion, platformName } from '@/platform/device';

const { ApplicationMessages, STORAGE_KEYS } = AppConstants;
const isIos = platformName === 'iOS';

/** Compares number by number: 3.0.0 is newer than 2.9.10, and 2.0.10 than 2.0.9. */
export function isNewer(version: string, installed: string) {
  const [numbers, others] = [version, installed].map((text) => text.split('.').map((part) => parseInt(part, 10) || 0));
  for (let i = 0; i < Math.max(numbers.length, others.length); i++) {
    const difference = (numbers[i] ?? 0) - (others[i] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

/** Tells whether there is a newer version of the app, and offers it unless the user wants to hear no more of it. */
export async function checkMobileAppVersion() {
  const { LatestAndroidVersion, LatestIosVersion, ShouldForceUpdate } = store.getState().organization ?? {};
  const latest = isIos ? LatestIosVersion : LatestAndroidVersion;
  if (!latest || !isNewer(latest, appVersion)) return false;

  const refused = await readDevice(STORAGE_KEYS.DontShowVersion);
  const digits = latest.replaceAll('.', '');
  if (ShouldForceUpdate) offer();
  else if (refused !== digits) {
    offer("Don't Show", 'Cancel', () => void writeDevice(STORAGE_KEYS.DontShowVersion, digits));
  }
  return true;
}

const offer = (dontShow?: string, cancel?: string, onDontShow?: () => void) =>
  showAlert(
    'Quorvane',
    ApplicationMessages.updateApplication[isIos ? 'ios' : 'android'],
    'Update',
    dontShow,
    cancel,
    openStorePage,
    onDontShow,
  );
