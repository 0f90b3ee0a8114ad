import { getTNEConfig } from '@/core/tne/tneConfig';
import { firstFault } from '@/core/useForm';

import type { ExpenseItem, ExpenseSummaryItem } from '../types';
import { typesOnOffer, usualChoices } from './choices';
import { askedWith, emptyItem, isOverLimit, itemChecks, itemToChange, itemToSend, typeChecks } from './expenseItem';

const config = getTNEConfig({ tneConfig: {} });
const usual: ExpenseSummaryItem = {
  ...emptyItem,
  ExpenseTypeId: 701,
  TravelModeId: 202,
  TravelClassId: 221,
  FromTo: 'Aarhaven - Porto',
  ExpenseFromDate: '2026-03-02',
  ExpenseTillDate: '2026-03-04',
  BillDate: '2026-03-03',
  PaymentModeId: 102,
  TxnCurrencyCodeId: 112,
  amountSpent: '1,234.5',
  ReqCurrencyCodeId: 111,
  ReqCurrencyCodeText: 'EUR',
  amountRequested: '1,419.67',
};

describe('an item as it is sent', () => {
  const sending = { config, paymentId: 0, isNewClaim: true };

  test.each([
    ['whole', {}, ['1234.50', '1419.67']],
    ['a share, not rounded', { percentage: 33 }, [407.385, 468.4911]],
  ])('%s', (_, share, [spent, requested]) => {
    const sent = itemToSend(usual, { ...sending, ...share });
    expect(sent.PaymentDetails).toMatchObject({
      AmountTransaction: spent,
      ConvertedAmount: requested,
      TotalExpenseAmount: '1234.50',
    });
    expect(sent).toMatchObject({ ExpenseTravelId: 0, TravelModeId: 202, TravelClassId: 221, FromTo: usual.FromTo });
  });

  test('of a stored claim, with the share that somebody else has set', () => {
    const stored = { PaymentDetails: { AmountTransaction: 1234.5012, ConvertedAmount: 99 } } as ExpenseItem;
    const sent = itemToSend(usual, { ...sending, paymentId: 9, isNewClaim: false, stored });
    expect(sent).not.toHaveProperty('ExpenseTravelId');
    expect(sent.PaymentDetails).toMatchObject({
      ExpensePaymentId: 9,
      AmountTransaction: 1234.5012,
      ConvertedAmount: '1419.67',
    });
  });

  test('and read back: a share gives the amounts of the bill again, however often it was saved', () => {
    const { PaymentDetails, ...sent } = itemToSend(usual, { ...sending, percentage: 33 });
    const back = itemToChange({ ...sent, PaymentDetails } as any, 33);
    expect(back).toMatchObject({ amountSpent: '1,234.50', amountRequested: '1,419.67', BillDate: '2026-03-03' });
    expect(back.expenseSummaryId).toMatch(/^[a-zA-Z]{16}$/);
  });
});

test('an item that was deleted and entered anew is another one to decide on', () => {
  const [old, anew] = [8, 9].map((ExpensePaymentId) =>
    askedWith({ ExpenseTypeId: 708, PaymentDetails: { ExpensePaymentId } } as ExpenseItem),
  );
  expect(old).not.toEqual(anew);
});

test.each<[string, Partial<ExpenseSummaryItem>, string | undefined]>([
  ['all is there', {}, undefined],
  ['the class is missing', { TravelClassId: 0 }, 'Please select travel class'],
  ['only blanks', { FromTo: '  ' }, 'Please enter location'],
  [
    'no insurance type, which this firm does not have',
    { ExpenseTypeId: 705, Facility: 'Dahl' },
    'Please enter purpose',
  ],
  ['a type without fields', { ExpenseTypeId: 708 }, undefined],
])('what its type asks for: %s', (_, part, words) =>
  expect(firstFault(typeChecks(config)({ ...usual, ...part }))?.[2]).toBe(words),
);

