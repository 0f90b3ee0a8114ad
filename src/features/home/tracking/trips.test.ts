import { readTrips } from './trips';
import type { TrackingPoint } from './types';

/** So many points, a hundred metres and some minutes apart. */
const trip = (TripUDID: string, length: number, minutes: number, Distance: number, still: number[] = []) =>
  Array.from({ length }, (_, i) => ({
    TripUDID,
    Latitude: 12.5 + i * 0.0009,
    Longitude: 77.25,
    Distance: i === length - 1 ? Distance : 0,
    IsMoving: !still.includes(i),
    CreatedOn: new Date(2026, 2, 10, 9, i * minutes).toISOString(),
  })) as TrackingPoint[];

test('trips of more than five points are shown and counted', () => {
  const asText = trip('a', 6, 8, 12345).map((point) => ({ ...point, Distance: String(point.Distance) }));
  const points = [...asText, ...trip('b', 5, 60, 9000), ...trip('c', 12, 5, 678)];
  const { trips, time, distance } = readTrips(points);
  expect(trips.map(({ line }) => line.length)).toEqual([6, 12]);
  expect([time, distance]).toEqual(['1 hr 35 min', '13.02 km']);
  const none = { trips: [], time: '0 hr 0 min', distance: '0.00 km' };
  expect(readTrips(trip('b', 5, 60, 9000))).toMatchObject(none);
  expect(readTrips({ Message: 'There is no data.' })).toMatchObject(none);
});

test.each([
  ['stops on the way', [2, 4], 12, ['Stopped for 12 minutes', 'Stopped for 12 minutes']],
  ['stops for a minute', [3], 1, ['Stopped for 1 minute']],
  ['stands still at the start and at the end', [0, 6], 12, []],
])('who %s', (_, still, minutes, stops) => {
  const [{ pins }] = readTrips(trip('a', 7, minutes, 600, still)).trips;
  const told = pins.map(({ title, text }) => `${title} ${text}`);
  expect(told.slice(1, -1)).toEqual(stops);
  expect([told[0], pins.at(-1)!.title]).toEqual(['Started at 09:00 AM', 'Completed at']);
  for (const [i, pin] of pins.slice(1, -1).entries()) expect(pin.latitude).toBeCloseTo(12.5 + (still[i] - 1) * 0.0009);
});

test('a stop close to the start is not told', () => {
  const points = trip('a', 7, 12, 600, [1, 2]);
  points[1].Latitude = 12.5 + 40 / 110_620;
  points[2].Latitude = 12.5 + 60 / 110_620;
  expect(readTrips(points).trips[0].pins.filter(({ kind }) => kind === 'stop')).toHaveLength(1);
});

test('a trip is not as pale as the map', () => {
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.3);
  for (const part of [0.8, 0.9, 0.7]) random.mockReturnValueOnce(part);
  expect(readTrips(trip('a', 6, 8, 600)).trips[0].color).toBe('rgb(76 ,76,76)');
  random.mockRestore();
});
