import { useState } from 'react';

import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SideChoice } from '@/controls/SideChoice';
import { sameId } from '@/core/sameId';
import type { FormFields } from '@/core/useForm';
import type { List } from '@/core/useList';

import type { EmployeeSearchRecord, TravelRequestDetails } from '../types';
import { mayRemoveCompanions } from './companions';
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
  /** Owner and travellers of the other choice, for those who come back to it. */
  const [other, setOther] = useState<Partial<TravelRequestDetails>>();
  const [own, setOwn] = useState<Partial<TravelRequestDetails>>();
  const choose = (OnBehalf: 'S' | 'T') => {
    if (OnBehalf === form.OnBehalf) return;
    const first = { ...ownerFields(self), ListTravellers: [selfEntry(self)] };
    const fields = Object.keys(first) as (keyof typeof first)[];
    const now = Object.fromEntries(fields.map((field) => [field, form[field]]));
    if (isForOther) setOther(now);
    else setOwn(now);
    change({ OnBehalf, ...(OnBehalf === 'T' ? other : isForOther && (own ?? first)) });
  };
  const pick = async (row: EmployeeSearchRecord | null) => {
    if (!row || sameId(row.EmployeeId, form.SubmittedFor) || !(await mayRemoveCompanions(form))) return;
    change({ ...ownerFields(row), ListTravellers: [selfEntry(row)] });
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
          onChange={pick}
          fault={value('SubmittedFor').fault}
        />
      )}
    </>
  );
}
