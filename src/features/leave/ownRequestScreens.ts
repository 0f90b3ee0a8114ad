/*
 * Maps the four status routes to screens of one module, which is required when a loader is called
 * and not when the table is built.
 */
import { Routes, type ScreenTable } from '@/core/routes';

// eslint-disable-next-line @typescript-eslint/no-require-imports
const ownRequests = () => require('./ownRequests') as typeof import('./ownRequests');

/** The lists of the employee's own requests. */
export const ownRequestScreens: ScreenTable = {
  [Routes.LeaveStatus]: () => ownRequests().LeaveStatusScreen,
  [Routes.ARStatus]: () => ownRequests().ARStatusScreen,
  [Routes.WFHStatus]: () => ownRequests().WFHStatusScreen,
  [Routes.HolidayStatus]: () => ownRequests().HolidayStatusScreen,
};
