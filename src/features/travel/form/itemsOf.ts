import { belowRoot } from '@/core/belowRoot';
import type { LookupItem, ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';

/** Loads one of the firm's lists without its root, which is no choice. */
export const itemsOf = (load: () => Promise<ServiceResult<LookupItem[]>>) => async () =>
  belowRoot(recordsIn((await load()).payload));
