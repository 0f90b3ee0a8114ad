import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type {
  AppliedAR,
  AppliedLeave,
  AppliedWFH,
  AttendanceAlertItem,
  PendingARItem,
  PendingLeaveItem,
  PendingWFHItem,
  PullbackARItem,
  PullbackLeaveItem,
  PullbackWFHItem,
  WorkFlowType,
} from './types';

interface Said {
  Message?: string;
}

const main = { base: 'BaseURL', as: 'main', overlay: true } as const;

/** A list of the signed-in employee's own, or of what waits for them. */
const ofUser = <Row>(path: string, overlay = true) =>
  call<Row[]>({ ...main, overlay, get: ({ EmployeeID }) => path + at`${EmployeeID}` });

/** The requests of the employee's own, and those of the team that wait for them. */
const paths = {
  LEAVE: { own: 'LeaveRequest/AppliedLeaveRequest/', team: 'dashboard/LeaveApplications/' },
  AR: { own: 'ARRequest/GetAppliedARRequest/', team: 'dashboard/AttendanceRegularizationRequests/' },
  WFH: { own: 'WFHRequest/GetAppliedWFHRequest/', team: 'dashboard/WorkFromHomeRequests/' },
};
export type RequestKind = keyof typeof paths;

/** Without a sign, since people go on typing meanwhile. */
export const getRequestsUnseen = (kind: RequestKind, whose: 'own' | 'team') =>
  ofUser<Partial<PendingLeaveItem & PendingARItem & PendingWFHItem & AppliedLeave & AppliedAR>>(
    paths[kind][whose],
    false,
  );

// What waits for the approver

export const GetPendingLeaves = () => ofUser<PendingLeaveItem>(paths.LEAVE.team);
export const GetPendingAR = () => ofUser<PendingARItem>(paths.AR.team);
export const GetPendingWFH = () => ofUser<PendingWFHItem>(paths.WFH.team);

export const GetPullbackLeaveApproveRejectList = () =>
  ofUser<PullbackLeaveItem>('dashboard/LeaveCancellationApplications/');
export const GetPullbackARApproveRejectList = () =>
  ofUser<PullbackARItem>('dashboard/AttendanceRegularizationCancellationList/');
export const GetPullbackWFHApproveRejectList = () => ofUser<PullbackWFHItem>('dashboard/WFHCancelApplications/');

export const GetAttendanceNotificationList = () =>
  ofUser<AttendanceAlertItem>('Notifications/PendingAttendanceRequests/');

/** The document that came with a request, as Base64 text; empty when there is none. */
export const GetPendingLeavesAttachment = (transId: Id, type: 'LEAVE' | 'AR' | 'WFH') =>
  call<string>({
    ...main,
    get: at`LeaveRequest/GetLeaveApprovaldetails/${transId}/${type}`,
    overlay: false,
    private: true,
    timeLimit: 600_000, // it may be long and the network weak
  });

/** `requestType` is one of `LeaveRequestTypes`, or "CompOffRequest". */
export const PostApproveRejectLeaveRequest = (requestType: string, transId: Id, comments: string, isApprove: boolean) =>
  call<Said>({
    ...main,
    post: 'dashboard/ApproveRejectLeave',
    body: ({ EmployeeID, Employerid }) => ({
      RequestType: requestType,
      LeavetransId: transId,
      EmployeeId: EmployeeID,
      RejectionApprovalComments: comments,
      EmployerId: Employerid,
      IsApprove: isApprove,
    }),
  });

// The employee's own requests

export const GetPullbackLeave = () => ofUser<AppliedLeave>(paths.LEAVE.own);
export const GetPullbackAR = () => ofUser<AppliedAR>(paths.AR.own);
export const GetPullbackWFH = () => ofUser<AppliedWFH>(paths.WFH.own);

/** Where a withdrawal goes, and what the date, the reason and the one who asks are called there. */
const withdrawals = {
  LEAVE: {
    Pullback: ['LeaveRequest/ApplyLeavePullbackRequest', 'FromDate', 'PullbackReason', 'leavePullbackBy'],
    Cancellation: ['LeaveRequest/ApplyLeaveCancellationRequest', 'FromDate', 'CancellationReason', 'CancelledBy'],
  },
  AR: {
    Pullback: ['ARRequest/ApplyARPullbackRequest', 'FromDate', 'CancellationReason', 'CancelledBy'],
    Cancellation: ['ARRequest/ApplyARCancellationRequest', 'FromDate', 'CancellationReason', 'CancelledBy'],
  },
  WFH: {
    Pullback: ['WFHRequest/ApplyWFHPullbackRequest', 'FromDate', 'CancellationReason', 'CancelledBy'],
    Cancellation: ['WFHRequest/ApplyWFHCancellationRequest', 'FromDate', 'CancellationReason', 'CancelledBy'],
  },
  Holiday: {
    Pullback: [
      'OptionalHoliday/ApplyOptionalHolidayPullbackRequest',
      'Holidaydate',
      'PullbackReason',
      'HolidayPullbackBy',
    ],
    Cancellation: ['OptionalHoliday/ApplyOptionalHolidayCancelRequest', 'Holidaydate', 'CancelReason', 'CancelledBy'],
  },
} as const;

/** Asks for an own request to be withdrawn; `date` is written "MM/DD/YYYY". */
export function GetPullbackLeaveRequest(
  kind: keyof typeof withdrawals,
  date: string,
  transId: Id,
  reason: string,
  workFlowType: WorkFlowType,
) {
  const [post, dateField, reasonField, byField] = withdrawals[kind][workFlowType];
  return call<Said>({
    ...main,
    post,
    body: ({ EmployeeID, Employerid }) => ({
      [dateField]: date,
      EmployerId: Employerid,
      TransId: transId,
      EmployeeId: EmployeeID,
      [reasonField]: reason,
      [byField]: EmployeeID,
    }),
  });
}
