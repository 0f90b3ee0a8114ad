import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform, TextInput } from 'react-native';

import { AmountInput } from './AmountInput';

function Form({ start }: { start: string }) {
  const [amount, setAmount] = useState(start);
  return <AmountInput label="Amount" value={amount} onChangeText={setAmount} />;
}

/** Where Android has the cursor once the whole text is replaced: SpannableStringBuilder.replace(). */
const moved = (at: number, length: number, now: number) => (at < length ? Math.trunc((at * now) / length) : now);

const setSelection = jest.fn();
Object.assign(TextInput.prototype, { setSelection });
Platform.OS = 'android';

/** "<" takes away the digit before the cursor. */
test.each([
  ['1,250', 4, '<<37', '1,370'],
  ['1,250', 5, '<<<375', '1,375'],
  ['12,345', 2, '987', '12,987,345'],
  ['1,250.00', 5, '<<<375', '1,375.00'],
  ['1,250.00', 4, '<<37', '1,370.00'],
  ['15,250.00', 2, '<75', '175,250.00'],
])('"%s" with the cursor at %d, then %s, is "%s"', (start, at, keys, amount) => {
  render(<Form start={start} />);
  const field = screen.getByLabelText('Amount');
  let [text, cursor] = [start, at];
  for (const key of keys) {
    const head = key === '<' ? text.slice(0, cursor - 1) : text.slice(0, cursor) + key;
    text = head + text.slice(cursor);
    cursor = head.length;
    setSelection.mockClear();
    fireEvent(field, 'change', { nativeEvent: { text, selection: { start: cursor, end: cursor } } });
    fireEvent.changeText(field, text);
    const now = field.props.value as string;
    if (now !== text) cursor = moved(cursor, text.length, now.length);
    text = now;
    cursor = setSelection.mock.calls.at(-1)?.[0] ?? cursor;
  }
  expect(text).toBe(amount);
});
