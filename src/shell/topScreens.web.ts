/*
 * Gives the component of a route at once when it is among the first screens, and otherwise a late
 * one that fetches the other screens' code.
 */
import type { ComponentType } from 'react';

import { late } from '@/component/basic/late';
import type { RouteName, ScreenTable } from '@/core/routes';
import { wait } from '@/core/wait';
import { firstScreens } from '@/features/session/firstScreens';

import { fetchOthers } from './fetchOthers';

/** However many screens there are, the first one never waits for them. */
async function fetchAll() {
  const { fetchRest } = await fetchOthers();
  await wait(4000);
  await fetchRest();
}
setTimeout(() => fetchAll().catch(() => {}), 1000);

/**
 * One late component for each name: with a new one on each call, React would unmount the screen
 * and lose its state.
 */
const others = new Map<RouteName, ComponentType>();

export function topScreenOf(name: RouteName) {
  const first = (firstScreens as ScreenTable)[name]?.();
  if (first) return first;
  const other = others.get(name) ?? late(async () => (await fetchOthers()).screenOf(name), true);
  others.set(name, other);
  return other;
}
