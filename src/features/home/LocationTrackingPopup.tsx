/** Starts and ends the tracking of the user's way for others; times are written "HH:mm". */
export interface LocationTracking {
  startSchedule: (startTime?: string, endTime?: string) => void;
  /** Asks first, unless it is forced. */
  cancelSchedule: (force?: boolean) => void;
}

export interface LocationTrackingPopupProps {
  visible: boolean;
  /** Whether the firm wants attendance outside of the office to be asked for. */
  RequestGeoAttendance: boolean;
  onClose: () => void;
  /** Called with nothing when the popup goes. */
  childRef: (popup: LocationTracking | null) => void;
}

export function LocationTrackingPopup(_props: LocationTrackingPopupProps) {
  return null;
}
