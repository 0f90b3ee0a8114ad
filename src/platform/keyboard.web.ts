import { Fragment, type MouseEvent } from 'react';

/** A browser keeps the field in use in view by itself. */
export { KeyboardAvoidingView, ScrollView as KeyboardScrollView } from 'react-native';
export const KeyboardProvider = Fragment;
export const KeyboardBar = undefined;
export const keyboardHeight = () => 0;
export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
export const onKeyboardShown = (_listener: () => void) => () => {};
