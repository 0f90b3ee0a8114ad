import { useId, type Ref } from 'react';
import { TextInput as PlatformInput, type TextInputProps } from 'react-native';

import { leaveSpot } from '@/core/finger';
import { look } from '@/core/look';
import { plainDigits } from '@/core/text/digits';

import { KeyboardDone } from './KeyboardDone';

const forNumbers = /^(num|dec|phone|tel)/;

/** The platform's text input, whatever text size the device is set to. It has no style of its own: see `Field`. */
export function TextInput({ onChangeText, ...rest }: TextInputProps & { ref?: Ref<PlatformInput> }) {
  const keyboard = rest.inputMode ?? rest.keyboardType ?? '';
  const isNumber = forNumbers.test(keyboard);
  const bar = useId();
  const type = (text: string) => {
    leaveSpot();
    // Phones add a blank to an address that they suggest, or that is pasted.
    onChangeText?.(isNumber ? plainDigits(text) : keyboard.startsWith('email') ? text.trim() : text);
  };
  return (
    <>
      <PlatformInput
        placeholderTextColor={look.secondaryText}
        returnKeyType={isNumber ? 'done' : undefined}
        {...rest}
        // React Native's own "Done" is missing where the phone used the field for a long text before.
        inputAccessoryViewID={isNumber ? bar : rest.inputAccessoryViewID}
        onChangeText={type}
        allowFontScaling={false}
      />
      {isNumber && <KeyboardDone nativeID={bar} />}
    </>
  );
}
