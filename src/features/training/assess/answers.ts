import { sameId } from '@/core/sameId';

import type { QuestionOption } from '../types';

/** An option that the user has chosen, by the ids of both. */
export interface Choice {
  question: number;
  option: number;
}

const oneOption = 2001;
export const takesOne = (question: { AnswerTypeCD: number | string }) => sameId(question.AnswerTypeCD, oneOption);

/** In the order in which they were chosen. Where a question takes several options, a second press takes one back. */
export function choose(choices: Choice[], choice: Choice, isOnlyOne: boolean): Choice[] {
  const { question, option } = choice;
  const others = choices.filter((one) => one.question !== question || (!isOnlyOne && one.option !== option));
  return isOnlyOne || others.length === choices.length ? [...others, choice] : others;
}

/** What the firm has of an earlier attempt shows until the question is answered anew. */
export function isChosen(choices: Choice[], question: number, { OptionID, EmpSelectedOption }: QuestionOption) {
  const own = choices.filter((one) => one.question === question);
  return own.length ? own.some(({ option }) => option === OptionID) : Number(EmpSelectedOption) === 1;
}
