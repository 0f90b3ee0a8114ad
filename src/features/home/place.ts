import { store, updateCurrentLocation } from '@/core/store';
import type { Coordinates } from '@/core/types';
import { wait } from '@/core/wait';

import type { HomeStore } from './homeState';
import type { Place } from './types';

/** How long the user is taken to be where the app has found them. */
export const freshFor = 300_000;

/** How long a punch waits for the place: somebody stands at the door. */
const patience = 3000;

const nowhere: Place = { latitude: '', longitude: '', address: '' };

/** What stands for an address where nobody knows one. */
export const inNumbers = ({ latitude, longitude }: Coordinates) => `Latitude - ${latitude}, Longitude - ${longitude}`;

/** Notes where the user is now; an address that is still looked for is empty. */
export function notePlace(home: HomeStore, position: Coordinates, address: string, foundAt = Date.now()) {
  store.dispatch(updateCurrentLocation(position));
  home.set({ place: { ...position, address, foundAt } });
}

/** Where the user is. A closed app knows it from the fence that was crossed, an open one if it has looked lately. */
export function knownPlace(home: HomeStore): Place {
  const { appState, place } = home.get();
  const isPresent = place && (appState !== 'active' || Math.abs(Date.now() - place.foundAt) < freshFor);
  return isPresent ? place : nowhere;
}

/** The same after another look, or the one that is under way, as far as that is over in time. */
export async function findPlace(home: HomeStore): Promise<Place> {
  let address = ''; // what is shown meanwhile may be that of another place
  const look = async () => {
    await home.get().attendance?.findPlace();
    address = home.get().currentAddress;
  };
  await Promise.race([look(), wait(patience)]);
  const place = knownPlace(home);
  return { ...place, address: address || place.address };
}
