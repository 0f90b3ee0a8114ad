import { useEffect, useEffectEvent, useState } from 'react';

interface Pick<T> {
  item: T;
  index: number;
}

/** Long enough for the popup to be gone, as the screen may open another one. */
const delay = 200;

/** What was picked, until it is reported a moment later: const [picked, pick] = usePick(onSelectItem). */
export function usePick<T>(onSelectItem: (item: T, index: number) => void) {
  const [picked, setPicked] = useState<Pick<T>>();
  const report = useEffectEvent(({ item, index }: Pick<T>) => onSelectItem(item, index));

  useEffect(() => {
    if (!picked) return;
    const timer = setTimeout(() => {
      setPicked(undefined);
      report(picked);
    }, delay);
    return () => clearTimeout(timer);
  }, [picked]);

  return [picked?.item, (item: T, index: number) => setPicked({ item, index })] as const;
}
