import { act, render, screen } from '@testing-library/react-native';

import { loaderHandler, showFlashMessage } from '@/core/messages';

import { FlashBanner } from './FlashBanner';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
const shown = () => ['First', 'Second'].filter((text) => screen.queryByText(text));

test('messages show one after the other, two seconds each, and only in the newest place', async () => {
  render(
    <>
      <FlashBanner />
      <FlashBanner />
    </>,
  );
  act(() => ['First', 'Second'].forEach(showFlashMessage));
  await pass(2200);
  expect(screen.getAllByText('First')).toHaveLength(1);
  expect(shown()).toEqual(['First']);
  await pass(600);
  expect(shown()).toEqual(['Second']);
  act(() => loaderHandler.showLoader()); // covers the message
  await pass(5000);
  act(() => loaderHandler.hideLoader());
  await pass(2200);
  expect(shown()).toEqual(['Second']);
  act(() => loaderHandler.showLoader()); // once more, after it was read
  expect(shown()).toEqual([]);
});
