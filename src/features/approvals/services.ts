import { at, call } from '@/core/call';

import type {
  AppliedAR,
  AppliedHoliday,
  AppliedLeave,
  AppliedWFH,
  AttendanceAlertItem,
  CelebrationEntry,
  CompOffRequestItem,
  GeoAttendanceRequestItem,
  HelpDeskRequest,
  NotificationCountItem,
  PendingARItem,
  PendingCompOffItem,
  PendingHolidayItem,
  PendingLeaveItem,
  PendingRRSItem,
  PendingWFHItem,
  PullbackARItem,
  PullbackHolidayItem,
  PullbackLeaveItem,
  PullbackWFHItem,
  WorkFlowType,
} from './types';

type Id = number | string;
interface Said {
  Message?: string;
}

const main = { base: 'BaseURL', as: 'main', overlay: true } as const;
const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

/** A list of the signed-in employee's own, or of what waits for them. */
const ofUser = <Row>(path: string) => call<Row[]>({ ...main, get: ({ EmployeeID }) => path + at`${EmployeeID}` });

/** How much work of each kind waits for the user. */
export const GetNotificationCount = (overlay = false) =>
  call<NotificationCountItem[]>({
    ...node,
    get: ({ EmployeeID }) =>
      at`dashBoard/getDashboardNotificationCount?moduleName=DSH&employeeId=${EmployeeID}&notificationFor=ForMe`,
    overlay,
  });

// What waits for the approver

export const GetPendingLeaves = () => ofUser<PendingLeaveItem>('dashboard/LeaveApplications/');
export const GetPendingAR = () => ofUser<PendingARItem>('dashboard/AttendanceRegularizationRequests/');
export const GetPendingWFH = () => ofUser<PendingWFHItem>('dashboard/WorkFromHomeRequests/');
export const GetPendingHoliday = () => ofUser<PendingHolidayItem>('OptionalHoliday/GetPendingOptionalHoliday/');
export const GetPendingCompOff = () => ofUser<PendingCompOffItem>('CompOff/GetPendingCompOffRequestsbyEmployee/');

export const GetPullbackLeaveApproveRejectList = () =>
  ofUser<PullbackLeaveItem>('dashboard/LeaveCancellationApplications/');
export const GetPullbackARApproveRejectList = () =>
  ofUser<PullbackARItem>('dashboard/AttendanceRegularizationCancellationList/');
export const GetPullbackWFHApproveRejectList = () => ofUser<PullbackWFHItem>('dashboard/WFHCancelApplications/');
export const GetPullbackHolidayApproveRejectList = () =>
  ofUser<PullbackHolidayItem>('OptionalHoliday/GetPendingHolidayPullback/');

export const GetAttendanceNotificationList = () =>
  ofUser<AttendanceAlertItem>('Notifications/PendingAttendanceRequests/');

export const GetCompensatoryOffLeaveCode = () =>
  call<{ LeaveCode: string }[]>({
    ...main,
    get: ({ Employerid }) => at`CompOff/GetCompensatoryOffLeaveCode/${Employerid}`,
  });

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

export const GetPullbackLeave = () => ofUser<AppliedLeave>('LeaveRequest/AppliedLeaveRequest/');
export const GetPullbackAR = () => ofUser<AppliedAR>('ARRequest/GetAppliedARRequest/');
export const GetPullbackWFH = () => ofUser<AppliedWFH>('WFHRequest/GetAppliedWFHRequest/');
export const GetPullbackOptionalHolidays = () =>
  ofUser<AppliedHoliday>('/OptionalHoliday/GetAppliedOptionalHolidayRequest/');

export const GetCompOffRequestByEmployee = () =>
  call<CompOffRequestItem[]>({
    ...main,
    get: ({ EmployeeID, Employerid }) => at`CompOff/GetCompOffRequestByEmployee/${EmployeeID}/${Employerid}`,
  });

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

