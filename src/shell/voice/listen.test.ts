/*
 * Plays a device's events to listen, with the recognizer mocked and the clock held still. Each row
 * gives the events, the single call that has to come of them and the silence before it.
 */
import { recognizeSpeech, type SpeechListener } from '@/platform/speech';

import { listen } from './listen';

jest.mock('@/platform/speech');
beforeEach(() => jest.useFakeTimers());

// A silence of 0 means that the call comes during the event itself, without any timer.
test.each<[what: string, device: (to: SpeechListener) => void, told: unknown[], silence: number]>([
  ['nothing', ({ onStart }) => onStart(), ['onEnd', ''], 5000],
  [
    'words, then an empty text',
    ({ onStart, onText }) => {
      onStart();
      onText('Open News');
      onText('');
    },
    ['onEnd', 'open news'],
    2000,
  ],
  [
    'words before the connection breaks',
    ({ onText, onError }) => {
      // There is no onStart in this row: the words alone start the clock.
      onText('News');
      onError('network');
    },
    ['onEnd', 'news'],
    2000,
  ],
  [
    'nothing, which the device reports too',
    ({ onStart, onError }) => {
      onStart();
      onError('no-speech');
    },
    ['onEnd', ''],
    5000,
  ],
  ['nothing, not being allowed to', ({ onError }) => onError('service-not-allowed'), ['onFailure', true], 0],
  ['nothing, without a connection', ({ onError }) => onError('network'), ['onFailure', false], 0],
])('heard %s', (_, device, told, silence) => {
  const stop = jest.fn();
  jest.mocked(recognizeSpeech).mockReturnValueOnce(stop);
  const calls: unknown[][] = [];
  listen({
    onText: () => {},
    onEnd: (text) => calls.push(['onEnd', text]),
    onFailure: (isForbidden) => calls.push(['onFailure', isForbidden]),
  });
  // The second argument of the latest call is the listener that listen handed to the recognizer.
  device(jest.mocked(recognizeSpeech).mock.lastCall![1]);

  if (silence) {
    // Nothing may be told one millisecond early.
    jest.advanceTimersByTime(silence - 1);
    expect(calls).toEqual([]);
    jest.advanceTimersByTime(1);
  }
  expect(calls).toEqual([told]);
  expect(stop).toHaveBeenCalled();
});
