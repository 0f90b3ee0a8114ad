import { Routes, type ScreenTable } from '@/core/routes';

import { firstScreens } from './firstScreens';

declare module '@/core/routes' {
  interface RouteParams {
    /** `updateAvailable`: the store has a newer version of the app. */
    SETTING: { updateAvailable?: boolean } | undefined;
  }
}

export const screens = {
  ...firstScreens,
  [Routes.ForgotPassword]: () =>
    (require('./ForgotPasswordScreen') as typeof import('./ForgotPasswordScreen')).ForgotPasswordScreen,
  [Routes.ChangePassword]: () =>
    (require('./ChangePasswordScreen') as typeof import('./ChangePasswordScreen')).ChangePasswordScreen,
  [Routes.Settings]: () => (require('./SettingsScreen') as typeof import('./SettingsScreen')).SettingsScreen,
} satisfies ScreenTable;
