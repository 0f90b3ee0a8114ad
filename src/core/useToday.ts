import { useSyncExternalStore } from 'react';

import { onAppState } from '@/platform/appState';

import { now } from './dates';

/**
 * Today as "2026-03-11", also for a screen that stays open overnight: what a component reads from `now()` while it is
 * drawn, the compiler keeps for as long as the component lives.
 */
export const useToday = () => useNow('YYYY-MM-DD');

/** The time as "17:05", just as fresh. */
export const useClock = () => useNow('HH:mm');

const useNow = (form: string) => useSyncExternalStore(onAppState, () => now().format(form));
