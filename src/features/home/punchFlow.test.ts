import { writeDevice } from '@/core/deviceStore';
import { banners } from '@/core/messages';
import { store, updateUserConfiguration, updateUserInfo } from '@/core/store';
import type { UserInfo } from '@/core/types';
import { wait } from '@/core/wait';
import { ask } from '@/platform/dialog';
import { showNotice } from '@/platform/notifications';

import { createHomeState, type HomeState } from './homeState';
import { notePlace } from './place';
import { createPunchFlow } from './punchFlow';
import { getPunchInOut } from './punches';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));
jest.mock('@/platform/notifications', () => ({ showNotice: jest.fn(), setBadge: jest.fn() }));
let mockIsActive = true;
let mockTell = (_: string) => {};
jest.mock('@/platform/appState', () => ({
  isAppActive: () => mockIsActive,
  onAppState: (listener: typeof mockTell) => {
    mockTell = listener;
    return () => {};
  },
}));
let mockLast: unknown;
jest.mock('@/platform/location', () => ({ getLastPosition: async () => mockLast }));
jest.mock('./punches', () => ({ getPunchInOut: jest.fn(async () => ({ responseStatus: 200 })) }));

const settled = () => new Promise((resolve) => setTimeout(resolve));

/** The user answers each question so. */
const answer = (button: 'Yes' | 'No') =>
  jest.mocked(ask).mockImplementation(({ buttons }) => buttons.find(({ text }) => text === button)!.onPress!());

function start({ appState = 'active', ...state }: Partial<HomeState>, RequestGeoAttendance = false) {
  mockIsActive = appState === 'active';
  jest.clearAllMocks();
  store.dispatch(updateUserInfo({ EmployeeID: 21, Employerid: 31 } as UserInfo));
  store.dispatch(
    updateUserConfiguration({ HomeScreen: { PunchInAllowed: true, PunchOutAllowed: true, RequestGeoAttendance } }),
  );
  const home = createHomeState();
  home.set(state);
  return createPunchFlow(home);
}

const happened = () =>
  Object.entries({ question: ask, notice: showNotice, punch: getPunchInOut })
    .filter(([, mock]) => jest.mocked(mock).mock.calls.length)
    .map(([name]) => name)
    .join(' and ');

const away: Partial<HomeState> = { appState: 'inactive' };
const automatic: Partial<HomeState> = { isAutoCheckInOutEnabled: true };
const pressedButton = {
  attendance: {
    latestPunch: () => ({ AttendanceMode: 'mobile' }),
    getPunchInOutHistory: async () => {},
    findPlace: async () => {},
  } as any,
};

test.each<[string, Partial<HomeState>, mustRequest: boolean, needsFace: boolean, string]>([
  ['in front', {}, false, false, 'question and punch'],
  ['in front, where attendance has to be asked for', {}, true, false, 'question and punch'],
  ['in front, where a face is needed', {}, false, true, 'question'],
  ['in front, automatic', automatic, false, true, 'punch'],
  [
    'in front, automatic, after leaving by button',
    { ...automatic, ...pressedButton },
    false,
    false,
    'question and punch',
  ],
  ['away', away, false, true, 'notice'],
  ['away, where attendance has to be asked for', away, true, false, ''],
  ['away, automatic', { ...away, ...automatic }, false, false, 'punch and notice'],
])('who arrives with the app %s', async (_, state, mustRequest, needsFace, expected) => {
  answer('Yes');
  start(state, mustRequest).promptPunchIn(needsFace);
  await settled();
  expect(happened().split(' and ').sort()).toEqual(expected.split(' and ').sort());
});

test('nobody is tracked because of a session that was approved for another day', async () => {
  await writeDevice('GeoAttendance', { user: '31/21', requests: [], sessions: [] });
  answer('Yes');
  const tracking = { startSchedule: jest.fn(), cancelSchedule: jest.fn() };
  start({ session: { start: '00:00', end: '23:59' }, tracking }, true).promptPunchIn(false);
  await settled();
  expect(getPunchInOut).toHaveBeenCalled();
  expect(tracking.startSchedule).not.toHaveBeenCalled();
});

