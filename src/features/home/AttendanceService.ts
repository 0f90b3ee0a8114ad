import type { AttendanceHome, PunchMode } from './types';

/**
 * Finds out which punches the user can make now and when to ask for one. The home screen makes it when it mounts and
 * stops it when it goes.
 */
export interface AttendanceService {
  /** Work locations, punches of the day, position. */
  reloadData(): Promise<void>;
  /** Only the punches of the day, and with them the buttons. */
  getPunchInOutHistory(): Promise<void>;
  /** Asks for a punch when the day's punches call for it. */
  checkPunchInOutFromDayHistory(
    canPunchIn: boolean,
    canPunchOut: boolean,
    faceAuthEnabled: boolean,
    mode?: PunchMode,
  ): void;
  stop(): void;
}

export function startAttendanceService(home: AttendanceHome): AttendanceService {
  throw new Error('Not built yet');
}
