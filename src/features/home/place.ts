import { store, updateCurrentLocation } from '@/core/store';
import type { Coordinates } from '@/core/types';
import { wait } from '@/core/wait';
import { onAppState } from '@/platform/appState';
import { getLastPosition } from '@/platform/location';

import type { HomeStore } from './homeState';
import type { Place } from './types';

/** How long the user is taken to be where they were found. */
const freshFor = 300_000;

/** How long a punch waits for the place: somebody stands at the door. */
const patience = 3000;

const nowhere: Place = { latitude: '', longitude: '', address: '' };

/** Notes where the user is now; an address that is still looked for is empty. */
export function notePlace(home: HomeStore, position: Coordinates, address = '', foundAt = Date.now()) {
  store.dispatch(updateCurrentLocation(position));
  home.set({ place: { ...position, address, foundAt } });
}

/** Where the user is, if they were found lately. */
export function foundPlace(home: HomeStore) {
  const { place } = home.get();
  return place && Math.abs(Date.now() - place.foundAt) < freshFor ? place : null; // the clock may have been set back
}

export const knownPlace = (home: HomeStore): Place => foundPlace(home) ?? nowhere;

/** The same after another look, as far as that is over in time and before the user puts the phone away. */
export async function findPlace(home: HomeStore): Promise<Place> {
  let stop = () => {};
  const isLeft = new Promise<void>((resolve) => (stop = onAppState(() => resolve())));
  const look = home.get().attendance?.findPlace();
  // What is shown before the look is over may be the address of another place.
  const address = await Promise.race([look?.then(() => home.get().currentAddress), wait(patience), isLeft]);
  stop();
  // A phone may look for ten seconds, and knows by then roughly where it is.
  const place = foundPlace(home) ?? { ...nowhere, ...(await getLastPosition()) };
  return { ...place, address: typeof address === 'string' ? address : '' };
}
