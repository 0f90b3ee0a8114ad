import { Routes, type ScreenTable } from '@/core/routes';

export const requestScreens = {
  [Routes.HRHelpservice]: () =>
    (require('./HRHelpserviceScreen') as typeof import('./HRHelpserviceScreen')).HRHelpserviceScreen,
  [Routes.PendingHelpDesk]: () =>
    (require('./PendingHelpDeskScreen') as typeof import('./PendingHelpDeskScreen')).PendingHelpDeskScreen,
  [Routes.PendingHRRequestDetails]: () =>
    (require('./PendingHRRequestDetailsScreen') as typeof import('./PendingHRRequestDetailsScreen'))
      .PendingHRRequestDetailsScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    /** `tabPosition` is the page that is shown first: 0 contacts, 1 request, 2 vouchers. */
    HR_HELP_SERVICE: { tabPosition?: number | string; from?: string } | undefined;
    PENDING_HR_REQUEST_DETAILS: { helpDeskReqId?: number | string; empId?: number | string } | undefined;
  }
}
