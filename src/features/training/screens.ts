import { Routes, type ScreenTable } from '@/core/routes';

import type { AssignmentParams } from './assignments/types';
import type { DiscussionRecord } from './forum/types';
import type { TNIWindow } from './needs/types';
import type { Flag, TrainingRecord } from './types';

export const screens = {
  [Routes.Training]: () => (require('./TrainingScreen') as typeof import('./TrainingScreen')).TrainingScreen,
  [Routes.TrainingDetail]: () =>
    (require('./detail/TrainingDetailScreen') as typeof import('./detail/TrainingDetailScreen')).TrainingDetailScreen,
  [Routes.RequestTeamTraining]: () =>
    (require('./places/RequestTeamTrainingScreen') as typeof import('./places/RequestTeamTrainingScreen'))
      .RequestTeamTrainingScreen,
  [Routes.AssignmentDetails]: () =>
    (require('./assignments/AssignmentDetails') as typeof import('./assignments/AssignmentDetails')).AssignmentDetails,
  [Routes.UserAssignmentList]: () =>
    (require('./assignments/UserAssignmentListScreen') as typeof import('./assignments/UserAssignmentListScreen'))
      .UserAssignmentListScreen,
  [Routes.TrainingFeedback]: () =>
    (require('./feedback/TrainingFeedback') as typeof import('./feedback/TrainingFeedback')).TrainingFeedback,
  [Routes.DiscussionForum]: () =>
    (require('./forum/DiscussionForumScreen') as typeof import('./forum/DiscussionForumScreen')).DiscussionForumScreen,
  [Routes.CreateDiscussion]: () =>
    (require('./forum/CreateDiscussionScreen') as typeof import('./forum/CreateDiscussionScreen'))
      .CreateDiscussionScreen,
  [Routes.ViewDiscussion]: () =>
    (require('./forum/ViewDiscussionScreen') as typeof import('./forum/ViewDiscussionScreen')).ViewDiscussionScreen,
  [Routes.EmployeeTNI]: () =>
    (require('./needs/EmployeeTNIScreen') as typeof import('./needs/EmployeeTNIScreen')).EmployeeTNIScreen,
  [Routes.RequestTraining]: () =>
    (require('./request/RequestTrainingScreen') as typeof import('./request/RequestTrainingScreen'))
      .RequestTrainingScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    TRAINING_DETAIL: {
      training: Pick<TrainingRecord, 'TrainingId' | 'TrainingFullyCompleted'>;
      /** Whose list the manager comes from. */
      extra?: { teamMemberId?: number; teamMemberName?: string };
    };
    TRAINING_FEEDBACK: { trainingId: number; isFeedbackSubmitted?: Flag; isTrainer?: Flag };
    ASSIGNMENT_DETAILS: AssignmentParams;
    USER_ASSIGNMENT_LIST: AssignmentParams;
    /** `discussionData` is empty for a new one. */
    CREATE_DISCUSSION: { createMode: 'create' | 'edit'; discussionData: Partial<DiscussionRecord> };
    VIEW_DISCUSSION: { discussionData: DiscussionRecord };
    EMPLOYEE_TNI: Pick<TNIWindow, 'TNIId' | 'Year' | 'Quarter'> | undefined;
  }
}
