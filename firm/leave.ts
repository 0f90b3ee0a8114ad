import dayjs, { type Dayjs } from 'dayjs';

import { day, main, newId, perFirm, refuse, workday } from './kit';
import { pdf } from './documents';
import { people, type Person } from './people';
import { reportees, type Firm } from './state';

export interface Leave {
  TransId: number;
  EmployeeId: number;
  LeaveCode: string;
  NoofDays: number;
  Fromdate: string;
  Todate: string;
  Reason: string;
  LeaveStatus: 'Pending' | 'Approved' | 'Rejected' | 'Pending Pullback' | 'Pullback';
  InitiatedOn: string;
  SupportDocPath: string;
  /** The attached document, as it came. */
  base64?: string;
  /** What the approver said. */
  Remark?: string;
  /** What the employee says when the leave is to be withdrawn, and what the status was until then. */
  withdrawal?: { on: string; reason: string; from: Leave['LeaveStatus'] };
}

const text = 'YYYY-MM-DDTHH:mm:ss';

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
  ].map(({ date, ...holiday }) => ({ ...holiday, HolidayDate: date.format(text) })),
);

const leave = (
  person: Person,
  LeaveCode: string,
  NoofDays: number,
  from: number,
  Reason: string,
  rest: Partial<Leave> = {},
): Leave => ({
  TransId: newId(),
  EmployeeId: person.id,
  LeaveCode,
  NoofDays,
  Fromdate: workday(from).format(text),
  Todate: workday(from + Math.ceil(NoofDays) - 1).format(text),
  Reason,
  LeaveStatus: 'Pending',
  InitiatedOn: day(Math.min(from, 0) - 2).format(text),
  SupportDocPath: '',
  ...rest,
});

/** Every leave that was asked for. The approver's calls stand in approvals.ts. */
export const leaves = perFirm((firm): Leave[] => {
  const { noor, maximiliane, kwame, ilse, mateusz, amal, idris, sunniva, carys } = people;
  const document = {
    SupportDocPath: 'Removal firm.pdf',
    base64: pdf('Removal on Tuesday, from 8 o’clock').toString('base64'),
  };
  return [
    leave(maximiliane, 'EL', 5, 9, 'Moving house; the removal firm comes on Tuesday.', document),
    leave(kwame, 'CO', 1, 2, 'For the stock-taking on Saturday'),
    leave(ilse, 'EL', 2.5, 5, 'A long weekend by the sea'),
    leave(mateusz, 'LP', 3, 13, 'Family matters'),
    leave(amal, 'EL', 1, 3, 'Driving test'),
    leave(noor, 'EL', 5, 4, "My sister's wedding"),
    leave(noor, 'CO', 1, -19, 'For the trade fair', { LeaveStatus: 'Approved' }),
    leave(noor, 'Paid', 1, -34, 'Plumber', { LeaveStatus: 'Rejected', Remark: 'Too many are away on that day.' }),
    leave(noor, 'Paid', 2, -60, 'Influenza', { LeaveStatus: 'Approved' }),
    leave(noor, 'EL', 2.5, -80, 'Walking in the hills', { LeaveStatus: 'Approved' }),
    leave(idris, 'Paid', 1, 3, 'School visit'),
    leave(sunniva, 'EL', 4, 8, 'Hiking', { LeaveStatus: 'Approved' }),
    leave(carys, 'Paid', 1, -3, 'Migraine', { LeaveStatus: 'Approved' }),
  ].filter((one) => firm.people.some((person) => person.id === one.EmployeeId));
});

/** Days that people have got beside those of the year, as for working on a holiday. */
export const earnedDays = perFirm((): { EmployeeId: number; LeaveCode: string; NoofDays: number }[] => []);

/** What counts until a pull-back is agreed to. */
export const standing = ({ LeaveStatus, withdrawal }: Leave) =>
  LeaveStatus === 'Pending Pullback' ? withdrawal!.from : LeaveStatus;

