export interface FeedbackQuestion {
  /** What the answers name. */
  SurveyQuestionID?: number;
  QuestionText: string;
  /** 2001 and 2004 take one option, 2002 several, 2003 a text, 2005 stars, 2006 a number. */
  AnswerTypeCD: number | string;
  Options: QuestionOption[];
}

export interface QuestionOption {
  /** Other questions may have options with the same id. */
  OptionID: number;
  OptionText: string;
  /** Its number for the service, which may list the last one first. */
  OptionSequence?: number;
  /** 1 in the answer that is saved. */
  EmpSelectedOption?: number | boolean | null;
  /** The text that is saved, with the first option of a question for a text. */
  EmpAnswerText?: string | null;
}

/** One answer as it is sent; each kind of question has its own fields. */
export interface AnswerEntry {
  feedbackId: number;
  optionId: number;
  optionText?: string;
  optionSeq?: number;
  answerTypeCd: number | string;
  totalOptions?: number;
  index?: number;
}

/** What all answer controls are given. */
export interface AnswerProps {
  data: FeedbackQuestion;
  /** Otherwise the saved answer is shown. */
  editable: boolean;
  /** The answers to all questions of the form so far. */
  answers: readonly AnswerEntry[];
}
