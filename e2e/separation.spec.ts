import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people } from '../firm/people';
import { button, choose, expect, openWork, test } from './fixtures';

test.use({ allowedErrors: [/status of (400|409|503)|net::ERR/] });

const day = (after: number) => dayjs().add(after, 'day').format('YYYY-MM-DD');
const shown = (date: string) => dayjs(date).format('DD-MMM-YYYY');

async function fillIn(page: Page) {
  await page.evaluate(() => openRoute!('SEPARATION'));
  await choose(page, 'Resignation Reason(Primary)', 'Moving to another town');
  await page.getByLabel('Resignation Letter Date').fill(day(0));
  await page.getByLabel('Requested Relieving Date').fill(day(60));
  await page.getByRole('textbox', { name: 'Employee Comments' }).fill('Thank you for the good years.');
}

const tab = (page: Page, name: string) => page.getByRole('tabpanel', { name });

test('a resignation whose answer gets lost exists once, and is taken back at once', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await fillIn(page);
  const [form, pullback] = [tab(page, 'Record'), tab(page, 'Pullback')];
  await page.getByRole('tab', { name: 'Pullback' }).click();
  await expect(button(page, 'SUBMIT')).toBeDisabled();
  await page.getByRole('tab', { name: 'Record' }).click();

  // Nor does the firm tell what it has: only asking again is offered, and nothing typed is lost.
  firm.setFaults({ next: { path: 'AddResignationDetails', answer: 503 } });
  firm.setFaults({ next: { path: 'GetResignationDetails', answer: 503, times: 2 } });
  await form.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(form.getByRole('button')).toHaveText(['Try again']);
  await form.getByRole('button').click();
  await expect(form.getByRole('textbox', { name: 'Employee Comments' })).toHaveValue('Thank you for the good years.');

  firm.setFaults({ next: { path: 'AddResignationDetails', answer: 'lost' } });
  await form.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(form.getByText('Moving to another town')).toBeVisible();
  await expect(form.getByRole('textbox')).toHaveCount(0);
  await expect(form.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();

  await page.getByRole('tab', { name: 'Pullback' }).click();
  const submit = pullback.getByRole('button', { name: 'SUBMIT' });
  await submit.click();
  await expect(page.getByText('Enter pullback reason!')).toBeVisible();
  await pullback.getByRole('textbox', { name: 'Reason For Pullback' }).fill('I pressed SUBMIT by mistake.');
  await submit.click();
  await expect(page.getByText('Your resignation pullback request is sent for the approval.')).toBeVisible();
  await expect(submit).toBeDisabled();

  const manager = await signIn(people.jonas);
  await openWork(manager, 'Separation', 'Resignation Pullback Details 1');
  await manager.getByRole('button', { name: 'Noor Aldermann' }).click();
  await expect(manager.getByText('I pressed SUBMIT by mistake.')).toBeVisible();
  await button(manager, 'APPROVE').click();
  await expect(manager.getByText('Please enter Manager Comments.')).toBeVisible();
  await manager.getByRole('textbox', { name: 'Manager Comments' }).fill('Good that you stay.');
  await button(manager, 'APPROVE').click();
  await expect(manager.getByText('Request approved successfully.')).toBeVisible();
  await expect(manager.getByText('No records to display')).toBeVisible();

  await page.evaluate(() => openRoute!('HOME'));
  await page.evaluate(() => openRoute!('SEPARATION'));
  await page.getByRole('tab', { name: 'Record' }).click();
  await expect(form.getByRole('textbox', { name: 'Employee Comments' })).toHaveValue('');
  await expect(form.getByRole('button', { name: 'SUBMIT' })).toBeEnabled();
});

test('the end of notice belongs to the day that is shown', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  firm.setFaults({ next: { path: 'GetNoticePeriodDetails', held: true } });
  await fillIn(page);
  await expect(button(page, 'SUBMIT')).toBeDisabled();
  firm.setFaults({ next: { path: 'GetNoticePeriodDetails', answer: 503 } }); // it is asked for once more then
  await page.getByLabel('Resignation Letter Date').fill(day(7));
  await expect(button(page, 'SUBMIT')).toBeEnabled();
  const late = page.waitForResponse(/GetNoticePeriodDetails/);
  firm.setFaults({ release: true });
  await (await late).finished();
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Resignation details submitted successfully.')).toBeVisible();
  const [first, second] = firm.asked('GetNoticePeriodDetails').map(({ query }) => query.fromDate);
  expect([first, second]).toEqual([day(0), day(7)]);
  const { ResignationDate, EndofNoticePeriod } = firm.asked('AddResignationDetails')[0].body;
  expect(ResignationDate).toBe(day(7));
  // Thirty working days from then on.
  expect(dayjs(EndofNoticePeriod).diff(day(7), 'day')).toBeGreaterThanOrEqual(40);
});

