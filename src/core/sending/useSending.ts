import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { confirm } from '../messages';
import { useKept } from '../useKept';
import { notSent } from './result';

/** Whether anything that was sent with it is stored, or may be: what the form still holds must not arrive twice. */
interface Memory {
  hasSent: () => boolean;
}

/** Of a memory, only that it has sent something outlives the app. */
const remembering = <Sending extends Memory>(of: Sending) => ({
  of,
  toJSON: () => (of.hasSent() ? { isLost: true } : undefined),
});

export const askAgain = (mayBeThere: string) =>
  confirm('Confirm?', `\nThe last attempt got no clear answer: ${mayBeThere}\nDo you want to send it again?`);

/**
 * What a form remembers of what it has sent. Once it has begun, it is there again with the form when the session ends by
 * itself: what is stored by then is not stored a second time. `useSteps` and `useSendOnce` use it; a form with a memory of
 * its own calls `begin` before it sends:
 *
 *     const [sending, begin] = useSending('sending', createPosting);
 *     await begin();
 *
 * Where the app has ended since something was sent, nobody can look any more what has become of it: then `begin` asks, and
 * rejects when nothing is to be sent. It also shows how far it has come; `startAnew` is for the next record that is written
 * in the same form. Without a name nothing is kept.
 */
export function useSending<Sending extends Memory>(name: string | null, create: () => Sending) {
  const [unused] = useState(() => remembering(create()));
  const [kept, setKept] = useKept<Partial<typeof unused>>(name, unused);
  const sending = kept.of ?? unused.of;
  const isLost = useRef(!kept.of);
  const begin = async () => {
    if (isLost.current && !(await askAgain('it may be there already. Please look in the list first.')))
      throw notSent('Nothing was sent.');
    isLost.current = false;
    setKept(remembering(sending));
  };
  const startAnew = () => {
    isLost.current = false;
    setKept(remembering(create()));
  };
  return [sending, begin, startAnew] as const;
}

/** Has `note` look at what the firm has, when the form opens and while people type in it. */
export function useNote(note: () => unknown, typed: unknown) {
  const start = useEffectEvent(() => void note());
  useEffect(() => start(), [typed]);
}
