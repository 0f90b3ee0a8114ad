import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';

const { recognizeSpeech } = jest.requireActual<typeof import('./speech')>('./speech');

jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: {
    addListener: jest.fn(() => ({ remove: () => {} })),
    requestPermissionsAsync: async () => ({ granted: true }),
    start: jest.fn(),
    abort: jest.fn(),
  },
}));

test('the end of one sentence neither stops the next one nor counts as its failure', () => {
  const onError = jest.fn();
  const listen = () => recognizeSpeech('en-IN', { onStart: () => {}, onText: () => {}, onError });
  const stop = listen();
  stop();
  listen();
  stop();
  expect(recognizer.abort).toHaveBeenCalledTimes(1);

  // Phones tell of the end only when the next one has begun.
  const tellers = jest.mocked(recognizer.addListener).mock.calls as [string, (event: object) => void][];
  tellers.findLast(([event]) => event === 'error')![1]({ error: 'aborted' });
  expect(onError).not.toHaveBeenCalled();
});
