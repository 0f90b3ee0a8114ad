import { AppServices } from '@/core/client/AppServices';
import { failure, notSent } from '@/core/sending/result';
import { store, updateTNEConfiguration, updateUserInfo } from '@/core/store';

import type { ExpenseItem, ExpenseRequestView } from '../types';
import { claimChecks, claimToChange, emptyClaim, type Claimant, type SplitWithRow } from './claimForm';
import { createPosting } from './posting';

const noor = { EmployeeId: 7, EmployerId: 31, FullName: 'Noor', EmploymentNumber: 'MH-7' } as Claimant;
const item = (id: number, amount: number, ExpenseTypeId = 712) =>
  ({
    ExpenseTypeId,
    PaymentDetails: { ExpensePaymentId: id, AmountTransaction: amount, ConvertedAmount: amount },
  }) as ExpenseItem;
const record = (part: Partial<ExpenseRequestView>) =>
  ({
    ExpenseId: 50,
    SubmittedFor: 7,
    EmployerId: 31,
    RequestStatus: 'Saved As Draft',
    IsSubmitted: 0,
    ExpenseTypeList: [item(1, 60), item(2, 30)],
    ...part,
  }) as ExpenseRequestView;
const row = (EmployeeId: number, splitPercentage: number) =>
  ({ EmployeeId, EmpNameID: 'Ilse (MH-9)', ProjectId: 901, splitPercentage }) as SplitWithRow;

const send = jest.spyOn(AppServices, 'send');
/** Paths with what matters of their bodies. */
const sent = () => send.mock.calls.map(([{ url, body }]: any) => [url.split('/').pop(), body]);
/** The same without what was only read. */
const posted = () => sent().filter(([path]) => !path.includes('?'));

beforeAll(() => {
  store.dispatch(updateUserInfo({ EmployeeID: 7, Employerid: 31 } as any));
  store.dispatch(updateTNEConfiguration({ SplitWith: { Visible: true } }));
});
beforeEach(() => send.mockReset().mockResolvedValue({ type: 'SUCCESS', payload: 88 }));

const claimOf = (claim?: ExpenseRequestView, records = claim ? [claim] : []) => {
  const form = claim ? claimToChange(claim, records) : claimToChange(record({}), []);
  const posting = createPosting({ userId: 7, claim, records, start: form });
  return { form, posting };
};

test.each<[string, Partial<ExpenseRequestView> | undefined, 0 | 1, string[]]>([
  ['new, submitted', undefined, 1, ['SaveExpenseRequest', 'SendNotification']],
  ['new, as a draft', undefined, 0, ['SaveExpenseRequest', 'SendNotification']],
  ['a draft, saved again', {}, 0, ['UpdateExpenseRequest']],
  ['a draft, submitted', {}, 1, ['UpdateExpenseRequest', 'SendNotification']],
  [
    'changed after it was submitted',
    { RequestStatus: 'Submitted', IsSubmitted: 1 },
    1,
    ['UpdateExpenseRequest', 'SendEmailNotificationOnly'],
  ],
])('a claim is stored and told: %s', async (_, part, isSubmitted, paths) => {
  const { form, posting } = claimOf(part && record(part));
  await posting.post({ form, claimant: noor, rows: null, isSubmitted });
  expect(posted().map(([path]) => path)).toEqual(paths);
});

test('a part that the user does not divide keeps its share, to the last digit', async () => {
  const share = { RootExpenseId: 40, RequestRaisedBy: 9, EmployeeID: 7, ProjectID: 902, ExpensePercentage: 33 };
  const { form, posting } = claimOf(record({ ...share, ExpenseTypeList: [item(1, 33.0066)] }));
  await posting.post({ form, claimant: noor, rows: null, isSubmitted: 0 });
  expect(sent()[0][1]).toMatchObject({
    ...share,
    ExpenseTypeList: [{ PaymentDetails: { ExpensePaymentId: 1, ConvertedAmount: 33.0066 } }],
  });
});

