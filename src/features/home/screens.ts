import { Routes, type ScreenTable } from '@/core/routes';

import type { Picture } from './face/CameraScreen';
import type { TrackedPerson } from './tracking/types';

declare module '@/core/routes' {
  interface RouteParams {
    HOME: { from?: 'voice' } | undefined;
    /** `callBack` is told once how it ended: with a picture, or with none. */
    CAMERA: { callBack: (picture: Picture | null) => void } | undefined;
    MY_OWN_LOCATION_TRACKING: TrackedPerson;
  }
}

export const screens = {
  [Routes.Home]: () => (require('./HomeDashboardScreen') as typeof import('./HomeDashboardScreen')).HomeDashboardScreen,
  [Routes.Camera]: () => (require('./face/CameraScreen') as typeof import('./face/CameraScreen')).CameraScreen,
  [Routes.CheckInHistory]: () =>
    (require('./CheckInHistoryScreen') as typeof import('./CheckInHistoryScreen')).CheckInHistoryScreen,
  [Routes.GeoAttendanceRequest]: () =>
    (
      require('./geoAttendance/GeoAttendanceRequestScreen') as typeof import('./geoAttendance/GeoAttendanceRequestScreen')
    ).GeoAttendanceRequestScreen,
  [Routes.GeoAttendanceNotification]: () =>
    (require('./geoAttendance/geoAttendanceApproval') as typeof import('./geoAttendance/geoAttendanceApproval'))
      .GeoAttendanceNotificationScreen,
  [Routes.GeoLocation]: () =>
    (require('./tracking/GeoLocationScreen') as typeof import('./tracking/GeoLocationScreen')).GeoLocationScreen,
  [Routes.MyOwnTracking]: () =>
    (require('./tracking/MyOwnTrackingScreen') as typeof import('./tracking/MyOwnTrackingScreen')).MyOwnTrackingScreen,
} satisfies ScreenTable;
