import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { AmountInput } from './AmountInput';

function Form({ start }: { start: string }) {
  const [amount, setAmount] = useState(start);
  return <AmountInput label="Amount" value={amount} onChangeText={setAmount} />;
}

/** Where phones have the cursor once the whole text is replaced. */
const moved = {
  Android: (at: number, length: number, now: number) => (at < length ? Math.trunc((at * now) / length) : now),
  'an iPhone': (at: number, length: number, now: number) => Math.max(0, now - (length - at)),
};

const setSelection = jest.fn();
Object.assign(TextInput.prototype, { setSelection });

/** "<" takes away the digit before the cursor, "←" moves it. */
describe.each(Object.entries(moved))('on %s', (_, move) => {
  test.each<[string, number, string | string[], string]>([
    ['1,250', 4, '<<37', '1,370'],
    ['1,250', 5, '<<<375', '1,375'],
    ['12,345', 2, '987', '12,987,345'],
    ['1,250.00', 5, '<<<375', '1,375.00'],
    ['1,250.00', 6, '50', '1,250.50'],
    ['15,250.00', 2, '<75', '175,250.00'],
    ['12.00', 3, '05', '12.05'],
    ['12,500', 3, '<<5', '15,500'],
    ['10,500', 1, '<2', '20,500'],
    ['1,255', 3, ',5', '12.55'], // no third digit at the end, which would group them
    ['', 0, '1,50←←4', '1.45'],
    ['12.50', 2, 'a', '12.50'],
    ['13.50', 2, '.', '13.50'],
    ['1,250', 3, ',', '12.50'],
    ['12,500.00', 4, '<<<13,6', '13,600.00'],
    ['411.84', 1, ',8', '4,811.84'],
    ['1.00', 1, ['250 '], '1,250.00'], // as it is copied by a double click
  ])('"%s" with the cursor at %d, then %s, is "%s"', (start, at, keys, amount) => {
    render(<Form start={start} />);
    const field = screen.getByLabelText('Amount');
    let [text, cursor] = [start, at];
    for (const key of keys) {
      if (key === '←') {
        cursor--;
        continue;
      }
      const head = key === '<' ? text.slice(0, cursor - 1) : text.slice(0, cursor) + key;
      text = head + text.slice(cursor);
      cursor = head.length;
      setSelection.mockClear();
      act(() => {
        fireEvent(field, 'change', { nativeEvent: { text, selection: { start: cursor, end: cursor } } });
        fireEvent.changeText(field, text);
      });
      const now = field.props.value as string;
      if (now !== text) cursor = move(cursor, text.length, now.length);
      text = now;
      cursor = setSelection.mock.calls.at(-1)?.[0] ?? cursor;
    }
    expect(text).toBe(amount);
  });
});
