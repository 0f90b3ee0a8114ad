import type { Id } from '@/core/types';

import type { RecruiterRow, RRSDetailRow } from './types';

/** Where the list is searched. */
export const searchBy = [
  'RRSNumber',
  'OrganizationUnit',
  'RRSTitle',
  'SkillName',
  'CreatedByName',
  'RRSCreationDate',
  'ResourceRequiredFrom',
  'RRSassignedToName',
  'RRSStatus',
  'ApprovedBy',
] as const satisfies readonly (keyof RRSDetailRow)[];

export type CardAction = 'Edit' | 'Copy' | 'Delete' | 'Close' | 'Cancel';

const withApprovers = ['Inprocess', 'Submitted', 'Approved'];

/** What can be done with a requisition: the first line that fits its status and the user's role, if one is named. */
const offers: [statuses: string[] | null, roles: string[] | null, actions: CardAction[]][] = [
  [withApprovers, null, ['Edit', 'Copy', 'Close']],
  [['Pending'], null, ['Edit', 'Copy', 'Delete', 'Cancel']],
  [['Cancelled', 'Closed', 'Rejected'], null, ['Copy']],
  [null, ['ADMINISTRATOR', 'Manager'], ['Edit', 'Copy', 'Delete', 'Cancel']],
  [null, ['Recruiter'], ['Edit', 'Copy']],
  [null, null, ['Edit', 'Copy', 'Delete', 'Close', 'Cancel']],
];

export const actionsFor = (status: string, role: string) =>
  offers.find(([statuses, roles]) => (statuses?.includes(status) ?? true) && (roles?.includes(role) ?? true))![2];

/** What approvers have seen is changed in another way than a draft. */
export const editMode = (status: string) => (withApprovers.includes(status) ? 'seu' : 'eu');

export const canBeAssigned = (status: string) => ['Inprocess', 'Approved'].includes(status);

export interface RecruiterOption {
  label: string;
  value: Id;
}

export const recruiterOptions = (recruiters: readonly RecruiterRow[]): RecruiterOption[] =>
  recruiters.map(({ RecruiterId, RecrutierName }) => ({ label: RecrutierName, value: RecruiterId }));

/** Those who look for people for this requisition already. */
export function recruitersOf({ Recruiters }: RRSDetailRow, options: readonly RecruiterOption[]) {
  const ids = String(Recruiters ?? '')
    .split(',')
    .map((id) => id.trim());
  return options.filter(({ value }) => ids.includes(String(value)));
}
