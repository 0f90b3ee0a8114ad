import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { pdf } from '../firm/documents';
import { claims } from '../firm/expense';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, choose, expect, openWork, test } from './fixtures';

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const openList = (page: Page, currentpage = 0) =>
  page.evaluate((at) => openRoute!('EXPENSE', { currentpage: at }), currentpage);
const claimsOf = (firm: PracticeFirm) => claims(firm.state.firms[0]);
const yes = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
const amount = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

test.use({ allowedErrors: [/status of (401|409|500|502)|ERR_/] });

async function start(page: Page, purpose: string) {
  await openList(page);
  await page.getByRole('button', { name: 'New expense request' }).click();
  await page.getByRole('textbox', { name: 'Purpose' }).fill(purpose);
}

/** Office supplies, which ask for nothing of their own. */
async function fillItem(page: Page, spent: string) {
  await choose(page, 'Expense Type', 'Office Supplies');
  for (const day of ['Expense From Date', 'Expense Till Date', 'Amount Spent On']) {
    await page.getByLabel(day).fill(inDays(-1));
  }
  await choose(page, 'Select Payment Mode', 'Cash');
  await amount(page, 'Amount Spent').fill(spent);
}

async function addItem(page: Page, spent: string) {
  await button(page, 'Add Expense').click();
  await fillItem(page, spent);
  await button(page, 'Add Expense').click();
}

