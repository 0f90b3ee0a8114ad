/*
 * Keeps each firm's requests to correct the attendance and to work from home, and serves the calls
 * by which they are made, listed, decided and withdrawn. Both kinds go through the same path: a
 * POST handler settles the duration, add builds the request and checks it, and the firm's list
 * takes it in at the front. The loop over kinds then gives both lists the same set of read and
 * decision calls, with the deciding itself left to the helpers from approvals. The lists are
 * shared state, as what a handler adds is what the applicant and the manager read later.
 */
import dayjs from 'dayjs';

import type { KindOfWork } from '@/core/AppConstants';

import { canBePulledBack, documented, isDropped, managerDecides, pullbackOf, type Request } from './approvals';
import { pdf } from './documents';
import { day, main, newId, perFirm, refuse, stamp, workday } from './kit';
import { applicant } from './leave';
import { people, type Person } from './people';
import { ofFirm, type Firm } from './state';

/** A request to correct the attendance, or to work from home. */
interface AttendanceRequest extends Request {
  /** The employee, or the manager who asked for them. */
  InitiatedBy: string;
  /** The first and the last day. */
  FromDate: string;
  ToDate: string;
  /** The time on the first day at which it begins, and the one on the last at which it ends: "00:00" to "24:00". */
  StartTime: string;
  EndTime: string;
  /** "Full Day", "First Half" or "Second Half"; how long it is for a correction by times. */
  AttendanceDuration: string;
  /** What kind of correction it is. */
  AttendanceCategory: string;
  Reason: string;
  /** The path on which the firm keeps the document. */
  SupportDocument?: string;
}

/**
 * The ids are the positions counted from 1, so On Duty is 3, and a new entry belongs at the end if
 * the ids are to stay as they are. The second word of each pair decides where a correction gets
 * its duration from: the times in the body, or the flags for half days.
 */
const categories = [
  ['Missed Punch', 'Time Based'],
  ['Night Shift', 'Time Based'],
  ['On Duty', 'Day Based'],
  ['Training', 'Day Based'],
].map(([RegularizationCategory, AttandanceCategoryType], i) => ({
  categoryid: i + 1,
  RegularizationCategory,
  AttandanceCategoryType,
}));

/** When each duration begins and ends. */
const hours: Record<string, [start: string, end: string]> = {
  'Full Day': ['00:00', '24:00'],
  'First Half': ['00:00', '13:00'],
  'Second Half': ['13:00', '24:00'],
};

/**
 * Builds a pending request for a single day, counted from today by workday. The fields in rest are
 * spread last, so they replace any default, which is how add sets other dates and the examples
 * another status.
 */
const request = (
  person: Person,
  after: number,
  AttendanceDuration: string,
  Reason: string,
  rest: Partial<AttendanceRequest> = {},
): AttendanceRequest => {
  // A duration by length, such as "2 Hrs and 30 Mins", has no entry in hours and leaves both times
  // undefined. Whoever passes one must give StartTime and EndTime in rest, because begin and end
  // put them into the text they compare.
  const [StartTime, EndTime] = hours[AttendanceDuration] ?? [];
  return {
    id: newId(),
    EmployeeId: person.id,
    status: 'Pending',
    InitiatedBy: person.name,
    FromDate: stamp(workday(after)),
    ToDate: stamp(workday(after)),
    StartTime,
    EndTime,
    AttendanceDuration,
    AttendanceCategory: '',
    Reason,
    ...rest,
  };
};

/** The requests to correct the attendance. */
export const regularizations = perFirm((firm) => {
  const { noor, kwame, idris } = people;
  const onDuty = { AttendanceCategory: 'On Duty' };
  return ofFirm(firm, [
    request(kwame, -2, '2 Hrs and 30 Mins', 'The gate did not read my card.', {
      AttendanceCategory: 'Missed Punch',
      StartTime: '09:00',
      EndTime: '11:30',
      SupportDocument: 'D:\\Docs\\AR\\Gate.pdf',
      base64: pdf('The gate at Kestrel Quay was out of order.').toString('base64'),
    }),
    request(noor, -4, 'Full Day', 'At the supplier in Aarhaven all day', onDuty),
    request(noor, -14, 'Second Half', 'Customs inspection', { ...onDuty, status: 'Approved' }),
    request(noor, -26, 'Full Day', 'Trade fair', {
      ...onDuty,
      status: 'Rejected',
      Remark: 'You were on leave on that day.',
    }),
    request(idris, -1, 'First Half', 'At a customer’s', onDuty),
  ]);
});

