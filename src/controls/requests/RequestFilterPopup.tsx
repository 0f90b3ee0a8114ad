import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { FilterPopup } from '@/component/overlay/FilterPopup';
import { FieldRow } from '@/component/screen/FieldRow';
import { showAlert } from '@/core/messages';

import { AnchoredDropdown } from '../dropdown/AnchoredDropdown';
import { DateField } from '../DateField';
import { noCriteria, type RequestCriteria } from './requestFilter';

const statuses = ['Submitted', 'In-Process', 'Completed', 'Rejected'];

interface RequestFilterPopupProps {
  /** The criteria in force. */
  criteria: RequestCriteria;
  /** Told the criteria when they are to be applied; `noCriteria` after a reset. */
  onFilter: (criteria: RequestCriteria) => void;
}

/** The funnel beside a list of requests, which narrows it down by days, employee and status. */
export function RequestFilterPopup({ criteria, onFilter }: RequestFilterPopupProps) {
  const [form, setForm] = useState(criteria);
  const change = (part: Partial<RequestCriteria>) => setForm((last) => ({ ...last, ...part }));

  const filter = () => {
    if (form.from && form.to && form.from > form.to) {
      showAlert('Start date should be less than End date', '', 'OK');
      return false;
    }
    onFilter(form);
  };
  const reset = () => {
    setForm(noCriteria);
    onFilter(noCriteria);
  };

  return (
    <FilterPopup isOn={Object.values(criteria).some(Boolean)} onFilter={filter} onReset={reset}>
      <FieldRow>
        <DateField label="Start Date" value={form.from} onChange={(from) => change({ from })} />
        <DateField label="End Date" value={form.to} onChange={(to) => change({ to })} />
      </FieldRow>
      <Field
        label="Filter by Employee Name"
        value={form.name}
        onChangeText={(name) => change({ name })}
        autoCorrect={false}
        clearButtonMode="unless-editing"
      />
      <AnchoredDropdown
        defaultText="Filter by Status"
        options={statuses}
        selected={form.status}
        onSelectItem={(status) => change({ status })}
        rowKeyExtractor={(status) => status}
        rowValueExtractor={(status) => status}
      />
    </FilterPopup>
  );
}
