import { fireEvent, render, screen } from '@testing-library/react-native';

import { Field } from './Field';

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
});