test("a colleague's part has its own payment ids, also when an item was taken out", async () => {
  const own = record({ ProjectID: 901, EmployeeID: 7, ExpensePercentage: 60 });
  const other = record({
    ...{ ExpenseId: 51, RootExpenseId: 50, SubmittedFor: 9, ProjectID: 901, EmployeeID: 9, ExpensePercentage: 40 },
    ExpenseTypeList: [item(11, 40), item(12, 20)],
  });
  const { form, posting } = claimOf(own, [own, other]);
  expect(form).toMatchObject({ onBehalf: 'SW', items: [{ amountSpent: '100.00' }, { amountSpent: '50.00' }] });
  const readAgain = claimToChange(own, [own, other]); // as after a session that ended
  const less = { ...form, items: readAgain.items.slice(1) };
  await posting.post({ form: less, claimant: noor, rows: [row(9, 40), row(7, 60)], isSubmitted: 0 });
  expect(sent().map(([, body]) => [body.ExpenseId, body.RootExpenseId, body.ExpenseTypeList])).toMatchObject([
    [50, null, [{ PaymentDetails: { ExpensePaymentId: 2, ConvertedAmount: 30 } }]],
    [51, 50, [{ PaymentDetails: { ExpensePaymentId: 12, ConvertedAmount: 20 } }]],
  ]);
});

/** Each time with an equal older claim: number 49. */
test.each<[string, Partial<ExpenseRequestView>[], string, number]>([
  ['is there, and is changed', [{ ExpenseId: 88 }], 'UpdateExpenseRequest', 88],
  ['is there, without the blanks', [{ ExpenseId: 88, Purpose: 'Lunch' }], 'UpdateExpenseRequest', 88],
  ['is there, below a newer one', [{ ExpenseId: 90, Purpose: 'Ink' }, { ExpenseId: 88 }], 'UpdateExpenseRequest', 88],
  ['is not there', [], 'SaveExpenseRequest', 0],
  ['is not there, only one like it', [{ ExpenseId: 88, Purpose: 'Ink' }], 'SaveExpenseRequest', 0],
])('a claim whose answer is missing may be there: it %s', async (_, come, path, id) => {
  const { form, posting } = claimOf();
  const given = { form: { ...form, purpose: 'Lunch ' }, claimant: noor, rows: null, isSubmitted: 1 as const };
  const claims = [record({ ExpenseId: 49, Purpose: 'Lunch ' })];
  const refusals = [notSent(), failure(0)];
  send.mockImplementation(async ({ url }: any) => {
    if (/Get|View/.test(url)) return { type: 'SUCCESS', payload: [...claims] };
    if (refusals.length) throw refusals.shift();
    return { type: 'SUCCESS', payload: 88 };
  });
  for (const refusal of [...refusals]) await expect(posting.post(given)).rejects.toBe(refusal);
  claims.unshift(...come.map((part) => record({ Purpose: 'Lunch ', ...part })));
  send.mockClear();
  await posting.post(given);
  const [[stored, body]] = posted();
  expect([stored, body.ExpenseId]).toEqual([path, id]);
});

test('a claim that was stored for the user is none for somebody else', async () => {
  const { form, posting } = claimOf();
  const given = { form, claimant: noor, rows: null, isSubmitted: 1 as const };
  send.mockImplementation(async ({ url }: any) => {
    if (url.includes('SendNotification')) throw failure(500);
    return { type: 'SUCCESS', payload: 88 };
  });
  await expect(posting.post(given)).rejects.toBeDefined();
  send.mockReset().mockResolvedValue({ type: 'SUCCESS', payload: 89 });
  await posting.post({ ...given, claimant: { ...noor, EmployeeId: 9 } });
  expect(posted().map(([path, body]) => [path, body.RequestId ?? body.SubmittedFor])).toEqual([
    ['SendPullbackNotification', 88],
    ['SaveExpenseRequest', 9],
    ['SendNotification', 89],
  ]);
});

test('colleagues get their parts when the notice has arrived in spite of a fault', async () => {
  const { form, posting } = claimOf();
  const given = { form, claimant: noor, rows: [row(7, 60), row(9, 40)], isSubmitted: 1 as const };
  const answers = [failure(500, { Message: 'No mail today.' }), failure(409, { Message: 'Submitted already.' })];
  send.mockImplementation(async ({ url }: any) => {
    if (url.includes('SendNotification') && answers.length) throw answers.shift();
    return { type: 'SUCCESS', payload: 88 };
  });
  await expect(posting.post(given)).rejects.toBeDefined();
  await posting.post(given);
  expect(posted().filter(([path]) => path === 'SaveExpenseRequest')).toHaveLength(2);
});

