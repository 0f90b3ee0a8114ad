import { AppServices } from '@/core/AppServices';
import {
  store,
  updateEmployerCustomFields,
  updateHasReportees,
  updateIsTrackingOn,
  updateLocationSchedule,
  updateTabOptions,
  updateTNEClaims,
  updateTrainingClaims,
} from '@/core/store';
import type { UserInfo } from '@/core/types';

import { loginUser } from './services';

jest.mock('@/core/settings', () => ({ settings: { passwordSecretKey: 'secret' } }));

test('the next user of the phone has none of the rights of the last one, whose way is no longer recorded', async () => {
  store.dispatch(updateTabOptions(['Leave']));
  store.dispatch(updateTNEClaims([{ CID: '1' }]));
  store.dispatch(updateTrainingClaims([{ CID: '2' }]));
  store.dispatch(updateHasReportees(3));
  store.dispatch(updateEmployerCustomFields({ BusinessUnit: 'Studio' }));
  store.dispatch(updateLocationSchedule({ employeeId: 21, startTime: '', endTime: '' }));
  store.dispatch(updateIsTrackingOn(true));
  jest.spyOn(AppServices, 'signIn').mockResolvedValue({ EmployeeID: 34, UserID: '34' } as UserInfo);
  jest.spyOn(AppServices, 'send').mockRejectedValue({ type: 'FAILURE', payload: null });

  await loginUser('sunniva', 'welcome1', '100');
  expect(store.getState()).toMatchObject({
    userInfo: { EmployeeID: 34 },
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
