import { Alert, AppState, Platform, type AppStateStatus } from 'react-native';

import { ask } from './dialog';

/** As Android does: it shows nothing while the app is not in front, and closes a question when another one comes. */
let shown: Parameters<typeof Alert.alert> | undefined;
let isInFront = true;
const follow = jest.spyOn(AppState, 'addEventListener');

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  AppState.currentState = 'active';
  jest.spyOn(Alert, 'alert').mockImplementation((...next) => {
    if (!isInFront) return;
    shown?.[3]?.onDismiss?.();
    shown = next;
  });
});
afterEach(() => jest.useRealTimers());

function tellState(state: AppStateStatus) {
  AppState.currentState = state;
  follow.mock.calls.forEach(([, tell]) => tell(state));
}

const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

async function press() {
  const [, , buttons] = shown!;
  shown = undefined;
  buttons![0].onPress!();
  await pass(0);
}

const answered: string[] = [];
const question = (title: string) =>
  ask({ title, text: '', buttons: [{ text: 'Yes', onPress: () => answered.push(title) }], cancelable: false });

test('questions that come at the same time are all asked, and none is answered before it can be read', async () => {
  ['Delete?', 'Sign out?'].forEach(question);
  await pass(200);
  await press();
  expect([shown![0], answered]).toEqual(['Delete?', []]);
  for (const title of ['Delete?', 'Sign out?']) {
    await pass(1000);
    expect(shown![0]).toBe(title);
    await press();
  }
  expect([answered, shown]).toEqual([['Delete?', 'Sign out?'], undefined]);
});

test.each([
  ['while the app is not in front', 'background'],
  ['in the moment in which the app is left', 'active'],
] as const)('a question that comes %s is asked once it is there again', async (_, state) => {
  isInFront = false;
  AppState.currentState = state;
  question('Go on?');
  await pass(0);
  tellState('background');
  jest.setSystemTime(Date.now() + 1000); // no timer runs meanwhile
  isInFront = true;
  tellState('active');
  await pass(0);
  expect(shown?.[0]).toBe('Go on?');
  await pass(1000);
  await press();
  expect(answered.at(-1)).toBe('Go on?');
});
