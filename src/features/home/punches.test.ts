/*
 * Exercises making, keeping and sending punches against a simulated device and a simulated firm. A
 * punch goes into mockKept through the mocked store, then through the mocked services to mockTake,
 * which notes it in mockFirm.sent, uses the next of mockFirm.answers and, if the punch counts as
 * taken, adds it to mockFirm.history. Tests script the answers, switch network, app state or
 * session, and compare what was sent, what the firm has and what still waits. beforeEach does not
 * reset questions, notices or mockIsActive, so a test that uses them has to leave them as it found
 * them.
 */
import { formatDate, now } from '@/core/dates';
import { banners } from '@/core/messages';
import { failure, standIn, withStatus } from '@/core/sending/result';
import { store, updateUserInfo } from '@/core/store';
import type { ServiceResult, UserInfo } from '@/core/types';

import { promptFor } from './attendanceRules';
import type { KeptPunch } from './attendanceStore';
import { findWaitingPunches, getPunchInOut, handleAttendanceNotifications, sendWaitingPunches } from './punches';
import { coordinate, latestOf, readDay, readKeptDay } from './punchQueue';
import type { AttendanceHistoryRow, AttendanceTransaction, OfflinePunchUpload, Place } from './types';

/** What the device keeps; the database itself is tried out in the browser. */
let mockKept: KeptPunch[] = [];
/**
 * A date that starts with 2020 stands for an earlier day; whatever else is kept counts as today,
 * so no test depends on the calendar.
 */
const mockIsToday = ({ AttendanceDate }: KeptPunch) => !AttendanceDate.startsWith('2020');
/**
 * Changes the kept rows in place, found by Transid. The punches handed in are separate objects, so
 * changing those instead would leave mockKept as it was.
 */
const mockChange = (punches: KeptPunch[], change: (kept: KeptPunch) => void) =>
  mockKept.filter(({ Transid }) => punches.some((one) => one.Transid === Transid)).forEach(change);
const mockTime = () => new Date().toISOString();
const mockStore = jest.requireActual<typeof import('./attendanceStore')>('./attendanceStore');
/**
 * Gives rows of the signed-in user only, and as copies, so that the code under test can change a
 * kept row only through the store's functions.
 */
const mockSelect = (condition: (punch: KeptPunch) => boolean) =>
  mockKept.filter((one) => one.Employeeid === mockStore.me() && condition(one)).map((one) => ({ ...one }));

jest.mock('./attendanceStore', () => ({
  late: -1,
  me: () => mockStore.me(),
  // Replaces a row with the same Transid, since a punch is inserted a second time once its place
  // is known. Sorting by Transid fixes the order in which waiting punches are read and sent.
  insertAttendanceHistory: async (punch: KeptPunch) => {
    const others = mockKept.filter(({ Transid }) => Transid !== punch.Transid);
    const isBefore = (one: KeptPunch, other: KeptPunch) => one.Transid - other.Transid;
    mockKept = [...others, { ...punch }].sort(isBefore);
  },
  getAllAttendanceHistory: async () => mockSelect(mockIsToday),
  getNonSubmittedAttendanceHistory: async () => mockSelect((one) => mockIsToday(one) && !one.AttendanceSubmitted),
  getOlderNonSubmitted: async () => mockSelect((one) => !mockIsToday(one) && !one.AttendanceSubmitted),
  // The first count stays when a punch is sent again: it tells how many like it the firm had
  // before the first try, which is what a later look at the day is compared with.
  markAsSent: async (punches: KeptPunch[], known: number) =>
    mockChange(punches, (one) => {
      one.KnownBefore ??= known;
      one.CreatedAt = mockTime();
    }),
  markAsUnsure: async (punches: KeptPunch[], isAtWork: boolean) =>
    mockChange(punches, (one) => (one.CreatedAt = isAtWork ? mockTime() : null)),
  // Without a mode the second source is undefined, which Object.assign skips, so the row keeps the
  // mode it had.
  markAsSubmitted: async (punches: KeptPunch[], mode?: string) =>
    mockChange(punches, (one) => Object.assign(one, { AttendanceSubmitted: true }, mode && { AttendanceMode: mode })),
  deleteAttendanceHistory: async (punches: KeptPunch[]) => {
    mockKept = mockKept.filter(({ Transid }) => !punches.some((one) => one.Transid === Transid));
  },
  // What the firm tells replaces the submitted rows, while those that still wait are carried over
  // untouched.
  keepDayHistory: async (history: AttendanceHistoryRow[]) => {
    const Employeeid = mockStore.me();
    const told = history.map((one) => ({ ...one, Employeeid, AttendanceSubmitted: true, KnownBefore: null }));
    mockKept = [...told, ...mockKept.filter((one) => !one.AttendanceSubmitted)];
  },
}));

