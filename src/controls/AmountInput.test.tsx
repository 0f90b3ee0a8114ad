import { fireEvent, render, screen } from '@testing-library/react-native';

import { AmountInput } from './AmountInput';

test.each([
  ['1234567.899', '1,234,567.89'],
  ['12,', '12.'], // the key that some keyboards have for the decimals
  ['1,2345', '12,345'],
  ['$ 12a', '12'],
  ['', ''],
])('"%s" becomes "%s"', (typed, expected) => {
  const told = jest.fn();
  render(<AmountInput label="Amount" value="x" onChangeText={told} />);
  fireEvent.changeText(screen.getByLabelText('Amount'), typed);
  expect(told).toHaveBeenCalledWith(expected);
});
