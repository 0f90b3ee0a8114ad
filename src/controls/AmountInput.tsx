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
    const amount = read(text, place, { [before]: before, ...shown.current }) || (text && before);
    // What is typed after a 0 takes its place; other zeros at the beginning may wait for the digit before them.
    const typed = formatAmountInput(before === '0' ? plain(amount).replace(/^0+(?=\d)/, '') : plain(amount));
    const next = typed.length > Math.max(15, before.length) ? before : typed;
    const answer = { [next]: next.replace('.', /[.;]/.exec(amount)?.[0] ?? '.') };
    shown.current = cursor.isLate ? { ...answer, [text]: amount } : answer;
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
    if (typed.length > 1 && /\D/.test(typed.trim())) break; // pasted
    const change = (old: string, sign: string) =>
      old.slice(0, start) + sign + old.slice(old.length - text.length + cursor);
    const before = Object.keys(shown).find((old) => old !== text && change(old, typed) === text);
    if (before === undefined) continue;
    const isDecimal = /^[^.]*,\d?\d?$/.test(text); // else it can only group them
    const amount = change(shown[before], isDecimal ? typed.replace(',', ';') : typed);
    const isGrouping = !text[cursor] && /^[1-9][^.]*;\d{3}$/.test(amount);
    return isGrouping ? amount.replaceAll(';', ',') : amount;
  }
  return amountIn(text);
}

/** What may be a number, with what stands right before it: "Rs.1,250", "25/12/2026", "1 234,50", "19 %". */
const numbers =
  /([^\s\d]*)(\d+(?:[/-]\d+)+|\d{1,3}(?:[\p{Zs}'’´`‘′]\d{3})+(?!\d)(?:[.,]\d+)?|\d+(?:[.,]\d+)*)(\p{Zs}?%)?/gu;

/** Digits, grouped or not, and decimals; no dates and shares. */
const amountForm = /^([1-9]\d{0,2}([.,])(?:\d\d\d?\2)*\d{3}|\d*)(?:[.,](\d+))?$/;

/** The last amount with a point or comma in a text from elsewhere, else the last: "Total: Rs. 1.234,50 incl. 19 % VAT" */
function amountIn(text: string) {
  const amounts = [...text.matchAll(numbers)]
    .map(([, before, number, percent = '']) => {
      const isDecimals = before === '.' || before === ','; // ".50"
      return (isDecimals ? before : '') + number.replace(/[^\d.,/-]/g, '') + percent;
    })
    .filter((one) => amountForm.test(one));
  const amount = amounts.findLast((one) => /\D/.test(one)) ?? amounts.at(-1);
  const [, whole, , decimals] = amountForm.exec(amount ?? '')!;
  return whole.replace(/\D/g, '') + (decimals ? `.${decimals}` : '');
}

/** "1,234;5" as "1234.5" */
const plain = (amount: string) => amount.replace(/[^\d.;]/g, '').replace(/[.;]+/g, '.');
