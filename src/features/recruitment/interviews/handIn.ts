import { failure, ifAnswered, isFromFirm, statusOf, wasNotSent, wordsOf } from '@/core/sending/result';
import type { createSteps } from '@/core/sending/steps';
import type { Id, ServiceResult } from '@/core/types';

import type { InterviewFeedbackRecord } from './feedbackTemplates';
import { saveHRFeedback } from './hr/services';
import { rowsOf } from './loadFeedback';
import { getCandidateInterview, saveFeedback, saveFeedbackToPdf } from './services';
import type { CandidateInterview } from './types';

export const notStored = 'Failed to Submit Feedback';

/**
 * Tells what is still missing, and why if the firm says so, but for the end of the session, which one sees. A conflict is
 * told in the firm's own words; offline, nothing but that if all is missing.
 */
export const orTell =
  (missing: string, isAll = missing === notStored) =>
  (refusal: ServiceResult): never => {
    if (statusOf(refusal) === 409 || (isAll && wasNotSent(refusal))) throw refusal;
    const why = isFromFirm(refusal) && statusOf(refusal) !== 401 ? ` ${wordsOf(refusal, '')}` : '';
    throw failure(statusOf(refusal), { Message: missing + why });
  };

interface HandIn {
  interview: CandidateInterview;
  mappingId: Id;
  /** The record that ends the writing. */
  final: InterviewFeedbackRecord;
  /** What is said when it could not be stored. */
  missing: string;
  isHR?: boolean;
  /** Whether it goes to the panel first. */
  isFillIn?: boolean;
}

/** The last steps of storing feedback: the record that closes the interview, sent once, and then its document. */
export function createHandIn(steps: ReturnType<typeof createSteps>) {
  return async ({ interview, mappingId, final, missing, isHR = false, isFillIn }: HandIn) => {
    const { CandidateId, Interviewid, RRSEmployer, RRSId } = interview;
    const isThere = async () => {
      const [now] = await rowsOf(getCandidateInterview(Interviewid, mappingId, true));
      if (isFillIn) return !interview.IsFilledByRecruiter && !!now?.IsFilledByRecruiter;
      return ['Completed', 'Approved'].includes(String(now?.InterviewStatus));
    };
    const send = async (first?: unknown) => {
      const wasFound = first === true;
      if (wasFound && !isFillIn) throw failure(409, { Message: 'This was already submitted, as it was at first.' });
      const answer = saveFeedback(final);
      return isHR ? answer.then(ifAnswered) : answer; // a panel's is stored, whatever is answered
    };
    await steps.do('final', final, send, isThere).catch(orTell(missing));
    if (isFillIn) return;

    // Whatever becomes of it, the document is written.
    const [record] = await Promise.allSettled([
      isHR && steps.do('final HR record', final, () => saveHRFeedback(final)),
    ]);
    await steps
      .do('document', final, () => saveFeedbackToPdf(CandidateId, Interviewid, isHR, RRSEmployer, RRSId, mappingId))
      .catch(orTell('The feedback is submitted, but its document is not written yet. Please try again.'));
    if (record.status === 'fulfilled') return;
    orTell('The feedback is submitted, but its HR record is not stored yet. Please try again.')(record.reason);
  };
}
