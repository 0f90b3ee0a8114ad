import { getFences, keepFences, reportFence, type Geofence } from './fences';
import type { Position } from './location';
import { watchPosition } from './location.web';

export { onGeofence } from './fences';

/** Good enough for the few hundred metres that matter here. */
function metresBetween(one: Position, other: Position) {
  const north = one.latitude - other.latitude;
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  return Math.hypot(north, east) * 111_195;
}

let stop = () => {};

export async function setGeofences(fences: Geofence[]) {
  stop();
  await keepFences(fences);
}

/** A page watches for as long as it is open. */
export async function startGeofencing() {
  stop();
  const fences = await getFences();
  const check = async (position: Position) => {
    for (const fence of fences) {
      await reportFence(fence.identifier, metresBetween(fence, position) <= fence.radius);
    }
  };
  if (fences.length) stop = watchPosition(check);
}
