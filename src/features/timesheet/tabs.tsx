import type { ReactNode } from 'react';

import { DailyTimeSheetScreen } from './day/DailyTimeSheetScreen';
import type { HubTabProps } from './hubTab';
import { StatusTimeSheetScreen } from './periods/StatusTimeSheetScreen';
import { TimesheetApprovalScreen } from './periods/TimesheetApprovalScreen';
import { AddRecuringTaskScreen } from './recurring/AddRecuringTaskScreen';

interface HubTab {
  title: string;
  /** Only users who have this menu see the tab. */
  menu?: string;
  /** Lists need nothing of what they are given. */
  render: (given: HubTabProps) => ReactNode;
}

export const firstTab = 'Daily Task';

/** The tabs of the hub, in their order. */
export const tabs: HubTab[] = [
  { title: firstTab, render: (given) => <DailyTimeSheetScreen {...given} /> },
  { title: 'Recurring', render: ({ ref }) => <AddRecuringTaskScreen ref={ref} /> },
  { title: 'Status', render: () => <StatusTimeSheetScreen /> },
  { title: 'Approval', menu: 'TimeSheet Approval', render: () => <TimesheetApprovalScreen /> },
];
