import type { Ref } from 'react';
import { TextInput as PlatformInput, type TextInputProps } from 'react-native';

import { leaveSpot } from '@/core/finger';
import { look } from '@/core/look';

/** The platform's text input, whatever text size the device is set to. It has no style of its own: see `Field`. */
export function TextInput({ onChangeText, ...rest }: TextInputProps & { ref?: Ref<PlatformInput> }) {
  const type = (text: string) => {
    leaveSpot();
    onChangeText?.(text);
  };
  return (
    <PlatformInput placeholderTextColor={look.secondaryText} {...rest} onChangeText={type} allowFontScaling={false} />
  );
}
