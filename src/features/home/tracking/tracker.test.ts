import { withStatus } from '@/core/sending/result';
import { store, updateLocationSchedule, updateUserInfo } from '@/core/store';
import type { ServiceResult, UserInfo } from '@/core/types';

import { endOfDay, todayAt, writeSchedule } from './schedule';
import { catchUp, recordPositions } from './tracker';
import type { RecordedPoint } from './types';

jest.mock('@/platform/tracking', () => ({ startPositions: async () => {}, stopPositions: async () => {} }));
jest.mock('@/platform/network', () => ({ isOnline: async () => true }));

const mockKept: RecordedPoint[] = [];
const mockSent: RecordedPoint[] = [];
let mockAnswer = Promise.resolve<ServiceResult>(withStatus({ type: 'SUCCESS', payload: {} }, 200));
jest.mock('./pointStore', () => ({
  getLastPoint: async () => mockKept.at(-1),
  keepPoint: async (_: number, point: RecordedPoint) => mockKept.push(point),
  getUnsentPoint: async () =>
    mockKept[mockSent.length] && { id: mockSent.length + 1, point: mockKept[mockSent.length] },
  markPointAsSent: async (id: number) => mockSent.push(mockKept[id - 1]),
}));
jest.mock('./services', () => ({ TrackLocation: () => mockAnswer }));

test('a slow firm keeps no place from being recorded', async () => {
  store.dispatch(updateUserInfo({ EmployeeID: 1 } as UserInfo));
  store.dispatch(updateLocationSchedule(writeSchedule(1, todayAt('00:00'), endOfDay())));
  const accepted = mockAnswer;
  let answer = () => {};
  mockAnswer = new Promise((resolve) => {
    answer = () => resolve(accepted);
  });

  const walk = [12.5, 12.6, 12.7].map((latitude) =>
    recordPositions([{ latitude, longitude: 77.25, time: Date.now() }]),
  );
  await new Promise((resolve) => setTimeout(resolve));
  expect([mockKept.length, mockSent.length]).toEqual([3, 0]);
  answer();
  await Promise.all(walk);
  expect(mockSent).toEqual(mockKept);

  store.dispatch(updateLocationSchedule(null));
  await catchUp(); // ends the timer
});
