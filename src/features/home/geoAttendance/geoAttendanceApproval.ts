import { GetGeoAttendanceRequestList, PostARGeoAttendanceRequest } from './services';
import type { GeoAttendanceRequestItem } from './types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { formatDate } from '@/core/dates';

const requestedDay = (date: string) => formatDate(date, 'DD-MM-YYYY', 'UTC');

/** Who wants to be followed on the way to work outside of the office. */
export const GeoAttendanceNotificationScreen = approvalScreen<GeoAttendanceRequestItem>({
  title: 'Geo-Attendance Request',
  load: GetGeoAttendanceRequestList,
  id: 'AttendanceId',
  details: [
    ['Employment Number:', 'EmploymentNumber'],
    ['Employee Name:', 'EmployeeName'],
    ['From Date:', (row) => requestedDay(row.Startdate)],
    ['To Date:', (row) => requestedDay(row.Enddate)],
    ['Session:', 'SessionDescription'],
    ['Initiated On:', 'InitiatedOn', 'date'],
    ['Initiated By:', 'EmployeeName'],
  ],
  decide: PostARGeoAttendanceRequest,
  comment: 'of screen',
  commentFor: 'none',
  done: () => 'Request processed successfully',
  searchBy: ['EmploymentNumber', 'EmployeeName', 'InitiatedBy'],
});
