import AppConstants from '@/core/AppConstants';
import { flashFailure, showFlashMessage } from '@/core/messages';
import { mayBeStored } from '@/core/sending/known';
import { isAccepted, messageOf, statusOf, wasNotSent } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';

/**
 * What became of a change: "late" when the firm had it otherwise already, so that what is shown is old; "unsure" when no
 * answer came, so that it may be stored all the same.
 */
export type Outcome = 'done' | 'late' | 'refused' | 'unsure';

export const oops = 'Oops, something went wrong. please try again.';

/**
 * Waits for the firm, which has done what it was asked to only when its answer holds anything. A failure is told in the
 * same words each time or, if wanted, in the firm's.
 */
export async function outcomeOf(sent: Promise<ServiceResult>, inWordsOfFirm = false): Promise<Outcome> {
  const answer = await sent.catch((failure: ServiceResult) => failure);
  if (isAccepted(answer) && answer.payload) return 'done';
  if (statusOf(answer) === AppConstants.ErrorCodes.requestAlreadyDone) {
    flashFailure(answer, oops);
    return 'late';
  }
  if (inWordsOfFirm && answer.type === 'FAILURE') flashFailure(answer, oops);
  else showFlashMessage(wasNotSent(answer) || messageOf(answer) === mayBeStored ? messageOf(answer) : oops);
  return answer.type === 'FAILURE' && statusOf(answer) === 0 ? 'unsure' : 'refused';
}
