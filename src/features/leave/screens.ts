/*
 * Gathers the loaders of the leave screens into one table and types the parameters of the apply
 * routes. The entries written out here require their module when called, so importing the table
 * does not load those screens. The calendar, optional holiday, comp-off and approval tables are
 * spread in last, so an entry of theirs would replace one above it for the same route.
 */
import { Routes, type ScreenTable } from '@/core/routes';

import { approvalScreens } from './approvals/screens';
import { calendarScreens } from './calendar/screens';
import { compOffScreens } from './compOff/screens';
import { optionalHolidayScreens } from './optionalHoliday/screens';
import type { ApplyParams } from './types';

const statusScreens = () => require('./statusScreens') as typeof import('./statusScreens');

export const screens = {
  [Routes.Leaves]: () => (require('./LeavesScreen') as typeof import('./LeavesScreen')).LeavesScreen,
  [Routes.ApplyLeave]: () => (require('./ApplyLeaveScreen') as typeof import('./ApplyLeaveScreen')).ApplyLeaveScreen,
  [Routes.ApplyAR]: () => (require('./ApplyARScreen') as typeof import('./ApplyARScreen')).ApplyARScreen,
  [Routes.ApplyWFH]: () => (require('./ApplyWFHScreen') as typeof import('./ApplyWFHScreen')).ApplyWFHScreen,
  [Routes.LeaveStatus]: () => statusScreens().LeaveStatusScreen,
  [Routes.ARStatus]: () => statusScreens().ARStatusScreen,
  [Routes.WFHStatus]: () => statusScreens().WFHStatusScreen,
  [Routes.HolidayStatus]: () => statusScreens().HolidayStatusScreen,
  ...calendarScreens,
  ...optionalHolidayScreens,
  ...compOffScreens,
  ...approvalScreens,
} satisfies ScreenTable;

/**
 * Merges into the `RouteParams` of the routes module. These routes may be opened without
 * parameters, so their screens must expect `undefined`.
 */
declare module '@/core/routes' {
  interface RouteParams {
    LEAVES: ApplyParams | undefined;
    APPLY_LEAVE: ApplyParams | undefined;
    APPLY_AR: ApplyParams | undefined;
    APPLY_WFH: ApplyParams | undefined;
    APPLY_HOLIDAY: ApplyParams | undefined;
  }
}
