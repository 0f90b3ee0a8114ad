import AppConstants from '@/core/AppConstants';
import { formatDate, readDate } from '@/core/dates';
import { log } from '@/core/log';
import { showAlert } from '@/core/messages';
import { failure, isAccepted, messageOf, statusOf } from '@/core/result';
import { sameId } from '@/core/sameId';
import { getUserInfo } from '@/core/user';
import { platformName } from '@/platform/device';

import { isCheckIn, isFromApp } from './attendanceRules';
import {
  deleteAttendanceHistory,
  getAllAttendanceHistory,
  getNonSubmittedAttendanceHistory,
  getOlderNonSubmitted,
  keepDayHistory,
  late,
  markAsSent,
  markAsSubmitted,
  type KeptPunch,
} from './attendanceStore';
import { getDayHistory, SaveAttendanceTransactionMultiple } from './services';
import type { AttendanceHistoryRow, OfflinePunchUpload } from './types';

/**
 * What became of a punch that was sent. "unsure": there was no answer, or one that says nothing about the punch. It
 * then stays on the device.
 */
export function outcomeOf(result: unknown): 'accepted' | 'refused' | 'unsure' {
  const status = statusOf(result);
  if (isAccepted(result)) return 'accepted';
  return status >= 400 && status < 500 && !undecided.includes(status) ? 'refused' : 'unsure';
}

/** The credential has run out, it took too long, there are too many at once: none of it is about the punch. */
const undecided = [401, 408, 429];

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

/** Today's punches, the latest last: those that the firm has, and those that wait on the device. */
interface Day {
  history: AttendanceHistoryRow[];
  waiting: KeptPunch[];
}

/** Asks the firm, and rejects when it doesn't tell. */
export async function readDay(): Promise<Day> {
  const asked = new Date();
  const user = getUserInfo()?.EmployeeID;
  const answer = await getDayHistory();
  if (getUserInfo()?.EmployeeID !== user) throw failure(0); // it is not the day of who is signed in now
  const history = statusOf(answer) === 204 ? [] : (answer.payload ?? []);
  if (!Array.isArray(history)) throw answer;
  const kept = await getNonSubmittedAttendanceHistory().catch(() => []);
  const known = kept.filter((punch) => isInHistory(punch, history));
  const keep = () => keepDayHistory(history, asked).then(() => deleteAttendanceHistory(known));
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

/**
 * Sends the punches that were made before this one, and resolves with those of today that the firm then has. Rejects
 * when those of today can't be sent now.
 */
export async function sendEarlierPunches(
  { Transid }: Pick<KeptPunch, 'Transid'>,
  deviceId: string,
): Promise<AttendanceHistoryRow[]> {
  const isEarlier = (punch: KeptPunch) => punch.Transid < Transid;
  const older = await getOlderNonSubmitted();
  await upload(older.filter(isEarlier), deviceId).catch((error) =>
    log('Punches of earlier days could not be sent', error),
  );

  const known = await readKeptDay();
  if (!known.waiting.some(isEarlier)) return known.history;
  for (;;) {
    const { history, waiting } = await readDay();
    const earlier = waiting.filter(isEarlier);
    if (!earlier.length) return history;
    await upload(earlier, deviceId);
  }
}

/** When the firm refuses several, each goes by itself, so that one does not hold up the others. */
async function upload(punches: KeptPunch[], deviceId: string): Promise<unknown> {
  if (!punches.length) return;
  const { EmployeeID = '' } = getUserInfo() ?? {};
  if (!sameId(EmployeeID, punches[0].Employeeid)) throw failure(0); // somebody else has signed in meanwhile
  const items = punches.map((punch) => lateUpload(punch, EmployeeID, deviceId));
  await markAsSent(punches, late);
  const result = await SaveAttendanceTransactionMultiple(items).catch((refusal) => refusal);
  const outcome = outcomeOf(result);
  if (outcome === 'unsure') throw result;
  if (outcome === 'refused' && punches.length > 1) {
    for (const punch of punches) await upload([punch], deviceId);
    return;
  }
  const hasArrivedBefore = isKnownAlready(result) && punches[0].KnownBefore !== null;
  if (outcome === 'accepted' || hasArrivedBefore) return markAsSubmitted(punches);
  await deleteAttendanceHistory(punches);
  tellOfRefusal(punches[0], messageOf(result));
}

function tellOfRefusal(punch: KeptPunch, reason: string) {
  const title = isCheckIn(punch) ? 'Check-In' : 'Check-Out';
  const time = formatDate(punch.AttendanceDate, 'DD-MMM-YYYY HH:mm', 'written');
  showAlert(title, `\nYour ${title} of ${time} was not accepted.\n${reason}`, 'Ok');
}
