import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { drafts, noteChange, openDrafts, saveDrafts, takeDraft } from './drafts';
import { meaningOf } from './meaningOf';
import { showFlashMessage } from './messages';
import type { Opening } from './RootNavigation';
import { Routes } from './routes';
import { store } from './store';
import { getUserInfo } from './user';

/** What is typed now and what was typed before is gone: its owner signs out, or somebody else signs in. */
export function forgetDrafts() {
  drafts.clear();
  openDrafts.clear();
  return saveDrafts();
}

/** Whether the user's own screens are open. One that goes otherwise goes with its session, and may be there again. */
export const isInSession = () => !!getUserInfo() && store.getState().navigation === Routes.Application;

const hasContent = (kept: unknown) => typeof kept === 'number' || Object.keys(Object(kept)).length > 0;

/**
 * `useState` that outlives a session that ends by itself, and the app where the system ends it: when the same person is
 * there again, so is what was kept, in the same screen, opened for the same. `name` tells it from the others on the screen;
 * nothing is kept without one, nor while it is not `isWanted`. Left out, what was changed is.
 */
export function useKept<T>(name: string | null, first: T, isWanted?: boolean) {
  const route = useContext(NavigationRouteContext);
  const [place] = useState(() => name !== null && placeOf(route, name));
  const [draft] = useState(() => (place ? takeDraft(place) : undefined));
  const [kept, setKept] = useState(draft ? (draft.kept as T) : first);
  const keep = useEffectEvent((at: string, among: typeof drafts) => {
    // The same screen may be open in another tab, untouched.
    if (isWanted ?? (kept !== first && hasContent(kept))) among.set(at, { kept, at: Date.now() });
  });

  useEffect(() => {
    if (!place) return;
    drafts.delete(place);
    const add = (among: typeof drafts) => keep(place, among);
    openDrafts.add(add);
    return () => {
      const isForgotten = !openDrafts.delete(add);
      if (!isInSession() && !isForgotten) keep(place, drafts);
      noteChange();
    };
  }, [place]);
  useEffect(noteChange, [kept]);

  const lacks = draft?.lacks;
  useEffect(() => {
    if (lacks) showFlashMessage(`"${lacks}" is not on this device any more. Please add it again.`);
  }, [lacks]);

  return [kept, setKept] as const;
}

function placeOf(route: { name: string; params?: Opening & { from?: string } } | undefined, name: string) {
  const user = getUserInfo();
  // How one came there makes no other screen.
  const { opening, backTo, from, of, ...params } = route?.params ?? {};
  return user && meaningOf([user.Employerid, user.EmployeeID, route?.name, of ?? params, name]);
}
