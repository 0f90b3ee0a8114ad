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

/** Nobody reads a question in less, in milliseconds: a press so soon was meant for what lay there before. */
const readingTime = 500;

/** Asks through the system, above everything that the app shows. */
export function ask(question: Question) {
  const { title, text, buttons, cancelable, onDismiss } = question;
  const since = performance.now();
  const take = (answer?: () => void) => () => (performance.now() - since < readingTime ? ask(question) : answer?.());
  const answers = buttons.map((button) => ({ ...button, onPress: take(button.onPress) }));
  Alert.alert(title, text, answers, { cancelable, onDismiss: take(onDismiss) });
}
