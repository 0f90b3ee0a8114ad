import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { loaderHandler, startLoad, whileActing, whileBusy } from '@/core/messages';

import { BusyOverlay } from './BusyOverlay';

test('the app is covered at once until it is free, and says why when that takes long', () => {
  jest.useFakeTimers();
  render(<BusyOverlay />);
  act(() => loaderHandler.showLoader('Loading'));
  expect(screen.toJSON()).not.toBeNull();
  expect(screen.queryByText('Loading')).toBeNull();
  act(() => jest.advanceTimersByTime(300));
  expect(screen.getByText('Loading')).toBeTruthy();
  act(() => loaderHandler.showLoader());
  expect(screen.queryByText('Loading')).toBeNull();
  expect(screen.getByText('Please wait...')).toBeTruthy();
  act(() => loaderHandler.hideLoader());
  expect(screen.toJSON()).not.toBeNull(); // the other one is still on its way
  act(() => loaderHandler.hideLoader());
  expect(screen.toJSON()).toBeNull();
  act(() => loaderHandler.showLoader('Loading'));
  expect(screen.getByText('Loading')).toBeTruthy(); // two waits in a row look like one
  act(() => loaderHandler.hideLoader());
});

test('one can go back from a screen that loads for long, but not from what is being sent', () => {
  jest.useFakeTimers();
  const forever = () => new Promise(() => {});
  const goBack = () => screen.queryByRole('button', { name: 'Go back' });
  render(<BusyOverlay />);
  act(() => void startLoad(() => whileBusy(forever)));
  expect(goBack()).toBeNull();
  act(() => jest.advanceTimersByTime(5000));
  expect(goBack()).toBeTruthy();
  act(() => loaderHandler.showLoader());
  expect(goBack()).toBeNull();
  act(() => loaderHandler.hideLoader());
  fireEvent.press(goBack()!);
  expect(screen.toJSON()).toBeNull();

  // What an action asks for before it sends
  act(() => void whileActing(() => whileBusy(forever, 'Loading', true)));
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.getByText('Loading')).toBeTruthy();
  expect(goBack()).toBeNull();
});
