import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import { useList } from '@/core/useList';
import { GetProjectCodes } from '@/features/expense/services';

import type { TravelRequestView } from '../types';

/** The words for where the costs go; nothing in firms that don't ask for it. */
export function useCostCenter({ CostCenter }: TravelRequestView) {
  const { Visible, showProjectCodes } = useStore(getTNEConfig).isCostCenter;
  const projects = useList(Visible && showProjectCodes ? GetProjectCodes : null, { isQuiet: true });
  if (!Visible) return undefined;
  if (!showProjectCodes) return CostCenter ?? '';
  const isTheOne = (one: (typeof projects.rows)[number]) =>
    Number(one.LookupParentId) === 2000 && sameId(one.LookupId, CostCenter);
  return projects.rows.find(isTheOne)?.ProjectCode ?? '';
}
