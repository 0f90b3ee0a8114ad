import dayjs, { type Dayjs } from 'dayjs';

import type { GeoAttendanceRequest } from '@/features/home/types';

import { forApprover, ofTeam } from './approvals';
import { day, newId, node, perFirm, refuse, workday } from './kit';
import { people, type Person } from './people';
import { ofFirm, type Firm } from './state';
import { waiting } from './waiting';

/** The times of day in which people may be at work outside of the office. */
const sessions = [
  ['Morning visits, 9:00 AM to 1:00 PM', '9:00 AM', '1:00 PM'],
  ['Afternoon visits, 1:00 PM to 5:30 PM', '1:00 PM', '5:30 PM'],
  ['Evening deliveries in the harbour district and the outer islands, 5:30 PM to 9:00 PM', '5:30 PM', '9:00 PM'],
  ['On call, all day', '12:00 AM', '11:59 PM'],
].map(([SessionDescription, SessionStartTime, SessionEndTime], i) => ({
  SessionMappingId: i + 1,
  SessionDescription,
  SessionStartTime,
  SessionEndTime,
}));

const statuses = { pending: 0, approved: 1, rejected: 2 };

interface GeoRequest extends GeoAttendanceRequest {
  AttendanceId: number;
  EmployeeId: number;
  GeoAttendanceStatus: number;
  InitiatedOn: string;
  /** Holds for today, whichever day that is. */
  isDaily?: boolean;
  /** What the approver wrote. */
  comments?: string;
}

/** This service tells days as midnight in UTC. */
const midnight = (date: Dayjs) => date.format('YYYY-MM-DD[T00:00:00.000Z]');

const geoRequest = (
  firm: Firm,
  person: Person,
  SessionMappingId: number,
  [from, to]: [Dayjs, Dayjs],
  rest: Partial<GeoRequest> = {},
): GeoRequest => ({
  AttendanceId: newId(),
  EmployeeId: person.id,
  EmployerId: firm.id,
  SessionMappingId,
  Startdate: midnight(from),
  Enddate: midnight(to),
  CreatedBy: person.id,
  GeoAttendanceStatus: statuses.pending,
  InitiatedOn: dayjs().toISOString(),
  ...rest,
});

/** Who wants to be at work outside of the office, and when. All may be every day, except for Kwame, who has yet to ask. */
export const geoRequests = perFirm((firm): GeoRequest[] => [
  ...firm.people
    .filter(({ id }) => id !== people.kwame.id)
    .flatMap((person) =>
      sessions.map(({ SessionMappingId }) =>
        geoRequest(firm, person, SessionMappingId, [day(), day()], {
          GeoAttendanceStatus: statuses.approved,
          isDaily: true,
        }),
      ),
    ),
  ...ofFirm(firm, [
    geoRequest(firm, people.maximiliane, 1, [workday(1), workday(4)]),
    geoRequest(firm, people.ilse, 3, [workday(2), workday(2)]),
  ]),
]);

node.get('geoTracking/getEmployeeSession', () => sessions);

node.get('geoTracking/getEmployeeRequestList', ({ firm, me }) =>
  geoRequests(firm)
    .filter((request) => request.EmployeeId === me.id)
    .map(({ isDaily, ...request }) => ({
      ...request,
      ...(isDaily && { Startdate: midnight(day()), Enddate: midnight(day()) }),
    })),
);

node.post('geoTracking/insertGeoAttendance', ({ firm, me, body }) => {
  const made = (body as GeoAttendanceRequest[]).map(({ SessionMappingId, Startdate, Enddate }) => {
    if (!sessions.some((session) => session.SessionMappingId === SessionMappingId)) refuse(400, 'Unknown session.');
    if (Enddate < Startdate) refuse(400, 'The last day lies before the first one.');
    return geoRequest(firm, me, SessionMappingId as number, [dayjs(Startdate), dayjs(Enddate)]);
  });
  geoRequests(firm).push(...made);
  return { Message: 'Your request has been sent.' };
});

const isPending = (request: GeoRequest) => request.GeoAttendanceStatus === statuses.pending;
const pending = (firm: Firm, me: Person) => ofTeam(firm, me, geoRequests(firm).filter(isPending));

waiting('Leave & Attendance', 'Geo Attendance For Review', (firm, me) => pending(firm, me).length);

node.get('geoTracking/getGeoAttendanceRequestList', ({ firm, me }) =>
  pending(firm, me).map(({ row: { SessionMappingId, ...row }, ...person }) => ({
    ...row,
    ...person,
    InitiatedBy: person.EmployeeName,
    SessionDescription: sessions.find((session) => session.SessionMappingId === SessionMappingId)!.SessionDescription,
  })),
);

node.post('geoTracking/approveRejectGeoAttendanceRequest', ({ firm, me, body }) => {
  const { attendanceId, isApproved, comments } = body;
  const request = forApprover(
    firm,
    me,
    geoRequests(firm).find(({ AttendanceId }) => AttendanceId === attendanceId),
  );
  if (!isPending(request)) refuse(409, 'This request has already been decided.');
  Object.assign(request, { GeoAttendanceStatus: isApproved ? statuses.approved : statuses.rejected, comments });
  return { Message: 'The decision has been saved.' };
});
