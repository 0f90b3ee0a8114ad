import { sameId } from '@/core/sameId';

import type { ChatContact } from './types';

type Id = number | string | undefined;

export const withoutMe = (contacts: ChatContact[], me: Id) =>
  contacts.filter(({ EmployeeId }) => !sameId(EmployeeId, me));

/**
 * The others by their units, in the order in which the units come first, be it with the user. A unit with nobody else is
 * left out.
 */
export function groupsOf(contacts: ChatContact[], me: Id) {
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
