import { Alert, Platform } from 'react-native';

import { lastAlert } from './lastAlert';

export interface Question {
  title: string;
  text: string;
  buttons: { text: string; style?: 'cancel'; onPress?: () => void }[];
  /** Whether the back button and a press beside the question close it without an answer. */
  cancelable: boolean;
  /** Called when it was closed without an answer. */
  onDismiss?: () => void;
}

/**
 * Nobody reads a question in less, in milliseconds: a press so soon was meant for what lay there before. iOS tells of a
 * press only when the alert has faded away.
 */
const readingTime = Platform.OS === 'ios' ? 750 : 500;

/** What waits for an answer; the last one can be seen. */
const open: Question[] = [];

/** Asks through the system, above everything that the app shows. */
export function ask(question: Question) {
  open.push(question);
  show(question);
}

function show(question: Question) {
  const { title, text, buttons, cancelable, onDismiss } = question;
  const since = performance.now();
  const isSeen = () => question === open.at(-1);
  const take = (answer?: () => void) => () => {
    lastAlert.closedAt = performance.now();
    const wasSeen = isSeen();
    if (performance.now() - since < readingTime) return wasSeen ? show(question) : undefined;
    open.splice(open.indexOf(question), 1);
    const before = open.at(-1);
    answer?.();
    // Android has closed it when the next one came.
    if (Platform.OS === 'android' && before && wasSeen && before === open.at(-1)) show(before);
  };
  const answers = buttons.map((button) => ({ ...button, onPress: take(button.onPress) }));
  const dismiss = take(onDismiss);
  Alert.alert(title, text, answers, { cancelable, onDismiss: () => isSeen() && dismiss() });
}
