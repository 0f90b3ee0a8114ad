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
test.each([
  ['1234567.899', '1,234,567.89'],
  ['60,000', '60,000'],
  ['1,200.50', '1,200.50'],
  ['1,50,000', '150,000'], // as in India
  ['1,234,567,5', '1,234,567.5'],
  ['12,50', '12.50'], // the key that some keyboards have for the decimals
  ['0,125', '0.12'],
  ['12.345', '12.34'],
  ['60,00|0', '60.00'],
  ['60,000<', '6,000'],
  ['60,00<<000', '60,000'],
  ['60,0<<<.000', '6.00'],
  ['1234<<', '12'],
  ['05', '5'],
  ['٦٠٬٠٠٠', '60,000'],
])('"%s", key by key, is "%s"', (keys, amount) => {
  const { fill, leave, shown } = open();
  for (const key of keys) {
    if (key === '|') leave();
    else fill(key === '<' ? shown().slice(0, -1) : shown() + key);
  }
  expect(shown()).toBe(amount);
});

test('keys that come before the phone shows the new commas leave the amount whole', () => {
  const { fill, shown } = open('1,250');
  for (const text of ['1,25', '1,2', '1,29']) fill(text);
  expect(shown()).toBe('129');
});

test('a digit put between the decimals groups nothing', () => {
  const { fill, shown } = open();
  for (const key of '1,50') fill(shown() + key);
  fill('1.450');
  expect(shown()).toBe('1.45');
});

test.each([
  ['12,50', '12.50'],
  ['60,000', '60,000'],
  ['1.234,50', '1,234.50'],
  ['1,2,50', '12.50', '1,250'],
  ['1,2', '12', '123'], // a digit was taken away before the commas were set
  ['1,24', '124', '1,234'],
  ['0,125', '0.12'],
  ['0,500', '0,500', '10,500'], // about to become 20,500
  ['$ 12a', '12'],
  ['Rs. 500', '500'],
  ['Total: Rs. 1,250.00', '1,250.00'],
  ['Invoices of 2026: 5,000.00', '5,000.00'],
  ['रु. 1,200.50', '1,200.50'],
  ['S/. 12', '12'],
  ['1.200,-', '1,200.'],
  ['13..50', '13.50', '13.50'], // a point before the one that is there
  ['12a.50', '12.50', '12.50'], // a letter key, with the cursor before the point
  ['', '', '1'],
  ['000', '000', '1,000'], // about to become 2,000
])('"%s" put into the field at once is "%s"', (text, amount, before = '') => {
  const { fill, shown } = open(before);
  fill(text);
  expect(shown()).toBe(amount);
});
