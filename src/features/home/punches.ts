import { isInternetAvailable } from '@/core/client/processURL';
import { formatDate, now } from '@/core/dates';
import { emitEvent } from '@/core/events';
import { publishLocalNotification } from '@/core/localNotifications';
import { log } from '@/core/log';
import { showFlashMessage, whileBusy } from '@/core/messages';
import { failure, messageOf } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import { getUserInfo } from '@/core/user';
import { isAppActive } from '@/platform/appState';
import { getDeviceId } from '@/platform/device';
import { removeNotices, type PressedNotice } from '@/platform/notifications';
import { oneByOne } from '@/platform/oneByOne';

import {
  deleteAttendanceHistory,
  getNonSubmittedAttendanceHistory,
  getOlderNonSubmitted,
  insertAttendanceHistory,
  markAsSent,
  markAsSubmitted,
  me,
  type KeptPunch,
} from './attendanceStore';
import {
  coordinate,
  countLike,
  isKnownAlready,
  leaveUnsure,
  outcomeOf,
  readDay,
  sendEarlierPunches,
  sendOlderPunches,
} from './punchQueue';
import { SaveAttendanceTransaction } from './services';
import type { AttendanceTransaction, Place, PunchMode, PunchPromptInfo, PunchType } from './types';

/**
 * Punches. Resolves with the firm's answer, or with nothing but the status 200 when the punch waits on the device; a
 * conflict (status 409) resolves too, and its message is the caller's to show. Rejects when the punch was refused or
 * could not be kept, after telling the user.
 */
export async function getPunchInOut(
  attendanceType: PunchType,
  deviceId: string,
  deviceName: string,
  latitude: number | string,
  longitude: number | string,
  description: string,
  comments: string,
  attendanceMode: PunchMode,
  /** For a place that is still looked for; its address stands in where there is no description. */
  finding?: Promise<Place>,
): Promise<Partial<ServiceResult>> {
  const user = getUserInfo();
  if (!user) throw failure(0);
  removeNotices(['Login', 'Logout']).catch((error) => log('An old question about a punch still stands', error));
  const punch = keptPunch(attendanceType, latitude, longitude);
  atHand.add(punch);
  const keeping = keep(punch); // before anything else: the app can be closed at any moment
  return whileBusy(async () => {
    const transaction: AttendanceTransaction = {
      EmployeeId: user.EmployeeID,
      SourceEmployeeID: '',
      AttendanceType: attendanceType,
      AttendanceMode: attendanceMode,
      DeviceID: deviceId,
      DeviceName: deviceName,
      Latitude: coordinate(latitude),
      Longitude: coordinate(longitude),
      Description: description,
      Comments: comments,
    };
    const end = performance.now() + patience;
    const sending = inTurn(async () => {
      const isKept = await keeping;
      if (finding) addPlace(await finding, transaction, punch);
      if (finding && isKept) await keep(punch);
      return send(transaction, punch, end, isKept);
    }).finally(() => atHand.delete(punch));
    sending.catch((refusal) => {
      void tell(refusal);
      emitEvent('NotificationActionBroadcaster', { attendanceServiceRefresh: 1 }); // the firm may know which one is due
    });
    return waitUntil(end, sending, async () => ((await keeping) ? { responseStatus: 200 } : sending));
  });
}

function addPlace({ latitude, longitude, address }: Place, transaction: AttendanceTransaction, punch: KeptPunch) {
  transaction.Latitude = coordinate(latitude);
  transaction.Longitude = coordinate(longitude);
  transaction.Description ||= address;
  Object.assign(punch, keptPlace(latitude, longitude));
}

/** Somebody stands at the door: whatever has to be sent first, nobody waits longer. */
const patience = 20_000;

function waitUntil<T>(end: number, work: Promise<T>, otherwise: () => Promise<T>) {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, end - performance.now() + 1000); // until the last answer is dealt with
  });
  return Promise.race([work, late.then(otherwise)]).finally(() => clearTimeout(timer));
}

let lastTransid = 0;

function keptPunch(type: PunchType, latitude: number | string, longitude: number | string): KeptPunch {
  const time = now();
  lastTransid = Math.max(time.valueOf(), lastTransid + 1);
  return {
    AccessMachineId: null,
    AttendanceDate: formatDate(time, 'YYYY-MM-DD HH:mm:ss', 'device'),
    AttendanceMode: 'mobile-offline',
    Employeeid: me(),
    ...keptPlace(latitude, longitude),
    MachineIPName: null,
    TransDescription: type === 'Login' ? 'Reader In' : 'Reader Out',
    Transid: lastTransid,
    AttendanceSubmitted: false,
    KnownBefore: null,
  };
}

const keptPlace = (latitude: number | string, longitude: number | string) => ({
  Description: coordinate(latitude) === '' ? '' : `${latitude}, ${longitude}`,
  latitude: String(latitude),
  Longitude: String(longitude),
});

