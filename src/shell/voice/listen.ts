import { log } from '@/core/log';
import { recognizeSpeech } from '@/platform/speech';

/** How long a user may be silent before the first word, and after each one. */
const silence = { first: 5000, next: 2000 };

/** How devices report that nothing was said. */
const silent = ['no-speech', 'speech-timeout'];

interface Listener {
  /** What was said so far, in small letters. */
  onText: (text: string) => void;
  /** The user has said everything, or nothing at all. */
  onEnd: (text: string) => void;
  /** The device does not listen; whether the user has to allow it first. */
  onFailure: (isForbidden: boolean) => void;
}

/** Listens to one sentence; the returned function ends that without a word. */
export function listen({ onText, onEnd, onFailure }: Listener) {
  let text = '';
  let timer: ReturnType<typeof setTimeout>;
  const wait = (time: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      stop();
      onEnd(text);
    }, time);
  };

  const stopRecognizer = recognizeSpeech('en-IN', {
    onStart: () => wait(silence.first),
    onText: (heard) => {
      if (!heard) return;
      text = heard.toLowerCase();
      onText(text);
      wait(silence.next);
    },
    onError: (code) => {
      log('Speech recognition failed', code);
      // What was heard is still done, and silence ends by itself.
      if (text || silent.includes(code)) return;
      stop();
      onFailure(code.endsWith('not-allowed'));
    },
  });
  const stop = () => {
    clearTimeout(timer);
    stopRecognizer();
  };
  return stop;
}
