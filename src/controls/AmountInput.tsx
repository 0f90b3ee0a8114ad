import { useRef, type ComponentProps } from 'react';

import { Field } from '@/component/basic/Field';
import { formatAmountInput } from '@/core/money';
import { keepCursor, useCursor } from '@/platform/cursor';

interface AmountInputProps extends Omit<ComponentProps<typeof Field>, 'onPress' | 'children'> {
  /** Told the amount with its commas, as "1,234.56". */
  onChangeText: (amount: string) => void;
}

/** An amount of money; commas are set while it is typed. */
export function AmountInput({ onChangeText, onBlur, ...field }: AmountInputProps) {
  /** Whether the point in the field was typed as a comma. */
  const isComma = useRef(false);
  /** What the phone had before this key: it may not show yet what the app made of that. */
  const last = useRef('');
  const { value: before = '' } = field;
  const cursor = useCursor(before);
  const type = (text: string) => {
    keepCursor();
    const words = /^.*([\p{L}\p{M}]{2}|:)\.?(?=[^\p{L}]*\d)/su; // "Invoices of 2026: 5,000", as it is pasted
    const typed = text.replace(words, '').replace(/^\D*[\p{L}\p{M}/]\.|[^\d.,]|\.(?=\.)/gu, ''); // "R." has a point
    // The third digit after it tells that a comma only groups them: "60,000".
    const isNext = typed.slice(0, -1) === before;
    const isGrouping = isComma.current && isNext && /^[1-9][\d,]*\.\d{3}$/.test(typed);
    const isSameComma = !isComma.current && isOneDigitFrom(last.current, typed);
    last.current = typed;
    const amount = isGrouping ? digitsOf(typed) : isSameComma ? typed : withPoint(typed, before);
    isComma.current = amount.includes('.') && (isComma.current || !typed.includes('.'));
    // What is typed after a 0 takes its place; other zeros at the beginning may wait for the digit before them.
    const next = formatAmountInput(before === '0' ? amount.replace(/^0+(?=\d)/, '') : amount);
    onChangeText(next.length > Math.max(15, before.length) ? before : next);
  };
  const leave: typeof onBlur = (event) => {
    isComma.current = false;
    last.current = '';
    onBlur?.(event);
  };
  return (
    <Field
      keyboardType="decimal-pad"
      returnKeyType="done"
      // Only once it is full: it would cut off the end of what is pasted, "Total: Rs. 1,250.00".
      maxLength={before.length < 15 ? undefined : before.length}
      {...field}
      {...cursor}
      onChangeText={type}
      onBlur={leave}
    />
  );
}

function isOneDigitFrom(before: string, now: string) {
  const [less, more] = before.length < now.length ? [before, now] : [now, before];
  return [...more].some((sign, i) => /\d/.test(sign) && more.slice(0, i) + more.slice(i + 1) === less);
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/**
 * Keyboards of many countries have a comma where the app writes a point, and so has what is pasted: "1.234,50". The comma
 * of "1,234" only groups the digits, also while some of them are taken away.
 */
function withPoint(amount: string, before: string) {
  const comma = amount.startsWith('0,') ? 1 : amount.search(/,\d{0,2}$/);
  const isRest = before.endsWith(amount); // "0,000", about to become 20,000
  if (comma < 0 || isRest || before.startsWith(amount.slice(0, comma + 1))) return amount;
  const [digits, digitsBefore] = [digitsOf(amount), digitsOf(before)];
  if (digits.length < digitsBefore.length && digitsBefore.startsWith(digits)) return amount;
  const [whole, decimals] = [amount.slice(0, comma), amount.slice(comma + 1)];
  const isGrouped = /^\d{1,3}(\.\d{3})+$/.test(whole);
  return `${isGrouped ? digitsOf(whole) : whole}.${decimals}`;
}
