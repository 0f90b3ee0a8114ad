import dayjs from 'dayjs';

import { people } from '../firm/people';
import { choose, expect, openWork, test } from './fixtures';

test('a day without attendance is applied for from its alert, which is gone then', async ({ page, signIn }) => {
  await signIn(people.noor);
  await openWork(page, 'Leave & Attendance', 'Attendance Notifications');
  const alerts = page.getByText(/^\d\d-\w{3}-\d{4}$/);
  const missed = await alerts.first().innerText();
  const others = (await alerts.count()) - 1;
  await alerts.first().click();
  await page.getByRole('button', { name: 'Apply for Leave/AR/WFH' }).click();

  await expect(page.getByLabel('From date')).toHaveValue(dayjs(missed).format('YYYY-MM-DD'));
  await expect(page.getByLabel('To date')).toHaveValue(dayjs(missed).format('YYYY-MM-DD'));
  await choose(page, 'Leave Type', 'Paid Leave');
  await page.getByRole('textbox', { name: 'Leave Reason' }).fill('Migraine');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('Leave applied successfully.')).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(alerts).toHaveCount(others);
  await expect(page.getByText(missed)).toBeHidden();
});
