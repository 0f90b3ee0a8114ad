import type { ComponentType } from 'react';

import { late } from '@/component/basic/late';
import type { RouteName } from '@/core/routes';
import { screens as session } from '@/features/session/screens';

/*
 * The screens before signing in come with the page. All others are fetched while one of these is looked at: so the
 * first screen never waits for them, however many there are.
 */
const fetchOthers = () => import('./screens');
setTimeout(() => fetchOthers().catch(() => {}), 1000);

const others = new Map<RouteName, ComponentType>();

export function topScreenOf(name: RouteName) {
  const first = session[name]?.();
  if (first) return first;
  const other = others.get(name) ?? late(async () => (await fetchOthers()).screenOf(name), true);
  others.set(name, other);
  return other;
}
