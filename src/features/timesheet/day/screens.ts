import { Routes, type ScreenTable } from '@/core/routes';

/** The hub, and what is written down in it. */
export const dayScreens = {
  [Routes.Tasklane]: () => (require('../TasklaneScreen') as typeof import('../TasklaneScreen')).TasklaneScreen,
  [Routes.DailyTimeSheet]: () =>
    (require('./DailyTimeSheetScreen') as typeof import('./DailyTimeSheetScreen')).DailyTimeSheetScreen,
  [Routes.AddDailyTask]: () => (require('./NewTaskScreen') as typeof import('./NewTaskScreen')).NewTaskScreen,
  [Routes.AddRecuringTask]: () =>
    (require('../recurring/RecurringTaskScreen') as typeof import('../recurring/RecurringTaskScreen'))
      .RecurringTaskScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    /** The tab to begin with, by its place; for those who have a team. */
    TASKLANE: { currentpage?: number } | undefined;
    DAILY_TIMESHEET: { showHeader?: boolean } | undefined;
    ADDDAILYTASK: undefined;
    ADDRECURINGTASK: undefined;
  }
}