test('a claim in two currencies with a receipt goes to the manager', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  await start(page, 'Supplier visit in London');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please add atleast one expense.')).toBeVisible();

  await button(page, 'Add Expense').click();
  await choose(page, 'Travel Mode', 'Train');
  await button(page, 'Add Expense').click();
  await expect(page.getByText('Please select travel class')).toBeVisible();
  await choose(page, 'Travel Class', 'Sleeping Car');
  await choose(page, 'Travel Mode', 'Train'); // as before
  await choose(page, 'Expense Type', 'Travel');
  await expect(button(page, 'Travel Class, Sleeping Car')).toBeVisible();
  await fillItem(page, '100');
  await expect(amount(page, 'Amount Requested')).toHaveValue('100');
  await amount(page, 'Amount Requested').fill('60');
  await choose(page, 'Currency Spent', 'EUR'); // as before
  await expect(amount(page, 'Amount Requested')).toHaveValue('60');
  await choose(page, 'Currency Spent', 'GBP');
  await expect(page.getByText('1 GBP = 1.15 EUR')).toBeVisible();
  await expect(amount(page, 'Amount Requested')).toHaveValue('115');
  expect(firm.asked('GetConvertedCurrency')[0].query.currencyDate).toBe(
    dayjs().subtract(1, 'day').format('YYYY-MMM-DD'),
  );
  // The amount follows the rate of another day, unless it was typed. Where there is none, the last one holds.
  const dayWith = async (days: number, ConvertedRate?: number) => {
    const answer = ConvertedRate ? 200 : 500;
    firm.setFaults({ next: { path: 'GetConvertedCurrency', answer, body: { ConvertedRate } } });
    await page.getByLabel('Amount Spent On').fill(inDays(days));
  };
  await dayWith(-2, 1.3);
  await expect(amount(page, 'Amount Requested')).toHaveValue('130');
  await amount(page, 'Amount Requested').fill('60');
  await dayWith(-3, 1.15);
  await expect(page.getByText('1 GBP = 1.15 EUR')).toBeVisible();
  await expect(amount(page, 'Amount Requested')).toHaveValue('60');
  await dayWith(-1);
  await amount(page, 'Amount Spent').fill('200');
  await expect(amount(page, 'Amount Requested')).toHaveValue('230');
  await amount(page, 'Amount Spent').fill('100');
  await page.getByLabel('Amount Spent On').fill(inDays(20)); // a day to come has no rate yet
  await expect
    .poll(() => firm.asked('GetConvertedCurrency').at(-1)!.query.currencyDate)
    .toBe(dayjs().format('YYYY-MMM-DD'));
  await page.getByLabel('Amount Spent On').fill(inDays(-1));
  await choose(page, 'Currency Requested', 'Crowns'); // without a rate
  await expect(amount(page, 'Amount Requested')).toHaveValue('');
  await amount(page, 'Amount Requested').fill('1150');
  for (const spent of ['10', '100']) await amount(page, 'Amount Spent').fill(spent);
  await expect(amount(page, 'Amount Requested')).toHaveValue(''); // else the old amount would be claimed
  // The newest answer counts, and nothing is added before it.
  firm.setFaults({ next: { path: 'GetConvertedCurrency', late: 1_500 } });
  await choose(page, 'Currency Requested', 'USD');
  await expect(button(page, 'Add Expense')).toBeDisabled();
  await choose(page, 'Currency Requested', 'EUR');
  await expect(amount(page, 'Amount Requested')).toHaveValue('115');
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Supporting Documents' }).click();
  await (await choosing).setFiles({ name: 'Bill.pdf', mimeType: 'application/pdf', buffer: pdf('Bill') });
  await expect(button(page, 'Bill.pdf')).toBeVisible();
  await page.waitForTimeout(1_500); // the late answer
  await expect(amount(page, 'Amount Requested')).toHaveValue('115');
  await button(page, 'Add Expense').click();
  await expect(page.getByText('EUR 115.00').first()).toBeVisible();

  firm.setFaults({ next: { path: 'GetExpenseLevelLookupItems', answer: 500 } }); // limits are asked for once more then
  await button(page, 'Add Expense').click();
  await choose(page, 'Expense Type', 'Medical'); // only its own days stay within the year
  await fillItem(page, '40.40');
  await expect(page.getByLabel('Expense From Date')).toHaveAttribute('min', '');
  await choose(page, 'Expense Type', 'Food');
  await choose(page, 'Food Type', 'Lunch');
  await choose(page, 'Currency Requested', 'USD');
  await button(page, 'Add Expense').click();
  await expect(page.getByText('The expense amount is exceeding the limit.')).toBeVisible();
  await expect(page.getByText('Amount Requested can only be in EUR')).toBeVisible();
  await choose(page, 'Currency Requested', 'EUR');
  await button(page, 'Add Expense').click();
  await expect(page.getByText('EUR 155.40')).toBeVisible();

  // A receipt that was deleted is gone from the claim too, even if the item is left as it was.
  await page.getByRole('button', { name: 'Office Supplies EUR 115.00' }).click();
  await button(page, 'Edit Expense').click();
  await button(page, 'Delete Bill.pdf').click();
  await yes(page);
  await expect(button(page, 'Bill.pdf')).toBeHidden();
  await page.goBack();
  await yes(page);
  await button(page, 'Submit').click();
  await yes(page);
  await expect(page.getByText('Expense Request has been submitted successfully.')).toBeVisible();
  await expect(page.getByRole('button', { name: /^EXP-/ }).first()).toContainText('EUR 155.40, Submitted');
  expect(claimsOf(firm)[0].items.map(({ DocumentList }) => DocumentList)).toEqual([[], []]);

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Travel & Expense', 'Expense Request 2');
  await expect(manager.getByRole('button', { name: 'EXP-0237' })).toBeVisible();
});

test('a claim for somebody of the team is in the lists at once', async ({ signIn, firm }) => {
  const page = await signIn(people.tobias);
  await openList(page, 1);
  await page.getByRole('button', { name: 'New expense request' }).click();
  await page.getByRole('radio', { name: 'Team Member' }).click();
  await page.getByRole('button', { name: 'Employee Search' }).click();
  await page.getByRole('radio', { name: 'Noor Aldermann' }).click();
  await expect(page.getByText('MH-1048', { exact: true })).toBeVisible();
  await button(page, 'Add Expense').click();
  await fillItem(page, '40');
  await choose(page, 'Expense Type', 'Food');
  await choose(page, 'Food Type', 'Lunch');
  await button(page, 'Add Expense').click();
  await expect(page.getByText('The expense amount is exceeding the limit.')).toBeVisible(); // the manager's is higher
  await button(page, 'Save as Draft').click();
  await page.getByRole('tab', { name: 'My Requests' }).click();
  await page.getByRole('button', { name: 'EXP-0237' }).click();
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('button', { name: 'Food EUR 40.00' }).click();
  await button(page, 'Edit Expense').click();
  await button(page, 'Update Expense').click();
  claimsOf(firm)[0].items[0].Comments = 'Two of us'; // by another device
  await button(page, 'Submit').click();
  await yes(page);
  await page.getByText('Somebody else has changed this').waitFor();
  await yes(page);
  await expect(page.getByText('Expense Request has been submitted successfully.')).toBeVisible();
  expect(JSON.stringify(firm.asked('UpdateExpenseRequest').at(-1)!.body)).toContain('"isMaxLimitExceed":true');
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Team Requests' }).click();
  await expect(page.getByRole('button', { name: 'EXP-0237' }).filter({ visible: true })).toContainText(
    'Noor Aldermann',
  );
});

