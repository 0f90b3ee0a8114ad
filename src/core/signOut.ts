import { forgetFiles } from '@/platform/files';
import { setGeofences } from '@/platform/geofences';
import { removeNotices } from '@/platform/notifications';
import { isSignedOut, onSignedOut, setSignedOut } from '@/platform/otherWindows';

import AppConstants from './AppConstants';
import { writeDevice } from './deviceStore';
import { log } from './log';
import { Routes } from './routes';
import { forgetUserState, store, updateLastUser, updateMenuOptions, updateNavigation } from './store';
import type { UserInfo } from './types';
import { clearUserInfo, getUserInfo } from './user';
import { forgetDrafts } from './useKept';

const { CustomerSettings, DeviceAuthType, DontShowVersion, LastLoggedIn, TouchIdEnabled } = AppConstants.STORAGE_KEYS;

/** Of what the device keeps under a name, these are the firm's and the device's, or for the next sign-in. */
const staying: string[] = [CustomerSettings, DeviceAuthType, DontShowVersion, LastLoggedIn, TouchIdEnabled];
const personal = Object.values(AppConstants.STORAGE_KEYS).filter((key) => !staying.includes(key));

const duties: (() => unknown)[] = [
  () => setGeofences([]),
  () => removeNotices(['Login', 'Logout']), // their "Yes" would be the next person's punch
  ...personal.map((key) => () => writeDevice(key, {})),
  forgetFiles,
  forgetDrafts,
];

/**
 * For what a feature keeps or runs in the user's name: `onSignOut(() => sockets.close())`, once, where that is made. What
 * still waits to be sent stays, under its owner.
 */
export const onSignOut = (duty: () => unknown) => void duties.push(duty);

/** One that fails keeps no other from being done. */
export const forgetUser = () =>
  Promise.all(
    duties.map(async (duty) => {
      try {
        await duty();
      } catch (error) {
        log('Something of the last user is still there', error);
      }
    }),
  );

const nameOf = ({ Employerid, EmployeeID }: UserInfo) => `${Employerid}/${EmployeeID}`;

/** At the user's wish. A session that ends by itself ends without this: the same person may go on with what is open. */
export async function signOut() {
  const user = getUserInfo();
  if (user) setSignedOut(nameOf(user), true);
  const cleared = new Promise<void>((resolve) => clearUserInfo(resolve));
  await forgetUser();
  await cleared;
  store.dispatch(updateNavigation(Routes.Login));
  store.dispatch(forgetUserState()); // not earlier: screens that are still open would show themselves to nobody
}

/** Resolves to whether the user has signed out in another window; then this one follows. */
export async function followSignOut() {
  const user = getUserInfo();
  const isOut = !!user && isSignedOut(nameOf(user));
  if (isOut) await signOut();
  return isOut;
}
onSignedOut(followSignOut);

/** Before a user is signed in: leaves nothing there of somebody else, however that session ended. */
export async function makeRoomFor(userInfo: UserInfo) {
  const user = nameOf(userInfo);
  setSignedOut(user, false);
  if (store.getState().lastUser === user) return;
  await forgetUser();
  store.dispatch(forgetUserState());
  store.dispatch(updateMenuOptions([]));
  store.dispatch(updateLastUser(user));
}
