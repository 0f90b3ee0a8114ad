/*
 * Checks how attendance rows become calendar markings, absences and counts. The table runs each
 * row through all three functions, so it also shows where they differ for the same day. The last
 * test covers which days can be pressed and when worked time appears.
 */
import AppConstants from '@/core/AppConstants';

import { absences, countDays, markDays } from './attendanceMonth';
import type { AttendanceDay } from './types';

const { Absent, OptionalHoliday, Holiday, WeekOff, Leave, HalfDay, defaultColor, blackColor } = AppConstants;

/**
 * By default a day has status 0, so it is listed as an absence unless a case says otherwise, and
 * 00:00 worked, which shows no time.
 */
const day = (Processedattendancestatus: string, rest: Partial<AttendanceDay> = {}): AttendanceDay => ({
  Attendancedate: '2026-03-05T00:00:00',
  AttendanceStatus: 0,
  Processedattendancestatus,
  HolidayDesc: 'Lantern Evening',
  leavetype: 'Paid Leave',
  ActualWorkedHrs: '00:00',
  ...rest,
});
const approved = { statusleaves: 'Approved' };
const optional = { isoptionalholiday: 'Y' };

// An absent day that is an optional holiday takes the holiday's colour, as the later rule wins,
// yet is counted under both names. The status 1 is given as text and as a number because both must
// mean present.
test.each<[row: AttendanceDay, corner: string, listed: [color: string, text: string] | null, counted: string]>([
  [day('Absent'), Absent, [Absent, 'Absent'], 'Absent'],
  [day('Absent-Full Day'), Absent, [Absent, 'Absent'], ''],
  [day('Absent', optional), OptionalHoliday, [OptionalHoliday, 'Lantern Evening'], 'Absent, Optional Holiday'],
  [day('Holiday', optional), Holiday, [Holiday, 'Lantern Evening'], 'Optional Holiday, Holiday'],
  [day('Absent-Half Day'), HalfDay, [HalfDay, 'Half day absent'], 'Half Day'],
  [day('Present-Half Day'), HalfDay, [blackColor, ''], ''],
  [day('Present', { AttendanceStatus: '1' }), defaultColor, null, ''],
  [day('Earned Leave', { statusleaves: 'Pending' }), Leave, [Leave, 'Paid Leave - Pending'], 'Applied Leaves'],
  [day('Weekly Off'), WeekOff, null, 'Weekly Off'],
  [day('Weekly Off', approved), Leave, null, 'Applied Leaves, Weekly Off'],
  [day('Present', { AttendanceStatus: 1, ...approved }), Leave, null, 'Applied Leaves'],
  [day('Sabbatical'), 'transparent', [blackColor, ''], ''],
])('a day %j', (row, corner, listed, counted) => {
  expect(markDays([row], '')['2026-03-05'].legendStyle?.borderTopColor).toBe(corner);
  expect(absences([row])).toEqual(listed ? [{ day: '05 Mar', color: listed[0], text: listed[1] }] : []);
  // The row is passed twice so that each count must be 2, which a mere yes or no would not give.
  expect(countDays([row, row]).map(({ name, value }) => `${name} ${value}`)).toEqual(
    counted ? counted.split(', ').map((name) => `${name} 2`) : [],
  );
});

test('only today can be chosen when there is an entry; worked time is shown', () => {
  const days = ['04', '05'].map((date) =>
    day('Present', { Attendancedate: `2026-03-${date}`, ActualWorkedHrs: '08:41' }),
  );
  const marked = markDays([...days, day('Weekly Off', { Attendancedate: '2026-03-07T00:00:00' })], '2026-03-05');
  expect(marked).toMatchObject({
    '2026-03-04': { disableTouchEvent: true, showTime: true, timeValue: '08:41' },
    '2026-03-05': { disableTouchEvent: false },
    '2026-03-07': { disableTouchEvent: true, textColor: '#ff0000' },
  });
  // Needs its own check, since toMatchObject ignores properties it was not told about.
  expect(marked['2026-03-07'].showTime).toBeUndefined();
});
