import { dayOf, now } from '@/core/dates';
import { publishLocalNotification } from '@/core/localNotifications';
import { log } from '@/core/log';
import { confirm, flashFailure, showFlashMessage, whileBusy } from '@/core/messages';
import { isRefused, messageOf } from '@/core/sending/result';
import { store, updateLastStatus } from '@/core/store';
import { getUserInfo } from '@/core/user';
import { isAppActive } from '@/platform/appState';
import { getDeviceId, platformName } from '@/platform/device';

import { findSession, recallSession } from './approvedSession';
import { isByHand, isCheckIn, type LatestPunch } from './attendanceRules';
import { checkFace } from './faceCheck';
import { homeScreen, type HomeStore } from './homeState';
import { findPlace, knownPlace } from './place';
import { getPunchInOut } from './punches';
import { isKnownAlready } from './punchQueue';
import type { PunchMode, PunchPromptInfo, PunchType } from './types';

/** What the user is told and asked where a punch is due; `status` is what the punch means for the work locations. */
const kinds = {
  Login: {
    permission: 'PunchInAllowed',
    title: 'Check-In',
    place: 'You are in office premise.',
    other: 'Logout',
    TransDescription: 'Reader In',
    status: 'ENTER',
  },
  Logout: {
    permission: 'PunchOutAllowed',
    title: 'Check-Out',
    place: 'You are not in any office premises.',
    other: 'Login',
    TransDescription: 'Reader Out',
    status: 'EXIT',
  },
} as const;