/** The requests to work from home. */
export const homeWorking = perFirm((firm) => {
  const { noor, amal } = people;
  return ofFirm(firm, [
    request(amal, 2, 'First Half', 'The heating is being repaired.'),
    request(noor, -9, 'Full Day', 'The new windows are put in.', { status: 'Approved' }),
  ]);
});

/** How many days the request counts for. */
function daysOf({ FromDate, ToDate, AttendanceDuration }: AttendanceRequest) {
  // Both ends count, so a request from the 3rd to the 5th gives 2 + 1 = 3 days, or 1.5 if it is
  // for halves. A correction by times does not end in "Half" and counts as whole days.
  const days = dayjs(ToDate).diff(FromDate, 'day') + 1;
  return AttendanceDuration.endsWith('Half') ? days / 2 : days;
}

/**
 * Date and time as one text that sorts in the order of time, so begin and end can be compared with
 * a plain "<". The "24:00" of a day sorts after all its other times and still before "00:00" of
 * the next.
 */
const begin = ({ FromDate, StartTime }: AttendanceRequest) => `${FromDate.slice(0, 10)} ${StartTime}`;
const end = ({ ToDate, EndTime }: AttendanceRequest) => `${ToDate.slice(0, 10)} ${EndTime}`;

/** Takes a request in, unless it makes no sense or another one stands at the same time. */
function add(
  requests: AttendanceRequest[],
  me: Person,
  person: Person,
  body: any,
  details: Pick<AttendanceRequest, 'AttendanceDuration'> & Partial<AttendanceRequest>,
) {
  // The 0 for the day has no effect, since both dates are replaced from the body. The details come
  // last, so the times of a correction by times win over those that request looks up.
  const made = request(person, 0, details.AttendanceDuration, body.Reason, {
    InitiatedBy: me.name,
    FromDate: stamp(dayjs(body.FromDate)),
    ToDate: stamp(dayjs(body.ToDate)),
    SupportDocument: body.UploadedFile && `D:\\Docs\\${body.UploadedFile}`,
    base64: body.AdditionalDocsInBase64,
    ...details,
  });
  // There is no return here or at the conflict below, so a bad request stays out of the list only
  // because refuse does not come back. An end equal to the beginning is refused too, as is a
  // reason of nothing but spaces.
  if (!(begin(made) < end(made)) || !made.Reason?.trim()) refuse(400, 'Days or reason are missing.');
  // Two spans collide if each begins before the other ends. A correction from 09:00 to 11:30
  // collides with a First Half, 00:00 to 13:00, on the same day, but a First Half and a Second
  // Half only touch at 13:00 and may both stand. Dropped requests no longer block, and only the
  // list passed in is searched, so home working and corrections do not exclude each other.
  const other = requests.find(
    (one) => one.EmployeeId === person.id && !isDropped(one) && begin(one) < end(made) && begin(made) < end(one),
  );
  if (other) refuse(409, `There is a request for ${dayjs(other.FromDate).format('DD-MMM-YYYY')} already.`);
  requests.unshift(made);
}

main.get('LeaveRequest/AttendanceCategories/:employerId', () => categories);

main.post('ARRequest/AR', ({ firm, me, body }) => {
  const person = applicant(firm, me, body.EmployeeId);
  // The comparison is strict, so an id sent as text finds no category and is refused.
  const category = categories.find(({ categoryid }) => categoryid === body.AttendanceCategoryId);
  if (!category) return refuse(400, 'This category does not exist.');
  // Checking the last day is enough, because add refuses a request whose first day lies after it.
  if (dayjs(body.ToDate).isAfter(day())) return refuse(400, 'Only days up to today can be corrected.');
  const { StartTime, EndTime, TotalHours, IsFirstHalf, IsSecondHalf } = body;
  // Used only for categories by day. The first half wins if both flags are set, and neither flag
  // means the full day.
  const half = IsFirstHalf ? 'First Half' : IsSecondHalf ? 'Second Half' : 'Full Day';
  add(regularizations(firm), me, person, body, {
    AttendanceCategory: category.RegularizationCategory,
    ...(category.AttandanceCategoryType === 'Time Based'
      ? { AttendanceDuration: TotalHours, StartTime, EndTime }
      : { AttendanceDuration: half }),
  });
  return { Message: 'Attendance regularization applied successfully.' };
});

