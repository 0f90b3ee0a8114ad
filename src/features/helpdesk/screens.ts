import type { ScreenTable } from '@/core/routes';

import { requestScreens } from './requests/screens';
import { separationScreens } from './separation/screens';
import { voucherScreens } from './vouchers/screens';

export const screens = { ...requestScreens, ...voucherScreens, ...separationScreens } satisfies ScreenTable;
