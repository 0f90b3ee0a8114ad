import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { AmountInput } from './AmountInput';

function Form({ start }: { start: string }) {
  const [amount, setAmount] = useState(start);
  return <AmountInput label="Amount" value={amount} onChangeText={setAmount} />;
}

function open(start = '') {
  render(<Form start={start} />);
  const field = screen.getByLabelText('Amount');
  return {
    /** Puts that into the field, as a paste or a key does. */
    fill: (text: string) => fireEvent.changeText(field, text),
    leave: () => fireEvent(field, 'blur'),
    shown: () => field.props.value as string,
  };
}

/** "<" takes a digit away, "|" leaves the field and comes back. */
test.each<[keys: string, amount: string, inGermany?: string]>([
  ['1234567.899', '1,234,567.89', '1,234,567,899'],
  ['60,000', '60,000'],
  ['1,200.50', '1,200.50'],
  ['1,50,000', '150,000'], // as in India
  ['1,234,567,5', '1,234,567.5', '1,234.56'],
  ['12,50', '12.50'], // the key that some keyboards have for the decimals
  ['0,125', '0.12'],
  ['12.345', '12.34', '12,345'],
  ['1.234.567,89', '1.23', '1,234,567.89'],
  ['2.300,750', '2.30', '2,300.75'],
  ['48.00|0', '48.00'],
  ['60,00|0', '60.00'],
  ['60,000<', '6,000'],
  ['60,00<<000', '60,000'],
  ['60,0<<<.000', '6.00', '6,000'],
  ['1234<<', '12'],
  ['05', '5'],
  ['٦٠٬٠٠٠', '60,000'],
])('"%s", key by key, is "%s"', (keys, amount, inGermany = amount) => {
  for (const [sample, expected] of [
    ['1,5', inGermany],
    ['1.5', amount],
  ]) {
    jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValue(sample);
    const { fill, leave, shown } = open();
    for (const key of keys) {
      if (key === '|') leave();
      else fill(key === '<' ? shown().slice(0, -1) : shown() + key);
    }
    expect(shown()).toBe(expected);
    screen.unmount();
  }
});

test('keys that come before the phone shows the new commas leave the amount whole', () => {
  const { fill, shown } = open('1,250');
  for (const text of ['1,25', '1,2']) fill(text);
  expect(shown()).toBe('12');
  fill('1,29');
  expect(shown()).toBe('129');
});

test.each(['.', ','])('the commas that group may be typed while the phone shows only some, then "%s"', (mark) => {
  const { fill, shown } = open();
  for (const text of ['1', '1,', '1.4', '1.48', '1.486', `1.486${mark}`, `1.486${mark}3`]) fill(text);
  expect(shown()).toBe('1,486.3');
});

test('a decimal that is corrected before the phone shows the point stays one', () => {
  const { fill, shown } = open();
  for (const text of ['8', '89', '89,', '89,3', '89,38', '89,3', '89,37']) fill(text);
  expect(shown()).toBe('89.37');
});

test.each([
  ['12,50', '12.50'],
  ['60,000', '60,000'],
  ['1.234,50', '1,234.50'],
  ['2.500 €', '2,500'],
  ['1,24', '124', '1,234'],
  ['1,56', '156', '1,234'], // over its last three digits
  ['0,125', '0.12'],
  ['$ 12a', '12'],
  ['Rs. 500', '500'],
  ['Total: Rs. 1,250.00', '1,250.00'],
  ['Invoices of 2026: 5,000.00', '5,000.00'],
  ['EUR 1.234,50 inkl. MwSt.', '1,234.50'],
  ['1,250.50 (19 %)', '1,250.50'],
  ['रु. 1,200.50', '1,200.50'],
  ['S/. 12', '12'],
  ['Rs.500', '500'],
  [',50', '.50'],
  ['paid 12.50, thanks', '12.50'],
  ['89,3825', '89.38'],
  ['1 234,56', '1,234.56'],
  ['CHF 1´234.50 incl. 8.1 %', '1,234.50'],
  ['25/12/2026 250,00', '250.00'],
  ['250.00 (25.12.2026)', '250.00'],
  ['Invoice 100234:\n500', '500'],
  ['45.5045.50', '45.50', '45.50'], // pasted twice
  ['1.200,-', '1,200'],
  ['', '', '1'],
  ['000', '000', '1,000'], // about to become 2,000
])('"%s" put into the field at once is "%s"', (text, amount, before = '') => {
  const { fill, shown } = open(before);
  fill(text);
  expect(shown()).toBe(amount);
});
