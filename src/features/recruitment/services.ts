import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type {
  CurrencyItem,
  InterviewItem,
  InterviewRescheduleRequest,
  RecruiterBoard,
  RecruitmentOrganization,
  RescheduleReason,
} from './types';

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

/** The organisations that the user may work for. */
export const getOrganizations = () =>
  call<RecruitmentOrganization[]>({
    ...node,
    get: ({ EmployeeID }) => at`recruitment/getOrganizationList?employeeId=${EmployeeID}`,
  });

export const GetCurrencies = (employerId: Id, overlay = true) =>
  call<CurrencyItem[]>({ ...node, overlay, get: at`recruitment/getCurrancies?employerid=${employerId}` });

/** The way of approval of a kind of request, such as "ScheduleInterview", in the user's own organisation. */
export const getWorkFlowDetails = (pageTitle: string) =>
  call<{ WorkflowId: Id }[]>({
    ...node,
    get: ({ Employerid }) => at`recruitment/getWorkFlowDetails?employerId=${Employerid}&pageTitle=${pageTitle}`,
  });

// Interviews. What is not given is sent as "null".

/** The interviews of a panel member. */
export const getInterviewList = (
  employerId: Id | null,
  interviewStatus: string | null,
  candidateName: string | null,
  isNotification: 'Y' | null,
  multiOrg: boolean,
) =>
  call<InterviewItem[]>({
    ...node,
    get: 'recruitment/getInterviewDetails',
    query: ({ EmployeeID, Employerid }) => ({
      employeeid: EmployeeID,
      employerid: employerId ?? Employerid,
      interviewStatus: interviewStatus === 'Pending' ? 'FeedbackPending' : (interviewStatus ?? null),
      candidateName: candidateName ?? null,
      isNotification: isNotification ?? null,
      multiOrg,
    }),
    private: true,
  });

export const getRecruiterInterviewList = (
  employerId: Id | null = null,
  interviewStatus: string | null = null,
  candidateName: string | null = null,
  isNotification: 'Y' | null = null,
) =>
  call<RecruiterBoard>({
    ...node,
    get: 'recruitment/getRecruiterInterviewDashboard',
    query: ({ EmployeeID, Employerid }) => ({
      employeeid: EmployeeID,
      employerid: employerId ?? Employerid,
      interviewStatus,
      candidateName,
      isNotification,
    }),
    private: true,
  });

export const getRescheduleReasons = () =>
  call<RescheduleReason[]>({
    ...node,
    get: ({ Employerid }) => at`recruitment/getRescheduleReasons?employerid=${Employerid}`,
  });

/** The request was accepted only if `Errcode` is 0. */
export const rescheduleInterviews = (body: InterviewRescheduleRequest) =>
  call<{ recordset: { Errcode: number }[] }>({
    ...node,
    post: 'recruitment/rescheduleInterviews',
    body,
    private: true,
  });
