import dayjs, { type Dayjs } from 'dayjs';

import { decisions, forApprover, pendingFor, stillIn } from './approvals';
import { day, main, newId, perFirm, refuse } from './kit';
import type { Leave } from './leave';
import { people, type Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

const text = 'YYYY-MM-DDTHH:mm:ss';

/** How many of them one may take in a year. */
const NoOfDaysAllowed = 2;

const years = [day().year(), day().year() + 1];

/** On the given weekday, of which Monday is 1, in the week of the date. */
const holidays = years.flatMap((year) =>
  (
    [
      ['Lantern Festival', '02-11', 4],
      ['Spring Regatta', '04-22', 1],
      ['Remembrance of the Harbour Pilots and Lighthouse Keepers', '06-10', 3],
      ['Midsummer Eve', '06-20', 5],
      ['Harvest Fair', '09-24', 2],
      ['Night of the Ferries', '11-12', 5],
    ] as const
  ).map(([HolidayName, date, weekday], i) => ({
    HolidayId: year * 100 + i,
    HolidayName,
    Holidaydate: dayjs(`${year}-${date}`).day(weekday).format(text),
  })),
);

type Holiday = (typeof holidays)[number];

interface HolidayRequest {
  TransId: number;
  EmployeeId: number;
  holiday: Holiday;
  HolidayStatus: Leave['LeaveStatus'];
  InitiatedOn: string;
  withdrawal?: Leave['withdrawal'];
}

const request = (person: Person, holiday: Holiday, rest: Partial<HolidayRequest> = {}): HolidayRequest => ({
  TransId: newId(),
  EmployeeId: person.id,
  holiday,
  HolidayStatus: 'Pending',
  InitiatedOn: day().format(text),
  ...rest,
});

const requests = perFirm((firm): HolidayRequest[] => {
  const { noor, maximiliane, kwame, ilse, idris } = people;
  const [lanterns, regatta, remembrance] = holidays.slice(-6);
  const withdrawal = { on: day().format(text), reason: 'My visitors come a week later.', from: 'Approved' } as const;
  return [
    request(maximiliane, remembrance),
    request(kwame, lanterns),
    request(ilse, regatta, { HolidayStatus: 'Pending Pullback', withdrawal }),
    request(noor, holidays[0], { HolidayStatus: 'Approved', InitiatedOn: day(-400).format(text) }),
    request(idris, regatta),
  ].filter((one) => firm.people.some(({ id }) => id === one.EmployeeId));
});

const standing = (firm: Firm, person: Person) =>
  requests(firm).filter((one) => one.EmployeeId === person.id && !['Rejected', 'Pullback'].includes(one.HolidayStatus));

/** The optional holiday that the person has on that day. */
export const takenOn = (firm: Firm, person: Person, date: Dayjs) =>
  standing(firm, person).find((one) => one.HolidayStatus === 'Approved' && date.isSame(one.holiday.Holidaydate, 'day'))
    ?.holiday;

/** "A": applied for; "N": it is over; "D": enough were taken in that year; "Y": it can be taken. */
function statusOf(firm: Firm, person: Person, { HolidayId, Holidaydate }: Holiday) {
  const taken = standing(firm, person).map(({ holiday }) => holiday);
  if (taken.some((one) => one.HolidayId === HolidayId)) return 'A';
  if (!day().isBefore(Holidaydate)) return 'N';
  const isSameYear = (one: Holiday) => one.Holidaydate.slice(0, 4) === Holidaydate.slice(0, 4);
  return taken.filter(isSameYear).length < NoOfDaysAllowed ? 'Y' : 'D';
}

main.get('OptionalHoliday/GetOptionalHolidaysYear/:employerId/:employeeId', () =>
  years.map((HolidayYear) => ({ HolidayYear })),
);

main.get('OptionalHoliday/GetOptionalHolidayList/:employeeId/:year', ({ firm, me, params }) =>
  holidays
    .filter(({ Holidaydate }) => Holidaydate.startsWith(params.year))
    .map((holiday) => ({ ...holiday, NoOfDaysAllowed, HolidayStatus: statusOf(firm, me, holiday) })),
);

main.post('OptionalHoliday/Apply', ({ firm, me, body }) => {
  const holiday = holidays.find((one) => one.HolidayId === body.HolidayId && one.Holidaydate === body.Holidaydate);
  if (!holiday) return refuse(400, 'There is no such holiday.');
  if (statusOf(firm, me, holiday) !== 'Y') return refuse(409, 'This holiday cannot be taken any more.');
  requests(firm).unshift(request(me, holiday));
  return { Message: 'Optional holiday applied successfully.' };
});

main.get('OptionalHoliday/GetAppliedOptionalHolidayRequest/:employeeId', ({ firm, me }) =>
  requests(firm)
    .filter((one) => one.EmployeeId === me.id)
    .map(({ holiday, withdrawal, ...one }) => {
      const isApproved = one.HolidayStatus === 'Approved';
      const isOpen = one.HolidayStatus === 'Pending' || (isApproved && day().isBefore(holiday.Holidaydate));
      return {
        ...one,
        HolidayDesc: holiday.HolidayName,
        Holidaydate: holiday.Holidaydate,
        InitiatedBy: me.name,
        PullBackAppliedBy: withdrawal && me.name,
        IsHide: isOpen ? 'N' : 'Y',
        WorkFlowType: isApproved ? 'Cancellation' : 'Pullback',
      };
    }),
);

const withId = (firm: Firm, id: number | string) => requests(firm).find((one) => String(one.TransId) === String(id));

/** A request that was not decided yet is pulled back, an approved one is cancelled; the approver agrees to both. */
for (const [path, reason, from] of [
  ['ApplyOptionalHolidayPullbackRequest', 'PullbackReason', 'Pending'],
  ['ApplyOptionalHolidayCancelRequest', 'CancelReason', 'Approved'],
] as const) {
  main.post(`OptionalHoliday/${path}`, ({ firm, me, body }) => {
    const found = withId(firm, body.TransId);
    if (found?.EmployeeId !== me.id) return refuse(404, 'Request not found.');
    if (found.HolidayStatus !== from) return refuse(409, 'This holiday cannot be pulled back any more.');
    found.withdrawal = { on: day().format(text), reason: body[reason], from };
    found.HolidayStatus = 'Pending Pullback';
    return { Message: 'Pullback request submitted successfully.' };
  });
}

const inStatus = (status: HolidayRequest['HolidayStatus']) => (firm: Firm, me: Person) =>
  pendingFor(firm, me, requests(firm), ({ HolidayStatus }) => HolidayStatus === status);
const pending = inStatus('Pending');
const pullbacks = inStatus('Pending Pullback');

main.get('OptionalHoliday/GetPendingOptionalHoliday/:employeeId', ({ firm, me }) =>
  pending(firm, me).map(({ row: { holiday, ...one }, ...person }) => ({
    ...one,
    ...person,
    HolidayName: holiday.HolidayName,
    Holidaydate: holiday.Holidaydate,
    InitiatedBy: person.EmployeeName,
    InitiatedDate: one.InitiatedOn,
  })),
);

main.get('OptionalHoliday/GetPendingHolidayPullback/:employeeId', ({ firm, me }) =>
  pullbacks(firm, me).map(({ row, ...person }) => ({
    ...person,
    RequestTransid: row.TransId,
    EmployeeId: row.EmployeeId,
    HolidayName: row.holiday.HolidayName,
    HolidayDate: row.holiday.Holidaydate,
    PullbackAppliedBy: person.EmployeeName,
    CancellationAppliedDate: row.withdrawal?.on,
    CancellationComments: row.withdrawal?.reason,
  })),
);

waiting('Leave & Attendance', 'Optional Holiday Requests', (firm, me) => pending(firm, me).length);
waiting('Leave & Attendance', 'Optional Holiday Pullback Applications', (firm, me) => pullbacks(firm, me).length);

decisions.OptionalHolidayRequest = ({ firm, me, id, isApprove }) => {
  const found = forApprover(firm, me, withId(firm, id));
  stillIn(found.HolidayStatus, 'Pending');
  found.HolidayStatus = isApprove ? 'Approved' : 'Rejected';
};

decisions.OptionalHolidayCancellation = ({ firm, me, id, isApprove }) => {
  const found = forApprover(firm, me, withId(firm, id));
  stillIn(found.HolidayStatus, 'Pending Pullback');
  found.HolidayStatus = isApprove ? 'Pullback' : found.withdrawal!.from;
};
