/*
 * Lets people claim a day off for a day they worked, and lets their manager decide on it. All
 * routes share the firm's list in compOffs and change its records in place. A claim enters as
 * Pending at the front of the list; from there its owner can pull it back, or the decision made
 * through managerDecides settles it. An approval also adds the claimed days to earnedDays.
 */
import dayjs, { type Dayjs } from 'dayjs';

import { hoursOn } from './attendance';
import { isDropped, managerDecides, stillIn, withId, type Request } from './approvals';
import { day, main, newId, perFirm, refuse, stamp } from './kit';
import { dayOff, earnedDays } from './leave';
import { takenOn } from './optionalHolidays';
import { people, type Person } from './people';
import { ofFirm } from './state';

/** A day off that somebody wants for a worked one. */
interface CompOff extends Request {
  date: Dayjs;
  /**
   * Anything below 1 is reported as a half day.
   */
  NoOfDays: number;
  Reason: string;
}

/** The kind of leave that the days are added to. */
const LeaveCode = 'CM';

/**
 * The rest is spread last and so overrides the defaults, which is how a claim can start out as
 * rejected.
 */
const compOff = (
  person: Person,
  date: Dayjs,
  NoOfDays: number,
  Reason: string,
  rest: Partial<CompOff> = {},
): CompOff => ({
  id: newId(),
  EmployeeId: person.id,
  status: 'Pending',
  date,
  NoOfDays,
  Reason,
  ...rest,
});

const compOffs = perFirm((firm): CompOff[] => {
  const { noor, maximiliane, kwame, ilse, idris } = people;
  // Lies one to seven days back, whatever today is: on a Sunday it is yesterday, on a Saturday the
  // one a week ago. The claimed days are therefore always past.
  const saturday = day(-7).day(6);
  const rejected = { status: 'Rejected', Remark: 'Travelling is not work.' } as const;
  return ofFirm(firm, [
    compOff(maximiliane, saturday, 1, 'Stocktaking with the auditors'),
    compOff(kwame, saturday.subtract(6, 'day'), 0.5, 'A late lorry'),
    compOff(ilse, saturday.subtract(7, 'day'), 1, 'Trade fair'),
    compOff(noor, saturday.subtract(28, 'day'), 1, 'Journey to the trade fair', rejected),
    compOff(idris, saturday, 1, 'New machines'),
  ]);
});

/**
 * Leaves out the worked day, because the two lists send it under different names and in different
 * formats.
 */
const shown = ({ id, status, NoOfDays, Reason, Remark = '' }: CompOff) => ({
  CompOffId: id,
  NoOfDays,
  Reason,
  Status: status,
  ApproveRejectComments: Remark,
  IsHalfDay: NoOfDays < 1 ? 'Yes' : 'No',
});

/** Marenholt looks into the attendance, the others trust their people. */
main.get('CompOff/GetValidatedLeaveTypes/:employerId', ({ firm }) => [
  { ValidateCompOff: firm.settings.IsEmailLoginEnabled },
]);

main.get('CompOff/GetCompOffDayAttendance/:employeeId/:date', ({ firm, me, params }) => {
  const date = dayjs(params.date);
  // The hours are compared as text, which needs two digits for the hour: "07:45" gives 0.50,
  // "08:00" gives 1.00.
  const hours = hoursOn(firm, me, date);
  const isOptionalHoliday = takenOn(firm, me, date);
  // An optional holiday that this person has taken outranks what dayOff finds; the hours decide
  // between PRESENT and ABSENT only when neither applies.
  const off = isOptionalHoliday ? 'OPTIONAL HOLIDAY' : dayOff(firm, date);
  return [
    {
      Attendancedate: stamp(date),
      ActualWorkedHrs: hours,
      AttendanceStatus: hours >= '08:00' ? '1.00' : hours >= '04:00' ? '0.50' : '0.00',
      IsoptionalHoliday: isOptionalHoliday ? 'Y' : 'N',
      Processedattendancestatus: off === 'WEEKLYOFF' ? 'WEEKLY OFF' : off || (hours > '00:00' ? 'PRESENT' : 'ABSENT'),
    },
  ];
});

main.post('CompOff/insertCompOffRequestByEmployee', ({ firm, me, body }) => {
  const date = dayjs(body.WorkedOn);
  // Today itself is refused too. A missing WorkedOn is read by dayjs as now and an unreadable one
  // is before nothing, so both end here.
  if (!date.isBefore(day()) || !body.Reason?.trim()) return refuse(400, 'Day or reason are missing.');
  // Claims that count as dropped do not block the day, so it can be claimed again.
  const other = compOffs(firm).find(
    (one) => one.EmployeeId === me.id && date.isSame(one.date, 'day') && !isDropped(one),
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

main.post('CompOff/PullbackCompOffRequestByEmployee', ({ firm, me, body }) => {
  const found = withId(compOffs(firm), body.CompOffId);
  // A claim of somebody else gets the same answer as one that does not exist.
  if (found?.EmployeeId !== me.id) return refuse(404, 'Request not found.');
  // Its result is not used, so it can stop the pullback only by throwing; it has to stand before
  // the status is overwritten.
  stillIn(found.status, 'Pending');
  found.status = 'Pullback';
  return { Message: 'Comp-off request pulled back successfully.' };
});

const pending = managerDecides(
  { requests: compOffs, type: 'CompOffRequest', bell: 'Comp-Off Request' },
  ({ EmployeeId, NoOfDays }, { firm, isApprove, comment }) => {
    // Asked for on approval as well as on rejection, and before the days are added, so that a
    // refused decision earns nothing.
    if (!comment) return refuse(400, 'Please enter a comment.');
    if (isApprove) earnedDays(firm).push({ EmployeeId, LeaveCode, NoofDays: NoOfDays });
  },
);

main.get('CompOff/GetPendingCompOffRequestsbyEmployee/:employeeId', ({ firm, me }) =>
  pending(firm, me).map(({ row, EmployeeName }) => {
    // Relies on the claimant being among the firm's people; without a match this line would throw.
    const { designation, unit } = firm.people.find(({ id }) => id === row.EmployeeId)!;
    return {
      ...shown(row),
      EmployeeName,
      WorkedOnDate: stamp(row.date),
      Designation: designation,
      OrganizationUnit: unit,
      Location: `${firm.name} House, Aarhaven`,
    };
  }),
);
