import Constants from 'expo-constants';

/** Only a device that is touched can be a tablet: a large window on a desk shows the app at a phone's size. */
export const isTablet =
  !!globalThis.matchMedia?.('(pointer: coarse)').matches &&
  Math.min(globalThis.innerWidth, globalThis.innerHeight) >= 600;

/** Where a rule names a platform, the page follows the rule for Android, so that it shows all that a phone does. */
export const platformName: 'iOS' | 'Android' = 'Android';

const [, browser, version] = /(Firefox|Edg|Chrome|Safari)\/([\d.]+)/.exec(globalThis.navigator?.userAgent ?? '') ?? [];

export const brand = browser ?? 'Browser';
export const appVersion = Constants.expoConfig?.version ?? '';
export const systemVersion = version ?? '';

/** The same for as long as this browser keeps the page's data. */
export function getDeviceId() {
  const kept = localStorage.getItem('device-id');
  if (kept) return kept;
  // A page that came over http has no `randomUUID`.
  const created = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0'));
  localStorage.setItem('device-id', created.join(''));
  return created.join('');
}
