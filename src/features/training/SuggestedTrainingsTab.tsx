import { offeredTypes, wantedKinds } from './filter';
import { QuarterList } from './QuarterList';
import { GetSuggestedTrainingListData } from './services';
import { useTrainingFilter } from './useTrainingFilter';
import { useTrainings } from './useTrainings';

/** What the firm suggests to the user. */
export function SuggestedTrainingsTab() {
  const [filters, setFilters] = useTrainingFilter('suggestedTrainingFilters');
  const { trainingType, year, quarter } = filters;
  const trainings = useTrainings(() => GetSuggestedTrainingListData(...wantedKinds(filters), year, quarter), {
    of: [trainingType, year, quarter].join('/'),
  });
  return (
    <QuarterList
      trainings={trainings}
      filter={{ appliedFilters: filters, onFilter: setFilters, trainingTypes: offeredTypes }}
      emptyText="No records to display"
    />
  );
}
