import type { Dayjs } from 'dayjs';

import { isDropped } from './approvals';
import { punches } from './attendance';
import { homeWorking, regularizations } from './attendanceRequests';
import { main, stamp, workday } from './kit';
import { leaveOn } from './leave';
import { takenOn } from './optionalHolidays';
import type { Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

/**
 * Whether the person has asked for leave, a correction or to work from home on that day, and was not refused, or has an
 * optional holiday.
 */
function isExcused(firm: Firm, person: Person, date: Dayjs) {
  if (takenOn(firm, person, date) || leaveOn(firm, person, date)) return true;
  return [...regularizations(firm), ...homeWorking(firm)].some(
    (one) =>
      one.EmployeeId === person.id &&
      !isDropped(one) &&
      !date.isBefore(one.FromDate, 'day') &&
      !date.isAfter(one.ToDate, 'day'),
  );
}

/** The working days of the last two weeks on which nobody knows where the person was. */
function missingDays(firm: Firm, person: Person) {
  const attended = new Set(
    punches(firm).flatMap(({ Employeeid, AttendanceDate }) =>
      Employeeid === person.id ? AttendanceDate.slice(0, 10) : [],
    ),
  );
  return Array.from({ length: 10 }, (_, i) => workday(-1 - i)).filter(
    (date) => !attended.has(date.format('YYYY-MM-DD')) && !isExcused(firm, person, date),
  );
}

main.get('Notifications/PendingAttendanceRequests/:employeeId', ({ firm, me }) =>
  missingDays(firm, me).map((date) => ({
    EmpId: me.id,
    EmployeeName: me.name,
    EmploymentNumber: me.number,
    AttendanceDate: stamp(date),
    AlertMessage: 'No attendance was recorded on this day.',
  })),
);

waiting('Leave & Attendance', 'Attendance Notifications', (firm, me) => missingDays(firm, me).length);
