import dayjs, { type Dayjs } from 'dayjs';

import {
  canBePulledBack,
  documented,
  isDropped,
  managerDecides,
  pullbackOf,
  standing,
  type Request,
} from './approvals';
import { pdf } from './documents';
import { day, main, newId, perFirm, refuse, stamp, workday } from './kit';
import { people, type Person } from './people';
import { isAbove, ofFirm, reportees, type Firm } from './state';

interface Leave extends Request {
  LeaveCode: string;
  NoofDays: number;
  Fromdate: string;
  Todate: string;
  Reason: string;
  InitiatedOn: string;
  InitiatedBy: string;
  SupportDocPath: string;
  /** The days of which it takes only a half, as "11-Mar-2026". */
  halfDays: string[];
}

const written = (date: Dayjs) => date.format('DD-MMM-YYYY');

/** The kinds of leave, with the days that a year gives. */
export const kinds: Record<string, { name: string; yearly: number }> = {
  EL: { name: 'Earned Leave', yearly: 15 },
  CM: { name: 'Compensatory Off', yearly: 1 },
  Paid: { name: 'Paid Leave', yearly: 8 },
  CO: { name: 'Compensatory Leave', yearly: 3 },
  LP: { name: 'Leave Without Pay', yearly: 0 },
};

/** Days that nobody works, apart from the weekends. */
export const holidays = perFirm(() =>
  [
    { HolidayDesc: 'Lantern Evening', date: day(-285).day(5) },
    { HolidayDesc: 'Shipwrights’ Monday', date: day(-215).day(1) },
    { HolidayDesc: 'Day of the Islands', date: day(-145).day(4) },
    { HolidayDesc: 'Harbour Day', date: day(-40).day(3) },
    { HolidayDesc: 'Founders’ Day', date: day(35).day(3) },
    { HolidayDesc: 'Opening of the Locks and Municipal Remembrance', date: day(110).day(2) },
    { HolidayDesc: 'Regatta Friday', date: day(180).day(5) },
    { HolidayDesc: 'Harvest Day', date: day(250).day(1) },
  ].map(({ date, ...holiday }) => ({ ...holiday, HolidayDate: stamp(date) })),
);

const leave = (
  person: Person,
  LeaveCode: string,
  NoofDays: number,
  from: number,
  Reason: string,
  rest: Partial<Leave> = {},
): Leave => {
  const last = workday(from + Math.ceil(NoofDays) - 1);
  return {
    id: newId(),
    EmployeeId: person.id,
    status: 'Pending',
    LeaveCode,
    NoofDays,
    Fromdate: stamp(workday(from)),
    Todate: stamp(last),
    Reason,
    InitiatedOn: stamp(workday(Math.min(from, 0) - 2)),
    InitiatedBy: person.name,
    SupportDocPath: '',
    halfDays: NoofDays % 1 ? [written(last)] : [],
    ...rest,
  };
};

/** Every leave that was asked for. */
export const leaves = perFirm((firm): Leave[] => {
  const { noor, maximiliane, kwame, ilse, mateusz, amal, idris, sunniva, carys } = people;
  const document = {
    SupportDocPath: 'Removal firm.pdf',
    base64: pdf('Removal on Tuesday, from 8 o’clock').toString('base64'),
  };
  return ofFirm(firm, [
    leave(maximiliane, 'EL', 5, 9, 'Moving house; the removal firm comes on Tuesday.', document),
    leave(kwame, 'CO', 1, 2, 'For the stock-taking on Saturday'),
    leave(ilse, 'EL', 2.5, 5, 'A long weekend by the sea'),
    leave(mateusz, 'LP', 3, 13, 'Family matters'),
    leave(amal, 'EL', 1, 3, 'Driving test'),
    leave(noor, 'EL', 5, 4, "My sister's wedding"),
    leave(noor, 'CO', 1, -19, 'For the trade fair', { status: 'Approved' }),
    leave(noor, 'Paid', 1, -34, 'Plumber', { status: 'Rejected', Remark: 'Too many are away on that day.' }),
    leave(noor, 'Paid', 2, -60, 'Influenza', { status: 'Approved' }),
    leave(noor, 'EL', 2.5, -80, 'Walking in the hills', { status: 'Approved' }),
    leave(idris, 'Paid', 1, 3, 'School visit'),
    leave(sunniva, 'EL', 4, 8, 'Hiking', { status: 'Approved' }),
    leave(carys, 'Paid', 1, -3, 'Migraine', { status: 'Approved' }),
  ]);
});

