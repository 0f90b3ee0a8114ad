import { Routes, type ScreenTable } from '@/core/routes';

/** Where a start of the app can lead. The page loads these at once, and all other screens after that. */
export const firstScreens = {
  [Routes.Loading]: () => (require('./LoadingScreen') as typeof import('./LoadingScreen')).LoadingScreen,
  [Routes.Employer]: () => (require('./EmployerScreen') as typeof import('./EmployerScreen')).EmployerScreen,
  [Routes.FingerPrint]: () =>
    (require('./FingerPrintScreen') as typeof import('./FingerPrintScreen')).FingerPrintScreen,
  [Routes.WelcomeBack]: () =>
    (require('./WelcomeBackScreen') as typeof import('./WelcomeBackScreen')).WelcomeBackScreen,
  [Routes.Login]: () => (require('./LoginScreen') as typeof import('./LoginScreen')).LoginScreen,
} satisfies ScreenTable;