const waiting = () => mockKept.filter((one) => !one.AttendanceSubmitted);

/** A status with words of the firm's own, an answer as it comes, or "lost" when the firm has taken what was sent. */
type Answer = number | 'lost' | { status: number; payload: unknown; isTaken?: boolean };
/** What the firm has, and how it takes the next punches. */
const mockFirm = {
  history: [] as AttendanceHistoryRow[],
  answers: [] as Answer[],
  sent: [] as string[],
  /** What happens before it answers. */
  meanwhile: undefined as (() => unknown) | undefined,
};

/**
 * Plays the firm for one request. With no scripted answer left it says 200. "lost" becomes status
 * 0 for the app although the punches enter the history, whereas a plain 0 leaves no trace there.
 */
const mockTake = async (name: string, made: [type: string, time?: string][]): Promise<ServiceResult> => {
  mockFirm.sent.push(`${name}: ${made.map(([type]) => type)}`);
  // Runs before the answer is chosen and before a punch without a time gets one, so a delay here
  // also moves the time the firm records for a punch sent as "now".
  await mockFirm.meanwhile?.();
  const answer = mockFirm.answers.shift() ?? 200;
  const status = typeof answer === 'object' ? answer.status : answer === 'lost' ? 0 : answer;
  const payload = typeof answer === 'object' ? answer.payload : { Message: `Answer ${status}` };
  if (typeof answer === 'object' ? answer.isTaken : answer === 200 || answer === 'lost') {
    for (const [type, AttendanceDate = formatDate(now(), 'YYYY-MM-DDTHH:mm:ss', 'device')] of made) {
      const TransDescription = type === 'Login' ? 'Reader In' : 'Reader Out';
      const AttendanceMode = name === 'now' ? 'mobile' : 'mobile-offline';
      const Transid = mockFirm.history.length + 1;
      mockFirm.history.push({ Transid, TransDescription, AttendanceDate, AttendanceMode } as AttendanceHistoryRow);
    }
  }
  // A conflict resolves just as a success does; every other status rejects.
  if (status === 200 || status === 409) return withStatus({ type: 'SUCCESS', responseStatus: status, payload }, status);
  throw failure(status, payload);
};

/** The app waits no longer for an answer. */
const mockWithin = (timeLimit: number, asked: Promise<ServiceResult>) =>
  new Promise<ServiceResult>((resolve, reject) => {
    // Giving up does not stop mockTake, so the firm can still record a punch after the app has
    // been told status 0.
    const timer = setTimeout(() => reject(failure(0)), timeLimit);
    asked.then(resolve, reject).finally(() => clearTimeout(timer));
  });

jest.mock('./services', () => ({
  getDayHistory: async () => ({ type: 'SUCCESS', payload: structuredClone(mockFirm.history) }),
  SaveAttendanceTransaction: (punch: AttendanceTransaction, timeLimit: number) =>
    mockWithin(timeLimit, mockTake('now', [[punch.AttendanceType]])),
  SaveAttendanceTransactionMultiple: (punches: OfflinePunchUpload[], timeLimit = 20_000) =>
    mockWithin(
      timeLimit,
      mockTake(
        'late',
        punches.map((punch) => [punch.IsLogInOut, punch.PunchDateTime]),
      ),
    ),
}));

