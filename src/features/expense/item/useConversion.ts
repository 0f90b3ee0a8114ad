import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { log } from '@/core/log';
import { formatAmountInput, product, removeFormat } from '@/core/money';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { FormFields } from '@/core/useForm';

import { GetConvertedAmount } from '../services';
import type { ExpenseSummaryItem } from '../types';
import { codeOf, emptyItem, rateDay } from './expenseItem';

type Currencies = Pick<
  ExpenseSummaryItem,
  'TxnCurrencyCodeId' | 'TxnCurrencyCodeText' | 'ReqCurrencyCodeId' | 'ReqCurrencyCodeText'
>;

interface Question {
  changesAmount: boolean;
  before: number | null;
  found?: number | null;
}

const isOneCurrency = (item: Currencies) => String(item.TxnCurrencyCodeId) === String(item.ReqCurrencyCodeId);

/** Resolves with null where there is no rate. */
async function rateOf(item: Currencies, day: string) {
  if (isOneCurrency(item)) return 1;
  const [from, to] = [codeOf(item.TxnCurrencyCodeText), codeOf(item.ReqCurrencyCodeText)];
  if (!from || !to) return null;
  try {
    const { payload } = await GetConvertedAmount(from, to, rateDay(day));
    const rate = Number(payload?.ConvertedRate ?? NaN);
    return Number.isNaN(rate) ? null : rate > 0 ? rate : 1;
  } catch (failure) {
    log('There is no rate', failure);
    return null;
  }
}

const amountAt = (spent: string, rate: number) =>
  removeFormat(spent) > 0 ? formatAmountInput(product(spent, rate)) : spent;

/** Reckons the requested amount from the one that was spent, as long as the firm has a rate for it. */
export function useConversion(
  { form, change }: Pick<FormFields<ExpenseSummaryItem>, 'form' | 'change'>,
  today: string,
) {
  const isOn = useStore(getTNEConfig).ConvertedAmount.ConvertCurrency;
  /** Null where the user has to type the amount. */
  const [rate, setRate] = useState<number | null>(() => (isOneCurrency(form) ? 1 : null));
  const [isAsking, setAsking] = useState(isOn && !isOneCurrency(form));
  /** The newest question; `found` once it is answered, which a press may come before the screen shows. */
  const asked = useRef<Question>({ changesAmount: false, before: rate, found: isAsking ? undefined : rate });

  /**
   * The newest question wins. Without `changesAmount`, the amount follows with the next change of the other one. `before`
   * is the last rate of the same currencies, which holds where there is none for the day.
   */
  const ask = async (item: Currencies, day: string, changesAmount: boolean, before: number | null = null) => {
    const question: Question = { changesAmount, before };
    asked.current = question;
    const found = (await rateOf(item, day)) ?? before;
    if (asked.current !== question) return;
    question.found = found;
    setRate(found);
    setAsking(false);
    if (!question.changesAmount) return;
    change(({ amountSpent }) => ({ amountRequested: found === null ? '' : amountAt(amountSpent, found) }));
  };
  const begin = useEffectEvent(() => {
    if (isAsking) void ask(form, today, false);
  });
  useEffect(() => begin(), []);

  const askAnew = (...question: Parameters<typeof ask>) => {
    if (!isOn) return;
    setAsking(!isOneCurrency(question[0])); // even for a moment, it would take the press on the button
    void ask(...question);
  };
  const [from, to] = [codeOf(form.TxnCurrencyCodeText), codeOf(form.ReqCurrencyCodeText)];
  return {
    /** Nothing may be added while the amount is still that of another rate. */
    isAsking,
    /** Whether the user has to type the amount, even where the firm usually keeps it from that. */
    hasNoRate: isOn && rate === null && !isAsking,
    /** Such as "1 GBP = 1.15 EUR". */
    words: isOn && rate !== null && !isAsking && !isOneCurrency(form) && `1 ${from} = ${rate} ${to}`,
    pickCurrency: (part: Partial<Currencies>) => {
      change(part);
      askAnew({ ...form, ...part }, today, true);
    },
    pickDay: (day: string) => {
      const { changesAmount, before } = isAsking ? asked.current : { changesAmount: false, before: rate };
      askAnew(form, day, changesAmount, before);
    },
    /** For an item that begins anew, in one currency. */
    forget: () => askAnew(emptyItem, today, false),
    spend: (amountSpent: string) => {
      const { found } = asked.current;
      if (found === undefined) asked.current.changesAmount = true;
      if (!isOn || found === undefined) return change({ amountSpent });
      change({ amountSpent, amountRequested: found === null ? '' : amountAt(amountSpent, found) });
    },
  };
}
