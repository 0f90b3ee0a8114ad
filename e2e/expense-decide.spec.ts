import type { Page } from '@playwright/test';

import { claims as claimsOf } from '../firm/expense';
import { people } from '../firm/people';
import type { ParamsOf } from '../src/core/routes';
import { button, choose, expect, openWork, read, test } from './fixtures';

const { noor, tobias, jonas, mateusz } = people;

test.use({ allowedErrors: [/status of (409|500)|net::ERR/] });

const openList = (page: Page, currentpage = 0) =>
  page.evaluate((params: ParamsOf<'EXPENSE'>) => openRoute!('EXPENSE', params), { currentpage });
const claims = (page: Page) => page.getByRole('button', { name: /^EXP-/ }).filter({ visible: true });
const openClaim = (page: Page, number: string) => claims(page).filter({ hasText: number }).click();

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

/** Opens an item and decides on it; its section closes again. */
async function decide(page: Page, item: string, decision: 'Approve' | 'Reject', amount: string, comment: string) {
  const header = page.getByRole('button', { name: item });
  await header.click();
  if (amount) await field(page, 'Approved Amount').fill(amount);
  await field(page, 'Approver Comments').fill(comment);
  await button(page, decision).filter({ visible: true }).click();
  await expect(header).toContainText(decision === 'Approve' ? 'Approved' : 'Rejected');
  await expect(field(page, 'Approver Comments')).toBeHidden();
}

async function submit(page: Page) {
  await button(page, 'Submit').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
}

test('two managers decide on a claim, and accounts pays what is left of it', async ({ signIn, firm }) => {
  firm.setFaults({ lists: 'retold' }); // which changes nothing
  const page = await signIn(tobias);
  await openWork(page, 'Travel & Expense', 'Expense Request 1');
  await expect(claims(page)).toHaveCount(1);
  await openClaim(page, 'EXP-0231');

  await decide(page, 'Travel EUR', 'Approve', '214', 'Fine');
  await decide(page, 'Lodging EUR', 'Approve', '483', 'Fine');
  await decide(page, 'Food EUR', 'Approve', '99.60', 'From 10:30: 99.60 a day');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please approve or reject all expenses.')).toBeVisible();
  await field(page, 'Approver Comments').fill('Next time by bus');
  await button(page, 'Reject').filter({ visible: true }).click();
  await expect(field(page, 'Approved Amount')).toBeHidden();

  // An amount can still be typed after its approval.
  await page.getByRole('button', { name: 'Food EUR' }).click();
  await field(page, 'Approved Amount').fill('115.01');
  await button(page, 'Submit').click();
  await expect(page.getByText('Amount should not be greater than requested amount.')).toBeVisible();
  await field(page, 'Approved Amount').fill('99.60');

  // Noor has corrected an amount since he opened it: nothing is decided unseen.
  const { items } = claimsOf(firm.state.firms[0]).find(({ number }) => number === 'EXP-0231')!;
  items[1].PaymentDetails.ConvertedAmount = 490;
  await submit(page);
  await read(page, 'This has changed meanwhile.');
  await expect(page.getByRole('button', { name: 'Lodging EUR 490.00' })).toBeVisible();
  await button(page, 'Submit').click();
  await read(page, 'Please approve or reject all expenses.');
  await expect(field(page, 'Approver Comments')).toHaveValue('Fine');
  await field(page, 'Approved Amount').fill('490');
  await button(page, 'Approve').filter({ visible: true }).click();

  // An answer gets lost and then the notice fails: only that is sent again, or the comments would be said twice.
  firm.setFaults({ next: { path: 'UpdateExpensePayments', answer: 'lost' } });
  await submit(page);
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  firm.setFaults({ next: { path: 'SendApprovalNotification', answer: 500, body: { Message: 'No post today' } } });
  await submit(page);
  await expect(page.getByText('No post today')).toBeVisible();
  await submit(page);
  await expect(page.getByText('Expense request has been approved.')).toBeVisible();
  expect(firm.asked('Expense/UpdateExpensePayments')).toHaveLength(1);
  await expect(button(page, 'Submit')).toBeHidden();
  await button(page, 'Back').click();
  await expect(claims(page)).toHaveCount(0);

  const second = await signIn(jonas);
  await openWork(second, 'Travel & Expense', 'Expense Request');
  await openClaim(second, 'EXP-0231');
  await second.getByRole('button', { name: 'Food EUR' }).click();
  await expect(field(second, 'Approved Amount')).toHaveValue('99.60');
  await expect(second.getByText('From 10:30: 99.60 a day')).toBeVisible();
  await second.getByRole('button', { name: 'Food EUR' }).click();
  await expect(field(second, 'Approved Amount')).toBeHidden();
  for (const item of ['Travel EUR', 'Lodging EUR', 'Food EUR']) await decide(second, item, 'Approve', '', 'Agreed');
  await decide(second, 'Conveyance EUR', 'Reject', '', 'Agreed');
  firm.setFaults({ next: { path: 'SendApprovalNotification', answer: 'lost' } });
  await submit(second);
  await expect(second.getByText('Expense request has been approved.')).toBeVisible(); // it is, though nobody heard of it
  await expect(button(second, 'Submit')).toBeHidden();
  await button(second, 'Back').click();
  await expect(second.getByRole('textbox', { name: 'Search Request' }).filter({ visible: true })).toBeVisible();

  firm.setFaults({ lists: 'sound' }); // which item is the last one counts here
  const payer = await signIn(mateusz);
  await openList(payer, 1);
  await openClaim(payer, 'EXP-0231');
  await button(payer, 'Acknowledge Expense Request').click();
  await expect(payer.getByText('Request acknowledged successfully.')).toBeVisible();
  await button(payer, 'Amount Paid').click();
  await expect(payer.getByText('Please select payment mode.')).toBeVisible();
  await expect(button(payer, 'Select Payment Mode').filter({ visible: true }).last()).toBeFocused();
  await expect(field(payer, 'Paid Amount')).toHaveValue('99.60'); // the last item that lacks it has opened
});

