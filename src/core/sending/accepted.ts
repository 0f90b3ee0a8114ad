import type { ServiceResult } from '../types';
import { failure, isAccepted, isUnanswered } from './result';

/**
 * The answer of the firm once it has done what it was asked to; a conflict rejects like any other refusal, so that
 * `useAction` tells why: `await accepted(cancelRequest(id))`. `lost` is told where no answer has come, so that it may be
 * done all the same.
 */
export async function accepted<Payload>(answer: Promise<ServiceResult<Payload>>, lost?: string) {
  const result = await answer.catch((refusal) => {
    throw lost && isUnanswered(refusal) ? failure(0, { Message: lost }) : refusal;
  });
  if (!isAccepted(result)) throw result;
  return result;
}
