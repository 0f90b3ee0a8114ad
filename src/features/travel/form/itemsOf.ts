import type { LookupItem, ServiceResult } from '@/core/types';

/** Loads one of the firm's lists without its root, which is no choice. */
export const itemsOf = (load: () => Promise<ServiceResult<LookupItem[]>>) => async () => {
  const { payload } = await load();
  return (Array.isArray(payload) ? payload : []).filter((item) => !!item?.LookupParentId);
};