test("a colleague's part that is missing is told, and sent with the next press", async () => {
  const { form, posting } = claimOf();
  const given = { form, claimant: noor, rows: [row(7, 60), row(9, 40)], isSubmitted: 1 as const };
  send.mockImplementation(async ({ url, body }: any) => {
    if (url.includes('SaveExpenseRequest') && body.RootExpenseId) throw failure(500, { Message: 'Not now.' });
    return { type: 'SUCCESS', payload: 88 };
  });
  await expect(posting.post(given)).rejects.toMatchObject({
    payload: { Message: expect.stringMatching(/^Not now\. .*not that of Ilse \(MH-9\)/) },
  });
  expect(posting.isSubmitted()).toBe(true); // it is no draft any more
  send.mockReset().mockResolvedValue({ type: 'SUCCESS', payload: 89 });
  await posting.post(given);
  expect(sent().map(([path]) => path.split('?')[0])).toEqual([
    'ViewExpenseRequestDetails',
    'SaveExpenseRequest',
    'SendNotification',
  ]);
});

test("a colleague's part that is still missing is added later, beside those that are with their approvers", async () => {
  const share = { RequestStatus: 'Submitted', IsSubmitted: 1 as const, RequestRaisedBy: 7, ProjectID: 901 };
  const own = record({ ...share, RootExpenseId: null, EmployeeID: 7, ExpensePercentage: 50 });
  const other = { ExpenseId: 51, RootExpenseId: 50, SubmittedFor: 8, EmployeeID: 8, ExpensePercentage: 20 };
  const { form, posting } = claimOf(own, [own, record({ ...share, ...other })]);
  expect(form.split.map(({ EmployeeId }) => EmployeeId)).toEqual([7, 8]);
  const rows = [...form.split, row(9, 30)];
  await posting.post({ form, claimant: noor, rows, isSubmitted: 1 });
  expect(sent().map(([path, body]) => [path, body.ExpenseId ?? body.RequestId])).toEqual([
    ['UpdateExpenseRequest', 50],
    ['SendEmailNotificationOnly', 50],
    ['SaveExpenseRequest', 0],
    ['SendNotification', 88],
  ]);
});

test('a part that a colleague has submitted stays so when the rest is saved as a draft', async () => {
  const share = { RequestRaisedBy: 7, ProjectID: 901, ExpensePercentage: 50 };
  const own = record({ ...share, EmployeeID: 7 });
  const other = { ExpenseId: 51, RootExpenseId: 50, SubmittedFor: 9, EmployeeID: 9, IsSubmitted: 1 as const };
  const { form, posting } = claimOf(own, [own, record({ ...share, ...other, RequestStatus: 'Submitted' })]);
  const given = { claimant: noor, rows: form.split, isSubmitted: 0 as const };
  await posting.post({ ...given, form });
  await posting.post({ ...given, form: { ...form, purpose: 'Pens' } });
  const saved = sent().filter(([path]) => path === 'UpdateExpenseRequest');
  expect(saved.map(([, body]) => [body.ExpenseId, body.IsSubmitted])).toEqual([
    [50, 0],
    [50, 0],
    [51, 1],
  ]);
});

test('what was changed without an answer is sent again, also when it is as before', async () => {
  const { form, posting } = claimOf(record({}));
  const save = (purpose: string) =>
    posting.post({ form: { ...form, purpose }, claimant: noor, rows: null, isSubmitted: 0 });
  await save('Paper');
  send.mockResolvedValueOnce({ type: 'SUCCESS', payload: [] }).mockRejectedValueOnce(failure(0));
  await save('Pens').catch(() => undefined);
  send.mockClear();
  await save('Paper');
  expect(sent().map(([path]) => path.split('?')[0])).toContain('UpdateExpenseRequest');
});

test.each<[string, SplitWithRow[]]>([
  ['Please select a project for Ilse (MH-9)', [{ ...row(7, 50), ProjectId: '' }]],
  ['Splitting percentage can not be 100%', [row(7, 100)]],
  ['Please add self details in split with', [row(8, 50), row(9, 50)]],
  ['You can not split request with same employee on multiple time.', [row(7, 50), row(7, 50)]],
  ['Please add employee details in split with', [row(7, 50)]],
  ['Total split percentage should not be greater than 100%', [row(7, 50), row(9, 60)]],
  ['Total split percentage should be 100%', [row(7, 50), row(9, 40)]],
  ['Please add atleast one expense.', [row(7, 60), row(9, 40)]],
])('%s', (words, rows) => {
  const fault = claimChecks(rows, 7)(emptyClaim).find(([, isWrong]) => isWrong);
  expect(fault?.[2]).toBe(words);
});
