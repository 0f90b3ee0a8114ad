import { Alert, Platform } from 'react-native';

import { onAppState, untilActive } from './appState';
import { lastAlert } from './lastAlert';
import { oneByOne } from './oneByOne';

export interface Question {
  title: string;
  text: string;
  buttons: { text: string; style?: 'cancel'; onPress?: () => void }[];
  /** Whether the back button and a press beside the question close it without an answer. */
  cancelable: boolean;
  /** Called when it was closed without an answer. */
  onDismiss?: () => void;
}

type Answer = (() => void) | undefined;

/**
 * Nobody reads a question in less, in milliseconds: a press so soon was meant for what lay there before. iOS tells of a
 * press only when the alert has faded away.
 */
const readingTime = Platform.OS === 'ios' ? 750 : 500;

const inTurn = oneByOne();

/** Asks through the system, above everything that the app shows; one after the other, as Android shows no two questions. */
export function ask(question: Question) {
  void inTurn(() => answerTo(question)).then((answer) => answer?.());
}

async function answerTo(question: Question): Promise<Answer> {
  await untilActive(); // before, Android would show nothing
  const { title, text, buttons, cancelable, onDismiss } = question;
  const since = performance.now();
  const isSoon = () => performance.now() - since < readingTime;
  return new Promise((resolve) => {
    let isOver = false;
    const end = (answer?: Answer) => {
      if (isOver) return;
      isOver = true;
      stop();
      resolve(isSoon() ? answerTo(question) : answer);
    };
    const take = (answer: Answer) => () => {
      // An iPhone's alert has taken a second tap itself, while it faded away.
      if (Platform.OS === 'android') lastAlert.closedAt = performance.now();
      end(answer);
    };
    // Android loses a question that comes while the app is just being left; no timer runs then.
    const stop = onAppState((state) => state !== 'active' && Platform.OS === 'android' && isSoon() && end());
    const answers = buttons.map((button) => ({ ...button, onPress: take(button.onPress) }));
    Alert.alert(title, text, answers, { cancelable, onDismiss: take(onDismiss) });
  });
}
