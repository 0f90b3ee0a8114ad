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
    recognizer.addListener('error', ({ error }) => onError(error)),
  ];
  let isStopped = false;
  void recognizer.requestPermissionsAsync().then(({ granted }) => {
    if (isStopped) return;
    if (granted) recognizer.start({ lang, interimResults: true });
    else onError('not-allowed');
  });
  return () => {
    isStopped = true;
    for (const subscription of subscriptions) subscription.remove();
    recognizer.abort();
  };
}
