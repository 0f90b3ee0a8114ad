import { act, render, screen } from '@testing-library/react-native';

import { loaderHandler } from '@/core/messages';

import { BusyOverlay } from './BusyOverlay';

test('the app is covered with the last title until it is free', () => {
  render(<BusyOverlay />);
  act(() => loaderHandler.showLoader('Loading'));
  act(() => loaderHandler.showLoader());
  expect(screen.queryByText('Loading')).toBeNull();
  expect(screen.getByText('Please wait...')).toBeTruthy();
  act(() => loaderHandler.hideLoader());
  expect(screen.toJSON()).toBeNull();
});
