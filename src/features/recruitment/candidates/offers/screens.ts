/*
 * Maps four routes to functions that return their screens. Each `require` runs only when its
 * function is called, so a screen's module is not loaded before, and the `typeof import` casts add
 * types without loading anything.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const offerScreens = {
  [Routes.OfferApprovalDashboard]: () =>
    (require('./OfferApprovalDashboardScreen') as typeof import('./OfferApprovalDashboardScreen'))
      .OfferApprovalDashboardScreen,
  [Routes.OfferApprovalRequest]: () =>
    (require('./OfferApprovalRequest') as typeof import('./OfferApprovalRequest')).OfferApprovalRequest,
  [Routes.InitialOfferApproval]: () =>
    (require('./InitiateOfferApproval') as typeof import('./InitiateOfferApproval')).InitiateOfferApproval,
  [Routes.HiringRequestApproval]: () =>
    (require('./HireRequestApproval') as typeof import('./HireRequestApproval')).HireRequestApproval,
} satisfies ScreenTable;
