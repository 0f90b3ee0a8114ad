import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { meaningOf } from './meaningOf';
import type { Opening } from './RootNavigation';
import { Routes } from './routes';
import { store } from './store';
import { getUserInfo } from './user';

/** What was being typed when a session ended by itself. */
const drafts = new Map<string, unknown>();
let timesForgotten = 0;

/** What is typed now and what was typed before is gone: its owner signs out, or somebody else signs in. */
export function forgetDrafts() {
  drafts.clear();
  timesForgotten += 1;
}

/** Whether the user's own screens are open. One that goes otherwise goes with its session, and may be there again. */
export const isInSession = () => !!getUserInfo() && store.getState().navigation === Routes.Application;

/**
 * `useState` that outlives a session that ends by itself: when the same person signs in again, it is there again in the
 * same screen, opened for the same. `name` tells it from the others on the screen; nothing is kept without one.
 */
export function useKept<T>(name: string | null, first: T) {
  const route = useContext(NavigationRouteContext);
  const [place] = useState(() => name !== null && placeOf(route, name));
  const [kept, setKept] = useState(() => (place && drafts.has(place) ? (drafts.get(place) as T) : first));
  const keep = useEffectEvent((at: string) => {
    // The same screen may be open in another tab, untouched.
    const isTouched = kept !== first && (typeof kept === 'number' || Object.keys(Object(kept)).length > 0);
    if (isTouched) drafts.set(at, kept);
  });

  useEffect(() => {
    if (!place) return;
    drafts.delete(place);
    const before = timesForgotten;
    return () => {
      if (!isInSession() && before === timesForgotten) keep(place);
    };
  }, [place]);

  return [kept, setKept] as const;
}

function placeOf(route: { name: string; params?: Opening & { from?: string } } | undefined, name: string) {
  const user = getUserInfo();
  // How one came there makes no other screen.
  const { opening, backTo, from, of, ...params } = route?.params ?? {};
  return user && meaningOf([user.Employerid, user.EmployeeID, route?.name, of ?? params, name]);
}
