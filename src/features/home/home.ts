import AppConstants from '@/core/AppConstants';
import { sendWaitingLines } from '@/core/chat/chatOutbox';
import { connectChat, disconnectChat, onChatReady, startChat } from '@/core/chat/chatSocket';
import { onEvent } from '@/core/events';
import { log } from '@/core/log';
import { store } from '@/core/store';
import { isAppActive, onAppState, type AppState } from '@/platform/appState';
import { onGeofence, startGeofencing, type GeofenceEvent } from '@/platform/geofences';

import { startAttendanceService } from './AttendanceService';
import { crossFence } from './crossing';
import { createHomeState, homeScreen } from './homeState';
import type { LocationTracking } from './LocationTrackingPopup';
import { foundPlace, notePlace } from './place';
import { prepareHome } from './prepareHome';
import { createPunchFlow } from './punchFlow';
import { createRefresh } from './refresh';
import { countUnreadMessages } from './unreadMessages';
import { checkMobileAppVersion } from './versionCheck';

interface Screen {
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
}

export type Home = ReturnType<typeof createHome>;

/** The work behind the home screen, for as long as somebody is signed in. */
export function createHome() {
  const state = createHomeState();
  const refresh = createRefresh(state);
  const punches = createPunchFlow(state);

  function start(screen: Screen) {
    let isOver = false;
    const { settingsKnown, prepared, takeMissed } = prepareHome(state, () => isOver);
    const attendance = startAttendanceService({
      settingsKnown,
      settings: () => ({
        place: foundPlace(state),
        googleAPIKey: state.get().googleAPIKey,
        isGoogleKeyEnabled: state.get().isGoogleKeyEnabled,
        askLocationPermission: store.getState().showPermissionModal,
        isAutoLoginEnabled: String(store.getState().userInfo?.IsAutoPresent).toLowerCase() === 'true',
      }),
      onPromptPunchIn: punches.promptPunchIn,
      onPromptPunchOut: punches.promptPunchOut,
      onAddressDetected(currentAddress) {
        const { place } = state.get();
        state.set({ currentAddress, place: place && { ...place, address: currentAddress } });
      },
      onLocationDetected: (position, since) => notePlace(state, position, '', since),
      onAttendanceDetected(shouldShowPunchIn, shouldShowPunchOut) {
        state.set({ shouldShowPunchIn, shouldShowPunchOut });
        punches.follow(attendance.latestPunch());
      },
      onWorkLocationDetected: () => {},
      onGeofencesAdded: () => void watchGeofences(),
      requestingForPermission(requestingForPermission) {
        state.set({ requestingForPermission });
        if (!requestingForPermission) setTimeout(checkAppState, closingTime);
      },
    });
    state.set({ attendance, isAwaitingPunches: true });
    void attendance.catchUp().then(() => state.set({ isAwaitingPunches: false })); // now: punching waits for nothing else
    void attendance.findPlace(); // whoever opens the app may be about to punch
    const stops = [
      attendance.stop,
      refresh.stop,
      onAppState(handleAppStateChange),
      onEvent(AppConstants.EVENT_EMITTER_KEYS.FetchChatCountBroadcaster, countUnreadMessages),
      onChatReady(sendWaitingLines),
    ];

    /** The firm's numbers each minute, and once what depends on the user's place. */
    function performInitialActions() {
      if (state.get().appState !== 'active') return; // the user has left while the screen was being prepared
      refresh.start();
      void takeMissed();
      const { HeaderVisible, PunchInAllowed, PunchOutAllowed } = homeScreen();
      if (HeaderVisible && (PunchInAllowed || PunchOutAllowed)) void attendance.reloadData();
    }

    function handleAppStateChange(appState: AppState) {
      const last = state.get();
      if (appState === last.appState || last.requestingForPermission) return;
      state.set({ appState });
      if (appState === 'active') {
        if (!foundPlace(state)) void attendance.findPlace(); // as when the app is opened
        performInitialActions();
        connectChat();
      } else if (appState === 'inactive') {
        refresh.stop();
        disconnectChat();
      }
    }

    /** While the system asked, nothing followed the user, who may have left the app or come back to it. */
    function checkAppState() {
      if (!isOver) handleAppStateChange(isAppActive() ? 'active' : 'inactive');
    }

    async function watchGeofences() {
      if (isOver) return;
      stops.push(onGeofence(handleGeofence));
      await startGeofencing();
    }

    function handleGeofence(event: GeofenceEvent) {
      state.set({ place: null }); // the user has come or gone since
      return crossFence(event, state, attendance.checkPunchInOutFromDayHistory);
    }

    async function begin() {
      await prepared;
      if (isOver) return;
      performInitialActions();
      stops.push(screen.addListener('focus', performInitialActions), screen.addListener('blur', refresh.stop));
      state.set({ updateAvailable: await checkMobileAppVersion() });
      if (isOver || !store.getState().userConfig.ChatScreen?.isEnabled) return;
      void countUnreadMessages();
      await startChat();
      if (state.get().appState === 'active') connectChat();
    }

    begin().catch((error) => log('The home screen did not get all it needs', error));
    return () => {
      isOver = true;
      stops.forEach((stop) => stop());
    };
  }

  return { ...state, ...punches, start, setTracking: (tracking: LocationTracking | null) => state.set({ tracking }) };
}

/** Until a closed question has given the front back to the app. */
const closingTime = 1000;
