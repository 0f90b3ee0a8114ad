import { Routes, type ScreenTable } from '@/core/routes';

import { accessScreens } from './access/screens';
import { offerScreens } from './offers/screens';

export const candidateScreens = {
  [Routes.CandidateShortListing]: () =>
    (
      require('./shortlisting/CandidateShortlistingScreen') as typeof import('./shortlisting/CandidateShortlistingScreen')
    ).CandidateShortlistingScreen,
  [Routes.ShortListDetails]: () =>
    (require('./shortlisting/ShortListDetailsScreen') as typeof import('./shortlisting/ShortListDetailsScreen'))
      .ShortListDetailsScreen,
  [Routes.ShortlistingDashboard]: () =>
    (
      require('./shortlisting/ShortListingDashboardScreen') as typeof import('./shortlisting/ShortListingDashboardScreen')
    ).ShortListingDashboardScreen,
  [Routes.CandidateDashboard]: () =>
    (require('./CandidateDashboardScreen') as typeof import('./CandidateDashboardScreen')).CandidateDashboardScreen,
  [Routes.CandidateDetails]: () =>
    (require('./profile/CandidateDetailsScreen') as typeof import('./profile/CandidateDetailsScreen'))
      .CandidateDetailsScreen,
  [Routes.CandidateReferral]: () =>
    (require('./referral/CandidateReferralScreen') as typeof import('./referral/CandidateReferralScreen'))
      .CandidateReferralScreen,
  [Routes.ReferralForm]: () =>
    (require('./referral/ReferralFormScreen') as typeof import('./referral/ReferralFormScreen')).ReferralFormScreen,
  [Routes.ScrollableMenu]: () =>
    (require('./menu/ScrollableMenuScreen') as typeof import('./menu/ScrollableMenuScreen')).ScrollableMenuScreen,
  ...offerScreens,
  ...accessScreens,
} satisfies ScreenTable;
