import type { ComponentProps } from 'react';

import { SearchableDropdown } from '@/controls/dropdown/SearchableDropdown';

import { durations } from './formRules';

type Dropdown = ComponentProps<typeof SearchableDropdown<(typeof durations)[number]>>;

/** Whole days or halves. */
export const DurationField = (
  props: Omit<Dropdown, 'options' | 'searchKey' | 'rowKeyExtractor' | 'rowValueExtractor'>,
) => (
  <SearchableDropdown
    {...props}
    options={durations}
    searchKey="text"
    rowKeyExtractor={({ id }) => id}
    rowValueExtractor={({ text }) => text}
  />
);
