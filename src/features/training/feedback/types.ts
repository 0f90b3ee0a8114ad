import type { FeedbackQuestion } from '@/controls/answers/types';

export interface TrainingFeedbackForm {
  /** Their answers name them by `FeedbackID`. */
  QuestionList?: (FeedbackQuestion & { FeedbackID: number; QuestionID?: number })[] | null;
}
