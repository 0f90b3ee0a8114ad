/*
 * Works out day by day what the calendar shows for a person, and sums it up as attendance, leave
 * plans and lists of holidays. attendanceOn is the centre: it weighs days off, optional holidays,
 * leave, punches and approved requests against each other and gives one status, or nothing for a
 * day that cannot be judged yet. planOf counts leave over a span of days and takes the absences
 * from the same attendance. Nothing is stored here, so a request approved elsewhere shows in the
 * next answer.
 */
import dayjs, { type Dayjs } from 'dayjs';

import type {
  AttendanceDay,
  LeavePlanItem,
  TeamAttendanceMember,
  TeamLeavePlanItem,
} from '@/features/leave/calendar/types';

import { standing } from './approvals';
import { hoursOn, punchesBegin } from './attendance';
import { homeWorking, regularizations } from './attendanceRequests';
import { day, node, stamp } from './kit';
import { applicant, balanceOf, dayOff, holidays, kinds, leaveOn, lengthOn } from './leave';
import { takenOn } from './optionalHolidays';
import type { Person } from './people';
import { reportees, type Firm } from './state';

/** From Monday to Friday, for the time before the punches that are still kept; now and then it was half a day. */
const usualHours = ['07:58', '08:30', '08:05', '08:41', '08:16'];
/**
 * Monday is 1 in dayjs and takes the first entry. The list has nothing for Saturday and Sunday, so
 * this is meant for working days; the 13th and the 26th give "04:10".
 */
const formerHours = (date: Dayjs) => (date.date() % 13 === 0 ? '04:10' : usualHours[date.day() - 1]);

/**
 * Both ends belong to the span, and the time of day plays no part.
 */
const lies = (date: Dayjs, from: string | Dayjs, to: string | Dayjs) =>
  !date.isBefore(from, 'day') && !date.isAfter(to, 'day');

/** How much of the day the person was somewhere else, as the manager has agreed. */
function agreedDays(firm: Firm, person: Person, date: Dayjs) {
  // Two approved halves add up to a whole day. A correction by times counts as 1, however short it
  // is, because its duration does not end in "Half".
  return [...regularizations(firm), ...homeWorking(firm)]
    .filter((one) => one.EmployeeId === person.id && one.status === 'Approved')
    .filter((one) => lies(date, one.FromDate, one.ToDate))
    .reduce((sum, { AttendanceDuration }) => sum + (AttendanceDuration.endsWith('Half') ? 0.5 : 1), 0);
}

/** What there is to say about a working day: nothing before it has begun. */
function statusOf(firm: Firm, person: Person, date: Dayjs, hours: string) {
  const isToday = date.isSame(day(), 'day');
  if (date.isAfter(day()) || (isToday && hours === '00:00')) return undefined;
  // Hours are texts of equal length, so "<" puts them in the right order. "04:10" on a past day
  // gives 0.5 and so "Absent-Half Day", and an approved half day from home lifts it to 1,
  // "Present". Today is not cut to a half, as the day is still going on.
  const worked = hours === '00:00' ? 0 : hours < '06:00' && !isToday ? 0.5 : 1;
  const present = worked + agreedDays(firm, person, date);
  return present === 0 ? 'Absent' : present < 1 ? 'Absent-Half Day' : 'Present';
}

function attendanceOn(firm: Firm, person: Person, date: Dayjs): AttendanceDay | undefined {
  const off = dayOff(firm, date);
  const optionalHoliday = takenOn(firm, person, date);
  const leave = off ? undefined : leaveOn(firm, person, date);
  const isAway = off || optionalHoliday || leave;
  // Made-up hours are used only for ordinary working days before the punches begin; days away go
  // to hoursOn whatever their date.
  const isKept = isAway || !date.isBefore(punchesBegin(firm));
  const hours = isKept ? hoursOn(firm, person, date) : formerHours(date);
  const leavetype = leave && kinds[leave.LeaveCode].name;
  const dayOffStatus = off
    ? { WEEKLYOFF: 'Weekly Off', HOLIDAY: 'Holiday' }[off]
    : optionalHoliday && 'Optional Holiday';
  // The order decides: a day off comes before an optional holiday, that before leave, and only a
  // day with none of these is judged by its hours.
  const status = dayOffStatus ?? leavetype ?? statusOf(firm, person, date, hours);
  // The attendance list drops such days, whereas the team's list still shows the person, with id
  // and name alone.
  if (!status) return undefined;
  return {
    Attendancedate: stamp(date),
    AttendanceStatus: status === 'Present' ? 1 : 0,
    Processedattendancestatus: status,
    isoptionalholiday: optionalHoliday ? 'Y' : 'N',
    statusleaves: leave && standing(leave),
    leavetype,
    HolidayDesc:
      optionalHoliday?.HolidayName ??
      holidays(firm).find(({ HolidayDate }) => date.isSame(HolidayDate, 'day'))?.HolidayDesc,
    ActualWorkedHrs: hours,
  };
}

