import { recognizeSpeech } from './speech';

const { ExpoSpeechRecognition } = globalThis.expo.modules;

test('the end of one sentence neither stops the next one nor counts as its failure', () => {
  const abort = jest.spyOn(ExpoSpeechRecognition, 'abort');
  const onError = jest.fn();
  const listen = () => recognizeSpeech('en-IN', { onStart: () => {}, onText: () => {}, onError });
  const stop = listen();
  stop();
  listen();
  stop();
  expect(abort).toHaveBeenCalledTimes(1);

  // Phones tell of the end only when the next one has begun.
  ExpoSpeechRecognition.emit('error', { error: 'aborted' });
  expect(onError).not.toHaveBeenCalled();
});
