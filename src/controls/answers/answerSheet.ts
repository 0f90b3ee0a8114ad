import type { AnswerEntry, FeedbackQuestion, QuestionOption } from './types';

/** The answers of a form in the order in which they are sent. */
type Sheet = readonly AnswerEntry[];

const isSameQuestion = (a: AnswerEntry, b: AnswerEntry) => a.feedbackId === b.feedbackId;
const isSameOption = (a: AnswerEntry, b: AnswerEntry) => isSameQuestion(a, b) && a.optionId === b.optionId;

const withoutQuestion = (sheet: Sheet, entry: AnswerEntry) => sheet.filter((other) => !isSameQuestion(other, entry));

/** Changes the answer in its place, or adds it. */
const changed = (sheet: Sheet, entry: AnswerEntry, change: Partial<AnswerEntry>): Sheet =>
  sheet.some((other) => isSameQuestion(other, entry))
    ? sheet.map((other) => (isSameQuestion(other, entry) ? { ...other, ...change } : other))
    : [...sheet, entry];

// Each gives the sheet with one more answer recorded.

/** A changed choice moves to the end. */
export const recordChoice = (sheet: Sheet, entry: AnswerEntry): Sheet => [...withoutQuestion(sheet, entry), entry];

/** A choice that was made before is taken back. */
export const recordOneOfSeveral = (sheet: Sheet, entry: AnswerEntry): Sheet =>
  sheet.some((other) => isSameOption(other, entry))
    ? sheet.filter((other) => !isSameOption(other, entry))
    : [...sheet, entry];

/** An empty text is no answer. */
export const recordText = (sheet: Sheet, entry: AnswerEntry): Sheet =>
  entry.optionText ? changed(sheet, entry, { optionText: entry.optionText }) : withoutQuestion(sheet, entry);

export const recordRating = (sheet: Sheet, entry: AnswerEntry): Sheet =>
  changed(sheet, entry, { optionId: entry.optionId, index: entry.index });

export const isAnswered = (sheet: Sheet, question: FeedbackQuestion) =>
  sheet.some(({ feedbackId }) => feedbackId === question.SurveyQuestionID);

export const isPicked = (sheet: Sheet, question: FeedbackQuestion, option: QuestionOption) =>
  sheet.some(({ feedbackId, optionId }) => feedbackId === question.SurveyQuestionID && optionId === option.OptionID);

export const isSaved = ({ EmpSelectedOption }: QuestionOption) => Number(EmpSelectedOption) === 1;