/** The leave that somebody has on that day or has asked for. */
export const leaveOn = (firm: Firm, person: Person, date: Dayjs) =>
  leaves(firm).find(
    (one) =>
      one.EmployeeId === person.id &&
      !isDropped(one) &&
      !date.isBefore(one.Fromdate, 'day') &&
      !date.isAfter(one.Todate, 'day'),
  );

/** How much of the day a leave takes. */
export const lengthOn = ({ halfDays }: Leave, date: Dayjs) => (halfDays.includes(written(date)) ? 0.5 : 1);

/** How much of the day somebody is away, as the manager has agreed: nothing, a half or all of it. */
export function awayOn(firm: Firm, person: Person, date: Dayjs) {
  const leave = leaveOn(firm, person, date);
  return leave && standing(leave) === 'Approved' ? lengthOn(leave, date) : 0;
}

/** Days that people have got beside those of the year, as for working on a holiday. */
export const earnedDays = perFirm((): { EmployeeId: number; LeaveCode: string; NoofDays: number }[] => []);

/** The days of this kind that the person has left, and those that wait for an answer. */
export function balanceOf(firm: Firm, person: Person, code: string) {
  const sum = (entries: Pick<Leave, 'EmployeeId' | 'LeaveCode' | 'NoofDays'>[]) =>
    entries
      .filter((one) => one.EmployeeId === person.id && one.LeaveCode === code)
      .reduce((days, one) => days + one.NoofDays, 0);
  const taken = (status: Request['status']) => sum(leaves(firm).filter((one) => standing(one) === status));
  const balance = kinds[code].yearly + sum(earnedDays(firm)) - taken('Approved');
  return { balancedays: code === 'LP' ? 0 : balance, PendingApprovalDays: taken('Pending') };
}

/** Whose leave it is: one's own or, for a manager, that of somebody in the team. */
export const applicant = (firm: Firm, me: Person, id: number | string) =>
  [me, ...reportees(firm, me)].find((person) => String(person.id) === String(id)) ??
  refuse(403, 'You can only apply for yourself and your team.');

/** Whose balances one may read: beside those for whom one can apply, HR reads all, and managers those below them. */
function holder(firm: Firm, me: Person, id: string) {
  const person = firm.people.find((one) => String(one.id) === id);
  const mayRead = person && (['HR', 'Administrator'].includes(me.role) || isAbove(firm, me, person));
  return mayRead ? person : applicant(firm, me, id);
}

main.get('LeaveRequest/EmployeeLeaveTypes/:employeeId', ({ firm, me, params }) => {
  const person = holder(firm, me, params.employeeId);
  return Object.entries(kinds).map(([LeaveCode, { name }]) => ({
    LeaveCode,
    LeaveName: name,
    ...balanceOf(firm, person, LeaveCode),
  }));
});

interface RequestedDay {
  LeaveDate: string;
  IsHalfDay: boolean;
}

const sentDay = (value: string) => dayjs(value.slice(0, 10));

/** Why nobody works on that day, if so. */
export function dayOff(firm: Firm, date: Dayjs) {
  if (date.day() % 6 === 0) return 'WEEKLYOFF';
  return holidays(firm).some(({ HolidayDate }) => date.isSame(HolidayDate, 'day')) && 'HOLIDAY';
}

/** The days that a leave takes, or why it cannot be taken. */
function judge(firm: Firm, person: Person, body: any) {
  const [from, to] = [sentDay(body.StartDate), sentDay(body.EndDate)];
  const refused = (Message: string) => ({ ISValid: '0', Message, Noofdays: 0 });
  const isSingleDay = body.FromHalfDay === null; // asked while the dates are chosen
  const off = dayOff(firm, from);
  if (isSingleDay) return off ? refused(off) : { ISValid: '1', Message: '', Noofdays: 1 };

  const kind = kinds[body.LeaveCode];
  if (!kind) return refused('This kind of leave does not exist.');
  const Noofdays = ((body.LeaveDates ?? []) as RequestedDay[])
    .filter(({ LeaveDate }) => !dayOff(firm, dayjs(LeaveDate)))
    .reduce((sum, { IsHalfDay }) => sum + (IsHalfDay ? 0.5 : 1), 0);
  const other = leaves(firm).find(
    (one) =>
      one.EmployeeId === person.id &&
      !isDropped(one) &&
      !to.isBefore(one.Fromdate, 'day') &&
      !from.isAfter(one.Todate, 'day'),
  );
  if (other) return refused(`There is a leave from ${written(dayjs(other.Fromdate))} already.`);
  const { balancedays, PendingApprovalDays } = balanceOf(firm, person, body.LeaveCode);
  const left = balancedays - PendingApprovalDays;
  if (body.LeaveCode !== 'LP' && Noofdays > left) {
    return refused(`Only ${Math.max(left, 0)} days of ${kind.name} are left.`);
  }
  return { ISValid: '1', Message: '', Noofdays };
}