export const PullbackCompOffRequestByEmployee = (compOffId: Id, reason: string) =>
  call<Said>({
    ...main,
    post: 'CompOff/PullbackCompOffRequestByEmployee',
    body: ({ EmployeeID, Employerid }) => ({
      CompOffId: compOffId,
      PullbackReason: reason,
      employeeId: EmployeeID,
      employerId: Employerid,
    }),
  });

// Requisitions, wishes, help desk and geo attendance

export const GetPendingRRS = () =>
  call<{ recordsets: [PendingRRSItem[]] }>({
    ...node,
    get: ({ EmployeeID }) => at`recruitment/getPendingRRSForApproval?employeeId=${EmployeeID}`,
  });

const decideRRS = (post: string, transId: Id, comment: object) =>
  call<Said>({
    ...node,
    post,
    body: ({ EmployeeID, Employerid }) => ({
      transId,
      employeeId: EmployeeID,
      ...comment,
      employerId: Employerid,
      requestType: 'RecruitmentManagement',
    }),
  });

export const PostApproveRRSRequest = (id: Id, comments: string) =>
  decideRRS('recruitment/approveSelectedRRSRequest', id, { comments });
export const PostRejectRRSRequest = (id: Id, rejectionReason: string) =>
  decideRRS('recruitment/rejectSelectedRRSRequest', id, { rejectionReason });

export const GetBirthdayAnniversaryDetails = () =>
  call<CelebrationEntry[]>({
    ...node,
    get: ({ Employerid }) => at`dashBoard/GetBirthdayAnniversaryDetails?employerId=${Employerid}`,
    overlay: false, // asked for when the app opens: nobody must wait for it to check in
  });

export const PostSendWish = (eventType: string, toEmployeeId: Id, wishMessage: string) =>
  call({
    ...node,
    as: 'main',
    post: 'dashBoard/SendWishes',
    body: ({ EmployeeID, Employerid }) => ({
      EventType: eventType,
      employerId: Employerid,
      toEmployeeId,
      fromEmployeeId: EmployeeID,
      wishMessage,
    }),
  });

export const GetHelpDeskRequestList = () =>
  call<HelpDeskRequest[]>({
    ...node,
    get: ({ EmployeeID, Employerid }) =>
      at`notification/GetHRHelpDeskNotification?employerId=${Employerid}&employeeId=${EmployeeID}`,
  });

export const GetHelpDeskRequestDetails = (requestId: Id, employeeId: Id) =>
  call<HelpDeskRequest[]>({
    ...node,
    get: at`notification/GetHelpdeskRequestDetails?helpdeskRequestId=${requestId}&employeeId=${employeeId}`,
  });

/** An answer with any payload means that the request was updated. */
export const PostUpdateHelpDeskRequest = (request: HelpDeskRequest, comments: string, status: string) =>
  call({
    ...node,
    post: 'notification/UpdateHelpDeskRequest',
    body: ({ EmployeeID, Employerid }) => ({
      HelpdeskRequestId: request.HelpdeskRequestId,
      EmployeeId: request.EmployeeId,
      RequestStatus: status,
      UpdatedBy: EmployeeID,
      HRComments: comments,
      RequestedFor: request.RequestedFor,
      SupportDocument: null,
      RequestDetails: request.RequestDetails,
      EmployerId: Employerid,
      RequestType: 'HelpdeskRequest',
      CategoryId: request.CategoryId,
      CategoryType: request.CategoryType,
    }),
  });

export const GetGeoAttendanceRequestList = () =>
  call<GeoAttendanceRequestItem[]>({
    ...node,
    get: ({ EmployeeID }) => at`/geoTracking/getGeoAttendanceRequestList?employeeId=${EmployeeID}`,
  });

export const GetGeoAttendanceRequestDetails = (attendanceId: Id) =>
  call<object[]>({ ...node, get: at`geoTracking/getGeoAttendanceRequestDetails?attendanceId=${attendanceId}` });

export const PostARGeoAttendanceRequest = (attendanceId: Id, comments: string, isApproved: boolean) =>
  call({
    ...node,
    post: 'geoTracking/approveRejectGeoAttendanceRequest',
    body: { attendanceId, isApproved, comments },
  });
