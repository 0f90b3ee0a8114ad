import { useRef } from 'react';

import { showFlashMessage } from '../messages';
import type { ServiceResult } from '../types';
import type { Changed } from '../useList';
import { accepted } from './accepted';
import { mayBeStored } from './known';
import { lookAgain } from './lookAgain';
import { failure, isFromFirm, isLost, isUnanswered, messageOf, notSent, statusOf, wasNotSent } from './result';

type Sent<Payload> = Promise<ServiceResult<Payload>>;

interface Change<Now, Payload> {
  /** Said once it is done, maybe in the words of the answer. */
  done?: string | ((answer: ServiceResult<Payload>) => string);
  /** Said when the firm refuses it without words of its own. */
  failed?: string;
  /** Whether what is there now tells that it is done all the same, when only the answer got lost. */
  isDone?: (now: Now) => boolean;
  /** False where nothing has to be shown again once it is done, as when the screen closes. */
  reloads?: boolean;
  /** More follows, and the next press does it again. */
  isStep?: boolean;
}

export const doneAllTheSame = 'No answer has come, but it is done.';

/**
 * Does something to what a screen shows, as a decision, a withdrawal or a deletion:
 *
 *     const change = useChange(request);
 *     await change(acknowledge(id), { done: 'Request acknowledged.', isDone: (now) => !!now?.IsAcknowledged });
 *
 * What must not be done twice is given as a function: after a lost answer, the next press looks first.
 *
 * It says what has come of it, and shows how it stands now: somebody else may have been quicker. After a lost answer it looks
 * at once, since what is done may be offered no more. What isn't done rejects, in the words that `useAction` tells.
 *
 * What the firm says itself is told, whatever its status: a colleague may have settled it the other way.
 */
export function useChange<Now>({ reloadAfterChange, peek }: Changed<Now>) {
  /** Whether an answer got lost, and nobody could look what has become of it. */
  const isUnsure = useRef(false);
  return async <Payload>(sent: Sent<Payload> | (() => Sent<Payload>), change: Change<Now, Payload> = {}) => {
    const { done = '', failed, isDone, isStep, reloads = !isStep } = change;
    /** Whether it is done all the same; nothing when nobody can tell soon. */
    const look = () => lookAgain(async () => isDone!(await peek()));
    const send = async () => {
      if (typeof sent !== 'function') return accepted(sent);
      if (isUnsure.current && isDone) {
        const isThere = await look();
        if (isThere) return undefined;
        if (isThere === undefined) throw notSent(mayBeStored);
      }
      isUnsure.current = false;
      return accepted(sent());
    };
    try {
      const answer = await send().catch(async (refusal) => {
        const isThere = isLost(refusal) && isDone && (await look().catch(() => undefined));
        if (isThere) return undefined;
        if (!wasNotSent(refusal)) isUnsure.current = isThere === undefined;
        const isTold = isStep || isThere !== undefined;
        throw isUnanswered(refusal) && !isTold ? failure(0, { Message: mayBeStored }) : refusal;
      });
      showFlashMessage(typeof done === 'string' ? done : answer ? done(answer) : doneAllTheSame);
      if (reloads) reloadAfterChange();
      return answer;
    } catch (refusal) {
      reloadAfterChange();
      if (!failed || wasNotSent(refusal)) throw refusal;
      throw failure(statusOf(refusal), { Message: isFromFirm(refusal) ? messageOf(refusal, failed) : failed });
    }
  };
}
