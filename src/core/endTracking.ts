import { store, updateCurrentTripId, updateIsTrackingOn, updateLocationSchedule } from './store';

/** From now on nobody's way is recorded: the app watches the device only while the store has a schedule. */
export function endTracking() {
  store.dispatch(updateCurrentTripId(''));
  store.dispatch(updateIsTrackingOn(false));
  store.dispatch(updateLocationSchedule(null));
}
