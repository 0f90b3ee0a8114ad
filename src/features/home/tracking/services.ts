import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';
import { getDeviceId } from '@/platform/device';

import type { RecordedPoint, TrackedPerson, TrackingPoint } from './types';

const node = { base: 'NodeURL', as: 'node' } as const;

/** Tells the firm one place on the user's way. */
export const TrackLocation = (point: RecordedPoint) =>
  call({
    ...node,
    post: 'geoTracking/TrackLocation',
    changesNothing: true,
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      DeviceUDID: getDeviceId(),
      DeviceType: 'Mobile(Android)', // on every platform
      ...point,
    }),
    private: true,
  });

/** Times are written "YYYY-MM-DD HH:mm:ss". */
export const GetMyTrackingData = (EmployerId: Id, EmployeeId: Id, StartTime: string, EndTime: string) =>
  call<TrackingPoint[]>({
    ...node,
    get: 'geoTracking/GetMyTrackingData',
    query: { EmployerId, EmployeeId, StartTime, EndTime },
    overlay: true,
    private: true,
  });

/** What somebody in the user's team has submitted of that day, written "YYYY-MM-DD". */
export const GetOthersTrackingData = (employerId: Id, employeeId: Id, date: string) =>
  call<TrackingPoint[]>({
    ...node,
    get: 'geoTracking/GetSubmittedTrackingData',
    query: { employerId, employeeId, date },
    overlay: true,
    private: true,
  });

export const GetReporteesList = () =>
  call<TrackedPerson[]>({
    ...node,
    get: 'geoTracking/GetReporteesList',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
    overlay: true,
  });

/** Submits or approves points, whose ids are given as text with commas between them. */
export const UpdateTrackingDetails = (
  EmployerId: Id,
  EmployeeId: Id,
  TrackingIds: string,
  IsSubmitted: boolean,
  IsApproved: boolean,
) =>
  call({
    ...node,
    post: 'geoTracking/UpdateTrackingDetails',
    body: { EmployerId, EmployeeId, LoginEmpId: EmployeeId, TrackingIds, IsSubmitted, IsApproved },
    overlay: true,
  });
