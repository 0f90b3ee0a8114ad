/*
 * Describes the service calls for resigning, deciding, clearing activities and planning exit
 * interviews. Each function passes `call` a description built on the shared settings `node` or
 * `main`. Where a query, body or path is a function, it receives the signed-in user's ids, so
 * callers don't pass them. Decisions on resignations and on pullbacks share one body through
 * `decision`. Several calls that store something answer with a boolean payload, and `ifTrue` turns
 * anything but true into a rejection.
 */
import { at, call } from '@/core/sending/call';
import type { Id, ServiceResult } from '@/core/types';
import { getUserInfo } from '@/core/user';
import { getLeaveCategory } from '@/features/leave/services';

import type {
  ExitInterviewTemplate,
  NoticePeriodDetails,
  Organisation,
  PendingResignationRow,
  ResignationDetail,
  ResignationReason,
  ResignedEmployee,
  SeparationActivity,
  SeparationType,
} from './types';

/** Who leaves, and why, is in no log. An employee id of 0 stands for the signed-in user. */
const node = { base: 'NodeURL', as: 'node', private: true } as const;
/**
 * Has `overlay` built in, so even reading the activity list gets it; calls on `node` have to add
 * it themselves.
 */
const main = { base: 'BaseURL', as: 'main', private: true, overlay: true } as const;

/**
 * Both 0 and "0" become 0, and a text that is no number becomes NaN, so all of them fall through
 * to the user's own id. "12" comes back as the number 12. Without user info the result is
 * undefined.
 */
const orSelf = (employeeId: Id) => Number(employeeId) || getUserInfo()?.EmployeeID;

export const GetResignationDetails = (employeeId: Id) =>
  call<ResignationDetail[]>({
    ...node,
    get: 'separation/GetResignationDetails?',
    // As a function, this looks up the user's id only when the query is built, not when the call
    // is described.
    query: () => ({ employeeId: orSelf(employeeId) }),
  });

/** `fromDate` is a day as "2026-03-11". */
export const GetNoticePeriodDetails = (employeeId: Id, fromDate: string) =>
  call<NoticePeriodDetails[]>({
    ...node,
    get: 'separation/GetNoticePeriodDetails?',
    // The employee goes out as `empID` here, while `GetResignationDetails` sends `employeeId`.
    query: () => ({ empID: orSelf(employeeId), fromDate }),
  });

/**
 * The id is resolved at once here, and 0 goes on when there is no user info to take it from.
 */
export const GetEmployeeLeaveTypes = (employeeId: Id) => getLeaveCategory(orSelf(employeeId) ?? 0, false);

/**
 * `useLeaver` holds this and the reasons back until the profile has loaded, because the employer
 * is taken from there first.
 */
export const GetSeparationType = (employerId: Id) =>
  call<SeparationType[]>({ ...node, get: 'separation/GetSeparationType?', query: { employerId } });

export const GetResignationReason = (employerId: Id) =>
  call<ResignationReason[]>({ ...node, get: 'separation/GetResignationReason?', query: { employerId } });

/** A payload of true means that it is recorded. */
export const ApplyForResignation = (
  resignationId: Id,
  otherReason: string,
  separationTypeId: Id,
  resignationDate: string,
  requestedRelievingDate: string,
  /** As "24-Apr-2026", unlike the others. */
  endOfNoticePeriod: string | null,
  shortfall: number | string | null,
  comments: string,
  approveStatus: string,
  secondaryReasons: string,
) =>
  call<boolean>({
    ...node,
    overlay: true,
    post: 'separation/AddResignationDetails',
    // `ResignationId` is the id of the chosen reason, such as 13 for other, not of the record; the
    // record's own id is `ResignationDetailId`, sent as 0. The employee is the signed-in user, so
    // nobody can resign for somebody else through this call.
    body: ({ EmployeeID }) => ({
      ResignationDetailId: 0,
      EmployeeId: EmployeeID,
      ResignationId: resignationId,
      ResignationReasonOther: otherReason,
      EmploymentNumber: null,
      SeparationTypeId: separationTypeId,
      RedundancyDate: null,
      TerminationDate: null,
      ResignationDate: resignationDate,
      RetirementDate: null,
      RequestedReleavingDate: requestedRelievingDate,
      ActualReleavingDate: null,
      EndofNoticePeriod: endOfNoticePeriod,
      NoticePeriodShortfall: shortfall,
      ContractEndDate: null,
      AgencyCode: null,
      Comments: comments,
      ManagerComments: '',
      ApproveStatus: approveStatus,
      LastWorkingDate: null,
      IsExitInterviewDone: false,
      DeactivationComments: null,
      AuthorisedSignatory: null,
      LastModifyBy: EmployeeID,
      workflowId: '7',
      RequestType: 'ResignationDetails',
      ResignationReasonSecondary: secondaryReasons,
    }),
  });

