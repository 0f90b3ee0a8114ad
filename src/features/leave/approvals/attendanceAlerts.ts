import { GetAttendanceNotificationList } from '../requests/services';
import type { AttendanceAlertItem } from '../requests/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { shownDay } from '@/component/request/requestDetails';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

/** Days on which something is missing; each leads to the forms that set it right. */
export const PendingAttendanceDetailsScreen = approvalScreen<AttendanceAlertItem>({
  title: 'Attendance Notification',
  load: GetAttendanceNotificationList,
  onFocus: true,
  photo: 'EmpId',
  lines: (row) => [shownDay(row.AttendanceDate)],
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['Attendance Date', 'AttendanceDate', 'date'],
    ['Attendance Details', 'AlertMessage'],
  ],
  action: {
    title: 'Apply for Leave/AR/WFH',
    onPress(row) {
      const day = shownDay(row.AttendanceDate);
      RootNavigation.navigate(Routes.Leaves, {
        inputData: { fromDate: day, toDate: day, userId: row.EmpId, userName: row.EmployeeName },
      });
    },
  },
});
