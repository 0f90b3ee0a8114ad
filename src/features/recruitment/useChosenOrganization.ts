import { useOrganization } from '@/controls/useOrganization';
import { useStore } from '@/core/store';

import { getOrganizations } from './services';

/** Whose records are shown: the own organisation's, also while nobody knows the others, until another is picked. */
export function useChosenOrganization() {
  const own = useStore(({ userInfo }) => userInfo?.Employerid ?? '');
  const isGlobal = useStore(({ userInfo }) => userInfo?.IsGlobalAccess === 'Y');
  const { organizations, organization, pickOrganization } = useOrganization(isGlobal ? getOrganizations : null);
  return {
    isGlobal,
    employerId: organization?.Employerid ?? own,
    picker: { organizations, selected: organization, onSelectItem: pickOrganization },
  };
}
