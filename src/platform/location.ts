import * as Location from 'expo-location';
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';

export interface Position {
  latitude: number;
  longitude: number;
}

/** "approximate" is off by kilometres: who is at work would seem to be away. */
export type Permission = 'granted' | 'denied' | 'approximate';

/** Why the app may not know where the user is. */
export type Refusal = Exclude<Permission, 'granted'> | 'disabled' | 'trackingDenied';

/** Both systems also call it granted when the user allows an approximate position only. */
function read({ granted, android, ios }: Location.LocationPermissionResponse): Permission {
  if (!granted) return 'denied';
  return android?.accuracy === 'coarse' || ios?.accuracy === 'reduced' ? 'approximate' : 'granted';
}

/** Asks for the position alone, unless the answer is known. */
export const askForPosition = async () => read(await Location.requestForegroundPermissionsAsync());

/** Asks the user for all that telling the firm the position needs. */
export async function askForLocation(): Promise<'granted' | Refusal> {
  if (Platform.OS === 'ios') {
    const tracking = await getTrackingPermissionsAsync();
    if (!tracking.granted && !(await requestTrackingPermissionsAsync()).granted) return 'trackingDenied';
    if (!(await Location.hasServicesEnabledAsync())) return 'disabled';
  }
  return askForPosition();
}

/** Where the device is now, or why that is not known. */
export async function getPosition(
  timeLimit: number,
): Promise<Position | Exclude<Permission, 'granted'> | 'unavailable' | 'late'> {
  const permission = read(await Location.getForegroundPermissionsAsync());
  if (permission !== 'granted') return permission;
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<'late'>((resolve) => {
    timer = setTimeout(() => resolve('late'), timeLimit);
  });
  const found = Location.getCurrentPositionAsync({ mayShowUserSettingsDialog: false }).then(
    ({ coords: { latitude, longitude } }) => ({ latitude, longitude }),
    () => 'unavailable' as const,
  );
  return Promise.race([found, limit]).finally(() => clearTimeout(timer));
}

/** Where the device was some seconds ago, without another look. */
export async function getLastPosition(): Promise<Position | undefined> {
  const options = { maxAge: 15_000, requiredAccuracy: 200 };
  const known = await Location.getLastKnownPositionAsync(options).catch(() => null);
  return known ? { latitude: known.coords.latitude, longitude: known.coords.longitude } : undefined;
}
