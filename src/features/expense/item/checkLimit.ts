import { whileBusy } from '@/core/messages';
import { removeFormat } from '@/core/money';
import { sameId } from '@/core/sameId';
import { failure } from '@/core/sending/result';
import type { ExpenseLevelLimit } from '@/features/travel/types';

import { GetMedicalBalance } from '../services';
import type { ExpenseSummaryItem } from '../types';
import { isOverLimit, limitsFor } from './expenseItem';

interface Limited {
  found: Pick<ExpenseSummaryItem, 'isMaxLimitExceed' | 'BalanceAmount'>;
  /** What the user is told when it is over the limit. */
  words: string;
}

/** Whether an item is over what somebody of this grade may spend. It can be claimed all the same. */
export async function checkLimit(
  item: ExpenseSummaryItem,
  limits: ExpenseLevelLimit[],
  grade: number,
): Promise<Limited> {
  const own = limitsFor(limits, grade, item);
  const isMedical = Number(item.ExpenseTypeId) === 705;
  const insurance = own.find(({ SubExpenseTypeID }) => sameId(SubExpenseTypeID, item.InsuranceTypeId ?? null));
  if (!isMedical || !insurance) {
    return { found: { isMaxLimitExceed: !isMedical && isOverLimit(item, own), BalanceAmount: '' }, words: overLimit };
  }
  const { payload } = await whileBusy(() => GetMedicalBalance(grade, insurance.SubExpenseTypeID));
  const BalanceAmount = parseFloat(String(payload?.[0]?.BalanceAmount));
  if (Number.isNaN(BalanceAmount)) throw failure(0, { Message: 'Your medical balance could not be loaded.' });
  return {
    found: { isMaxLimitExceed: Math.trunc(removeFormat(item.amountRequested)) > BalanceAmount, BalanceAmount },
    words: `Medical Expense Reimbursements Balance is ${BalanceAmount}`,
  };
}

const overLimit =
  'The expense amount is exceeding the limit. To know more, you may check the Travel & Expense Policy or reach out to HR.';
