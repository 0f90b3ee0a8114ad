import { act, render, screen } from '@testing-library/react-native';

import { navigationRef, RootNavigation } from '@/core/RootNavigation';
import { restoreStore } from '@/core/savedStore';
import {
  store,
  updateCustomerNumber,
  updateMenuOptions,
  updateNavigation,
  updateUserConfiguration,
} from '@/core/store';
import { onNoticePressed } from '@/platform/notifications';

import { App } from './App';

jest.mock('@/core/savedStore', () => ({ restoreStore: jest.fn() }));
jest.mock('@/platform/fonts', () => ({ loadFonts: async () => {} }));
jest.mock('@/platform/notifications', () => ({ onNoticePressed: jest.fn(), prepareNotices: async () => {} }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('./screens', () => ({
  screenOf: (name: string) => (name === 'TABS' ? jest.requireActual('./Tabs').Tabs : () => null),
}));

test('the navigator waits for the saved state; then a pressed notice opens the home tab', async () => {
  const [pressNotice] = jest.mocked(onNoticePressed).mock.calls[0];
  let restored = () => {};
  jest.mocked(restoreStore).mockReturnValue(new Promise((resolve) => (restored = resolve)));
  store.dispatch(updateCustomerNumber('100'));
  store.dispatch(updateMenuOptions([{ MenuName: 'Tasklane' }]));
  store.dispatch(updateUserConfiguration({ HomeScreen: { AllowedOptions: ['Tasklane'] } }));
  store.dispatch(updateNavigation('Application'));

  render(<App />);
  await act(async () => {});
  expect(navigationRef.isReady()).toBe(false);
  await act(async () => pressNotice({ messageId: 'too early', userInfo: null }));

  await act(async () => restored());
  act(() => RootNavigation.navigate('TABS_TASKLANE'));
  expect(screen.getByRole('tab', { name: 'Timesheets' })).toBeSelected();
  await act(async () => pressNotice({ messageId: '7', userInfo: null }));
  expect(screen.getByRole('tab', { name: 'Home' })).toBeSelected();
});
