/*
 * Maps the apply-holiday route to a loader that requires its screen when called.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const optionalHolidayScreens = {
  [Routes.ApplyHoliday]: () =>
    (require('./ApplyHolidayScreen') as typeof import('./ApplyHolidayScreen')).ApplyHolidayScreen,
} satisfies ScreenTable;
