import { Routes } from '@/core/routes';
import { tabStacks } from '@/core/tabs';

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

test('each tab has the screens that core/tabs.ts lists, and every other screen is in one of them', () => {
  const inTabs = new Set<string>(Object.values(tabStacks).flat());
  const names = Object.keys(screens).filter((name) => !withoutTab.includes(name));
  expect(names.sort()).toEqual([...inTabs].sort());
});
