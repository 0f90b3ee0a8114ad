import { clearNotificationCount } from '@/core/localNotifications';
import { log } from '@/core/log';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { onNoticePressed, prepareNotices } from '@/platform/notifications';

import { fetchOthers } from './fetchOthers';

onNoticePressed(async (notice) => {
  const { action, messageId } = notice;
  if (!action) return RootNavigation.navigate(Routes.TabsHome, { fromNotification: true, messageId });
  const { punches } = await fetchOthers();
  await punches().handleAttendanceNotifications(notice);
});

export async function startNotices() {
  await clearNotificationCount();
  await prepareNotices().catch((error) => log('Notifications are not available', error));
}
