import { formatDate, readDate } from '@/core/dates';
import { getRandomId } from '@/core/text/format';
import { amountToSend, formatAmountText, removeFormat, share } from '@/core/money';
import { sameId } from '@/core/sameId';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Checks } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import type { ExpenseLevelLimit } from '@/features/travel/types';

import { expenseTypes } from '../expenseTypes';
import type { ExpenseItem, ExpenseSummaryItem, Receipt, TypeValues } from '../types';

type Config = ReturnType<typeof getTNEConfig>;

export const newKey = () => getRandomId(16);

export const emptyItem: ExpenseSummaryItem = {
  expenseSummaryId: '',
  ExpensePaymentId: 0,
  ExpenseTypeId: 0,
  ExpenseTypeText: '',
  ExpenseFromDate: 'Expense From Date',
  ExpenseTillDate: 'Expense Till Date',
  BillDate: 'Amount Spent On',
  PaymentModeId: 0,
  PaymentModeText: '',
  TxnCurrencyCodeId: 0,
  TxnCurrencyCodeText: '',
  amountSpent: '',
  ReqCurrencyCodeId: 0,
  ReqCurrencyCodeText: '',
  amountRequested: '',
  CostCenter: '',
  CostCenterDept: '',
  ProjectRegion: '',
  Comments: '',
  DocumentList: [],
  isMaxLimitExceed: false,
  BalanceAmount: '',
};

/** What is asked of an item of this type in this firm. */
export const fieldsOf = (type: number, config: Config) =>
  (expenseTypes[type]?.fields ?? []).filter(({ id }) => id !== 'InsuranceTypeId' || config.InsuranceType.isVisible);

/** Empties what was chosen for another type; what was typed stays. */
export const nothingChosen = Object.fromEntries(
  Object.values(expenseTypes)
    .flatMap((type) => type?.fields ?? [])
    .flatMap(({ id, text }) =>
      id
        ? [
            [id, 0],
            [text, ''],
          ]
        : [],
    ),
) as TypeValues;

/** An item of a stored claim, to be changed. `percentage` is the share that was stored of the amounts on the bill. */
export function itemToChange(stored: ExpenseItem, percentage?: number | null): ExpenseSummaryItem {
  const { SeqNo, Status, ApproverComments, DocumentList, PaymentDetails: payment, ...item } = stored;
  const amount = (value: string | number) =>
    formatAmountText(percentage ? (removeFormat(value) * 100) / percentage : value);
  const plainDay = (day: string | null) => String(day ?? '').slice(0, 10);
  return {
    ...item,
    expenseSummaryId: newKey(),
    ExpensePaymentId: payment.ExpensePaymentId,
    ExpenseFromDate: plainDay(item.ExpenseFromDate),
    ExpenseTillDate: plainDay(item.ExpenseTillDate),
    BillDate: plainDay(payment.BillDate),
    PaymentModeId: payment.PaymentModeId,
    PaymentModeText: payment.PaymentModeText,
    TxnCurrencyCodeId: payment.TxnCurrencyCodeId,
    TxnCurrencyCodeText: payment.TxnCurrencyCodeText,
    amountSpent: amount(payment.AmountTransaction),
    ReqCurrencyCodeId: payment.ReqCurrencyCodeId,
    ReqCurrencyCodeText: payment.ReqCurrencyCodeText,
    amountRequested: amount(payment.ConvertedAmount),
    CostCenter: item.CostCenter ?? '',
    CostCenterDept: item.CostCenterDept ?? '',
    ProjectRegion: item.ProjectRegion ?? '',
    Comments: String(item.Comments ?? ''),
    DocumentList: recordsIn(DocumentList),
    isMaxLimitExceed: !!payment.isMaxLimitExceed,
  };
}

interface Sending {
  config: Config;
  /** The payment id that the item has in the claim that is sent; a colleague's part has others than the user's own. */
  paymentId: number;
  isNewClaim: boolean;
  /** The share of the amounts that this claim is over; nothing when it is not divided. */
  percentage?: number | null;
  /** What is stored of an item whose amounts stay to the last digit, unless another was typed. */
  stored?: ExpenseItem;
}