let mockIsOnline = true;
jest.mock('@/platform/network', () => ({ isOnline: async () => mockIsOnline }));
let mockIsActive = true;
jest.mock('@/platform/appState', () => ({ isAppActive: () => mockIsActive, onAppState: () => () => {} }));
// Has to return a promise, because getPunchInOut chains a catch onto it.
jest.mock('@/platform/notifications', () => ({ removeNotices: async () => {} }));
const mockNotices: string[] = [];
jest.mock('@/core/localNotifications', () => ({
  publishLocalNotification: async (title: string, text: string) => void mockNotices.push(text),
}));
/**
 * Collects the texts of dialogs. Tests read it with splice(0), which also empties it for the next
 * one.
 */
const mockQuestions: string[] = [];
jest.mock('@/platform/dialog', () => ({ ask: ({ text }: { text: string }) => void mockQuestions.push(text) }));

beforeEach(() => {
  mockKept = [];
  mockIsOnline = true;
  Object.assign(mockFirm, { history: [], answers: [], sent: [], meanwhile: undefined });
  banners.all().forEach(banners.remove);
  signIn();
});

/**
 * Employer 31 and employee 21 make up the key '31/21' that waitingSince writes into its rows; with
 * another pair those rows would belong to somebody else.
 */
const signIn = (Employerid = 31) => store.dispatch(updateUserInfo({ EmployeeID: 21, Employerid } as UserInfo));

/**
 * Turns a rejection into a plain value, so that a test can match a refusal and an answer in the
 * same way.
 */
const punch = (type: 'Login' | 'Logout') =>
  getPunchInOut(type, 'd1', 'Mobile(Android)', 12.5, 77.25, 'Here', type, 'mobile').catch((refusal) => refusal);
const kinds = (rows: AttendanceHistoryRow[]) => rows.map(({ TransDescription }) => TransDescription);
const flashed = () => banners.all().map(({ text }) => text);

// Where the firm has decided, nothing waits. With a 401, a 503, no answer or no network the punch
// stays on the device, and the caller gets 200 because it is kept.
test.each<[what: string, answer: Answer | 'offline', status: number, waits: boolean, flashes: string[]]>([
  ['accepted', 200, 200, false, []],
  ['made twice', 409, 409, false, []], // the caller shows why
  ['refused', 400, 400, false, ['Answer 400']],
  ['sent with a credential that has run out', 401, 200, true, []],
  ['sent to a firm in trouble', 503, 200, true, []],
  ['not answered', 0, 200, true, []],
  ['made without a network', 'offline', 200, true, []],
])('a punch that is %s', async (_, answer, status, waits, flashes) => {
  if (answer === 'offline') mockIsOnline = false;
  else mockFirm.answers = [answer];
  expect(await punch('Login')).toMatchObject(status === 400 ? { type: 'FAILURE' } : { responseStatus: status });
  expect(waiting()).toHaveLength(waits ? 1 : 0);
  expect(flashed()).toEqual(flashes);
});

test('a check-in made while the app was closed is followed by the reminder to check out', async () => {
  // The accepted row stays on the device as submitted, under the mode 'geo', so the kept day alone
  // is enough to know that a check-out is due.
  await getPunchInOut('Login', 'd1', 'Mobile(Android)', 12.5, 77.25, 'Here', 'Login', 'geo');
  expect(promptFor(latestOf(await readKeptDay()), false, true, false)).toBe('out');
});

const [In, Out] = ['Reader In', 'Reader Out'];

/** Sends a check-out after a check-in and a break that wait on the device since the network was gone. */
async function punchAfterTwo() {
  mockIsOnline = false;
  await punch('Login');
  await punch('Logout');
  mockIsOnline = true;
  return punch('Login');
}

