import { Alert } from 'react-native';

export interface Question {
  title: string;
  text: string;
  buttons: { text: string; style?: 'cancel'; onPress?: () => void }[];
  /** Whether the back button and a press beside the question close it without an answer. */
  cancelable: boolean;
  /** Called when it was closed without an answer. */
  onDismiss?: () => void;
}

/** Asks through the system, above everything that the app shows. */
export function ask({ title, text, buttons, cancelable, onDismiss }: Question) {
  Alert.alert(title, text, buttons, { cancelable, onDismiss });
}
