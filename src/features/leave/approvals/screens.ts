import { Routes, type ScreenTable } from '@/core/routes';

const attendance = () => require('./attendanceApproval') as typeof import('./attendanceApproval');
const pullback = () => require('./pullbackApproval') as typeof import('./pullbackApproval');

/** What waits for the manager's decision. */
export const approvalScreens = {
  [Routes.PendingLeaveDetails]: () =>
    (require('./leaveApproval') as typeof import('./leaveApproval')).PendingLeaveDetailsScreen,
  [Routes.PendingARDetails]: () => attendance().PendingARDetailsScreen,
  [Routes.PendingWFHDetails]: () => attendance().PendingWFHDetailsScreen,
  [Routes.PendingAttendanceDetails]: () =>
    (require('./attendanceAlerts') as typeof import('./attendanceAlerts')).PendingAttendanceDetailsScreen,
  [Routes.PendingOptionalHoliday]: () =>
    (require('./holidayApproval') as typeof import('./holidayApproval')).PendingOptionalHolidayScreen,
  [Routes.CompOffRequest]: () =>
    (require('./compOffApproval') as typeof import('./compOffApproval')).CompOffRequestScreen,
  [Routes.PullbackLeave]: () => pullback().PullbackLeaveScreen,
  [Routes.PullbackAR]: () => pullback().PullbackARScreen,
  [Routes.PullbackWFH]: () => pullback().PullbackWFHScreen,
  [Routes.PullbackOptionalHoliday]: () => pullback().PullbackOptionalHolidayScreen,
} satisfies ScreenTable;
