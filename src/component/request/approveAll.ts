import { lookAgain } from '@/core/sending/lookAgain';
import { isAccepted, isLost, isUnanswered, wordsOf } from '@/core/sending/result';
import { doneAllTheSame } from '@/core/sending/useChange';
import type { ServiceResult } from '@/core/types';

/**
 * Approves requests one after another, whatever the answers, and resolves with what to tell the user in the end. `waiting`
 * gives those that still wait: where only the answer got lost, the request is approved.
 */
export async function approveAll<Id>(
  ids: readonly Id[],
  approve: (id: Id) => Promise<ServiceResult>,
  waiting: () => Promise<Id[]>,
) {
  const answers: ServiceResult[] = [];
  for (const id of ids) answers.push(await approve(id).catch((failure) => failure));

  const isUnknown = (answer: ServiceResult) => !isAccepted(answer) && isLost(answer);
  const left = answers.some(isUnknown) ? await lookAgain(waiting).catch(() => undefined) : undefined;
  const isDone = (answer: ServiceResult, i: number) =>
    isAccepted(answer) || (isUnknown(answer) && !!left && !left.includes(ids[i]));
  const failures = answers.filter((answer, i) => !isDone(answer, i));
  if (!failures.length) {
    const told = answers.findLast(isAccepted);
    return { words: told ? wordsOf(told, '') : doneAllTheSame, isDone: true };
  }
  const some = `${failures.length} of ${ids.length} requests`;
  const refusal = failures.find((failure) => left || !isUnanswered(failure));
  const words = refusal
    ? `${some} could not be approved. ${wordsOf(refusal)}`
    : `${some} got no answer, but may be approved. Please look in the list.`;
  return { words, isDone: false };
}
