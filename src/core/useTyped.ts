import type { SetStateAction } from 'react';

import { useKept } from './useKept';
import { useLeaveQuestion } from './useLeaveQuestion';

/** Whether there is nothing in it that somebody would miss. */
const isBlank = (value: unknown): boolean => {
  if (typeof value === 'string') return !value.trim();
  return typeof value === 'object' ? Object.values(value ?? {}).every(isBlank) : !value;
};

/**
 * `useState` for what a person types or picks, where there is no `useForm`: it outlives the end of a session, and asks
 * before the screen is left with it. Once it is sent it has to be emptied before the screen goes; where it still shows,
 * the third thing that is given lets the screen go. Nobody is asked either once it `canBeSent` no more, as when somebody
 * else has decided.
 */
export function useTyped<T>(name: string | null, first: T, canBeSent = true) {
  const [typed, setTyped] = useKept(name, first, canBeSent && undefined);
  const leaveFreely = useLeaveQuestion(canBeSent && typed !== first && !isBlank(typed), typed);
  const change = (next: SetStateAction<T>) => {
    if (next === first || isBlank(next)) leaveFreely();
    setTyped(next);
  };
  return [typed, change, leaveFreely] as const;
}
