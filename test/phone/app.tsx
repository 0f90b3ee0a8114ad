import type * as Testing from '@testing-library/react-native';

import type { PracticeFirm } from '../../firm/main';
import type { Person } from '../../firm/people';
import { hangUp, phone, requests, tell } from '../native';
import { refusals } from './refusals';

declare global {
  /** The practice firm of the test file. */
  var firm: PracticeFirm;
}

/** What went wrong since somebody asked last, each with the app's own lines of its trace. */
const told: string[] = [];
const isOfTests = /dispatchCommand was called|not wrapped in act|Non-serializable values/;
for (const kind of ['error', 'warn'] as const)
  console[kind] = (...words: any[]) => {
    const text = words.map((word) => word?.stack ?? word).join(' ');
    const lines = text.replace(/%[os]\s+/g, '').split('\n');
    const own = lines.filter((line) => !/^ +at /.test(line) || /\/(src|test)\//.test(line));
    if (!isOfTests.test(text)) told.push(own.join('\n'));
  };

const { setTimeout } = globalThis;
const realTime = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

process.env.RNTL_SKIP_AUTO_CLEANUP = 'true'; // `end` does that
let end = () => {};
afterAll(() => end());

export type App = Awaited<ReturnType<typeof startApp>>;

/** Starts the app from its first line. One that runs already is ended as phones do it: nothing in it hears of that. */
export async function startApp() {
  end();
  jest.resetModules();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] });
  Object.assign(globalThis, { __DEV__: false }); // as people have it
  const testing: typeof Testing = jest.requireActual('@testing-library/react-native');
  const { act, fireEvent } = testing;
  jest.requireActual('react-native/Libraries/Core/setUpXHR'); // the preset begins without it
  jest.requireActual('../../index');
  const { App } = jest.requireActual('../../src/shell/App');
  const { RootNavigation } = jest.requireActual('../../src/core/RootNavigation');

  /** Lets time pass for the app, but none while it waits for an answer: so it doesn't matter how busy this machine is. */
  const pass = (ms: number) =>
    act(async () => {
      await realTime(requests.size && 10);
      if (!requests.size) await jest.advanceTimersByTimeAsync(ms);
    });

  /** Until nothing more is loaded, and nothing else is about to happen. */
  async function settle() {
    for (let turns = 0; turns < 4; turns++) {
      await pass(200);
      if (requests.size) turns = 0;
    }
  }

  const words = () =>
    testing.screen.queryAllByText(/\S/).map(({ props }) => [props.children].flat(9).filter(isShown).join(''));

  /** Waits for it, and says what there is instead when it doesn't come. */
  async function until<T>(look: () => T, what: unknown): Promise<NonNullable<T>> {
    for (const since = Date.now(); Date.now() - since < 60_000 && !told.length; await pass(100)) {
      const found = look();
      if (found) return found;
    }
    const lines = [...told.splice(0), `${what} does not come.`, `On the screen: ${words().join(' | ')}`];
    throw new Error(lines.join('\n\n'));
  }

  async function press(name: string | RegExp, role = 'button') {
    const target = await until(() => testing.screen.queryAllByRole(role, { name, disabled: false })[0], name);
    await act(async () => void fireEvent.press(target));
    await settle();
  }

  async function type(label: string | RegExp, text: string) {
    fireEvent.changeText(await until(() => testing.screen.queryByLabelText(label), label), text);
  }

  end = () => {
    testing.cleanup();
    jest.clearAllTimers();
    hangUp();
    phone.alerts.length = 0;
  };
  testing.render(<App />);
  await until(() => testing.screen.queryAllByRole('button')[0], 'The first screen');
  await settle();

  return {
    press,
    type,
    until,
    see: (text: string | RegExp) =>
      until(() => testing.screen.queryAllByText(text)[0] ?? testing.screen.queryAllByDisplayValue(text)[0], text),

    async signIn(person: Person) {
      await type('Enter Customer Number', person.customerNumber);
      await press('Get Started');
      await type(/Work email address|User name/, person.userName);
      await type('Password', person.password);
      await press(/^Sign in$/i);
      await press('Continue');
    },

    async choose(field: string | RegExp, choice: string | RegExp) {
      await press(field);
      await press(choice, 'radio');
    },

    /** Picks a day or a time: Android has a dialog of its own, iPhones a wheel in a popup. */
    async pick(field: string | RegExp, moment: Date) {
      phone.moment = moment;
      await press(field);
      if (phone.isAndroid) return;
      const wheel = await until(() => testing.screen.UNSAFE_queryByType('RNDateTimePicker' as any), 'The wheel');
      fireEvent(wheel, 'change', { nativeEvent: { timestamp: moment.getTime(), utcOffset: 0 } });
      await press('Done');
    },

    /** Answers what the phone asks above the app. */
    async answer(word: string) {
      const alert = await until(() => phone.alerts[0], `A question for ${word}`);
      await pass(800); // nobody reads it in less
      phone.alerts.shift();
      await act(async () => alert.buttons[word]());
      await settle();
    },

    /** Goes to another app. */
    async leave() {
      await act(async () => tell('appStateDidChange', { app_state: 'background' }));
      await settle();
    },

    /** Opens any screen. */
    async open(...given: Parameters<NonNullable<typeof openRoute>>) {
      await act(async () => openRoute!(...given));
      await settle();
    },
    /** As Android's back button does. */
    closePopup: () => act(async () => testing.screen.UNSAFE_getByType('Modal' as any).props.onRequestClose()),
    goBack: () => act(async () => void RootNavigation.goBack()),

    /** What was thrown since this was asked last, and what a phone would refuse to draw. */
    faults: () => [...told.splice(0), ...refusals(testing.screen.toJSON())],
  };
}

const isShown = (part: unknown) => typeof part === 'string' || typeof part === 'number';
