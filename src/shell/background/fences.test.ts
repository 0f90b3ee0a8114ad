import { GeofencingEventType } from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { AppState } from 'react-native';

import { store, updateFenceAddress, updateLastStatus, updateUserConfiguration, updateUserInfo } from '@/core/store';
import type { UserInfo } from '@/core/types';
import { getPunchInOut } from '@/features/home/punches';
import type { AttendanceHistoryRow, WorkLocation } from '@/features/home/types';
import { keepFences, reportFence } from '@/platform/fences';
import { showNotice } from '@/platform/notifications';
import { storage } from '@/platform/storage';

import './fences';

jest.mock('../fetchOthers', () => ({ fetchOthers: async () => jest.requireActual('../others') }));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('@/platform/notifications', () => ({ showNotice: jest.fn(), setBadge: jest.fn() }));
jest.mock('@/features/home/punches', () => ({ getPunchInOut: jest.fn() }));
let mockDay: Partial<AttendanceHistoryRow>[] = [];
jest.mock('@/features/home/attendanceStore', () => ({
  me: () => '31/21',
  getAllAttendanceHistory: async () => mockDay.map((punch) => ({ ...punch, AttendanceSubmitted: true })),
}));

AppState.currentState = 'background';
const crossed = jest
  .mocked(TaskManager.defineTask)
  .mock.calls.find(([name]) => name === 'geofences')![1] as unknown as (given: object) => Promise<void>;
const office: Partial<WorkLocation> = { Latitude: '12.5', Longitude: '77.25', address: 'Lantern Yard' };
const { Enter, Exit } = GeofencingEventType;
const punched = (TransDescription: string, AttendanceMode: string) => [{ TransDescription, AttendanceMode }];

const allowed = { PunchInAllowed: true, PunchOutAllowed: true, RequestGeoAttendance: false };

test.each<[string, Partial<AttendanceHistoryRow>[], GeofencingEventType, settings: object, told: string[]]>([
  ['comes to work', [], Enter, {}, ['Check-In']],
  ['comes to work and is in already', punched('Reader In', 'card'), Enter, {}, []],
  ['leaves', punched('Reader In', 'geo'), Exit, {}, ['Check-Out']],
  ['leaves after a check-in with a card', punched('Reader In', 'card'), Exit, {}, []],
  ['may not check in', [], Enter, { PunchInAllowed: false }, []],
  ['may not check out', punched('Reader In', 'geo'), Exit, { PunchOutAllowed: false }, []],
  ['has to ask for attendance elsewhere', [], Enter, { RequestGeoAttendance: true }, []],
])('with the app closed, who %s', async (_, day, eventType, settings, expected) => {
  await closeApp(eventType, settings);
  mockDay = day;
  await crossed({ data: { eventType, region: { identifier: 'office' } } });
  const notices = jest.mocked(showNotice).mock.calls.map(([notice]) => notice);
  expect(notices.map(({ title }) => title)).toEqual(expected);
  expect(notices.every(({ userInfo }) => userInfo?.latitude === 12.5)).toBe(true);
});

test('who has forgotten to check out yesterday is asked all the same this morning', async () => {
  await closeApp(Enter);
  jest.useFakeTimers({ now: Date.now() - 24 * 60 * 60_000 });
  store.dispatch(updateLastStatus('ENTER'));
  jest.useRealTimers();
  await crossed({ data: { eventType: Enter, region: { identifier: 'office' } } });
  expect(showNotice).toHaveBeenCalledWith(expect.objectContaining({ title: 'Check-In' }));
});

test('a closed app checks in by itself where the firm wants that, and stays awake until the firm has it', async () => {
  await closeApp(Enter);
  await storage.set('@UserStore:EmployeeConfig', '{"user":"31/21","isAutoCheckInOutEnabled":true}');
  let answer = () => {};
  jest.mocked(getPunchInOut).mockReturnValue(new Promise((resolve) => (answer = () => resolve({}))));
  let isOver = false;
  const work = crossed({ data: { eventType: Enter, region: { identifier: 'office' } } }).then(() => (isOver = true));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([jest.mocked(getPunchInOut).mock.calls.length, isOver]).toEqual([1, false]);
  answer();
  await work;
  expect(JSON.parse((await storage.get('root'))!)).toMatchObject({ lastStatus: 'ENTER', address: office.address });
  // Later punches are made somewhere else, also those of who presses the buttons before the phone has told of the fence.
  const addresses: string[] = [];
  for (const eventType of [Exit, Enter, Exit]) {
    await crossed({ data: { eventType, region: { identifier: 'office' } } });
    addresses.push(store.getState().address);
    store.dispatch(updateLastStatus(eventType === Exit ? 'ENTER' : 'EXIT'));
  }
  expect(addresses).toEqual(['', office.address, '']);
});

test('who was signed out while the app was closed hears once that no reminder comes any more', async () => {
  await closeApp(Exit);
  store.dispatch(updateFenceAddress(office.address!));
  store.dispatch(updateUserInfo(null));
  for (const eventType of [Exit, Enter]) await crossed({ data: { eventType, region: { identifier: 'office' } } });
  expect(jest.mocked(showNotice).mock.calls.map(([{ message }]) => message)).toEqual([
    expect.stringMatching(/^You are signed out/),
  ]);
  expect(store.getState().address).toBe(''); // the next punch may be made somewhere else
});

/** Somebody is signed in, and was last seen on the other side of the fence. */
async function closeApp(next: GeofencingEventType, settings: object = {}) {
  jest.clearAllMocks();
  mockDay = [];
  await keepFences([]);
  await keepFences([{ identifier: 'office', latitude: 12.5, longitude: 77.25, radius: 200, extras: office }]);
  store.dispatch(updateUserInfo({ EmployeeID: 21, Employerid: 31 } as UserInfo));
  store.dispatch(updateUserConfiguration({ HomeScreen: { ...allowed, ...settings } }));
  store.dispatch(updateLastStatus(next === Enter ? 'EXIT' : 'ENTER'));
  if (next === Exit) await reportFence('office', true);
}
