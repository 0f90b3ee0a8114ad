import { useSyncExternalStore } from 'react';

import { onAppState } from '@/platform/appState';

import { now } from './dates';

/**
 * Today as "2026-03-11", also for a screen that stays open overnight: what a component reads from `now()` while it is
 * drawn, the compiler keeps for as long as the component lives.
 */
export const useToday = () => useSyncExternalStore(onMinute, () => now().format('YYYY-MM-DD'));

/** The time as "17:05" when the app was last opened or come back to. */
export const useClock = () => useSyncExternalStore(onAppState, () => now().format('HH:mm'));

/** A page that stays in sight past midnight is told by nothing else. */
function onMinute(listener: () => void) {
  const timer = setInterval(listener, 30_000);
  const stop = onAppState(listener);
  return () => {
    clearInterval(timer);
    stop();
  };
}
