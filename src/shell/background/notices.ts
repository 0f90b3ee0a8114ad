import { clearNotificationCount } from '@/core/localNotifications';
import { log } from '@/core/log';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { onNoticePressed, prepareNotices } from '@/platform/notifications';

import { inBackground } from './inBackground';

onNoticePressed((notice) => {
  const { action, messageId } = notice;
  if (!action) return RootNavigation.navigate(Routes.TabsHome, { fromNotification: true, messageId });
  return inBackground(({ punches }) => punches().handleAttendanceNotifications(notice));
});

export async function startNotices() {
  await clearNotificationCount();
  await prepareNotices().catch((error) => log('Notifications are not available', error));
}
