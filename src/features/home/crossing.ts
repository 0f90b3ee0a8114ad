import { now } from '@/core/dates';
import { publishLocalNotification } from '@/core/localNotifications';
import { store, updateFenceAddress, updateLastStatus } from '@/core/store';
import { getUserInfo } from '@/core/user';
import { setGeofences, type GeofenceEvent } from '@/platform/geofences';

import type { AttendanceService } from './AttendanceService';
import { promptFor } from './attendanceRules';
import { createHomeState, homeScreen, isManual, type HomeStore } from './homeState';
import { notePlace } from './place';
import { recallEmployeeConfig } from './prepareHome';
import { createPunchFlow } from './punchFlow';
import { latestOf, readKeptDay } from './punchQueue';
import type { WorkLocation } from './types';

type Ask = AttendanceService['checkPunchInOutFromDayHistory'];

/** The user has come to a work location or left it, and is asked for a punch where the day calls for one. */
export async function crossFence({ action, extras }: GeofenceEvent, home: HomeStore, ask: Ask) {
  const { lastStatus, lastStatusOn } = store.getState();
  // Many forget to check out in the evening, and come again in the morning.
  const isKnown = action === lastStatus && lastStatusOn === now().format('YYYY-MM-DD');
  if (homeScreen().RequestGeoAttendance !== false) return;
  const isInside = action === 'ENTER';
  store.dispatch(updateFenceAddress(isInside ? extras.address : '')); // also for who has punched by hand before
  if (isKnown) return;
  noteFence(extras as WorkLocation, isInside, home);
  store.dispatch(updateLastStatus(action));
  await ask(isInside, !isInside, isInside && extras.IsFaceAuthEnabled, 'geo');
  if (!isInside) home.set({ place: null }); // who leaves is soon somewhere else
}

/** The punch that may follow would otherwise tell the place where the app was last open. */
function noteFence({ Latitude, Longitude, address }: WorkLocation, isInside: boolean, home: HomeStore) {
  const position = { latitude: Number(Latitude), longitude: Number(Longitude) };
  notePlace(home, position, address);
  if (isInside && address) home.set({ currentAddress: address });
}

/** The same without a home screen: the day is the one that the device has kept. */
export async function crossFenceWhileAway(event: GeofenceEvent) {
  if (!getUserInfo()) return endReminders();
  const home = createHomeState();
  await recallEmployeeConfig(home);
  const latest = latestOf(await readKeptDay());
  const { promptPunchIn, promptPunchOut } = createPunchFlow(home);
  await crossFence(event, home, async (canPunchIn, canPunchOut, faceAuthEnabled) => {
    const prompt = promptFor(latest, canPunchIn, canPunchOut, isManual());
    if (prompt === 'in') await promptPunchIn(faceAuthEnabled);
    if (prompt === 'out') await promptPunchOut();
  });
}

/** The session has ended by itself. It is said once: whoever signs in again is watched again. */
async function endReminders() {
  store.dispatch(updateFenceAddress('')); // nothing would tell that the user has left
  await setGeofences([]);
  const text = 'You are signed out, so nothing reminds you to check in or out. Please open Quorvane and sign in.';
  await publishLocalNotification('Quorvane', text);
}
