import { onAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';

import { log } from './log';
import { restoreStoreState, savedPart, store } from './store';

const name = 'root';

let restored: Promise<void> | undefined;

/**
 * Brings back what an earlier run of the app has saved, if it can be read, and keeps the store saved from then on.
 * Whoever needs the store first asks for it: the app's frame, or a task that runs while no screen is there.
 */
export const restoreStore = () => (restored ??= restore());

async function restore() {
  try {
    const text = await storage.get(name);
    if (text) store.dispatch(restoreStoreState(JSON.parse(text)));
  } catch (error) {
    log('Could not read the saved state', error);
  }
  keepSaved();
}

/** Saves soon after a change, and at once when the user leaves the app: it may never come back. */
function keepSaved() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const save = () => {
    clearTimeout(timer);
    if (timer) storage.set(name, JSON.stringify(savedPart(store.getState()))).catch((error) => log('Not saved', error));
    timer = undefined;
  };
  store.subscribe(() => {
    timer ??= setTimeout(save, 300);
  });
  onAppState((state) => {
    if (state !== 'active') save();
  });
}
