import { confirm } from '@/core/messages';

import { isOffered } from './online';
import type { Provider } from './providers';

/** Asks whether to go on although the provider cannot be told: it knows no such meeting, or the firm no longer. */
export async function goesOnWithout(provider: Provider) {
  const { name } = provider;
  const why = (await isOffered(provider))
    ? `${name} has no such meeting in the account that is logged in. It may belong to another one.`
    : `Your firm has no account with ${name} any more, so the meeting there can’t be deleted.`;
  return confirm('Confirm?', `\n${why}\nDo you want to go on all the same?`);
}

/** Nobody can ask a provider for its list, so that only the user can look. */
export const makesAgain = ({ name }: Provider) =>
  confirm(
    'Confirm?',
    `\nThe last time, no answer came from ${name}: the meeting may be there already. Please look there first.\n` +
      'Do you want to make a new one?',
  );
