import type { ReactNode } from 'react';

import type { TrainingRecord } from './types';

/** What people do with their own trainings, from the buttons of a card. */
export interface TrainingActions {
  /** Opens the player. */
  play: (training: TrainingRecord) => void;
  /** Opens the test: `CNST_PRE_ASSESSMENT_TYPE` or `CNST_POST_ASSESSMENT_TYPE`. */
  assess: (training: TrainingRecord, type: number) => void;
  /** Opens the form for missed sessions. */
  explain: (training: TrainingRecord) => void;
}

/** `const [actions, popups] = useTrainingActions()`, with `{popups}` below the list. */
export function useTrainingActions(): [TrainingActions, ReactNode] {
  return [{ play: () => {}, assess: () => {}, explain: () => {} }, null];
}
