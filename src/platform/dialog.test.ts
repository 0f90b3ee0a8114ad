import { Alert, Platform } from 'react-native';

import { ask } from './dialog';

/** As Android does: the next question closes the one that is open, and tells that it was dismissed. */
let shown: Parameters<typeof Alert.alert> | undefined;
let timesShown = 0;

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  timesShown = 0;
  jest.spyOn(Alert, 'alert').mockImplementation((...next) => {
    const last = shown;
    shown = next;
    timesShown += 1;
    if (last) setTimeout(() => last[3]?.onDismiss?.(), 5);
  });
});
afterEach(() => jest.useRealTimers());

function press() {
  const [, , buttons] = shown!;
  shown = undefined;
  buttons![0].onPress!();
}

test('questions that come at the same time are all asked, and none is answered before it can be read', () => {
  const answered: string[] = [];
  const question = (title: string) =>
    ask({ title, text: '', buttons: [{ text: 'Yes', onPress: () => answered.push(title) }], cancelable: false });
  question('Delete?');
  jest.advanceTimersByTime(200);
  question('Sign out?');
  jest.advanceTimersByTime(200);
  press();
  expect([shown![0], answered]).toEqual(['Sign out?', []]);
  for (const title of ['Sign out?', 'Delete?']) {
    jest.advanceTimersByTime(1000);
    expect(shown![0]).toBe(title);
    press();
  }
  expect([answered, shown, timesShown]).toEqual([['Sign out?', 'Delete?'], undefined, 4]);
});
