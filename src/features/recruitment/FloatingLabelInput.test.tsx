import { fireEvent, render, screen } from '@testing-library/react-native';

import { FloatingLabelInput } from './FloatingLabelInput';

test('every report names the field, and its cross empties it while one writes', () => {
  const typed = jest.fn();
  const left = jest.fn();
  render(
    <FloatingLabelInput
      id="reason"
      labelText="Reason"
      inputText="moving"
      onChangeText={typed}
      handleBlurChange={(id) => left(id)}
      renderClearBtn
    />,
  );
  const field = screen.getByLabelText('Reason');
  expect(screen.queryByRole('button', { name: 'Clear Reason' })).toBeNull();
  fireEvent(field, 'focus');
  fireEvent.changeText(field, 'moving house');
  fireEvent.press(screen.getByRole('button', { name: 'Clear Reason' }));
  fireEvent(field, 'blur');
  expect(typed.mock.calls).toEqual([
    ['reason', 'moving house'],
    ['reason', ''],
  ]);
  expect(left).toHaveBeenCalledWith('reason');
});
