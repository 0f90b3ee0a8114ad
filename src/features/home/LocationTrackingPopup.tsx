import { useImperativeHandle } from 'react';

import { PopupFrame } from '@/component/overlay/PopupFrame';

import { endOfDay, inAMinute, todayAt } from './tracking/schedule';
import { cancelTracking, startTracking } from './tracking/tracker';
import { TrackingForm } from './tracking/TrackingForm';

/** Starts and ends the tracking of the user's way for others; times are written "HH:mm". */
export interface LocationTracking {
  startSchedule: (startTime?: string, endTime?: string) => void;
  /** Asks first, unless it is forced. */
  cancelSchedule: (force?: boolean) => void;
}

interface LocationTrackingPopupProps {
  visible: boolean;
  /** Whether the firm wants attendance outside of the office to be asked for. */
  RequestGeoAttendance: boolean;
  onClose: () => void;
  /** Called with nothing when the popup goes. */
  childRef: (popup: LocationTracking | null) => void;
}

export function LocationTrackingPopup({ visible, childRef, ...form }: LocationTrackingPopupProps) {
  useImperativeHandle(childRef, () => handle, []);
  return (
    <PopupFrame visible={visible} title="Location Tracking" onClose={form.onClose}>
      <TrackingForm {...form} />
    </PopupFrame>
  );
}

const handle: LocationTracking = {
  startSchedule: (startTime, endTime) =>
    void startTracking(startTime ? todayAt(startTime) : inAMinute(), endTime ? todayAt(endTime) : endOfDay()),
  cancelSchedule: (force) => void cancelTracking(force),
};
