import { asksForMore } from '@/controls/dayRange';
import { formatDate } from '@/core/dates';
import type { Lookup } from '@/core/sending/known';
import { recordsIn } from '@/core/useList';

import { applied } from '../requestLookup';
import { daysClaimed, type CompOffClaim } from './claim';
import { getClaimsUnseen } from './services';
import type { CompOffRequestItem } from './types';

const rangeOf = ({ day }: CompOffClaim) => ({ from: day, to: day });

/** Finds a claim among the user's own, unless it was refused or taken back. */
export const claimLookup: Lookup<CompOffRequestItem, CompOffClaim, typeof applied> = {
  rows: async () => recordsIn((await getClaimsUnseen()).payload),
  id: ({ CompOffId }) => CompOffId,
  find: (added, sent) =>
    added.some(
      ({ WorkedOn, NoOfDays, Status }) =>
        formatDate(WorkedOn, 'YYYY-MM-DD', 'device') === sent.day &&
        Number(NoOfDays) === daysClaimed(sent) &&
        !/reject|pullback|cancel/i.test(Status ?? ''),
    ) && applied,
  again: (sent, now) => asksForMore([rangeOf(sent)], [rangeOf(now)]),
};
