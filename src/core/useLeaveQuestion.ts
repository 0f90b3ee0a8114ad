import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { createContext, use, useEffect, useId } from 'react';

import { openForms } from '@/platform/openForms';

import { uncover } from './finger';
import { confirm } from './messages';

/** Whether the screen or the popup with this key asks before it is left, and so may stay. */
export const asksToLeave = (key: string) => [...openForms.values()].some(({ place }) => place === key);

export const mayLeave = () => confirm('Quorvane', '\nDo you want to leave? What you have entered will be lost.');

/** The key of the popup around a form: that is closed, while its screen stays. */
export const InPopup = createContext('');

/**
 * Lists a form among the open ones for as long as it is held. The returned function ends that at once; should the form
 * stay, it is held again once there is other `content`.
 */
export function useHold(place: string, isTyped: boolean, isHeld = isTyped, content?: unknown) {
  const form = useId();
  useEffect(() => {
    if (!isHeld) return;
    openForms.set(form, { place, isTyped });
    return () => void openForms.delete(form);
  }, [form, place, isTyped, isHeld, content]);
  return () => void openForms.delete(form);
}

/** Each form of a screen hears of an attempt to leave it; the first one sees to it. */
const attempts = new WeakSet<object>();
/** While screens close after a "Yes": it holds for those below as well. */
let isAgreed = false;

/**
 * Asks before the screen or the popup is left, whichever way that is tried, for as long as `isWanted`. A form of several
 * steps gives `stepBack` on all but the first: the way back only leads to the step before then. The returned function is
 * for a screen that is left in the same moment. `useForm` and `useTyped` have it by themselves.
 */
export function useLeaveQuestion(isWanted: boolean, content?: unknown, stepBack?: () => void) {
  const navigation = useNavigation();
  const route = useRoute();
  const popup = use(InPopup);
  const key = popup || route.key;
  const isHeld = isWanted || !!stepBack;
  const leaveFreely = useHold(key, isWanted, isHeld, content);

  usePreventRemove(isHeld && !popup, ({ data: { action } }) => {
    if (attempts.has(action)) return;
    attempts.add(action);
    if (isAgreed || !asksToLeave(key)) return navigation.dispatch(action);
    if (stepBack && ['GO_BACK', 'POP'].includes(action.type)) {
      uncover(); // it has a "Back" at the same place
      return stepBack();
    }
    if (!isWanted) return navigation.dispatch(action);
    void mayLeave().then((isSure) => {
      if (!isSure) return;
      openForms.forEach(({ place }, form) => place === key && openForms.delete(form));
      // As if it were new: the tab that one came from has to hear of it again.
      const { type, payload, source, target } = action;
      isAgreed = true;
      navigation.dispatch({ type, payload, source, target });
      isAgreed = false;
    });
  });

  return leaveFreely;
}
