import { isAccepted } from './result';
import type { ServiceResult } from './types';

/**
 * The answer of the firm once it has done what it was asked to; a conflict rejects like any other refusal, so that
 * `useAction` tells why: `await accepted(cancelRequest(id))`.
 */
export async function accepted<Payload>(answer: Promise<ServiceResult<Payload>>) {
  const result = await answer;
  if (!isAccepted(result)) throw result;
  return result;
}
