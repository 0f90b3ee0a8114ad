import { Routes, type ScreenTable } from '@/core/routes';

export const candidateScreens: ScreenTable = {
  [Routes.ScrollableMenu]: () =>
    (require('./menu/ScrollableMenuScreen') as typeof import('./menu/ScrollableMenuScreen')).ScrollableMenuScreen,
};
