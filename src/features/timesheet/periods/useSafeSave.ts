import { useState } from 'react';

import { showFlashMessage } from '@/core/messages';
import type { ServiceResult } from '@/core/types';

import { outcomeOf, type Outcome } from './outcome';
import { areSame, type PeriodRow } from './periodTasks';

/**
 * Saves a period. After a save without an answer it looks first what the firm has: a second one would double the hours.
 * Then it resolves with "stored", and the tasks are to be loaded again.
 */
export function useSafeSave(stored: PeriodRow[], load: () => Promise<PeriodRow[]>) {
  const [isUnsure, setUnsure] = useState(false);
  return async (send: () => Promise<ServiceResult>): Promise<Outcome | 'stored'> => {
    if (isUnsure && !areSame(stored, await load())) {
      setUnsure(false);
      showFlashMessage('Your last changes were saved after all. Please check the tasks.');
      return 'stored';
    }
    const outcome = await outcomeOf(send());
    setUnsure(outcome === 'unsure');
    return outcome;
  };
}
