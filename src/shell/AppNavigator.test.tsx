import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';

import { navigationRef } from '@/core/navigationRef';
import { RootNavigation } from '@/core/RootNavigation';
import type { RouteName } from '@/core/routes';
import {
  store,
  updateChatCount,
  updateMenuOptions,
  updateNavigation,
  updateUserConfiguration,
  updateUserInfo,
} from '@/core/store';
import type { UserInfo } from '@/core/types';

import { AppNavigator } from './AppNavigator';

const mockFails = { News: false };
const mockOpened = jest.fn();
jest.mock('./screens', () => ({
  screenOf: (name: string) => {
    if (name === 'TABS') return jest.requireActual('./Tabs').Tabs;
    return name === 'NEWS' ? mockNews : () => null;
  },
}));
function mockNews() {
  if (mockFails.News) throw new Error('no news');
  // eslint-disable-next-line react-hooks/rules-of-hooks -- a screen
  useState(mockOpened);
  return null;
}

function start(navigation: string, options: string[] = ['Leaves', 'Tasklane'], chat = true) {
  const menuOptions = [{ MenuName: 'Leave &amp; Attendance' }, { MenuName: 'Tasklane' }];
  store.dispatch(updateMenuOptions(menuOptions));
  store.dispatch(updateUserConfiguration({ HomeScreen: { AllowedOptions: options }, ChatScreen: { isEnabled: chat } }));
  store.dispatch(updateUserInfo({ UserID: '7' } as UserInfo));
  store.dispatch(updateNavigation(navigation));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <AppNavigator />
      </NavigationContainer>
    </Provider>,
  );
}

/** What is open: the tab in front and its screens, and what lies above the tabs. */
function open() {
  const [first, ...above] = navigationRef.getRootState()!.routes;
  const tabs = first.state;
  if (!tabs) return [first, ...above].map((route) => route.name).join(' > ');
  const tab = tabs.routes[tabs.index!];
  return [tab, ...(tab.state?.routes ?? []), ...above].map((route) => route.name).join(' > ');
}

const go = (name: RouteName | 'back') =>
  act(() => void (name === 'back' ? RootNavigation.goBack() : RootNavigation.navigate(name)));

test.each([
  ['', 'Loading'],
  ['HOME', 'Loading'],
  ['Employer', 'Employer'],
  ['Authentication', 'Authentication'],
  ['FingerPrint', 'FingerPrint'],
  ['WelcomeBack', 'WelcomeBack'],
  ['Application', 'TABS_HOME > HOME'],
])('"%s" in the store shows %s', (navigation, shown) => {
  start(navigation);
  expect(open()).toBe(shown);
});

test('signing out closes every screen, before one is drawn for nobody', () => {
  start('Application');
  go('NEWS');
  act(() => void store.dispatch(updateUserInfo(null)));
  expect(navigationRef.isReady()).toBe(false);
  act(() => void store.dispatch(updateNavigation('Authentication')));
  go('FORGOT_PASSWORD');
  act(() => void store.dispatch(updateUserInfo({ UserID: '7' } as UserInfo)));
  expect(open()).toBe('Authentication > FORGOT_PASSWORD');
  act(() => void store.dispatch(updateNavigation('Application')));
  expect(open()).toBe('TABS_HOME > HOME');
});

const all = ['Leaves', 'Tasklane'];
test.each<[what: string, options: string[], steps: (RouteName | 'back')[], shown: string]>([
  [
    'the current tab, when it has the screen',
    all,
    ['TABS_LEAVE', 'LEAVE_STATUS'],
    'TABS_LEAVE > LEAVES > LEAVE_STATUS',
  ],
  ['the tab that has the screen', all, ['TABS_LEAVE', 'NEWS'], 'TABS_HOME > HOME > NEWS'],
  ['a tab never opened, above its first screen', all, ['EDIT_TASK', 'SEARCH_CHAT'], 'TABS_CHAT > CHAT > SEARCH_CHAT'],
  ['back to the tab that a screen was opened from', all, ['TABS_LEAVE', 'NEWS', 'back'], 'TABS_LEAVE > LEAVES'],
  ['there also when it was opened again', all, ['TABS_LEAVE', 'NEWS', 'NEWS', 'back'], 'TABS_LEAVE > LEAVES'],
  ['an open screen instead of a second one', all, ['NEWS', 'TEAM', 'NEWS'], 'TABS_HOME > HOME > NEWS'],
  ['above the tabs', all, ['NEWS', 'CHAT_ROOM'], 'TABS_HOME > HOME > NEWS > CHAT_ROOM'],
  ['from above the tabs', all, ['CHAT_ROOM', 'NEWS'], 'TABS_HOME > HOME > NEWS'],
  ['the home tab with what is open in it', all, ['NEWS', 'TABS_CHAT', 'TABS_HOME'], 'TABS_HOME > HOME > NEWS'],
  ['the home screens of a user without tabs', [], ['NEWS', 'CHAT_ROOM', 'TABS_HOME'], 'TABS_HOME > HOME > NEWS'],
])('navigating opens %s', (_, options, steps, shown) => {
  start('Application', options, options.length > 0);
  steps.forEach(go);
  expect(open()).toBe(shown);
});