/**
 * Both ends are included: from the 1st to the end of the 31st the difference is 30 whole days,
 * which gives 31 dates.
 */
const daysBetween = (from: Dayjs, to: Dayjs) =>
  Array.from({ length: to.diff(from, 'day') + 1 }, (_, i) => from.add(i, 'day'));

const attendance = (firm: Firm, person: Person, from: Dayjs, to: Dayjs) =>
  daysBetween(from, to)
    .map((date) => attendanceOn(firm, person, date))
    .filter((one) => one !== undefined);

node.get('dashBoard/GetEmployeeAttendanceDetails', ({ firm, me, query }) => {
  // The names mislead: endDate carries the year and startDate the month.
  const month = dayjs(`${query.endDate}-${query.startDate}-01`);
  return { recordsets: [attendance(firm, applicant(firm, me, query.employeeId), month, month.endOf('month'))] };
});

/** What the team did yesterday and today. */
node.get('dashBoard/getTeamAttendanceDetails', ({ firm, me }) =>
  reportees(firm, me).flatMap((person) =>
    [day(-1), day()].map((date): TeamAttendanceMember & object => ({
      EmployeeID: person.id,
      EmpName: person.name,
      ...attendanceOn(firm, person, date),
    })),
  ),
);

const colours: Record<string, string> = { EL: '#5a34d6', CM: '#0c8287', Paid: '#c23a70', CO: '#a85a00', LP: '#5f6b7a' };

/** What was taken and what is planned between these days, and what is left. */
function planOf(firm: Firm, person: Person, from: Dayjs, to: Dayjs): LeavePlanItem[] {
  const taken = daysBetween(from, to).flatMap((date) => {
    const leave = dayOff(firm, date) ? undefined : leaveOn(firm, person, date);
    return leave ? { leave, length: lengthOn(leave, date) } : [];
  });
  const rows = Object.entries(kinds).flatMap(([LeaveCode, { name }]) => {
    // Each kind of leave starts with its balance, and the days taken are added beside it under
    // names of their own.
    const days: Record<string, number> = { BalanceLeave: balanceOf(firm, person, LeaveCode).balancedays };
    for (const { leave, length } of taken) {
      if (leave.LeaveCode !== LeaveCode) continue;
      // Whether leave is planned depends on its first day and not on the date counted, so leave
      // that has begun is no longer planned, even for its days to come.
      const part = `${day().isBefore(leave.Fromdate) ? 'Planned' : ''}${standing(leave)}Leave`;
      days[part] = (days[part] ?? 0) + length;
    }
    return Object.entries(days).map(([LeaveDet, NoofDays]) => ({
      LeaveCode,
      LeaveName: name,
      ColorCode: colours[LeaveCode],
      LeaveDet,
      NoofDays,
    }));
  });
  // Half days of absence are not counted, as their status is a different text.
  const absent = attendance(firm, person, from, to).filter((one) => one.Processedattendancestatus === 'Absent').length;
  const absence = { LeaveCode: 'AB', LeaveName: 'Absent', ColorCode: '#b92300', LeaveDet: 'Absent', NoofDays: absent };
  return [...rows, absence].filter(({ NoofDays }) => NoofDays > 0);
}

node.get('dashBoard/getEmployeeLeavePlan', ({ firm, me, query }) =>
  planOf(firm, me, dayjs(query.startDate), dayjs(query.endDate)),
);

node.get('dashBoard/getTeamMonthlyLeavePlan', ({ firm, me, query }) =>
  reportees(firm, me).flatMap((person) => {
    const days = new Map<string, number>();
    for (const { LeaveDet, NoofDays } of planOf(firm, person, dayjs(query.startDate), dayjs(query.endDate))) {
      // Adds up over all kinds of leave, so balances of 5 and 3 days become one BalanceLeave of 8.
      days.set(LeaveDet, (days.get(LeaveDet) ?? 0) + NoofDays);
    }
    return [...days].map(([LeaveDet, NoOfDays]): TeamLeavePlanItem => ({ EmpName: person.name, LeaveDet, NoOfDays }));
  }),
);

const yearOf = ({ HolidayDate }: { HolidayDate: string }) => dayjs(HolidayDate).year();

/** A calendar for each year that has holidays, this year first. */
node.get('dashBoard/GetCalendarList', ({ firm }) => {
  // A Set keeps the order of insertion, so this year stays first and appears once, even if it has
  // no holidays.
  const years = [...new Set([day().year(), ...holidays(firm).map(yearOf)])];
  return { recordsets: [years.map((year) => ({ CalendarId: year, CalendarName: `${firm.name} ${year}` }))] };
});

// The id of a calendar is its year, compared as text because query values are text.
node.get('dashboard/GetCalendarHolidayList', ({ firm, query }) => ({
  recordsets: [holidays(firm).filter((holiday) => String(yearOf(holiday)) === query.calendarId)],
}));
