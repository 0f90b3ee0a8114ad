import { workday } from '../firm/kit';
import { people } from '../firm/people';
import { choose, expect, openWork, test } from './fixtures';

test('a day without attendance is applied for from its alert, which is gone then', async ({ page, signIn }) => {
  const missed = workday(-3);
  const alert = page.getByRole('button', { name: missed.format('DD-MMM-YYYY') });

  await signIn(people.noor);
  await openWork(page, 'Leave & Attendance', 'Attendance Notifications');
  await alert.click();
  await page.getByRole('button', { name: 'Apply for Leave/AR/WFH' }).click();

  await expect(page.getByLabel('From date')).toHaveValue(missed.format('YYYY-MM-DD'));
  await expect(page.getByLabel('To date')).toHaveValue(missed.format('YYYY-MM-DD'));
  await choose(page, 'Leave Type', 'Paid Leave');
  await page.getByRole('textbox', { name: 'Leave Reason' }).fill('Migraine');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('Leave applied successfully.')).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: workday(-6).format('DD-MMM-YYYY') })).toBeVisible();
  await expect(alert).toBeHidden();
});
