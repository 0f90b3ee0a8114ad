import { ask } from '@/platform/dialog';

import { banners, confirm, flashFailure, flashRefusal, showAlert, showFlashMessage } from './messages';
import { failure, notSent } from './sending/result';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));
const asked = jest.mocked(ask);

const waiting = () => banners.all().map(({ text }) => text);

beforeEach(() => {
  asked.mockClear();
  for (const banner of banners.all()) banners.remove(banner);
});

test('messages wait for their turn, each text once, where it was said last', () => {
  for (const text of ['Saved', 'Offline', 'Offline', '', 'Saved']) showFlashMessage(text);
  expect(waiting()).toEqual(['Offline', 'Saved']);
});

test('offline, people are told once', () => {
  flashFailure(notSent());
  flashRefusal(notSent(), 'Not approved');
  expect(waiting()).toEqual(['Your device is offline. Please connect to internet and retry.']);
});

test.each([
  [{ payload: { Message: 'No balance (EL)' } }, 'Failed', 'No balance'],
  [{ payload: {} }, 'Failed', 'Failed'],
  [new TypeError('x is undefined'), undefined, 'Something went wrong. Please try again.'],
])('the failure %j is told', (failure, fallback, text) => {
  flashFailure(failure, fallback);
  expect(waiting()).toEqual([text]);
});

test.each([
  ['no answer', failure(0), 'Not approved'],
  ["the firm's own words", failure(409, { Message: 'Too late' }), 'Too late'],
])('a refusal with %s', (_, refusal, text) => {
  flashRefusal(refusal, 'Not approved');
  expect(waiting()).toEqual([text]);
});

test('an alert has a button for each text, in order, and none without a button', () => {
  const onCancel = jest.fn();
  showAlert('Alert', 'Select', 'A', '', 'Cancel', undefined, undefined, onCancel, true);
  showAlert('Alert', 'Nothing to press');
  expect(asked.mock.calls).toEqual([
    [
      {
        title: 'Alert',
        text: 'Select',
        buttons: [{ text: 'A' }, { text: 'Cancel', style: 'cancel', onPress: onCancel }],
        cancelable: true,
      },
    ],
  ]);
});

test.each([
  [0, true],
  [1, false],
])('button %i of a question answers %s', async (button, answer) => {
  const answered = confirm('Confirm?', 'Are you sure?');
  asked.mock.calls[0][0].buttons[button].onPress!();
  expect(await answered).toBe(answer);
});
