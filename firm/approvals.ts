import { main, newId, perFirm, refuse, workday, type Call } from './kit';
import { pdf } from './documents';
import { balanceOf, leaves } from './leave';
import { people, type Person } from './people';
import { reportees, type Firm } from './state';
import { waiting } from './waiting';

const text = 'YYYY-MM-DDTHH:mm:ss';

/** A request to correct the attendance, or to work from home. */
interface AttendanceRequest {
  id: number;
  type: 'AttendanceRegularize' | 'WorkFromHome';
  EmployeeId: number;
  category: string;
  from: string;
  to: string;
  duration: string;
  reason: string;
  status: 'Pending' | 'Approved' | 'Rejected';
  /** The path on which the firm keeps the document. */
  document?: string;
}

const attendanceRequests = perFirm((firm): AttendanceRequest[] => {
  const request = (
    type: AttendanceRequest['type'],
    person: Person,
    after: number,
    category: string,
    duration: string,
    reason: string,
    document?: string,
  ): AttendanceRequest => ({
    id: newId(),
    type,
    EmployeeId: person.id,
    category,
    from: workday(after).format(text),
    to: workday(after).format(text),
    duration,
    reason,
    status: 'Pending',
    document,
  });
  const { noor, kwame, amal } = people;
  return [
    request(
      'AttendanceRegularize',
      kwame,
      -2,
      'Time Based',
      '02:30',
      'The gate did not read my card.',
      'D:\\Docs\\AR\\Gate.pdf',
    ),
    request('AttendanceRegularize', noor, -1, 'Day Based', 'Full Day', 'At the supplier in Aarhaven all day'),
    request('WorkFromHome', amal, 2, '', 'First Half', 'The heating is being repaired.'),
  ].filter((one) => firm.people.some(({ id }) => id === one.EmployeeId));
});

/** The pending ones among the requests of this person's people, each with whose it is. */
export function pendingFor<Row extends { EmployeeId: number }>(
  firm: Firm,
  approver: Person,
  rows: Row[],
  isPending: (row: Row) => boolean,
) {
  const team = reportees(firm, approver);
  return rows.flatMap((row) => {
    const person = team.find(({ id }) => id === row.EmployeeId);
    return person && isPending(row) ? { row, EmployeeName: person.name, EmploymentNumber: person.number } : [];
  });
}

const pendingLeaves = (firm: Firm, me: Person) =>
  pendingFor(firm, me, leaves(firm), (leave) => leave.LeaveStatus === 'Pending');
const pullbacks = (firm: Firm, me: Person) =>
  pendingFor(firm, me, leaves(firm), (leave) => leave.LeaveStatus === 'Pending Pullback');
const pendingAttendance = (type: AttendanceRequest['type']) => (firm: Firm, me: Person) =>
  pendingFor(firm, me, attendanceRequests(firm), (one) => one.type === type && one.status === 'Pending');
const pendingAR = pendingAttendance('AttendanceRegularize');
const pendingWFH = pendingAttendance('WorkFromHome');

main.get('dashboard/LeaveApplications/:employeeId', ({ firm, me }) =>
  pendingLeaves(firm, me).map(({ row: { base64, ...leave }, ...person }) => ({ ...leave, ...person })),
);

