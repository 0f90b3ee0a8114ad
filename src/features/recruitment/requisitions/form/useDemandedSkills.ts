import { useEffect, useEffectEvent, useTransition } from 'react';

import { log } from '@/core/log';
import { whileBusy } from '@/core/messages';
import type { FormFields } from '@/core/useForm';
import { recordsIn } from '@/core/useList';

import { GetMandatorySkills } from '../services';
import { demandedSkills, withDemanded } from '../skillRows';
import type { Start } from './load';
import type { Requisition } from './requisition';

/**
 * To be told the position title that was picked: puts the skills that it demands in the place of those of the last one.
 * Does so by itself after a session that has ended before they came. Also tells whether they are still awaited, and how
 * to ask once more for those that have not come: that resolves with what they change in the form, if anything.
 */
export function useDemandedSkills(
  { form, change }: FormFields<Requisition>,
  given: Requisition,
  { lists, skillLists }: Start,
) {
  const [isAwaited, startTransition] = useTransition();
  const load = async (title: string) => {
    const role = lists.roles.find(({ Title }) => Title === title);
    if (!role) return { title, skills: [] }; // it was typed
    const answer = await GetMandatorySkills(form.employerId, role.ID).catch((error) =>
      log('No mandatory skills', error),
    );
    return { title: answer ? title : undefined, skills: demandedSkills(recordsIn(answer?.payload), skillLists.skills) };
  };
  const isKnown = (title: string) => title === (form.demanded ?? { title: given.designationid }).title;
  const demand = async (title: string) => {
    const last = form.demanded ?? (await load(given.designationid));
    const demanded = await load(title);
    const changes = (now: Requisition): Partial<Requisition> =>
      now.designationid === title
        ? { demanded, skills: withDemanded(now.skills, demanded.skills, (now.demanded ?? last).skills) }
        : {};
    change(changes);
    return changes;
  };
  const follow = (title: string) => {
    if (!isKnown(title)) startTransition(async () => void (await demand(title)));
  };
  const askAgain = async () => (isKnown(form.designationid) ? undefined : whileBusy(() => demand(form.designationid)));
  const resume = useEffectEvent(() => follow(form.designationid));
  useEffect(() => resume(), []);
  return [follow, isAwaited, askAgain] as const;
}
