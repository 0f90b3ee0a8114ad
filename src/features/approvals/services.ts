import { at, call } from '@/core/sending/call';

import type { NotificationCountItem } from './types';

/** How much work of each kind waits for the user. */
export const GetNotificationCount = (overlay = false) =>
  call<NotificationCountItem[]>({
    base: 'NodeURL',
    as: 'node',
    get: ({ EmployeeID }) =>
      at`dashBoard/getDashboardNotificationCount?moduleName=DSH&employeeId=${EmployeeID}&notificationFor=ForMe`,
    overlay,
  });
