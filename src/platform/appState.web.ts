import type { AppState } from './appState';

export function onAppState(listener: (state: AppState) => void) {
  const tell = () => listener(isAppActive() ? 'active' : 'inactive');
  document.addEventListener('visibilitychange', tell);
  return () => document.removeEventListener('visibilitychange', tell);
}

export const isAppActive = () => document.visibilityState === 'visible';

/** A page can be ready before somebody looks at it. */
export const untilActive = async () => {};
