import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Does something each time the user comes to the screen, or to the one that this is a tab of. */
export function useOnFocus(act: () => void) {
  const navigation = useNavigation();
  const start = useEffectEvent(act);
  useEffect(() => navigation.addListener('focus', () => start()), [navigation]);
}
