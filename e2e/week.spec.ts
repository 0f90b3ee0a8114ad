import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people, type Person } from '../firm/people';
import { button, choose, expect, openWork, signOut, test } from './fixtures';

const { noor, tobias, jonas, mateusz } = people;

const yesterday = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
const request = (page: Page, number: string) => page.getByRole('button', { name: number }).filter({ visible: true });
const openList = (page: Page, name: 'TRAVEL' | 'EXPENSE', currentpage = 0) =>
  page.evaluate(([to, at]) => openRoute!(to, { currentpage: at }), [name, currentpage] as const);

/** Gives the phone to somebody else. */
async function handOver(page: Page, { userName, password, name }: Person) {
  await signOut(page);
  await field(page, 'Work email address').fill(userName);
  await field(page, 'Password').fill(password);
  await button(page, 'Sign in').click();
  await expect(page.getByRole('heading', { name: `Welcome, ${name}` })).toBeVisible();
}

async function approveClaim(page: Page, kind: string) {
  await openWork(page, 'Travel & Expense', kind);
  await request(page, 'EXP-0237').click();
  await page.getByRole('button', { name: 'Office Supplies EUR' }).click();
  if (!(await field(page, 'Approved Amount').inputValue())) await field(page, 'Approved Amount').fill('50');
  await field(page, 'Approver Comments').fill('Fine');
  await button(page, 'Approve').click();
  await expect(field(page, 'Approver Comments')).toBeHidden();
  await button(page, 'Submit').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Expense request has been approved.')).toBeVisible();
}

test('a journey and its claim go round on one phone until both are paid', async ({ page, signIn }) => {
  await signIn(tobias);
  await openWork(page, 'Travel & Expense', 'Travel Request 2');
  await request(page, 'TR-0131').click();
  await page.getByRole('button', { name: 'EUR 1,500.60' }).click();
  await field(page, 'Advance Amount').fill('1200');
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();
  await button(page, 'Back').click({ trial: true }); // waits until the request is there anew
  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Travel Request 1' })).toBeVisible();

  await handOver(page, jonas);
  await openWork(page, 'Travel & Expense', 'Travel Request 1');
  await request(page, 'TR-0131').click();
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();

  await handOver(page, mateusz);
  await openList(page, 'TRAVEL', 1);
  await request(page, 'TR-0131').click();
  await page.getByRole('button', { name: 'EUR 1,500.60' }).click();
  await field(page, 'Paid Amount').fill('1150');
  await button(page, 'ADVANCE PAID').click();
  await expect(page.getByText('Advance paid successfully.')).toBeVisible();

  await handOver(page, noor);
  await openList(page, 'EXPENSE');
  await button(page, 'New expense request').click();
  await field(page, 'Purpose').fill('Taxis in Porto');
  await choose(page, 'Select Travel Request', 'TR-0131');
  await button(page, 'Other Associated Expense Requests').click();
  await button(page, 'Advance Paid').click();
  await expect(page.getByText('1,150.00')).toBeVisible();
  await page.goBack(); // closes what tells the advance
  await expect(page.getByText('1,150.00')).toBeHidden();
  await page.goBack();
  await button(page, 'Add Expense').click();
  await choose(page, 'Expense Type', 'Office Supplies');
  for (const day of ['Expense From Date', 'Expense Till Date', 'Amount Spent On']) {
    await page.getByLabel(day).fill(yesterday);
  }
  await choose(page, 'Select Payment Mode', 'Cash');
  await field(page, 'Amount Spent').fill('50');
  await button(page, 'Add Expense').click();
  await button(page, 'Submit').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expect(request(page, 'EXP-0237')).toContainText('Submitted');

  await handOver(page, tobias);
  await approveClaim(page, 'Expense Request 2');
  await handOver(page, jonas);
  await approveClaim(page, 'Expense Request 2');

  await handOver(page, mateusz);
  await openList(page, 'EXPENSE', 1);
  await request(page, 'EXP-0237').click();
  await expect(page.getByText('TR-0131')).toBeVisible();
  await button(page, 'Acknowledge Expense Request').click();
  await expect(page.getByText('Request acknowledged successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'Office Supplies' }).click();
  await choose(page, 'Select Payment Mode', 'Bank Transfer');
  await field(page, 'Payment Reference #').fill('MH-26-0714');
  await button(page, 'Amount Paid').click();
  await expect(page.getByText('Marked as paid successfully.')).toBeVisible();

  await handOver(page, noor);
  await openList(page, 'EXPENSE');
  await expect(request(page, 'EXP-0237')).toContainText('Completed');
});
