import { act, render, screen } from '@testing-library/react-native';

import { loaderHandler } from '@/core/messages';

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
});
