import type { ComponentProps } from 'react';

import { Field } from '@/component/basic/Field';
import { formatAmountInput } from '@/core/money';

interface AmountInputProps extends Omit<ComponentProps<typeof Field>, 'onPress' | 'children'> {
  /** Told the amount with its commas, as "1,234.56". */
  onChangeText: (amount: string) => void;
  decimals?: number;
}

/** An amount of money; commas are set while it is typed. */
export function AmountInput({ onChangeText, decimals, ...field }: AmountInputProps) {
  const type = (text: string) => {
    // Keyboards of many countries have a comma where the app writes a point.
    const amount = text.replace(/,$/, '.').replace(/[^\d.,]/g, '');
    // What is typed after a 0 takes its place; other zeros at the beginning may wait for the digit before them.
    const whole = field.value === '0' ? amount.replace(/^0+(?=\d)/, '') : amount;
    onChangeText(formatAmountInput(whole, decimals));
  };
  return <Field keyboardType="decimal-pad" returnKeyType="done" maxLength={15} {...field} onChangeText={type} />;
}
