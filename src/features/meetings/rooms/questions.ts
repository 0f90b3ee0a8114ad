import { confirm } from '@/core/messages';

import { isOffered } from './online';
import type { Provider } from './providers';

/** Asks whether to go on although the provider cannot be told: it knows no such meeting, or no longer the firm. */
export async function goesOnWithout(provider: Provider) {
  const { name, loginKey } = provider;
  const why =
    loginKey && (await isOffered(provider))
      ? `${name} has no such meeting in the account that is logged in. It may belong to another one.`
      : `Your firm’s account with ${name} has ended, or has no such meeting.`;
  return confirm('Confirm?', `\n${why}\nDo you want to go on all the same?`);
}

/** Nobody can ask a provider for its list, so that only the user can look. */
export const makesAgain = ({ name }: Provider) =>
  confirm(
    'Confirm?',
    `\nThe last time, no answer came from ${name}: the meeting may be there already. Please look there first.\n` +
      'Do you want to make a new one?',
  );