/** An item as the firm takes it. */
export function itemToSend(item: ExpenseSummaryItem, { config, paymentId, isNewClaim, percentage, stored }: Sending) {
  const type = expenseTypes[item.ExpenseTypeId];
  const amount = (text: string, before?: string | number) => {
    if (percentage) return share(text, percentage);
    return before !== undefined && amountToSend(before) === amountToSend(text) ? before : amountToSend(text);
  };
  const ownValues = fieldsOf(item.ExpenseTypeId, config).map(({ id, text }) => [
    id ?? text,
    item[id ?? text] ?? (id ? 0 : ''),
  ]);
  return {
    ExpenseTypeId: item.ExpenseTypeId,
    ExpenseFromDate: item.ExpenseFromDate,
    ExpenseTillDate: item.ExpenseTillDate,
    CostCenter: item.CostCenter,
    CostCenterDept: item.CostCenterDept,
    ProjectRegion: item.ProjectRegion,
    DocumentList: item.DocumentList,
    Comments: item.Comments,
    PaymentDetails: {
      AmountApproved: 0,
      PaymentModeId: item.PaymentModeId,
      TxnCurrencyCodeId: item.TxnCurrencyCodeId,
      AmountTransaction: amount(item.amountSpent, stored?.PaymentDetails.AmountTransaction),
      BillDate: item.BillDate,
      ReqCurrencyCodeId: item.ReqCurrencyCodeId,
      ConvertedAmount: amount(item.amountRequested, stored?.PaymentDetails.ConvertedAmount),
      ExpensePaymentId: paymentId,
      isMaxLimitExceed: item.isMaxLimitExceed,
      BalanceAmount: item.BalanceAmount,
      TotalExpenseAmount: amountToSend(item.amountSpent),
    },
    ...(isNewClaim && type?.storedId ? { [type.storedId]: 0 } : {}),
    ...Object.fromEntries(ownValues),
    IsCostCenterPresent: config.isCostCenter.Visible,
  };
}

/** What is asked for with a stored item, to compare: whatever its owner would send. */
export function askedWith(item: ExpenseItem) {
  const paymentId = item.PaymentDetails.ExpensePaymentId; // one that was deleted and entered anew is another one
  const asked = itemToSend(itemToChange(item), { config: getTNEConfig(), paymentId, isNewClaim: false });
  return { ...asked, DocumentList: asked.DocumentList.map(({ DocumentId }: Receipt) => ({ DocumentId })) };
}

// What keeps an item from being added

const isDay = (text: string) => /^\d{4}-/.test(text);

/** Whether the user is asked for the day of the payment. */
export const asksForBillDate = (config: Config, isAdvance: boolean) => config.AmountSpentOn.Visible || !isAdvance;

export const typeChecks =
  (config: Config) =>
  (item: ExpenseSummaryItem): Checks<ExpenseSummaryItem> =>
    fieldsOf(item.ExpenseTypeId, config).map(({ id, text, missing }) => [
      id ?? text,
      missing && (id ? !item[id] : !String(item[text] ?? '').trim()),
      missing ?? '',
    ]);

interface Around {
  config: Config;
  isAdvance: boolean;
  today: string;
  /** The items of the claim so far. */
  others: ExpenseSummaryItem[];
}

