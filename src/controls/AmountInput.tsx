import { useRef, type ComponentProps } from 'react';

import { Field } from '@/component/basic/Field';
import { formatAmountInput } from '@/core/money';
import { useCursor } from '@/platform/cursor';

interface AmountInputProps extends Omit<ComponentProps<typeof Field>, 'onPress' | 'children'> {
  /** Told the amount with its commas, as "1,234.56". */
  onChangeText: (amount: string) => void;
}

/** An amount of money; commas are set while it is typed. */
export function AmountInput({ onChangeText, onBlur, ...field }: AmountInputProps) {
  const { value: before = '' } = field;
  /** What a key may come upon, and what it means: the app's answer to the last one or, until a phone shows it, its text. */
  const shown = useRef<Record<string, string>>({});
  const cursor = useCursor();
  const type = (text: string) => {
    const place = cursor.place() ?? text.length;
    const amount = read(text, place, { [before]: before, ...shown.current });
    // What is typed after a 0 takes its place; other zeros at the beginning may wait for the digit before them.
    const typed = formatAmountInput(before === '0' ? plain(amount).replace(/^0+(?=\d)/, '') : plain(amount));
    const next = typed.length > Math.max(15, before.length) ? before : typed;
    shown.current = { [next]: next.replace('.', /[.;]/.exec(amount)?.[0] ?? '.'), [text]: amount };
    onChangeText(next);
    const signs = plain(amount.slice(0, place)).length;
    if (place < text.length) cursor.put(next.match(`^(,*[^,]){0,${signs}}`)![0].length);
  };
  return (
    <Field
      keyboardType="decimal-pad"
      returnKeyType="done"
      // Only once it is full: it would cut off the end of what is pasted, "Total: Rs. 1,250.00".
      maxLength={before.length < 15 ? undefined : before.length}
      {...field}
      {...cursor.input}
      onChangeText={type}
      onBlur={(event) => {
        shown.current = {};
        onBlur?.(event);
      }}
    />
  );
}

/**
 * The amount in a text. A key takes signs away at the cursor or sets one before it, and the others keep their meaning. A
 * typed comma is the decimal sign of many keyboards, here ";", until a third digit at the end tells that it groups them.
 */
function read(text: string, cursor: number, shown: Record<string, string>) {
  for (let start = cursor; start >= 0; start--) {
    const typed = text.slice(start, cursor);
    if (typed.length > 1 && /\D/.test(typed)) break; // pasted
    const change = (old: string, sign: string) =>
      old.slice(0, start) + sign + old.slice(old.length - text.length + cursor);
    const before = Object.keys(shown).find((old) => old !== text && change(old, typed) === text);
    if (before === undefined) continue;
    const amount = change(shown[before], typed.replace(',', ';'));
    const isGrouping = !text[cursor] && /^[1-9][^.]*;\d{3}$/.test(amount);
    return isGrouping ? amount.replaceAll(';', ',') : amount;
  }
  return amountIn(text);
}

/** The longest number in a text from elsewhere: "Total: Rs. 1.234,50 incl. 19 % VAT" */
function amountIn(text: string) {
  const numbers: string[] = text.match(/((?<![\p{L}\p{M}/])\.)?\d([\s'’]?[\d.,])*/gu) ?? [];
  const amount = numbers.reduce((longest, one) => (one.length > longest.length ? one : longest), '');
  if (/^[1-9]\d{0,2}(\.\d{3})+$/.test(amount)) return amount.replaceAll('.', ','); // "2.500 €"
  const isDecimal = /^0,|\..*,|,\d{0,2}$/.test(amount); // the last comma
  return isDecimal ? amount.replaceAll('.', ',').replace(/,(?=\d*$)/, '.') : amount;
}

/** "1,234;5" as "1234.5" */
const plain = (amount: string) => amount.replace(/[^\d.;]/g, '').replace(/[.;]+/g, '.');
