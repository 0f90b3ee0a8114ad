import { sameId } from '@/core/sameId';
import type { getTNEConfig } from '@/core/tne/tneConfig';
import type { LookupItem, ServiceResult } from '@/core/types';
import type { List } from '@/core/useList';

import type { ExpenseSummaryItem } from '../types';

type Config = ReturnType<typeof getTNEConfig>;

/** What stands right below the first root of a list. */
export function childrenIn(rows: LookupItem[]) {
  const root = rows.find(({ LookupParentId }) => Number(LookupParentId) === 0);
  return root ? rows.filter(({ LookupParentId }) => sameId(LookupParentId ?? null, root.LookupId)) : [];
}

export const childrenOf = (load: () => Promise<ServiceResult<LookupItem[]>>) => async () => {
  const { payload } = await load();
  return Array.isArray(payload) ? childrenIn(payload.filter(Boolean)) : [];
};

/** A list as a `LookupField` takes it. */
export const offer = (list: List<LookupItem>, items = list.rows) => ({
  items,
  onPressEmpty: list.failure && list.reload,
});

interface Claim {
  isAdvance: boolean;
  /** The items of the claim so far. */
  others: ExpenseSummaryItem[];
  buName: string;
}

const perDiem = 711;

/** The types that an item of this claim can have. */
export function typesOnOffer(rows: LookupItem[], config: Config, { isAdvance, others, buName }: Claim) {
  const { expenseTypeFilter, MultipleWorkFlow, Department, ExpenseType } = config;
  let types = childrenIn(rows);
  if (expenseTypeFilter.isFilter) {
    types = types.filter(({ LookupId }) => !expenseTypeFilter.uniqueIDs.some((id) => sameId(id, LookupId)));
    const forUnit = buName === Department.BU && rows.find(({ LookupId }) => sameId(LookupId, perDiem));
    if (forUnit) types = [...types.filter((one) => one !== forUnit), forUnit];
  }
  if (MultipleWorkFlow.isMultipleWorkFlow && others.length) {
    // Other people decide on these, so they cannot stand in one claim with the rest.
    const isApart = (type: number) => MultipleWorkFlow.uniqueExpenseTypes.some(({ id }) => sameId(id, type));
    const bound = others.find(({ ExpenseTypeId }) => isApart(ExpenseTypeId));
    types = types.filter(({ LookupId }) => (bound ? sameId(LookupId, bound.ExpenseTypeId) : !isApart(LookupId)));
  }
  return isAdvance && ExpenseType.Others ? types.filter(({ LookupId }) => sameId(LookupId, 706)) : types;
}

/** The type and the currencies that a new item begins with, once there are any. */
export function usualChoices(types: LookupItem[], currencies: LookupItem[], config: Config, isAdvance: boolean) {
  const { DefaultINRCurrency, currencyINRID } = config.ConvertedAmount;
  const isOnlyType = isAdvance && config.ExpenseType.Others;
  const type = isOnlyType
    ? types[0]
    : types.find(({ LookupId }) => sameId(LookupId, config.ExpenseTypeId.DefaultValue));
  const currency =
    (DefaultINRCurrency && currencies.find(({ LookupId }) => sameId(LookupId, currencyINRID))) || currencies[0];
  return {
    ...(type && { ExpenseTypeId: type.LookupId, ExpenseTypeText: type.LookupText }),
    ...(currency && {
      TxnCurrencyCodeId: currency.LookupId,
      TxnCurrencyCodeText: currency.LookupText,
      ReqCurrencyCodeId: currency.LookupId,
      ReqCurrencyCodeText: currency.LookupText,
    }),
  };
}
