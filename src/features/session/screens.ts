import { Routes, type ScreenTable } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** `updateAvailable`: the store has a newer version of the app. */
    SETTING: { updateAvailable?: boolean } | undefined;
  }
}

export const screens: ScreenTable = {
  [Routes.Loading]: () => (require('./LoadingScreen') as typeof import('./LoadingScreen')).LoadingScreen,
  [Routes.Employer]: () => (require('./EmployerScreen') as typeof import('./EmployerScreen')).EmployerScreen,
  [Routes.FingerPrint]: () =>
    (require('./FingerPrintScreen') as typeof import('./FingerPrintScreen')).FingerPrintScreen,
  [Routes.WelcomeBack]: () =>
    (require('./WelcomeBackScreen') as typeof import('./WelcomeBackScreen')).WelcomeBackScreen,
  [Routes.Login]: () => (require('./LoginScreen') as typeof import('./LoginScreen')).LoginScreen,
  [Routes.ForgotPassword]: () =>
    (require('./ForgotPasswordScreen') as typeof import('./ForgotPasswordScreen')).ForgotPasswordScreen,
  [Routes.ChangePassword]: () =>
    (require('./ChangePasswordScreen') as typeof import('./ChangePasswordScreen')).ChangePasswordScreen,
  [Routes.Settings]: () => (require('./SettingsScreen') as typeof import('./SettingsScreen')).SettingsScreen,
};
