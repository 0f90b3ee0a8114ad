import { InputAccessoryView, Platform } from 'react-native';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView as KeyboardScrollView,
  KeyboardProvider,
} from 'react-native-keyboard-controller';

/** Lies above the keyboard of the text that names it. Only iPhones need it: in long texts no key closes theirs. */
export const KeyboardBar = Platform.OS === 'ios' ? InputAccessoryView : undefined;
