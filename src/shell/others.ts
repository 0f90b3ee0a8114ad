/* What the first screen does without: see `fetchOthers`. */
export { AppDatabase } from '@/features/home/AppDatabase';
export { forgetLastUser } from '@/features/home/attendanceStore';
export { fetchRest } from './restOfPage';
export { screenOf } from './screens';

// Most starts of the app need none of these.
export const crossing = () => require('@/features/home/crossing') as typeof import('@/features/home/crossing');
export const punches = () => require('@/features/home/punches') as typeof import('@/features/home/punches');
export const tracker = () =>
  require('@/features/home/tracking/tracker') as typeof import('@/features/home/tracking/tracker');
