import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { journeys } from '../firm/travel';
import type { ParamsOf } from '../src/core/routes';
import { button, choose, expect, openWork, test } from './fixtures';

const { noor, tobias, jonas, priya, mateusz } = people;

const openList = (page: Page, currentpage = 0) =>
  page.evaluate((params: ParamsOf<'TRAVEL'>) => openRoute!('TRAVEL', params), { currentpage });

test.use({ allowedErrors: [/status of (409|500)|ERR_/] });

/** Presses a request of the list in view. */
const openRequest = (page: Page, number: string) =>
  page.getByRole('button', { name: number }).filter({ visible: true }).click();

async function answer(page: Page, field: string, text: string) {
  await page.getByRole('textbox', { name: field }).fill(text);
  await button(page, 'Submit').click();
}

test('two managers approve a journey, with less money than was asked for', async ({ signIn, firm }) => {
  firm.setFaults({ lists: 'retold' }); // which changes nothing
  const page = await signIn(tobias);
  await openWork(page, 'Travel & Expense', 'Travel Request 2');
  await expect(page.getByRole('button', { name: /^TR-/ }).filter({ visible: true })).toHaveCount(2);
  await openRequest(page, 'TR-0131');

  await button(page, 'APPROVE').click();
  await expect(page.getByText('Please enter Advance Amount.')).toBeVisible();
  const amount = page.getByRole('textbox', { name: 'Advance Amount' });
  await expect(amount).toBeFocused();
  await amount.fill('1500.61');
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Advance Amount cannot be greater than Requested Amount')).toBeVisible();
  await amount.fill('1200.50');

  // Noor asks for more since he opened it: nothing is approved unseen.
  const { details } = journeys(firm.state.firms[0]).find(({ number }) => number === 'TR-0131')!;
  details.ListTravelAdvance[0].AdvanceAmtRequired = 1600;
  await button(page, 'APPROVE').click();
  await expect(page.getByText('This has changed meanwhile.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'EUR 1,600.00' })).toBeVisible();

  // What could not be saved is not approved either.
  firm.setFaults({ next: { path: 'UpdateTravelAdvanceDetails', answer: 500, body: { Message: 'No ledger today' } } });
  await button(page, 'APPROVE').click();
  await expect(page.getByText('No ledger today')).toBeVisible();
  expect(firm.asked('Notification/SendApprovalNotification')).toEqual([]);
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();
  await expect(button(page, 'APPROVE')).toBeHidden();
  await button(page, 'Back').click();
  await expect(page.getByRole('button', { name: /^TR-/ }).filter({ visible: true })).toHaveCount(1);

  const second = await signIn(jonas);
  await openWork(second, 'Travel & Expense', 'Travel Request 1');
  await openRequest(second, 'TR-0131');
  await second.getByRole('button', { name: 'EUR 1,600.00' }).click();
  await expect(second.getByRole('textbox', { name: 'Advance Amount' })).toHaveValue('1,200.50');
  await button(second, 'APPROVE').click();
  await expect(second.getByText('Request approved successfully.')).toBeVisible();
  await expect(second.getByText('EUR 1,200.50')).toBeVisible();
});

test('a rejected journey needs a comment, and waits for nobody any more', async ({ signIn, firm }) => {
  const page = await signIn(tobias);
  await openWork(page, 'Travel & Expense', 'Travel Request 2');
  await openRequest(page, 'TR-0131');
  await button(page, 'REJECT').click();
  await expect(page.getByText('Please enter Comments')).toBeVisible();
  const comment = page.getByRole('textbox', { name: 'Approver Comments' });
  await expect(comment).toBeFocused();
  await comment.fill('Not before the stock-taking');
  // It is moved to another place meanwhile: nothing is rejected unseen.
  const { details } = journeys(firm.state.firms[0]).find(({ number }) => number === 'TR-0131')!;
  details.ListTravelSchedule[0].LeavingTo = 'Lisbon';
  for (const told of ['This has changed meanwhile.', 'Request rejected successfully.']) {
    await button(page, 'REJECT').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
    await expect(page.getByText(told)).toBeVisible();
  }
  await expect(page.getByRole('button', { name: /^TR-/ }).filter({ visible: true })).toHaveCount(1);

  const owner = await signIn(noor);
  await openList(owner);
  await expect(owner.getByRole('heading', { name: 'My Requests' })).toBeVisible();
  await expect(owner.getByRole('tab', { name: 'My Requests' })).toBeHidden();
  await expect(owner.getByRole('button', { name: 'TR-0131' })).toContainText('Rejected');
});

test('a journey is cancelled while the manager looks at it', async ({ signIn, firm }) => {
  const manager = await signIn(tobias);
  await openList(manager, 1);
  await openRequest(manager, 'TR-0131');
  await manager.getByRole('button', { name: 'EUR 1,500.60' }).click();
  await manager.getByRole('textbox', { name: 'Advance Amount' }).fill('1000');

  const page = await signIn(noor);
  await openList(page);
  await openRequest(page, 'TR-0131');
  await expect(button(page, 'Edit')).toBeVisible();
  await button(page, 'CANCEL TRAVEL REQUEST').click();
  await answer(page, 'Enter Cancellation Reason', ' ');
  firm.setFaults({ next: { path: 'SendPullbackNotification', answer: 'lost', held: true } });
  await answer(page, 'Enter Cancellation Reason', 'The plant is closed');
  await expect.poll(() => firm.asked('SendPullbackNotification')).toHaveLength(1);
  await page.goBack(); // it waits
  firm.setFaults({ release: true });
  await expect(page.getByText('Request cancelled successfully.')).toBeVisible();
  expect(firm.asked('SendPullbackNotification')).toHaveLength(1);
  await expect(button(page, 'CANCEL TRAVEL REQUEST')).toBeHidden();
  await expect(button(page, 'Edit')).toBeHidden();

  await button(manager, 'APPROVE').click();
  await expect(manager.getByText('This request was cancelled.')).toBeVisible();
  await expect(manager.getByText('Cancelled', { exact: true })).toBeVisible();
  await expect(button(manager, 'APPROVE')).toBeHidden();
});

test('the travel desk books the stay, and accounts pays no more than was approved', async ({ signIn, firm }) => {
  const desk = await signIn(priya);
  await openList(desk, 1);
  await openRequest(desk, 'TR-0126');
  await button(desk, 'ACKNOWLEDGE TRAVEL REQUEST').click();
  await expect(desk.getByText('Request acknowledged successfully.')).toBeVisible();
  await button(desk, 'Accommodation Booked').click();
  firm.setFaults({ next: { path: 'ViewTravelRequestDetails', answer: 500 } });
  await answer(desk, 'Enter Accommodation Details', 'Hotel Anker, two nights');
  await expect(desk.getByText('Accommodation booked successfully.')).toBeVisible();
  await expect(desk.getByText('what you see may be old')).toBeVisible();
  await button(desk, 'Back').click();
  await openRequest(desk, 'TR-0126');
  await expect(desk.getByText('Accommodation Booked', { exact: true })).toBeVisible();

  await button(desk, 'Back').click();
  await openRequest(desk, 'TR-0122');
  // Done, although nobody heard of it.
  firm.setFaults({ next: { path: 'SendEmailNotificationOnly', answer: 'lost' } });
  await button(desk, 'Ticket Booked').click();
  await expect(desk.getByText('Ticket booked successfully.')).toBeVisible();
  await expect(button(desk, 'Ticket Booked')).toBeHidden();

  const page = await signIn(mateusz);
  await openList(page, 1);
  await openRequest(page, 'TR-0126');
  await page.getByRole('button', { name: 'EUR 420.00' }).click();
  const amount = page.getByRole('textbox', { name: 'Paid Amount' });
  await amount.fill('400.51');
  await button(page, 'ADVANCE PAID').click();
  await expect(page.getByText('Paid Amount cannot be greater than Approved Amount')).toBeVisible();
  await amount.fill('400.50');
  firm.setFaults({
    next: { path: 'UpdateTravelAdvanceDetails', answer: 409, body: { Message: 'The books are closed' } },
  });
  await button(page, 'ADVANCE PAID').click();
  await expect(page.getByText('The books are closed')).toBeVisible();
  await expect(button(page, 'ADVANCE PAID')).toBeVisible();
  await button(page, 'ADVANCE PAID').click();
  await expect(page.getByText('Advance paid successfully.')).toBeVisible();
  await expect(button(page, 'ADVANCE PAID')).toBeHidden();
});

test('accounts narrows the advances down, and sees all of them again', async ({ signIn }) => {
  const page = await signIn(mateusz);
  await openList(page, 1);
  const rows = page.getByRole('button', { name: /^TR-/ }).filter({ visible: true });
  await expect(rows).toHaveCount(5);
  await button(page, 'Open filter').click();
  await choose(page, 'Filter by Status', 'Rejected');
  await page.getByRole('textbox', { name: 'Filter by Employee Name' }).fill('ilse');
  await button(page, 'Filter').click();
  await expect(rows).toHaveText([/TR-0109/]);
  await button(page, 'Open filter, in use').click();
  await button(page, 'Reset').click();
  await expect(rows).toHaveCount(5);
  await page.getByRole('textbox', { name: 'Search Request' }).filter({ visible: true }).fill('amal');
  await expect(rows).toHaveText([/TR-0117/]);
});