/** Checking in, taking a break and checking out: with the buttons, or because of where the user is. */
export function createPunchFlow(home: HomeStore) {
  let isPunching = false;
  let isAsking = false;
  /** "No" ends a question until the next punch of the other kind, or until the user comes or goes with the app away. */
  const mayAsk = { Login: true, Logout: true };
  let lastAskedOn = dayOf(now(), 'device');
  /** Which punch came next, as far as it was known. */
  let lastDue: PunchType | undefined;

  /** Resolves to whether there is a new punch: with the firm, or on the device until the firm can be reached. */
  async function punch(type: PunchType, comments: string, mode: PunchMode) {
    if (isPunching) return false;
    isPunching = true;
    try {
      const { latitude, longitude, address } = knownPlace(home);
      const ofFence = homeScreen().IsGeoFenceAddressEnabled && store.getState().address;
      const result = await getPunchInOut(
        type,
        getDeviceId(),
        deviceType,
        latitude,
        longitude,
        ofFence || address,
        comments,
        mode,
        isAppActive() && !address ? findPlace(home) : undefined,
      );
      const { other, status, TransDescription } = kinds[type];
      mayAsk[type] = false;
      mayAsk[other] = true;
      void home.get().attendance?.getPunchInOutHistory({ TransDescription, AttendanceMode: mode });

      const isNew = !isKnownAlready(result);
      if (isNew || type === 'Logout') store.dispatch(updateLastStatus(status));
      if (!isNew) showFlashMessage(messageOf(result));
      return isNew;
    } catch (error) {
      log('There was no punch', error);
      return false;
    } finally {
      isPunching = false;
    }
  }

  async function punchIn(faceVerified: boolean, mode: PunchMode) {
    if (!(await punch('Login', 'Login', mode))) return;
    if (homeScreen().RequestGeoAttendance) await recallSession(home, false); // the known one may be that of another day
    const { session, tracking } = home.get();
    if (session) tracking?.startSchedule(session.start, session.end);
    if (faceVerified) return showFlashMessage('Check-In with successful Face Authentication');
    return tell('Check-In successful', 'You have checked in successfully.');
  }

  async function punchOut(kind: 'Break' | 'Logout', mode: PunchMode) {
    if (!(await punch('Logout', kind, mode))) return;
    const { session, tracking } = home.get();
    if (store.getState().isTrackingOn) tracking?.cancelSchedule(Boolean(session));
    if (kind === 'Break') return showFlashMessage('Your break has started.');
    return tell('Check-Out successful.', 'You have checked out successfully.');
  }

  async function tell(banner: string, notice: string) {
    if (!getUserInfo()) return; // the session has ended meanwhile, and it was told what becomes of the punch
    showFlashMessage(banner);
    if (!isAppActive()) await publishLocalNotification('Quorvane', notice);
  }

  /** Some firms let only those use the buttons who may attend from outside of the office. */
  async function isAllowed(type: PunchType) {
    if (!homeScreen().RequestGeoAttendance) return true;
    const isLeaving = type === 'Logout';
    await recallSession(home, isLeaving);
    if (home.get().session) return true;
    // The session may have begun, or been approved, after this screen was opened.
    const failure = await whileBusy(() => findSession(home, isLeaving)).catch((error) => error);
    if (home.get().session) return true;
    const isUnknown = failure?.type === 'FAILURE' && !isRefused(failure);
    if (isUnknown) flashFailure(failure);
    else showFlashMessage('Please apply for GEO-Attendance to your R.O.');
    return false;
  }

  /**
   * Whether the user has pressed a button last and looks at the app again, most likely in the same place: still in the
   * office after a check-out, or at work somewhere else after a check-in. The next punch would undo it, and needs a
   * question; who comes or goes later does so with the app away.
   */
  const mayBeWrong = () => {
    const latest = home.get().attendance?.latestPunch();
    return isAppActive() && Boolean(latest && isByHand(latest));
  };

  const punchByPlace = (type: PunchType) => (type === 'Login' ? punchIn(false, 'geo') : punchOut('Logout', 'geo'));

  /** The user is where a punch is due. Resolves once it is made or asked for; nobody waits for the answer. */
  async function prompt(type: PunchType, faceAuthEnabled?: boolean) {
    const { permission, title, place } = kinds[type];
    if (!homeScreen()[permission] || isPunching) return;
    const today = dayOf(now(), 'device');
    if (lastAskedOn !== today) mayAsk.Login = true; // the app may stay open in the office overnight
    lastAskedOn = today;
    if (isAppActive() ? isAsking || !mayAsk[type] : homeScreen().RequestGeoAttendance) return;
    if (home.get().isAutoCheckInOutEnabled && !mayBeWrong()) return punchByPlace(type);
    if (isAppActive()) return void ask(type, faceAuthEnabled);
    mayAsk[type] = true; // many open the app instead of answering the notice, and some firms have no button for it
    const { latitude, longitude } = knownPlace(home);
    const info: PunchPromptInfo = { deviceId: getDeviceId(), deviceType, latitude, longitude };
    if (type === 'Login') info.faceAuthEnabled = faceAuthEnabled;
    return publishLocalNotification(title, `${place} ${questionOf(title)}`, ['Yes', 'No'], type, info);
  }

  async function ask(type: PunchType, faceAuthEnabled?: boolean) {
    const { title, place } = kinds[type];
    let isRefused = false;
    isAsking = true;
    try {
      const isWanted = await confirm(title, `\n${place}\n${questionOf(title)}`);
      if (isWanted && faceAuthEnabled) {
        isRefused = !(await checkFace());
        if (!isRefused) await punchIn(true, 'geo');
        return;
      }
      if (!isWanted || type === 'Login') mayAsk[type] = false;
      if (isWanted) await punchByPlace(type);
    } finally {
      isAsking = false;
      if (isRefused) void home.get().attendance?.checkPunchInOutFromDayHistory(true, false, true); // for another try
    }
  }

  /** Whoever presses a button is asked about nothing else meanwhile. */
  const byHand = async (run: () => Promise<unknown>) => {
    isAsking = true;
    await run().finally(() => (isAsking = false));
  };

  return {
    /** Takes the latest punch of the day, which may have been made with a card, a notice or another phone. */
    follow(latest?: LatestPunch) {
      const due = latest && isCheckIn(latest) ? 'Logout' : 'Login';
      if (due !== lastDue) mayAsk[due] = true;
      lastDue = due;
    },
    promptPunchIn: (faceAuthEnabled: boolean) => prompt('Login', faceAuthEnabled),
    promptPunchOut: () => prompt('Logout'),

    checkIn: () => byHand(async () => (await isAllowed('Login')) && punchIn(false, 'mobile')),
    checkOut: (kind: 'Break' | 'Logout') =>
      byHand(async () => {
        if (!(await isAllowed('Logout'))) return;
        const plan = kind === 'Break' ? 'go for Break' : 'Check-Out';
        if (await confirm('Confirm?', `\nAre you sure you want to ${plan}?`)) await punchOut(kind, 'mobile');
      }),
  };
}

const questionOf = (title: string) => `Do you want to ${title}?`;

const deviceType = `Mobile(${platformName})`;