/** A payload of true means that the request is on its way. */
export const PullbackResignation = (resignationDetailId: Id, reason: string) =>
  call<boolean>({
    ...node,
    overlay: true,
    post: 'separation/ResignationPullback',
    // Names the signed-in user as the employee, so this is for one's own resignation; the reason
    // travels as `PullbackComments`.
    body: ({ EmployeeID, Employerid }) => ({
      ResignationDetailId: resignationDetailId,
      EmployeeId: EmployeeID,
      PullbackComments: reason,
      WorkFlowId: '134',
      RequestType: 'ResignationPullback',
      EmployerId: Employerid,
    }),
  });

/**
 * Both ids go out as given: `orSelf` isn't used here or in the pullback list below, so callers
 * pass a real employee id, not 0.
 */
export const GetAllResignationDetails = (employeeId: Id, employerId: Id) =>
  call<PendingResignationRow[]>({
    ...node,
    get: 'separation/GetAllResignationDetails',
    query: { employeeId, employerId },
  });

export const GetResignationPullbackRequests = (employeeId: Id, employerId: Id) =>
  call<PendingResignationRow[]>({
    ...node,
    get: 'separation/GetResignationPullbackRequests',
    query: { employeeId, employerId },
  });

/** "Y" when the signed-in user is the one who decides on this employee's resignation. */
export const CheckL2Manager = (employeeId: Id) =>
  call<{ L2Manager: string }[]>({
    ...node,
    get: 'separation/CheckL2ManagerNew?',
    // The first id is the reader, the second the employee who leaves. With an `employeeId` of 0
    // both are the reader.
    query: ({ EmployeeID }) => ({ loginEmployeeid: EmployeeID, employeeId: orSelf(employeeId) }),
  });

/**
 * `RequestType` tells the two kinds of request apart, and `TransId` is the id of the resignation
 * record in both. `rest` is spread last, so a field in it would replace one of the same name;
 * leaving it out adds nothing.
 */
const decision = (RequestType: string, TransId: Id, Comment: string, IsApprove: boolean, rest?: object) =>
  call<{ Message?: string }>({
    ...main,
    post: 'dashboard/ApproveRejectRequest',
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      RequestType,
      TransId,
      Comment,
      IsApprove,
      ...rest,
    }),
  });

/** Days go out as "2026-04-24 00:00:00". */
const midnight = (day: string) => (day ? `${day} 00:00:00` : null);
/**
 * The counterpart of `reviewOf`, which reads "Y" back as true and anything else as false.
 */
const yesNo = (isYes: boolean) => (isYes ? 'Y' : 'N');

/**
 * `reviewChecks` asks for no day when rejecting, so an empty one may arrive here and goes out as
 * null; "2026-04-24" becomes "2026-04-24 00:00:00". The key is `ActualRelievingDate`, whereas
 * `UpdateResignationByAdmin` sends `ActualReleavingDate`; the two bodies can't share their keys.
 */
