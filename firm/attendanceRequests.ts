import dayjs from 'dayjs';

import { decisions, documented, forApprover, pendingFor, stillIn } from './approvals';
import { pdf } from './documents';
import { day, main, newId, perFirm, refuse, workday } from './kit';
import { applicant, type Leave } from './leave';
import { people, type Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

const text = 'YYYY-MM-DDTHH:mm:ss';

/** A request to correct the attendance, or to work from home. */
export interface AttendanceRequest {
  ID: number;
  EmployeeId: number;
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
  requeststatus: Leave['LeaveStatus'];
  /** What the approver said. */
  Remark?: string;
  /** The path on which the firm keeps the document, and the document as it came. */
  SupportDocument?: string;
  base64?: string;
  withdrawal?: Leave['withdrawal'];
}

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

const request = (
  person: Person,
  after: number,
  AttendanceDuration: string,
  Reason: string,
  rest: Partial<AttendanceRequest> = {},
): AttendanceRequest => {
  const [StartTime, EndTime] = hours[AttendanceDuration] ?? [];
  return {
    ID: newId(),
    EmployeeId: person.id,
    InitiatedBy: person.name,
    FromDate: workday(after).format(text),
    ToDate: workday(after).format(text),
    StartTime,
    EndTime,
    AttendanceDuration,
    AttendanceCategory: '',
    Reason,
    requeststatus: 'Pending',
    ...rest,
  };
};

const ofFirm = (firm: Firm, requests: AttendanceRequest[]) =>
  requests.filter((one) => firm.people.some(({ id }) => id === one.EmployeeId));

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
    request(noor, -14, 'Second Half', 'Customs inspection', { ...onDuty, requeststatus: 'Approved' }),
    request(noor, -26, 'Full Day', 'Trade fair', {
      ...onDuty,
      requeststatus: 'Rejected',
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
    request(noor, -9, 'Full Day', 'The new windows are put in.', { requeststatus: 'Approved' }),
  ]);
});

/** How many days the request counts for. */
function daysOf({ FromDate, ToDate, AttendanceDuration }: AttendanceRequest) {
  const days = dayjs(ToDate).diff(FromDate, 'day') + 1;
  return AttendanceDuration.endsWith('Half') ? days / 2 : days;
}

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
  const made = request(person, 0, details.AttendanceDuration, body.Reason, {
    InitiatedBy: me.name,
    FromDate: dayjs(body.FromDate).format(text),
    ToDate: dayjs(body.ToDate).format(text),
    SupportDocument: body.UploadedFile && `D:\\Docs\\${body.UploadedFile}`,
    base64: body.AdditionalDocsInBase64,
    ...details,
  });
  if (!(begin(made) < end(made)) || !made.Reason?.trim()) refuse(400, 'Days or reason are missing.');
  const other = requests.find(
    (one) =>
      one.EmployeeId === person.id &&
      !['Rejected', 'Pullback'].includes(one.requeststatus) &&
      begin(one) < end(made) &&
      begin(made) < end(one),
  );
  if (other) refuse(409, `There is a request for ${dayjs(other.FromDate).format('DD-MMM-YYYY')} already.`);
  requests.unshift(made);
}

main.get('LeaveRequest/AttendanceCategories/:employerId', () => categories);

main.post('ARRequest/AR', ({ firm, me, body }) => {
  const person = applicant(firm, me, body.EmployeeId);
  const category = categories.find(({ categoryid }) => categoryid === body.AttendanceCategoryId);
  if (!category) return refuse(400, 'This category does not exist.');
  if (dayjs(body.ToDate).isAfter(day())) return refuse(400, 'Only days up to today can be corrected.');
  const { StartTime, EndTime, TotalHours, IsFirstHalf, IsSecondHalf } = body;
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
  const AttendanceDuration = { FL: 'Full Day', FH: 'First Half', SH: 'Second Half' }[body.WFHDuration as string];
  if (!AttendanceDuration) return refuse(400, 'The duration is missing.');
  add(homeWorking(firm), me, person, body, { AttendanceDuration });
  return { Message: 'Work from home applied successfully.' };
});

