import type { Dayjs } from 'dayjs';

import { isDropped } from './approvals';
import { hoursOn } from './attendance';
import { homeWorking, regularizations } from './attendanceRequests';
import { main, stamp, workday } from './kit';
import { dayOff, leaveOn } from './leave';
import { takenOn } from './optionalHolidays';
import type { Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

/**
 * Whether the person has asked for leave, a correction or to work from home on that day, and was not refused, or has an
 * optional holiday, or the firm was closed.
 */
function isExcused(firm: Firm, person: Person, date: Dayjs) {
  if (dayOff(firm, date) || takenOn(firm, person, date) || leaveOn(firm, person, date)) return true;
  return [...regularizations(firm), ...homeWorking(firm)].some(
    (one) =>
      one.EmployeeId === person.id &&
      !isDropped(one) &&
      !date.isBefore(one.FromDate, 'day') &&
      !date.isAfter(one.ToDate, 'day'),
  );
}

/** The working days of the last two weeks on which nobody knows where the person was, or for how long. */
const missingDays = (firm: Firm, person: Person) =>
  Array.from({ length: 10 }, (_, i) => workday(-1 - i)).filter(
    (date) => hoursOn(firm, person, date) === '00:00' && !isExcused(firm, person, date),
  );

main.get('Notifications/PendingAttendanceRequests/:employeeId', ({ firm, me }) =>
  missingDays(firm, me).map((date) => ({
    EmpId: me.id,
    EmployeeName: me.name,
    EmploymentNumber: me.number,
    AttendanceDate: stamp(date),
    AlertMessage: 'No attendance was recorded on this day, or no check-out.',
  })),
);

waiting('Leave & Attendance', 'Attendance Notifications', (firm, me) => missingDays(firm, me).length);
