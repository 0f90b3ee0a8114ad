import dayjs, { type Dayjs } from 'dayjs';

import type { AttendanceHistoryRow, WorkLocation } from '@/features/home/types';

import { day, main, newId, outside, perFirm, refuse, stamp, workday } from './kit';
import { awayOn, dayOff, holidays } from './leave';
import { people, type Person } from './people';
import type { Firm } from './state';

type Punch = AttendanceHistoryRow & { Employeeid: number };

const punch = (person: Person, type: string, at: Dayjs, rest: Partial<Punch> = {}): Punch => ({
  Transid: newId(),
  AccessMachineId: null,
  AttendanceDate: stamp(at),
  AttendanceMode: 'reader',
  Description: '',
  Employeeid: person.id,
  latitude: '',
  Longitude: '',
  MachineIPName: null,
  TransDescription: type === 'Login' ? 'Reader In' : 'Reader Out',
  ...rest,
});

const sinceMonday = () => (dayjs().day() + 6) % 7;

/**
 * On which of the last working days somebody did not come, or forgot the card; 1 is the last one. Since then these people
 * are at work when they check in.
 */
const absences: Record<number, number[]> = { [people.noor.id]: [1, 3, 6, 9], [people.idris.id]: [1, 2] };

const usualDay = (person: Person, date: Dayjs) => [
  punch(person, 'Login', date.hour(9).minute(4)),
  punch(person, 'Logout', date.hour(12).minute(31)),
  punch(person, 'Login', date.hour(13).minute(10)),
  punch(person, 'Logout', date.hour(18).minute(18)),
];

const records = perFirm((firm) => ({
  since: workday(-10),
  /** The first day that was not looked at yet. */
  next: day(),
  punches: [
    ...onDaysOff(firm),
    ...[10, 9, 8, 7, 6, 5, 4, 3, 2, 1].flatMap((ago) =>
      firm.people.filter(({ id }) => !absences[id]?.includes(ago)).flatMap((person) => usualDay(person, workday(-ago))),
    ),
  ],
}));

/** The day with which the punches begin. */
export const punchesBegin = (firm: Firm) => records(firm).since;

/** All of them. However long the firm runs, everybody who did not punch that day, and was not away, has worked as usual. */
export function punches(firm: Firm) {
  const known = records(firm);
  for (; known.next.isBefore(day()); known.next = known.next.add(1, 'day')) {
    const date = known.next;
    const came = new Set(
      known.punches.flatMap((one) => (date.isSame(one.AttendanceDate, 'day') ? one.Employeeid : [])),
    );
    const isUsual = (person: Person) =>
      !absences[person.id] && !came.has(person.id) && !dayOff(firm, date) && awayOn(firm, person, date) < 1;
    known.punches.push(...firm.people.filter(isUsual).flatMap((person) => usualDay(person, date)));
  }
  return known.punches;
}

/** Those who were away since have worked on a Saturday and on half of the last holiday. */
function onDaysOff(firm: Firm) {
  const saturday = day(-14).day(6);
  const holiday = holidays(firm)
    .map(({ HolidayDate }) => dayjs(HolidayDate))
    .findLast((date) => date.isBefore(day()))!;
  return firm.people
    .filter(({ id }) => absences[id])
    .flatMap((person) => [
      punch(person, 'Login', holiday.hour(9)),
      punch(person, 'Logout', holiday.hour(13).minute(10)),
      punch(person, 'Login', saturday.hour(9)),
      punch(person, 'Logout', saturday.hour(17).minute(30)),
    ]);
}

const punchesSince = (firm: Firm, me: Person, start: Dayjs) =>
  punches(firm)
    .filter((one) => one.Employeeid === me.id && !dayjs(one.AttendanceDate).isBefore(start))
    .sort((one, other) => one.AttendanceDate.localeCompare(other.AttendanceDate));

main.post('login/DayHistory/:employeeId', ({ firm, me }) => punchesSince(firm, me, day()));

main.post('Attendance/SaveAttendanceTransaction', ({ firm, me, body }) => {
  const made = punch(me, body.AttendanceType, dayjs(), {
    AttendanceMode: body.AttendanceMode,
    Description: body.Description,
    latitude: String(body.Latitude),
    Longitude: String(body.Longitude),
  });
  if (punchesSince(firm, me, day()).at(-1)?.TransDescription === made.TransDescription) {
    return refuse(409, `You have already checked ${body.AttendanceType === 'Login' ? 'in' : 'out'}.`);
  }
  punches(firm).push(made);
  return { Message: 'Your attendance has been saved.' };
});

