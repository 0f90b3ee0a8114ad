import { useState } from 'react';

import { useTyped } from './useTyped';

/**
 * What a form remembers of what it has sent, such as `createSteps`. Once it has begun, it is there again with the form
 * when the session ends by itself: what is stored by then is not stored a second time.
 *
 *     const [steps, begin] = useSending('steps', createSteps);
 *     begin();
 *     await steps.do('request', body, () => save(body));
 *
 * `begin` also shows how far it has come; `startAnew` is for the next record that is written in the same form. Without a
 * name nothing is kept.
 */
export function useSending<Sending extends object>(name: string | null, create: () => Sending) {
  const [unused] = useState(create);
  const [sending, setSending] = useTyped(name, unused);
  const begin = () => setSending({ ...sending });
  const startAnew = () => setSending(create());
  return [sending, begin, startAnew] as const;
}
