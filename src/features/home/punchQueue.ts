import AppConstants from '@/core/AppConstants';
import { formatDate, readDate } from '@/core/dates';
import { publishLocalNotification } from '@/core/localNotifications';
import { log } from '@/core/log';
import { showAlert } from '@/core/messages';
import { failure, isAccepted, isFromFirm, isRefused, messageOf, statusOf } from '@/core/sending/result';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { isAppActive } from '@/platform/appState';
import { platformName } from '@/platform/device';

import { isCheckIn, isFromApp } from './attendanceRules';
import {
  deleteAttendanceHistory,
  getAllAttendanceHistory,
  getNonSubmittedAttendanceHistory,
  getOlderNonSubmitted,
  insertAttendanceHistory,
  keepDayHistory,
  late,
  markAsSent,
  markAsSubmitted,
  markAsUnsure,
  me,
  type KeptPunch,
} from './attendanceStore';
import { getDayHistory, SaveAttendanceTransactionMultiple } from './services';
import type { AttendanceHistoryRow, OfflinePunchUpload } from './types';

/**
 * What became of a punch that was sent. "unsure": there was no answer, or one that says nothing about the punch. It
 * then stays on the device until the firm tells it among those of the day.
 */
export function outcomeOf(result: unknown): 'accepted' | 'refused' | 'unsure' {
  if (isRefused(result)) return 'refused';
  return isAccepted(result) && isFromFirm(result) ? 'accepted' : 'unsure';
}

/**
 * How long a firm that has not answered may still be at work on a punch, in milliseconds. Until then it tells the day
 * without that punch, and whatever is sent meanwhile comes before it.
 */
const workTime = 60_000;

/** The device's clock may have been set since. */
const isAtWork = ({ KnownBefore, CreatedAt }: KeptPunch) =>
  KnownBefore !== null && Math.abs(Date.now() - Date.parse(CreatedAt ?? '')) < workTime;

/** After an answer that leaves it open: what broke at once has most likely not reached the firm. */
export const leaveUnsure = (punches: KeptPunch[], begin: number) =>
  markAsUnsure(punches, performance.now() - begin > 5000).catch((error) => log('A punch may be sent late', error));

/** The firm has such a punch and takes no second one. */
export const isKnownAlready = (result: unknown) => statusOf(result) === AppConstants.ErrorCodes.requestAlreadyDone;

/** How many punches of the same kind were made with the app. */
export const countLike = (punch: KeptPunch, history: AttendanceHistoryRow[]) =>
  history.filter((one) => isFromApp(one) && isCheckIn(one) === isCheckIn(punch)).length;

/**
 * Whether the firm has a punch whose sending got no answer. It has when it tells one more of that kind than it was known
 * to have before; one that was sent late is known by its time.
 */
function isInHistory(punch: KeptPunch, history: AttendanceHistoryRow[]) {
  if (punch.KnownBefore === null) return false;
  if (punch.KnownBefore !== late) return countLike(punch, history) > punch.KnownBefore;
  const time = readDate(punch.AttendanceDate, 'written');
  const atThatTime = history.filter((one) => readDate(one.AttendanceDate, 'written').isSame(time, 'second'));
  return countLike(punch, atThatTime) > 0;
}

/** A position as the services take it; an unknown one stays empty, since 0, 0 is a place. */
export const coordinate = (value: number | string | null | undefined) =>
  value === '' || value === null || isNaN(Number(value)) ? '' : Number(value);

function lateUpload(punch: KeptPunch, EmployeeId: number | string, DeviceID: string): OfflinePunchUpload {
  const type = isCheckIn(punch) ? 'Login' : 'Logout';
  return {
    EmployeeId,
    IsLogInOut: type,
    MachineIPName: '',
    SourceEmployeeID: EmployeeId,
    AttendanceMode: 'mobile-offline',
    DeviceID,
    DeviceName: `Mobile(${platformName.toLowerCase()})`,
    Latitude: coordinate(punch.latitude),
    Longitude: coordinate(punch.Longitude),
    Description: punch.Description,
    PunchDateTime: punch.AttendanceDate,
    AttendanceDate: formatDate(punch.AttendanceDate, 'YYYY-MM-DD', 'written'),
    Comments: type,
  };
}

/** Whatever doesn't say what it was would hide the buttons for the next punch. */
const isTold = ({ TransDescription }: AttendanceHistoryRow) =>
  typeof TransDescription === 'string' && !!TransDescription.trim();

/** Today's punches, the latest last: those that the firm has, and those that wait on the device. */
interface Day {
  history: AttendanceHistoryRow[];
  waiting: KeptPunch[];
}

/** Asks the firm, and rejects when it doesn't tell. */
export async function readDay(): Promise<Day> {
  const user = me();
  const keptBefore = getAllAttendanceHistory().catch(() => undefined);
  const answer = await getDayHistory();
  if (me() !== user) throw failure(0); // it is not the day of who is signed in now
  const told = statusOf(answer) === 204 ? [] : (answer.payload ?? []);
  if (!Array.isArray(told)) throw answer;
  const history = recordsIn(told).filter(isTold);
  const before = await keptBefore;
  if (!before) return { history, waiting: [] }; // nothing can be kept here
  const kept = await getNonSubmittedAttendanceHistory().catch(() => []);
  const known = kept.filter((punch) => isInHistory(punch, history));
  const keep = () => keepDayHistory(history, before).then(() => deleteAttendanceHistory(known));
  await keep().catch((error) => log('The punches of the day could not be kept', error));
  return { history, waiting: kept.filter((punch) => !known.includes(punch)) };
}

