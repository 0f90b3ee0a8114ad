import { getFences, keepFences, reportFence, type Geofence } from './fences';
import type { Position } from './location';
import { watchPosition } from './location.web';

export { onGeofence, onGeofenceWhileAway } from './fences';

/** Good enough for the few hundred metres that matter here. */
function metresBetween(one: Position, other: Position) {
  const north = one.latitude - other.latitude;
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  return Math.hypot(north, east) * 111_195;
}

let stop = () => {};

export async function setGeofences(fences: Geofence[]) {
  await keepFences(fences);
  if (!fences.length) stop();
}

/** A page watches for as long as it is open. */
export async function startGeofencing() {
  stop();
  const fences = await getFences();
  const check = async (position: Position) => {
    const isInside = (fence: Geofence) => metresBetween(fence, position) <= fence.radius;
    const inside = fences.filter(isInside);
    // In this order, since a laptop that was closed in one office and is opened in another has not left them.
    for (const { identifier } of inside) await reportFence(identifier, true);
    for (const fence of fences) if (!inside.includes(fence)) await reportFence(fence.identifier, false);
  };
  if (fences.length) stop = watchPosition(check);
}
