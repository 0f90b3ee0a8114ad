import { getFences, keepFences, reportFence, type Geofence } from './fences';
import type { Position } from './location';

export { onGeofence } from './fences';

/** Good enough for the few hundred metres that matter here. */
function metresBetween(one: Position, other: Position) {
  const north = one.latitude - other.latitude;
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  return Math.hypot(north, east) * 111_195;
}

let watch: number | undefined;

const stop = () => {
  if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  watch = undefined;
};

export async function setGeofences(fences: Geofence[]) {
  stop();
  await keepFences(fences);
}

/** A page watches for as long as it is open. */
export async function startGeofencing() {
  stop();
  const fences = await getFences();
  const check = async ({ coords }: GeolocationPosition) => {
    for (const fence of fences) {
      await reportFence(fence.identifier, metresBetween(fence, coords) <= fence.radius);
    }
  };
  if (fences.length) watch = navigator.geolocation.watchPosition(check, () => {}, { maximumAge: 0 });
}
