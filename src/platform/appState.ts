import { AppState as PlatformAppState, Platform } from 'react-native';

export type AppState = 'active' | 'inactive' | 'background';

/**
 * Tells when the app comes to the front and leaves it, until the returned function is called. Every app that leaves
 * the front is "inactive" first; only iOS reports that by itself.
 */
export function onAppState(listener: (state: AppState) => void) {
  const subscription = PlatformAppState.addEventListener('change', (state) => {
    if (state === 'background' && Platform.OS === 'android') listener('inactive');
    if (state === 'active' || state === 'inactive' || state === 'background') listener(state);
  });
  return () => subscription.remove();
}

/** Tells when somebody turns to the app again, until the returned function is called. */
export const onReturn = (listener: () => void) =>
  onAppState((state) => {
    if (state === 'active') listener();
  });

export const isAppActive = () => PlatformAppState.currentState === 'active';

/**
 * Resolves once the user has the app in front. iPhones also build its first screen when they start it for something else,
 * maybe before they were unlocked.
 */
export const untilActive = () =>
  new Promise<void>((resolve) => {
    if (isAppActive()) return resolve();
    const stop = onAppState((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });
