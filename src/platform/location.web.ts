import type { Position, Refusal } from './location';

/** A browser asks when the position is taken. */
export const askForLocation = async (): Promise<'granted' | Refusal> => 'granted';

const reasons = { 1: 'denied', 2: 'unavailable', 3: 'late' } as const;

export const getPosition = (timeLimit: number) =>
  new Promise<Position | 'denied' | 'unavailable' | 'late'>((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ code }) => resolve(reasons[code as keyof typeof reasons] ?? 'unavailable'),
      { maximumAge: 0, timeout: timeLimit },
    );
  });
