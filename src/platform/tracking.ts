import * as Location from 'expo-location';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';

import { isAppActive } from './appState';
import { askForPosition } from './location';
import { oneByOne } from './oneByOne';
import { storage } from './storage';

/** Where the device was at a time, in milliseconds. */
export interface TrackedPosition {
  latitude: number;
  longitude: number;
  time: number;
}

type Listener = (positions: TrackedPosition[]) => Promise<void>;

const task = 'tracking';
const inTurn = oneByOne();
let listener: Listener | undefined;
/** By this run of the app. */
let isStarted = false;

/** In metres. iPhones also tell in between which mast they hear, and that may stand kilometres away. */
const mostAstray = 100;

defineTask<{ locations: Location.LocationObject[] }>(task, async ({ data }) => {
  const positions = data?.locations
    .filter(({ coords }) => (coords.accuracy ?? 0) <= mostAstray)
    .map(({ coords: { latitude, longitude }, timestamp }) => ({ latitude, longitude, time: timestamp }));
  if (positions) await listener?.(positions);
});

/**
 * Hands every position to the one listener. Call it while the app's code is loaded: a position can start the app without
 * a screen.
 */
export function onPositions(newListener: Listener) {
  listener = newListener;
}

/** Asks the user, unless the answer is known. */
export async function askForTracking() {
  const permission = await askForPosition();
  // Only iOS wants a second permission for an app that is closed, and tracks an open one without it.
  if (permission === 'granted' && Platform.OS === 'ios') await Location.requestBackgroundPermissionsAsync();
  return permission;
}

const start = (metres: number) =>
  Location.startLocationUpdatesAsync(task, {
    accuracy: Location.Accuracy.High,
    distanceInterval: metres,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: {
      notificationTitle: 'Location Tracking',
      notificationBody: 'Your location is recorded between the chosen times.',
      notificationColor: '#4e00ff',
    },
  });

/**
 * Tells a position whenever the device has moved by so many metres, also while the app is closed. This can only begin
 * while the app is in front, and has to begin again after the phone was switched off.
 */
export const startPositions = (metres: number) =>
  inTurn(async () => {
    if (isStarted || !isAppActive()) return;
    await start(metres);
    isStarted = true;
  });

/** Where it is noted that the notice of a recording may have outlived it. */
const leftNotice = 'tracking-notice';

export const stopPositions = () =>
  inTurn(async () => {
    if (await Location.hasStartedLocationUpdatesAsync(task)) {
      await Location.stopLocationUpdatesAsync(task);
      // After Android has ended the app, it brings the notice back by itself, and a closed app can't take that away.
      if (Platform.OS === 'android' && !isStarted && !isAppActive()) await storage.set(leftNotice, 'left');
    }
    isStarted = false;
    if (!isAppActive() || !(await storage.get(leftNotice))) return;
    await storage.set(leftNotice, '');
    await start(1000); // which takes the notice over
    await Location.stopLocationUpdatesAsync(task);
  });
