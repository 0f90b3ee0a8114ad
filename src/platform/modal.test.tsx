import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Modal } from './modal';

jest.unmock('@/platform/modal');

test('on iPhones a popup opens once the one before it is gone', () => {
  jest.useFakeTimers();
  const popups = (shown: string) => (
    <>
      {['first', 'second'].map((text) => (
        <Modal key={text} visible={shown === text}>
          <Text>{text}</Text>
        </Modal>
      ))}
    </>
  );
  render(popups('first'));
  expect(screen.getByText('first')).toBeVisible();
  screen.rerender(popups('second'));
  expect(screen.queryByText('second')).toBeNull();
  act(() => jest.runAllTimers());
  expect(screen.getByText('second')).toBeVisible();
});
