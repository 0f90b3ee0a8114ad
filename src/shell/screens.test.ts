/*
 * Compares names only, so no screen is evaluated here.
 */
import { Routes } from '@/core/routes';
import { tabStacks, topLevel } from '@/core/tabs';

import { screens } from './screens';

const withoutTab: string[] = [Routes.Loading, ...Object.values(topLevel).flat()];

test('each tab has the screens that core/tabs.ts lists, and every other screen is in one of them', () => {
  // A set, because a screen in several tabs' lists still has just one entry in the table.
  const inTabs = new Set<string>(Object.values(tabStacks).flat());
  const names = Object.keys(screens).filter((name) => !withoutTab.includes(name));
  expect(names.sort()).toEqual([...inTabs].sort());
});
