import { recordChoice, recordOneOfSeveral, recordRating, recordText } from './answerSheet';
import type { AnswerEntry } from './types';

const entry = (feedbackId: number, optionId: number, rest: Partial<AnswerEntry> = {}): AnswerEntry => ({
  feedbackId,
  optionId,
  answerTypeCd: 2004,
  ...rest,
});
const text = (optionText: string) => entry(1, 7, { optionText });
const stars = (index: number) => entry(1, 10 + index, { index });
const other = entry(2, 1, { optionText: 'b' });

test.each([
  ['a changed choice moves to the end', recordChoice, [entry(1, 1), other, entry(1, 2)], [other, entry(1, 2)]],
  [
    'options of several questions may have the same id',
    recordOneOfSeveral,
    [entry(1, 1), other, entry(1, 2), entry(1, 2)],
    [entry(1, 1), other],
  ],
  ['a text stays in its place', recordText, [text('a'), other, text('ab ')], [text('ab '), other]],
  ['an empty text is no answer', recordText, [text(''), text('a'), other, text('')], [other]],
  ['a rating has one entry', recordRating, [stars(3), other, stars(1)], [stars(1), other]],
])('%s', (_, record, entries, expected) => {
  expect(entries.reduce<readonly AnswerEntry[]>(record, [])).toEqual(expected);
});
