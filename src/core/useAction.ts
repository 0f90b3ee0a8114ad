import { useRef, useState } from 'react';

import { log } from './log';
import { dropMessages, flashFailure } from './messages';

/**
 * A press that does nothing until the last one has ended: const [save, isSaving] = useAction(async () => …).
 * A failure that `run` does not handle itself is told to the user.
 */
export function useAction<Given extends unknown[]>(run: (...given: Given) => unknown) {
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const press = async (...given: Given) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    dropMessages();
    const start = async () => run(...given);
    await start().catch((failure) => {
      log('An action failed', failure);
      flashFailure(failure);
    });
    isRunning.current = false;
    setBusy(false);
  };

  return [press, isBusy] as const;
}
