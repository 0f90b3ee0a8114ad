import { day, main, newId, perFirm, refuse, workday } from './kit';
import { pdf } from './documents';
import { people, type Person } from './people';
import type { Firm } from './state';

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
  /** What the employee says when the leave is to be withdrawn, and what the status was until then. */
  withdrawal?: { on: string; reason: string; from: Leave['LeaveStatus'] };
}

export const leaveNames: Record<string, string> = {
  EL: 'Earned Leave',
  CL: 'Casual Leave',
  SL: 'Sick Leave',
  CO: 'Compensatory Off',
  LP: 'Leave Without Pay',
};

const yearly: Record<string, number> = { EL: 18, CL: 7, SL: 10, CO: 2, LP: 0 };

const text = 'YYYY-MM-DDTHH:mm:ss';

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
    leave(noor, 'CL', 2, -34, 'Plumber', { LeaveStatus: 'Rejected' }),
    leave(noor, 'SL', 3, -60, 'Influenza', { LeaveStatus: 'Approved' }),
    leave(idris, 'CL', 1, 3, 'School visit'),
    leave(sunniva, 'EL', 4, 8, 'Hiking', { LeaveStatus: 'Approved' }),
    leave(carys, 'SL', 1, -3, 'Migraine', { LeaveStatus: 'Approved' }),
  ].filter((one) => firm.people.some((person) => person.id === one.EmployeeId));
});

/** The days of this kind that the person has left, and those that wait for an answer. */
export function balanceOf(firm: Firm, person: Person, code: string) {
  const days = (...statuses: string[]) =>
    leaves(firm)
      .filter((one) => one.EmployeeId === person.id && one.LeaveCode === code && statuses.includes(one.LeaveStatus))
      .reduce((sum, one) => sum + one.NoofDays, 0);
  return { balancedays: yearly[code] - days('Approved'), PendingApprovalDays: days('Pending') };
}

main.get('LeaveRequest/AppliedLeaveRequest/:employeeId', ({ firm, me }) =>
  leaves(firm)
    .filter((one) => one.EmployeeId === me.id)
    .map(({ base64, withdrawal, ...one }) => {
      const isOpen =
        one.LeaveStatus === 'Pending' || (one.LeaveStatus === 'Approved' && one.Fromdate > day().format(text));
      return {
        ...one,
        LeaveName: leaveNames[one.LeaveCode],
        InitiatedBy: me.name,
        IsHide: isOpen ? 'N' : 'Y',
        WorkFlowType: one.LeaveStatus === 'Approved' ? 'Cancellation' : 'Pullback',
        Remark: one.LeaveStatus === 'Rejected' ? 'Too many are away on these days.' : '',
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
