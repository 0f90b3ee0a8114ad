import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

/** Long enough to read what was stored. */
const delay = 2000;

/**
 * Leads to the list once all is stored, unless the user has gone elsewhere by then. The list hears at once of what has
 * changed; of a form that is left without storing anything, when it is left.
 */
export function useWayBack(onBack: ((hasChanged: boolean) => void) | undefined, hasChanged: boolean) {
  const isFocused = useIsFocused();
  const [isDone, setDone] = useState(false);
  const tellLeaving = useEffectEvent(() => {
    if (!isDone) onBack?.(hasChanged);
  });
  useEffect(() => () => tellLeaving(), []);

  useEffect(() => {
    if (!isDone || !isFocused) return;
    const timer = setTimeout(() => RootNavigation.navigate(Routes.RRSDashboard), delay);
    return () => clearTimeout(timer);
  }, [isDone, isFocused]);

  const end = () => {
    setDone(true);
    onBack?.(true);
  };
  return { isDone, end };
}
