import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

import { tabsOf } from './tabs';
import type { ParamsOf, RouteName } from './routes';

export const navigationRef = createNavigationContainerRef<any>();

type Given<N extends RouteName> = undefined extends ParamsOf<N> ? [ParamsOf<N>?] : [ParamsOf<N>];

/** What the frame of a screen finds among its parameters. */
export interface Opening {
  /** Another one each time that the screen was opened with parameters: it starts anew then. */
  opening?: number;
  /** The tab that the screen was opened from, if that is another one. */
  backTo?: string;
}

let openings = 0;

/**
 * Opens the screen in the tab that the user is in when that tab has it, else in the one that has. One that is open
 * already is returned to: with parameters it starts anew, without it is as the user left it. Does nothing until the
 * navigator is there.
 */
function navigate<N extends RouteName>(name: N, ...[params]: Given<N>) {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root) return;
  const opening = params && { ...params, opening: ++openings };
  const go = (target: string, to: string, given?: object, merge = false) =>
    navigationRef.dispatch({ ...CommonActions.navigate(to, given, { pop: true, merge }), target });
  if (root.routeNames.includes(name)) return go(root.key, name, opening, !params);

  const tabs = root.routes[0].state as typeof root | undefined; // the tabs are always the first screen
  if (!tabs) return;
  if (tabs.routeNames.includes(name)) return go(tabs.key, name, params);

  const here = tabs.routes[tabs.index];
  const tab = [here, ...tabs.routes].find((route) => tabsOf(name).includes(route.name));
  if (!tab) return console.error(`No open tab has the screen ${name}`);
  const opened = here.state?.routes.find((route) => route.name === name)?.params as Opening | undefined;
  const backTo = tab === here ? opened?.backTo : here.name;
  const given = backTo ? { ...opening, backTo } : opening;
  if (tab.state?.key) go(tab.state.key, name, given, !params);
  else go(tabs.key, tab.name, { screen: name, params: given, initial: false }); // a tab that was never opened
}

/** Tells whether there was a screen to go back to. */
function goBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** Moves between screens, from screens and from code that is none. */
export const RootNavigation = { navigate, goBack };
