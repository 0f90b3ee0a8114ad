import { readFile } from 'node:fs/promises';

import type { Page } from '@playwright/test';

import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { book } from '../firm/timesheet';
import { button, choose, expect, openWork, read, test, unfold, write } from './fixtures';

const { noor, tobias, kwame } = people;

test.use({ allowedErrors: [/Failed to load resource/] });

const openPeriods = (page: Page, from = '') =>
  page.evaluate((params) => openRoute!('STATUS_TIMESHEET', params), { showHeader: true, from });
const period = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
/** Picks in the filter, and loads the list anew. */
async function filterBy(page: Page, field: string, choice: string) {
  await button(page, 'Open filter, in use').click();
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('dialog', { name: field }).getByRole('checkbox', { name: choice, exact: true }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: field })).toBeHidden();
  await page.getByRole('dialog').getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0); // it gives back the focus, which ends a long press
}
const answer = (page: Page, choice: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: choice }).click();

async function select(page: Page, first: string, ...others: string[]) {
  await period(page, first).first().click({ delay: 1500 });
  for (const name of others) await period(page, name).first().click();
}

/** Ends the session with the next press; the same person signs in again. */
async function loseSession(page: Page, firm: PracticeFirm, press: string) {
  firm.setFaults({ sessions: 'expired' });
  await button(page, press).click();
  await button(page, 'Sign in').click();
  await page.getByText('Welcome,').waitFor();
}

async function openDetails(page: Page, name: string) {
  await unfold(period(page, name).first());
  await button(page, 'VIEW DETAILS').click();
  await page.getByText('Timesheet Information').waitFor();
}

/** As if Noor handed in more, with another device. */
const addHours = (firm: PracticeFirm) =>
  book(firm.state.firms[0]).tasks.forEach((task) => {
    if (task.of === noor.id && !task.isApprovers) task.hours += 1;
  });

test('two periods are handed in together and approved together', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await page.evaluate(() => openRoute!('TASKLANE'));
  await button(page, 'Add Task').click();
  await choose(page, 'Select Project', 'Weekly Supplier Review');
  await choose(page, 'Select Work Item Type', 'Meeting');
  await page.getByRole('radio', { name: 'Timer' }).click();
  await button(page, 'START TASK').click();
  await button(page, 'Stop Weekly Supplier Review').waitFor();

  await openPeriods(page);
  await select(page, 'Supplier Onboarding', 'Weekly Supplier Review');

  firm.setFaults({ next: { path: 'UpdateAllTimesheetForSubmit', answer: 500 } });
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Oops, something went wrong. please try again.')).toBeVisible();
  await expect(period(page, 'Supplier Onboarding')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Records submitted successfully.')).toBeVisible();
  await expect(period(page, 'Supplier Onboarding')).toBeHidden();
  await expect(button(page, 'SUBMIT')).toBeHidden();

  // The rows that come after a failure don't tell of the success before it.
  firm.setFaults({ next: { path: 'UpdateAllTimesheetForSubmit', answer: 'none' } });
  await select(page, 'Contract Archive');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Oops, something went wrong. please try again.')).toBeVisible();
  await expect(page.getByText('Oops, something went wrong. please try again.')).toBeHidden();
  expect(await page.getByText('submitted successfully').count()).toBe(0);

  const manager = await signIn(tobias);
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await period(manager, 'Kwame').waitFor();
  await manager.getByRole('textbox', { name: 'Search' }).fill('Noor');
  await expect(period(manager, 'Emp Name')).toHaveCount(2);
  await select(manager, 'Supplier Onboarding', 'Weekly Supplier Review');
  // An hour more was handed in since: it is not approved unseen.
  addHours(firm);
  await button(manager, 'APPROVE').click();
  await answer(manager, 'Yes');
  await expect(manager.getByText('This has changed meanwhile.')).toBeVisible();
  await select(manager, 'Supplier Onboarding', 'Weekly Supplier Review');
  await button(manager, 'APPROVE').click();
  await expect(manager.getByText('approve selected timesheets?')).toBeVisible();
  await answer(manager, 'Yes');
  await expect(manager.getByText('Timesheet approved successfully.')).toBeVisible();
  await expect(period(manager, 'Emp Name')).toHaveCount(0); // the search goes on applying

  await button(manager, 'Open filter').click();
  await manager.getByRole('button', { name: 'Select Client(s)' }).click();
  await manager.getByRole('checkbox', { name: 'Salling, Brandt & Sons' }).click();
  await manager.keyboard.press('Escape');
  await choose(manager, 'Select Organization', 'Marenholt'); // as before
  await expect(button(manager, 'Select Client(s), 1 Item Selected')).toBeVisible();

  await filterBy(page, 'Select Status', 'Approved');
  await openDetails(page, 'Weekly Supplier Review');
  await expect(page.getByText('End Time : ')).toHaveCount(1); // what ran has ended
  for (const name of ['Edit', 'Delete', 'Clone', 'SAVE', 'SUBMIT']) await expect(button(page, name)).toHaveCount(0);
});

