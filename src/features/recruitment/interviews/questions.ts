import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { isMissing } from '../isMissing';
import type { TemplateQuestion } from './types';

/** The answer to one question of a template. */
export interface TemplateAnswerEntry {
  QuestionnaireId: Id;
  question: string;
  /** Several choices have a "," between them. */
  answer: string;
  isMandatory: boolean;
}

/** An answer for each question: what is stored, else none. */
export const answersFor = (
  questions: readonly TemplateQuestion[],
  stored: readonly { id: Id; answer: string | null }[],
): TemplateAnswerEntry[] =>
  questions.map(({ QuestionnaireId, QuestionnaireText, IsMandatory, ...question }) => {
    const answer = stored.find(({ id }) => sameId(id, QuestionnaireId))?.answer;
    return {
      QuestionnaireId,
      question: QuestionnaireText,
      answer: isMissing(answer) ? '' : String(answer),
      isMandatory: !!IsMandatory && !lacksChoices(question),
    };
  });

export const choicesOf = ({ NoOfChoicestext }: Pick<TemplateQuestion, 'NoOfChoicestext'>) =>
  isMissing(NoOfChoicestext) ? [] : String(NoOfChoicestext).split('~');

/** Nobody could answer such a question, and so never hand in the feedback. */
const lacksChoices = (question: Pick<TemplateQuestion, 'ControlType' | 'NoOfChoicestext'>) =>
  /^(option button|check box)$/i.test(question.ControlType) && !choicesOf(question).length;

/**
 * What is ticked, in the order of ticking. A choice may hold a comma itself, so the known ones are looked for first; what
 * is none of them, such as a choice that the firm has changed since, stays as it is.
 */
export function tickedOf(answer: string, choices: readonly string[]): string[] {
  if (!answer) return [];
  const known = choices
    .filter((choice) => choice && (answer === choice || answer.startsWith(`${choice},`)))
    .sort((a, b) => b.length - a.length);
  const first = known[0] ?? answer.split(',', 1)[0];
  return [first, ...tickedOf(answer.slice(first.length + 1), choices)];
}

/** The answer after a press on one of the choices. */
export function toggle(answer: string, choice: string, choices: readonly string[]) {
  const ticked = tickedOf(answer, choices);
  return (ticked.includes(choice) ? ticked.filter((one) => one !== choice) : [...ticked, choice]).join(',');
}

/** The first question that has to be answered and is not. */
export const firstUnanswered = (answers: readonly TemplateAnswerEntry[]) =>
  answers.find(({ isMandatory, answer }) => isMandatory && isMissing(answer));
