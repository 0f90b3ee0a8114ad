import { formatDate } from '@/core/dates';
import type { Lookup } from '@/core/sending/known';
import { recordsIn } from '@/core/useList';

import { daysClaimed, type CompOffClaim } from './claim';
import { getClaimsUnseen } from './services';
import type { CompOffRequestItem } from './types';

/** Finds a claim among the user's own, unless it was refused or taken back. */
export const claimLookup = (claim: CompOffClaim): Lookup<CompOffRequestItem, void, boolean> => ({
  rows: async () => recordsIn((await getClaimsUnseen()).payload),
  id: ({ CompOffId }) => CompOffId,
  find: (added) =>
    added.some(
      ({ WorkedOn, NoOfDays, Status }) =>
        formatDate(WorkedOn, 'YYYY-MM-DD', 'device') === claim.day &&
        Number(NoOfDays) === daysClaimed(claim) &&
        !/reject|pullback|cancel/i.test(Status ?? ''),
    ),
});
