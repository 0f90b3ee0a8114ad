import { Routes, type ScreenTable } from '@/core/routes';

export const candidateScreens: ScreenTable = {
  [Routes.CandidateShortListing]: () =>
    (
      require('./shortlisting/CandidateShortlistingScreen') as typeof import('./shortlisting/CandidateShortlistingScreen')
    ).CandidateShortlistingScreen,
  [Routes.CandidateDetails]: () =>
    (require('./profile/CandidateDetailsScreen') as typeof import('./profile/CandidateDetailsScreen'))
      .CandidateDetailsScreen,
  [Routes.ScrollableMenu]: () =>
    (require('./menu/ScrollableMenuScreen') as typeof import('./menu/ScrollableMenuScreen')).ScrollableMenuScreen,
};
