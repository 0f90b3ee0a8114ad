import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { PageShown } from '@/core/PageShown';
import { emitEvent, onEvent } from '@/core/events';
import { useList, type List, type ListOptions, type Load } from '@/core/useList';

let changes = 0;

/** Says that a place was taken or left, a video watched or a test handed in. */
export function trainingsChanged() {
  changes += 1;
  emitEvent('trainings changed');
}

/** A list of trainings. After `trainingsChanged()` it loads again as soon as it is seen. */
export function useTrainings<Row>(load: Load<Row[]>, options?: ListOptions): List<Row> {
  const list = useList(load, options);
  const latest = useSyncExternalStore(
    (onChange) => onEvent('trainings changed', onChange),
    () => changes,
  );
  const isFocused = useIsFocused();
  const isSeen = use(PageShown) && isFocused;
  const shown = useRef(latest);
  const reload = useEffectEvent(() => list.reloadAfterChange());
  useEffect(() => {
    if (!isSeen || shown.current === latest) return;
    shown.current = latest;
    reload();
  }, [isSeen, latest]);
  return list;
}
