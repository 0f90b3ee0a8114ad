import { formatDate } from '@/core/dates';

import { isCheckIn, isCheckOut } from './attendanceRules';
import type { AttendanceHistoryRow } from './types';

/** What the list of today's punches says about one of them. */
export function historyRow(punch: AttendanceHistoryRow) {
  const { TransDescription, Description, AttendanceMode, AttendanceDate } = punch;
  const isOwnPhone = /^mobile$/i.test(AttendanceMode);
  return {
    label: isCheckIn(punch) ? 'Logged In' : isCheckOut(punch) ? 'Logged Out' : '',
    description: (isOwnPhone && Description) || TransDescription || '',
    date: formatDate(AttendanceDate, 'DD-MMM-YYYY', 'device'),
    time: formatDate(AttendanceDate, 'HH:mm', 'device'),
  };
}
