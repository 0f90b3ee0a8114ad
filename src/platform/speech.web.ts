import type { SpeechListener } from './speech';

const { SpeechRecognition, webkitSpeechRecognition } = globalThis as any;
const Recognition = SpeechRecognition ?? webkitSpeechRecognition;

/** Over http a browser has the means, but no microphone for them. */
export const canRecognizeSpeech = () => Boolean(Recognition) && isSecureContext;

export function recognizeSpeech(lang: string, { onStart, onText, onError }: SpeechListener) {
  const recognition = new Recognition();
  const listening = new AbortController();
  const on = (event: string, listener: (event: any) => void) =>
    recognition.addEventListener(event, listener, { signal: listening.signal });
  on('start', onStart);
  on('result', ({ results }: SpeechRecognitionEvent) =>
    onText(Array.from(results, ([best]) => best.transcript).join('')),
  );
  on('error', ({ error }: SpeechRecognitionErrorEvent) => onError(error));
  Object.assign(recognition, { lang, interimResults: true });
  recognition.start();
  return () => {
    listening.abort();
    recognition.abort();
  };
}
