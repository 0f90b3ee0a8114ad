import type { RecordedPoint } from './types';
import { nextPoints } from './way';

const noon = Date.UTC(2026, 2, 10, 12);
const last: RecordedPoint = {
  TripUDID: 'trip',
  Latitude: 12.5,
  Longitude: 77.25,
  Distance: 1000,
  IsMoving: true,
  CreatedOn: new Date(noon).toISOString(),
};

test.each([
  ['stays where the last point is', 25, 1, null, ''],
  ['walks on', 35, 1, null, 'moving at 1035'],
  ['walks on where the firm wants few points', 35, 1, { DistanceFilter: 50 }, ''],
  ['goes on after a stop', 35, 6, null, 'still at 1000, moving at 1035'],
  ['goes on after a while that the firm counts as no stop', 35, 6, { TrackingInterval: 10 }, 'moving at 1035'],
  ['comes out of a long tunnel', 6000, 6, null, 'moving at 7000'],
])('who %s', (_, metres, minutes, config, expected) => {
  const position = { latitude: 12.5 + metres / 110_620, longitude: 77.25, time: noon + minutes * 60_000 };
  const points = nextPoints('trip', last, position, config);
  const told = points.map(({ IsMoving, Distance }) => `${IsMoving ? 'moving' : 'still'} at ${Math.round(Distance)}`);
  expect(told.join(', ')).toBe(expected);
  expect(points.every(({ CreatedOn }) => Date.parse(CreatedOn) === position.time)).toBe(true);
});

test('a new trip begins anew', () => {
  const position = { latitude: 12.6, longitude: 77.25, time: noon };
  expect(nextPoints('next', last, position, null)).toMatchObject([{ TripUDID: 'next', Distance: 0, IsMoving: true }]);
});
