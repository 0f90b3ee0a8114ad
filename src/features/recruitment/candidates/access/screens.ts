/*
 * Maps two routes to functions that require their screen when called, so its module is not loaded
 * earlier from here.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const accessScreens = {
  [Routes.RASDashboard]: () =>
    (require('./RASDashboardScreen') as typeof import('./RASDashboardScreen')).RASDashboardScreen,
  [Routes.ManageAccess]: () =>
    (require('./ManageAccessScreen') as typeof import('./ManageAccessScreen')).ManageAccessScreen,
} satisfies ScreenTable;
