import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { AppliedVoucher, VoucherOffer } from './types';

/** What is taken from somebody's salary is in no log. */
const node = { base: 'NodeURL', as: 'node', overlay: true, private: true } as const;

export const GetVoucherList = () =>
  call<VoucherOffer[]>({
    ...node,
    get: 'voucher/GetVoucherNotification',
    query: ({ EmployeeID, Employerid }) => ({ employerId: Employerid, employeeId: EmployeeID }),
  });

export const PostApplyForVoucher = (voucherId: Id, amount: string) =>
  call({
    ...node,
    post: 'voucher/InsertVoucherRequest',
    body: ({ EmployeeID, Employerid }) => ({
      VoucherId: voucherId,
      EmployeeId: EmployeeID,
      VoucherAmount: amount,
      RequestStatus: 'Applied',
      ApplyBy: EmployeeID,
      EmployerId: Employerid,
      IsConfirmed: 'Y',
    }),
  });

export const GetVoucherStatusList = () =>
  call<AppliedVoucher[]>({
    ...node,
    get: 'voucher/GetAppliedVoucher',
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID }),
  });

export const PostUpdateVoucher = (applicationId: Id, amount: number | string, status: string) =>
  call({
    ...node,
    post: 'voucher/UpdateVoucherRequest',
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeVoucherId: applicationId,
      VoucherAmount: amount,
      RequestStatus: status,
      ModifiedBy: EmployeeID,
      EmployerId: Employerid,
    }),
  });
