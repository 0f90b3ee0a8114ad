import { notices } from '@/platform/notifications.web';

import { readDevice, writeDevice } from './deviceStore';
import { publishLocalNotification } from './localNotifications';
import { makeRoomFor, onSignOut, signOut } from './signOut';
import {
  store,
  updateLocationSchedule,
  updateMenuOptions,
  updateMyTrainingFilters,
  updateNavigation,
  updateTabOptions,
  updateUserInfo,
} from './store';
import type { UserInfo } from './types';

jest.mock('@/platform/geofences', () => ({ setGeofences: jest.fn() }));
jest.mock('@/platform/notifications', () => jest.requireActual('@/platform/notifications.web'));

const noor = { Employerid: 31, EmployeeID: 7 } as UserInfo;
const duty = jest.fn();
onSignOut(() => {
  throw new Error('the socket was closed already');
});
onSignOut(duty);

/** What she leaves on the phone. */
async function work() {
  await makeRoomFor(noor);
  store.dispatch(updateUserInfo(noor));
  store.dispatch(updateNavigation('Application'));
  store.dispatch(updateMenuOptions([{ MenuName: 'Recruitment' }]));
  store.dispatch(updateTabOptions(['Leave']));
  store.dispatch(updateMyTrainingFilters({ year: '2019' }));
  store.dispatch(updateLocationSchedule({ employeeId: 7, startTime: '', endTime: '' }));
  await writeDevice('RememberDaily', { project: 4 });
  await writeDevice('LastLoggedIn', { userName: 'noor' });
  await publishLocalNotification('Check-In', 'Do you want to Check-In?', ['Yes', 'No'], 'Login');
  duty.mockClear();
}

const isClean = async () => {
  const { tabOptions, locationSchedule, myTrainingFilters } = store.getState();
  const left = [
    tabOptions.length,
    locationSchedule,
    myTrainingFilters.Year === '2019',
    await readDevice('RememberDaily'),
    notices.all().length,
  ];
  return left.every((one) => !one) && duty.mock.calls.length === 1;
};

test("signing out forgets what is the user's, and keeps what the next sign-in needs", async () => {
  await work();
  await signOut();
  expect(await isClean()).toBe(true);
  expect(store.getState()).toMatchObject({
    userInfo: null,
    navigation: 'Authentication',
    menuOptions: [{ MenuName: 'Recruitment' }],
  });
  expect(await readDevice('LastLoggedIn')).toEqual({ userName: 'noor' });
});

test.each<[who: string, user: Partial<UserInfo>, isEmpty: boolean]>([
  ['the same person goes on', { Employerid: '31', EmployeeID: '7' }, false],
  ['somebody else finds nothing', { Employerid: 31, EmployeeID: 8 }, true],
  ['nor does the same number in another firm', { Employerid: 32, EmployeeID: 7 }, true],
])('after a session that ended by itself, %s %s', async (_, user, isEmpty) => {
  await work();
  store.dispatch(updateUserInfo(null));
  await makeRoomFor(user as UserInfo);
  expect(await isClean()).toBe(isEmpty);
  expect(store.getState().menuOptions).toHaveLength(isEmpty ? 0 : 1);
});
