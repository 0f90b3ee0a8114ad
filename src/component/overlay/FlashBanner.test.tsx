import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';

import { loaderHandler, showFlashMessage } from '@/core/messages';

import { Pressable } from '../basic/Pressable';
import { BusyOverlay } from './BusyOverlay';
import { FlashBanner } from './FlashBanner';

beforeEach(() => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
const shown = () => ['First', 'Second', 'Third'].filter((text) => screen.queryByText(text));

test('messages show one after the other, two seconds each, whatever covers the app meanwhile', async () => {
  render(
    <>
      <FlashBanner />
      <BusyOverlay />
    </>,
  );
  act(() => ['First', 'Second'].forEach(showFlashMessage));
  await pass(1500);
  act(() => loaderHandler.showLoader());
  expect(screen.getAllByText('First')).toHaveLength(1);
  expect(screen.toJSON()).toHaveLength(2); // on iPhones one within the layer would lie below it
  await pass(700);
  expect(shown()).toEqual(['First']);
  await pass(900);
  act(() => loaderHandler.hideLoader());
  expect(shown()).toEqual(['Second']);
  await pass(2200);
  expect(shown()).toEqual(['Second']);
  await pass(700);
  expect(shown()).toEqual([]);
});

test('a press lets a message go as soon as it could be read, and not earlier', async () => {
  render(
    <>
      <Pressable onPress={() => {}}>
        <Text>Next</Text>
      </Pressable>
      <FlashBanner />
    </>,
  );
  act(() => ['First', 'Second'].forEach(showFlashMessage));
  await pass(500);
  fireEvent.press(screen.getByText('Next'));
  act(() => showFlashMessage('Third'));
  await pass(700);
  expect(shown()).toEqual(['First']);
  await pass(700);
  expect(shown()).toEqual(['Second']);
  await pass(1900);
  expect(shown()).toEqual(['Third']); // said since
  await pass(1500);
  fireEvent.press(screen.getByText('Third'));
  await pass(600);
  expect(shown()).toEqual([]);

  act(() => showFlashMessage('First'));
  await pass(200);
  fireEvent.press(screen.getByText('First')); // a tap that was meant for what lies below
  await pass(900);
  expect(shown()).toEqual(['First']);
});
