import { useContext, useEffect, useRef, type Ref } from 'react';
import {
  Platform,
  Pressable as PlatformPressable,
  type GestureResponderEvent,
  type PressableProps,
  type View,
} from 'react-native';

import { isMeant, Surroundings, type Target } from '@/core/finger';
import { hurryMessages } from '@/core/messages';

interface Props extends PressableProps {
  /** Tells what a press does, where `aria-label` doesn't: once that has changed, a quick second press is not taken. */
  does?: string;
  /** For what is the same thing to press wherever it stands. */
  target?: Target;
  ref?: Ref<View>;
}

/** iPhones say nothing of a tab: it would be a text that cannot be pressed. */
const tab = Platform.OS === 'ios' ? 'button' : 'tab';

/** Everything that the app lets people press is one of these. What has just come under the finger takes no press. */
export function Pressable({ does, target, role, onPress, ...rest }: Props) {
  const own = useRef<Target>({ since: 0 });
  const meaning = does ?? rest['aria-label'];
  const surroundings = useContext(Surroundings);
  useEffect(() => {
    own.current = { since: performance.now() };
  }, [meaning, rest.disabled, surroundings]);

  const press = (event: GestureResponderEvent) => {
    if (!isMeant(target ?? own.current, event?.nativeEvent)) return;
    hurryMessages();
    onPress!(event);
  };
  const pressByNoFinger = onPress && !rest.disabled ? () => press({} as GestureResponderEvent) : undefined;
  // By keyboard, a browser presses only links with an address of their own.
  const keys = role === 'link' && { onKeyDown: ({ key }: { key?: string }) => key === 'Enter' && pressByNoFinger?.() };
  return (
    <PlatformPressable
      {...rest}
      {...keys}
      role={role === 'tab' ? tab : role}
      onPress={onPress && press}
      // VoiceOver would touch the middle, where something else may lie over it.
      onAccessibilityTap={pressByNoFinger}
    />
  );
}
