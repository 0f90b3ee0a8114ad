import { Routes, type ScreenTable } from '@/core/routes';

export const roomScreens = {
  [Routes.ConferenceBooking]: () =>
    (require('./ConferenceBookingScreen') as typeof import('./ConferenceBookingScreen')).ConferenceBookingScreen,
} satisfies ScreenTable;
