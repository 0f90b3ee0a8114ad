/*
 * Offers a voucher's amounts as a choice, with the label above once there are more than three.
 * Each option pairs the amount as it stands with a trimmed text, so spaces aren't lost from the
 * former.
 */
import { SideChoice } from '@/controls/SideChoice';
import type { Fault } from '@/core/useForm';

import { amountsOf } from './vouchers';

interface AmountChoiceProps {
  voucher: { VoucherAmounts: string | null };
  value: string | undefined;
  onChange: (amount: string) => void;
  fault?: Fault;
}

export function AmountChoice({ voucher, ...choice }: AmountChoiceProps) {
  const amounts = amountsOf(voucher);
  return (
    <SideChoice
      {...choice}
      label="Amount Rs"
      labelAbove={amounts.length > 3}
      options={amounts.map((amount) => [amount, amount.trim()])}
    />
  );
}