test('a draft that does not load cannot be overwritten', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  firm.setFaults({ next: { path: 'ViewExpenseRequestDetails', answer: 500 } });
  await page.evaluate(() => openRoute!('CREATE_EXPENSE', { ExpenseId: 226 }));
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Submit')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(page.getByText('EUR 41.90').first()).toBeVisible();
});

test('a claim whose answer got lost is still one when the session has ended in between', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  await start(page, 'Paper');
  await addItem(page, '50');
  const submit = async () => {
    await button(page, 'Submit').click();
    await yes(page);
  };
  firm.setFaults({ next: { path: 'SaveExpenseRequest', answer: 'lost' } });
  await submit();
  await expect(page.getByText('Please try again.')).toBeVisible();
  firm.setFaults({ sessions: 'expired' });
  await submit();
  await page.getByRole('textbox', { name: 'Password' }).fill(people.noor.password);
  await button(page, 'Sign in').click();
  await expect(page.getByText('Welcome,')).toBeVisible();
  await openList(page);
  await page.getByRole('button', { name: 'New expense request' }).click();
  await expect(page.getByRole('textbox', { name: 'Purpose' })).toHaveValue('Paper');
  await submit();
  await expect(page.getByText('Expense Request has been submitted successfully.')).toBeVisible();
  const stored = claimsOf(firm).filter(({ Purpose }) => Purpose === 'Paper');
  expect(stored.map(({ isWithApprover }) => isWithApprover)).toEqual([true]);
});

test('a claim whose answer got lost is there once, and an equal older one stays as it is', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  const submit = async () => {
    await button(page, 'Submit').click();
    await yes(page);
  };
  const isSubmitted = () => expect(page.getByText('Expense Request has been submitted successfully.')).toBeVisible();
  const lunches = () =>
    claimsOf(firm)
      .filter(({ Purpose }) => Purpose === 'Lunch')
      .map(({ ExpenseId, items }) => [ExpenseId, ...items.map((item) => Number(item.PaymentDetails.ConvertedAmount))]);
  await start(page, 'Lunch');
  await addItem(page, '12.50');
  await submit();
  await isSubmitted();

  for (const answer of ['none', 'lost'] as const) {
    const older = lunches();
    await start(page, 'Lunch');
    await addItem(page, '12.50');
    firm.setFaults({ next: { path: 'SaveExpenseRequest', answer } });
    await submit();
    await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
    await page.getByRole('button', { name: 'Office Supplies EUR 12.50' }).click();
    await button(page, 'Edit Expense').click();
    await amount(page, 'Amount Spent').fill('31');
    await expect(amount(page, 'Amount Requested')).toHaveValue('31');
    await button(page, 'Update Expense').click();
    await submit();
    await isSubmitted();
    expect(lunches()).toEqual([[expect.any(Number), 31], ...older]);
  }
});

test('a claim that never arrived is not taken for an equal one from another device', async ({ signIn, firm }) => {
  const windows = [await signIn(people.noor), await signIn(people.noor)];
  for (const page of windows) {
    await start(page, 'Taxi');
    await addItem(page, '9');
  }
  const [page, other] = windows;
  await button(other, 'Submit').click();
  await yes(other);
  await expect(other.getByText('Expense Request has been submitted successfully.')).toBeVisible();

  await page.evaluate(() => {
    const minuteLater = Date.now() + 60_000 - performance.now();
    Date.now = () => minuteLater + performance.now();
  });
  firm.setFaults({ next: { path: 'SaveExpenseRequest', answer: 'none' } });
  for (const words of ['Please try again.', 'Expense Request has been submitted successfully.']) {
    await button(page, 'Submit').click();
    await yes(page);
    await expect(page.getByText(words)).toBeVisible();
  }
  expect(claimsOf(firm).filter(({ Purpose }) => Purpose === 'Taxi')).toHaveLength(2);
});

