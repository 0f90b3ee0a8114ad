import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { confirm } from './messages';

const asking = new Set<string>();

/** Whether the screen with this key asks before it is left, and so may stay. */
export const asksToLeave = (routeKey: string) => asking.has(routeKey);

/**
 * Asks before the screen is left, whichever way that is tried, for as long as `isWanted`. The returned function ends it
 * at once, for a screen that is left in the same moment.
 */
export function useLeaveQuestion(isWanted: boolean) {
  const navigation = useNavigation();
  const { key } = useRoute();

  useEffect(() => {
    if (!isWanted) return;
    asking.add(key);
    return () => void asking.delete(key);
  }, [isWanted, key]);

  usePreventRemove(isWanted, ({ data }) => {
    if (!asking.has(key)) return navigation.dispatch(data.action);
    void confirm('Quorvane', '\nDo you want to leave? What you have entered will be lost.').then((isSure) => {
      if (!isSure) return;
      asking.delete(key);
      // As if it were new: who asked whether it may go on has to hear of it again.
      const { type, payload, source, target } = data.action;
      navigation.dispatch({ type, payload, source, target });
    });
  });

  return () => void asking.delete(key);
}
