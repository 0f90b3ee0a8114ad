import { platformName } from '@/platform/device';
import { getBadge, setBadge, showNotice } from '@/platform/notifications';

import { log } from './log';
import { store, updateNotificationCount } from './store';

/**
 * Shows a notice of the app, with a button for each action. A pressed button hands back `messageId` and `userInfo`.
 * Notices of an app that is in front are not shown, save on the page.
 */
export async function publishLocalNotification(
  title: string,
  message: string,
  actions: string[] = [],
  messageId = '',
  userInfo: Record<string, any> | null = null,
) {
  try {
    if (platformName === 'iOS') {
      store.dispatch(updateNotificationCount(store.getState().notificationCount + 1));
      await setBadge(store.getState().notificationCount);
    }
    await showNotice({ title, message, actions, messageId, userInfo });
  } catch (error) {
    log('The notification could not be shown', error);
  }
}

/** Takes the number off the app's icon; Android has none. */
export async function clearNotificationCount() {
  try {
    if (platformName === 'iOS' && (await getBadge()) > 0) await setBadge(0);
  } catch (error) {
    log('The badge could not be cleared', error);
  }
}
