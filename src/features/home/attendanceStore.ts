import { formatDate, now } from '@/core/dates';
import { getUserInfo } from '@/core/user';

import { AppDatabase, tables, type Table } from './AppDatabase';
import type { AttendanceHistoryRow, PunchMode, WorkLocation } from './types';

const { insertQuery, selectQuery, changeQuery, truncateQuery } = AppDatabase;

/** A punch on the device. */
export interface KeptPunch extends AttendanceHistoryRow {
  /** Whether the firm is known to have it. */
  AttendanceSubmitted: boolean;
  /**
   * How many of its kind the firm was known to have when this one was sent, or `late` when that was after the time at
   * which it was made; null until it is sent.
   */
  KnownBefore: number | null;
  /** Of one that was sent and waits: since when the firm may be at work on it, null when it is not. */
  CreatedAt?: string | null;
}

export const late = -1;

interface KeptAddress {
  IsAddressValid: boolean;
  Latitude: number | string;
  Longitude: number | string;
  Address: string;
}

/** Several people may use the device, and two firms may number theirs alike: everybody finds only what is theirs. */
export function me() {
  const user = getUserInfo();
  return user ? `${user.Employerid}/${user.EmployeeID}` : '';
}
export const today = (format = 'YYYY-MM-DD') => formatDate(now(), format, 'device');

/** Everything is bound as text, since numbers lose digits on their way; the columns turn back what they want to. */
const bound = (value: unknown) =>
  value === undefined || value === null ? null : String(typeof value === 'boolean' ? Number(value) : value);

function insert(table: Table, row: object) {
  const given = tables[table].map((column) => column.split(' ')[0]).filter((column) => column in row);
  const values = given.map((column) => bound(row[column as keyof typeof row]));
  return insertQuery(`INSERT OR REPLACE INTO ${table} (${given.join(', ')})`, values);
}

export const insertWorkLocation = (location: WorkLocation) =>
  insert('workLocations', { ...location, EmployeeId: me() });

export async function getAllWorkLocation() {
  const rows = await selectQuery<WorkLocation>('SELECT * FROM workLocations WHERE EmployeeId = ?', [me()]);
  return rows.map((row) => ({
    ...row,
    IsLocationTrackingOn: Boolean(row.IsLocationTrackingOn),
    IsFaceAuthEnabled: Boolean(row.IsFaceAuthEnabled),
  }));
}

export const deleteAllWorkLocations = () => truncateQuery('workLocations');

export const insertAttendanceHistory = (punch: KeptPunch) =>
  insert('attendanceHistory', { ...punch, CreatedAt: new Date().toISOString() });

async function selectPunches(condition: string) {
  const statement = `SELECT * FROM attendanceHistory WHERE Employeeid = ? AND ${condition} ORDER BY Transid`;
  const rows = await selectQuery<KeptPunch>(statement, [me(), `%${today()}%`]);
  return rows.map((row) => ({ ...row, AttendanceSubmitted: Boolean(row.AttendanceSubmitted) }));
}

/** Today's, the newest last. */
export const getAllAttendanceHistory = () => selectPunches('AttendanceDate LIKE ?');

/** Today's that the firm is not known to have. */
export const getNonSubmittedAttendanceHistory = () =>
  selectPunches('AttendanceDate LIKE ? AND AttendanceSubmitted = 0');

/** The same of earlier days. */
export const getOlderNonSubmitted = () => selectPunches('AttendanceDate NOT LIKE ? AND AttendanceSubmitted = 0');

const numbers = (punches: AttendanceHistoryRow[]) => `(${punches.map(({ Transid }) => Number(Transid))})`;

const present = () => new Date().toISOString();

/** Notes that punches are about to be sent, and for the first time also what the firm had before. */
export const markAsSent = (punches: KeptPunch[], knownBefore: number) =>
  changeQuery(
    `UPDATE attendanceHistory SET KnownBefore = IFNULL(KnownBefore, ?), CreatedAt = ? WHERE Transid IN ${numbers(punches)}`,
    [knownBefore, present()],
  );

/** Notes whether the firm may still be at work on punches that got no clear answer. */
export const markAsUnsure = (punches: KeptPunch[], isAtWork: boolean) =>
  changeQuery(`UPDATE attendanceHistory SET CreatedAt = ? WHERE Transid IN ${numbers(punches)}`, [
    isAtWork ? present() : null,
  ]);

/** `mode` is the one under which the firm has them, when that is not the one under which they were kept. */
export const markAsSubmitted = (punches: KeptPunch[], mode: PunchMode | null = null) =>
  changeQuery(
    `UPDATE attendanceHistory SET AttendanceSubmitted = 1, AttendanceMode = IFNULL(?, AttendanceMode) WHERE Transid IN ${numbers(punches)}`,
    [mode],
  );

export const deleteAttendanceHistory = (punches: KeptPunch[]) =>
  changeQuery(`DELETE FROM attendanceHistory WHERE Transid IN ${numbers(punches)}`);

/** Keeps what the firm tells of today in the place of all that it was known to have before it was asked. */
export async function keepDayHistory(history: AttendanceHistoryRow[], before: KeptPunch[]) {
  for (const punch of history) {
    // Abroad, the firm's day may be another one than the device's.
    const AttendanceDate = formatDate(punch.AttendanceDate, `[${today()}] HH:mm:ss`, 'written');
    const isKnown = { Employeeid: me(), AttendanceSubmitted: true, KnownBefore: null };
    await insertAttendanceHistory({ ...punch, ...isKnown, AttendanceDate });
  }
  const told = new Set(history.map(({ Transid }) => Number(Transid)));
  const outdated = before.filter(({ Transid, AttendanceSubmitted }) => AttendanceSubmitted && !told.has(Transid));
  await changeQuery(
    `DELETE FROM attendanceHistory
     WHERE Employeeid = ? AND AttendanceSubmitted = 1
     AND (Transid IN ${numbers(outdated)} OR AttendanceDate NOT LIKE ?)`,
    [me(), `%${today()}%`],
  );
}

/** Keeps only what waits to be sent of people who are no longer signed in. */
export const forgetLastUser = () =>
  Promise.all([
    changeQuery('DELETE FROM attendanceHistory WHERE AttendanceSubmitted = 1 AND Employeeid IS NOT ?', [me()]),
    changeQuery('DELETE FROM trackedPoints WHERE IsSent = 1 AND EmployeeId IS NOT ?', [me()]),
    changeQuery('DELETE FROM workLocations WHERE EmployeeId IS NOT ?', [me()]),
    truncateQuery('geoLocationAddress'), // gives back the room of all that was deleted, where it could still be read
  ]);

export const insertGeoLocation = (entry: KeptAddress) =>
  insert('geoLocationAddress', { ...entry, Date: today('DD-MM-YYYY') });

export const getAllGeoLocationAddress = (latitude: number, longitude: number) =>
  selectQuery<KeptAddress>('SELECT * FROM geoLocationAddress WHERE Latitude = ? AND Longitude = ?', [
    String(latitude),
    String(longitude),
  ]);
