import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { GeoAttendanceRequestItem } from './types';

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

export const GetGeoAttendanceRequestList = () =>
  call<GeoAttendanceRequestItem[]>({
    ...node,
    get: ({ EmployeeID }) => at`/geoTracking/getGeoAttendanceRequestList?employeeId=${EmployeeID}`,
  });

export const GetGeoAttendanceRequestDetails = (attendanceId: Id) =>
  call<object[]>({ ...node, get: at`geoTracking/getGeoAttendanceRequestDetails?attendanceId=${attendanceId}` });

export const PostARGeoAttendanceRequest = (attendanceId: Id, comments: string, isApproved: boolean) =>
  call({
    ...node,
    post: 'geoTracking/approveRejectGeoAttendanceRequest',
    body: { attendanceId, isApproved, comments },
  });
