import dayjs, { type Dayjs } from 'dayjs';

import { canBePulledBack, isDropped, managerDecides, pullbackOf, type Request } from './approvals';
import { day, main, newId, perFirm, refuse, stamp } from './kit';
import { people, type Person } from './people';
import { ofFirm, type Firm } from './state';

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
    Holidaydate: stamp(dayjs(`${year}-${date}`).day(weekday)),
  })),
);

type Holiday = (typeof holidays)[number];

interface HolidayRequest extends Request {
  holiday: Holiday;
  InitiatedOn: string;
}

const request = (person: Person, holiday: Holiday, rest: Partial<HolidayRequest> = {}): HolidayRequest => ({
  id: newId(),
  EmployeeId: person.id,
  status: 'Pending',
  holiday,
  InitiatedOn: stamp(day()),
  ...rest,
});

const requests = perFirm((firm): HolidayRequest[] => {
  const { noor, maximiliane, kwame, ilse, idris } = people;
  const [lanterns, regatta, remembrance] = holidays.slice(-6);
  const withdrawal = { on: stamp(day()), reason: 'My visitors come a week later.', from: 'Approved' } as const;
  return ofFirm(firm, [
    request(maximiliane, remembrance),
    request(kwame, lanterns),
    request(ilse, regatta, { status: 'Pending Pullback', withdrawal }),
    request(noor, holidays[0], { status: 'Approved', InitiatedOn: stamp(day(-400)) }),
    request(idris, regatta),
  ]);
});

const standing = (firm: Firm, person: Person) =>
  requests(firm).filter((one) => one.EmployeeId === person.id && !isDropped(one));

/** The optional holiday that the person has on that day. */
export const takenOn = (firm: Firm, person: Person, date: Dayjs) =>
  standing(firm, person).find((one) => one.status === 'Approved' && date.isSame(one.holiday.Holidaydate, 'day'))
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
    .map((one) => ({
      TransId: one.id,
      HolidayStatus: one.status,
      HolidayDesc: one.holiday.HolidayName,
      Holidaydate: one.holiday.Holidaydate,
      InitiatedOn: one.InitiatedOn,
      InitiatedBy: me.name,
      PullBackAppliedBy: one.withdrawal && me.name,
      Remark: one.Remark,
      ...pullbackOf(one, day().isBefore(one.holiday.Holidaydate)),
    })),
);

const pending = managerDecides({ requests, type: 'OptionalHolidayRequest', bell: 'Optional Holiday Requests' });

main.get('OptionalHoliday/GetPendingOptionalHoliday/:employeeId', ({ firm, me }) =>
  pending(firm, me).map(({ row, ...person }) => ({
    ...person,
    TransId: row.id,
    EmployeeId: row.EmployeeId,
    HolidayName: row.holiday.HolidayName,
    Holidaydate: row.holiday.Holidaydate,
    InitiatedBy: person.EmployeeName,
    InitiatedDate: row.InitiatedOn,
  })),
);

const pullbacks = canBePulledBack({
  requests,
  type: 'OptionalHolidayCancellation',
  bell: 'Optional Holiday Pullback Applications',
  pending: ['OptionalHoliday/ApplyOptionalHolidayPullbackRequest', 'PullbackReason'],
  approved: ['OptionalHoliday/ApplyOptionalHolidayCancelRequest', 'CancelReason'],
});

main.get('OptionalHoliday/GetPendingHolidayPullback/:employeeId', ({ firm, me }) =>
  pullbacks(firm, me).map(({ row, ...person }) => ({
    ...person,
    RequestTransid: row.id,
    EmployeeId: row.EmployeeId,
    HolidayName: row.holiday.HolidayName,
    HolidayDate: row.holiday.Holidaydate,
    PullbackAppliedBy: person.EmployeeName,
    CancellationAppliedDate: row.withdrawal?.on,
    CancellationComments: row.withdrawal?.reason,
  })),
);
