import { confirm } from '@/core/messages';

import type { Provider } from './providers';

/** Asks whether to go on although the provider knows no such meeting: it is gone, or another account's. */
export const goesOnWithout = ({ name }: Provider) =>
  confirm(
    'Confirm?',
    `\n${name} has no such meeting in the account that is logged in. It may belong to another one.\n` +
      'Do you want to go on all the same?',
  );
