import { useRef } from 'react';

import { meaningOf } from '../meaningOf';
import { confirm } from '../messages';
import { lookAgain } from './lookAgain';

const question =
  '\nSomebody else has changed this since you opened it. Do you want to save yours over it all the same?';

/**
 * For a form that changes a stored record: whether that is still what it was opened with, or the user writes over it all
 * the same. `asked` gives what counts of it, and `load` the record as it is now; when that can't be had, it goes on.
 */
export function useAsOpened<Row>(
  opened: Row | undefined,
  load: (opened: Row) => Promise<Row | undefined>,
  asked: (row: Row, opened: Row) => unknown,
) {
  const isSettled = useRef(!opened); // what an earlier try may have stored is the user's own
  return async () => {
    const now = isSettled.current ? undefined : await lookAgain(() => load(opened!));
    if (!now) return true;
    const isSame = meaningOf(asked(now, opened!)) === meaningOf(asked(opened!, opened!));
    isSettled.current = isSame || (await confirm('Confirm?', question));
    return isSettled.current;
  };
}
