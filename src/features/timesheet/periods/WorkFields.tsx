import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SelectAllDropdown } from '@/controls/dropdown/SelectAllDropdown';
import { sameId } from '@/core/sameId';
import type { List } from '@/core/useList';

import type { EmployerRow, TimesheetLookup } from '../types';

interface Work {
  employer?: EmployerRow;
  clients: TimesheetLookup[];
  projects: TimesheetLookup[];
}

interface WorkFieldsProps {
  value: Work;
  /** Told only what was chosen. */
  onChange: (chosen: Partial<Work>) => void;
  employers: List<EmployerRow>;
  clients: List<TimesheetLookup>;
  projects: List<TimesheetLookup>;
}

/** In the filter of review periods: for whom the work was done. */
export function WorkFields({ value, onChange, employers, clients, projects }: WorkFieldsProps) {
  const lookups = { rowKeyExtractor: lookupId, rowValueExtractor: lookupName };
  return (
    <>
      <AnchoredDropdown
        defaultText="Select Organization"
        options={employers.rows}
        onPressEmpty={employers.failure && employers.reload}
        selected={value.employer}
        onSelectItem={(employer) => {
          if (!sameId(employer.Employerid, value.employer?.Employerid)) onChange({ employer }); // else the others stay
        }}
        rowKeyExtractor={({ Employerid }) => Employerid}
        rowValueExtractor={({ EmployerName }) => EmployerName}
      />
      <SelectAllDropdown
        {...lookups}
        defaultText="Select Client(s)"
        options={clients.rows}
        selectedItems={value.clients}
        onSelectItem={(some) => onChange({ clients: some })}
      />
      <SelectAllDropdown
        {...lookups}
        defaultText="Select Project"
        options={projects.rows}
        selectedItems={value.projects}
        onSelectItem={(some) => onChange({ projects: some })}
      />
    </>
  );
}

const lookupId = ({ LookupId }: TimesheetLookup) => LookupId;
const lookupName = ({ LookupName }: TimesheetLookup) => LookupName;