const day = { inputData: { fromDate: '05-Mar-2021' } };
const said = { inputData: { currentPageTitle: 'Leave' } };
test.each<[what: string, first: object | undefined, then: object | undefined, opened: number]>([
  ['anew for something else', { currentpage: 0 }, { currentpage: 1 }, 2],
  ['anew for the same', day, day, 2],
  ['anew for something, after nothing', undefined, day, 2],
  ['as it was left when it is returned to', day, undefined, 1],
  ['as it was left when it is only named', { from: 'Home' }, { from: 'voice' }, 1],
  ['in its usual state when it is named', { currentpage: 1 }, { from: 'voice' }, 2],
  ['as it is, to take in what is said', said, said, 1],
  ['anew for what is said after it was for a day', day, said, 2],
])('an open screen is shown %s', (_, first, then, opened) => {
  start('Application');
  mockOpened.mockClear();
  const openNews = RootNavigation.navigate as (name: string, params?: object) => void;
  act(() => openNews('NEWS', first));
  act(() => openNews('TEAM'));
  act(() => openNews('NEWS', then));
  go('TABS_LEAVE');
  act(() => openNews('NEWS')); // from another tab, which back returns to
  go('back');
  expect(open()).toBe('TABS_LEAVE > LEAVES');
  expect(mockOpened).toHaveBeenCalledTimes(opened);
});

test('two moves at once both count', () => {
  start('Application');
  go('TABS_CHAT');
  act(() => {
    RootNavigation.navigate('TABS_HOME');
    RootNavigation.navigate('NEWS');
  });
  expect(open()).toBe('TABS_HOME > HOME > NEWS');
});

test('the tab bar has the voice button and counts unread chats; without tabs there is none', () => {
  start('Application');
  const names = () => screen.queryAllByRole(/^(tab|button)$/).map((button) => button.props.accessibilityLabel);
  expect(names()).toEqual(['Home', 'Leaves', 'Timesheets', 'Chat', 'Voice command']);
  act(() => void store.dispatch(updateChatCount(3)));
  expect(screen.getByRole('button', { name: 'Chat, 3 unread' })).toHaveTextContent('3Chat');
  act(() => void store.dispatch(updateUserConfiguration({})));
  expect(names()).toEqual([]);
});

test('a pressed tab shows what is open in it; the one in view, its first screen', async () => {
  start('Application');
  go('NEWS');
  fireEvent.press(screen.getByLabelText('Leaves'));
  fireEvent.press(screen.getByLabelText('Home'));
  expect(open()).toBe('TABS_HOME > HOME > NEWS');
  fireEvent.press(screen.getByLabelText('Home'));
  await waitFor(() => expect(open()).toBe('TABS_HOME > HOME'));
});

test('a screen that fails offers another try and the way home', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  mockFails.News = true;
  start('Application');
  go('NEWS');
  expect(screen.getByRole('alert')).toHaveTextContent('Something went wrong.');

  mockFails.News = false;
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.queryByRole('alert')).toBeNull();
  expect(open()).toBe('TABS_HOME > HOME > NEWS');

  mockFails.News = true;
  go('back');
  go('NEWS');
  fireEvent.press(screen.getByRole('button', { name: 'Back to Home' }));
  expect(open()).toBe('TABS_HOME > HOME');
});
