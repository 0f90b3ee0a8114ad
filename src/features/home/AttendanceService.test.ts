import { store, updateCurrentLocation, updateUserConfiguration } from '@/core/store';
import type { Coordinates } from '@/core/types';
import { wait } from '@/core/wait';
import { isAppActive } from '@/platform/appState';
import { getPosition } from '@/platform/location';

import { startAttendanceService } from './AttendanceService';
import { today } from './attendanceStore';
import { readDay, readKeptDay } from './punchQueue';
import { findWaitingPunches } from './punches';
import type { AttendanceHome, FoundPlace, PunchMode } from './types';

jest.mock('@/platform/appState', () => ({ isAppActive: jest.fn(() => true), onAppState: () => () => {} }));
jest.mock('@/platform/geofences', () => ({ setGeofences: async () => {} }));
jest.mock('@/platform/location', () => ({
  askForLocation: async () => 'granted',
  getPosition: jest.fn(async () => ({ latitude: 12, longitude: 77 })),
}));
jest.mock('./attendanceStore', () => ({
  today: jest.fn(() => '2026-03-02'),
  getAllWorkLocation: async () => [{ IsActive: 'Y', IsLocationTrackingOn: true, Latitude: '40', Longitude: '10' }],
  getAllGeoLocationAddress: async () => [{ IsAddressValid: true, Address: 'Here' }],
}));
jest.mock('./punchQueue', () => ({
  readDay: jest.fn(async () => Promise.reject()),
  readKeptDay: jest.fn(async () => Promise.reject()),
  latestOf: ({ history }: { history: object[] }) => history.at(-1),
}));
jest.mock('./punches', () => ({ findWaitingPunches: jest.fn(async () => []) }));

jest.useFakeTimers({ now: new Date(2026, 2, 2, 9) });

/** As the home screen keeps it. */
let place: FoundPlace | null;
beforeEach(() => {
  place = null;
  store.dispatch(updateCurrentLocation({ latitude: 12, longitude: 77 })); // the position has been allowed
});

/** What the user is asked for after a check-in. */
async function checkedIn(AttendanceMode: PunchMode) {
  const asked: string[] = [];
  const service = startAttendanceService({
    settings: () => ({ place }),
    onPromptPunchIn: () => asked.push('in'),
    onPromptPunchOut: () => asked.push('out'),
    onAttendanceDetected: () => {},
    onLocationDetected: (position: Coordinates) => (place = { ...position, address: '', foundAt: 0 }),
    onAddressDetected: () => {},
    onWorkLocationDetected: () => {},
    requestingForPermission: () => {},
  } as unknown as AttendanceHome);
  await service.getPunchInOutHistory({ TransDescription: 'Reader In', AttendanceMode });
  return { service, asked };
}

test('who comes to the office is asked to check in, though the check-out of the day before was forgotten', async () => {
  const { service, asked } = await checkedIn('geo');
  service.checkPunchInOutFromDayHistory(true, false, false);
  expect(asked).toEqual([]);
  jest.mocked(today).mockReturnValue('2026-03-03');
  service.checkPunchInOutFromDayHistory(true, false, false);
  expect(asked).toEqual(['in']);
});

test.each([
  ['so is who left the app open there overnight, and crosses no fence', 8, ['in']],
  ['who works there past midnight and looks into the app is only asked to check out on leaving', 0, ['out']],
])('%s', async (_, hour, expected) => {
  jest.mocked(today).mockReturnValue('2026-03-03');
  const { service, asked } = await checkedIn('geo');
  jest.mocked(today).mockReturnValue('2026-03-04');
  jest.setSystemTime(new Date(2026, 2, 4, hour, 10));
  jest.mocked(readKeptDay).mockResolvedValueOnce({ history: [], waiting: [] });
  jest.mocked(getPosition).mockResolvedValueOnce({ latitude: 40, longitude: 10 });
  await Promise.all([service.reloadData(), jest.advanceTimersByTimeAsync(1000)]);
  service.checkPunchInOutFromDayHistory(false, true, false);
  expect(asked).toEqual(expected);
});