main.post('WFHRequest/WFH', ({ firm, me, body }) => {
  const person = applicant(firm, me, body.EmployeeId);
  // An unknown or missing code gives undefined and is refused on the next line, before add could
  // use it. Unlike a correction, working from home may lie in the future.
  const AttendanceDuration = { FL: 'Full Day', FH: 'First Half', SH: 'Second Half' }[body.WFHDuration as string];
  if (!AttendanceDuration) return refuse(400, 'The duration is missing.');
  add(homeWorking(firm), me, person, body, { AttendanceDuration });
  return { Message: 'Work from home applied successfully.' };
});

/** As the lists have it. */
const shown = ({ id, status, base64, withdrawal, ...rest }: AttendanceRequest) => ({
  ID: id,
  requeststatus: status,
  ...rest,
});

/**
 * What differs between the two kinds, so that one loop can register the calls for both. In each
 * pair the first entry goes to managerDecides and the second to canBePulledBack.
 */
interface Kind {
  /** In the paths of its calls. */
  name: string;
  requests: (firm: Firm) => AttendanceRequest[];
  /** For the manager: the lists, what the bell calls them, and the types under which they are decided. */
  lists: [pending: string, pullbacks: string];
  bells: [pending: KindOfWork, pullbacks: KindOfWork];
  types: [request: string, pullback: string];
  pendingRow: (one: AttendanceRequest, applicant: { EmployeeName: string; EmploymentNumber: string }) => object;
}

const kinds: Kind[] = [
  {
    name: 'AR',
    requests: regularizations,
    lists: ['AttendanceRegularizationRequests', 'AttendanceRegularizationCancellationList'],
    bells: ['Attendance Regularization Requests', 'AR Pullback Applications'],
    types: ['AttendanceRegularize', 'ARCancellation'],
    // shown renames the id to ID, so the row carries it under both names. It is set last so that
    // nothing spread before can replace it.
    pendingRow: (one, person) => ({ ...shown(one), ...person, id: one.id }),
  },
  {
    name: 'WFH',
    requests: homeWorking,
    lists: ['WorkFromHomeRequests', 'WFHCancelApplications'],
    bells: ['Work From Home Approvals', 'WFH Pullback Applications'],
    types: ['WorkFromHome', 'WFHCancellation'],
    // Built field by field, because this list has names of its own, such as TransID and
    // employmentnumber.
    pendingRow: (one, { EmployeeName, EmploymentNumber }) => ({
      TransID: one.id,
      EmployeeId: one.EmployeeId,
      EmployeeName,
      employmentnumber: EmploymentNumber,
      FromDate: one.FromDate,
      ToDate: one.ToDate,
      REQUESTDURATION: one.AttendanceDuration,
      Reason: one.Reason,
      supportdocument: one.SupportDocument,
    }),
  },
];

for (const { name, requests, lists, bells, types, pendingRow } of kinds) {
  // The person comes from me and not from the id in the path, so everybody gets their own requests
  // only. The flag for pullbackOf is true while the first day lies less than 30 days back.
  main.get(`${name}Request/GetApplied${name}Request/:employeeId`, ({ firm, me }) =>
    requests(firm)
      .filter((one) => one.EmployeeId === me.id)
      .map((one) => ({
        ...shown(one),
        EmploymentNumber: me.number,
        Noofdays: daysOf(one),
        ...pullbackOf(one, day(-30).isBefore(one.FromDate)),
      })),
  );

  // Stores the function and not a list, since the list depends on the firm.
  documented[name] = requests;
  const pending = managerDecides({ requests, type: types[0], bell: bells[0] });
  main.get(`dashboard/${lists[0]}/:employeeId`, ({ firm, me }) =>
    pending(firm, me).map(({ row, ...person }) => pendingRow(row, person)),
  );

  const pullbacks = canBePulledBack({
    requests,
    type: types[1],
    bell: bells[1],
    pending: [`${name}Request/Apply${name}PullbackRequest`, 'CancellationReason'],
    approved: [`${name}Request/Apply${name}CancellationRequest`, 'CancellationReason'],
  });
  // The withdrawal is optional on a request, hence the "?." for its date and reason.
  main.get(`dashboard/${lists[1]}/:employeeId`, ({ firm, me }) =>
    pullbacks(firm, me).map(({ row, ...person }) => ({
      ...person,
      RequestTransid: row.id,
      EmployeeId: row.EmployeeId,
      NoofDays: daysOf(row),
      Duration: row.AttendanceDuration,
      StartDate: row.FromDate,
      EndDate: row.ToDate,
      PullBackAppliedBy: person.EmployeeName,
      CancellationAppliedDate: row.withdrawal?.on,
      CancellationReason: row.withdrawal?.reason,
    })),
  );
}
