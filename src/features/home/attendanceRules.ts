import { calculateDistanceInMtrs } from '@/core/distance';
import type { Coordinates } from '@/core/types';
import type { Geofence } from '@/platform/geofences';

import type { AttendanceHistoryRow, WorkLocation } from './types';

/** The latest punch of the day, as far as the buttons and the questions go by it. */
export type LatestPunch = Pick<AttendanceHistoryRow, 'TransDescription' | 'AttendanceMode'>;

/** With the app, on whichever phone; card readers and others have modes of their own. */
export const isFromApp = ({ AttendanceMode }: LatestPunch) => /mobile|^geo$/i.test(AttendanceMode ?? '');

/** With a button, and not because of where the user was. */
export const isByHand = ({ AttendanceMode }: LatestPunch) => /mobile/i.test(AttendanceMode ?? '');

const isCalled =
  (words: RegExp) =>
  ({ TransDescription }: Pick<LatestPunch, 'TransDescription'>) =>
    words.test(TransDescription ?? '');
export const isCheckIn = isCalled(/reader in/i);
export const isCheckOut = isCalled(/reader out/i);

/**
 * Which buttons to show after this punch, or on a day without one; nothing when they stay as they are. Where punches
 * are not made by hand, only what was begun on the phone can be ended on it.
 */
export function buttonsFor(latest: LatestPunch | undefined, isManual: boolean, hasLocations: boolean) {
  if (isManual)
    return latest ? { checkIn: isCheckOut(latest), checkOut: isCheckIn(latest) } : { checkIn: true, checkOut: false };
  return latest && { checkIn: false, checkOut: isFromApp(latest) && isCheckIn(latest) && hasLocations };
}

/** Which punch to ask for where the user is now. */
export function promptFor(
  latest: LatestPunch | undefined,
  canPunchIn: boolean,
  canPunchOut: boolean,
  isManual: boolean,
) {
  if (!latest?.TransDescription?.trim()) return canPunchIn ? 'in' : undefined;
  if (isCheckOut(latest) && canPunchIn) return 'in';
  const isFromPhone = /^(mobile|geo)$/i.test(latest.AttendanceMode);
  return isCheckIn(latest) && canPunchOut && (isManual || isFromPhone) ? 'out' : undefined;
}

export const isTracked = ({ IsActive, IsLocationTrackingOn }: WorkLocation) => IsActive === 'Y' && IsLocationTrackingOn;

/** Positions are not exact enough for a smaller circle. */
const radiusOf = ({ Radius }: WorkLocation) => Math.max(200, Number(Radius) || 0);

export const geofenceOf = (location: WorkLocation): Geofence => ({
  identifier: `geofence_${location.LocationId}`,
  radius: radiusOf(location),
  latitude: Number(location.Latitude),
  longitude: Number(location.Longitude),
  extras: { ...location },
});

/** The first of these work locations that contains the position. */
export const findInside = (locations: WorkLocation[], { latitude, longitude }: Coordinates) =>
  locations.find(
    (one) => calculateDistanceInMtrs(Number(one.Latitude), Number(one.Longitude), latitude, longitude) <= radiusOf(one),
  );
