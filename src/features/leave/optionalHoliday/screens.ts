import { Routes, type ScreenTable } from '@/core/routes';

export const optionalHolidayScreens: ScreenTable = {
  [Routes.ApplyHoliday]: () =>
    (require('./ApplyHolidayScreen') as typeof import('./ApplyHolidayScreen')).ApplyHolidayScreen,
};
