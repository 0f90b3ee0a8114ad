import { Routes, type RouteName } from '@/core/routes';
import { tabsOf } from '@/core/tabs';

import { screens } from './screens';

/** These are no part of a tab: `AppNavigator` has them. */
const withoutTab: string[] = [
  Routes.Loading,
  Routes.Employer,
  Routes.Login,
  Routes.ForgotPassword,
  Routes.FingerPrint,
  Routes.WelcomeBack,
  Routes.Tabs,
  Routes.ChatRoom,
  Routes.ViewDiscussion,
];

test('every other screen has a tab in core/tabs.ts, without which it never opens', () => {
  const names = Object.keys(screens) as RouteName[];
  expect(names.filter((name) => !withoutTab.includes(name) && !tabsOf(name).length)).toEqual([]);
});
