import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { punches } from '../firm/attendance';
import { stamp } from '../firm/kit';
import { balanceOf, holidays } from '../firm/leave';
import { people } from '../firm/people';
import { button, expect, openWork, test } from './fixtures';

const apply = (page: Page) => page.getByRole('button', { name: 'Apply' }).click();
const reason = (page: Page) => page.getByRole('textbox', { name: 'Enter Comp-Off Reason' });

test.use({ allowedErrors: [/status of (409|500)|ERR_EMPTY_RESPONSE/] });

test('half a day of work on a holiday gives half a day off', async ({ page, signIn, firm }) => {
  const [marenholt] = firm.state.firms;
  const holiday = holidays(marenholt)
    .map(({ HolidayDate }) => dayjs(HolidayDate))
    .findLast((date) => date.isBefore(dayjs()))!;
  await signIn(people.noor);
  firm.setFaults({ next: { path: 'GetValidatedLeaveTypes', answer: 500 } });
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.getByRole('tab', { name: 'Comp Off' }).click();
  await page.getByLabel('Worked on date').fill(holiday.format('YYYY-MM-DD'));
  await expect(page.getByText('Attendance Duration: 04:10')).toBeVisible();
  const { id } = people.noor;
  const own = punches(marenholt).filter((one) => one.Employeeid === id && holiday.isSame(one.AttendanceDate, 'day'));
  own.at(-1)!.AttendanceDate = stamp(holiday.hour(13).minute(30)); // it is corrected
  await page.getByRole('tab', { name: 'WFH' }).click();
  await page.getByRole('tab', { name: 'Comp Off' }).click();
  await expect(page.getByText('Attendance Duration: 04:30')).toBeVisible();
  await reason(page).fill('A ship came in.');

  await apply(page);
  await expect(page.getByText('Cannot Apply For Full Day Comp-Off.')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Is Half Day' }).click();
  await expect(page.getByText('Number of Days: 0.5')).toBeVisible();

  firm.setFaults({ next: { path: 'insertCompOffRequest', answer: 500, body: { Message: 'Please try again later.' } } });
  await apply(page);
  await expect(page.getByText('Please try again later.')).toBeVisible();
  await expect(reason(page)).toHaveValue('A ship came in.');
  await apply(page);
  await expect(page.getByText('Comp-off request submitted successfully.')).toBeVisible();
  await expect(reason(page)).toHaveValue('');
  expect(firm.asked('insertCompOffRequestByEmployee').at(-1)?.body).toEqual({
    employeeId: people.noor.id,
    employerId: marenholt.id,
    WorkedOn: holiday.format('MM/DD/YYYY'),
    NoOfDays: '0.5',
    Reason: 'A ship came in.',
    RequestType: 'CompOffRequest',
    WorkflowId: '',
    IsHalfDay: '1',
  });

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'Comp-Off Request 4');
  const comment = manager.getByRole('textbox', { name: 'Comment' });
  await manager.getByRole('button', { name: 'Kwame' }).click();
  await comment.fill('For Kwame');
  await manager.getByRole('button', { name: 'Noor' }).click();
  await expect(comment).toHaveValue('');
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Please enter comment.')).toBeVisible();
  await comment.fill('Thank you!');
  firm.setFaults({ next: { path: 'ApproveRejectLeave', answer: 409, body: { Message: 'The year is being closed.' } } });
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('The year is being closed.')).toBeVisible();
  await expect(comment).toHaveValue('Thank you!');
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Request approved successfully.')).toBeVisible();
  await expect(manager.getByRole('button', { name: 'Comp-Off Request 3' })).toBeVisible();
  expect(balanceOf(marenholt, people.noor, 'CM').balancedays).toBe(1.5);

  await page.getByRole('button', { name: 'History' }).click();
  await page.getByRole('button', { name: holiday.format('DD-MMM-YYYY') }).click();
  await expect(page.getByText('Thank you!')).toBeVisible();
});

for (const [screen, person, path, box] of [
  ['COMP_OFF_STATUS', people.kwame, 'PullbackCompOff', 'Enter Pullback Reason'],
  ['WFH_STATUS', people.noor, 'ApplyWFH', 'Comments'],
] as const) {
  test(`${screen} is left freely after a pullback without an answer`, async ({ page, signIn, firm }) => {
    await signIn(person);
    await page.evaluate((name) => openRoute!(name), screen);
    await page.getByRole('button', { expanded: false }).first().click();
    await page.getByRole('textbox', { name: box }).fill('I was paid for it.');
    firm.setFaults({ next: { path, answer: 'lost' } });
    await button(page, 'Pullback').click();
    await expect(page.getByText('No answer has come, but it is done.')).toBeVisible();
    await expect(page.getByRole('textbox', { name: box })).toBeHidden();
    await button(page, 'Back').click();
    await expect(page.getByText('Check-In')).toBeVisible();
  });
}

test('a claim is pulled back with a reason', async ({ page, signIn, firm }) => {
  await signIn(people.kwame);
  await page.evaluate(() => openRoute!('COMP_OFF_STATUS'));
  await page.getByRole('button', { name: 'Pending' }).click();
  const pullBack = () => page.getByRole('button', { name: 'Pullback' }).click();
  await page.getByRole('textbox', { name: 'Enter Pullback Reason' }).fill('  ');
  await pullBack();
  await expect(page.getByText('Please enter a valid comment.')).toBeVisible();
  await page.getByRole('textbox', { name: 'Enter Pullback Reason' }).fill('I was paid for it.');
  await pullBack();
  await expect(page.getByText('Comp-off request pulled back successfully.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Pending' })).toBeHidden();
});
