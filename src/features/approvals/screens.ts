import { Routes, type ScreenTable } from '@/core/routes';

import type { NotificationCountItem } from './types';

const attendance = () => require('./attendanceApproval') as typeof import('./attendanceApproval');

export const screens: ScreenTable = {
  [Routes.Notifications]: () =>
    (require('./NotificationsScreen') as typeof import('./NotificationsScreen')).NotificationsScreen,
  [Routes.PendingLeaveDetails]: () =>
    (require('./leaveApproval') as typeof import('./leaveApproval')).PendingLeaveDetailsScreen,
  [Routes.PendingARDetails]: () => attendance().PendingARDetailsScreen,
  [Routes.PendingWFHDetails]: () => attendance().PendingWFHDetailsScreen,
  [Routes.PullbackLeave]: () =>
    (require('./pullbackApproval') as typeof import('./pullbackApproval')).PullbackLeaveScreen,
};

declare module '@/core/routes' {
  interface RouteParams {
    /** Shows only these rows, when there are any, instead of asking the firm. */
    NOTIFICATIONS: { arrFiltered?: NotificationCountItem[]; from?: 'voice' } | undefined;
  }
}
