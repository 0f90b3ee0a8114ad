import { act, render, screen } from '@testing-library/react-native';
import { Modal as SystemModal, Text } from 'react-native';

import { Modal } from './modal';

jest.unmock('@/platform/modal');

test('on iPhones a popup comes at once when the one before it is gone, and not at all when it is closed by then', () => {
  jest.useFakeTimers();
  const popups = (shown: string) => (
    <>
      {['first', 'second'].map((text) => (
        <Modal key={text} animationType="fade" visible={shown === text}>
          <Text>{text}</Text>
        </Modal>
      ))}
    </>
  );
  const open = () => screen.UNSAFE_queryAllByType(SystemModal).map(({ props }) => props.animationType);
  render(popups('first'));
  act(() => jest.runAllTimers());
  expect(screen.getByText('first')).toBeVisible();
  screen.rerender(popups('second'));
  expect(open()).toEqual([]);
  act(() => jest.runAllTimers());
  expect(screen.getByText('second')).toBeVisible();
  expect(open()).toEqual(['none']);

  screen.rerender(popups('first'));
  screen.rerender(popups(''));
  act(() => jest.runAllTimers());
  expect(open()).toEqual([]);
});
