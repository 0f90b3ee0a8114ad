import { onAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';

import { log } from './log';
import { restoreStoreState, savedPart, store } from './store';
import { wait } from './wait';

const name = 'root';

let restored: Promise<void> | undefined;

/**
 * Brings back what an earlier run of the app has saved, and keeps the store saved from then on. Whoever needs the store
 * first asks for it: the app's frame, or a task that runs while no screen is there. Rejects while the device lets nobody
 * read, as before a phone was unlocked for the first time; whoever asks next tries again.
 */
export const restoreStore = () =>
  (restored ??= restore().catch((error) => {
    restored = undefined;
    throw error;
  }));

/** The same for the user, who cannot wait for ever: in the end the app begins anew, and saves nothing over what is there. */
export async function openStore() {
  for (const pause of [200, 400, 800, 1600, 0]) {
    try {
      return await restoreStore();
    } catch (error) {
      log('The saved state cannot be read now', error);
      await wait(pause);
    }
  }
  restored = Promise.resolve();
}

async function restore() {
  const text = await storage.get(name);
  try {
    if (text) store.dispatch(restoreStoreState(JSON.parse(text)));
  } catch (error) {
    log('The saved state is damaged', error);
  }
  store.subscribe(() => {
    timer ??= setTimeout(saveStore, 300);
  });
  onAppState((state) => {
    if (state !== 'active') void saveStore();
  });
}

let timer: ReturnType<typeof setTimeout> | undefined;
let saving: Promise<void> | undefined;

/**
 * Saves what has changed, and resolves once that is done. It happens by itself soon after a change, and at once when the
 * user leaves the app, which may never come back.
 */
export function saveStore() {
  clearTimeout(timer);
  if (timer) {
    const text = JSON.stringify(savedPart(store.getState()));
    saving = storage.set(name, text).catch((error) => log('Not saved', error));
  }
  timer = undefined;
  return saving;
}