// In the last row the 400 refuses the batch, so both are tried one at a time: the check-in gets
// 200, the check-out 409, and the new check-in the last 200. The firm therefore ends with two
// check-ins. In the row before, the new punch is not sent at all, since one before it is still
// undecided.
test.each<[what: string, answers: Answer[], sent: string[], firmHas: string[], waiting: string[]]>([
  ['are taken', [], ['late: Login,Logout', 'now: Login'], [In, Out, In], []],
  ['are not answered', [0], ['late: Login,Logout'], [], [In, Out, In]],
  [
    'are refused together',
    [400, 200, 409, 200],
    ['late: Login,Logout', 'late: Login', 'late: Logout', 'now: Login'],
    [In, In],
    [],
  ],
])('a punch after two others that %s', async (_, answers, sent, firmHas, left) => {
  // mockTake shifts answers off its array, and the table's own array is still needed below to look
  // for the 409.
  mockFirm.answers = [...answers];
  expect(await punchAfterTwo()).toMatchObject({ responseStatus: 200 });
  expect(mockFirm.sent).toEqual(sent);
  expect(kinds(mockFirm.history)).toEqual(firmHas);
  expect(kinds(waiting())).toEqual(left);
  expect(flashed().join()).toMatch(left.length ? /^Unable to sync attendance with server/ : /^$/);
  expect(mockQuestions.splice(0).join()).toMatch(answers.includes(409) ? /Check-Out of .+Answer 409/s : /^$/);
});

// The first two punches give the firm one check-in from the app. After "lost" it has two, so the
// next punch finds the third one there and does not send it again. After 0 it still has one, and
// the check-in goes out late. The card's check-in must not be mistaken for the missing one.
test.each<[what: string, answer: Answer, elsewhere: string[], sent: string[]]>([
  ['reached the firm', 'lost', [], ['now: Login']],
  ['did not', 0, [], ['now: Login', 'late: Login']],
  ['did not, after others with a card', 0, [In, Out], ['now: Login', 'late: Login']],
])('a punch without an answer that %s is there once', async (_, answer, elsewhere, sent) => {
  await punch('Login');
  await punch('Logout');
  mockFirm.history.push(...elsewhere.map((kind) => ({ TransDescription: kind, AttendanceMode: 'card' }) as KeptPunch));
  mockFirm.answers = [answer];
  // Forgets the two punches that only set the scene, so the expectation covers the last two.
  mockFirm.sent = [];
  await punch('Login');
  await punch('Logout');
  expect(mockFirm.sent).toEqual([...sent, 'now: Logout']);
  expect(kinds(mockFirm.history)).toEqual([In, Out, ...elsewhere, In, Out]);
});

test('punches sent late without an answer are there once too', async () => {
  // The batch is recorded but seems unanswered, so the third punch waits. The fourth finds the
  // batch in the firm's day, and only the third is still to be sent before it.
  mockFirm.answers = ['lost'];
  await punchAfterTwo();
  await punch('Logout');
  expect(kinds(mockFirm.history)).toEqual([In, Out, In, Out]);
});

const waitingSince = (Transid: number, AttendanceDate: string) =>
  ({ Transid, AttendanceDate, Employeeid: '31/21', TransDescription: Out, KnownBefore: null }) as KeptPunch;

/** What the app does now and then. */
const trySending = async () => {
  // sendWaitingPunches does not wait for punches of earlier days, so one more turn of the timer
  // queue lets their sending finish.
  await sendWaitingPunches().catch(() => {});
  await new Promise((resolve) => setTimeout(resolve)); // nothing waits for those of earlier days
};

// The three answers go to the old punch, to today's check-in and to the old punch again. Each last
// answer settles it, but only the refusal is told to the user, with the date of the punch.
test.each<[answer: Answer, told: RegExp]>([
  [200, /^$/],
  [409, /^$/], // it had arrived, and only the answer was lost
  [400, /03-Feb-2020 18:00/],
])('a punch of an earlier day holds up none of today, and gets a %s at the second try', async (answer, told) => {
  mockKept = [waitingSince(1, '2020-02-03 18:00:00')];
  mockFirm.answers = [0, 200, answer];
  await trySending();
  await punch('Login');
  await trySending();
  expect(mockFirm.sent).toEqual(['late: Logout', 'now: Login', 'late: Logout']);
  expect(waiting()).toEqual([]);
  expect(mockQuestions.splice(0).join()).toMatch(told);
});