test('a manager corrects a period, approves and publishes it', async ({ signIn, firm }) => {
  firm.setFaults({ lists: 'retold' }); // which changes nothing
  const page = await signIn(noor);
  await openPeriods(page);
  await select(page, 'Contract Archive');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Records submitted successfully.')).toBeVisible();

  const manager = await signIn(tobias);
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await openDetails(manager, 'Noor');
  await button(manager, 'Edit all').click();
  await button(manager, 'Back').click(); // nobody would miss mere copies
  await openDetails(manager, 'Noor');
  await button(manager, 'Edit all').click();
  await button(manager, 'Edit').first().click();
  await expect(manager.getByRole('button', { name: 'Work Item Type' })).toContainText('Filing');
  await manager.getByLabel('Start Time').fill('16:00');
  await expect(manager.getByText('Please select end time greater than start time')).toBeVisible();
  await manager.getByLabel('Start Time').fill('10:00');
  await button(manager, 'UPDATE').click();
  await expect(manager.getByText('Duration : 5.00')).toBeVisible();

  await loseSession(manager, firm, 'SAVE');
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await openDetails(manager, 'Noor');
  await expect(manager.getByText('Duration : 5.00')).toBeVisible();

  // More is handed in since, or another approver was quicker: that would be lost, or count besides this version.
  const { tasks } = book(firm.state.firms[0]);
  const own = tasks.find(({ of, status }) => of === noor.id && status === 'Sent for Approval')!;
  const changes = [
    [() => (own.hours += 1), () => (own.hours -= 1)],
    [() => tasks.push({ ...own, id: 1, isApprovers: true }), () => tasks.pop()],
  ];
  for (const [make, takeBack] of changes) {
    make();
    await button(manager, 'SAVE').click();
    await manager.getByText('More was handed in or saved since you began').waitFor();
    await answer(manager, 'No');
    takeBack();
  }

  // The firm has stored it, but its answer is lost on the way: it is not stored once more.
  firm.setFaults({ next: { path: 'InsModifyTheRecordByApprover', answer: 'lost' } });
  await button(manager, 'SAVE').click();
  await expect(manager.getByText('Oops, something went wrong. please try again.')).toBeVisible();
  manager.once('dialog', (dialog) => dialog.accept());
  await manager.reload(); // phones end pages without a question
  await manager.getByText('Welcome,').waitFor();
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await openDetails(manager, 'Noor');
  await button(manager, 'SAVE').click();
  await expect(manager.getByText('Task saved successfully!')).toBeVisible();
  await expect(button(manager, 'SAVE')).toBeHidden();

  await button(manager, 'Clone').first().click();
  await button(manager, 'SAVE').click();
  await expect(manager.getByText('Task saved successfully!')).toBeVisible();
  await expect(button(manager, 'SAVE')).toBeHidden();
  await expect(button(manager, 'Clone')).toHaveCount(3);
  await expect(button(manager, 'REJECT')).toBeHidden();

  addHours(firm);
  await button(manager, 'APPROVE').click();
  await answer(manager, 'Yes');
  await read(manager, 'This has changed meanwhile.');
  book(firm.state.firms[0]).tasks.find(({ isApprovers }) => isApprovers)!.hours -= 1; // by another approver
  await button(manager, 'APPROVE').click();
  await answer(manager, 'Yes');
  await read(manager, 'This has changed meanwhile.');
  await button(manager, 'APPROVE').click();
  await answer(manager, 'Yes');
  await read(manager, 'Task Approved Successfully.');

  // A change opens the approved period again, whether or not its answer comes.
  await button(manager, 'Clone').first().click();
  firm.setFaults({ next: { path: 'InsModifyTheRecordByApprover', answer: 'lost' } });
  await button(manager, 'SAVE').click();
  await read(manager, 'Oops, something went wrong. please try again.');
  await button(manager, 'CANCEL').click();
  await expect(button(manager, 'Clone')).toHaveCount(4);
  await expect(manager.getByText('No records to display.')).toBeHidden();
  await button(manager, 'Clone').first().click();
  addHours(firm);
  await button(manager, 'SAVE').click();
  await manager.getByText('More was handed in or saved since you began').waitFor();
  await answer(manager, 'No');
  await button(manager, 'CANCEL').click();
  await expect(button(manager, 'Clone')).toHaveCount(4);
  await button(manager, 'APPROVE').click();
  await answer(manager, 'Yes');
  await button(manager, 'PUBLISH').click();
  await answer(manager, 'Yes');
  await expect(manager.getByText('Timesheet published successfully!')).toBeVisible();
  await expect(manager.getByRole('heading', { name: 'Approval', exact: true })).toBeVisible();
});

