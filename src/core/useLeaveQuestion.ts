import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { createContext, use, useEffect, useId } from 'react';

import { confirm } from './messages';

/** The forms that would lose something, with the screens or the popups that they are in. */
const asking = new Map<string, string>();

/** Whether the screen or the popup with this key asks before it is left, and so may stay. */
export const asksToLeave = (key: string) => [...asking.values()].includes(key);

export const mayLeave = () => confirm('Quorvane', '\nDo you want to leave? What you have entered will be lost.');

/** The key of the popup around a form: that is closed, while its screen stays. */
export const InPopup = createContext('');

/** Each form of a screen hears of an attempt to leave it; the first one sees to it. */
let lastAttempt: object;

/**
 * Asks before the screen or the popup is left, whichever way that is tried, for as long as `isWanted`. A form of several
 * steps gives `stepBack` on all but the first: the way back only leads to the step before then. The returned function
 * ends it all at once, for a screen that is left in the same moment; should that stay, it asks again once there is other
 * `content`. `useForm` and `useTyped` have it by themselves.
 */
export function useLeaveQuestion(isWanted: boolean, content?: unknown, stepBack?: () => void) {
  const navigation = useNavigation();
  const route = useRoute();
  const popup = use(InPopup);
  const key = popup || route.key;
  const form = useId();

  const isHeld = isWanted || !!stepBack;
  useEffect(() => {
    if (!isHeld) return;
    asking.set(form, key);
    return () => void asking.delete(form);
  }, [isHeld, form, key, content]);

  usePreventRemove(isHeld && !popup, ({ data: { action } }) => {
    if (action === lastAttempt) return;
    lastAttempt = action;
    if (!asksToLeave(key)) return navigation.dispatch(action);
    if (stepBack && ['GO_BACK', 'POP'].includes(action.type)) return stepBack();
    if (!isWanted) return navigation.dispatch(action);
    void mayLeave().then((isSure) => {
      if (!isSure) return;
      asking.forEach((route, one) => route === key && asking.delete(one));
      // As if it were new: the tab that one came from has to hear of it again.
      const { type, payload, source, target } = action;
      navigation.dispatch({ type, payload, source, target });
    });
  });

  return () => void asking.delete(form);
}