const inEuros = { ...usual, expenseSummaryId: 'a' };
test.each<[string, Partial<ExpenseSummaryItem>, string | undefined, ExpenseSummaryItem[]?, boolean?]>([
  ['all is there', {}, undefined],
  ['no day', { ExpenseFromDate: emptyItem.ExpenseFromDate }, 'Please select expense from date'],
  ['tomorrow', { ExpenseTillDate: '2026-03-11' }, "Expense till Date must be less than today's date"],
  ['today', { ExpenseTillDate: '2026-03-10' }, undefined],
  ['tomorrow, for an advance', { ExpenseTillDate: '2026-03-11' }, undefined, [], true],
  ['from after till', { ExpenseFromDate: '2026-03-05' }, 'Expense till date should be greater than expense from date'],
  ['paid later', { BillDate: '2026-03-05' }, 'Amount spent date should be in between expense date range'],
  ['a second currency', { ReqCurrencyCodeId: 113 }, 'Amount Requested can only be in EUR', [inEuros]],
  ['another one for the only item', { ...inEuros, ReqCurrencyCodeId: 113 }, undefined, [inEuros]],
  ['nothing but a zero before the comma', { amountSpent: '0,123' }, 'Amount spent must be greater than zero'],
  ['nothing but a point', { amountRequested: '.' }, 'Amount Requested must be greater than zero'],
  ['nothing is asked for', { amountRequested: '' }, 'Please enter amount request'],
  ['no type', { ExpenseTypeId: 0 }, 'Please select expense type'],
  ['no currency', { TxnCurrencyCodeId: 0 }, 'Please select currency'],
])('what keeps an item from being added: %s', (_, part, words, others = [], isAdvance = false) => {
  const checks = itemChecks({ config, isAdvance, today: '2026-03-10', others });
  expect(firstFault(checks({ ...usual, ...part }))?.[2]).toBe(words);
});

test.each<[string, Partial<ExpenseSummaryItem>, number, boolean]>([
  ['travel', { amountRequested: '5,000.50' }, 5000, true],
  ['travel in another mode', { amountRequested: '5,000.50', TravelModeId: 201 }, 5000, false],
  ['distance', { ExpenseTypeId: 703, ConveyanceModeId: 202, Distance: '12.9', amountRequested: '121' }, 10, true],
  [
    'distance in words',
    { ExpenseTypeId: 703, ConveyanceModeId: 202, Distance: 'far', amountRequested: '121' },
    10,
    false,
  ],
  ['two days of food', { ExpenseTypeId: 704, FoodTypeId: 202, amountRequested: '1,000' }, 500, false],
  [
    'one day of food',
    { ExpenseTypeId: 704, FoodTypeId: 202, ExpenseTillDate: '2026-03-02', amountRequested: '500' },
    500,
    false,
  ],
  ['all others', { ExpenseTypeId: 710, amountRequested: '501' }, 500, true],
])('limits: %s', (_, part, MaxLimit, isOver) => {
  const limits = [{ LevelID: 2, ExpenseTypeID: 0, SubExpenseTypeID: 202, MaxLimit }];
  expect(isOverLimit({ ...usual, ...part }, limits)).toBe(isOver);
});

describe('the types on offer', () => {
  const rows = [
    { LookupId: 700, LookupText: 'ExpenseType', LookupParentId: 0 },
    ...[701, 706, 707, 711].map((LookupId) => ({ LookupId, LookupText: `${LookupId}`, LookupParentId: 700 })),
  ];
  const of = (tneConfig: object, claim = {}) => {
    const own = getTNEConfig({ tneConfig: tneConfig as any });
    const given = { isAdvance: false, others: [], buName: 'Sales', ...claim };
    return typesOnOffer(rows, own, given).map(({ LookupId }) => LookupId);
  };
  const filter = { isFilter: true, uniqueIDs: [711, 707] };
  const MultipleWorkFlow = { isMultipleWorkFlow: true, uniqueExpenseTypes: [{ id: '707', module: 'Project' }] };

  test.each<[string, object, object, number[]]>([
    ['all', {}, {}, [701, 706, 707, 711]],
    ['without some', { expenseTypeFilter: filter }, {}, [701, 706]],
    ['an allowance for one unit', { expenseTypeFilter: filter, Department: { BU: 'Sales' } }, {}, [701, 706, 711]],
    ['an advance', { ExpenseType: { Others: true } }, { isAdvance: true }, [706]],
    ['beside a type that others decide on', { MultipleWorkFlow }, { others: [{ ExpenseTypeId: 707 }] }, [707]],
    ['beside a usual type', { MultipleWorkFlow }, { others: [{ ExpenseTypeId: 701 }] }, [701, 706, 711]],
  ])('%s', (_, tneConfig, claim, ids) => expect(of(tneConfig, claim)).toEqual(ids));

  test('and what a new item begins with', () =>
    expect(usualChoices(rows, [{ LookupId: 111, LookupText: 'EUR' }], config, false)).toMatchObject({
      ExpenseTypeId: 701,
      TxnCurrencyCodeId: 111,
      ReqCurrencyCodeId: 111,
    }));
});
