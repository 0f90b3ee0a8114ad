import { Routes, type ScreenTable } from '@/core/routes';

export const screens: ScreenTable = {
  [Routes.Loading]: () => (require('./LoadingScreen') as typeof import('./LoadingScreen')).LoadingScreen,
  [Routes.Employer]: () => (require('./EmployerScreen') as typeof import('./EmployerScreen')).EmployerScreen,
  [Routes.FingerPrint]: () =>
    (require('./FingerPrintScreen') as typeof import('./FingerPrintScreen')).FingerPrintScreen,
  [Routes.WelcomeBack]: () => (require('./UnlockScreen') as typeof import('./UnlockScreen')).UnlockScreen,
  [Routes.Login]: () => (require('./LoginScreen') as typeof import('./LoginScreen')).LoginScreen,
};
