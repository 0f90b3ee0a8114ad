import { failure, statusOf } from '@/core/sending/result';
import type { Id, ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { isMissing } from '../isMissing';
import { skillOptions } from '../requisitions/skillRows';
import { rightsFor, verdictOf, type Feedback } from './feedback';
import { answersFor } from './questions';
import {
  getAssignedQuestions,
  getCandidateDomainFeedback,
  getCandidateEmpHistory,
  getCandidateInterview,
  getCandidateSkillFeedback,
  getDomainSkills,
  getFeedbackRejectionReason,
  getPanelInterviewFeedbackDetails,
  getRatingScaleDetails,
  getTechnicalSkills,
  getWorkFlowDetails,
} from './services';
import { bindDomainData, bindSkillData } from './skillRows';
import type { OpenedInterview } from './types';

/** What stands in the place of rows, such as a page about maintenance, is no empty list: blanks would be saved instead. */
export async function rowsOf<Row>(answer: Promise<ServiceResult<Row[]>>) {
  const result = await answer;
  const { payload } = result;
  if (payload && !Array.isArray(payload) && statusOf(result) !== 204) throw failure(0);
  return recordsIn(payload);
}

const found = ['approved', 'completed'];

/** Whether there is feedback of any level to compare; when nobody can tell, there is none. */
export const hasFeedback = (candidateId: number | string, mappingId: number | string) =>
  getCandidateEmpHistory(0, candidateId, mappingId, true).then(
    ({ payload }) =>
      recordsIn(payload?.recordsets?.[0]).some((row) => found.includes(String(row.InterviewStatus).toLowerCase())),
    () => false,
  );

/** Why the feedback was rejected last. Nothing that is stored comes from it, so it keeps nobody from writing. */
export const loadRejection = (interviewId: Id) =>
  rowsOf(getFeedbackRejectionReason(interviewId)).then(
    ([last]) => (isMissing(last?.Comments) ? '' : last.Comments!),
    () => 'If there is one, it could not be loaded.',
  );

export type LoadedFeedback = NonNullable<Awaited<ReturnType<typeof loadFeedback>>>;

/**
 * All that the form of an interview needs, or nothing of it: with a part missing, the next save would write blanks over
 * what is stored. Null when there is no such interview.
 */
export async function loadFeedback({ Interviewid, rrsid, CandidateMappingID, mode }: OpenedInterview) {
  const [interview] = await rowsOf(getCandidateInterview(Interviewid, CandidateMappingID, true));
  if (!interview) return null;

  const { RRSEmployer: employer, TemplateId, CandidateId } = interview;
  const rights = rightsFor(interview, mode, getUserInfo()!);
  const asksQuestions = Number(TemplateId) > 0;
  const [scale, skillRows, domainRows, skills, domains, [workflow], rejection, questions, answers, isCompared] =
    await Promise.all([
      rowsOf(getRatingScaleDetails(interview.RatingScaleId, employer, true)),
      rowsOf(getCandidateSkillFeedback(Interviewid, rrsid)),
      rowsOf(getCandidateDomainFeedback(Interviewid, rrsid)),
      rowsOf(getTechnicalSkills(employer, true)),
      rowsOf(getDomainSkills(employer, true)),
      rowsOf(getWorkFlowDetails(employer, 'InterviewFeedback', true)),
      loadRejection(Interviewid),
      asksQuestions ? rowsOf(getAssignedQuestions(TemplateId!, employer, true)) : [],
      asksQuestions ? rowsOf(getPanelInterviewFeedbackDetails(interview.InterviewPanel, Interviewid)) : [],
      hasFeedback(CandidateId, CandidateMappingID),
    ]);
  if (!workflow?.WorkflowId && !rights.isReadOnly) throw failure(0);

  const stored: Feedback = {
    ...bindSkillData(skillRows, rights.isReadOnly),
    D: bindDomainData(domainRows, rights.isReadOnly),
    answers: answersFor(
      questions,
      answers.map(({ QuestionnaireId, EnteredText }) => ({ id: QuestionnaireId, answer: EnteredText })),
    ),
    ...verdictOf(interview),
  };
  return {
    interview,
    mappingId: CandidateMappingID,
    rights,
    scale,
    choices: skillOptions(skills, domains),
    questions,
    stored,
    workflowId: workflow?.WorkflowId,
    rejection,
    isCompared,
  };
}

/** The panel's own paper is attached elsewhere: it may be there only since the form has asked for it. */
export async function withPaper(loaded: LoadedFeedback): Promise<LoadedFeedback> {
  const { interview, mappingId } = loaded;
  if (!isMissing(interview.RecruiterAttachment)) return loaded;
  const [now] = await rowsOf(getCandidateInterview(interview.Interviewid, mappingId));
  return { ...loaded, interview: { ...interview, RecruiterAttachment: now?.RecruiterAttachment ?? null } };
}
