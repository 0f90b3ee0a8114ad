import type { Coordinates } from '@/core/types';

import { late } from '../basic/late';

export interface MapRegion extends Coordinates {
  /** How many degrees are in sight. */
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapPin extends Coordinates {
  kind: 'start' | 'stop' | 'end';
  /** Both are shown when the pin is pressed. */
  title: string;
  text: string;
}

export interface MapTrip {
  color: string;
  line: Coordinates[];
  pins: MapPin[];
}

export interface TripMapProps {
  /** What is in sight while there are no trips. */
  region: MapRegion;
  trips: MapTrip[];
}

/** Trips on a map; it shows all of them whenever they change. */
export const TripMap = late<TripMapProps>(async () => (await import('./TripMapContent')).TripMapContent);
