import { AppServices } from '@/core/AppServices';
import {
  store,
  updateChatCount,
  updateEmployerCustomFields,
  updateHasReportees,
  updateIsTrackingOn,
  updateLocationSchedule,
  updateMenuOptions,
  updateTabOptions,
  updateTNEClaims,
  updateTrainingClaims,
} from '@/core/store';
import type { UserInfo } from '@/core/types';

import { loginUser } from './services';

jest.mock('@/core/settings', () => ({ settings: { passwordSecretKey: 'secret' } }));

test('the next user of the phone has none of the rights of the last one, whose way is no longer recorded', async () => {
  store.dispatch(updateChatCount(5));
  store.dispatch(updateMenuOptions([{ MenuName: 'Recruitment' }]));
  store.dispatch(updateTabOptions(['Leave']));
  store.dispatch(updateTNEClaims([{ CID: '1' }]));
  store.dispatch(updateTrainingClaims([{ CID: '2' }]));
  store.dispatch(updateHasReportees(3));
  store.dispatch(updateEmployerCustomFields({ BusinessUnit: 'Studio' }));
  store.dispatch(updateLocationSchedule({ employeeId: 21, startTime: '', endTime: '' }));
  store.dispatch(updateIsTrackingOn(true));
  jest.spyOn(AppServices, 'signIn').mockResolvedValue({ EmployeeID: 34, UserID: '34' } as UserInfo);
  jest.spyOn(AppServices, 'send').mockReturnValue(new Promise(() => {})); // the app may end before there is a menu

  void loginUser('sunniva', 'welcome1', '100');
  await new Promise(process.nextTick);
  expect(store.getState()).toMatchObject({
    userInfo: { EmployeeID: 34 },
    chatCount: 0,
    menuOptions: [],
    tabOptions: [],
    tneClaims: [],
    trainingClaims: [],
    hasReportees: 0,
    customLabel: {},
    locationSchedule: null,
    isTrackingOn: false,
  });
});
