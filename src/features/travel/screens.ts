import { Routes, type ScreenTable } from '@/core/routes';

import type { TravelRequestSummary } from './types';

export const screens: ScreenTable = {
  [Routes.Travel]: () => (require('./lists/TravelScreen') as typeof import('./lists/TravelScreen')).TravelScreen,
  [Routes.TravelDetails]: () =>
    (require('./details/TravelDetailsScreen') as typeof import('./details/TravelDetailsScreen')).TravelDetailsScreen,
};

declare module '@/core/routes' {
  interface RouteParams {
    /** The list to begin with, by its place among those that the user has, and what of the team's is wanted. */
    TRAVEL: { currentpage?: number; filterType?: string; from?: string } | undefined;
    TRAVEL_DETAILS: { itemDetails: Pick<TravelRequestSummary, 'TravelRequestId' | 'EmployerId'> };
  }
}
