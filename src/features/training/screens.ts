import { Routes, type ScreenTable } from '@/core/routes';

import type { AssignmentParams, Flag, TNIWindow, TrainingRecord } from './types';

export const screens: ScreenTable = {
  [Routes.Training]: () => (require('./TrainingScreen') as typeof import('./TrainingScreen')).TrainingScreen,
  [Routes.TrainingDetail]: () =>
    (require('./detail/TrainingDetailScreen') as typeof import('./detail/TrainingDetailScreen')).TrainingDetailScreen,
};

declare module '@/core/routes' {
  interface RouteParams {
    TRAINING_DETAIL: {
      training: Pick<TrainingRecord, 'TrainingId' | 'TrainingFullyCompleted'>;
      /** Whose list the manager comes from. */
      extra?: { teamMemberId?: number; teamMemberName?: string };
    };
    TRAINING_FEEDBACK: { trainingId: number; isFeedbackSubmitted: Flag; isTrainer: Flag };
    ASSIGNMENT_DETAILS: AssignmentParams;
    USER_ASSIGNMENT_LIST: AssignmentParams;
    EMPLOYEE_TNI: Pick<TNIWindow, 'TNIId' | 'Year' | 'Quarter'>;
  }
}
