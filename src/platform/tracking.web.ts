import type { Permission } from './location';
import { watchPosition } from './location.web';
import type { TrackedPosition } from './tracking';

type Listener = (positions: TrackedPosition[]) => Promise<void>;

let listener: Listener | undefined;
let stop: (() => void) | undefined;

export function onPositions(newListener: Listener) {
  listener = newListener;
}

/** A browser asks when it first tells a position. */
export const askForTracking = async (): Promise<Permission> =>
  (await navigator.permissions.query({ name: 'geolocation' })).state === 'denied' ? 'denied' : 'granted';

/** A page tells every position that the browser has, for as long as it is open. */
export async function startPositions() {
  stop ??= watchPosition((position) => listener?.([{ ...position, time: Date.now() }]), { enableHighAccuracy: true });
}

export async function stopPositions() {
  stop?.();
  stop = undefined;
}