main.post('Attendance/SaveAttendanceTransactionMultiple', ({ firm, me, body }) => {
  for (const late of body) {
    const { AttendanceMode, Description, Latitude, Longitude } = late;
    const place = { latitude: String(Latitude), Longitude: String(Longitude) };
    punches(firm).push(
      punch(me, late.IsLogInOut, dayjs(late.PunchDateTime), { AttendanceMode, Description, ...place }),
    );
  }
  return { Message: 'Your attendance has been saved.' };
});

/**
 * Hours and minutes between the check-ins and what followed them on that day; who is in is still at work, unless that was
 * yesterday.
 */
function hoursWorked(made: Punch[]) {
  const minutes = made.reduce((sum, { TransDescription, AttendanceDate }, i) => {
    if (TransDescription !== 'Reader In') return sum;
    const end = dayjs(made[i + 1]?.AttendanceDate);
    return end.isSame(AttendanceDate, 'day') ? sum + end.diff(AttendanceDate, 'minute') : sum;
  }, 0);
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** How long the person worked on that day, as "08:35". */
export const hoursOn = (firm: Firm, person: Person, date: Dayjs) =>
  hoursWorked(punches(firm).filter((one) => one.Employeeid === person.id && date.isSame(one.AttendanceDate, 'day')));

main.get('dashboard/timedetails/:employerId/:employeeId', ({ firm, me }) => {
  const today = punchesSince(firm, me, day());
  return {
    ActualWorkHours: today.length ? hoursWorked(today) : 'NA',
    CurrentWeekHours: hoursWorked(punchesSince(firm, me, day(-sinceMonday()))),
  };
});

interface Place {
  name: string;
  address: string;
  latitude: number;
  longitude: number;
}

/** The first is where the app's tests are when they don't walk about. */
export const places = {
  marenholtHouse: {
    name: 'Marenholt House',
    address: 'Marenholt House, 14 Kestrel Quay, Aarhaven',
    latitude: 12.5,
    longitude: 77.25,
  },
  lanternYard: {
    name: 'Lantern Yard',
    address: '3 Lantern Yard, Aarhaven',
    latitude: 12.5218,
    longitude: 77.2764,
  },
  signalHouse: {
    name: 'Signal House',
    address: 'Signal House, 21 Beacon Road, Aarhaven',
    latitude: 12.4805,
    longitude: 77.2301,
  },
} satisfies Record<string, Place>;

const workLocation = (firm: Firm, me: Person, place: Place, rest: Partial<WorkLocation>): WorkLocation => ({
  LocationId: firm.id * 100 + Object.values(places).indexOf(place),
  EmployeeId: me.id,
  LocationName: place.name,
  Latitude: String(place.latitude),
  Longitude: String(place.longitude),
  Radius: '250',
  address: place.address,
  IsActive: 'Y',
  Notes: '',
  EmployerId: firm.id,
  CreatedBy: 'HR',
  CreatedDate: stamp(day(-400)),
  UpdatedBy: 'HR',
  UpdatedDate: stamp(day(-90)),
  IsLocationTrackingOn: true,
  IsFaceAuthEnabled: false,
  ...rest,
});

/** Marenholt does not watch who comes to its house; the others remind their people of the check-in. */
main.get('login/Location/:employeeId', ({ firm, me }) =>
  firm.settings.IsEmailLoginEnabled
    ? [workLocation(firm, me, places.marenholtHouse, { IsLocationTrackingOn: false })]
    : [
        workLocation(firm, me, places.lanternYard, {}),
        workLocation(firm, me, places.signalHouse, { IsFaceAuthEnabled: true }),
      ],
);

main.post('dashboard/AddTempLocationLog', () => ({ Message: 'The location has been saved.' }));

outside('google').get('maps/api/geocode/json', ({ query }) => {
  if (query.key !== 'practice-geocoding') return { status: 'REQUEST_DENIED', results: [] };
  const [latitude, longitude] = query.address.split(',').map(Number);
  const isNear = (place: Place) => Math.hypot(place.latitude - latitude, place.longitude - longitude) < 0.005;
  const found = Object.values(places).find(isNear);
  return found
    ? { status: 'OK', results: [{ formatted_address: found.address }] }
    : { status: 'ZERO_RESULTS', results: [] };
});
