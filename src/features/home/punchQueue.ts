import { formatDate, readDate } from '@/core/dates';
import { log } from '@/core/log';
import { showAlert } from '@/core/messages';
import { isAccepted, messageOf, statusOf } from '@/core/result';
import { getUserInfo } from '@/core/user';
import { platformName } from '@/platform/device';

import {
  deleteAttendanceHistory,
  deleteOldHistory,
  getAllAttendanceHistory,
  getNonSubmittedAttendanceHistory,
  getOlderNonSubmitted,
  insertAttendanceHistory,
  late,
  markAsSent,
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

/**
 * Whether the firm has a punch whose sending got no answer. It has when it tells one of that kind that it was not known
 * to have before; one that was sent late is known by its time.
 */
export const isInHistory = (punch: KeptPunch, history: AttendanceHistoryRow[]) =>
  punch.SentAfter !== null &&
  history.some((one) => {
    if (isCheckIn(one) !== isCheckIn(punch)) return false;
    if (punch.SentAfter !== late) return Number(one.Transid) > punch.SentAfter!;
    return readDate(one.AttendanceDate, 'written').isSame(readDate(punch.AttendanceDate, 'written'), 'second');
  });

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
  const keep = async () => {
    for (const one of history) await insertAttendanceHistory({ ...one, AttendanceSubmitted: true, SentAfter: null });
    await deleteAttendanceHistory(known);
    await deleteOldHistory();
  };
  await keep().catch((error) => log('The punches of the day could not be kept', error));
  return { history, waiting: kept.filter((punch) => !known.includes(punch)) };
}

const newest = (history: AttendanceHistoryRow[]) => Math.max(0, ...history.map(({ Transid }) => Number(Transid)));

/**
 * Sends the punches that were made before this one, and resolves with the number of the newest that the firm then has.
 * Rejects when those of today can't be sent now.
 */
export async function sendEarlierPunches({ Transid }: KeptPunch, deviceId: string) {
  const older = await getOlderNonSubmitted();
  await upload(older, deviceId).catch((failure) => log('Punches of earlier days could not be sent', failure));

  const today = await getAllAttendanceHistory();
  const isEarlier = (punch: KeptPunch) => punch.Transid < Transid;
  if (!today.some((punch) => !punch.AttendanceSubmitted && isEarlier(punch))) {
    return newest(today.filter((punch) => punch.AttendanceSubmitted));
  }
  for (;;) {
    const { history, waiting } = await readDay();
    const earlier = waiting.filter(isEarlier);
    if (!earlier.length) return newest(history);
    await upload(earlier, deviceId);
  }
}

/** When the firm refuses several, each goes by itself, so that one does not hold up the others. */
async function upload(punches: KeptPunch[], deviceId: string) {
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
  await deleteAttendanceHistory(punches);
  if (outcome === 'refused') tellOfRefusal(punches[0], messageOf(result));
}

function tellOfRefusal(punch: KeptPunch, reason: string) {
  const title = isCheckIn(punch) ? 'Check-In' : 'Check-Out';
  const time = formatDate(punch.AttendanceDate, 'DD-MMM-YYYY HH:mm', 'written');
  showAlert(title, `\nYour ${title} of ${time} was not accepted.\n${reason}`, 'Ok');
}
