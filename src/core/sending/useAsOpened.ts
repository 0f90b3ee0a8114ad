import { useRef } from 'react';

import { meaningOf } from '../meaningOf';
import { confirm } from '../messages';
import { useKept } from '../useKept';
import { lookAgain } from './lookAgain';

const question =
  '\nSomebody else has changed this since you opened it. Do you want to save yours over it all the same?';

/**
 * For a form that changes a stored record: whether that is still what it was opened with, or the user writes over it all
 * the same. `asked` gives what counts of it, and `load` the record as it is now; when that can't be had, it goes on. Where
 * something `isTyped`, what counts is the record that it was typed into, also after a new start of the app.
 */
export function useAsOpened<Row>(
  record: Row | undefined,
  isTyped: boolean,
  load: (opened: Row) => Promise<Row | undefined>,
  asked: (row: Row, opened: Row) => unknown,
) {
  const [opened] = useKept('as opened', record, !!record && isTyped);
  const isSettled = useRef(!opened); // what an earlier try may have stored is the user's own
  return async () => {
    const now = isSettled.current ? undefined : await lookAgain(() => load(opened!));
    if (!now) return true;
    const isSame = meaningOf(asked(now, opened!)) === meaningOf(asked(opened!, opened!));
    isSettled.current = isSame || (await confirm('Confirm?', question));
    return isSettled.current;
  };
}
