import { Fragment, type MouseEvent } from 'react';
import { Keyboard } from 'react-native';

/** Then there is a real keyboard too. */
const hasMouse = globalThis.matchMedia?.('(pointer: fine)').matches;

/** A browser keeps the field in use in view by itself. */
export { KeyboardAvoidingView, ScrollView as KeyboardScrollView } from 'react-native';
export const KeyboardProvider = Fragment;
export const KeyboardBar = undefined;
export const keyboardHeight = () => 0;
export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
export const hideKeyboard = () => hasMouse || Keyboard.dismiss();
export const staysAtEnter = hasMouse && { blurOnSubmit: false };
export const sendsByEnter = (send: () => void) =>
  hasMouse && {
    onKeyPress(event: { nativeEvent: object }) {
      const { key, keyCode, shiftKey, isComposing } = event.nativeEvent as KeyboardEvent;
      const isChoosing = isComposing || keyCode === 229; // among the signs of a Japanese word
      if (key !== 'Enter' || shiftKey || isChoosing) return;
      (event as unknown as Event).preventDefault();
      send();
    },
  };
export const onKeyboardShown = (_listener: () => void) => () => {};
