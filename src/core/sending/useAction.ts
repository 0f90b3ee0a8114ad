import { useRef, useState } from 'react';

import { noteChange } from '../drafts';
import { log } from '../log';
import { flashFailure, whileActing } from '../messages';
import type { ServiceResult } from '../types';
import { isAccepted } from './result';

/**
 * A press that does nothing until the last one has ended: const [save, isSaving] = useAction(async () => …).
 * A failure that `run` does not handle itself is told to the user, and so is a conflict that it returns.
 */
export function useAction<Given extends unknown[]>(run: (...given: Given) => unknown) {
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const press = async (...given: Given) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    const start = async () => {
      const answer = (await run(...given)) as Partial<ServiceResult> | undefined;
      if (answer?.type === 'SUCCESS' && !isAccepted(answer)) throw answer;
    };
    await whileActing(start).catch((failure) => {
      log('An action failed', failure);
      flashFailure(failure);
    });
    isRunning.current = false;
    noteChange(); // of what is remembered of it
    setBusy(false);
  };

  return [press, isBusy] as const;
}
