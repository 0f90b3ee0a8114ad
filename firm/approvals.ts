import { main, refuse } from './kit';
import { balanceOf, leaves } from './leave';
import type { Person } from './people';
import { reportees, type Firm } from './state';
import { waiting } from './waiting';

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

waiting('Leave & Attendance', 'Leave Applications', (firm, me) => pendingLeaves(firm, me).length);
waiting('Leave & Attendance', 'Leave Pullback Applications', (firm, me) => pullbacks(firm, me).length);

const leaveOf = (firm: Firm, id: string) => leaves(firm).find(({ TransId }) => String(TransId) === id);

interface Documented {
  EmployeeId: number;
  /** The document that came with the request. */
  base64?: string;
}

/** Finds a request by its id, for each type whose document the approver may read; other areas add theirs. */
export const documented: Record<string, (firm: Firm, id: string) => Documented | undefined> = { LEAVE: leaveOf };

main.get('LeaveRequest/GetLeaveApprovaldetails/:id/:type', ({ firm, me, params }) => {
  const find = documented[params.type] ?? refuse(400, 'Unknown type of request.');
  return forApprover(firm, me, find(firm, params.id)).base64 ?? '';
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

/** How each type of request is decided; other areas add theirs. */
export const decisions: Record<string, (decision: Decision) => void> = {
  LeaveRequest({ firm, me, id, isApprove, comment }) {
    const leave = forApprover(firm, me, leaveOf(firm, id));
    stillIn(leave.LeaveStatus, 'Pending');
    const person = firm.people.find((one) => one.id === leave.EmployeeId)!;
    const { balancedays } = balanceOf(firm, person, leave.LeaveCode);
    if (isApprove && leave.LeaveCode !== 'LP' && balancedays < leave.NoofDays) {
      refuse(409, `${person.name} has only ${balancedays} days of this leave left.`);
    }
    leave.LeaveStatus = isApprove ? 'Approved' : 'Rejected';
    leave.Remark = comment;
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
