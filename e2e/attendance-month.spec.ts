import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people } from '../firm/people';
import { choose, expect, test } from './fixtures';

/** Nobody is away on it yet. */
const friday = dayjs().add(28, 'day').day(5);
const pressDay = (page: Page, day: dayjs.Dayjs) =>
  page.getByRole('button', { name: new RegExp(`^${day.format('D MMMM YYYY')}`) }).click();

async function turnTo(page: Page, month: dayjs.Dayjs) {
  for (let shown = dayjs(); !shown.isSame(month, 'month');) {
    shown = shown.add(1, 'month');
    const query = `&startDate=${shown.format('MM')}&endDate=${shown.format('YYYY')}`;
    const loading = page.waitForResponse((answer) => answer.url().endsWith(query));
    await page.getByRole('button', { name: 'Next month' }).click();
    await loading;
  }
}

test('a tap that falls on the loading of a month is lost, but the next one is not', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await page.getByRole('button', { name: /^Attendance/ }).click();
  const next = page.getByRole('button', { name: 'Next month' });
  await next.waitFor();
  await page.waitForTimeout(600);
  const { x, y, width, height } = (await next.boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  firm.setFaults({ next: { path: 'ttendance', late: 200 } });
  await tap();
  await page.waitForFunction(() => document.querySelector('dialog'));
  await tap();
  await page.waitForFunction(() => !document.querySelector('dialog'));
  await tap();
  await expect(page.getByText(dayjs().startOf('month').add(2, 'month').format('MMMM YYYY'))).toBeVisible();
});

test('a day of the month leads to the form for it, for oneself and for the team', async ({ page, signIn, firm }) => {
  await page.clock.install();
  await signIn(people.noor);
  await page.getByRole('button', { name: /^Attendance/ }).click();
  await pressDay(page, dayjs());
  await page.getByRole('button', { name: 'Apply Leave' }).click();
  await expect(page.getByLabel('From date')).toHaveValue(dayjs().format('YYYY-MM-DD'));
  await expect(page.getByLabel('To date')).toHaveValue(dayjs().format('YYYY-MM-DD'));

  // The form is open: who returns to it finds it as it was, who comes for a day finds it new.
  const reason = page.getByRole('textbox', { name: 'Leave Reason' });
  await reason.fill('Influenza');
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  await expect(reason).toHaveValue('Influenza');
  await page.evaluate(
    (day) => openRoute!('APPLY_LEAVE', { inputData: { fromDate: day } }),
    dayjs().format('DD-MMM-YYYY'),
  );
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click(); // what was typed may go
  await expect(reason).toHaveValue('');

  // Left open, the calendar goes on to the next month.
  const nextMonth = dayjs().add(1, 'month');
  await page.clock.setSystemTime(nextMonth.toDate());
  await page.clock.runFor(31_000);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: nextMonth.format('MMMM YYYY') })).toBeVisible();

  const manager = await signIn(people.tobias);
  await manager.getByRole('button', { name: /^Attendance/ }).click();
  await manager.getByRole('tab', { name: 'My Team' }).click();
  await manager.getByRole('button', { name: 'Noor Aldermann' }).click();
  await turnTo(manager, friday);
  await pressDay(manager, friday);
  await manager.getByRole('button', { name: 'Apply Leave' }).click();
  await choose(manager, 'Leave Type', 'Paid Leave');
  await manager.getByRole('textbox', { name: 'Leave Reason' }).fill('Influenza');
  await manager.getByRole('button', { name: 'Apply' }).click();
  await expect(manager.getByText('Leave applied successfully.')).toBeVisible();
  expect(firm.asked('LeaveRequest/Leaves')[0].body.EmployeeId).toBe(people.noor.id);

  await manager.getByRole('button', { name: 'Back' }).click();
  await expect(manager.getByText('Paid Leave - Pending')).toBeVisible();
  await expect(manager.getByRole('heading', { name: friday.format('MMMM YYYY') })).toBeVisible();
});
