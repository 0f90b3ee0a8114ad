import { useState } from 'react';

import { FilterPopup } from '@/component/overlay/FilterPopup';
import { SelectAllDropdown } from '@/controls/dropdown/SelectAllDropdown';
import { getBuLabel } from '@/core/access';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

import {
  branchOf,
  chosenIn,
  idsOf,
  isNarrowed,
  ownTypes,
  quarters,
  summaryOf,
  unitsIn,
  yearsAround,
  type AppliedTrainingFilters,
  type Choice,
} from './filter';
import { GetOrganisationHierarchy } from './services';

interface TrainingFilterPopupProps {
  appliedFilters: AppliedTrainingFilters;
  /** Told what is wanted now. It names no year when that is all of the present one: then it follows the calendar. */
  onFilter: (filters: Partial<AppliedTrainingFilters>) => void;
  trainingTypes?: Choice[];
  showBusinessUnit?: boolean;
}

/** The violet funnel above a list of trainings, and its filter. */
export function TrainingFilterPopup(props: TrainingFilterPopupProps) {
  const { appliedFilters, onFilter, trainingTypes = ownTypes, showBusinessUnit } = props;
  const thisYear = useToday().slice(0, 4);
  const buLabel = useStore(getBuLabel);
  const units = useList(showBusinessUnit ? loadUnits : null, { isQuiet: true });

  const [form, setForm] = useState(appliedFilters);
  const [isMarked, setMarked] = useState(isNarrowed(appliedFilters, thisYear));
  const [held, setHeld] = useState(appliedFilters);
  if (!isSame(appliedFilters, held)) {
    setHeld(appliedFilters);
    setForm(appliedFilters);
    setMarked(isNarrowed(appliedFilters, thisYear));
  }

  const reset = () => {
    setForm({ trainingType: '', quarter: idsOf(quarters), year: thisYear, businessUnit: '' });
    setMarked(false);
    onFilter({ trainingType: '', quarter: idsOf(quarters), businessUnit: '' });
  };
  const filter = () => {
    setMarked(true);
    const { year, ...rest } = form;
    onFilter(year === thisYear && form.quarter === idsOf(quarters) ? rest : form);
  };

  const choice = <Row extends Choice>(field: keyof AppliedTrainingFilters, heading: string, options: Row[]) => ({
    defaultText: heading,
    options,
    selectedItems: chosenIn(options, form[field]),
    onSelectItem: (rows: Row[]) => setForm((last) => ({ ...last, [field]: idsOf(chosenIn(options, idsOf(rows))) })),
    summaryOf: (chosen: Row[]) => summaryOf(heading, chosen, options.length),
    rowKeyExtractor: ({ LookupId }: Row) => LookupId,
    rowValueExtractor: ({ LookupText }: Row) => LookupText,
  });

  return (
    <FilterPopup floating isOn={isMarked} onReset={reset} onFilter={filter}>
      {showBusinessUnit && (
        <SelectAllDropdown
          {...choice('businessUnit', buLabel, units.rows)}
          canSearch
          levelOf={({ level }) => level}
          branchOf={(unit) => branchOf(units.rows, unit)}
        />
      )}
      <SelectAllDropdown {...choice('trainingType', 'Type', trainingTypes)} />
      <SelectAllDropdown {...choice('year', 'Year', yearsAround(Number(thisYear)))} />
      <SelectAllDropdown {...choice('quarter', 'Quarter', quarters)} />
    </FilterPopup>
  );
}

const loadUnits = async () => unitsIn((await GetOrganisationHierarchy()).payload);

const isSame = (filters: AppliedTrainingFilters, others: AppliedTrainingFilters) =>
  (['trainingType', 'quarter', 'year', 'businessUnit'] as const).every((field) => filters[field] === others[field]);
