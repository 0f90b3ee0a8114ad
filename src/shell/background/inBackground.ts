import { log } from '@/core/log';
import { restoreStore, saveStore } from '@/core/savedStore';

import { fetchOthers } from '../fetchOthers';

/**
 * Work for which the device may have started the app without a screen. It ends the code soon after this has resolved: by
 * then all has to be done, and stored.
 */
export async function inBackground(work: (others: Awaited<ReturnType<typeof fetchOthers>>) => Promise<unknown>) {
  try {
    await restoreStore();
    await work(await fetchOthers());
  } catch (error) {
    log('Not everything was done in the background', error);
  }
  await saveStore();
}
