import { inFull } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import type { Loading } from '@/core/useList';

import { sent } from '../sending';

/** For calls that say true when it is done. */
export async function stored(answer: Promise<ServiceResult<boolean>>, resignation: Loading) {
  const result = await sent(inFull(answer), resignation);
  if (result.payload !== true) throw result;
}
