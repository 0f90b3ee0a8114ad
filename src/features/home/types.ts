// The records as the services send and take them, spellings included.

import type { Coordinates, Id } from '@/core/types';

/** "Login" is a check-in; a check-out and the start of a break are both "Logout". */
export type PunchType = 'Login' | 'Logout';

/** "mobile" for the buttons, "geo" for what the user's place brought about. */
export type PunchMode = 'mobile' | 'geo';

/** One punch, as the firm tells it and as the device keeps it. */
export interface AttendanceHistoryRow {
  /** The firm's number for it; for a punch that waits on the device, the time in milliseconds since 1970. */
  Transid: number;
  AccessMachineId: string | null;
  AttendanceDate: string;
  AttendanceMode: string;
  Description: string;
  Employeeid: Id;
  latitude: string;
  Longitude: string;
  MachineIPName: string | null;
  /** Contains "Reader In" or "Reader Out". */
  TransDescription: string;
}

export interface AttendanceTransaction {
  EmployeeId: Id;
  SourceEmployeeID: '';
  AttendanceType: PunchType;
  AttendanceMode: PunchMode;
  DeviceID: string;
  DeviceName: string;
  /** Empty when the place is not known. */
  Latitude: number | '';
  Longitude: number | '';
  Description: string;
  Comments: string;
}

/** A punch that comes late, with the time at which it was made. */
export interface OfflinePunchUpload {
  EmployeeId: Id;
  IsLogInOut: PunchType;
  MachineIPName: '';
  SourceEmployeeID: Id;
  AttendanceMode: 'mobile-offline';
  DeviceID: string;
  DeviceName: string;
  Latitude: number | '';
  Longitude: number | '';
  Description: string;
  PunchDateTime: string;
  AttendanceDate: string;
  Comments: PunchType;
}

export interface WorkLocation {
  LocationId: number;
  EmployeeId: Id;
  LocationName: string;
  Latitude: string;
  Longitude: string;
  /** In metres. */
  Radius: string;
  address: string;
  /** "Y" when it is. */
  IsActive: string;
  Notes: string;
  EmployerId: Id;
  CreatedBy: string;
  CreatedDate: string;
  UpdatedBy: string;
  UpdatedDate: string;
  IsLocationTrackingOn: boolean;
  /** A check-in here needs the user's face. */
  IsFaceAuthEnabled: boolean;
}

export interface PunchTimeDetails {
  /** Today's. */
  ActualWorkHours?: string;
  CurrentWeekHours?: string;
}

export interface GeoAttendanceSession {
  SessionMappingId: Id;
  SessionDescription: string;
  /** Times of day such as "9:00 AM". */
  SessionStartTime: string;
  SessionEndTime: string;
}

export interface GeoAttendanceRequest {
  EmployeeId: Id;
  EmployerId: Id;
  SessionMappingId: Id;
  Startdate: string;
  Enddate: string;
  CreatedBy: Id;
}

export type EmployeeGeoAttendanceRequest = GeoAttendanceRequest & {
  /** 1 when approved. */
  GeoAttendanceStatus: number | string;
};

/** Where a punch is made; all empty when that is not known. */
export interface Place {
  latitude: number | string;
  longitude: number | string;
  address: string;
}

export interface FoundPlace extends Coordinates {
  address: string;
  foundAt: number;
}

/** What the notices "Check-In" and "Check-Out" carry for their "Yes" button. */
export interface PunchPromptInfo {
  deviceId: string;
  deviceType: string;
  latitude: number | string;
  longitude: number | string;
  faceAuthEnabled?: boolean;
}

/** What `AttendanceService` needs to know of the home screen, and whom it tells what. */
export interface AttendanceHome {
  /** Settles once the firm's settings are known, as far as they can be had. */
  settingsKnown: Promise<unknown>;
  /** Asked anew whenever it matters. */
  settings: () => {
    /** Where the user is, if they were found lately. */
    place: FoundPlace | null;
    googleAPIKey: string;
    isGoogleKeyEnabled: boolean;
    /** The window that explains the permission is open: nothing is asked and no position is taken. */
    askLocationPermission: boolean;
    /** The firm marks the user present: neither work locations nor punches are loaded. */
    isAutoLoginEnabled: boolean;
  };
  onPromptPunchIn: (faceAuthEnabled: boolean, mode: PunchMode) => unknown;
  onPromptPunchOut: (mode?: PunchMode) => unknown;
  /** The address, or why there is none. */
  onAddressDetected: (text: string) => void;
  /** `since` is when the device was asked: put away, it may answer hours later. */
  onLocationDetected: (position: Coordinates, since: number) => void;
  onAttendanceDetected: (showCheckIn: boolean, showCheckOut: boolean) => void;
  onWorkLocationDetected: (name: string) => void;
  /** The work locations are known to the device: see `startGeofencing` and `onGeofence` in platform/geofences. */
  onGeofencesAdded: () => void;
  /** True when a question of the system is about to open, false when it has closed. */
  requestingForPermission: (isAsking: boolean) => void;
}
