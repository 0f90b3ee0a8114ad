import { useEffect, useRef, type Ref } from 'react';
import { Pressable as PlatformPressable, type PressableProps, type View } from 'react-native';

import { isMeant, press, type Target } from '@/core/finger';

interface Props extends PressableProps {
  /** Tells what a press does, where `aria-label` doesn't: once that has changed, a quick second press is not taken. */
  does?: string;
  ref?: Ref<View>;
}

/** Everything that the app lets people press is one of these. What has just come under the finger takes no press. */
export function Pressable({ does, onPress, ...rest }: Props) {
  const target = useRef<Target>({ since: 0 });
  const meaning = does ?? rest['aria-label'];
  useEffect(() => {
    target.current = { since: performance.now() };
  }, [meaning]);
  return (
    <PlatformPressable
      {...rest}
      onPress={onPress && ((event) => isMeant(target.current, event?.nativeEvent) && press(() => onPress(event)))}
    />
  );
}
