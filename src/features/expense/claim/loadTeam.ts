import { isAllowedClaim } from '@/core/access';
import { store } from '@/core/store';
import { TNEClaims } from '@/core/tne/claims';

import { GetEmployeeDetails } from '../services';

/** Those for whom the user may claim. */
export function loadTeam() {
  const { tneClaims, userInfo } = store.getState();
  const role = Number(userInfo?.RoleId);
  const searchesAll = role === 1 || isAllowedClaim(tneClaims, TNEClaims.CNST_ALLOW_ALL_EMP_SEARCH);
  return searchesAll ? GetEmployeeDetails('A', -1, 0) : GetEmployeeDetails(role === 3 ? 'M' : 'E', -1);
}