main.post('LeaveRequest/ValidateLeaveRequest', ({ firm, me, body }) => [
  judge(firm, applicant(firm, me, body.EmployeeId), body),
]);

main.post('LeaveRequest/Leaves', ({ firm, me, body }) => {
  const person = applicant(firm, me, body.EmployeeId);
  const { ISValid, Message, Noofdays } = judge(firm, person, body);
  if (ISValid !== '1') return refuse(409, Message);
  if (!Noofdays || !body.LeaveReason?.trim()) return refuse(400, 'Days or reason are missing.');
  leaves(firm).unshift({
    id: newId(),
    EmployeeId: person.id,
    status: 'Pending',
    LeaveCode: body.LeaveCode,
    NoofDays: Noofdays,
    Fromdate: stamp(sentDay(body.StartDate)),
    Todate: stamp(sentDay(body.EndDate)),
    Reason: body.LeaveReason,
    InitiatedOn: stamp(dayjs()),
    InitiatedBy: me.name,
    SupportDocPath: body.SupportDocPath,
    halfDays: (body.LeaveDates as RequestedDay[]).flatMap((one) => (one.IsHalfDay ? one.LeaveDate : [])),
    base64: body.AdditionalDocsInBase64,
  });
  return { Message: 'Leave applied successfully.' };
});

/** As the lists have it. */
const shown = ({ id, status, base64, withdrawal, halfDays, ...rest }: Leave) => ({
  TransId: id,
  LeaveStatus: status,
  ...rest,
});

main.get('LeaveRequest/AppliedLeaveRequest/:employeeId', ({ firm, me }) =>
  leaves(firm)
    .filter((one) => one.EmployeeId === me.id)
    .map((one) => ({
      ...shown(one),
      LeaveName: kinds[one.LeaveCode].name,
      ...pullbackOf(one, day().isBefore(one.Fromdate)),
    })),
);

documented.LEAVE = leaves;

const pending = managerDecides(
  { requests: leaves, type: 'LeaveRequest', bell: 'Leave Applications' },
  ({ EmployeeId, LeaveCode, NoofDays }, { firm, isApprove }) => {
    const person = firm.people.find(({ id }) => id === EmployeeId)!;
    const { balancedays } = balanceOf(firm, person, LeaveCode);
    if (isApprove && LeaveCode !== 'LP' && balancedays < NoofDays) {
      refuse(409, `${person.name} has only ${balancedays} days of this leave left.`);
    }
  },
);

main.get('dashboard/LeaveApplications/:employeeId', ({ firm, me }) =>
  pending(firm, me).map(({ row, ...person }) => ({ ...shown(row), ...person })),
);

const pullbacks = canBePulledBack({
  requests: leaves,
  type: 'LeaveCancellation',
  bell: 'Leave Pullback Applications',
  pending: ['LeaveRequest/ApplyLeavePullbackRequest', 'PullbackReason'],
  approved: ['LeaveRequest/ApplyLeaveCancellationRequest', 'CancellationReason'],
});

main.get('dashboard/LeaveCancellationApplications/:employeeId', ({ firm, me }) =>
  pullbacks(firm, me).map(({ row, ...person }) => ({
    ...person,
    RequestTransid: row.id,
    EmployeeId: row.EmployeeId,
    LeaveCode: row.LeaveCode,
    Duration: row.NoofDays,
    StartDate: row.Fromdate,
    EndDate: row.Todate,
    PullbackAppliedBy: person.EmployeeName,
    PullbackAppliedDate: row.withdrawal?.on,
    CancellationComments: row.withdrawal?.reason,
  })),
);
