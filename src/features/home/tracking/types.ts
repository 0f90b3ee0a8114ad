/** A place on somebody's way, as the app records it. */
export interface RecordedPoint {
  /** The trip that it belongs to. */
  TripUDID: string;
  Latitude: number;
  Longitude: number;
  /** In metres, since the trip began. */
  Distance: number;
  /** False where the device stood still until then. */
  IsMoving: boolean;
  /** ISO 8601. */
  CreatedOn: string;
}

/** The same as the firm has it. */
export interface TrackingPoint extends RecordedPoint {
  MobileTrackingId: number;
  IsSubmitted: boolean | number;
  IsApproved: boolean | number;
}

/** Somebody whose trips the user may see. */
export interface TrackedPerson {
  EmployeeID: number | string;
  EmployeeName: string;
  EmployerId: number | string;
}
