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
/** Whether a key is for the signs of a Japanese word, say, that is not finished: the app has nothing to do with it. */
export const isForWord = ({ isComposing, keyCode }: KeyboardEvent) => isComposing || keyCode === 229; // Safari has the latter
export const sendsByEnter = (send: () => void) =>
  hasMouse && {
    onKeyPress(event: { nativeEvent: object }) {
      const pressed = event.nativeEvent as KeyboardEvent;
      if (pressed.key !== 'Enter' || pressed.shiftKey || isForWord(pressed)) return;
      (event as unknown as Event).preventDefault();
      send();
    },
  };
export const onKeyboardShown = (_listener: () => void) => () => {};
