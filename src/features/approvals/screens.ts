import { Routes, type ScreenTable } from '@/core/routes';

import type { NotificationCountItem } from './types';

const attendance = () => require('./attendanceApproval') as typeof import('./attendanceApproval');
const pullback = () => require('./pullbackApproval') as typeof import('./pullbackApproval');

export const screens: ScreenTable = {
  [Routes.Notifications]: () =>
    (require('./NotificationsScreen') as typeof import('./NotificationsScreen')).NotificationsScreen,
  [Routes.PendingLeaveDetails]: () =>
    (require('./leaveApproval') as typeof import('./leaveApproval')).PendingLeaveDetailsScreen,
  [Routes.PendingARDetails]: () => attendance().PendingARDetailsScreen,
  [Routes.PendingWFHDetails]: () => attendance().PendingWFHDetailsScreen,
  [Routes.PendingAttendanceDetails]: () =>
    (require('./attendanceAlerts') as typeof import('./attendanceAlerts')).PendingAttendanceDetailsScreen,
  [Routes.GeoAttendanceNotification]: () =>
    (require('./geoAttendanceApproval') as typeof import('./geoAttendanceApproval')).GeoAttendanceNotificationScreen,
  [Routes.PendingOptionalHoliday]: () =>
    (require('./holidayApproval') as typeof import('./holidayApproval')).PendingOptionalHolidayScreen,
  [Routes.CompOffRequest]: () =>
    (require('./compOffApproval') as typeof import('./compOffApproval')).CompOffRequestScreen,
  [Routes.PullbackLeave]: () => pullback().PullbackLeaveScreen,
  [Routes.PullbackAR]: () => pullback().PullbackARScreen,
  [Routes.PullbackWFH]: () => pullback().PullbackWFHScreen,
  [Routes.PullbackOptionalHoliday]: () => pullback().PullbackOptionalHolidayScreen,
};

declare module '@/core/routes' {
  interface RouteParams {
    /** Shows only these rows, when there are any, instead of asking the firm. */
    NOTIFICATIONS: { arrFiltered?: NotificationCountItem[]; from?: 'voice' } | undefined;
  }
}
