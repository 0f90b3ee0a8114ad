import { act, render, screen } from '@testing-library/react-native';

import { navigationRef } from '@/core/navigationRef';
import { RootNavigation } from '@/core/RootNavigation';
import { openStore } from '@/core/savedStore';
import {
  store,
  updateCustomerNumber,
  updateMenuOptions,
  updateNavigation,
  updateUserConfiguration,
  updateUserInfo,
} from '@/core/store';
import type { UserInfo } from '@/core/types';
import { onNoticePressed } from '@/platform/notifications';

import { App } from './App';

jest.mock('@/platform/appState', () => {
  const waiting: (() => void)[] = [];
  return {
    isAppActive: () => false,
    onAppState: () => () => {},
    untilActive: () => new Promise<void>((resolve) => waiting.push(resolve)),
    comeToFront: () => waiting.forEach((goOn) => goOn()),
  };
});
let mockRestored = () => {};
jest.mock('@/core/savedStore', () => ({
  openStore: jest.fn(() => new Promise<void>((resolve) => (mockRestored = resolve))),
}));
jest.mock('@/platform/notifications', () => ({ onNoticePressed: jest.fn(), prepareNotices: async () => {} }));
jest.mock('./screens', () => ({
  screenOf: (name: string) => (name === 'TABS' ? jest.requireActual('./Tabs').Tabs : () => null),
}));

test('the navigator waits for the user and the saved state; then a pressed notice opens the home tab', async () => {
  const [pressNotice] = jest.mocked(onNoticePressed).mock.calls[0];
  store.dispatch(updateCustomerNumber('100'));
  store.dispatch(updateMenuOptions([{ MenuName: 'Tasklane' }]));
  store.dispatch(updateUserConfiguration({ HomeScreen: { AllowedOptions: ['Tasklane'] } }));
  store.dispatch(updateUserInfo({ EmployeeID: 21 } as UserInfo));
  store.dispatch(updateNavigation('Application'));

  render(<App />);
  await act(async () => {});
  expect(openStore).not.toHaveBeenCalled(); // a phone that starts the app for something else may be locked
  await act(async () => jest.requireMock('@/platform/appState').comeToFront());
  expect(navigationRef.isReady()).toBe(false);
  await act(async () => pressNotice({ messageId: 'too early', userInfo: null }));

  await act(async () => mockRestored());
  act(() => RootNavigation.navigate('TABS_TASKLANE'));
  expect(screen.getByRole('button', { name: 'Timesheets' })).toBeSelected();
  await act(async () => pressNotice({ messageId: '7', userInfo: null }));
  expect(screen.getByRole('button', { name: 'Home' })).toBeSelected();
});
