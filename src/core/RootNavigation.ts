import { CommonActions } from '@react-navigation/native';

import { isAnythingTyped } from '@/platform/openForms';

import { navigationRef } from './navigationRef';
import type { ParamsOf, RouteName } from './routes';
import { tabsOf } from './tabs';
import { mayLeave } from './useLeaveQuestion';

/** What the frame of a screen finds among its parameters. */
export interface Opening {
  /** Another one each time that the screen was opened for something: it starts anew then. */
  opening?: number;
  /** The tab that the screen was opened from, if that is another one. */
  backTo?: string;
  /** The id of what the screen is opened for, where the other parameters don't stay the same until the next time. */
  of?: unknown;
}

type Params<N extends RouteName> = ParamsOf<N> | (ParamsOf<N> & Pick<Opening, 'of'>);
type Given<N extends RouteName> = undefined extends ParamsOf<N> ? [Params<N>?] : [Params<N>];
type Pile = NonNullable<ReturnType<typeof navigationRef.getRootState>>;

let openings = 0;

/** From home or by voice, for nothing in particular. An open form takes in by itself what is said. */
const isOrdinary = ({ from, inputData }: { from?: string; inputData?: { currentPageTitle?: string } }) =>
  from === 'Home' || from === 'voice' || !!inputData?.currentPageTitle;

/**
 * Opens the screen in the tab that the user is in when that tab has it, else in the one that has. One that is open
 * already is returned to. Without parameters it is as the user left it; opened for something it starts anew, and asks
 * first when something is typed in it. Does nothing until the navigator is there.
 */
function navigate<N extends RouteName>(name: N, ...[params]: Given<N>) {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root) return;
  const given: Opening | undefined = params && {
    ...params,
    opening: isOrdinary(params as object) ? undefined : ++openings,
  };
  const go = (target: string, to: string, found?: object, merge = false) =>
    navigationRef.dispatch({ ...CommonActions.navigate(to, found, { pop: true, merge }), target });
  const openIn = async (pile: Pile, found = given) => {
    const open = pile.routes.findLast((route) => route.name === name);
    const startsAnew = open && given && (open.params as Opening | undefined)?.opening !== given.opening;
    if (startsAnew && isAnythingTyped(open.key) && !(await mayLeave())) return;
    go(pile.key, name, found, !given);
  };
  if (root.routeNames.includes(name)) return void openIn(root);

  const tabs = root.routes[0].state as Pile | undefined; // the tabs are always the first screen
  if (!tabs) return;
  if (tabs.routeNames.includes(name)) return go(tabs.key, name, params);

  const here = tabs.routes[tabs.index];
  const tab = [here, ...tabs.routes].find((route) => tabsOf(name).includes(route.name));
  if (!tab) return console.error(`No open tab has the screen ${name}`);
  const opened = here.state?.routes.find((route) => route.name === name)?.params as Opening | undefined;
  const backTo = tab === here ? opened?.backTo : here.name;
  const found = backTo ? { ...given, backTo } : given;
  if (tab.state?.key) void openIn(tab.state as Pile, found);
  else go(tabs.key, tab.name, { screen: name, params: found, initial: false }); // a tab that was never opened
}

/** Tells whether there was a screen to go back to. */
function goBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** Moves between screens, from screens and from code that is none. */
export const RootNavigation = { navigate, goBack };
