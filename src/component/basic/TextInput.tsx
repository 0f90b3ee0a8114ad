import type { Ref } from 'react';
import { TextInput as PlatformInput, type TextInputProps } from 'react-native';

import { leaveSpot } from '@/core/finger';
import { look } from '@/core/look';
import { plainDigits } from '@/core/text/digits';

const forNumbers = /^(num|dec|phone|tel)/;

/** The platform's text input, whatever text size the device is set to. It has no style of its own: see `Field`. */
export function TextInput({ onChangeText, ...rest }: TextInputProps & { ref?: Ref<PlatformInput> }) {
  const isNumber = forNumbers.test(rest.inputMode ?? rest.keyboardType ?? '');
  const type = (text: string) => {
    leaveSpot();
    onChangeText?.(isNumber ? plainDigits(text) : text);
  };
  return (
    <PlatformInput placeholderTextColor={look.secondaryText} {...rest} onChangeText={type} allowFontScaling={false} />
  );
}
