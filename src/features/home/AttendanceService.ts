import AppConstants from '@/core/AppConstants';
import { AppServices } from '@/core/client/AppServices';
import { now } from '@/core/dates';
import { onEvent } from '@/core/events';
import { log } from '@/core/log';
import { isInternetAvailable } from '@/core/client/processURL';
import { store } from '@/core/store';
import type { Coordinates } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { wait } from '@/core/wait';
import { isAppActive, onAppState } from '@/platform/appState';
import { setGeofences } from '@/platform/geofences';
import { askForLocation, getPosition } from '@/platform/location';

import {
  buttonsFor,
  findInside,
  geofenceOf,
  isByHand,
  isTracked,
  promptFor,
  type LatestPunch,
} from './attendanceRules';
import {
  deleteAllWorkLocations,
  getAllGeoLocationAddress,
  getAllWorkLocation,
  insertGeoLocation,
  insertWorkLocation,
  today,
} from './attendanceStore';
import { homeScreen, isManual } from './homeState';
import { findWaitingPunches, sendWaitingPunches } from './punches';
import { latestOf, readDay, readKeptDay } from './punchQueue';
import { getWorkLocation, postSaveWorkLocation } from './services';
import type { AttendanceHome, PunchMode, WorkLocation } from './types';

const { locationPermission, locationTracking, addressNotFound, deviceOffline } = AppConstants.ApplicationMessages;

/** What is shown in the place of an address. */
const noAddress = {
  denied: locationPermission.denied,
  approximate: locationPermission.approximate,
  disabled: locationPermission.disabled,
  trackingDenied: locationTracking.denied,
  unavailable: locationPermission.notAvailable,
  late: locationPermission.failed,
};

/** How long the buttons wait for the firm, before they follow what the device knows. */
const patience = 5000;

/** How soon the app tries again to send what waits on the device, and how late: a firm in trouble has many such apps. */
const retryTime = { first: 10_000, longest: 60_000 };

const isOnline = () => new Promise<boolean>(isInternetAvailable);
/** What stands for an address where nobody knows one. */
const inNumbers = ({ latitude, longitude }: Coordinates) => `Latitude - ${latitude}, Longitude - ${longitude}`;
/** Addresses are shown as they come, which only texts can be. */
const textOnly = (address: unknown) => (typeof address === 'string' ? address : '');

/**
 * Finds out which punches the user can make now and when to ask for one. The home screen makes it when it mounts and
 * stops it when it goes.
 */
export interface AttendanceService {
  /** Work locations, punches of the day, position. */
  reloadData(): Promise<void>;
  /**
   * Only the punches of the day, and with them the buttons. These follow a punch that was `made` just now at once,
   * however long the firm takes to tell.
   */
  getPunchInOutHistory(made?: LatestPunch): Promise<void>;
  /** Sends what waits on the device, and asks for the day's punches unless the firm has told them. Never rejects. */
  catchUp(): Promise<void>;
  /** The last one of the day, as far as it is known. */
  latestPunch(): LatestPunch | undefined;
  /** Looks where the device is and for its address, without any question before or after. Never rejects. */
  findPlace(): Promise<void>;
  /** Asks who has come or gone for a punch when the day's punches call for it; resolves once that is done or asked. */
  checkPunchInOutFromDayHistory(
    canPunchIn: boolean,
    canPunchOut: boolean,
    faceAuthEnabled: boolean,
    mode?: PunchMode,
  ): Promise<unknown>;
  stop(): void;
}

