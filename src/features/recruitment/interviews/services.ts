import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { DomainItem, SkillItem } from '../requisitions/types';
import type {
  InterviewFeedbackRecord,
  PanelFeedbackDetail,
  PanelHRComment,
  PanelHRCommentReset,
} from './feedbackTemplates';
import type {
  CandidateInterview,
  DomainFeedbackRow,
  FeedbackApproval,
  FeedbackRejection,
  InterviewHistoryRow,
  PanelAnswerRow,
  RatingScaleDetail,
  SkillFeedbackRow,
  TemplateQuestion,
} from './types';

const quiet = { base: 'NodeURL', as: 'node', private: true } as const;
const node = { ...quiet, overlay: true } as const;
/** A form that waits for several answers shows that by itself. */
const covering = (isQuiet: boolean) => (isQuiet ? quiet : node);

// One interview, and what was stored about it

export const getCandidateInterview = (interviewId: Id, mappingId: Id, isQuiet = false) =>
  call<CandidateInterview[]>({
    ...covering(isQuiet),
    get: at`recruitment/getCandidateInterview?interviewid=${interviewId}&mappingId=${mappingId}`,
  });

export const getCandidateSkillFeedback = (interviewId: Id, rrsId: Id) =>
  call<SkillFeedbackRow[]>({
    ...quiet,
    get: at`recruitment/getCandidateSkillFeedback?interviewId=${interviewId}&rrsId=${rrsId}`,
  });

export const getCandidateDomainFeedback = (interviewId: Id, rrsId: Id) =>
  call<DomainFeedbackRow[]>({
    ...quiet,
    get: at`recruitment/getCandidateDomainFeedback?interviewId=${interviewId}&rrsId=${rrsId}`,
  });

/** All interviews of a candidate come first, then what HR has recorded. */
export const getCandidateEmpHistory = (interviewId: Id, candidateId: Id, mappingId: Id, isQuiet = false) =>
  call<{ recordsets: [InterviewHistoryRow[], ...any[][]] }>({
    ...covering(isQuiet),
    get: at`recruitment/getCandidateEmpHistory?interviewId=${interviewId}&candidateId=${candidateId}&mappingId=${mappingId}`,
  });

/** Why the feedback was rejected last. */
export const getFeedbackRejectionReason = (interviewId: Id) =>
  call<{ Comments: string | null }[]>({
    ...quiet,
    get: at`recruitment/getFeedbackRejectionReason?interviewId=${interviewId}`,
  });

/** The questions of a template. */
export const getAssignedQuestions = (templateId: Id, employerId: Id, isQuiet = false) =>
  call<TemplateQuestion[]>({
    ...covering(isQuiet),
    get: at`recruitment/getAssignedQuestions?templateId=${templateId}&employerId=${employerId}`,
  });

/** What a panel member has answered. */
export const getPanelInterviewFeedbackDetails = (panelMemberId: Id, interviewId: Id) =>
  call<PanelAnswerRow[]>({
    ...quiet,
    get: at`recruitment/getPanelInterviewFeedbackDetails?employeeId=${panelMemberId}&interviewId=${interviewId}`,
  });

// What an organisation has to choose from. Ids mean other things in each.

export const getRatingScaleDetails = (ratingScaleId: Id, employerId: Id, isQuiet = false) =>
  call<RatingScaleDetail[]>({
    ...covering(isQuiet),
    get: at`recruitment/getRatingScaleDetails?ratingId=${ratingScaleId}&employerId=${employerId}`,
  });

export const getTechnicalSkills = (employerId: Id, isQuiet = false) =>
  call<SkillItem[]>({ ...covering(isQuiet), get: at`recruitment/getTechnicalSkills?employerId=${employerId}` });

export const getDomainSkills = (employerId: Id, isQuiet = false) =>
  call<DomainItem[]>({ ...covering(isQuiet), get: at`recruitment/getDomains?employerId=${employerId}` });

export const getWorkFlowDetails = (employerId: Id, pageTitle: string, isQuiet = false) =>
  call<{ WorkflowId: Id }[]>({
    ...covering(isQuiet),
    get: at`recruitment/getWorkFlowDetails?employerId=${employerId}&pageTitle=${pageTitle}`,
  });

// Storing

export const store =
  <Body extends object, Answer = any>(post: string) =>
  (body: Body) =>
    call<Answer>({ ...node, post, body });

export const saveFeedback = store<InterviewFeedbackRecord>('recruitment/insertCandidateFeedback');
export const savePanelFeedbackDetails = store<PanelFeedbackDetail[]>('recruitment/insertPanelFeedbackDetails');
export const savePanelInterviewHRComments = store<PanelHRComment[]>('recruitment/insertPanelInterviewHRComments');
export const saveResetPanelInterviewHRComments = store<PanelHRCommentReset[]>(
  'recruitment/insertResetPanelInterviewHRComments',
);
export const saveApprovalReason = store<FeedbackApproval>('recruitment/insertFeedbackApproval');
export const saveRejectReason = store<FeedbackRejection>('recruitment/insertRejectionReason');

// Documents

/** The folder in which the firm keeps documents of a kind, such as "AddCandidateDetails" for resumes. */
export const getDocumentPath = (documentType: string) =>
  call<{ DocumentPath: string }[]>({ ...node, get: at`recruitment/getDocumentPath?documentType=${documentType}` });

const main = { ...node, base: 'BaseURL' } as const;

/** The path of the feedback as a document; empty while there is none. */
export const getFeedbackPath = (candidateId: Id, interviewId: Id, employerId: Id, mappingId: Id) =>
  call<string>({
    ...main,
    get: at`recruitment/getfeedbackpath/${candidateId}/${interviewId}/${employerId}/${mappingId}`,
  });

/** Lets the firm write the feedback into its document anew. */
export const saveFeedbackToPdf = (
  candidateId: Id,
  interviewId: Id,
  isHR: boolean,
  employerId: Id,
  rrsId: Id,
  mappingId: Id,
) =>
  call({
    ...main,
    get: at`recruitment/savedeedbacktopdf/${candidateId}/${interviewId}/${isHR}/${employerId}/${rrsId}/${mappingId}`,
  });

// Looking for candidates

/** Where a candidate stands in the shortlist; without a row, nowhere. */
export const getShortlistId = (candidateId: Id, employerId: Id) =>
  call<{ recordset: { Shortlistid: Id }[] }>({
    ...node,
    get: at`recruitment/getShortlistid?employerid=${employerId}&candidateid=${candidateId}`,
  });

/** What is left out is sent as "null"; without an organisation, the user's own is searched. */
export const getCandidateDetails = (
  employerId?: Id | null,
  candidateStatus: string | null = null,
  candidateId: Id | null = null,
  candidateName: string | null = null,
  JobTitle: string | null = null,
) =>
  call<Record<string, any>[]>({
    ...node,
    get: '/recruitment/getCandidateDetails',
    query: ({ EmployeeID, Employerid }) => ({
      employeeid: EmployeeID,
      employerid: employerId || Employerid,
      candidateStatus,
      candidateId,
      candidateName,
      JobTitle,
    }),
  });