main.get('dashboard/LeaveCancellationApplications/:employeeId', ({ firm, me }) =>
  pullbacks(firm, me).map(({ row, ...person }) => ({
    ...person,
    RequestTransid: row.TransId,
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

main.get('dashboard/AttendanceRegularizationRequests/:employeeId', ({ firm, me }) =>
  pendingAR(firm, me).map(({ row, ...person }) => ({
    ...person,
    id: row.id,
    EmployeeId: row.EmployeeId,
    AttendanceCategory: row.category,
    FromDate: row.from,
    ToDate: row.to,
    AttendanceDuration: row.duration,
    Reason: row.reason,
    SupportDocument: row.document,
  })),
);

main.get('dashboard/WorkFromHomeRequests/:employeeId', ({ firm, me }) =>
  pendingWFH(firm, me).map(({ row, EmployeeName, EmploymentNumber }) => ({
    TransID: row.id,
    EmployeeId: row.EmployeeId,
    EmployeeName,
    employmentnumber: EmploymentNumber,
    FromDate: row.from,
    ToDate: row.to,
    REQUESTDURATION: row.duration,
    Reason: row.reason,
    supportdocument: row.document,
  })),
);

waiting('Leave & Attendance', 'Leave Applications', (firm, me) => pendingLeaves(firm, me).length);
waiting('Leave & Attendance', 'Attendance Regularization Requests', (firm, me) => pendingAR(firm, me).length);
waiting('Leave & Attendance', 'Work From Home Approvals', (firm, me) => pendingWFH(firm, me).length);
waiting('Leave & Attendance', 'Leave Pullback Applications', (firm, me) => pullbacks(firm, me).length);

/** The employee's own requests of this type; nothing of what was decided can be withdrawn. */
const ownAttendance =
  (type: AttendanceRequest['type']) =>
  ({ firm, me }: Pick<Call, 'firm' | 'me'>) =>
    attendanceRequests(firm)
      .filter((one) => one.type === type && one.EmployeeId === me.id)
      .map((one) => ({
        ID: one.id,
        EmployeeId: me.id,
        EmploymentNumber: me.number,
        InitiatedBy: me.name,
        AttendanceCategory: one.category,
        FromDate: one.from,
        ToDate: one.to,
        Noofdays: 1,
        AttendanceDuration: one.duration,
        Reason: one.reason,
        requeststatus: one.status,
        IsHide: 'Y',
        Remark: '',
      }));

main.get('ARRequest/GetAppliedARRequest/:employeeId', ownAttendance('AttendanceRegularize'));
main.get('WFHRequest/GetAppliedWFHRequest/:employeeId', ownAttendance('WorkFromHome'));
main.get('OptionalHoliday/GetAppliedOptionalHolidayRequest/:employeeId', () => []);

const leaveOf = (firm: Firm, id: string) => leaves(firm).find(({ TransId }) => String(TransId) === id);
const attendanceRequestOf = (firm: Firm, id: string) => attendanceRequests(firm).find((one) => String(one.id) === id);

/** The document as Base64 text. */
main.get('LeaveRequest/GetLeaveApprovaldetails/:id/:type', ({ firm, me, params }) => {
  if (params.type === 'LEAVE') {
    return forApprover(firm, me, leaveOf(firm, params.id)).base64 ?? '';
  }
  const request = forApprover(firm, me, attendanceRequestOf(firm, params.id));
  return request.document ? pdf(request.reason).toString('base64') : '';
});

/** The request, when this person is the one who decides on it. */
export function forApprover<Row extends { EmployeeId: number }>(firm: Firm, me: Person, request: Row | undefined): Row {
  if (!request) return refuse(404, 'Request not found.');
  const isMine = reportees(firm, me).some(({ id }) => id === request.EmployeeId);
  return isMine ? request : refuse(403, 'Only the approver can decide on this request.');
}

interface Decision {
  firm: Firm;
  me: Person;
  id: string;
  isApprove: boolean;
  comment: string;
}

/** Ends a decision that comes too late. */
export function stillIn(status: string, wanted: string) {
  if (status === wanted) return;
  refuse(
    409,
    status.includes('Pullback') ? 'This request was withdrawn.' : `This request is already ${status.toLowerCase()}.`,
  );
}

function decideAttendance({ firm, me, id, isApprove }: Decision) {
  const request = forApprover(firm, me, attendanceRequestOf(firm, id));
  stillIn(request.status, 'Pending');
  request.status = isApprove ? 'Approved' : 'Rejected';
}

/** How each type of request is decided; other areas add theirs. */
export const decisions: Record<string, (decision: Decision) => void> = {
  AttendanceRegularize: decideAttendance,
  WorkFromHome: decideAttendance,

  LeaveRequest({ firm, me, id, isApprove }) {
    const leave = forApprover(firm, me, leaveOf(firm, id));
    stillIn(leave.LeaveStatus, 'Pending');
    const person = firm.people.find((one) => one.id === leave.EmployeeId)!;
    const { balancedays } = balanceOf(firm, person, leave.LeaveCode);
    if (isApprove && leave.LeaveCode !== 'LP' && balancedays < leave.NoofDays) {
      refuse(409, `${person.name} has only ${balancedays} days of this leave left.`);
    }
    leave.LeaveStatus = isApprove ? 'Approved' : 'Rejected';
  },

  LeaveCancellation({ firm, me, id, isApprove }) {
    const leave = forApprover(firm, me, leaveOf(firm, id));
    stillIn(leave.LeaveStatus, 'Pending Pullback');
    leave.LeaveStatus = isApprove ? 'Pullback' : leave.withdrawal!.from;
  },
};

main.post('dashboard/ApproveRejectLeave', ({ firm, me, body }) => {
  const decide = decisions[body.RequestType] ?? refuse(400, 'Unknown type of request.');
  if (!body.IsApprove && !body.RejectionApprovalComments) refuse(400, 'Please enter a comment.');
  const comment = body.RejectionApprovalComments;
  decide({ firm, me, id: String(body.LeavetransId), isApprove: body.IsApprove, comment });
  return { Message: body.IsApprove ? 'Request approved successfully.' : 'Request rejected successfully.' };
});
