import { useTyped } from '@/core/useTyped';

import { recordChoice, recordOneOfSeveral, recordRating, recordText } from './answerSheet';
import type { AnswerEntry } from './types';

const noAnswers: readonly AnswerEntry[] = [];

/**
 * The answers of a form, in the order in which they are sent, with what records each kind of them. Nobody is asked about
 * them once they can't be sent any more.
 */
export function useAnswerSheet(canBeSent: boolean) {
  const [userSelectedOptions, setSheet, leaveFreely] = useTyped('answers', noAnswers, canBeSent);
  const by = (rule: typeof recordChoice) => (entry: AnswerEntry) => setSheet((sheet) => rule(sheet, entry));
  return {
    userSelectedOptions,
    /** Once they are sent. */
    leaveFreely,
    handleSingleOptionSelected: by(recordChoice),
    handleMultipleOptionSelected: by(recordOneOfSeveral),
    handleDescriptiveOption: by(recordText),
    handleStarRatingSelection: by(recordRating),
    handleRangeRatingSelection: by(recordRating),
  };
}
