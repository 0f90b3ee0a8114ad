import type { TrackedPosition } from './tracking';

type Listener = (positions: TrackedPosition[]) => Promise<void>;

let listener: Listener | undefined;
let watch: number | undefined;

export function onPositions(newListener: Listener) {
  listener = newListener;
}

/** A browser asks when it first tells a position. */
export const askForTracking = async () =>
  (await navigator.permissions.query({ name: 'geolocation' })).state !== 'denied';

/** A page tells every position that the browser has, for as long as it is open. */
export async function startPositions() {
  watch ??= navigator.geolocation.watchPosition(
    ({ coords: { latitude, longitude } }) => void listener?.([{ latitude, longitude, time: Date.now() }]),
    () => {},
    { maximumAge: 0, enableHighAccuracy: true },
  );
}

export async function stopPositions() {
  if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  watch = undefined;
}
