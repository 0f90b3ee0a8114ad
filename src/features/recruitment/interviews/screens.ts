import { Routes, type ScreenTable } from '@/core/routes';

export const interviewScreens: ScreenTable = {
  [Routes.TechnicalInterviewFeedback]: () =>
    (require('./InterviewFeedback') as typeof import('./InterviewFeedback')).InterviewFeedback,
};
