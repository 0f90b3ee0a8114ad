import { Routes, type ScreenTable } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    HOME: { from?: 'voice' } | undefined;
  }
}

export const screens: ScreenTable = {
  [Routes.Home]: () => (require('./HomeScreen') as typeof import('./HomeScreen')).HomeScreen,
  [Routes.CheckInHistory]: () =>
    (require('./CheckInHistoryScreen') as typeof import('./CheckInHistoryScreen')).CheckInHistoryScreen,
  [Routes.GeoAttendanceRequest]: () =>
    (
      require('./geoAttendance/GeoAttendanceRequestScreen') as typeof import('./geoAttendance/GeoAttendanceRequestScreen')
    ).GeoAttendanceRequestScreen,
};
