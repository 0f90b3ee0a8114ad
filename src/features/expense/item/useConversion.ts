import { useState } from 'react';

import { formatAmountInput, product, removeFormat, toHundredths } from '@/core/money';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { FormFields } from '@/core/useForm';
import { useKept } from '@/core/useKept';
import { useRecord } from '@/core/useRecord';

import { GetConvertedAmount } from '../services';
import type { ExpenseSummaryItem } from '../types';
import { codeOf } from './expenseItem';

type Currencies = Pick<
  ExpenseSummaryItem,
  'TxnCurrencyCodeId' | 'TxnCurrencyCodeText' | 'ReqCurrencyCodeId' | 'ReqCurrencyCodeText'
>;

/** Null also after a failure, which a list would mend by itself: that could close the field in which the user types. */
async function rateOf(...question: Parameters<typeof GetConvertedAmount>) {
  const { payload } = await GetConvertedAmount(...question).catch(() => ({ payload: null }));
  const rate = Number(payload?.ConvertedRate ?? NaN);
  return Number.isNaN(rate) ? null : rate > 0 ? rate : 1;
}

/** Nothing while there is no rate. */
const amountAt = (spent: string, rate: number | null) => {
  if (rate === null) return '';
  return removeFormat(spent) > 0 ? formatAmountInput(product(spent, rate)) : spent;
};

/** Reckons the requested amount from the one that was spent, as long as the firm has a rate for it. `day` is a `rateDay`. */
export function useConversion({ form, change }: Pick<FormFields<ExpenseSummaryItem>, 'form' | 'change'>, day: string) {
  const isOn = useStore(getTNEConfig).ConvertedAmount.ConvertCurrency;
  const isOneCurrency = String(form.TxnCurrencyCodeId) === String(form.ReqCurrencyCodeId);
  const [from, to] = [codeOf(form.TxnCurrencyCodeText), codeOf(form.ReqCurrencyCodeText)];
  /** Another day waits for the answer: only by the rate so far can one tell whether the amount was typed. */
  const [askedDay, setAskedDay] = useState(day);
  const load = isOn && !isOneCurrency && from && to ? () => rateOf(from, to, askedDay) : null;
  const { record, isLoading, isRefreshing, reload } = useRecord(load, {
    of: `${from} ${to} ${askedDay}`,
    isQuiet: true,
    isUnseen: true,
  });
  const isAsking = isLoading || isRefreshing;
  if (askedDay !== day && !isAsking) setAskedDay(day);

  /** What the requested amount follows; null where the user has to type it. */
  const [rate, setRate] = useKept('rate', isOneCurrency ? 1 : null);
  const found = isOneCurrency ? 1 : record;
  if (isOn && found && found !== rate) {
    setRate(found);
    const isReckoned = toHundredths(form.amountRequested) === toHundredths(amountAt(form.amountSpent, rate));
    if (isReckoned) change({ amountRequested: amountAt(form.amountSpent, found) });
  }

  return {
    /** Nothing may be added while the amount is still that of another rate. */
    isAsking,
    /** Whether the user has to type the amount, even where the firm usually keeps it from that. */
    hasNoRate: isOn && rate === null && !isAsking,
    /** Such as "1 GBP = 1.15 EUR". */
    words: isOn && rate !== null && !isAsking && !isOneCurrency && `1 ${from} = ${rate} ${to}`,
    pickCurrency: (part: Partial<Currencies>) => {
      change(isOn ? { ...part, amountRequested: '' } : part);
      setRate(null);
      reload();
    },
    spend: (amountSpent: string) =>
      change(isOn ? { amountSpent, amountRequested: amountAt(amountSpent, rate) } : { amountSpent }),
  };
}
