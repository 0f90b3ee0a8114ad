import { Routes, type ScreenTable } from '@/core/routes';

export const accessScreens: ScreenTable = {
  [Routes.RASDashboard]: () =>
    (require('./RASDashboardScreen') as typeof import('./RASDashboardScreen')).RASDashboardScreen,
  [Routes.ManageAccess]: () =>
    (require('./ManageAccessScreen') as typeof import('./ManageAccessScreen')).ManageAccessScreen,
};