export function startAttendanceService(screen: AttendanceHome): AttendanceService {
  let home: AttendanceHome | undefined = screen;
  let locations: WorkLocation[] = [];
  let hasFetchedLocations = false;
  let latest: LatestPunch | undefined;
  /** On which day that was found out. */
  let latestOn: string | undefined;
  /** On which day the firm has last told the day's punches. */
  let toldOn: string | undefined;
  /** Work locations that the device knows of, but may not watch before the user has allowed it. */
  let hasNewFences = false;
  let isAllowed = false;
  let historyLoads = 0;
  /** The latest of them that has told anything. */
  let shownLoad = 0;
  let finding: Promise<void> | undefined;
  let locating: Promise<void> | undefined;
  let settling: Promise<void> | undefined;
  let nextTry: ReturnType<typeof setTimeout> | undefined;
  let pause = retryTime.first;

  async function reloadData() {
    const before = home?.settings().place?.foundAt;
    if (!home?.settings().isAutoLoginEnabled) {
      await loadLocations().catch((error) => log('The work locations are not known', error));
      await getPunchInOutHistory();
    }
    const { place, askLocationPermission } = home?.settings() ?? {};
    if (place && isAllowed) checkPlace(place.foundAt !== before);
    else if (!askLocationPermission) await (finding ??= findPosition().finally(() => (finding = undefined)));
  }

  async function loadLocations() {
    if (hasFetchedLocations) return;
    const answer = (await isOnline()) && (await getWorkLocation().catch(() => undefined));
    const told = answer && (answer.payload || []);
    if (!Array.isArray(told)) {
      locations = await getAllWorkLocation(); // nobody answered, or a sign-in page on the way
      return;
    }
    locations = recordsIn(told).map((one) => ({ ...one, address: textOnly(one.address) }));
    hasFetchedLocations = true;
    void keepLocations(locations).catch((error) => log('The work locations could not be kept', error));
    void watchLocations(locations).catch((error) => log('The work locations are not watched', error));
  }

  async function watchLocations(all: WorkLocation[]) {
    const areWanted = homeScreen().RequestGeoAttendance === false;
    const fences = areWanted ? all.filter(isTracked).map(geofenceOf) : [];
    await setGeofences(fences);
    hasNewFences = fences.length > 0;
    tellOfFences();
  }

  function tellOfFences() {
    if (!hasNewFences || !isAllowed) return;
    hasNewFences = false;
    home?.onGeofencesAdded();
  }

  async function getPunchInOutHistory(made?: LatestPunch) {
    const load = ++historyLoads;
    const show = (newest: LatestPunch | undefined) => {
      if (load < shownLoad) return; // a later one knows better
      shownLoad = load;
      showButtons(newest);
    };
    if (made) {
      show(made);
      finding = undefined; // who has just punched is not asked for another one
    }
    const asked = readLatest();
    const isSlow = await Promise.race([asked.then(() => false), wait(patience).then(() => true)]);
    if (isSlow) show(await readKeptLatest());
    show(await asked);
    void planNextTry();
  }

  function showButtons(newest: LatestPunch | undefined) {
    const buttons = buttonsFor(newest, isManual(), locations.length > 0);
    if (!buttons) return;
    latest = newest;
    latestOn = today();
    home?.onAttendanceDetected(buttons.checkIn, buttons.checkOut);
  }

  /** The day's latest punch; without an answer of the firm the latest that the device knows of. */
  async function readLatest(): Promise<LatestPunch | undefined> {
    const day = today();
    const told =
      (await isOnline()) && (await readDay().catch((error) => log('The punches of the day are not known', error)));
    toldOn = told ? day : undefined;
    return told ? latestOf(told) : readKeptLatest();
  }

  const readKeptLatest = () => readKeptDay().then(latestOf, () => latest);

  async function settlePunches() {
    if (!homeScreen().HeaderVisible || home?.settings().isAutoLoginEnabled) return;
    if (toldOn !== today()) await getPunchInOutHistory();
    if (toldOn && (await sendWaitingPunches())) await getPunchInOutHistory();
  }

  const catchUp = () =>
    (settling ??= settlePunches()
      .catch((error) => log('Some punches still wait on the device', error))
      .finally(() => {
        settling = undefined;
        void planNextTry();
      }));

  /** The network, the firm or a sign-in page on the way can be ready for what waits at any moment. */
  async function planNextTry() {
    const waiting = await findWaitingPunches().catch(() => []);
    clearTimeout(nextTry);
    if (!waiting.length) pause = retryTime.first;
    else if (home) nextTry = setTimeout(tryAgain, pause);
  }

  async function tryAgain() {
    const isAsking = await isOnline(); // without a network, a try costs the firm nothing
    pause = isAsking ? Math.min(pause * 1.5, retryTime.longest) : retryTime.first;
    void catchUp();
  }

  /** Asks for the permission first. */
  async function findPosition() {
    home?.requestingForPermission(true);
    await wait(500); // the question makes the app inactive: let it know first
    const answer = await askForLocation().catch(() => 'late' as const);
    home?.requestingForPermission(false);
    if (answer !== 'granted') return home?.onAddressDetected(noAddress[answer]);
    isAllowed = true;
    tellOfFences();
    if (!home?.settings().place) await locate();
    else if (finding) checkPlace(true);
  }

  /** One look serves all who want to know. */
  const locate = () =>
    (locating ??= takePosition()
      .catch((error) => log('The place is not known', error))
      .finally(() => (locating = undefined)));

  async function takePosition() {
    const since = Date.now();
    const found = await getPosition(10_000);
    if (typeof found === 'string') return home?.onAddressDetected(noAddress[found]);
    home?.onLocationDetected(found, since);
    if (finding) checkPlace(true);
    home?.onAddressDetected(await findAddress(found));
  }

  async function findAddress(found: Coordinates) {
    const { latitude, longitude } = found;
    const known = await getAllGeoLocationAddress(latitude, longitude).catch(() => []);
    const kept = known.find(({ IsAddressValid }) => IsAddressValid);
    if (kept) return kept.Address;
    if (!(await isOnline())) return deviceOffline;
    await home?.settingsKnown;
    const { googleAPIKey, isGoogleKeyEnabled } = home?.settings() ?? {};
    if (!googleAPIKey || !isGoogleKeyEnabled) return inNumbers(found);

    const url = `${AppConstants.GeoLocationURL}${latitude},${longitude}&key=${encodeURIComponent(googleAPIKey)}`;
    const answer = await AppServices.sendExternalGetRequest(url).catch(() => null);
    if (!answer) return inNumbers(found); // an earlier address would go with the next punch
    const Address = textOnly(answer.payload?.results?.[0]?.formatted_address);
    if (!Address) return addressNotFound;
    const entry = { IsAddressValid: true, Latitude: latitude, Longitude: longitude, Address };
    void insertGeoLocation(entry).catch((error) => log('The address could not be kept', error));
    return Address;
  }

  /** Whether the user is at work, and what follows from it. */
  function checkPlace(isNewPosition: boolean) {
    const tracked = locations.filter(isTracked);
    const position = home?.settings().place;
    if (!position || !tracked.length) return;
    if (!isAppActive() && latest && isByHand(latest)) return; // who only looked in wants nothing undone
    const inside = findInside(tracked, position);
    if (!inside) return void promptWhenDue(false, true, false);
    if (isNewPosition) {
      const { latitude, longitude } = position;
      void postSaveWorkLocation(latitude, longitude).catch((error) => log('The position was not saved', error));
    }
    home?.onWorkLocationDetected(inside.LocationName ?? '');
    void promptWhenDue(true, false, inside.IsFaceAuthEnabled);
  }

  async function promptWhenDue(
    canPunchIn: boolean,
    canPunchOut: boolean,
    faceAuthEnabled: boolean,
    mode: PunchMode = 'geo',
  ) {
    // Who comes in the morning was out, checked out or not; who is there past midnight is still at work.
    if (canPunchIn && latestOn !== today() && now().hour() >= 4) latest = undefined;
    const prompt = promptFor(latest, canPunchIn, canPunchOut, isManual());
    if (prompt === 'in') await home?.onPromptPunchIn(faceAuthEnabled, mode);
    if (prompt === 'out') await home?.onPromptPunchOut(isManual() ? undefined : mode);
  }

  const ends = [
    onAppState((state) => {
      if (state === 'active' && !home?.settings().isAutoLoginEnabled) void getPunchInOutHistory();
    }),
    onEvent('NotificationActionBroadcaster', (data) => {
      if (data?.attendanceServiceRefresh) void getPunchInOutHistory();
    }),
  ];

  return {
    reloadData,
    getPunchInOutHistory,
    catchUp,
    latestPunch: () => latest,
    async findPlace() {
      if (locating || store.getState().currentLocation) await locate(); // else a browser would ask for the permission
    },
    checkPunchInOutFromDayHistory: promptWhenDue,
    stop() {
      home = undefined;
      clearTimeout(nextTry);
      ends.forEach((end) => end());
    },
  };
}

async function keepLocations(locations: WorkLocation[]) {
  await deleteAllWorkLocations();
  for (const location of locations) await insertWorkLocation(location);
}