test('a punch of an earlier day with which the firm has trouble keeps no other from it', async () => {
  mockKept = [waitingSince(1, '2020-02-03 18:00:00'), waitingSince(2, '2020-02-04 18:00:00')];
  // The 500 belongs to the first punch and the 200 to the second, which shows that earlier days
  // are not sent as one batch and do not stop at a failure.
  mockFirm.answers = [500, 200];
  await trySending();
  expect(waiting().map(({ Transid }) => Transid)).toEqual([1]);
});

test('who has closed the app reads in a notice that an earlier punch was refused', async () => {
  mockKept = [waitingSince(1, mockTime())];
  mockFirm.answers = [400];
  mockIsActive = false;
  await punch('Login');
  mockIsActive = true;
  expect([mockNotices.splice(0).join(), mockQuestions]).toEqual([
    expect.stringMatching(/Check-Out of .+Answer 400/s),
    [],
  ]);
});

/**
 * The payload is marked as words that are not the firm's, so the status alone must not decide what
 * becomes of a punch.
 */
const byOthers = (status: number) => ({ status, payload: standIn('Something went wrong.') });

// Each answer is given twice, to a punch of today and to one of an earlier day, as the two are
// sent separately. The same 403 or 409 settles a punch with the firm's words and leaves it waiting
// without them; 404 and 429 leave it waiting even with words.
test.each<[what: string, answer: Answer, waits: boolean]>([
  ['nothing, or a web page', 0, true],
  ['a 403 of somebody on the way', byOthers(403), true],
  ['a 407 of somebody on the way', byOthers(407), true],
  ['a 409 of somebody on the way', byOthers(409), true],
  ['a 404 with words', 404, true],
  ['a 429 with words', 429, true],
  ['a 403 with words of the firm', 403, false],
  ['a 200 with words of the firm', 200, false],
  ['a 200 without any, while the firm tells the day', { status: 200, payload: true }, false],
])('what waits on the device and gets %s', async (_, answer, waits) => {
  mockKept = [waitingSince(1, mockTime()), waitingSince(2, '2020-02-03 18:00:00')];
  mockFirm.answers = [answer, answer];
  await trySending();
  expect(waiting()).toHaveLength(waits ? 2 : 0);
  expect(mockQuestions.splice(0)).toHaveLength(answer === 403 ? 2 : 0);
});

test('who answers without words, and tells no day either, may be somebody on the way', async () => {
  mockKept = [waitingSince(1, mockTime()), waitingSince(2, '2020-02-03 18:00:00')];
  mockFirm.answers = [byOthers(200), { status: 200, payload: {} }];
  // The day is no longer a list, so the firm's history cannot confirm anything. Neither answer is
  // marked as taken, so mockTake does not try to push into this object.
  mockFirm.meanwhile = () => (mockFirm.history = {} as never);
  await trySending();
  expect(waiting()).toHaveLength(2);
});

test('a punch that got an empty answer stays until the firm tells it', async () => {
  mockFirm.answers = [{ status: 200, payload: {}, isTaken: true }];
  await punch('Login');
  expect(kinds(waiting())).toEqual([In]);
  // Finds the punch in the firm's day and settles it without sending: the list of what was sent
  // stays at one.
  await sendWaitingPunches();
  expect(waiting()).toEqual([]);
  expect(mockFirm.sent).toEqual(['now: Login']);

  // On the next day it would be sent again.
  mockFirm.answers = [{ status: 200, payload: {}, isTaken: true }];
  // With the app in the background the day is read right after the unsure answer, so the punch is
  // settled without another call.
  mockIsActive = false;
  await punch('Logout');
  mockIsActive = true;
  expect(waiting()).toEqual([]);
});

