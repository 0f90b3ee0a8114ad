import type { Dayjs } from 'dayjs';

import AppConstants from '@/core/AppConstants';
import { isInternetAvailable, processURL } from '@/core/client/processURL';
import { now } from '@/core/dates';
import { log } from '@/core/log';
import { confirm, showFlashMessage } from '@/core/messages';
import { isAccepted, isRefused } from '@/core/sending/result';
import { store, updateCurrentTripId, updateIsTrackingOn, updateLocationSchedule } from '@/core/store';
import { randomString } from '@/core/text/format';
import { getUserInfo } from '@/core/user';
import { oneByOne } from '@/platform/oneByOne';
import { askForTracking, startPositions, stopPositions, type TrackedPosition } from '@/platform/tracking';

import { getLastPoint, getUnsentPoint, keepPoint, markPointAsSent } from './pointStore';
import { stageOf, timesOf, writeSchedule } from './schedule';
import { TrackLocation } from './services';
import { distanceFilter, nextPoints } from './way';

/** Records the user's way between these times, as a trip of its own. Resolves to whether it will. */
export async function startTracking(start: Dayjs, end: Dayjs) {
  const isOnline = await processURL(AppConstants.NodeURL).then(
    () => true,
    () => false, // which it has told the user
  );
  const user = getUserInfo();
  if (!isOnline || !user) return false;
  const permission = await askForTracking();
  if (permission !== 'granted') {
    showFlashMessage(AppConstants.ApplicationMessages.locationPermission[permission]);
    return false;
  }
  store.dispatch(updateCurrentTripId(randomString(16, 'Aa#')));
  store.dispatch(updateLocationSchedule(writeSchedule(user.EmployeeID, start, end)));
  return true;
}

/** Ends it at the user's wish. Resolves to whether it did. */
export async function cancelTracking(force = false) {
  if (!force && !(await confirm('Confirm?', 'Are you sure you want to stop tracking?'))) return false;
  store.dispatch(updateIsTrackingOn(false));
  store.dispatch(updateLocationSchedule(null));
  return true;
}

/** From now on nobody's way is recorded: the app watches the device only while the store has a schedule. */
function endTracking() {
  store.dispatch(updateCurrentTripId(''));
  store.dispatch(updateIsTrackingOn(false));
  store.dispatch(updateLocationSchedule(null));
}

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Begins and ends tracking with the schedule in the store. It is called whenever that changes, at its times, and now and
 * then, since a phone's timers rest while the app does.
 */
export async function followSchedule() {
  clearTimeout(timer);
  const { locationSchedule, locationConfig, isTrackingOn } = store.getState();
  if (!locationSchedule || stageOf(locationSchedule) === 'over') {
    if (locationSchedule) endTracking();
    return orLog(stopPositions());
  }
  const isRunning = stageOf(locationSchedule) === 'running';
  if (isRunning !== isTrackingOn) store.dispatch(updateIsTrackingOn(isRunning));
  const { start, end } = timesOf(locationSchedule);
  timer = setTimeout(followSchedule, (isRunning ? end : start).diff(now()));
  // Already before it begins: a phone lets nobody start this while the app is closed.
  await orLog(startPositions(distanceFilter(locationConfig)));
}

const orLog = (asked: Promise<void>) => asked.catch((error) => log('The device does not keep to the schedule', error));

const inTurn = oneByOne();

/** Takes positions from the device, which may have started the app for it. */
export async function recordPositions(positions: TrackedPosition[]) {
  await inTurn(async () => {
    for (const position of positions) await addToTrip(position);
    await followSchedule();
  });
  await sendPoints();
}

/** Does what could not be done at its time. */
export async function catchUp() {
  await followSchedule();
  sendPoints().catch((error) => log('The way was not sent', error)); // it may be long, and nobody waits for it
}

async function addToTrip(position: TrackedPosition) {
  const { locationSchedule, locationConfig, currentTripId, lastUser } = store.getState();
  if (!locationSchedule || stageOf(locationSchedule, position.time) !== 'running') return;
  const points = nextPoints(currentTripId, await getLastPoint(), position, locationConfig);
  for (const point of points) await keepPoint(lastUser, point);
}

let sending: Promise<void> | undefined;

/** One after the other, while others are recorded. */
const sendPoints = () =>
  (sending ??= sendAll().finally(() => {
    sending = undefined;
  }));

/** Those of somebody else wait until that person signs in again. */
async function sendAll() {
  while (await new Promise(isInternetAvailable)) {
    const user = getUserInfo();
    const next = user && (await getUnsentPoint(store.getState().lastUser));
    if (!next || getUserInfo() !== user) return;
    const result = await TrackLocation(next.point).catch((failure) => failure);
    if (!isAccepted(result) && !isRefused(result)) return;
    await markPointAsSent(next.id);
  }
}
