import { Routes, type ScreenTable } from '@/core/routes';

export const roomScreens: ScreenTable = {
  [Routes.ConferenceBooking]: () =>
    (require('./ConferenceBookingScreen') as typeof import('./ConferenceBookingScreen')).ConferenceBookingScreen,
};
