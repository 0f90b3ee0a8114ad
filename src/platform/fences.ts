import { isAppActive } from './appState';
import { storage } from './storage';

/** A circle on the map; `extras` come back with its events. */
export interface Geofence {
  identifier: string;
  latitude: number;
  longitude: number;
  /** In metres. */
  radius: number;
  extras: Record<string, any>;
}

export interface GeofenceEvent {
  action: 'ENTER' | 'EXIT';
  extras: Record<string, any>;
}

type Listener = (event: GeofenceEvent) => unknown;

const name = 'geofences';
const listeners = new Set<Listener>();
let substitute: Listener | undefined;

interface Kept {
  fences: Geofence[];
  /** Those in which the user was last known to be. */
  inside: string[];
}

let kept: Promise<Kept> | undefined;
const read = () =>
  (kept ??= storage.get(name).then(
    (text): Kept => JSON.parse(text || '{"fences":[],"inside":[]}'),
    (error) => {
      kept = undefined; // the phone may be locked: whoever asks next tries again
      throw error;
    },
  ));

export const getFences = async () => (await read()).fences;

export async function keepFences(fences: Geofence[]) {
  const state = await read();
  state.fences = fences;
  state.inside = state.inside.filter((id) => fences.some(({ identifier }) => identifier === id));
  await storage.set(name, JSON.stringify(state));
}

/** Tells when the user enters or leaves one, until the returned function is called. */
export function onGeofence(listener: Listener) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Tells the same while nobody else listens and the app is not in front. Call it while the app's code is loaded: a crossed
 * fence can start the app without a screen.
 */
export function onGeofenceWhileAway(listener: Listener) {
  substitute = listener;
}

/**
 * Takes what the device says of a fence, and resolves once everybody is done with it. It says so whenever it begins to
 * watch, and so at every start of the app: only a change is an event, and only once there is somebody to tell.
 */
export async function reportFence(identifier: string, isInside: boolean) {
  const state = await read();
  const fence = state.fences.find((one) => one.identifier === identifier);
  const told = [...listeners];
  if (!told.length && substitute && !isAppActive()) told.push(substitute);
  if (!fence || !told.length || state.inside.includes(identifier) === isInside) return;
  state.inside = isInside ? [...state.inside, identifier] : state.inside.filter((id) => id !== identifier);
  const isStillInside = !isInside && state.inside.length > 0; // in another one
  await storage.set(name, JSON.stringify(state));
  if (isStillInside) return;
  await Promise.all(told.map((tell) => tell({ action: isInside ? 'ENTER' : 'EXIT', extras: fence.extras })));
}
