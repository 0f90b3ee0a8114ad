import { formatDate } from '@/core/dates';

import type { AttendanceHistoryRow } from './types';

/** What the list of today's punches says about one of them. */
export function historyRow({ TransDescription, Description, AttendanceMode, AttendanceDate }: AttendanceHistoryRow) {
  const kind = TransDescription?.toLowerCase() ?? '';
  const isOwnPhone = AttendanceMode?.toLowerCase() === 'mobile';
  return {
    label: kind.includes('reader in') ? 'Logged In' : kind.includes('reader out') ? 'Logged Out' : '',
    description: (isOwnPhone && Description) || TransDescription || '',
    date: formatDate(AttendanceDate, 'DD-MMM-YYYY', 'device'),
    time: formatDate(AttendanceDate, 'HH:mm', 'device'),
  };
}
