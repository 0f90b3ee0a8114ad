import { findRows } from '@/core/text/findRows';

import type { TrainingRecord } from './types';

export interface TrainingQuarterGroup {
  Quarter: TrainingRecord['Quarter'];
  /** Of the first training in it. */
  Year: TrainingRecord['Year'];
  ArrTraining: TrainingRecord[];
}

/** The trainings whose name contains the text, by quarters, which stand in the order in which they come up. */
export function groupsOf(trainings: readonly TrainingRecord[], text = '') {
  const groups = new Map<number, TrainingQuarterGroup>();
  for (const training of findRows(trainings, ['TrainingName'], text)) {
    const { Quarter, Year } = training;
    const quarter = parseInt(String(Quarter), 10);
    const group = groups.get(quarter) ?? { Quarter, Year, ArrTraining: [] };
    groups.set(quarter, group);
    group.ArrTraining.push(training);
  }
  return [...groups.values()];
}