test('a rejected period is worked on and handed in again', async ({ signIn, firm }) => {
  const manager = await signIn(tobias);
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await openDetails(manager, 'Kwame');
  await button(manager, 'Timesheet Details').click(); // folds the comment away with the tasks
  await button(manager, 'REJECT').click();
  await expect(manager.getByText('Please input your comment.')).toBeVisible();
  await manager.getByRole('textbox', { name: 'Please mention comment' }).fill('Who was there?');
  await button(manager, 'Back').click();
  await answer(manager, 'No'); // to leaving without the comment
  firm.setFaults({ next: { path: 'ApproveTasklaneRequest', answer: 'lost' } });
  for (const told of [/went wrong/, 'This timesheet is already rejected.']) {
    await button(manager, 'REJECT').click();
    await answer(manager, 'Yes');
    await expect(manager.getByText(told)).toBeVisible();
  }
  await expect(period(manager, 'Kwame')).toBeHidden();

  const page = await signIn(kwame);
  await openWork(page, 'Timesheets', 'Rejected Timesheet 1');
  await openDetails(page, 'Harbour Depot');
  await expect(page.getByText('Reject Reason : Who was there?')).toHaveCount(3);
  await button(page, 'Clone').last().click(); // is not stored by deleting another one
  await button(page, 'Delete').nth(1).click();
  await answer(page, 'Yes');
  await expect(page.getByText('Tasks deleted successfully')).toBeVisible();
  await expect(page.getByText('Counted the pallets')).toBeHidden();
  await expect(page.getByText('Two lorries at night')).toHaveCount(2);
  await button(page, 'SAVE').click();
  await expect(page.getByText('Tasks saved successfully')).toBeVisible();
  await expect(page.getByText('Updated Timesheet')).toBeHidden();
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Tasks submitted successfully')).toBeVisible();
  await expect(button(page, 'SAVE')).toBeHidden();

  await button(manager, 'Back').click();
  await openWork(manager, 'Timesheets', 'Approve TimeSheet');
  await expect(period(manager, 'Kwame')).toContainText('Logged Hrs : 11.00');
});

