import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';

export interface SpeechListener {
  /** The device has begun to listen. */
  onStart: () => void;
  /** All that was understood so far. */
  onText: (text: string) => void;
  /** "not-allowed", "no-speech" and the like. */
  onError: (code: string) => void;
}

export const canRecognizeSpeech = () => recognizer.isRecognitionAvailable();

/** Listens until the returned function is called, which frees the microphone at once. */
export function recognizeSpeech(lang: string, { onStart, onText, onError }: SpeechListener) {
  const subscriptions = [
    recognizer.addListener('start', onStart),
    recognizer.addListener('result', ({ results }) => onText(results[0]?.transcript ?? '')),
    // "aborted" tells, somewhat late, that the last listening was stopped.
    recognizer.addListener('error', ({ error }) => error !== 'aborted' && onError(error)),
  ];
  let isStopped = false;
  void recognizer.requestPermissionsAsync().then(({ granted }) => {
    if (isStopped) return;
    if (granted) recognizer.start({ lang, interimResults: true });
    else onError('not-allowed');
  });
  return () => {
    if (isStopped) return; // by now it may listen to something else
    isStopped = true;
    for (const subscription of subscriptions) subscription.remove();
    recognizer.abort();
  };
}