/** The days of this kind that the person has left, and those that wait for an answer. */
export function balanceOf(firm: Firm, person: Person, code: string) {
  const sum = (entries: Pick<Leave, 'EmployeeId' | 'LeaveCode' | 'NoofDays'>[]) =>
    entries
      .filter((one) => one.EmployeeId === person.id && one.LeaveCode === code)
      .reduce((days, one) => days + one.NoofDays, 0);
  const taken = (status: Leave['LeaveStatus']) => sum(leaves(firm).filter((one) => standing(one) === status));
  const balance = kinds[code].yearly + sum(earnedDays(firm)) - taken('Approved');
  return { balancedays: code === 'LP' ? 0 : balance, PendingApprovalDays: taken('Pending') };
}

/** Whose leave it is: one's own or, for a manager, that of somebody in the team. */
export const applicant = (firm: Firm, me: Person, id: number | string) =>
  [me, ...reportees(firm, me)].find((person) => String(person.id) === String(id)) ??
  refuse(403, 'You can only apply for yourself and your team.');

main.get('LeaveRequest/EmployeeLeaveTypes/:employeeId', ({ firm, me, params }) => {
  const person = applicant(firm, me, params.employeeId);
  return Object.entries(kinds).map(([LeaveCode, { name }]) => ({
    LeaveCode,
    LeaveName: name,
    ...balanceOf(firm, person, LeaveCode),
  }));
});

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
  const Noofdays = ((body.LeaveDates ?? []) as { LeaveDate: string; IsHalfDay: boolean }[])
    .filter(({ LeaveDate }) => !dayOff(firm, dayjs(LeaveDate)))
    .reduce((sum, { IsHalfDay }) => sum + (IsHalfDay ? 0.5 : 1), 0);
  const other = leaves(firm).find(
    (one) =>
      one.EmployeeId === person.id &&
      ['Pending', 'Approved'].includes(standing(one)) &&
      !to.isBefore(one.Fromdate, 'day') &&
      !from.isAfter(one.Todate, 'day'),
  );
  if (other) return refused(`There is a leave from ${dayjs(other.Fromdate).format('DD-MMM-YYYY')} already.`);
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
    TransId: newId(),
    EmployeeId: person.id,
    LeaveCode: body.LeaveCode,
    NoofDays: Noofdays,
    Fromdate: sentDay(body.StartDate).format(text),
    Todate: sentDay(body.EndDate).format(text),
    Reason: body.LeaveReason,
    LeaveStatus: 'Pending',
    InitiatedOn: dayjs().format(text),
    SupportDocPath: body.SupportDocPath,
    base64: body.AdditionalDocsInBase64,
  });
  return { Message: 'Leave applied successfully.' };
});

main.get('LeaveRequest/AppliedLeaveRequest/:employeeId', ({ firm, me }) =>
  leaves(firm)
    .filter((one) => one.EmployeeId === me.id)
    .map(({ base64, withdrawal, ...one }) => {
      const isOpen =
        one.LeaveStatus === 'Pending' || (one.LeaveStatus === 'Approved' && one.Fromdate > day().format(text));
      return {
        ...one,
        LeaveName: kinds[one.LeaveCode].name,
        InitiatedBy: me.name,
        IsHide: isOpen ? 'N' : 'Y',
        WorkFlowType: one.LeaveStatus === 'Approved' ? 'Cancellation' : 'Pullback',
      };
    }),
);

/** A leave that was not decided yet is pulled back, an approved one is cancelled; the approver has to agree to both. */
for (const [path, reason, from] of [
  ['ApplyLeavePullbackRequest', 'PullbackReason', 'Pending'],
  ['ApplyLeaveCancellationRequest', 'CancellationReason', 'Approved'],
] as const) {
  main.post(`LeaveRequest/${path}`, ({ firm, me, body }) => {
    const found = leaves(firm).find((one) => one.TransId === body.TransId && one.EmployeeId === me.id);
    if (!found) return refuse(404, 'Leave request not found.');
    if (found.LeaveStatus !== from) return refuse(409, 'This leave cannot be pulled back any more.');
    found.withdrawal = { on: day().format(text), reason: body[reason], from };
    found.LeaveStatus = 'Pending Pullback';
    return { Message: 'Pullback request submitted successfully.' };
  });
}
