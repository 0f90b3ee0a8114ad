import { InputAccessoryView, Platform } from 'react-native';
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

/** For buttons beside a text: in a browser, a press would take the cursor out of it. */
export const keepFocus = {};

/** Lies above the keyboard of the text that names it. Only iPhones need it: in long texts no key closes theirs. */
export const KeyboardBar = Platform.OS === 'ios' ? InputAccessoryView : undefined;
