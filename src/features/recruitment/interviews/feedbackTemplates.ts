/*
 * Builds the records in which interview feedback is kept: one for the interview as a whole, one
 * for a rated skill, and three kinds that are made once per answer. Each passes its fields through
 * cells together with a disabled flag. For the interview record that flag is worked out here: it
 * is false without an interview, or for an open one in 'edit' mode, and true otherwise. The other
 * records take it from the caller. The exported types are derived from these builders, so a
 * changed field changes them as well.
 */
import type { Id } from '@/core/types';

import { cells } from '../cells';
import type { TemplateAnswerEntry } from './questions';
import type { CandidateInterview } from './types';

/**
 * Matched exactly, capitals included. Any other status closes the interview, which makes its
 * feedback read-only in rightsFor and has openFeedbackDocument try to write the document anew
 * before opening it.
 */
const open = ['Scheduled', 'FeedbackPending'];

/** Whether something can still be written about the interview. */
export const isOpen = ({ InterviewStatus }: Pick<CandidateInterview, 'InterviewStatus'>) =>
  open.includes(InterviewStatus);

/** An interview's answers, comments and resets are stored under this type, with the id of the interview. */
const objectTypeId = 11;

/**
 * The order of parameters differs from that of the function recordsOf returns, where disabled
 * comes first and a candidate id is included. Several of them share the type Id, so the compiler
 * does not notice if two ids are swapped.
 */
type MakeRecord<Made> = (
  answer: TemplateAnswerEntry,
  employeeId: Id,
  interviewId: Id,
  disabled: boolean,
  templateId: Id,
) => Made;

/**
 * Wraps a maker of one record into a function that makes a list, one record per answer in the same
 * order: two answers give two records, and null gives an empty list. The candidate id is accepted
 * but not used; it holds its place in the arguments, so removing it would shift the ids after it.
 */
function recordsOf<Made>(make: MakeRecord<Made>) {
  return (
    answers: readonly TemplateAnswerEntry[] | null,
    disabled: boolean,
    employeeId: Id,
    _candidateId: Id,
    interviewId: Id,
    templateId: Id,
  ) => (answers ?? []).map((answer) => make(answer, employeeId, interviewId, disabled, templateId));
}

/** The records of interviews, as members of `RecruitmentTemplates`. */
export const feedbackTemplates = {
  /** What is stored about an interview as a whole. */
  defaultFeedbackObject: (interview: CandidateInterview | null, mode: string) =>
    cells(
      {
        rRsId: interview?.RRSId ?? '',
        candidateId: interview?.CandidateId ?? '',
        createdBy: '' as Id,
        toTime: interview?.Totime ?? '',
        fromTime: interview?.Fromtime ?? '',
        interviewId: interview?.Interviewid ?? '',
        otherObservations: interview?.observations || '',
        ratingDetailId: interview?.RatingDetailId || 0,
        recommendation: interview?.Recommendation || '',
        recommendationReason: interview?.ReasonForRecommendation || '',
        requestType: 'InterviewFeedback',
        workflowId: '' as Id,
        skillDetails: '',
        interviewStatus: interview?.InterviewStatus ?? '',
        employerId: interview?.RRSEmployer ?? '',
        isFilledByRecruiter: interview?.IsFilledByRecruiter ?? null,
        filledByRecruiterEmpId: interview?.FilledByRecruiterEmpId ?? null,
        isApprovedByPanel: interview?.IsApprovedByPanel ?? null,
        recruiterAttachment: interview?.RecruiterAttachment ?? null,
        emailFrom: interview?.EmailFrom ?? null,
        emailTo: interview?.PanelEmailId ?? null,
        emailCC: interview?.RecruiterEmailId ?? null,
        emailBody: null as string | null,
        emailSubject: null as string | null,
        emailAttachmentPath: null as string | null,
      },
      !!interview && !(isOpen(interview) && mode === 'edit'),
    ),

  /** A skill that is rated: as yet none. */
  skillObject: (disabled: boolean, isNew: boolean) =>
    cells(
      {
        skillID: '' as Id,
        skillType: '',
        qualitativeObservations: '' as string | null,
        strength: '' as string | null,
        areaOfImprovement: '' as string | null,
        rating: '' as Id | null,
        comments: '' as string | null,
        /** "Y" for a skill that the requisition demands. */
        isRequired: '' as string | null,
        /** Whether the skill itself was chosen by the panel. */
        isNew: isNew as boolean | null,
        skillName: '',
      },
      disabled,
    ),

  // The answers to a template's questions, a record of each kind for every answer

  panelInterviewFeedback: recordsOf((answer, employeeId, interviewId, disabled, templateId) => ({
    ...cells(
      {
        employeeId,
        templateId,
        questionnaireId: String(answer.QuestionnaireId),
        enteredText: answer.answer,
        answer: answer.answer,
        objectId: interviewId,
        objectTypeId,
      },
      disabled,
    ),
    question: { value: answer.question },
  })),
  panelInterviewHRComments: recordsOf((_, employeeId, interviewId, disabled) =>
    cells(
      {
        employeeId,
        comments: '',
        createdBy: employeeId,
        isReset: true,
        resignationid: 0,
        objectId: interviewId,
        objectTypeId,
      },
      disabled,
    ),
  ),
  panelResetHRComments: recordsOf((_, employeeId, interviewId, disabled) =>
    cells({ employeeId, isReset: false, objectId: interviewId, objectTypeId }, disabled),
  ),
};

/**
 * Casts such as '' as Id in the builders matter for the types below: without them a field would be
 * typed by its empty start value and refuse a number or null later.
 */
type Templates = typeof feedbackTemplates;

/**
 * One record for the whole interview, so the return type is taken as it is.
 */
export type InterviewFeedbackRecord = ReturnType<Templates['defaultFeedbackObject']>;
export type FeedbackSkillRow = ReturnType<Templates['skillObject']>;
/**
 * This builder and the next two return lists, so [number] picks the type of a single record out of
 * them.
 */
export type PanelFeedbackDetail = ReturnType<Templates['panelInterviewFeedback']>[number];
export type PanelHRComment = ReturnType<Templates['panelInterviewHRComments']>[number];
export type PanelHRCommentReset = ReturnType<Templates['panelResetHRComments']>[number];
