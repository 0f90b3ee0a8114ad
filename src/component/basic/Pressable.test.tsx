import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Pressable } from './Pressable';

test('VoiceOver presses what it has told, whatever lies over its middle', () => {
  const press = jest.fn();
  const show = (disabled: boolean) => (
    <Pressable role="button" disabled={disabled} onPress={press}>
      <Text>Add More Participant</Text>
    </Pressable>
  );
  const { rerender } = render(show(false));
  const button = () => screen.getByRole('button');
  fireEvent(button(), 'accessibilityTap');
  expect(press).toHaveBeenCalledTimes(1);
  rerender(show(true));
  expect(button().props.onAccessibilityTap).toBeUndefined();
});
