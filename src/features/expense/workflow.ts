import { sameId } from '@/core/sameId';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id } from '@/core/types';

/**
 * The `ModulePageName` of a claim's notices, by the type of its first item: some firms let other people than usual decide
 * on some types.
 */
export function moduleOf(firstType: Id | undefined, usual?: string) {
  const { isMultipleWorkFlow, uniqueExpenseTypes, defaultExpenseType } = getTNEConfig().MultipleWorkFlow;
  const own = isMultipleWorkFlow && uniqueExpenseTypes.find(({ id }) => sameId(id, firstType));
  return own ? own.module : (usual ?? defaultExpenseType);
}
