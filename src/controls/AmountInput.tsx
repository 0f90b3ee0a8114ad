import { useRef, type ComponentProps } from 'react';

import { Field } from '@/component/basic/Field';
import { formatAmountInput, hasDecimalComma } from '@/core/money';
import { useCursor } from '@/platform/cursor';

interface AmountInputProps extends Omit<ComponentProps<typeof Field>, 'onPress' | 'children'> {
  /** Told the amount with its commas, as "1,234.56". */
  onChangeText: (amount: string) => void;
}

/**
 * What the field may hold when the next key comes, and how that is meant: the same text, but ";" stands for a comma that
 * was typed as the decimal sign, which it is on many keyboards.
 */
type Meanings = Record<string, string>;

/** An amount of money; commas are set while it is typed. */
export function AmountInput({ onChangeText, onBlur, ...field }: AmountInputProps) {
  const { value: before = '' } = field;
  const known = useRef<Meanings>({});
  const cursor = useCursor();

  const type = (text: string) => {
    const place = cursor.place() ?? text.length;
    const read = typedAmount(text, place, { [before]: before, ...known.current }) ?? pastedAmount(text);
    const meant = read || (text && before); // words without an amount change nothing

    const number = plain(meant);
    // What is typed after a 0 takes its place; other zeros at the beginning may wait for the digit before them.
    const typed = formatAmountInput(before === '0' ? number.replace(/^0+(?=\d)/, '') : number);
    const isTooLong = typed.length > Math.max(15, before.length);
    const next = isTooLong ? before : typed;

    const isCommaTyped = /^[^.]*;/.test(meant);
    known.current = { [next]: isCommaTyped ? next.replace('.', ';') : next };
    if (cursor.isLate) known.current[text] = meant; // further keys may come before the phone shows `next`
    onChangeText(next);

    const signsBefore = plain(meant.slice(0, place)).length;
    // On phones it stays at the end by itself; in a browser, undoing what was typed takes it elsewhere.
    if (place < text.length || !cursor.isLate) cursor.put(placeBehind(signsBefore, next));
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
        known.current = {};
        onBlur?.(event);
      }}
    />
  );
}

/** "1,234;5" as "1234.5" */
const plain = (amount: string) => amount.replace(/[^\d.;]/g, '').replace(/[.;]+/g, '.');

/** Where the cursor stands behind so many digits and points of an amount. */
function placeBehind(signs: number, amount: string) {
  let place = 0;
  for (let passed = 0; passed < signs && place < amount.length; place++) if (amount[place] !== ',') passed++;
  return place;
}

/**
 * What a key has made of one of the known texts: it takes signs away at the cursor or sets one before it, and the others
 * keep their meaning. Pasted digits are read like a key, everything else that is pasted is not.
 */
function typedAmount(text: string, cursor: number, known: Meanings) {
  const behind = text.length - cursor;
  // How much was typed is not told. It may be nothing, when signs were taken away, or what stands right before the cursor.
  for (let start = cursor; start >= 0; start--) {
    const typed = text.slice(start, cursor);
    if (typed.length > 1 && /\D/.test(typed.trim())) return undefined; // pasted
    const edited = (old: string, key: string) => old.slice(0, start) + key + old.slice(old.length - behind);
    const old = Object.keys(known).find((one) => one !== text && edited(one, typed) === text);
    if (old === undefined) continue;

    // Where 1.5 is "1,5", a point is typed for what the comma is elsewhere, and a comma behind grouped digits for decimals.
    const isPoint = typed === ',' && known[old].includes(',');
    const key = !hasDecimalComma() ? typed : isPoint ? '.' : typed.replace('.', ',');
    // A typed comma before two digits at most is the decimal sign, until a third one at the end tells that it groups them.
    const isDecimal = /^[^.;]*,\d?\d?$/.test(edited(known[old], key));
    const meant = edited(known[old], isDecimal ? key.replace(',', ';') : key);
    const isGrouping = cursor >= text.length && /^[1-9][^.]*[;,]\d{3}$/.test(meant);
    return isGrouping ? meant.replaceAll(';', ',') : meant;
  }
}

/** What may be a number, with what stands right before it: "Rs.1,250", "25/12/2026", "1 234,50", "19 %". */
const numbers =
  /([^\s\d]*)(\d+(?:[/-]\d+)+|\d{1,3}(?:[\p{Zs}'’´`‘′]\d{3})+(?!\d)(?:[.,]\d+)?|\d+(?:[.,]\d+)*)(\p{Zs}?%)?/gu;

/** Digits, grouped or not, and decimals; no dates and shares. */
const amountForm = /^([1-9]\d{0,2}([.,])(?:\d\d\d?\2)*\d{3}|\d*)(?:[.,](\d+))?$/;

/** The last amount with a point or comma in a text from elsewhere, else the last: "Total: Rs. 1.234,50 incl. 19 % VAT" */
function pastedAmount(text: string) {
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
