import { calculateDistanceInMeter, calculateDistanceInMtrs } from './distance';

test.each<[[number, number, number, number], number, number]>([
  [[0, 0, 0.001, 0], 111.194, 110.574],
  [[0, 0, 0, 0.001], 111.194, 111.319],
  [[12.97, 77.59, 12.97, 77.59], 0, 0],
  [[0, 0, 0, 180], Math.PI * 6371000, 2 * 6378137],
])('%j is %d m over the ground, %d m straight', (places, ground, straight) => {
  expect(calculateDistanceInMtrs(...places)).toBeCloseTo(ground, 2);
  expect(calculateDistanceInMeter(...places)).toBeCloseTo(straight, 2);
});