interface Kind {
  /** In the paths of its calls. */
  name: string;
  requests: (firm: Firm) => AttendanceRequest[];
  /** For the approver: the lists, what the bell calls them, and the types under which they are decided. */
  lists: [pending: string, pullbacks: string];
  bells: [pending: string, pullbacks: string];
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
    pendingRow: ({ ID, ...one }, person) => ({ ...one, ...person, id: ID }),
  },
  {
    name: 'WFH',
    requests: homeWorking,
    lists: ['WorkFromHomeRequests', 'WFHCancelApplications'],
    bells: ['Work From Home Approvals', 'WFH Pullback Applications'],
    types: ['WorkFromHome', 'WFHCancellation'],
    pendingRow: (one, { EmployeeName, EmploymentNumber }) => ({
      TransID: one.ID,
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
  const withId = (firm: Firm, id: string) => requests(firm).find(({ ID }) => String(ID) === id);
  const inStatus = (status: AttendanceRequest['requeststatus']) => (firm: Firm, me: Person) =>
    pendingFor(firm, me, requests(firm), ({ requeststatus }) => requeststatus === status);
  const pending = inStatus('Pending');
  const pullbacks = inStatus('Pending Pullback');

  main.get(`${name}Request/GetApplied${name}Request/:employeeId`, ({ firm, me }) =>
    requests(firm)
      .filter((one) => one.EmployeeId === me.id)
      .map(({ base64, withdrawal, ...one }) => {
        const isRecent = one.requeststatus === 'Approved' && one.FromDate > day(-30).format(text);
        return {
          ...one,
          EmploymentNumber: me.number,
          Noofdays: daysOf(one),
          IsHide: one.requeststatus === 'Pending' || isRecent ? 'N' : 'Y',
          WorkFlowType: isRecent ? 'Cancellation' : 'Pullback',
        };
      }),
  );

  /** A request that was not decided yet is pulled back, an approved one is cancelled; the approver agrees to both. */
  for (const [path, from] of [
    ['Pullback', 'Pending'],
    ['Cancellation', 'Approved'],
  ] as const) {
    main.post(`${name}Request/Apply${name}${path}Request`, ({ firm, me, body }) => {
      const found = withId(firm, String(body.TransId));
      if (found?.EmployeeId !== me.id) return refuse(404, 'Request not found.');
      if (found.requeststatus !== from) return refuse(409, 'This request cannot be pulled back any more.');
      found.withdrawal = { on: day().format(text), reason: body.CancellationReason, from };
      found.requeststatus = 'Pending Pullback';
      return { Message: 'Pullback request submitted successfully.' };
    });
  }

  main.get(`dashboard/${lists[0]}/:employeeId`, ({ firm, me }) =>
    pending(firm, me).map(({ row: { base64, ...one }, ...person }) => pendingRow(one, person)),
  );
  main.get(`dashboard/${lists[1]}/:employeeId`, ({ firm, me }) =>
    pullbacks(firm, me).map(({ row, ...person }) => ({
      ...person,
      RequestTransid: row.ID,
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
  waiting('Leave & Attendance', bells[0], (firm, me) => pending(firm, me).length);
  waiting('Leave & Attendance', bells[1], (firm, me) => pullbacks(firm, me).length);

  documented[name] = withId;
  decisions[types[0]] = ({ firm, me, id, isApprove, comment }) => {
    const found = forApprover(firm, me, withId(firm, id));
    stillIn(found.requeststatus, 'Pending');
    Object.assign(found, { requeststatus: isApprove ? 'Approved' : 'Rejected', Remark: comment });
  };
  decisions[types[1]] = ({ firm, me, id, isApprove }) => {
    const found = forApprover(firm, me, withId(firm, id));
    stillIn(found.requeststatus, 'Pending Pullback');
    found.requeststatus = isApprove ? 'Pullback' : found.withdrawal!.from;
  };
}
