import { now } from '@/core/dates';
import { amountToSend, removeFormat, toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';

import type { ExpenseItem, ExpensePaymentUpdate, ExpenseRequestView } from '../types';
import { isOpenForDecision, type Config, type ItemInput } from './claimRules';

/** An item with what is filled in for it. */
export interface ItemRow {
  item: ExpenseItem;
  input: ItemInput;
  /** Whether it cannot be approved without an amount. */
  needsApproved: boolean;
}

/** What is wrong or missing in the fields of an item. */
export interface InputFault {
  field?: keyof ItemInput;
  words: string;
}
type Check = [field: keyof ItemInput, isWrong: unknown, words: string];

function faultIn(checks: Check[]): InputFault | undefined {
  const found = checks.find(([, isWrong]) => isWrong);
  return found && { field: found[0], words: found[2] };
}

/** What keeps an item from being approved or rejected. */
export function decisionFault({ item, input, needsApproved }: ItemRow, decision: 'A' | 'R', config: Config) {
  const { ConvertedAmount, AmountApproved } = item.PaymentDetails;
  const entered = toHundredths(input.ApprovedAmount);
  const requested = toHundredths(ConvertedAmount);
  const before = toHundredths(AmountApproved) || requested;
  const isUncommented = !input.Comments.trim();
  const checks: Check[] =
    decision === 'A'
      ? [
          ['ApprovedAmount', !entered && needsApproved, 'Please enter approved amount.'],
          ['ApprovedAmount', entered > requested, 'Amount should not be greater than requested amount.'],
          [
            'ApprovedAmount',
            entered > before && config.ApprovedAmount.Validations.isApproved,
            'Amount should not be greater than previously approved amount.',
          ],
        ]
      : [['Comments', isUncommented, 'Please enter Comment.']];
  checks.push(['Comments', isUncommented && config.ApproverComments.Validations.Required, 'Please enter comment.']);
  return faultIn(checks);
}

export interface RowFault extends InputFault {
  row: ItemRow;
}

/** What keeps the decisions from being sent. Each was checked when it was made, but amounts can be typed after that. */
export function submitFault(rows: ItemRow[], config: Config): RowFault | undefined {
  const isUndecided = ({ item, input }: ItemRow) => !input.ApproveRejectFlag && isOpenForDecision(item, config);
  const undecided = rows.findLast(isUndecided);
  if (undecided) return { row: undecided, words: 'Please approve or reject all expenses.' };
  return lastFault(rows, (row) =>
    row.input.ApproveRejectFlag ? decisionFault(row, row.input.ApproveRejectFlag, config) : undefined,
  );
}

const isChosen = (id: ItemInput['CurrencyCodeId'] | null) => !!id && !sameId(id, 0);

/** What keeps the payment of the approved items from being sent. */
export const paymentFault = (rows: ItemRow[], config: Config) =>
  lastFault(rows.filter(isApproved), ({ item, input, needsApproved }) => {
    // Where accounts can change the approved amount, it pays that: emptied, nothing would be paid.
    const approved = { isValidation: needsApproved && toHundredths(item.PaymentDetails.AmountApproved) > 0 };
    const { Currency, PaidAmount, PaymentMode, PaymentReference } = config;
    const isMissing = (rule: { isValidation: boolean }, value: unknown) => rule.isValidation && !value;
    return faultIn([
      ['CurrencyCodeId', isMissing(Currency, isChosen(input.CurrencyCodeId)), 'Please select currency.'],
      ['ApprovedAmount', isMissing(approved, removeFormat(input.ApprovedAmount)), 'Please enter approved amount.'],
      ['PaidAmount', isMissing(PaidAmount, removeFormat(input.PaidAmount)), 'Please enter paid amount.'],
      ['PaymentModeId', isMissing(PaymentMode, isChosen(input.PaymentModeId)), 'Please select payment mode.'],
      [
        'PaymentRefNumber',
        isMissing(PaymentReference, input.PaymentRefNumber.trim()),
        'Please enter payment reference number.',
      ],
    ]);
  });

const lastFault = (rows: ItemRow[], faultOf: (row: ItemRow) => InputFault | undefined): RowFault | undefined =>
  rows.flatMap((row) => ({ row, ...faultOf(row) })).findLast((fault): fault is RowFault => !!fault.words);

const isApproved = ({ item }: ItemRow) => item.Status === 'A';

/** The decisions on all items. */
export const decisionsToSend = ({ ExpenseId }: ExpenseRequestView, rows: ItemRow[], userId: number | string) =>
  rows.map(({ item, input }): ExpensePaymentUpdate => {
    const { ExpensePaymentId, ReqCurrencyCodeText } = item.PaymentDetails;
    const isApproval = input.ApproveRejectFlag === 'A';
    return {
      ExpenseId,
      ExpensePaymentId,
      AmountApproved: amountToSend(input.ApprovedAmount),
      AmountPaid: input.PaidAmount,
      PaidCurrencyCodeId: input.CurrencyCodeId,
      PaidRefNumber: input.PaymentRefNumber,
      Comments: input.AccountantNotes,
      PaidPaymentModeId: '',
      ...edited(userId),
      SeqNo: item.SeqNo,
      ApproverComments:
        input.Comments + (isApproval ? ` Approved Amount : ${ReqCurrencyCodeText} ${input.ApprovedAmount}` : ''),
      ExpenseTypeId: item.ExpenseTypeId,
      ApproveReject: input.ApproveRejectFlag,
      IsManager: true,
    };
  });

/** The payment of the approved items. */
export const paymentsToSend = ({ ExpenseId }: ExpenseRequestView, rows: ItemRow[], userId: number | string) =>
  rows.filter(isApproved).map(({ item, input }): ExpensePaymentUpdate => {
    const { ExpensePaymentId, AmountApproved } = item.PaymentDetails;
    return {
      ExpenseId,
      ExpensePaymentId,
      AmountApproved,
      AmountPaid: amountToSend(input.PaidAmount),
      PaidCurrencyCodeId: input.CurrencyCodeId,
      PaidRefNumber: input.PaymentRefNumber,
      Comments: input.AccountantNotes,
      PaidPaymentModeId: input.PaymentModeId,
      BankTransCharges: amountToSend(input.BankTransCharges),
      ...edited(userId),
      SeqNo: item.SeqNo,
      IsManager: false,
    };
  });

const edited = (userId: number | string) => ({ EditedBy: Number(userId), EditedOn: now().toISOString() });
