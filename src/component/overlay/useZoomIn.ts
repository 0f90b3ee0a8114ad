import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

/** The scale of something that grows to its size whenever it comes up. */
export function useZoomIn(from: number, isShown = true) {
  const [scale] = useState(() => new Animated.Value(from));
  useEffect(() => {
    if (!isShown) return;
    scale.setValue(from);
    Animated.timing(scale, { toValue: 1, duration: 300, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [scale, from, isShown]);
  return scale;
}
