import { flashRefusal, showFlashMessage } from '../messages';
import type { ServiceResult } from '../types';
import { mayBeStored } from './known';
import { failure, isAccepted, isUnanswered, messageOf } from './result';

/**
 * Whether the firm has done what it was sent; else the user is told why not, unless nothing was sent. `words` stand in
 * where the firm says nothing, `lost` where no answer has come, so that it may be done all the same.
 */
export async function isDone(answer: Promise<ServiceResult | undefined>, words?: string, lost = mayBeStored) {
  const result = await answer.catch((refusal) => refusal);
  if (!result) return false;
  if (isAccepted(result)) return true;
  if (isUnanswered(result)) showFlashMessage(lost);
  else flashRefusal(result, words ?? messageOf(result));
  return false;
}

/** For services that have done nothing when their answer is empty: `isDone(send(body).then(ifAnswered))`. */
export const ifAnswered = (result: ServiceResult) => (result.payload ? result : failure(200, null));