test.each([25_000, 70_000])('a firm that takes %i ms has each punch once, and in their order', async (time) => {
  jest.useFakeTimers();
  // Only the first request is slow, because the function removes itself before it starts to wait.
  mockFirm.meanwhile = () => {
    mockFirm.meanwhile = undefined;
    return new Promise((resolve) => setTimeout(resolve, time));
  };
  for (const type of ['Login', 'Logout'] as const) {
    // Cannot be awaited: the punch is settled only as the fake clock moves. After 21 seconds the
    // check-in has been given up by the app while the firm is still busy with it.
    void punch(type);
    await jest.advanceTimersByTimeAsync(type === 'Login' ? 21_000 : 0);
  }
  expect(kinds(waiting())).toEqual([In, Out]);
  expect(flashed()).toEqual(['Unable to sync attendance with server. Your punch is kept and will be sent.']);
  for (let tries = 0; tries < 8; tries++) {
    void sendWaitingPunches().catch(() => {});
    await jest.advanceTimersByTimeAsync(10_000);
  }
  // Later tests wait for a real setTimeout and would hang on the fake clock.
  jest.useRealTimers();
  expect(waiting()).toEqual([]);
  // The firm stamps the check-in when it is done, at 25 or 70 seconds, but the check-out was
  // pressed at 21. Its own time would put it first, so it has to arrive with a later one. Both
  // notations of the date are made alike to be compared as text.
  const times = mockFirm.history.map(({ AttendanceDate }) => AttendanceDate.replace('T', ' '));
  expect(kinds(mockFirm.history)).toEqual([In, Out]);
  expect([...times].sort()).toEqual(times);
});

test('what waits leaves at once and in its order, though the clock was an hour ahead when it was made', async () => {
  // Reading this row lifts the counter behind Transid an hour ahead, so the new check-in gets a
  // higher number than the check-out. Taken from the clock alone it would be lower and sorted
  // first.
  mockKept = [waitingSince(Date.now() + 3_600_000, mockTime())];
  await findWaitingPunches(); // as the app does at its start
  mockIsOnline = false;
  await punch('Login');
  mockIsOnline = true;
  await sendWaitingPunches();
  expect(mockFirm.sent).toEqual(['late: Logout,Login']);
});

test('what waits is for one firm, though another one has the same number for somebody', async () => {
  mockIsOnline = false;
  await punch('Login');
  mockIsOnline = true;
  // The employee number stays 21 and only the employer changes, so the row is no longer found
  // until the first user is back.
  signIn(7);
  expect(await sendWaitingPunches()).toBe(false);
  signIn();
  expect(await sendWaitingPunches()).toBe(true);
});

test('nobody waits for what has to be sent first, and a punch that had to wait goes with its own time', async () => {
  jest.useFakeTimers();
  mockKept = [waitingSince(1, mockTime())];
  mockFirm.meanwhile = () => new Promise((resolve) => setTimeout(resolve, 40_000));
  const pressed = punch('Login');
  // The caller is released after 20 seconds of patience and one more for dealing with the last
  // answer. The new punch is then too late to be sent as "now" and stays behind the check-out.
  await jest.advanceTimersByTimeAsync(21_000);
  expect(await pressed).toEqual({ responseStatus: 200 });
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(mockFirm.sent).toEqual(['late: Logout']);
  expect(kinds(waiting())).toEqual([Out, In]);
});

test('a punch is not taken for an earlier one when the user is signed out while it is sent', async () => {
  await punch('Login');
  await punch('Logout');
  mockKept.push(waitingSince(Date.now() + 2, mockTime()));
  // Earlier punches go first, so the 401 meets the waiting check-out, and the user is signed out
  // at that moment. The firm already has a check-out from before, which must not count as this
  // one.
  mockFirm.answers = [401];
  mockFirm.meanwhile = () => store.dispatch(updateUserInfo(null));
  await punch('Login');
  // Left in place, it would sign the user out again at the next request.
  mockFirm.meanwhile = undefined;
  signIn();
  await punch('Logout');
  expect(kinds(mockFirm.history)).toEqual([In, Out, Out, In, Out]);
});

const at = (time: string, AttendanceMode: string) =>
  ({ AttendanceDate: `2026-03-02T${time}`, AttendanceMode }) as KeptPunch;

