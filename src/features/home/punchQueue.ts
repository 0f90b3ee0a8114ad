import { formatDate, readDate } from '@/core/dates';
import { log } from '@/core/log';
import { showAlert } from '@/core/messages';
import { isAccepted, messageOf, statusOf } from '@/core/result';
import { getUserInfo } from '@/core/user';
import { platformName } from '@/platform/device';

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
  return status >= 400 && status < 500 && status !== 401 ? 'refused' : 'unsure';
}

export const isCheckIn = ({ TransDescription }: Pick<AttendanceHistoryRow, 'TransDescription'>) =>
  /reader in/i.test(TransDescription ?? '');

/** How many punches of the same kind there are. */
export const countLike = (punch: KeptPunch, history: AttendanceHistoryRow[]) =>
  history.filter((one) => isCheckIn(one) === isCheckIn(punch)).length;

/**
 * Whether the firm has a punch whose sending got no answer. It has when it tells one more of that kind than it was known
 * to have before; one that was sent late is known by its time.
 */
export function isInHistory(punch: KeptPunch, history: AttendanceHistoryRow[]) {
  if (punch.KnownBefore === null) return false;
  if (punch.KnownBefore !== late) return countLike(punch, history) > punch.KnownBefore;
  const time = readDate(punch.AttendanceDate, 'written');
  const atThatTime = history.filter((one) => readDate(one.AttendanceDate, 'written').isSame(time, 'second'));
  return countLike(punch, atThatTime) > 0;
}

/** A position as the services take it; an unknown one stays empty, since 0, 0 is a place. */
export const coordinate = (value: number | string | null | undefined) =>
  value === '' || value === null || isNaN(Number(value)) ? '' : Number(value);

export function lateUpload(punch: KeptPunch, EmployeeId: number | string, DeviceID: string): OfflinePunchUpload {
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

/** Today's punches: those that the firm has, and those that only the device has. Rejects when the firm doesn't tell. */
export async function readDay() {
  const { payload } = await getDayHistory();
  const history = Array.isArray(payload) ? payload : [];
  const kept = await getNonSubmittedAttendanceHistory().catch(() => []);
  const known = kept.filter((punch) => isInHistory(punch, history));
  const keep = () => markAsSubmitted(known).then(() => keepDayHistory(history));
  await keep().catch((error) => log('The punches of the day could not be kept', error));
  return { history, waiting: kept.filter((punch) => !known.includes(punch)) };
}

/**
 * Sends the punches that were made before this one, and resolves with those of today that the firm then has. Rejects
 * when those of today can't be sent now.
 */
export async function sendEarlierPunches({ Transid }: KeptPunch, deviceId: string): Promise<AttendanceHistoryRow[]> {
  const isEarlier = (punch: KeptPunch) => punch.Transid < Transid;
  const older = await getOlderNonSubmitted();
  await upload(older.filter(isEarlier), deviceId).catch((failure) =>
    log('Punches of earlier days could not be sent', failure),
  );

  const today = await getAllAttendanceHistory();
  const submitted = today.filter((punch) => punch.AttendanceSubmitted);
  if (!today.some((punch) => !punch.AttendanceSubmitted && isEarlier(punch))) return submitted;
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
  const items = punches.map((punch) => lateUpload(punch, EmployeeID, deviceId));
  await markAsSent(punches, late);
  const result = await SaveAttendanceTransactionMultiple(items).catch((failure) => failure);
  const outcome = outcomeOf(result);
  if (outcome === 'unsure') throw result;
  if (outcome === 'refused' && punches.length > 1) {
    for (const punch of punches) await upload([punch], deviceId);
    return;
  }
  if (outcome === 'accepted') return markAsSubmitted(punches);
  await deleteAttendanceHistory(punches);
  tellOfRefusal(punches[0], messageOf(result));
}

function tellOfRefusal(punch: KeptPunch, reason: string) {
  const title = isCheckIn(punch) ? 'Check-In' : 'Check-Out';
  const time = formatDate(punch.AttendanceDate, 'DD-MMM-YYYY HH:mm', 'written');
  showAlert(title, `\nYour ${title} of ${time} was not accepted.\n${reason}`, 'Ok');
}