export const PostApproveRejectResignRequest = (
  resignationDetailId: Id,
  comment: string,
  approve: boolean,
  /** A day; empty for none. */
  actualRelievingDate: string,
  leavesApply: boolean,
) =>
  decision('ResignationDetails', resignationDetailId, comment, approve, {
    ActualRelievingDate: midnight(actualRelievingDate),
    LeaveApplicableYesNo: yesNo(leavesApply),
  });

/**
 * Passes no `rest`, so the day and the leaves are absent from the body rather than null.
 */
export const PostApproveRejectPullbackRequest = (resignationDetailId: Id, comment: string, approve: boolean) =>
  decision('ResignationPullback', resignationDetailId, comment, approve);

/** HR's last word on the date. A payload of true means that it is stored. */
export const UpdateResignationByAdmin = (resignationDetailId: Id, actualRelievingDate: string, leavesApply: boolean) =>
  call<boolean>({
    ...node,
    overlay: true,
    post: 'separation/UpdateResignationByAdmin',
    body: {
      ResignationDetailId: resignationDetailId,
      ActualReleavingDate: midnight(actualRelievingDate),
      ContractEndDate: null,
      TerminationDate: null,
      RetirementDate: null,
      LeaveApplicableYesNo: yesNo(leavesApply),
    },
  });

export const GetActivityApprovalList = () =>
  call<SeparationActivity[]>({
    ...main,
    // The user's id is part of the path here, not of a query, so the path has to be a function
    // too.
    get: ({ EmployeeID }) => at`dashboard/ActivityApprovalList/${EmployeeID}`,
  });

/**
 * `RequestTransId` takes the id of the activity, not of the resignation it belongs to.
 */
export const PostApproveActivity = (activityDetailId: Id, comments: string) =>
  call({
    ...node,
    overlay: true,
    post: 'notification/ApproveWorkFlowRequest',
    body: ({ EmployeeID, Employerid }) => ({
      RequestType: 'ResignationActivity',
      RequestTransId: activityDetailId,
      EmployeeId: EmployeeID,
      comments,
      Employerid,
    }),
  });

/**
 * Differs from approving in the endpoint and in the key of the text: `RejectionReason` in place of
 * `comments`.
 */
export const PostRejectActivity = (activityDetailId: Id, reason: string) =>
  call({
    ...node,
    overlay: true,
    post: 'notification/RejectWorkFlowRequest',
    body: ({ EmployeeID, Employerid }) => ({
      RequestType: 'ResignationActivity',
      RequestTransId: activityDetailId,
      RejectionReason: reason,
      EmployeeId: EmployeeID,
      Employerid,
    }),
  });

export const GetExitInterviewTemplates = () =>
  call<ExitInterviewTemplate[]>({
    ...node,
    get: 'separation/GetExitInterviewTemplates?',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

export const GetAllEmpResignationDetails = () =>
  call<ResignedEmployee[]>({
    ...node,
    get: 'separation/GetAllEmpResignationDetails?',
    // Both ids come from the signed-in user, so the list can't be asked for another employer
    // through this function.
    query: ({ EmployeeID, Employerid }) => ({ employeeId: EmployeeID, employerId: Employerid }),
  });

export const GetGlobalAccessEmployerList = () =>
  call<Organisation[]>({
    ...node,
    get: 'separation/GetGlobalAccessEmployerList?',
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID }),
  });

/** A payload of true means that the interview is scheduled. */
export const AddScheduleInterview = (templateId: Id, resignationDetailId: Id) =>
  call<boolean>({
    ...node,
    overlay: true,
    post: 'separation/AddScheduleInterview',
    // `EmployeeId` and `CreatedBy` are both the signed-in user who schedules; the one who leaves
    // is known only by `ResignationDetailId`.
    body: ({ EmployeeID }) => ({
      EmployeeId: EmployeeID,
      TemplateId: templateId,
      ResignationDetailId: resignationDetailId,
      CreatedBy: EmployeeID,
    }),
  });

/** For those that say true when it is done. */
export const ifTrue = async (result: ServiceResult<boolean>) =>
  result.payload === true ? result : Promise.reject(result);
