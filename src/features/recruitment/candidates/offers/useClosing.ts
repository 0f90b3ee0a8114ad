import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { RootNavigation } from '@/core/RootNavigation';

/**
 * Closes the screen so many milliseconds after its work is done. Who has gone on to another screen meanwhile stays there
 * and finds this one closed on the way back; who has left it is left alone.
 */
export function useClosing(delay: number) {
  const navigation = useNavigation();
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (!isDone) return;
    const timer = navigation.isFocused() ? setTimeout(RootNavigation.goBack, delay) : undefined;
    const stops = [
      () => clearTimeout(timer),
      navigation.addListener('blur', () => clearTimeout(timer)),
      navigation.addListener('focus', RootNavigation.goBack),
    ];
    return () => stops.forEach((stop) => stop());
  }, [isDone, delay, navigation]);
  return [isDone, () => setDone(true)] as const;
}
