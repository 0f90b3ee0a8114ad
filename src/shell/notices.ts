import { clearNotificationCount } from '@/core/localNotifications';
import { log } from '@/core/log';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { onNoticePressed, prepareNotices } from '@/platform/notifications';

onNoticePressed(({ action, messageId }) => {
  if (!action) RootNavigation.navigate(Routes.TabsHome, { fromNotification: true, messageId });
});

export async function startNotices() {
  await clearNotificationCount();
  await prepareNotices().catch((error) => log('Notifications are not available', error));
}
