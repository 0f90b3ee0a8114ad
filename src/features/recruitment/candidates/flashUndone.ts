import { flashRefusal, showFlashMessage } from '@/core/messages';
import { statusOf } from '@/core/result';

const mayBeStored = 'No answer has come, but it may be stored. Please look in the list first.';

/** Tells why the firm has not done something; `words` stand in where it says nothing. Without an answer, it may have. */
export function flashUndone(refusal: unknown, words: string, lost = mayBeStored) {
  if (statusOf(refusal)) flashRefusal(refusal, words);
  else showFlashMessage(lost);
}