/** Resolves to whether the device has the punch now. A page without a database can still punch while it is online. */
const keep = (punch: KeptPunch) =>
  insertAttendanceHistory(punch).then(
    () => true,
    () => false,
  );

/** Each punch has to know what became of those before it. */
const inTurn = oneByOne();

/** Those whose turn has not ended: nothing else may send them. */
const atHand = new Set<KeptPunch>();
const isEarlier = ({ Transid }: KeptPunch) => ![...atHand].some((punch) => punch.Transid === Transid);

async function send(transaction: AttendanceTransaction, punch: KeptPunch, end: number, isKept: boolean) {
  const leave = async () => {
    if (!isKept) throw failure(0);
    if (!getUserInfo()) await say(keptForSignIn);
    return { responseStatus: 200 };
  };
  /** The same user is there, and it is not too late: the firm takes the time of its answer for that of the punch. */
  const isStillNow = () => me() === punch.Employeeid && performance.now() < end;
  if (!isStillNow() || !(await new Promise(isInternetAvailable))) return leave();
  if (isKept) {
    try {
      const history = await sendEarlierPunches(isEarlier, transaction.DeviceID);
      if (!isStillNow()) return leave();
      await markAsSent([punch], countLike(punch, history));
    } catch (error) {
      log('The punches on the device could not be sent', error);
      showFlashMessage('Unable to sync attendance with server. Your punch is kept and will be sent.');
      return leave();
    }
  }
  const begin = performance.now();
  const result = await SaveAttendanceTransaction(transaction, end - begin).catch((refusal) => refusal);
  const outcome = outcomeOf(result);
  if (outcome === 'unsure') {
    if (isKept) await leaveUnsure([punch], begin);
    // The firm tells only today, and the app may not be opened before tomorrow: it would be sent again then.
    if (isKept && !isAppActive()) await readDay().catch((error) => log('A punch may be sent twice', error));
    return leave();
  }
  const settle = () => {
    // Until the firm tells the day again, this is the punch that decides about the next reminder.
    if (outcome === 'accepted') return markAsSubmitted([punch], transaction.AttendanceMode);
    return isKnownAlready(result) ? markAsSubmitted([punch]) : deleteAttendanceHistory([punch]);
  };
  if (isKept) await settle().catch((error) => log('A punch stays on the device', error));
  if (outcome === 'refused' && result.type === 'FAILURE') throw result;
  return result as ServiceResult;
}

/** All that wait on the device, whenever they were made. */
export async function findWaitingPunches() {
  const kept = [...(await getOlderNonSubmitted()), ...(await getNonSubmittedAttendanceHistory())];
  lastTransid = Math.max(lastTransid, ...kept.map(({ Transid }) => Transid)); // the clock may have been set back
  return kept;
}

/** Sends what has waited on the device, and resolves to whether there was anything of today. */
export async function sendWaitingPunches() {
  if (!(await new Promise(isInternetAvailable))) return false;
  sendOlderPunches(isEarlier, getDeviceId()).catch((error) => log('Punches of earlier days were not sent', error));
  return inTurn(async () => {
    const kept = await getNonSubmittedAttendanceHistory();
    const isWaiting = kept.some(isEarlier);
    if (isWaiting) await sendEarlierPunches(isEarlier, getDeviceId());
    return isWaiting;
  });
}

/** A message on the screen is lost on somebody who is not looking at the app, and a notice on who is. */
const say = async (text: string) =>
  isAppActive() ? showFlashMessage(text) : publishLocalNotification('Quorvane', text);
const tell = (result: unknown) => say(messageOf(result));

const faceNeeded = 'This work location asks for your face. Please open Quorvane to check in.';
const keptForSignIn = 'You are signed out. Your punch is kept and will be sent when you sign in to Quorvane.';
const signInNeeded = 'You are signed out, and nothing was recorded. Please open Quorvane and sign in.';

/** Answers the buttons of the notices that ask for a punch; the app may have no screen then. */
export async function handleAttendanceNotifications({ action, messageId, userInfo }: PressedNotice) {
  if (action !== 'Yes' || (messageId !== 'Login' && messageId !== 'Logout')) return;
  const { deviceId, deviceType, latitude = '', longitude = '', faceAuthEnabled } = userInfo as PunchPromptInfo;
  if (!getUserInfo()) return say(signInNeeded);
  if (faceAuthEnabled) return publishLocalNotification('Check-In', faceNeeded);
  const punch = getPunchInOut(
    messageId,
    deviceId,
    deviceType,
    latitude,
    longitude,
    'Push notification',
    messageId,
    'geo',
  );
  const result = await punch.catch((refusal) => log('The punch was not made', refusal));
  if (!result) return;
  if (isKnownAlready(result)) await tell(result);
  emitEvent('NotificationActionBroadcaster', { attendanceServiceRefresh: 1 });
}
