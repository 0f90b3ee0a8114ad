import dayjs, { type Dayjs } from 'dayjs';

import { hoursOn } from './attendance';
import { decisions, forApprover, pendingFor, stillIn } from './approvals';
import { day, main, newId, perFirm, refuse } from './kit';
import { dayOff, earnedDays } from './leave';
import { takenOn } from './optionalHolidays';
import { people, type Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

/** A day off that somebody wants for a worked one. */
interface CompOff {
  CompOffId: number;
  EmployeeId: number;
  date: Dayjs;
  NoOfDays: number;
  Reason: string;
  Status: 'Pending' | 'Approved' | 'Rejected' | 'Pullback';
  ApproveRejectComments: string;
}

/** The kind of leave that the days are added to. */
const LeaveCode = 'CM';

const compOff = (person: Person, date: Dayjs, NoOfDays: number, Reason: string, rest = {}): CompOff => ({
  CompOffId: newId(),
  EmployeeId: person.id,
  date,
  NoOfDays,
  Reason,
  Status: 'Pending',
  ApproveRejectComments: '',
  ...rest,
});

const compOffs = perFirm((firm): CompOff[] => {
  const { noor, maximiliane, kwame, ilse, idris } = people;
  const saturday = day(-7).day(6);
  const rejected = { Status: 'Rejected', ApproveRejectComments: 'Travelling is not work.' };
  return [
    compOff(maximiliane, saturday, 1, 'Stocktaking with the auditors'),
    compOff(kwame, saturday.subtract(6, 'day'), 0.5, 'A late lorry'),
    compOff(ilse, saturday.subtract(7, 'day'), 1, 'Trade fair'),
    compOff(noor, saturday.subtract(28, 'day'), 1, 'Journey to the trade fair', rejected),
    compOff(idris, saturday, 1, 'New machines'),
  ].filter((one) => firm.people.some(({ id }) => id === one.EmployeeId));
});

const shown = ({ EmployeeId, date, ...one }: CompOff) => ({ ...one, IsHalfDay: one.NoOfDays < 1 ? 'Yes' : 'No' });

/** Marenholt looks into the attendance, the others trust their people. */
main.get('CompOff/GetValidatedLeaveTypes/:employerId', ({ firm }) => [{ ValidateCompOff: firm.emailSignIn }]);

main.get('CompOff/GetCompOffDayAttendance/:employeeId/:date', ({ firm, me, params }) => {
  const date = dayjs(params.date);
  const hours = hoursOn(firm, me, date);
  const isOptionalHoliday = takenOn(firm, me, date);
  const off = isOptionalHoliday ? 'OPTIONAL HOLIDAY' : dayOff(firm, date);
  return [
    {
      Attendancedate: date.format('YYYY-MM-DDTHH:mm:ss'),
      ActualWorkedHrs: hours,
      AttendanceStatus: hours >= '08:00' ? '1.00' : hours >= '04:00' ? '0.50' : '0.00',
      IsoptionalHoliday: isOptionalHoliday ? 'Y' : 'N',
      Processedattendancestatus: off === 'WEEKLYOFF' ? 'WEEKLY OFF' : off || (hours > '00:00' ? 'PRESENT' : 'ABSENT'),
    },
  ];
});

main.post('CompOff/insertCompOffRequestByEmployee', ({ firm, me, body }) => {
  const date = dayjs(body.WorkedOn);
  if (!date.isBefore(day()) || !body.Reason?.trim()) return refuse(400, 'Day or reason are missing.');
  const other = compOffs(firm).find(
    (one) => one.EmployeeId === me.id && date.isSame(one.date, 'day') && ['Pending', 'Approved'].includes(one.Status),
  );
  if (other) return refuse(409, 'You have already claimed this day.');
  compOffs(firm).unshift(compOff(me, date, Number(body.NoOfDays), body.Reason));
  return { Message: 'Comp-off request submitted successfully.' };
});

main.get('CompOff/GetCompOffRequestByEmployee/:employeeId/:employerId', ({ firm, me }) =>
  compOffs(firm)
    .filter((one) => one.EmployeeId === me.id)
    .map((one) => ({ ...shown(one), WorkedOn: one.date.format('DD-MMM-YYYY') })),
);

const withId = (firm: Firm, id: number | string) => compOffs(firm).find((one) => String(one.CompOffId) === String(id));

main.post('CompOff/PullbackCompOffRequestByEmployee', ({ firm, me, body }) => {
  const found = withId(firm, body.CompOffId);
  if (found?.EmployeeId !== me.id) return refuse(404, 'Request not found.');
  stillIn(found.Status, 'Pending');
  found.Status = 'Pullback';
  return { Message: 'Comp-off request pulled back successfully.' };
});

const pending = (firm: Firm, me: Person) => pendingFor(firm, me, compOffs(firm), ({ Status }) => Status === 'Pending');

main.get('CompOff/GetPendingCompOffRequestsbyEmployee/:employeeId', ({ firm, me }) =>
  pending(firm, me).map(({ row, EmployeeName }) => {
    const { designation, unit } = firm.people.find(({ id }) => id === row.EmployeeId)!;
    return {
      ...shown(row),
      EmployeeName,
      WorkedOnDate: row.date.format('YYYY-MM-DDTHH:mm:ss'),
      Designation: designation,
      OrganizationUnit: unit,
      Location: `${firm.name} House, Aarhaven`,
    };
  }),
);

waiting('Leave & Attendance', 'Comp-Off Request', (firm, me) => pending(firm, me).length);

decisions.CompOffRequest = ({ firm, me, id, isApprove, comment }) => {
  const found = forApprover(firm, me, withId(firm, id));
  stillIn(found.Status, 'Pending');
  if (!comment) return refuse(400, 'Please enter a comment.');
  Object.assign(found, { Status: isApprove ? 'Approved' : 'Rejected', ApproveRejectComments: comment });
  if (isApprove) earnedDays(firm).push({ EmployeeId: found.EmployeeId, LeaveCode, NoofDays: found.NoOfDays });
};
