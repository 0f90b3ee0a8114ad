import { accepted } from '@/core/sending/accepted';
import type { ServiceResult } from '@/core/types';
import type { Loading } from '@/core/useList';

const lost = 'No answer has come. Please look whether it is stored before you send it again.';

/**
 * The firm's answer once it has done what was asked. However that ends, what the screen shows is read again: what got
 * lost on the way back may be stored.
 */
export const sent = <Payload>(answer: Promise<ServiceResult<Payload>>, shown: Loading) =>
  accepted(answer, lost).finally(shown.reloadAfterChange);
