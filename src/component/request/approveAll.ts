import { isAccepted, isUnanswered, wordsOf } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';

/** For a decision on one request. */
export const noAnswer = 'No answer has come, but your decision may be stored. Please look in the list.';

/** Approves requests one after another, whatever the answers, and resolves with what to tell the user in the end. */
export async function approveAll<Id>(ids: readonly Id[], approve: (id: Id) => Promise<ServiceResult>) {
  const answers: ServiceResult[] = [];
  for (const id of ids) answers.push(await approve(id).catch((failure) => failure));

  const failures = answers.filter((answer) => !isAccepted(answer));
  if (!failures.length) return { words: wordsOf(answers.at(-1), ''), isDone: true };
  const some = `${failures.length} of ${ids.length} requests`;
  const refusal = failures.find((failure) => !isUnanswered(failure));
  const words = refusal
    ? `${some} could not be approved. ${wordsOf(refusal)}`
    : `${some} got no answer, but may be approved. Please look in the list.`;
  return { words, isDone: false };
}
