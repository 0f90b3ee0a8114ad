import { fireEvent, render, screen } from '@testing-library/react-native';

import { AmountInput } from './AmountInput';

test.each<[string, string, string?]>([
  ['1234567.899', '1,234,567.89'],
  ['12,', '12.'], // the key that some keyboards have for the decimals
  ['1,2345', '12,345'],
  ['12,50', '12.50'], // pasted
  ['1.234,50', '1,234.50'],
  ['1,2,50', '12.50', '1,250'],
  ['1,23', '123', '1,234'], // a digit was taken away
  ['1,2', '12', '123'], // and another before the commas were set
  ['1,24', '124', '1,234'],
  ['$ 12a', '12'],
  ['', ''],
  ['05', '5', '0'],
  ['000', '000', '1,000'], // about to become 2,000
])('"%s" becomes "%s"', (typed, expected, before = 'x') => {
  const told = jest.fn();
  render(<AmountInput label="Amount" value={before} onChangeText={told} />);
  fireEvent.changeText(screen.getByLabelText('Amount'), typed);
  expect(told).toHaveBeenCalledWith(expected);
});
