import { Routes, type ScreenTable } from '@/core/routes';

import type { NotificationCountItem } from './types';

export const screens = {
  [Routes.Notifications]: () =>
    (require('./NotificationsScreen') as typeof import('./NotificationsScreen')).NotificationsScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    /** Shows only these rows, when there are any, instead of asking the firm. */
    NOTIFICATIONS: { arrFiltered?: NotificationCountItem[]; from?: 'voice' } | undefined;
  }
}
