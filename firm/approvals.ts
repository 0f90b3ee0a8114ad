import type { KindOfWork } from '@/core/AppConstants';

import { day, main, refuse, stamp, type Call } from './kit';
import type { Person } from './people';
import { reportees, type Firm } from './state';
import { waiting, type Group } from './waiting';

/** What employees ask for and their manager decides on, be it a leave or a day at home. */
export interface Request {
  id: number;
  EmployeeId: number;
  status: 'Pending' | 'Approved' | 'Rejected' | 'Pending Pullback' | 'Pullback';
  /** What the manager said. */
  Remark?: string;
  /** The document that came with it, as it came. */
  base64?: string;
  /** What the employee said to take it back, and what the status was until then. */
  withdrawal?: { on: string; reason: string; from: Request['status'] };
}

/** The status that counts until the manager has agreed to take the request back. */
export const standing = ({ status, withdrawal }: Request) =>
  status === 'Pending Pullback' ? withdrawal!.from : status;

/** Refused or taken back: as if nobody had asked. */
export const isDropped = ({ status }: Request) => status === 'Rejected' || status === 'Pullback';

/** What the employee's own list tells of taking it back; `canCancel` is whether an approved one still can be. */
export const pullbackOf = ({ status }: Request, canCancel: boolean) => ({
  IsHide: status === 'Pending' || (status === 'Approved' && canCancel) ? 'N' : 'Y',
  WorkFlowType: status === 'Approved' ? 'Cancellation' : 'Pullback',
});

/** The requests of this person's people, each with whose it is. */
export function ofTeam<Row extends { EmployeeId: number }>(firm: Firm, manager: Person, requests: Row[]) {
  const team = reportees(firm, manager);
  return requests.flatMap((row) => {
    const person = team.find(({ id }) => id === row.EmployeeId);
    return person ? { row, EmployeeName: person.name, EmploymentNumber: person.number } : [];
  });
}

/** The request, when this person is the one who decides on it. */
export function forApprover<Row extends { EmployeeId: number }>(firm: Firm, me: Person, request: Row | undefined): Row {
  if (!request) return refuse(404, 'Request not found.');
  const isMine = reportees(firm, me).some(({ id }) => id === request.EmployeeId);
  return isMine ? request : refuse(403, 'Only the approver can decide on this request.');
}

/** Ends what comes too late. */
export function stillIn(status: string, wanted: string) {
  if (status === wanted) return;
  refuse(
    409,
    status.includes('Pullback') ? 'This request was withdrawn.' : `This request is already ${status.toLowerCase()}.`,
  );
}

export const withId = <Row extends Request>(requests: Row[], id: number | string) =>
  requests.find((one) => String(one.id) === String(id));

interface Decision {
  firm: Firm;
  me: Person;
  id: string;
  isApprove: boolean;
  comment: string;
}

const decisions: Record<string, (decision: Decision) => void> = {};

interface Kind<Row extends Request> {
  requests: (firm: Firm) => Row[];
  /** The type under which the manager decides on them. */
  type: string;
  /** What the bell calls those that wait. */
  bell: KindOfWork;
  /** The heading above it there. */
  group?: Group;
}

function decided<Row extends Request>(
  { requests, type, bell, group = 'Leave & Attendance' }: Kind<Row>,
  status: Request['status'],
  decide: (request: Row, decision: Decision) => void,
) {
  const isWaiting = (request: Row) => request.status === status;
  const list = (firm: Firm, me: Person) => ofTeam(firm, me, requests(firm).filter(isWaiting));
  decisions[type] = (decision) => {
    const { firm, me, id } = decision;
    const request = forApprover(firm, me, withId(requests(firm), id));
    stillIn(request.status, status);
    decide(request, decision);
  };
  waiting(group, bell, (firm, me) => list(firm, me).length);
  return list;
}

/**
 * Lets managers decide on this kind of request; `onDecision` does what else comes of it, and may refuse it. Returns what
 * lists the requests that wait for a manager.
 */
export const managerDecides = <Row extends Request>(
  kind: Kind<Row>,
  onDecision?: (request: Row, decision: Decision) => void,
) =>
  decided(kind, 'Pending', (request, decision) => {
    onDecision?.(request, decision);
    request.status = decision.isApprove ? 'Approved' : 'Rejected';
    request.Remark = decision.comment;
  });

/**
 * Lets employees take this kind of request back, to which the manager has to agree. There is a call for one that was not
 * decided yet and one for an approved one, each with the field that holds the reason; the manager may have approved it
 * since the employee has seen it. Returns as `managerDecides`.
 */
export function canBePulledBack<Row extends Request>(
  kind: Kind<Row> & Record<'pending' | 'approved', [path: string, reason: string]>,
) {
  for (const [path, reason] of [kind.pending, kind.approved]) {
    main.post(path, ({ firm, me, body }) => {
      const request = withId(kind.requests(firm), body.TransId);
      if (request?.EmployeeId !== me.id) return refuse(404, 'Request not found.');
      const from = request.status;
      if (from !== 'Pending' && from !== 'Approved') return refuse(409, 'This request cannot be pulled back any more.');
      request.withdrawal = { on: stamp(day()), reason: body[reason], from };
      request.status = 'Pending Pullback';
      return { Message: 'Pullback request submitted successfully.' };
    });
  }
  return decided(kind, 'Pending Pullback', (request, { isApprove }) => {
    request.status = isApprove ? 'Pullback' : request.withdrawal!.from;
  });
}

/** What is done after each decision, as by those who show who is away. */
export const afterDecision: ((call: Pick<Call, 'state' | 'firm'>) => void)[] = [];

main.post('dashboard/ApproveRejectLeave', ({ state, firm, me, body }) => {
  const decide = decisions[body.RequestType] ?? refuse(400, 'Unknown type of request.');
  if (!body.IsApprove && !body.RejectionApprovalComments) refuse(400, 'Please enter a comment.');
  const comment = body.RejectionApprovalComments;
  decide({ firm, me, id: String(body.LeavetransId), isApprove: body.IsApprove, comment });
  for (const follow of afterDecision) follow({ state, firm });
  return { Message: body.IsApprove ? 'Request approved successfully.' : 'Request rejected successfully.' };
});

/** Where the documents are that the manager may read, by the type that the app asks for. */
export const documented: Record<string, (firm: Firm) => Request[]> = {};

main.get('LeaveRequest/GetLeaveApprovaldetails/:id/:type', ({ firm, me, params }) => {
  const requests = documented[params.type] ?? refuse(400, 'Unknown type of request.');
  return forApprover(firm, me, withId(requests(firm), params.id)).base64 ?? '';
});
