import { accepted } from '@/core/accepted';
import { failure, inFull, statusOf } from '@/core/result';
import type { ServiceResult } from '@/core/types';
import type { Loading } from '@/core/useList';

const lost = 'No answer has come. Please look whether it is stored before you send it again.';

/**
 * The firm's answer once it has done what was asked. However that ends, the resignation is read again: what got lost on
 * the way back may be stored.
 */
export async function sent<Payload>(answer: Promise<ServiceResult<Payload>>, resignation: Loading) {
  return accepted(inFull(answer))
    .catch((refusal) => {
      throw statusOf(refusal) ? refusal : failure(0, { Message: lost });
    })
    .finally(resignation.reloadAfterChange);
}

/** For calls that say true when it is done. */
export async function stored(answer: Promise<ServiceResult<boolean>>, resignation: Loading) {
  const result = await sent(answer, resignation);
  if (result.payload !== true) throw result;
}