test('who has checked in by hand outside of the office is not checked out without a question', async () => {
  answer('No');
  start({ ...automatic, ...pressedButton }).promptPunchOut();
  await settled();
  expect(happened()).toBe('question');
});

test('"No" ends a question until the next punch of the other kind', async () => {
  answer('No');
  const flow = start({});
  const questions = async () => {
    jest.mocked(ask).mockClear();
    flow.promptPunchIn(false);
    await settled();
    flow.promptPunchOut();
    await settled();
    return jest.mocked(ask).mock.calls.map(([{ title }]) => title);
  };
  expect(await questions()).toEqual(['Check-In', 'Check-Out']);
  expect(await questions()).toEqual([]);
  await flow.checkIn();
  expect(await questions()).toEqual(['Check-Out']);
  flow.follow({ TransDescription: 'Reader In', AttendanceMode: 'mobile' });
  flow.follow({ TransDescription: 'Reader Out', AttendanceMode: 'card' });
  expect((await questions())[0]).toBe('Check-In');

  // On the next morning a notice asks, and whoever opens the app instead of answering it finds the question there.
  mockIsActive = false;
  flow.promptPunchIn(false);
  mockIsActive = true;
  expect(await questions()).toEqual(['Check-In']);

  // The same where the app stayed open in the office overnight.
  jest.useFakeTimers({ now: Date.now() + 86_400_000, advanceTimers: true });
  expect(await questions()).toEqual(['Check-In']);
  jest.useRealTimers();
});

test('a second press sends no second punch, and one that the firm has already shows its words', async () => {
  const flow = start({});
  const refusal = { responseStatus: 409, payload: { Message: 'You are in already.' } };
  jest.mocked(getPunchInOut).mockResolvedValueOnce(refusal);
  await Promise.all([flow.checkIn(), flow.checkIn()]);
  expect(getPunchInOut).toHaveBeenCalledTimes(1);
  expect(banners.all().at(-1)?.text).toBe('You are in already.');
  await flow.promptPunchIn(false); // before the day's punches are known
  expect(ask).not.toHaveBeenCalled();
});

const [flat, office] = [12.5, 12.6].map((latitude) => ({ latitude, longitude: 77.25 }));

test.each<[string, minutesAgo: number, search: number, last: unknown, leaves: boolean, waits: number, told: any[]]>([
  ['was found at home four minutes ago', 4, 0, undefined, false, 0, [12.5, 'Elm Street']],
  ['was found at home last evening', 720, 2000, undefined, false, 2000, [12.6, 'Lantern Yard']],
  ['was found at home last evening, with a slow phone', 720, 9000, office, false, 3000, [12.6, '']],
  ['was found at home last evening, and stands in a lift', 720, 9000, undefined, false, 3000, ['', '']],
  ['was found at home last evening, and puts the phone away', 720, 9000, undefined, true, 0, ['', '']],
])('who checks in and %s', async (_, minutesAgo, search, last, leaves, waits, told) => {
  mockLast = last;
  jest.useFakeTimers({ now: Date.now() - minutesAgo * 60_000 });
  const home = createHomeState();
  const attendance = {
    getPunchInOutHistory: async () => {},
    async findPlace() {
      await wait(search);
      notePlace(home, office, 'Lantern Yard');
      home.set({ currentAddress: 'Lantern Yard' });
    },
  } as any;
  home.set({ currentAddress: 'Elm Street', attendance });
  notePlace(home, flat, 'Elm Street');
  jest.setSystemTime(Date.now() + minutesAgo * 60_000);

  jest.clearAllMocks();
  void createPunchFlow(home).checkIn();
  await jest.advanceTimersByTimeAsync(0);
  const [[, , , latitude, , address, , , finding]] = jest.mocked(getPunchInOut).mock.calls;
  if (leaves) mockTell('inactive');
  const begin = Date.now();
  const isFound = Promise.resolve(finding).then(
    (found) => [found ?? { latitude, address }, Date.now() - begin] as const,
  );
  await jest.advanceTimersByTimeAsync(3000);
  const [found, waited] = await isFound;
  expect(waited).toBe(waits);
  expect([found.latitude, found.address]).toEqual(told);
  jest.useRealTimers();
});
