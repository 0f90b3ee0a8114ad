import * as Location from 'expo-location';
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';

export interface Position {
  latitude: number;
  longitude: number;
}

/** Why the app may not know where the user is. */
export type Refusal = 'denied' | 'disabled' | 'trackingDenied';

/** Asks the user, unless the answer is known. */
export async function askForLocation(): Promise<'granted' | Refusal> {
  if (Platform.OS === 'ios') {
    const tracking = await getTrackingPermissionsAsync();
    if (!tracking.granted && !(await requestTrackingPermissionsAsync()).granted) return 'trackingDenied';
    if (!(await Location.hasServicesEnabledAsync())) return 'disabled';
  }
  const { granted } = await Location.requestForegroundPermissionsAsync();
  return granted ? 'granted' : 'denied';
}

/** Where the device is now, or why that is not known. */
export async function getPosition(timeLimit: number): Promise<Position | 'denied' | 'unavailable' | 'late'> {
  if (!(await Location.getForegroundPermissionsAsync()).granted) return 'denied';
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
