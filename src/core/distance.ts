const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres between two places along the earth's surface, taken as a ball. */
export function calculateDistanceInMtrs(lat1: number, lng1: number, lat2: number, lng2: number) {
  const acrossLat = Math.sin(radians(lat2 - lat1) / 2) ** 2;
  const acrossLng = Math.sin(radians(lng2 - lng1) / 2) ** 2;
  const a = Math.min(1, acrossLat + Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * acrossLng);
  return 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) * 6371000;
}

const squaredEccentricity = 0.006694380004260835; // of WGS 84

function place(lat: number, lng: number) {
  const [phi, lambda] = [radians(lat), radians(lng)];
  const n = 6378137 / Math.sqrt(1 - squaredEccentricity * Math.sin(phi) ** 2);
  return [
    n * Math.cos(phi) * Math.cos(lambda),
    n * Math.cos(phi) * Math.sin(lambda),
    (1 - squaredEccentricity) * n * Math.sin(phi),
  ];
}

/** Metres between two places in a straight line, exact for short ways. */
export function calculateDistanceInMeter(lat1: number, lng1: number, lat2: number, lng2: number) {
  const from = place(lat1, lng1);
  const to = place(lat2, lng2);
  return Math.hypot(...from.map((part, i) => to[i] - part));
}
