import { useEffect, useEffectEvent, useState } from 'react';

import { prefixZero } from '@/core/text/format';

/** Counts whole seconds down, also while the user is in another app: `clock.start(60)`, with `useTimeUp(clock, submit)`. */
export function useClock() {
  const [left, setLeft] = useState(0);
  const [end, setEnd] = useState<number>();
  return {
    left,
    setLeft,
    /** Towards this moment. */
    end,
    start: (seconds: number) => {
      setLeft(seconds);
      setEnd(Date.now() + seconds * 1000);
    },
    stop: () => setEnd(undefined),
  };
}

/** Runs the clock, and does this once the time is up: when it has shown 0 for `after` seconds. */
export function useTimeUp({ end, setLeft }: ReturnType<typeof useClock>, onTimeUp: () => void, after = 0) {
  const finish = useEffectEvent(onTimeUp);
  useEffect(() => {
    if (end === undefined) return;
    const timer = setInterval(() => {
      const seconds = Math.round((end - Date.now()) / 1000);
      setLeft(Math.max(0, seconds));
      if (seconds > -after) return;
      clearInterval(timer);
      finish();
    }, 1000);
    return () => clearInterval(timer);
  }, [end, after, setLeft]);
}

/** "00:21:05" */
export const clockText = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) => prefixZero(Math.floor(part))).join(':');
