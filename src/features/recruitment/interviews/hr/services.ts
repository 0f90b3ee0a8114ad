import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { InterviewFeedbackRecord } from '../feedbackTemplates';
import { store } from '../services';
import type { SectionAnswerRow } from '../types';
import type { HRRecord } from './hrTemplates';

const quiet = { base: 'NodeURL', as: 'node', private: true } as const;

/** Which sections the firm wants for a candidate. */
export const getHrSectionList = (candidateId: Id) =>
  call<{ SectionName: string }[]>({ ...quiet, get: at`recruitment/getHrSectionDetails?candidateId=${candidateId}` });

/** What was said about the salaries; the service spells the names of its query so. */
export const getCtcCommentDetails = (employeeId: Id, employerId: Id, interviewId: Id, candidateId: Id) =>
  call<Record<string, any>[]>({
    ...quiet,
    get: 'recruitment/getCTCCommentDetails',
    query: { employeeid: employeeId, employerid: employerId, hrInterviewid: interviewId, candidateid: candidateId },
  });

export const getHrAdditionalInfo = (interviewId: Id, employerId: Id) =>
  call<{ Question: string; Answer: string }[]>({
    ...quiet,
    get: at`recruitment/getHRAdditionalInfo?interviewId=${interviewId}&employerId=${employerId}`,
  });

export const getPersonalityTraitsDetails = (_panelMemberId: Id, interviewId: Id) =>
  call<SectionAnswerRow[]>({ ...quiet, get: at`recruitment/getHRPersonalityTraits?interviewId=${interviewId}` });

export const getMiscellaneousDetails = (_panelMemberId: Id, interviewId: Id) =>
  call<SectionAnswerRow[]>({ ...quiet, get: at`recruitment/getHRMiscellaneousSection?interviewId=${interviewId}` });

// Amounts, which are stored as ciphers that only the firm makes and reads

const main = { ...quiet, base: 'BaseURL' } as const;
export const encryptAmount = (amount: string) => call<string>({ ...main, get: at`recruitment/encrypt/${amount}` });
export const decryptAmount = (cipher: string) => call<string>({ ...main, get: at`recruitment/decrypt/${cipher}` });

// Storing

type Records = HRRecord[];

/** Beside `saveFeedback`, which takes the same record. */
export const saveHRFeedback = store<InterviewFeedbackRecord>('recruitment/insertHRCandidateInterview');
export const savePersonalDetails = store<Records>('recruitment/insertHRPersonalDetails');
export const saveEducationaDetails = store<Records>('recruitment/insertHREducationDetails');
export const saveEmploymentDetails = store<Records>('recruitment/insertHREmploymentDetails');
export const saveOtherDetails = store<Records>('recruitment/insertHROtherDetails');
export const saveHRSoftSkillsDetails = store<Records>('recruitment/insertHRSkillDetails');
export const saveCTCDetails = store<Records>('recruitment/insertHRCTCDetails');
export const saveRecommendationDetails = store<Records>('recruitment/insertHRRecommendationDetails');
export const saveCTCCommentDetails = store<Records>('recruitment/insertHRCTCCommentDetails');
/** One record, not a list. */
export const insertHRInterviewCompatibilityMatrix = store<HRRecord>('recruitment/insertHRInterviewCompatibilityMatrix');
export const insertPersonalityFeedback = store<object[]>('recruitment/insertPersonalityTraitsFeedback');
export const insertMiscellaneousFeedback = store<object[]>('recruitment/insertMiscellaneousSectionFeedback');
export const insertAdditionalInfo = store<Records>('recruitment/insertHRAdditionalInfo');