// A later card punch outranks what waits on the device. One sent from the app does not, even at
// 12:05 against 12:00.
test.each<[history: KeptPunch[], waiting: KeptPunch[], latest: string | undefined]>([
  [[], [], undefined],
  [[at('09:00', 'card')], [], '09:00'],
  [[at('09:00', 'card')], [at('12:00', 'mobile-offline')], '12:00'],
  [[at('13:00', 'card')], [at('12:00', 'mobile-offline')], '13:00'],
  [[at('12:05', 'mobile')], [at('12:00', 'mobile-offline')], '12:00'], // the clocks differ
])('the latest punch of %j and, on the device, %j', (history, waiting, latest) => {
  // Cuts off the 11 characters of '2026-03-02T', which leaves the time.
  expect(latestOf({ history, waiting })?.AttendanceDate.slice(11)).toBe(latest);
});

test('a row that says nothing of a punch does not hide the latest one', async () => {
  await punch('Login');
  mockFirm.history.push({ Transid: 9, TransDescription: null } as unknown as AttendanceHistoryRow);
  expect(latestOf(await readDay())?.TransDescription).toBe(In);
});

// Only "Yes" on a check-in or check-out notice makes a punch. Where a face is asked for, a notice
// is the whole result and the firm hears nothing.
test.each<[action: string, messageId: string, faceAuthEnabled: boolean, sent: string[], notices: RegExp]>([
  ['Yes', 'Login', false, ['now: Login'], /^$/],
  ['Yes', 'Login', true, [], /face/],
  ['No', 'Login', false, [], /^$/],
  ['Yes', 'Wish', false, [], /^$/],
])('"%s" on the notice %s, with a face asked for: %s', async (action, messageId, faceAuthEnabled, sent, notices) => {
  await handleAttendanceNotifications({ action, messageId, userInfo: { deviceId: 'd1', faceAuthEnabled } });
  expect(mockFirm.sent).toEqual(sent);
  expect(mockNotices.splice(0).join()).toMatch(notices);
});

// Signed out beforehand, the handler stops before a punch is made. Signed out during the request,
// the punch is already on the device under the user's key and stays there after the 401.
test.each<[when: string, end: (sessionEnds: () => void) => void, waits: number, told: RegExp]>([
  ['before', (sessionEnds) => sessionEnds(), 0, /nothing was recorded/],
  ['with', (sessionEnds) => (mockFirm.meanwhile = sessionEnds), 1, /kept .+ sign in/],
])('a session that ends %s "Yes" on a notice: who is signed out hears of it', async (_, end, waits, told) => {
  mockFirm.answers = [401];
  mockIsActive = false;
  end(() => store.dispatch(updateUserInfo(null)));
  await handleAttendanceNotifications({ action: 'Yes', messageId: 'Login', userInfo: { deviceId: 'd1' } });
  mockIsActive = true;
  expect(waiting()).toHaveLength(waits);
  expect(mockNotices.splice(0).join()).toMatch(told);
});

test('a punch is on the device before its place is known, and gets it later', async () => {
  mockIsOnline = false;
  // The promise's executor runs at once and replaces this function, so it is the real resolver by
  // the time it is called.
  let tell = (_: Place) => {};
  const finding = new Promise<Place>((resolve) => (tell = resolve));
  const pressed = getPunchInOut('Login', 'd1', 'Mobile(Android)', '', '', '', 'Login', 'mobile', finding);
  await new Promise((resolve) => setTimeout(resolve));
  expect(waiting()).toMatchObject([{ latitude: '', Description: '' }]);
  tell({ latitude: 12.5, longitude: 77.25, address: 'Here' });
  await pressed;
  // The kept row describes the place by its coordinates; the address 'Here' goes only into the
  // transaction for the firm.
  expect(waiting()).toMatchObject([{ latitude: '12.5', Description: '12.5, 77.25' }]);
});

test('an unknown place is sent as one', () => {
  // Zero is a real coordinate and must not be treated like a missing one.
  expect(['', null, undefined, '12.5', 0].map(coordinate)).toEqual(['', '', '', 12.5, 0]);
});
