import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { ShortlistingItem, ShortlistingQuery } from './types';

/** The candidates in one state. */
export const getShortListingDashboard = (query: { employerid: Id; employeeid: Id } & ShortlistingQuery) =>
  call<ShortlistingItem[]>({
    base: 'NodeURL',
    as: 'node',
    overlay: true,
    private: true,
    get: 'recruitment/getShortLisingDashboard',
    query: { ...query },
  });
