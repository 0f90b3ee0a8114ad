/*
 * Maps the separation routes to functions that return their screens. Each `require` runs inside
 * its function, so a screen's module isn't loaded by importing this table; the cast to `typeof
 * import` keeps the types without a static import.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const separationScreens = {
  [Routes.Separation]: () => (require('./SeparationScreen') as typeof import('./SeparationScreen')).SeparationScreen,
  [Routes.PendingResignationDetails]: () =>
    (require('./pendingScreens') as typeof import('./pendingScreens')).PendingResignationDetailsScreen,
  [Routes.PullbackResignationDetails]: () =>
    (require('./pendingScreens') as typeof import('./pendingScreens')).PullbackResignationDetailsScreen,
  [Routes.ResignationApprove]: () =>
    (require('./ResignationApproveScreen') as typeof import('./ResignationApproveScreen')).ResignationApproveScreen,
  [Routes.PullbackApprove]: () =>
    (require('./PullbackApproveScreen') as typeof import('./PullbackApproveScreen')).PullbackApproveScreen,
  [Routes.ActivityApprovals]: () =>
    (require('./ActivityApprovalsScreen') as typeof import('./ActivityApprovalsScreen')).ActivityApprovalsScreen,
} satisfies ScreenTable;

/**
 * Merges into the core interface, so the parameters are typed wherever routes are used. Both
 * routes may also be opened without any.
 */
declare module '@/core/routes' {
  interface RouteParams {
    /** Whose resignation it is; the user's own when missing. */
    RESIGNATION_APPROVE: { EmployeeId?: number | string } | undefined;
    PULLBACK_APPROVE: { EmployeeId?: number | string } | undefined;
  }
}