test('who has come to the office since the last look is not asked to check out there', async () => {
  const { service, asked } = await checkedIn('geo');
  const look = () => Promise.all([service.reloadData(), jest.advanceTimersByTimeAsync(1000)]);
  await look();
  expect(asked.splice(0)).toEqual(['out']);
  jest.mocked(getPosition).mockResolvedValueOnce({ latitude: 40, longitude: 10 });
  place = null; // as whenever a fence is crossed
  await look();
  expect(asked).toEqual([]);
});

test.each<[string, reload: boolean]>([
  ['made for it', false],
  ['under way already', true],
])('who has punched is asked nothing by a look that was %s', async (_, reload) => {
  const { service, asked } = await checkedIn('geo');
  await Promise.all([service.reloadData(), jest.advanceTimersByTimeAsync(1000)]);
  asked.length = 0;
  place = null; // that was long ago
  jest.mocked(getPosition).mockImplementationOnce(() => wait(5000).then(() => ({ latitude: 12, longitude: 77 })));
  if (reload) void service.reloadData();
  await jest.advanceTimersByTimeAsync(1000);
  void service.findPlace();
  await jest.advanceTimersByTimeAsync(3000);
  void service.getPunchInOutHistory({ TransDescription: 'Reader In', AttendanceMode: 'geo' });
  await jest.advanceTimersByTimeAsync(5000);
  expect([place, asked]).toMatchObject([{ latitude: 12 }, []]);
});

test.each<[mode: PunchMode, isActive: boolean, asked: string[]]>([
  ['mobile', true, ['out']],
  ['mobile', false, []],
  ['geo', false, ['out']],
])('a check-in ("%s") outside of the office, seen with the app in front: %s', async (mode, isActive, expected) => {
  jest.mocked(isAppActive).mockReturnValue(isActive);
  const { service, asked } = await checkedIn(mode);
  void service.reloadData();
  await jest.advanceTimersByTimeAsync(1000);
  expect(asked).toEqual(expected);
});

test('a firm in trouble is asked less and less often for a punch that waits, and in the end each minute', async () => {
  store.dispatch(updateUserConfiguration({ HomeScreen: { HeaderVisible: true } }));
  jest.mocked(findWaitingPunches).mockResolvedValue([{} as any]);
  const { service } = await checkedIn('geo');
  const asked: number[] = [];
  jest.mocked(readDay).mockImplementation(async () => Promise.reject(void asked.push(Date.now())));
  void service.catchUp();
  await jest.advanceTimersByTimeAsync(300_000);
  service.stop();
  jest.mocked(findWaitingPunches).mockResolvedValue([]);
  expect(asked.slice(1).map((time, i) => Math.round((time - asked[i]) / 1000))).toEqual([10, 15, 23, 34, 51, 60, 60]);
});

test('the buttons follow the first answer while the day is asked for again, and no older one later', async () => {
  const { service } = await checkedIn('geo');
  const answers: ((TransDescription: string) => void)[] = [];
  jest.mocked(readKeptDay).mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((TransDescription) => resolve({ history: [{ TransDescription } as any], waiting: [] }));
      }),
  );
  for (let i = 0; i < 3; i++) void service.getPunchInOutHistory();
  await jest.advanceTimersByTimeAsync(0);
  const shown = async (answer: number, punch: string) => {
    answers[answer](punch);
    await jest.advanceTimersByTimeAsync(0);
    return service.latestPunch()?.TransDescription;
  };
  expect(await shown(0, 'Reader Out')).toBe('Reader Out');
  expect(await shown(2, 'Reader In')).toBe('Reader In');
  expect(await shown(1, 'Reader Out')).toBe('Reader In');
});
