import { store, updateIsTrackingOn, updateLocationSchedule } from '@/core/store';
import { startPositions, stopPositions } from '@/platform/tracking';

import { stageOf, writeSchedule, todayAt } from './schedule';
import { followSchedule } from './tracker';

jest.mock('@/platform/tracking', () => ({
  startPositions: jest.fn(async () => {}),
  stopPositions: jest.fn(async () => {}),
}));
jest.mock('../AppDatabase', () => ({ AppDatabase: {} }));

afterEach(() => jest.useRealTimers());

test.each([
  ['08:59', 'ahead', false, true],
  ['09:00', 'running', true, true],
  ['17:59', 'running', true, true],
  ['18:00', 'over', false, false],
  ['a week later at noon', 'over', false, false],
])('at %s a schedule from 09:00 to 18:00 is %s', async (time, stage, isTrackingOn, isWatched) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10) });
  const schedule = writeSchedule(1, todayAt('09:00'), todayAt('18:00'));
  jest.setSystemTime(time.includes('week') ? new Date(2026, 2, 17, 12) : todayAt(time).toDate());
  expect(stageOf(schedule)).toBe(stage);

  store.dispatch(updateLocationSchedule(schedule));
  store.dispatch(updateIsTrackingOn(stage === 'over'));
  jest.clearAllMocks();
  await followSchedule();
  expect(store.getState()).toMatchObject({ isTrackingOn, locationSchedule: isWatched ? schedule : null });
  expect(startPositions).toHaveBeenCalledTimes(isWatched ? 1 : 0);
  expect(stopPositions).toHaveBeenCalledTimes(isWatched ? 0 : 1);
});
