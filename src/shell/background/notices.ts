import { clearNotificationCount } from '@/core/localNotifications';
import { log } from '@/core/log';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { store, updateNotificationCount } from '@/core/store';
import { onAppState } from '@/platform/appState';
import { onNoticePressed, prepareNotices } from '@/platform/notifications';

import { inBackground } from './inBackground';

onNoticePressed((notice) => {
  const { action, messageId } = notice;
  if (!action) return RootNavigation.navigate(Routes.TabsHome, { fromNotification: true, messageId });
  return inBackground(({ punches }) => punches().handleAttendanceNotifications(notice));
});

/** iPhones keep an app for days, which is opened many times. */
async function countAnew() {
  store.dispatch(updateNotificationCount(0));
  await clearNotificationCount();
}

export async function startNotices() {
  onAppState((state) => {
    if (state === 'active') void countAnew();
  });
  await countAnew();
  await prepareNotices().catch((error) => log('Notifications are not available', error));
}