const openKwame = (page: Page) =>
  page.evaluate((EmployeeId) => openRoute!('RESIGNATION_APPROVE', { EmployeeId }), people.kwame.id);
const comments = (page: Page) => page.getByRole('textbox', { name: 'Manager Comments' });
const lastDay = (page: Page) => page.getByLabel('Actual Relieving Date');

test('the manager above decides once, and nothing written is lost on the way', async ({ page, signIn, firm }) => {
  await signIn(people.jonas);
  const second = await signIn(people.jonas);
  await openKwame(second);
  await comments(second).fill('No.');

  await openWork(page, 'Separation', 'Resignation Details 1');
  // Without the profile it is still Kwame's.
  firm.setFaults({ next: { path: 'myProfile/GetEmployeeDetails', answer: 503 } });
  await page.getByRole('button', { name: 'Kwame Bessong' }).click();
  await expect(page.getByText('I was offered the planning of a whole site.')).toBeVisible();
  await button(page, 'REJECT').click();
  await expect(page.getByText('Please enter Manager Comments.')).toBeVisible();
  await comments(page).fill('Amal takes over the routes.');
  await lastDay(page).fill(day(14));
  firm.setFaults({ next: { path: 'ApproveRejectRequest', answer: 400, body: { Message: 'Closed until noon.' } } });
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Closed until noon.')).toBeVisible();
  await page.goBack();
  await button(page, 'No').click();
  await expect(comments(page)).toHaveValue('Amal takes over the routes.');
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();

  await button(second, 'REJECT').click();
  await expect(second.getByText('This resignation is already approved.')).toBeVisible();
  await expect(button(second, 'REJECT')).toBeHidden();
});

test('HR has the last word on the date, and departments do their part', async ({ page, signIn, firm }) => {
  const leaves = (window: Page) =>
    window.getByRole('radiogroup', { name: 'Add Number of Leaves' }).getByRole('radio', { checked: true });
  await signIn(people.jonas);
  await openKwame(page);
  await comments(page).fill('Amal takes over the routes.');
  await lastDay(page).fill(day(14));
  await page.getByRole('radio', { name: 'Yes' }).click();
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();

  const hr = await signIn(people.priya);
  await openWork(hr, 'Separation', 'Resignation Details 1');
  // Reasons and types are those of whoever leaves, who may work for another employer.
  firm.setFaults({ next: { path: 'myProfile/GetEmployeeDetails', answer: 200, body: [{ EmployerID: 77 }] } });
  await hr.getByRole('button', { name: 'Kwame Bessong' }).click();
  await expect.poll(() => firm.asked('GetResignationReason').at(-1)!.query.employerId).toBe('77');
  await expect(hr.getByText('Better pay elsewhere')).toBeVisible();
  await lastDay(hr).fill(day(25));
  await button(hr, 'SUBMIT').click();
  await expect(hr.getByText('Resignation details updated successfully.')).toBeVisible();

  const head = await signIn(people.tobias);
  await openKwame(head);
  await expect(head.getByText(shown(day(25)))).toBeVisible();
  await expect(leaves(head)).toHaveText('Yes');
  await expect(head.getByRole('button', { name: /REJECT|APPROVE|SUBMIT/ })).toHaveCount(0);
  for (const [window, activity] of [
    [hr, 'Papers'],
    [head, 'Handover'],
  ] as const) {
    await window.evaluate(() => openRoute!('ACTIVITY_APPROVALS'));
    await button(window, 'Kwame Bessong').click();
    await expect(window.getByText(activity, { exact: true })).toBeVisible();
  }
  await button(head, 'REJECT').click();
  await expect(head.getByText('Please enter comment!')).toBeVisible();
  await button(head, 'APPROVE').click();
  await expect(head.getByText('Activity approved successfully')).toBeVisible();
  await expect(button(head, 'Kwame Bessong')).toBeHidden();
});
