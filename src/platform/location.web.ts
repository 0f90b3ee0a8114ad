import type { Position, Refusal } from './location';

/** A browser asks when the position is taken. */
export const askForLocation = async (): Promise<'granted' | Refusal> => 'granted';

const reasons = { 1: 'denied', 2: 'unavailable', 3: 'late' } as const;

const watches = new Set<number>();
let watched: Position | undefined;

/** Tells the position whenever it changes, until the returned function is called. */
export function watchPosition(listener: (position: Position) => unknown, options?: PositionOptions) {
  const tell = ({ coords: { latitude, longitude } }: GeolocationPosition) => {
    watched = { latitude, longitude };
    listener(watched);
  };
  const forget = () => {
    watched = undefined;
  };
  const watch = navigator.geolocation.watchPosition(tell, forget, { maximumAge: 0, ...options });
  watches.add(watch);
  return () => {
    navigator.geolocation.clearWatch(watch);
    watches.delete(watch);
    if (!watches.size) forget();
  };
}

export const getPosition = (timeLimit: number) =>
  new Promise<Position | 'denied' | 'unavailable' | 'late'>((resolve) => {
    if (watched) return resolve(watched); // a browser that watches would not answer before the next change
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      // Over http nobody can allow it.
      ({ code }) => resolve((isSecureContext && reasons[code as keyof typeof reasons]) || 'unavailable'),
      { maximumAge: 0, timeout: timeLimit },
    );
  });

export const getLastPosition = async () => watched;
