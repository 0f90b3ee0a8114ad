import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** The sideways place of a field, which goes to and fro when something is missing in it. */
export function useShake() {
  const [place] = useState(() => new Animated.Value(0));
  const shake = () => {
    const useNativeDriver = Platform.OS !== 'web';
    const moves = [10, -10, 10, 0].map((toValue) =>
      Animated.timing(place, { toValue, duration: 100, useNativeDriver }),
    );
    Animated.sequence(moves).start();
  };
  return [place, shake] as const;
}
