import { Routes, type ScreenTable } from '@/core/routes';
import type { Id } from '@/core/types';

import type { PeriodRow } from './periodTasks';
import type { TimesheetSummary } from '../types';

export const periodScreens = {
  [Routes.StatusTimeSheet]: () =>
    (require('./StatusTimeSheetScreen') as typeof import('./StatusTimeSheetScreen')).StatusTimeSheetScreen,
  [Routes.TimesheetApproval]: () =>
    (require('./TimesheetApprovalScreen') as typeof import('./TimesheetApprovalScreen')).TimesheetApprovalScreen,
  [Routes.ApprovalTaskDetails]: () =>
    (require('./ApprovalTaskDetailsScreen') as typeof import('./ApprovalTaskDetailsScreen')).ApprovalTaskDetailsScreen,
  [Routes.TimesheetStatusDetails]: () =>
    (require('./TimesheetStatusDetailsScreen') as typeof import('./TimesheetStatusDetailsScreen'))
      .TimesheetStatusDetailsScreen,
  [Routes.EditTask]: () => (require('./EditTaskScreen') as typeof import('./EditTaskScreen')).EditTaskScreen,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    /** "Rejected" begins with what was rejected. */
    STATUS_TIMESHEET: { showHeader?: boolean; from?: string } | undefined;
    TIMESHEET_APPROVAL: { showHeader?: boolean } | undefined;
    /** With the organisation that the list was loaded for. */
    TIMESHEET_APPROVE_TASK: { data: TimesheetSummary & { selectedEmployer?: Id | null } };
    TIMESHEET_STATUS_DETAILS: {
      data: TimesheetSummary;
      allowChanges: boolean;
      isApprover: false;
      isStatusDetails: true;
      headerTitle: string;
    };
    /** The task to change, whose it is, and between which days it may lie; `callBack` is handed what became of it. */
    EDIT_TASK: {
      params: PeriodRow & { employeeId: Id; minDate: string; maxDate: string };
      /** Those that count towards the hours of a day. */
      taskList: PeriodRow[];
      callBack?: (task: PeriodRow) => void;
    };
  }
}
