import { Routes, type ScreenTable } from '@/core/routes';

export const voucherScreens = {
  [Routes.VoucherStatus]: () =>
    (require('./VoucherStatusScreen') as typeof import('./VoucherStatusScreen')).VoucherStatusScreen,
  [Routes.VoucherDetails]: () =>
    (require('./VoucherDetailsScreen') as typeof import('./VoucherDetailsScreen')).VoucherDetailsScreen,
} satisfies ScreenTable;
