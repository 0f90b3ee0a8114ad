import { useEffect, useEffectEvent, useState } from 'react';

import { useKept } from '../useKept';

/**
 * What a form remembers of what it has sent. Once it has begun, it is there again with the form when the session ends by
 * itself: what is stored by then is not stored a second time. `useSteps` and `useSendOnce` use it; a form with a memory of
 * its own calls `begin` before it sends:
 *
 *     const [sending, begin] = useSending('sending', createPosting);
 *
 * `begin` also shows how far it has come; `startAnew` is for the next record that is written in the same form. Without a
 * name nothing is kept.
 */
export function useSending<Sending extends object>(name: string | null, create: () => Sending) {
  const [unused] = useState(() => ({ of: create() }));
  const [sending, setSending] = useKept(name, unused);
  const begin = () => setSending({ ...sending });
  const startAnew = () => setSending({ of: create() });
  return [sending.of, begin, startAnew] as const;
}

/** Has `note` look at what the firm has, when the form opens and while people type in it. */
export function useNote(note: () => unknown, typed: unknown) {
  const start = useEffectEvent(() => void note());
  useEffect(() => start(), [typed]);
}
