import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, type TextInput } from 'react-native';

import { Field } from './Field';
import { IconButton } from './IconButton';

test('a field is found by its label, empty and filled, to type in or to choose in', () => {
  const typed = jest.fn();
  const pressed = jest.fn();
  const fields = (value: string) => (
    <>
      <Field label="Reason" value={value} onChangeText={typed} />
      <Field label="Type" value={value} onPress={pressed} />
    </>
  );
  render(fields(''));
  fireEvent.changeText(screen.getByLabelText('Reason'), 'moving');
  expect(typed).toHaveBeenCalledWith('moving');
  fireEvent.press(screen.getByRole('button', { name: 'Type' }));
  expect(pressed).toHaveBeenCalled();

  screen.rerender(fields('x'));
  expect(screen.getByLabelText('Reason')).toHaveProp('value', 'x');
  expect(screen.getByRole('button', { name: 'Type, x' })).toBeVisible();
  screen.rerender(fields('x\ny')); // browsers would make "xy" of it
  expect(screen.getByLabelText('Reason')).toHaveProp('multiline', true);
});

test('on phones, a touch beside the text begins to write, and a press on an icon does not', async () => {
  const [input, pressed] = [createRef<TextInput>(), jest.fn()];
  const icon = <IconButton icon="eye" label="Show password" onPress={pressed} />;
  render(<Field label="Password" ref={input} left={<Text>beside</Text>} right={icon} />);
  const focus = jest.spyOn(input.current!, 'focus');
  await userEvent.press(screen.getByRole('button'));
  expect(pressed).toHaveBeenCalled();
  expect(focus).not.toHaveBeenCalled();
  await userEvent.press(screen.getByText('beside'));
  expect(focus).toHaveBeenCalled();
});
