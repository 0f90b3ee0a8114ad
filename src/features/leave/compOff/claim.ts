import type { Checks } from '@/core/useForm';

/** The form as it is filled in. */
export interface CompOffClaim {
  /** "YYYY-MM-DD"; empty while none is chosen. */
  day: string;
  isHalfDay: boolean;
  reason: string;
}

/** What the firm knows about a day, as the server sends it. */
export interface DayAttendance {
  /** "2026-03-07T00:00:00". */
  Attendancedate?: string;
  /** Hours and minutes, such as "08:30". */
  ActualWorkedHrs?: string;
  /** The share of the day, such as "0.50". */
  AttendanceStatus?: string;
  /** "Y" for one. */
  IsoptionalHoliday?: string;
  Processedattendancestatus?: string | null;
}

/** None before a day is chosen. */
export const daysClaimed = ({ day, isHalfDay }: CompOffClaim) => (day ? (isHalfDay ? 0.5 : 1) : 0);

const daysOff = ['WEEKLY OFF', 'HOLIDAY', 'OPTIONAL HOLIDAY'];

/** How much of the day the employee worked although it was a day off: 0.5 or 1; anything else cannot be claimed. */
function workedOnDayOff(day: string, attendance: DayAttendance = {}) {
  const { Attendancedate, AttendanceStatus, IsoptionalHoliday, Processedattendancestatus } = attendance;
  const status = Processedattendancestatus?.trim().toUpperCase() ?? '';
  const isDayOff = IsoptionalHoliday === 'Y' || daysOff.includes(status);
  return isDayOff && Attendancedate === `${day}T00:00:00` ? Number(AttendanceStatus) : 0;
}

export const claimChecks = ({ day, reason }: CompOffClaim): Checks<CompOffClaim> => [
  ['day', !day, 'Please select worked on date.'],
  ['reason', !reason.trim(), 'Please enter the reason.'],
];

/** Whether the attendance of the day allows the claim. */
export function attendanceChecks(claim: CompOffClaim, attendance?: DayAttendance): Checks<CompOffClaim> {
  const worked = workedOnDayOff(claim.day, attendance);
  const halfDay = 'Attendance Status for Selected Date is Half Day. Cannot Apply For Full Day Comp-Off.';
  return [
    ['day', worked !== 0.5 && worked !== 1, 'Attendance status for selected date is invalid.'],
    ['isHalfDay', worked < daysClaimed(claim), halfDay],
  ];
}
