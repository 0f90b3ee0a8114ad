import { answersFor, firstUnanswered, tickedOf, toggle } from './questions';
import type { TemplateQuestion } from './types';

const choices = ['Calm', 'Calm, also under pressure', 'Questions'];

test.each([
  ['', []],
  ['Questions,Calm', ['Questions', 'Calm']],
  ['Calm, also under pressure,Questions', ['Calm, also under pressure', 'Questions']],
  ['Old choice,Calm', ['Old choice', 'Calm']],
])('%s is ticked', (answer, ticked) => expect(tickedOf(answer, choices)).toEqual(ticked));

test('a choice with a comma is ticked and taken back', () => {
  const ticked = toggle('Questions', 'Calm, also under pressure', choices);
  expect(ticked).toBe('Questions,Calm, also under pressure');
  expect(toggle(ticked, 'Calm, also under pressure', choices)).toBe('Questions');
  expect(toggle('Calm', 'Calm', choices)).toBe('');
});

test('the first question is named that has no answer', () => {
  const question = (QuestionnaireId: number, IsMandatory: boolean, ControlType = 'Free Text') =>
    ({
      QuestionnaireId,
      QuestionnaireText: `Question ${QuestionnaireId}`,
      IsMandatory,
      ControlType,
    }) as TemplateQuestion;
  const withoutChoices = question(0, true, 'Option Button');
  const questions = [withoutChoices, question(1, false), question(2, true), question(3, true)];
  const answers = answersFor(questions, [
    { id: 1, answer: 'null' },
    { id: '2', answer: 'Danish' },
    { id: 3, answer: null },
  ]);
  expect(answers.map(({ answer }) => answer)).toEqual(['', '', 'Danish', '']);
  expect(firstUnanswered(answers)?.question).toBe('Question 3');
});