test('accounts pays a claim once, and not without a reference', async ({ signIn, firm }) => {
  const [page, other] = [await signIn(mateusz), await signIn(mateusz)];
  for (const window of [page, other]) {
    await openList(window, 1);
    await openClaim(window, 'EXP-0228');
    await window.getByRole('button', { name: 'Office Supplies' }).click();
    await choose(window, 'Select Payment Mode', 'Bank Transfer');
  }
  await button(page, 'Amount Paid').click();
  await expect(page.getByText('Please enter payment reference number.')).toBeVisible();
  await field(page, 'Payment Reference #').fill('MH-26-0714');
  firm.setFaults({ next: { path: 'ViewExpenseRequestDetails', answer: 500 } }); // it must not look unpaid then
  await button(page, 'Amount Paid').click();
  await expect(page.getByText('Marked as paid successfully.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Completed', { exact: true }).filter({ visible: true })).toBeVisible();
  await expect(button(page, 'Amount Paid')).toBeHidden();

  await field(other, 'Payment Reference #').fill('MH-26-0715');
  await button(other, 'Amount Paid').click();
  await expect(other.getByText('This request is already paid.')).toBeVisible();
  await expect(button(other, 'Amount Paid')).toBeHidden();
});

test('a claim is cancelled while the manager looks at it', async ({ signIn }) => {
  const manager = await signIn(tobias);
  await openList(manager, 1);
  await openClaim(manager, 'EXP-0231');
  for (const item of ['Travel EUR', 'Lodging EUR', 'Food EUR', 'Conveyance EUR']) {
    await decide(manager, item, 'Reject', '', 'No');
  }
  await button(manager, 'Back').click(); // decisions that aren't sent yet don't go without a question
  await manager.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();

  const page = await signIn(noor);
  await openList(page);
  await expect(page.getByRole('heading', { name: 'My Requests' })).toBeVisible();
  await openClaim(page, 'EXP-0231');
  await expect(button(page, 'Edit')).toBeVisible();
  await button(page, 'Cancel Expense Request').click();
  await button(page, 'Submit').click();
  await page.getByRole('alertdialog', { name: 'Please enter cancellation reason' }).getByText('OK').click();
  await field(page, 'Enter Cancellation Reason').fill('Paid by the company card');
  await button(page, 'Submit').click();
  await expect(page.getByText('Expense Request has been cancelled successfully.')).toBeVisible();
  await expect(claims(page).filter({ hasText: 'EXP-0231' })).toContainText('Cancelled');

  await submit(manager);
  await expect(manager.getByText('This request was cancelled.')).toBeVisible();
  await expect(manager.getByText('Cancelled', { exact: true })).toBeVisible();
  await expect(button(manager, 'Submit')).toBeHidden();
});

test('the bell shows what waits, a filter all of the team', async ({ signIn }) => {
  const page = await signIn(tobias);
  await page.evaluate(() => openRoute!('EXPENSE', { currentpage: 1, shouldFilter: true }));
  await expect(claims(page).first()).toBeVisible();
  await expect(claims(page).filter({ hasText: /Completed|Rejected/ })).toHaveCount(0);
  await button(page, 'Open filter').click();
  await choose(page, 'Filter by Status', 'Rejected');
  await page.getByRole('textbox', { name: 'Filter by Employee Name' }).fill('ilse');
  await button(page, 'Filter').click();
  await expect(claims(page)).toHaveText([/EXP-0224/]);
});
