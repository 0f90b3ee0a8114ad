import type { PickedFile } from '@/controls/documents/attachments';
import type { Checks } from '@/core/useForm';

import type { HelpDeskCategory, SupportContact } from './types';

export const requestTypes = ['Request', 'Complaint', 'Suggestion'];

export interface HelpDeskForm {
  type: string;
  category: HelpDeskCategory | null;
  /** What the user calls it where no category fits. */
  other: string;
  details: string;
  document: PickedFile | null;
}

export const emptyRequest: HelpDeskForm = {
  type: requestTypes[0],
  category: null,
  other: '',
  details: '',
  document: null,
};

/** Whether the user says in own words what it is about: "Others", but "Mother care" too. */
export const isOther = (category: HelpDeskCategory | null) =>
  String(category?.CategoryName ?? '')
    .toLowerCase()
    .includes('other');

const noCategory = 'Select Category';

/** What the request is for, as HR reads it. */
export function requestedFor({ category, other }: HelpDeskForm) {
  const name = isOther(category) ? other : String(category?.CategoryName ?? '');
  return name === noCategory ? '' : name;
}

export const requestChecks = (form: HelpDeskForm): Checks<HelpDeskForm> => [
  [isOther(form.category) ? 'other' : 'category', !requestedFor(form), 'Please select Category'],
  ['details', !form.details, 'Please enter the Request details '],
];

/** The contacts of each unit. Units that are named by a number come first, in its order; the others as they are met. */
export function contactsByUnit(contacts: SupportContact[]) {
  const units = new Map<string, SupportContact[]>();
  for (const contact of contacts) {
    const unit = String(contact.BusinessUnitName ?? '');
    units.set(unit, [...(units.get(unit) ?? []), contact]);
  }
  const place = (unit: string) => (/^(0|[1-9]\d*)$/.test(unit) ? Number(unit) : Infinity);
  return [...units].sort(([one], [other]) => (place(one) === place(other) ? 0 : place(one) - place(other)));
}
