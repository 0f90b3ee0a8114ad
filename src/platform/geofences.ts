import * as Location from 'expo-location';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';

import { getFences, keepFences, reportFence, type Geofence } from './fences';

export { onGeofence, onGeofenceWhileAway, type Geofence, type GeofenceEvent } from './fences';

const task = 'geofences';

/** Neither system watches more. */
const most = Platform.OS === 'ios' ? 20 : 100;

defineTask<{ eventType: Location.GeofencingEventType; region: Location.LocationRegion }>(task, async ({ data }) => {
  const { identifier } = data?.region ?? {};
  if (identifier) await reportFence(identifier, data.eventType === Location.GeofencingEventType.Enter);
});

/**
 * Takes these for the only ones. `startGeofencing` puts them in the place of those that are watched, which only stops
 * when there are none: the user may close the app in between.
 */
export async function setGeofences(fences: Geofence[]) {
  await keepFences(fences);
  if (fences.length) return;
  // Android rejects the question until the user has allowed to be watched.
  const isWatching = await Location.hasStartedGeofencingAsync(task).catch(() => false);
  if (isWatching) await Location.stopGeofencingAsync(task);
}

/** Watches from now on, also while the app is closed; the user may have to allow that first. */
export async function startGeofencing() {
  const regions = (await getFences()).slice(0, most);
  if (!regions.length || !(await Location.requestBackgroundPermissionsAsync()).granted) return;
  await Location.startGeofencingAsync(
    task,
    regions.map(({ identifier, latitude, longitude, radius }) => ({ identifier, latitude, longitude, radius })),
  );
}
