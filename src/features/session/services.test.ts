import { waitFor } from '@testing-library/react-native';

import { AppServices } from '@/core/client/AppServices';
import { store, updateMenuOptions } from '@/core/store';
import type { UserInfo } from '@/core/types';
import { clearUserInfo } from '@/core/user';

import { loginUser } from './services';

jest.mock('@/platform/geofences', () => ({ setGeofences: jest.fn() }));
jest.mock('@/core/settings', () => ({ settings: { passwordSecretKey: 'secret' } }));

test('the next user of the phone has none of the rights of the last one', async () => {
  store.dispatch(updateMenuOptions([{ MenuName: 'Recruitment' }]));
  jest.spyOn(AppServices, 'signIn').mockResolvedValue({ EmployeeID: 34, UserID: '34' } as UserInfo);
  jest.spyOn(AppServices, 'send').mockReturnValue(new Promise(() => {})); // the app may end before there is a menu

  void loginUser('sunniva', 'welcome1', '100');
  await waitFor(() => expect(store.getState().userInfo).toMatchObject({ EmployeeID: 34 }));
  expect(store.getState().menuOptions).toEqual([]);
});

test('nobody is signed in whose new credential the firm does not take', async () => {
  jest.spyOn(AppServices, 'signIn').mockResolvedValue({ EmployeeID: 34, UserID: '34' } as UserInfo);
  jest.spyOn(AppServices, 'send').mockImplementation(async () => {
    clearUserInfo();
    throw { type: 'FAILURE' };
  });
  await expect(loginUser('sunniva', 'welcome1', '100')).rejects.toMatchObject({ type: 'FAILURE' });
});
