import { clearNotificationCount } from '@/core/localNotifications';
import { log } from '@/core/log';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { onNoticePressed, prepareNotices } from '@/platform/notifications';

onNoticePressed((notice) => {
  const { action, messageId } = notice;
  if (!action) return RootNavigation.navigate(Routes.TabsHome, { fromNotification: true, messageId });
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- most starts of the app never need it
  const punches = require('@/features/home/punches') as typeof import('@/features/home/punches');
  return punches.handleAttendanceNotifications(notice);
});

export async function startNotices() {
  await clearNotificationCount();
  await prepareNotices().catch((error) => log('Notifications are not available', error));
}
