import { useState } from 'react';

import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SideChoice } from '@/controls/SideChoice';
import { sameId } from '@/core/sameId';
import type { FormFields } from '@/core/useForm';
import type { List } from '@/core/useList';

import type { EmployeeSearchRecord, TravelRequestDetails } from '../types';
import { ownerFields, selfEntry } from './travelRequest';

interface OnBehalfProps {
  request: FormFields<TravelRequestDetails>;
  /** The user. */
  self: EmployeeSearchRecord;
  team: List<EmployeeSearchRecord>;
}

/** For whom the user asks. */
export function OnBehalf({ request: { form, change, value }, self, team }: OnBehalfProps) {
  const isForOther = !sameId(form.SubmittedFor, self.EmployeeId);
  /** The colleague with the travellers, while the user looks at a request of their own. */
  const [other, setOther] = useState<Partial<TravelRequestDetails>>({});
  const choose = (OnBehalf: 'S' | 'T') => {
    if (OnBehalf === form.OnBehalf) return;
    if (OnBehalf === 'T') return change({ OnBehalf, ...other });
    const own = { ...ownerFields(self), ListTravellers: [selfEntry(self)] };
    const fields = Object.keys(own) as (keyof typeof own)[];
    if (isForOther) setOther(Object.fromEntries(fields.map((field) => [field, form[field]])));
    change({ OnBehalf, ...own });
  };
  const picked = {
    EmployeeId: form.SubmittedFor,
    FullName: form.EmployeeName,
    EmploymentNumber: form.employmentNumber,
  };

  return (
    <>
      <SideChoice
        label="On Behalf"
        options={[
          ['S', 'Self'],
          ['T', 'Team Member'],
        ]}
        value={form.OnBehalf}
        onChange={choose}
      />
      {form.OnBehalf === 'T' && (
        <SearchSelectField
          label="Employee Search"
          options={team.rows.filter(({ EmployeeId }) => !sameId(EmployeeId, self.EmployeeId))}
          onPressEmpty={team.failure && team.reload}
          uniqueKey="EmployeeId"
          searchKey="FullName"
          valueExtractor={({ FullName, EmploymentNumber }) => `${FullName} (${EmploymentNumber})`}
          value={isForOther ? (picked as EmployeeSearchRecord) : null}
          onChange={(row) => row && change({ ...ownerFields(row), ListTravellers: [selfEntry(row)] })}
          fault={value('SubmittedFor').fault}
        />
      )}
    </>
  );
}
