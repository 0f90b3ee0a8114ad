import { calculateDistanceInMeter } from '@/core/distance';
import type { StoreState } from '@/core/store';
import type { TrackedPosition } from '@/platform/tracking';

import type { RecordedPoint } from './types';

type Config = StoreState['locationConfig'];

/** How far, in metres, points lie apart at least. */
export const distanceFilter = (config: Config) => Number(config?.DistanceFilter) || 30;

/** After so many minutes in one place the user has stopped there. */
const stopTime = (config: Config) => Number(config?.TrackingInterval) || 5;

/** In metres per second: nobody walks like this, while the device may be without a signal for long on any way. */
const slow = 0.5;

/**
 * What a position adds to a trip: nothing while the user stays in one place, else a point. One that ends a stop has
 * another one before it, which tells that the user was still in the last place until then.
 */
export function nextPoints(
  TripUDID: string,
  last: RecordedPoint | undefined,
  { latitude, longitude, time }: TrackedPosition,
  config: Config,
): RecordedPoint[] {
  const point = { TripUDID, Latitude: latitude, Longitude: longitude, CreatedOn: new Date(time).toISOString() };
  if (last?.TripUDID !== TripUDID) return [{ ...point, Distance: 0, IsMoving: true }];
  const metres = calculateDistanceInMeter(last.Latitude, last.Longitude, latitude, longitude);
  if (metres < distanceFilter(config)) return [];
  const seconds = (time - Date.parse(last.CreatedOn)) / 1000;
  const hasStopped = seconds >= stopTime(config) * 60 && metres / seconds < slow;
  return [
    ...(hasStopped ? [{ ...last, CreatedOn: point.CreatedOn, IsMoving: false }] : []),
    { ...point, Distance: last.Distance + metres, IsMoving: true },
  ];
}
