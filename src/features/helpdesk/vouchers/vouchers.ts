import type { Checks } from '@/core/useForm';

import type { AppliedVoucher } from './types';

/** The amounts to choose from, each as it is written between the commas: so it is sent, too. */
export const amountsOf = ({ VoucherAmounts }: { VoucherAmounts: string | null }) =>
  String(VoucherAmounts ?? '')
    .split(',')
    .filter((amount) => amount.trim());

/** The choice that is meant by an amount: a stored one is a number, and a choice may begin with a blank. */
export const choiceOf = (voucher: { VoucherAmounts: string | null }, amount: number | string | undefined) =>
  amountsOf(voucher).find((choice) => choice.trim() === String(amount ?? '').trim());

export interface VoucherForm {
  amount: string;
  isConfirmed: boolean;
}

export const voucherChecks = ({ amount, isConfirmed }: VoucherForm): Checks<VoucherForm> => [
  ['amount', !amount, 'Please select the amount!'],
  ['isConfirmed', !isConfirmed, 'Please confirm the authorization!'],
];

export const cancelled = 'Cancelled by Employee';

/** What the employee can do with an application. */
export function actionsOf({ RequestStatus, IsEditCancelVisible }: AppliedVoucher) {
  if (RequestStatus === cancelled) return ['Re-Apply'] as const;
  return String(IsEditCancelVisible).toUpperCase() === 'Y' ? (['Cancel', 'Edit'] as const) : [];
}