export const itemChecks =
  ({ config, isAdvance, today, others }: Around) =>
  (item: ExpenseSummaryItem): Checks<ExpenseSummaryItem> => {
    const { ExpenseFromDate: from, ExpenseTillDate: till, BillDate: bill } = item;
    const needsFrom = config.ExpenseFromDate.Validations.Required;
    const needsTill = config.ExpenseTillDate.Validations.Required;
    const hasBill = asksForBillDate(config, isAdvance) && isDay(bill);
    const requested = config.ConvertedAmount.Label;
    const first = others[0];
    const isBound = item.expenseSummaryId ? others.length > 1 : others.length > 0;
    /** As a number up to its first comma: "0,123" is nothing, nor is "." alone. */
    const isZero = (amount: string) => !parseFloat(amount);
    return [
      ['BillDate', asksForBillDate(config, isAdvance) && !isDay(bill), 'Please select amount spent On'],
      ['ExpenseFromDate', needsFrom && !isDay(from), 'Please select expense from date'],
      ['ExpenseTillDate', needsTill && !isDay(till), 'Please select expense till date'],
      [
        'ExpenseFromDate',
        needsFrom && !isAdvance && isDay(from) && from > today,
        "Expense from date must be less than today's date",
      ],
      [
        'ExpenseTillDate',
        needsTill && !isAdvance && isDay(till) && till > today,
        "Expense till Date must be less than today's date",
      ],
      [
        'ExpenseTillDate',
        needsFrom && needsTill && from > till,
        'Expense till date should be greater than expense from date',
      ],
      [
        'BillDate',
        hasBill && ((needsFrom && needsTill && bill < from) || (isDay(till) && bill > till)),
        'Amount spent date should be in between expense date range',
      ],
      ['PaymentModeId', !item.PaymentModeId, 'Please select spent mode'],
      [
        'ReqCurrencyCodeId',
        isBound && !sameId(item.ReqCurrencyCodeId, first.ReqCurrencyCodeId),
        `${requested} can only be in ${first?.ReqCurrencyCodeText}`,
      ],
      ['amountSpent', !item.amountSpent.trim(), 'Please enter amount spent'],
      ['amountSpent', isZero(item.amountSpent), 'Amount spent must be greater than zero'],
      ['amountRequested', !item.amountRequested.trim(), 'Please enter amount request'],
      ['amountRequested', isZero(item.amountRequested), `${requested} must be greater than zero`],
      // Where their lists could not be loaded, or have no usual one.
      ['ExpenseTypeId', !item.ExpenseTypeId, 'Please select expense type'],
      ['TxnCurrencyCodeId', !item.TxnCurrencyCodeId, 'Please select currency'],
      ['ReqCurrencyCodeId', !item.ReqCurrencyCodeId, 'Please select currency'],
    ];
  };

// Limits

/** What somebody of this grade may spend on items of this type. */
export const limitsFor = (limits: ExpenseLevelLimit[], grade: number, item: ExpenseSummaryItem) =>
  limits.filter(({ LevelID, ExpenseTypeID }) => sameId(LevelID, grade) && sameId(ExpenseTypeID, item.ExpenseTypeId));

/** Whether an item is over one of its limits; those for medical expenses depend on what is left of them. */
export function isOverLimit(item: ExpenseSummaryItem, limits: ExpenseLevelLimit[]) {
  const amount = removeFormat(item.amountRequested);
  const isFor = (id: number | undefined) => (limit: ExpenseLevelLimit) => sameId(limit.SubExpenseTypeID, id ?? null);
  switch (Number(item.ExpenseTypeId)) {
    case 701:
      return limits.filter(isFor(item.TravelModeId)).some(({ MaxLimit }) => amount > MaxLimit);
    case 703: {
      const distance = parseInt(item.Distance ?? '', 10);
      return limits
        .filter(isFor(item.ConveyanceModeId))
        .some(({ MaxLimit }) => Math.trunc(amount) > distance * MaxLimit);
    }
    case 704: {
      const { ExpenseFromDate: from, ExpenseTillDate: till } = item;
      if (!isDay(from) || !isDay(till)) return false;
      const days = Math.max(1, readDate(till, 'written').diff(readDate(from, 'written'), 'day'));
      return limits.filter(isFor(item.FoodTypeId)).some(({ MaxLimit }) => Math.trunc(amount) > days * MaxLimit);
    }
    default:
      return limits.some(({ MaxLimit }) => amount > MaxLimit);
  }
}

// Currencies

/** The code within the words for a currency, as it stands there. */
export const codeOf = (currency: string) => /INR|USD|GBP|EUR/i.exec(currency)?.[0];

/** A day as the rates are asked for: "2026-Mar-05". */
export const rateDay = (day: string) => formatDate(day, 'YYYY-MMM-DD', 'written');
