import { store } from '@/core/store';
import { isAppActive, type AppState } from '@/platform/appState';

import type { AttendanceService } from './AttendanceService';
import type { LocationTracking } from './LocationTrackingPopup';
import { allowedTiles, type HomeTile } from './tiles';
import type { FoundPlace } from './types';

/** What the home screen shows, and what the work behind it has found out. */
export interface HomeState {
  tiles: HomeTile[];
  /** Hours and minutes, today and since Monday. */
  daysWorksHrs: string;
  weekWorkHrs: string;
  /** Of the place where the user is, or why there is none. */
  currentAddress: string;
  /** Where the user was found since the app was started. */
  place: FoundPlace | null;
  shouldShowPunchIn: boolean;
  shouldShowPunchOut: boolean;
  /** The firm has not told yet what the user can do next. */
  isAwaitingPunches: boolean;
  /** Kinds of work that wait for the user. */
  notificationCount: number;
  updateAvailable: boolean;
  /** The firm wants to know where the user goes. */
  shouldTrackLocation: boolean;

  appState: AppState;
  /** A question of the system is open, which makes the app inactive for as long. */
  requestingForPermission: boolean;
  googleAPIKey: string;
  isGoogleKeyEnabled: boolean;
  /** Who comes or goes is checked in and out without a question. */
  isAutoCheckInOutEnabled: boolean;
  /** The approved session outside of the office that is under way, as "HH:mm". */
  session: { start: string; end: string } | null;
  attendance: AttendanceService | null;
  tracking: LocationTracking | null;
}

export type HomeStore = ReturnType<typeof createHomeState>;

/** What the firm has chosen for this screen. */
export const homeScreen = () => store.getState().userConfig.HomeScreen ?? {};

/** Whether punches are made by hand, and not only where the user is. */
export const isManual = () => Boolean(homeScreen().ManualPunchInEnabled);

export function createHomeState() {
  let state: HomeState = {
    tiles: allowedTiles(store.getState(), false),
    daysWorksHrs: '00:00',
    weekWorkHrs: '00:00',
    currentAddress: '',
    place: null,
    shouldShowPunchIn: false,
    shouldShowPunchOut: false,
    isAwaitingPunches: false,
    notificationCount: 0,
    updateAvailable: false,
    shouldTrackLocation: false,
    appState: isAppActive() ? 'active' : 'inactive',
    requestingForPermission: false,
    googleAPIKey: '',
    isGoogleKeyEnabled: false,
    isAutoCheckInOutEnabled: false,
    session: null,
    attendance: null,
    tracking: null,
  };
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    set(changes: Partial<HomeState>) {
      state = { ...state, ...changes };
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
