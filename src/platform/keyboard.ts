import { InputAccessoryView, Keyboard, Platform } from 'react-native';
import { KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView as KeyboardScrollView,
  KeyboardProvider,
} from 'react-native-keyboard-controller';

/** How much of the screen it covers now. */
export const keyboardHeight = () => (KeyboardController.isVisible() ? KeyboardController.state().height : 0);

/** Returns what ends it. */
export function onKeyboardShown(listener: () => void) {
  const subscription = KeyboardEvents.addListener('keyboardDidShow', listener);
  return () => subscription.remove();
}

/** Once something is searched for; with a real keyboard, the cursor stays for the next word. */
export const hideKeyboard = Keyboard.dismiss;
export const staysAtEnter = {};

/** With a real keyboard, Enter sends a line of a chat, and with Shift begins another one. */
export const sendsByEnter = (_send: () => void) => ({});

/** For buttons beside a text: in a browser, a press would take the cursor out of it. */
export const keepFocus = {};

/** Lies above the keyboard of the text that names it. Only iPhones need it: in long texts no key closes theirs. */
export const KeyboardBar = Platform.OS === 'ios' ? InputAccessoryView : undefined;
