import { at, call } from '@/core/sending/call';
import { platformName } from '@/platform/device';

import type {
  AttendanceHistoryRow,
  AttendanceTransaction,
  EmployeeGeoAttendanceRequest,
  GeoAttendanceRequest,
  GeoAttendanceSession,
  OfflinePunchUpload,
  PunchTimeDetails,
  WorkLocation,
} from './types';

type Position = number | string;

/** Sends one punch that is made now. Whoever punches uses `getPunchInOut`, which loses none. */
export const SaveAttendanceTransaction = (punch: AttendanceTransaction, timeLimit: number) =>
  call({ post: 'Attendance/SaveAttendanceTransaction', base: 'BaseURL', as: 'main', body: punch, timeLimit });

/** A punch may wait for the calls that have this limit. What gets no answer in time is looked up and sent again later. */
const patience = 20_000;

/** Sends punches that were made earlier. */
export const SaveAttendanceTransactionMultiple = async (punches: OfflinePunchUpload[], timeLimit = patience) =>
  punches.length
    ? call({
        post: 'Attendance/SaveAttendanceTransactionMultiple',
        base: 'BaseURL',
        as: 'main',
        body: punches,
        timeLimit,
      })
    : undefined;

/** The user's punches of today, oldest first. */
export const getDayHistory = () =>
  call<AttendanceHistoryRow[]>({
    post: ({ EmployeeID }) => at`login/DayHistory/${EmployeeID}`,
    changesNothing: true,
    base: 'BaseURL',
    as: 'main',
    timeLimit: patience,
  });

export const getPunchTimeDetails = () =>
  call<PunchTimeDetails>({
    get: ({ Employerid, EmployeeID }) => at`dashboard/timedetails/${Employerid}/${EmployeeID}`,
    base: 'BaseURL',
    as: 'main',
  });

export const getWorkLocation = () =>
  call<WorkLocation[]>({ get: ({ EmployeeID }) => at`login/Location/${EmployeeID}`, base: 'BaseURL', as: 'main' });

/** Tells the firm that the user is at a work location. */
export const postSaveWorkLocation = (latitude: Position, longitude: Position) =>
  call({
    post: 'dashboard/AddTempLocationLog',
    changesNothing: true,
    base: 'BaseURL',
    as: 'main',
    body: ({ EmployeeID }) => ({
      EmployeeId: EmployeeID,
      Latitude: latitude,
      Longitude: longitude,
      DeviceName: `Mobile(${platformName})`,
    }),
  });

export const GetSession = () =>
  call<GeoAttendanceSession[]>({
    get: 'geoTracking/getEmployeeSession',
    base: 'NodeURL',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
    as: 'node',
    timeLimit: patience,
  });

export const PostAttendanceRequest = (requests: GeoAttendanceRequest[]) =>
  call({ post: 'geoTracking/insertGeoAttendance', base: 'NodeURL', as: 'node', body: requests });

export const GetEmpAttendanceRequestList = () =>
  call<EmployeeGeoAttendanceRequest[]>({
    get: 'geoTracking/getEmployeeRequestList',
    base: 'NodeURL',
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID }),
    as: 'node',
    timeLimit: patience,
  });

/** One row; inactive or missing when the firm does not follow where the user goes. */
export const GetTrackingConfiguration = () =>
  call<Record<string, any>[]>({
    get: 'geoTracking/GetTrackingConfiguration',
    base: 'NodeURL',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
    as: 'node',
  });

export const getUnreadMessagesCount = () =>
  call<{ Unreadcount: number | string }[]>({
    get: 'chatbot/UnreadMessagesCount',
    base: 'NodeURL',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
    as: 'node',
  });
