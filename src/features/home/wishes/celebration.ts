import type { CelebrationEntry } from './types';

export const kindOf = ({ Type }: CelebrationEntry) => (/^birthday$/i.test(Type) ? 'Birthday' : 'Work Anniversary');

/** "Priya Venkataraghavan(HR Business Partner)", taken apart; some have no designation. */
export function nameAndDesignation({ Name }: CelebrationEntry) {
  const [, name, designation = ''] = /^([^(]*)(?:\((.*)\))?/s.exec(Name ?? '')!;
  return { name: name.trim(), designation };
}

export const defaultWish = (entry: CelebrationEntry) =>
  `${kindOf(entry) === 'Birthday' ? 'Happy Birthday' : 'Congratulations'} ${nameAndDesignation(entry).name}`;
