/*
 * Ties the calendar routes to their screens. Each entry is a function that requires its module
 * when called, so a screen's code is not loaded before it is asked for.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const calendarScreens = {
  [Routes.Attendance]: () => (require('./AttendanceScreen') as typeof import('./AttendanceScreen')).AttendanceScreen,
  [Routes.TeamCalender]: () =>
    (require('./TeamCalenderScreen') as typeof import('./TeamCalenderScreen')).TeamCalenderScreen,
  [Routes.LeavesCharts]: () =>
    (require('./LeavesChartsScreen') as typeof import('./LeavesChartsScreen')).LeavesChartsScreen,
  [Routes.HolidayCalendar]: () =>
    (require('./HolidayCalendarScreen') as typeof import('./HolidayCalendarScreen')).HolidayCalendarScreen,
} satisfies ScreenTable;

/**
 * Merges into the route parameters declared elsewhere, which types the params TeamCalenderScreen
 * receives.
 */
declare module '@/core/routes' {
  interface RouteParams {
    TEAM_CALENDER: { empId: number | string; username: string };
  }
}
