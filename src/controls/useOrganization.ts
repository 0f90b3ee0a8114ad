import { useState } from 'react';

import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { useList, type Load } from '@/core/useList';

import type { OrganizationItem } from './OrganizationPicker';

/**
 * The organisation whose records a screen shows: the user's own until another one is picked. There is none until the
 * organisations have come, nor when the user's own is not among them.
 *
 *     const { organizations, organization, pickOrganization } = useOrganization(getOrganizations);
 *     <OrganizationPicker organizations={organizations} selected={organization} onSelectItem={pickOrganization} />
 */
export function useOrganization(load: Load<OrganizationItem[]>) {
  const own = useStore(({ userInfo }) => userInfo?.Employerid);
  const organizations = useList(load);
  const [picked, setPicked] = useState<OrganizationItem>();
  return {
    organizations,
    organization: picked ?? organizations.rows.find(({ Employerid }) => sameId(Employerid, own)),
    pickOrganization: setPicked,
    /** Back to the user's own. */
    resetOrganization: () => setPicked(undefined),
  };
}
