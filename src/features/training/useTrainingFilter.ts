import {
  store,
  updateAllTrainingFilters,
  updateMyTrainingFilters,
  updateSuggestedTrainingFilters,
  updateTeamTrainingFilters,
  useStore,
} from '@/core/store';
import { useToday } from '@/core/useToday';

import type { AppliedTrainingFilters } from './filter';

const updates = {
  myTrainingFilters: updateMyTrainingFilters,
  suggestedTrainingFilters: updateSuggestedTrainingFilters,
  teamTrainingFilters: updateTeamTrainingFilters,
  allTrainingFilters: updateAllTrainingFilters,
};

/**
 * The filter of a list, which lasts until the next start of the app and beyond. Without a year of its own it follows the
 * calendar.
 */
export function useTrainingFilter(list: keyof typeof updates) {
  const { TrainingType, Quarter, Year, BusinessUnit } = useStore((state) => state[list]);
  const year = useToday().slice(0, 4);
  const filters: AppliedTrainingFilters = {
    trainingType: TrainingType,
    quarter: Quarter,
    year: Year ?? year,
    businessUnit: BusinessUnit,
  };
  const filter = (wanted: Partial<AppliedTrainingFilters>) => void store.dispatch(updates[list](wanted));
  return [filters, filter] as const;
}