test('a period goes on without the task that was rejected', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openPeriods(page, 'Rejected');
  await openDetails(page, 'Supplier Onboarding');
  await button(page, 'Clone').click();
  await button(page, 'Edit').first().click();
  await write(page.getByRole('textbox', { name: 'Description' }), 'With those from Riga');
  await button(page, 'UPDATE').click();
  await button(page, 'Back').click();
  await answer(page, 'No'); // to leaving without what was changed

  await loseSession(page, firm, 'SAVE');
  await openPeriods(page, 'Rejected');
  await openDetails(page, 'Supplier Onboarding');
  await expect(page.getByText('Updated Timesheet')).toBeVisible();
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 409, body: { Message: 'This day is closed.' } } });
  await button(page, 'SAVE').click();
  await expect(page.getByText('This day is closed.')).toBeVisible();
  await expect(button(page, 'SAVE')).toBeEnabled(); // the tasks are loaded again

  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 200, body: null } }); // it has done nothing
  await button(page, 'SAVE').click();
  await read(page, 'Oops, something went wrong');

  // Stored, but nobody hears of it: what is written since changes the new task, and makes no second one.
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } });
  await button(page, 'SAVE').click();
  await expect(page.getByText('Oops, something went wrong')).toBeVisible();
  await button(page, 'Edit').last().click();
  await write(page.getByRole('textbox', { name: 'Description' }), 'With those from Oslo');
  await button(page, 'UPDATE').click();
  await expect(button(page, 'SAVE')).toBeVisible();
  await expect(button(page, 'Delete')).toHaveCount(2); // it does not stand there twice
  const saving = page.waitForRequest(/InsEmpTimesheet/);
  await button(page, 'SAVE').click();
  expect((await saving).postDataJSON().taskData).toHaveLength(2);
  await expect(page.getByText('Tasks saved successfully')).toBeVisible();
  await expect(page.getByText('Updated Timesheet')).toBeHidden();
  await expect(page.getByText('With those from Oslo')).toBeVisible();
  await expect(button(page, 'Delete')).toHaveCount(2);
  await button(page, 'Delete').first().click();
  await answer(page, 'Yes');
  await expect(button(page, 'Delete')).toHaveCount(1);
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } });
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Oops, something went wrong')).toBeVisible();
  await page.getByRole('tab', { name: 'Timesheets' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Task submitted successfully')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('Timesheet Information')).toBeHidden();
});

test('an open period follows what is changed in the other tab', async ({ signIn }) => {
  const page = await signIn(noor);
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await tab('Timesheets');
  await button(page, 'Add Task').click();
  await choose(page, 'Select Project', 'Weekly Supplier Review');
  await choose(page, 'Select Work Item Type', 'Meeting');
  await page.getByRole('textbox', { name: 'Duration' }).fill('2');
  await button(page, 'SAVE').click();
  await button(page, 'Edit Weekly Supplier Review').waitFor();
  await tab('Home');
  await openPeriods(page);
  await openDetails(page, 'Weekly Supplier Review');

  await tab('Timesheets');
  await button(page, 'Edit Weekly Supplier Review').click();
  await write(page.getByRole('textbox', { name: 'Duration' }), '6');
  await button(page, 'UPDATE').click();
  await read(page, 'Timesheet updated successfully!');
  await tab('Home');
  await expect(page.getByText('Duration : 6.00')).toBeVisible(); // else SUBMIT would send two hours

  // But not after each task that is changed here: what comes late would stand in the place of what was saved.
  let loads = 0;
  page.on('request', (request) => (loads += Number(request.url().includes('GetTimeSheetStatusDetails'))));
  await button(page, 'Edit').first().click();
  await write(page.getByRole('textbox', { name: 'Description' }), 'Late deliveries');
  await button(page, 'UPDATE').click();
  await expect(page.getByText('Late deliveries')).toBeVisible();
  expect(loads).toBe(0);

  // Other words bring no old hours back.
  await tab('Timesheets');
  await button(page, 'Edit Weekly Supplier Review').click();
  await write(page.getByRole('textbox', { name: 'Duration' }), '5');
  await button(page, 'UPDATE').click();
  await read(page, 'Timesheet updated successfully!');
  await tab('Home');
  await expect(page.getByText('Duration : 5.00')).toBeVisible();
  await expect(page.getByText('Late deliveries')).toBeVisible();
});

test('periods are found by client and exported', async ({ signIn }) => {
  const page = await signIn(noor);
  await openPeriods(page);
  await button(page, 'Export as CSV').click();
  await expect(page.getByText('Please select a task')).toBeVisible();

  await filterBy(page, 'Select Client(s)', 'Salling, Brandt & Sons');
  await expect(period(page, 'Emp Name')).toHaveCount(1);
  await select(page, 'Supplier Onboarding');
  const download = page.waitForEvent('download');
  await button(page, 'Export as CSV').click();
  const lines = (await readFile(await (await download).path(), 'utf8')).split('\n');
  expect(lines).toHaveLength(2);
  expect(lines[0]).toMatch(/^\uFEFF/); // tells spreadsheets how to read "Müller"
  expect(lines[1]).toMatch(/^Supplier Onboarding for Nordic and Baltic Carriers,"Salling, Brandt & Sons",Noor/);
});
