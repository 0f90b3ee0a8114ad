import { historyRow } from './historyRow';
import type { AttendanceHistoryRow } from './types';

test.each([
  ['Mobile', '14 Kestrel Quay', 'Reader In', 'Logged In: 14 Kestrel Quay'],
  ['geo', '14 Kestrel Quay', 'Main READER OUT', 'Logged Out: Main READER OUT'],
  ['mobile', '', 'Reader Out', 'Logged Out: Reader Out'],
  ['reader', '', 'Corrected', ': Corrected'],
  ['reader', '', null, ': '],
  [6, '', 'Reader In', 'Logged In: Reader In'],
])('by %s, at "%s", %s', (AttendanceMode, Description, TransDescription, expected) => {
  const punch = { AttendanceMode, Description, TransDescription, AttendanceDate: '2024-03-05T09:04:00' };
  const { label, description, date, time } = historyRow(punch as AttendanceHistoryRow);
  expect(`${label}: ${description}`).toBe(expected);
  expect(`${date} ${time}`).toBe('05-Mar-2024 09:04');
});
