import { Routes, type ScreenTable } from '@/core/routes';

import { compOffScreens } from './compOff/screens';
import { optionalHolidayScreens } from './optionalHoliday/screens';
import { calendarScreens } from './calendar/screens';
import { ownRequestScreens } from './ownRequestScreens';
import type { ApplyParams } from './types';

const apply = () => require('./applyScreens') as typeof import('./applyScreens');

export const screens: ScreenTable = {
  [Routes.Leaves]: () => (require('./LeavesScreen') as typeof import('./LeavesScreen')).LeavesScreen,
  [Routes.ApplyLeave]: () => apply().LeaveForm,
  [Routes.ApplyAR]: () => apply().ARForm,
  [Routes.ApplyWFH]: () => apply().WFHForm,
  ...ownRequestScreens,
  ...calendarScreens,
  ...optionalHolidayScreens,
  ...compOffScreens,
};

declare module '@/core/routes' {
  interface RouteParams {
    LEAVES: ApplyParams | undefined;
    APPLY_LEAVE: ApplyParams | undefined;
    APPLY_AR: ApplyParams | undefined;
    APPLY_WFH: ApplyParams | undefined;
    APPLY_HOLIDAY: ApplyParams | undefined;
  }
}
