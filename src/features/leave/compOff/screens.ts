import { Routes, type ScreenTable } from '@/core/routes';

import type { ApplyParams } from '../types';

export const compOffScreens = {
  [Routes.ApplyCompOff]: () =>
    (require('./ApplyCompOffScreen') as typeof import('./ApplyCompOffScreen')).ApplyCompOffScreen,
  [Routes.CompOffStatus]: () =>
    (require('./CompOffStatusScreen') as typeof import('./CompOffStatusScreen')).CompOffStatusScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    APPLY_COMP_OFF: ApplyParams | undefined;
  }
}
