import type { Ref } from 'react';
import { TextInput as PlatformInput, type TextInputProps } from 'react-native';

import { look } from '@/core/look';

/** The platform's text input, whatever text size the device is set to. It has no style of its own: see `Field`. */
export function TextInput(props: TextInputProps & { ref?: Ref<PlatformInput> }) {
  return <PlatformInput placeholderTextColor={look.secondaryText} {...props} allowFontScaling={false} />;
}