test('a shared claim keeps its shares, and goes on where it was stopped', async ({ signIn, firm }) => {
  firm.setFaults({ lists: 'retold' }); // which changes nothing
  const page = await signIn(people.noor);
  await start(page, 'Tender register');
  await page.getByRole('radio', { name: 'Split With' }).click();
  await addItem(page, '1000');

  const percentage = page.getByRole('textbox', { name: 'Splitting Percentage(%)' });
  await choose(page, 'Select Project', 'Harbour Warehouse');
  await percentage.fill('60');
  const takeIn = async () => {
    await button(page, 'Add Employee').click();
    await page.getByRole('button', { name: 'Enter employee name to search' }).click();
    await page.getByRole('radio', { name: 'Ilse Marquardt' }).click();
    await choose(page, 'Select Project', 'Supplier Portal');
    await percentage.last().fill('50.5');
  };
  await takeIn();
  await button(page, 'Submit').click();
  await expect(page.getByText('Total split percentage should not be greater than 100%')).toBeVisible();
  await expect(percentage.last()).toHaveValue('50');
  await percentage.last().fill('40');

  // Ilse's part is stored, but the answer gets lost.
  const parts = () =>
    claimsOf(firm)
      .filter(({ Purpose }) => Purpose === 'Tender register')
      .map((claim) => [
        firm.state.firms[0].people.find(({ id }) => String(id) === String(claim.SubmittedFor))!.name,
        Number(claim.items[0].PaymentDetails.ConvertedAmount),
        claim.end ?? (claim.isWithApprover ? 'Submitted' : 'Draft'),
      ]);
  const ilse = ['Ilse Marquardt', 400, 'Draft'];
  const noor = ['Noor Aldermann', 600, 'Draft'];
  firm.setFaults({ next: { path: 'SendNotification', answer: 500 } });
  await button(page, 'Save as Draft').click();
  await expect.poll(parts).toEqual([noor]);
  firm.setFaults({ next: { path: 'SaveExpenseRequest', answer: 'lost' } });
  await button(page, 'Save as Draft').click();
  await expect.poll(parts).toEqual([ilse, noor]);
  await button(page, 'Save as Draft').click();
  await expect(page.getByText('Expense Request has been saved successfully.')).toBeVisible();
  expect(parts()).toEqual([ilse, noor]);

  const open = async () => {
    await page.getByRole('button', { name: 'EXP-0237' }).click();
    await page.getByRole('button', { name: 'Edit' }).click();
    await expect(page.getByText('EUR 1,000.00').first()).toBeVisible();
  };
  await open();
  await button(page, 'Save as Draft').click();
  await expect(page.getByText('Expense Request has been saved successfully.')).toBeVisible();
  expect(parts()).toEqual([ilse, noor]);

  // Taken out and in again, Ilse has one claim that counts.
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('button', { name: 'Remove Ilse Marquardt' }).click();
  await expect.poll(parts).toEqual([['Ilse Marquardt', 400, 'Cancelled'], noor]);
  await takeIn();
  await percentage.last().fill('40');
  firm.setFaults({ next: { path: 'SendNotification', answer: 'gateway' } });
  await button(page, 'Submit').click();
  await yes(page);
  await expect.poll(parts).toContainEqual(['Noor Aldermann', 600, 'Submitted']);
  await button(page, 'Submit').click();
  await yes(page);
  await expect(page.getByText('Expense Request has been submitted successfully.')).toBeVisible();
  expect(parts()).toEqual([
    ['Ilse Marquardt', 400, 'Submitted'],
    ['Ilse Marquardt', 400, 'Cancelled'],
    ['Noor Aldermann', 600, 'Submitted'],
  ]);
});
