import { firstFault } from '@/core/useForm';

import { attendanceChecks, claimChecks, daysClaimed, type CompOffClaim, type DayAttendance } from './claim';

const day = '2026-03-07';
const claim: CompOffClaim = { day, isHalfDay: false, reason: 'Stocktaking' };

test.each<[Partial<CompOffClaim>, number, string | undefined]>([
  [{}, 1, undefined],
  [{ isHalfDay: true }, 0.5, undefined],
  [{ day: '', isHalfDay: true, reason: '' }, 0, 'Please select worked on date.'],
  [{ reason: '  ' }, 1, 'Please enter the reason.'],
])('a claim with %j is for %s days; what is missing: %s', (part, days, fault) => {
  expect(daysClaimed({ ...claim, ...part })).toBe(days);
  expect(firstFault(claimChecks({ ...claim, ...part }))?.[2]).toBe(fault);
});

const weeklyOff = { Attendancedate: `${day}T00:00:00`, Processedattendancestatus: ' Weekly off ' };
const invalid = 'Attendance status for selected date is invalid.';
const halfDay = 'Attendance Status for Selected Date is Half Day. Cannot Apply For Full Day Comp-Off.';

test.each<[DayAttendance | undefined, full: string | undefined, half: string | undefined]>([
  [{ ...weeklyOff, AttendanceStatus: '1.00' }, undefined, undefined],
  [{ ...weeklyOff, AttendanceStatus: '0.5' }, halfDay, undefined],
  [{ ...weeklyOff, AttendanceStatus: '0.00' }, invalid, invalid],
  [{ ...weeklyOff, AttendanceStatus: '1', Processedattendancestatus: 'PRESENT' }, invalid, invalid],
  [
    { ...weeklyOff, AttendanceStatus: '1', Processedattendancestatus: null, IsoptionalHoliday: 'Y' },
    undefined,
    undefined,
  ],
  [{ ...weeklyOff, AttendanceStatus: '1', Attendancedate: '2026-03-08T00:00:00' }, invalid, invalid],
  [undefined, invalid, invalid],
])('the attendance %j allows a full day (%s) and a half day (%s)', (attendance, full, half) => {
  expect(firstFault(attendanceChecks(claim, attendance))?.[2]).toBe(full);
  expect(firstFault(attendanceChecks({ ...claim, isHalfDay: true }, attendance))?.[2]).toBe(half);
});
