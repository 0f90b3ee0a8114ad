import type { Ref } from 'react';
import { Pressable as PlatformPressable, type PressableProps, type View } from 'react-native';

interface Props extends PressableProps {
  ref?: Ref<View>;
}

/** Everything that the app lets people press is one of these. */
export const Pressable = (props: Props) => <PlatformPressable {...props} />;
