import { showFlashMessage } from '@/core/messages';
import { useSendOnce } from '@/core/sending/sendOnce';
import type { ServiceResult } from '@/core/types';

import { outcomeOf, type Outcome } from './outcome';
import { areSame, type PeriodRow } from './periodTasks';

/**
 * Saves a period, but never its new tasks twice. When the last save was stored although nobody heard of it, this resolves
 * with "stored", and the tasks are to be loaded again.
 */
export function useSafeSave(stored: PeriodRow[], load: () => Promise<PeriodRow[]>) {
  const sendOnce = useSendOnce('sending');
  return async (send: () => Promise<ServiceResult>): Promise<Outcome | 'stored'> => {
    if (await sendOnce.hasArrived(async () => !areSame(stored, await load()))) {
      showFlashMessage('Your last changes were saved after all. Please check the tasks.');
      return 'stored';
    }
    return outcomeOf(sendOnce(send));
  };
}
