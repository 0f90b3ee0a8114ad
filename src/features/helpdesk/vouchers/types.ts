import type { Id } from '@/core/types';

/** A voucher that the employee can apply for. Dates are date-time texts. */
export interface VoucherOffer {
  VoucherId: Id;
  VoucherTypeName: string;
  YearMonth: string;
  ActiveFromDate: string;
  ActiveToDate: string;
  /** The amounts to choose from, with commas between them. */
  VoucherAmounts: string | null;
  /** What the employee agrees to. */
  ConfirmationMessage: string;
}

/** One that the employee has applied for. */
export interface AppliedVoucher {
  EmployeeVoucherId: Id;
  InitiatedDate: string;
  VoucherTypeName: string;
  VoucherName: string;
  YearMonth: string;
  ActiveFromDate: string;
  ActiveToDate: string;
  VoucherAmount: number | string;
  VoucherAmounts: string | null;
  RequestStatus: string;
  /** "Y" in any letter case. */
  IsEditCancelVisible: string | null;
}
