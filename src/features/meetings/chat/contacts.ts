import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import type { ChatContact } from './types';

export const withoutMe = (contacts: ChatContact[], me: Id | undefined) =>
  contacts.filter(({ EmployeeId }) => !sameId(EmployeeId, me));

/**
 * The others by their units, in the order in which the units come first, be it with the user. A unit with nobody else is
 * left out.
 */
export function groupsOf(contacts: ChatContact[], me: Id | undefined) {
  const groups = new Map<string, ChatContact[]>();
  for (const contact of contacts) {
    const unit = String(contact.BusinessUnitName ?? '');
    if (!groups.has(unit)) groups.set(unit, []);
    groups.get(unit)!.push(contact);
  }
  return [...groups]
    .map(([unit, people]) => ({ unit, people: withoutMe(people, me) }))
    .filter(({ people }) => people.length > 0);
}

type Group = ReturnType<typeof groupsOf>[number];

/** The units down to so many people, and how many each has in all. Those of closed ones are not seen, and don't count. */
export function topOf(groups: Group[], count: number, closed: string[]) {
  let left = count;
  return groups.flatMap(({ unit, people }) => {
    if (left <= 0) return [];
    const top = { unit, people: people.slice(0, left), total: people.length };
    if (!closed.includes(unit)) left -= people.length;
    return top;
  });
}
