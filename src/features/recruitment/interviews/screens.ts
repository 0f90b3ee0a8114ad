import { Routes, type ScreenTable } from '@/core/routes';

export const interviewScreens = {
  [Routes.InterviewDashboard]: () =>
    (require('./InterviewDashboardScreen') as typeof import('./InterviewDashboardScreen')).InterviewDashboardScreen,
  [Routes.RecruiterInterviewDashboard]: () =>
    (require('./RecruiterInterviewDashboardScreen') as typeof import('./RecruiterInterviewDashboardScreen'))
      .RecruiterInterviewDashboardScreen,
  [Routes.TechnicalInterviewFeedback]: () =>
    (require('./InterviewFeedback') as typeof import('./InterviewFeedback')).InterviewFeedback,
  [Routes.HRInterviewFeedback]: () =>
    (require('./hr/HRInterviewFeedbackScreen') as typeof import('./hr/HRInterviewFeedbackScreen'))
      .HRInterviewFeedbackScreen,
  [Routes.ViewFeedback]: () =>
    (require('./comparison/ViewFeedbackScreen') as typeof import('./comparison/ViewFeedbackScreen')).ViewFeedbackScreen,
} satisfies ScreenTable;
