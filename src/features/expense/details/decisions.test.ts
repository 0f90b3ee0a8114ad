import { getTNEConfig } from '@/core/tne/tneConfig';

import type { ExpenseItem, ExpenseRequestView } from '../types';
import { inputOf, rightsOf, type Config, type ItemInput } from './claimRules';
import { decisionFault, decisionsToSend, paymentFault, paymentsToSend, submitFault, type ItemRow } from './decisions';

const claim = { ExpenseId: 231 } as ExpenseRequestView;
const usual = getTNEConfig();
/** No comments are needed, nobody approves more than the one before, and what was rejected stays so. */
const other: Config = {
  ...usual,
  ApproverComments: { Validations: { Required: false, MaxLength: 9 } },
  ApprovedAmount: { ...usual.ApprovedAmount, Validations: { Required: false, isApproved: true } },
  ApproveRejectExpense: { isValidation: true },
};

function row(input: Partial<ItemInput>, Status = 'P', payment: object = {}): ItemRow {
  const item = {
    SeqNo: 2,
    Status,
    ExpenseTypeId: 704,
    PaymentDetails: {
      ExpensePaymentId: 12,
      ReqCurrencyCodeId: 111,
      ReqCurrencyCodeText: 'EUR',
      ConvertedAmount: 1500,
      AmountApproved: 0,
      PaidCurrencyCodeId: 0,
      PaidPaymentModeId: 0,
      ...payment,
    },
  } as ExpenseItem;
  return { item, input: { ...inputOf(item, claim, rightsOf([])), ...input }, needsApproved: true };
}

test.each<['A' | 'R', string, string, object, Config, string | undefined]>([
  ['A', '', 'Fine', {}, usual, 'Please enter approved amount.'],
  ['A', '1,500.01', 'Fine', {}, usual, 'Amount should not be greater than requested amount.'],
  ['A', '33.01', 'Fine', { ConvertedAmount: 33.0066 }, usual, undefined],
  ['A', '1,500', ' ', {}, usual, 'Please enter comment.'],
  ['R', '', ' ', {}, usual, 'Please enter Comment.'],
  ['R', '', 'No', {}, usual, undefined],
  ['R', '', '', {}, other, 'Please enter Comment.'],
  ['A', '1,500', '', { AmountApproved: 900 }, usual, 'Please enter comment.'],
  ['A', '900.01', '', { AmountApproved: 900 }, other, 'Amount should not be greater than previously approved amount.'],
  ['A', '900', '', { AmountApproved: 900 }, other, undefined],
])('"%s" of "%s" with "%s" and %j', (decision, ApprovedAmount, Comments, payment, config, expected) => {
  expect(decisionFault(row({ ApprovedAmount, Comments }, 'P', payment), decision, config)?.words).toBe(expected);
});

test('the last item that is undecided, or was changed after its decision, keeps all from being sent', () => {
  const fine = row({ ApproveRejectFlag: 'A', ApprovedAmount: '10', Comments: 'Fine' });
  const raised = row({ ApproveRejectFlag: 'A', ApprovedAmount: '2,000', Comments: 'Fine' });
  const [open, rejected] = [row({}), row({}, 'R')];
  const undecided = 'Please approve or reject all expenses.';
  expect(submitFault([fine, fine], usual)).toBeUndefined();
  expect(submitFault([fine, raised, fine], usual)).toMatchObject({
    row: raised,
    words: expect.stringContaining('greater than requested'),
  });
  expect(submitFault([open, raised, rejected], usual)).toEqual({ row: rejected, words: undecided });
  expect(submitFault([open, raised, rejected], other)).toEqual({ row: open, words: undecided });
});

test('each required field of each approved item is looked at, and the last fault is told', () => {
  const full = { PaidAmount: '10', PaymentModeId: '101', PaymentRefNumber: 'R-1' };
  const words = (...rows: ItemRow[]) => paymentFault(rows, usual)?.words;
  expect(words(row(full, 'A'), row({}, 'R'))).toBeUndefined();
  expect(words(row({ ...full, PaymentModeId: '' }, 'A'))).toBe('Please select payment mode.');
  // The amount is not asked for in this firm, the reference behind it is.
  expect(words(row({ ...full, PaidAmount: '', PaymentRefNumber: ' ' }, 'A'))).toBe(
    'Please enter payment reference number.',
  );
  expect(words(row({ ...full, ApprovedAmount: '' }, 'A', { AmountApproved: 9 }))).toBe('Please enter approved amount.');
  const withoutCurrency = row({ ...full, CurrencyCodeId: 0 }, 'A');
  expect(words(row({}, 'A'), withoutCurrency, row(full, 'A'))).toBe('Please select currency.');
});

test('approvers send all items, accounts the approved ones, in the order that the firm reads', () => {
  const edited = { EditedBy: 305, EditedOn: expect.stringMatching(/^\d{4}-\d\d-\d\dT[\d:]+\.\d{3}Z$/) };
  const approved = row({ ApproveRejectFlag: 'A', ApprovedAmount: '1,499.5', PaidAmount: '1,499.5', Comments: 'Fine' });
  const [sent, undecided] = decisionsToSend(claim, [approved, row({}, 'R')], '305');
  expect(Object.entries(sent)).toEqual(
    Object.entries({
      ExpenseId: 231,
      ExpensePaymentId: 12,
      AmountApproved: '1499.50',
      AmountPaid: '1,499.5',
      PaidCurrencyCodeId: 111,
      PaidRefNumber: '',
      Comments: '',
      PaidPaymentModeId: '',
      ...edited,
      SeqNo: 2,
      ApproverComments: 'Fine Approved Amount : EUR 1,499.5',
      ExpenseTypeId: 704,
      ApproveReject: 'A',
      IsManager: true,
    }),
  );
  expect(undecided).toMatchObject({ AmountApproved: '0.00', ApproveReject: '', ApproverComments: '' });

  const paid = row({ PaidAmount: '1,499.5', PaymentModeId: '101', PaymentRefNumber: 'R-1' }, 'A', {
    AmountApproved: 1499.5,
  });
  expect(paymentsToSend(claim, [paid, row({}, 'R')], '305').map((payment) => Object.entries(payment))).toEqual([
    Object.entries({
      ExpenseId: 231,
      ExpensePaymentId: 12,
      AmountApproved: 1499.5,
      AmountPaid: '1499.50',
      PaidCurrencyCodeId: 111,
      PaidRefNumber: 'R-1',
      Comments: '',
      PaidPaymentModeId: '101',
      BankTransCharges: '0.00',
      ...edited,
      SeqNo: 2,
      IsManager: false,
    }),
  ]);
});
