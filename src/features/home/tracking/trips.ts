import type { MapPin, MapTrip } from '@/component/map/TripMap';
import { formatDate, now, readDate } from '@/core/dates';
import { calculateDistanceInMeter } from '@/core/distance';
import { getRandomColor } from '@/core/text/format';

import type { TrackingPoint } from './types';

/** The points of one day by trip. Shorter trips are left out: the device has only told where it was. */
function tripsOf(points: TrackingPoint[]) {
  const ids = [...new Set(points.map(({ TripUDID }) => TripUDID))];
  return ids.map((id) => points.filter(({ TripUDID }) => TripUDID === id)).filter(({ length }) => length > 5);
}

const minutesBetween = (one: TrackingPoint, other: TrackingPoint) =>
  readDate(other.CreatedOn, 'device').diff(readDate(one.CreatedOn, 'device'), 'minute');

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);

function totalsOf(trips: TrackingPoint[][]) {
  const minutes = sum(trips.map((trip) => minutesBetween(trip[0], trip.at(-1)!)));
  const metres = sum(trips.map((trip) => trip.at(-1)!.Distance));
  return { time: `${Math.floor(minutes / 60)} hr ${minutes % 60} min`, distance: `${(metres / 1000).toFixed(2)} km` };
}

const placeOf = ({ Latitude, Longitude }: TrackingPoint) => ({ latitude: Latitude, longitude: Longitude });
const clock = ({ CreatedOn }: TrackingPoint) => formatDate(CreatedOn, 'hh:mm A', 'device');

/** Closer to the start, in metres, a stop is not worth telling. */
const nearStart = 50;

function stopsOf(trip: TrackingPoint[]): MapPin[] {
  const [start] = trip;
  const isStop = (point: TrackingPoint) =>
    !point.IsMoving &&
    calculateDistanceInMeter(start.Latitude, start.Longitude, point.Latitude, point.Longitude) > nearStart;
  return trip.slice(1, -1).flatMap((point, i) => {
    if (!isStop(point)) return [];
    const minutes = minutesBetween(trip[i], point);
    const text = `${minutes} minute${minutes > 1 ? 's' : ''}`;
    return { kind: 'stop', ...placeOf(trip[i]), title: 'Stopped for', text };
  });
}

/** Another one each time, but none so pale that it gets lost between the streets. */
function strongColor(): string {
  const color = getRandomColor();
  const [red, green, blue] = color.match(/\d+/g)!.map(Number);
  return red * 0.3 + green * 0.6 + blue * 0.1 < 150 ? color : strongColor();
}

/** What the map shows of a trip. */
const drawn = (trip: TrackingPoint[]): MapTrip => ({
  color: strongColor(),
  line: trip.map(placeOf),
  pins: [
    { kind: 'start', ...placeOf(trip[0]), title: 'Started at', text: clock(trip[0]) },
    ...stopsOf(trip),
    { kind: 'end', ...placeOf(trip.at(-1)!), title: 'Completed at', text: clock(trip.at(-1)!) },
  ],
});

/** What is shown: a day, or the part of it between two times, written "HH:mm"; a time that is not chosen is empty. */
export interface Span {
  day: string;
  start: string;
  end: string;
}

export const today = (): Span => ({ day: now().format('YYYY-MM-DD'), start: '', end: '' });

/** As the firm takes the first and the last moment. */
export const borders = ({ day, start, end }: Span) =>
  [`${day} ${start || '00:00'}:00`, end ? `${day} ${end}:00` : `${day} 23:59:59`] as const;

/** Some services write numbers as text. */
const withNumbers = (point: TrackingPoint): TrackingPoint => ({
  ...point,
  Latitude: Number(point.Latitude),
  Longitude: Number(point.Longitude),
  Distance: Number(point.Distance),
});

/** What the screen shows of the points that the firm has sent; an answer that is no list has none. */
export function readTrips(sent: unknown) {
  const points: TrackingPoint[] = Array.isArray(sent) ? sent.map(withNumbers) : [];
  const trips = tripsOf(points);
  return { points, trips: trips.map(drawn), ...totalsOf(trips) };
}
