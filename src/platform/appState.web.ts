import type { AppState } from './appState';

export function onAppState(listener: (state: AppState) => void) {
  const tell = () => listener(isAppActive() ? 'active' : 'inactive');
  document.addEventListener('visibilitychange', tell);
  return () => document.removeEventListener('visibilitychange', tell);
}

/** A page may stay in sight beside another window. */
export function onReturn(listener: () => void) {
  const stop = onAppState((state) => {
    if (state === 'active') listener();
  });
  window.addEventListener('focus', listener);
  return () => {
    stop();
    window.removeEventListener('focus', listener);
  };
}

export const isAppActive = () => document.visibilityState === 'visible';

/** A page can be ready before somebody looks at it. */
export const untilActive = async () => {};
