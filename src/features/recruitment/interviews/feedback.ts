/*
 * Turns a stored interview into the verdict part of a form, decides what a user may do with its
 * feedback, and lists what must be filled in before it is handed in. Missing values become '' or
 * 0, which the checks in turn treat as not entered. An attachment is checked only if one is
 * passed, and null then counts as missing.
 */
import type { Checks } from '@/core/useForm';
import { sameId } from '@/core/sameId';
import type { Id, UserInfo } from '@/core/types';

import { isMissing } from '../isMissing';
import { isOpen } from './feedbackTemplates';
import type { TemplateAnswerEntry } from './questions';
import type { SkillGroups } from './skillRows';
import type { CandidateInterview, OpenedInterview, Recommendation } from './types';

/** What is thought of the candidate as a whole. */
export interface Verdict {
  otherObservations: string;
  recommendationReason: string;
  /**
   * 0 as long as nothing is chosen.
   */
  ratingDetailId: Id;
  recommendation: Recommendation | '';
}

const textOf = <Text extends string>(stored: Text | null) => (isMissing(stored) ? '' : stored!);

export const verdictOf = (interview: CandidateInterview): Verdict => ({
  otherObservations: textOf(interview.observations),
  recommendationReason: textOf(interview.ReasonForRecommendation),
  ratingDetailId: interview.RatingDetailId || 0,
  recommendation: textOf(interview.Recommendation),
});

/** What is written about an interview. */
export interface Feedback extends SkillGroups, Verdict {
  answers: TemplateAnswerEntry[];
}

export interface FeedbackRights {
  /** Opened from the recruiter's board. */
  isForRecruiter: boolean;
  /**
   * Holds in the recruiter's view, once the interview is no longer open, and for anyone who is
   * neither its panel nor its creator.
   */
  isReadOnly: boolean;
  /** The recruiter who has scheduled the interview writes in the place of the panel. */
  isFillIn: boolean;
  /**
   * Needs the exact status 'Completed', so an approved interview cannot be decided again.
   */
  canDecide: boolean;
}

/**
 * With panel 305 and creator 1140, employee 1140 fills in; if 1140 is also the panel, isFillIn is
 * false. It does not look at mode or status, so it can hold together with isReadOnly.
 */
export function rightsFor(interview: CandidateInterview, mode: OpenedInterview['mode'], me: UserInfo): FeedbackRights {
  const isPanel = sameId(interview.InterviewPanel, me.EmployeeID);
  const hasScheduled = sameId(interview.CreatedBy, me.EmployeeID);
  const isForRecruiter = mode === 'view';
  return {
    isForRecruiter,
    isReadOnly: isForRecruiter || !isOpen(interview) || !(isPanel || hasScheduled),
    isFillIn: hasScheduled && !isPanel,
    canDecide: isForRecruiter && interview.InterviewStatus === 'Completed',
  };
}

/** What feedback needs beside the skills before it is handed in. */
export const feedbackChecks = (form: Feedback, attachment?: string | null): Checks<Feedback> => [
  ['otherObservations', isMissing(form.otherObservations), 'Please enter Other Observation'],
  ['recommendationReason', isMissing(form.recommendationReason), 'Please enter Reason for Recommendation/Rejection'],
  ['ratingDetailId', !Number(form.ratingDetailId), 'Please select Overall Ratings'],
  ['recommendation', !form.recommendation, 'Please select Recommendation'],
  [null, attachment !== undefined && isMissing(attachment), 'Please attach Panel Feedback.'],
];