/** The same as far as the device knows it. */
export async function readKeptDay(): Promise<Day> {
  const kept = await getAllAttendanceHistory();
  return {
    history: kept.filter((punch) => punch.AttendanceSubmitted),
    waiting: kept.filter((punch) => !punch.AttendanceSubmitted),
  };
}

/**
 * The latest punch of the day. The app sends none before those that wait on the device, so that only one made elsewhere
 * can be newer than these.
 */
export function latestOf({ history, waiting }: Day): AttendanceHistoryRow | undefined {
  const [told, own] = [history.at(-1), waiting.at(-1)];
  if (!told || !own) return told ?? own;
  const time = (punch: AttendanceHistoryRow) => readDate(punch.AttendanceDate, 'written');
  return !isFromApp(told) && time(told).isAfter(time(own)) ? told : own;
}

type Choice = (punch: KeptPunch) => boolean;

/**
 * Sends those of today that wait on the device, and resolves with all that the firm then has of today. Rejects when they
 * can't be sent now.
 */
export async function sendEarlierPunches(isEarlier: Choice, deviceId: string): Promise<AttendanceHistoryRow[]> {
  const known = await readKeptDay();
  if (!known.waiting.some(isEarlier)) return known.history;
  for (;;) {
    const { history, waiting } = await readDay();
    const earlier = waiting.filter(isEarlier);
    if (!earlier.length) return history;
    if (earlier.some(isAtWork)) throw failure(0);
    await putInOrder(earlier, history);
    await upload(earlier, deviceId);
  }
}

/**
 * Sends those of earlier days, which hold up nothing. The firm may have trouble with one each time, so that each goes by
 * itself; and it does not tell these days, so that another try may bring it a second one: it has all the time until then.
 */
export const sendOlderPunches = (isEarlier: Choice, deviceId: string) =>
  (sendingOlder ??= sendOlder(isEarlier, deviceId).finally(() => {
    sendingOlder = undefined;
  }));

let sendingOlder: Promise<void> | undefined;

async function sendOlder(isEarlier: Choice, deviceId: string) {
  for (const punch of await getOlderNonSubmitted()) {
    if (!isEarlier(punch) || isAtWork(punch)) continue;
    const sending = upload([punch], deviceId, workTime - 5000);
    await sending.catch((error) => log('A punch of an earlier day was not sent', error));
  }
}

/**
 * A slow firm gives a punch the time at which it gets to it, which may be after the next one was made: that one would
 * come first. Where more than two minutes lie between them the clocks differ, and nobody knows better.
 */
async function putInOrder(punches: KeptPunch[], history: AttendanceHistoryRow[]) {
  const read = (punch?: AttendanceHistoryRow) => readDate(punch?.AttendanceDate, 'written');
  let last = read(history.findLast(isFromApp));
  for (const punch of punches) {
    const lead = last.diff(read(punch), 'second');
    if (lead >= 0 && lead < 120) {
      punch.AttendanceDate = last.add(1, 'second').format('YYYY-MM-DD HH:mm:ss');
      await insertAttendanceHistory(punch);
    }
    last = read(punch);
  }
}

/** When the firm refuses several, each goes by itself, so that one does not hold up the others. */
async function upload(punches: KeptPunch[], deviceId: string, timeLimit?: number): Promise<unknown> {
  if (!punches.length) return;
  if (punches[0].Employeeid !== me()) throw failure(0); // somebody else has signed in meanwhile
  const items = punches.map((punch) => lateUpload(punch, getUserInfo()!.EmployeeID, deviceId));
  await markAsSent(punches, late);
  const begin = performance.now();
  const result = await SaveAttendanceTransactionMultiple(items, timeLimit).catch((refusal) => refusal);
  const outcome = outcomeOf(result);
  if (outcome === 'unsure') {
    // Many a firm says nothing when it has stored them. Who tells the day as well is no stranger on the way to it.
    const isFirm = isAccepted(result) && (await readDay().catch(() => undefined));
    if (isFirm) return markAsSubmitted(punches);
    await leaveUnsure(punches, begin);
    throw result;
  }
  if (outcome === 'refused' && punches.length > 1) {
    for (const punch of punches) await upload([punch], deviceId, timeLimit);
    return;
  }
  const hasArrivedBefore = isKnownAlready(result) && punches[0].KnownBefore !== null;
  if (outcome === 'accepted' || hasArrivedBefore) return markAsSubmitted(punches);
  await deleteAttendanceHistory(punches);
  return tellOfRefusal(punches[0], messageOf(result));
}

/** Android asks and tells nothing while the app is closed, but for notices. */
function tellOfRefusal(punch: KeptPunch, reason: string) {
  const title = isCheckIn(punch) ? 'Check-In' : 'Check-Out';
  const time = formatDate(punch.AttendanceDate, 'DD-MMM-YYYY HH:mm', 'written');
  const text = `Your ${title} of ${time} was not accepted.\n${reason}`;
  return isAppActive() ? showAlert(title, `\n${text}`, 'Ok') : publishLocalNotification(title, text);
}
