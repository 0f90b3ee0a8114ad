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
  const [opened, setOpened] = useKept('as opened', record, isTyped);
  return async () => {
    const now = opened && (await lookAgain(() => load(opened)));
    if (!now) return true;
    const isSame = meaningOf(asked(now, opened)) === meaningOf(asked(opened, opened));
    const isSettled = isSame || (await confirm('Confirm?', question));
    if (isSettled) setOpened(undefined); // what is tried now may be stored, and is the user's own
    return isSettled;
  };
}
