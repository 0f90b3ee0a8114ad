import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { pdf } from '../firm/documents';
import { people } from '../firm/people';
import { button, choose, expect, openWork, test } from './fixtures';
import { voiceOf } from './voice';

/** A weekend around which nobody is away yet. */
const friday = dayjs().add(28, 'day').day(5);
const monday = friday.add(3, 'day');
const reason = "My sister's wedding";

async function fillIn(page: Page, from = friday, to = monday) {
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await choose(page, 'Leave Type', 'Earned Leave');
  await page.getByRole('textbox', { name: 'Leave Reason' }).fill(reason);
  await page.getByLabel('From date').fill(from.format('YYYY-MM-DD'));
  await page.getByLabel('To date').fill(to.format('YYYY-MM-DD'));
}

const apply = (page: Page) => page.getByRole('button', { name: 'Apply' }).click();

test('a leave with a document goes to the manager and comes back approved', async ({ page, signIn }) => {
  await signIn(people.noor);
  await fillIn(page);
  await page.getByRole('button', { name: 'Choose Half Day Request(s)' }).click();
  await expect(page.getByRole('checkbox')).toHaveText([friday, monday].map((day) => day.format('DD-MMM-YYYY (ddd)')));
  await page.getByRole('checkbox', { name: 'Mon' }).press('Space');
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByLabel('To date').fill(friday.format('YYYY-MM-DD'));
  await apply(page);
  await button(page, 'No').click(); // to taking whole days without having said so
  await page.getByLabel('To date').fill(monday.format('YYYY-MM-DD'));
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Support Document' }).click();
  const file = { name: 'Invitation.pdf', mimeType: 'application/pdf', buffer: pdf('Save the date') };
  await (await choosing).setFiles(file);
  await expect(page.getByRole('textbox', { name: 'Support Document' })).toHaveValue(file.name);
  await apply(page);
  await expect(page.getByText('Leave applied successfully.')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Leave Reason' })).toHaveValue('');
  await choose(page, 'Leave Type', 'Earned Leave (Bal: 12.5)');
  await page.getByRole('button', { name: 'History' }).click();
  const request = page.getByRole('button').filter({ hasText: friday.format('DD-MMM-YYYY') });
  await expect(request).toContainText('Status: Pending');
  await page.getByRole('tab', { name: 'Home' }).click();

  const manager = await signIn(people.tobias);
  await manager.getByRole('tab', { name: 'Leaves' }).click();
  await manager.getByRole('button', { name: /^Notifications, \d/ }).click();
  await manager.getByText('Leave & Attendance').click();
  await manager.getByText('Leave Applications').click();
  const dates = `${friday.format('DD-MMM-YYYY')} to ${monday.format('DD-MMM-YYYY')}`;
  await manager.getByText(`EL - 1.5 Day's - ${dates}`).click();
  const opening = Promise.race([manager.waitForEvent('popup'), manager.waitForEvent('download')]);
  await manager.getByRole('button', { name: 'Open attachment' }).click();
  await opening;
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Request approved successfully.')).toBeVisible();
  await expect(manager.getByText(dates)).toBeHidden();

  await page.getByRole('tab', { name: 'Leaves' }).click();
  await expect(request).toContainText('Status: Approved');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Leave Type' })).toContainText('Earned Leave (Bal: 11)');
});

test.describe('when a phone ends the app', () => {
  test.use({ allowedErrors: [/ERR_/] });

  test('what was typed is there again, and goes out twice only at the wish of the user', async ({
    page,
    signIn,
    firm,
  }) => {
    page.on('dialog', (dialog) => dialog.accept()); // phones don't ask
    const startAnew = async () => {
      await page.reload();
      await page.getByRole('tab', { name: 'Leaves' }).click();
      await expect(page.getByRole('textbox', { name: 'Leave Reason' })).toHaveValue(reason);
    };
    await signIn(people.noor);
    await fillIn(page);
    const choosing = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Support Document' }).click();
    const buffer = Buffer.concat([pdf('Save the date'), Buffer.alloc(3_000_000, 'quorvane')]);
    await (await choosing).setFiles({ name: 'Invitation.pdf', mimeType: 'application/pdf', buffer });
    await expect(page.getByRole('textbox', { name: 'Support Document' })).toHaveValue('Invitation.pdf');
    await startAnew();
    await expect(page.getByLabel('To date')).toHaveValue(monday.format('YYYY-MM-DD'));

    firm.setFaults({ next: { path: 'LeaveRequest/Leaves', answer: 'lost' } });
    await apply(page);
    await expect(page.getByRole('alert')).toBeVisible();
    await startAnew();
    await apply(page);
    await expect(page.getByText('it may be there already. Please look in the list first.')).toBeVisible();
    await button(page, 'No').click();
    const sent = firm.received.filter(({ path, method }) => method === 'POST' && path.includes('LeaveRequest/Leaves'));
    expect(sent).toHaveLength(1);
    expect(JSON.stringify(sent[0].body)).toContain(buffer.toString('base64'));
  });
});

test("a manager's leave shows in the chat, the attendance and the plan of others", async ({ signIn }) => {
  const weekday = (day: dayjs.Dayjs, step: 1 | -1): dayjs.Dayjs =>
    day.day() % 6 ? day : weekday(day.add(step, 'day'), step);
  const [first, last] = [weekday(dayjs(), -1), weekday(dayjs().add(1, 'day'), 1)];
  const noor = await signIn(people.noor);
  const tobias = await signIn(people.tobias);
  await noor.getByRole('tab', { name: /^Chat/ }).click();
  await noor.getByRole('button', { name: people.tobias.name }).click();
  await expect(noor.getByText('Available')).toBeVisible();

  await fillIn(tobias, first, last);
  await button(tobias, 'Choose Half Day Request(s)').click();
  await tobias.getByRole('checkbox').last().press('Space');
  await button(tobias, 'Done').click();
  await expect(tobias.getByRole('checkbox')).toHaveCount(0);
  await apply(tobias);
  await expect(tobias.getByText('Leave applied successfully.')).toBeVisible();

  const jonas = await signIn(people.jonas);
  await openWork(jonas, 'Leave & Attendance', 'Leave Applications 1');
  await jonas.getByRole('button', { name: people.tobias.name }).click();
  await button(jonas, 'APPROVE').click();
  await expect(noor.getByText('Offline')).toBeVisible();

  await jonas.evaluate(() => openRoute!('ATTENDANCE'));
  await jonas.getByRole('tab', { name: 'My Team' }).click();
  await jonas.getByRole('button', { name: people.tobias.name }).click();
  await expect(jonas.getByText('Earned Leave - Approved').first()).toBeVisible();
  await jonas.evaluate(() => openRoute!('LEAVES_CHARTS'));
  await jonas.getByRole('tab', { name: 'Team Leave Plan' }).click();
  const plan = jonas.getByRole('tabpanel', { name: 'Team Leave Plan' });
  await plan.getByLabel('To date').fill(last.format('YYYY-MM-DD'));
  await plan.getByLabel('From date').fill(first.format('YYYY-MM-DD'));
  await expect(plan.getByRole('button', { name: /^Tobias Lindqvist, Availed-\(Approved\): 1.5/ })).toBeVisible();
});

test.describe('when the firm leaves questions open', () => {
  test.use({ allowedErrors: [/status of 500|ERR_EMPTY_RESPONSE/] });

  test('the form is there, and a leave is sent only with all of its days, and once', async ({ page, signIn, firm }) => {
    const failing = { path: 'ValidateLeaveRequest', answer: 500, body: { Message: 'The calendar is being updated.' } };
    await signIn(people.noor);
    firm.setFaults({ next: { path: 'GetOptionalHolidaysYear', answer: 500 } });
    firm.setFaults({ next: { path: 'EmployeeLeaveTypes', answer: 500 } }); // a press asks again, and opens the list
    firm.setFaults({ next: failing });
    await fillIn(page);
    await expect.poll(() => firm.asked('ValidateLeaveRequest')).toHaveLength(4);
    firm.setFaults({ next: failing });
    await apply(page);
    await expect(page.getByText('The calendar is being updated.')).toBeVisible();
    await expect(page.getByRole('textbox', { name: 'Leave Reason' })).toHaveValue(reason);
    expect(firm.asked('LeaveRequest/Leaves')).toEqual([]);

    firm.setFaults({ next: { path: 'LeaveRequest/Leaves', answer: 'lost' } });
    await apply(page);
    await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
    await page.getByRole('button', { name: 'Reset' }).click();
    await fillIn(page);
    await apply(page);
    await expect(page.getByText('This has been applied for already.')).toBeVisible();
    const days = [friday, monday].map((day) => ({ LeaveDate: day.format('DD-MMM-YYYY'), IsHalfDay: false }));
    expect(firm.asked('LeaveRequest/Leaves').map(({ body }) => body.LeaveDates)).toEqual([days]);
  });
});

test('the form is filled in by voice', async ({ page, signIn }) => {
  const say = await voiceOf(page);
  await signIn(people.noor);
  const next = dayjs().add(1, 'month');
  await say(`Apply leave from ${next.format('[5] MMMM [to 6] MMMM')} because of a family function`);
  await expect(page.getByLabel('From date')).toHaveValue(next.format('YYYY-MM-05'));
  await expect(page.getByLabel('To date')).toHaveValue(next.format('YYYY-MM-06'));
  await expect(page.getByRole('textbox', { name: 'Leave Reason' })).toHaveValue('because of a family function');
  await say('Select earned leave');
  await expect(page.getByRole('button', { name: 'Leave Type, Earned Leave' })).toBeVisible();
  const phone = page.getByRole('textbox', { name: 'Phone No' });
  await say('Enter phone number 915550123456');
  await expect(phone).toHaveValue('915550123456');
  await phone.press('End');
  await phone.press('Backspace'); // it is too long with its country code
  await expect(phone).toHaveValue('91555012345');
  await say('Enter phone number 5550123456');
  await expect(phone).toHaveValue('5550123456');
});

test.describe('with a mouse', () => {
  test.use({ isMobile: false, hasTouch: false });

  test('a date that is written counts once it is left, and half of one keeps the leave here', async ({
    page,
    signIn,
    firm,
  }) => {
    const day = monday.add(7, 'day');
    await signIn(people.noor);
    await fillIn(page, monday, day);
    const to = page.getByLabel('To date');
    await to.press('Enter');
    await to.press('Delete');
    await apply(page);
    await expect(page.getByText('Please enter a date such as')).toBeVisible();
    await expect(to).toHaveValue(day.format('DD-MMM-YYYY'));
    expect(firm.asked('LeaveRequest/Leaves')).toEqual([]);

    await to.fill(day.add(1, 'day').format('D.M.YY'));
    await apply(page);
    await expect(page.getByText('Leave applied successfully.')).toBeVisible();
    const sent = { EndDate: day.add(1, 'day').format('MM/DD/YYYY 00:00:00') };
    expect(firm.asked('LeaveRequest/Leaves')).toMatchObject([{ body: sent }]);
  });
});

test('a form that is still open is filled in anew for somebody else, once what is typed may go', async ({
  page,
  signIn,
}) => {
  const open = (person: { id: number }, day: string) =>
    page.evaluate((inputData) => openRoute!('APPLY_LEAVE', { inputData, showHeader: true }), {
      fromDate: day,
      toDate: day,
      userId: person.id,
    });
  await signIn(people.tobias);
  await open(people.noor, '05-Mar-2027');
  const written = page.getByRole('textbox', { name: 'Leave Reason' });
  await written.fill(reason);
  await open(people.mateusz, '08-Mar-2027');
  await button(page, 'No').click();
  await expect(written).toHaveValue(reason);
  await open(people.mateusz, '08-Mar-2027');
  const asked = page.waitForRequest(new RegExp(`EmployeeLeaveTypes/${people.mateusz.id}$`));
  await button(page, 'Yes').click();
  await asked;
  await expect(page.getByLabel('From date')).toHaveValue('2027-03-08');
  await expect(written).toHaveValue('');

  await page.evaluate((inputData) => openRoute!('LEAVES', { inputData }), { userId: people.noor.id });
  await page.getByRole('tab', { name: 'WFH' }).waitFor();
  await expect(page.getByRole('tab', { name: /OP Holiday|Comp Off/ })).toHaveCount(0); // they would be the manager's own
});

test.describe('when the session ends while one writes', () => {
  test.use({ allowedErrors: [/status of 401/] });

  test('the form is there again for who signs in again, and empty for others', async ({ page, signIn, firm }) => {
    const written = page.getByRole('textbox', { name: 'Leave Reason' });
    const loseSession = async () => {
      firm.setFaults({ sessions: 'expired' });
      // What the form asks by itself may have ended the session before.
      await page
        .getByRole('button', { name: 'Apply' })
        .click({ timeout: 1000 })
        .catch(() => {});
      await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
    };
    const signInAgain = async () => {
      await page.getByRole('button', { name: 'Sign in', exact: true }).click();
      await page.getByRole('tab', { name: 'Leaves' }).click();
    };
    await signIn(people.noor);
    await fillIn(page);
    await loseSession();
    await signInAgain();
    await expect(written).toHaveValue(reason);
    await apply(page);
    await expect(page.getByText('Leave applied successfully.')).toBeVisible();

    await fillIn(page);
    await loseSession();
    await page.getByRole('textbox', { name: 'Work email address' }).fill(people.kwame.userName);
    await page.getByRole('textbox', { name: 'Password' }).fill(people.kwame.password);
    await signInAgain();
    await expect(written).toHaveValue('');
  });
});

test('a form with something written in it asks before it is left', async ({ page, signIn }) => {
  const question = page.getByRole('alertdialog');
  const written = page.getByRole('textbox', { name: 'Leave Reason' });
  await signIn(people.noor);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  const back = page.getByRole('button', { name: 'Back' });
  await back.waitFor(); // the tab has such a field too
  await written.fill(reason);
  await back.click();
  await question.getByRole('button', { name: 'No' }).click();
  await expect(written).toHaveValue(reason);
  await page.goBack();
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('tab', { name: 'Leaves' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(written).toBeHidden();
});
