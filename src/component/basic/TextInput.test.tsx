import { fireEvent, render, screen } from '@testing-library/react-native';

import { TextInput } from './TextInput';

test.each([
  ['email', 'noor@firm.example ', 'noor@firm.example'],
  ['numeric', '\u202d٢٤٨٠\u202c', '2480'],
  ['text', 'Noor ', 'Noor '],
] as const)('for "%s", "%s" is "%s"', (inputMode, text, read) => {
  const typed = jest.fn();
  render(<TextInput aria-label="Field" inputMode={inputMode} onChangeText={typed} />);
  const field = screen.getByLabelText('Field');
  fireEvent.changeText(field, text);
  expect(typed).toHaveBeenCalledWith(read);
  expect(field.props.returnKeyType).toBe(inputMode === 'numeric' ? 'done' : undefined);
});
