import dayjs from 'dayjs';

import { people } from '../firm/people';
import { expect, test } from './fixtures';

test('an optional holiday is taken, pulled back, and free again', async ({ page, signIn, firm }) => {
  const nextYear = dayjs().year() + 1;
  const received = (end: string) => firm.received.findLast(({ path }) => path.endsWith(end))?.body;
  const chooseYear = async () => {
    await page.getByRole('button', { name: 'Select Year' }).click();
    await page.getByRole('radio', { name: String(nextYear) }).click();
  };
  await signIn(people.noor);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.getByRole('tab', { name: 'OP Holiday' }).click();
  await chooseYear();
  await expect(page.getByText(`-Feb-${nextYear}`)).toBeVisible();
  await page.getByRole('button', { name: 'APPLY' }).first().click();
  await expect(page.getByText('Optional holiday applied successfully.')).toBeVisible();
  await expect(page.getByText('Applied', { exact: true })).toBeVisible();
  expect(received('OptionalHoliday/Apply')).toMatchObject({
    Holidaydate: expect.stringMatching(/^\d{4}-02-\d\dT00:00:00$/),
    NoOfDaysAllowed: 2,
    AppliedBy: people.noor.id,
  });

  await page.getByRole('button', { name: 'History' }).click();
  await page.getByRole('button', { name: `-Feb-${nextYear}` }).click();
  await page.getByRole('textbox', { name: 'Comments' }).fill('I shall be away anyway.');
  await page.getByRole('button', { name: 'Pullback' }).click();
  await expect(page.getByText('Pullback request submitted successfully.')).toBeVisible();
  expect(received('ApplyOptionalHolidayPullbackRequest')).toMatchObject({
    Holidaydate: expect.stringMatching(/^02\/\d\d\/\d{4}$/),
    PullbackReason: 'I shall be away anyway.',
    HolidayPullbackBy: people.noor.id,
  });

  const manager = await signIn(people.tobias);
  await manager.evaluate(() => openRoute!('NOTIFICATIONS'));
  await manager.getByRole('button', { name: 'Leave & Attendance' }).click();
  await manager.getByRole('button', { name: 'Optional Holiday Pullback Applications 2' }).click();
  await manager.getByRole('button', { name: 'Noor' }).click();
  await expect(manager.getByText('I shall be away anyway.')).toBeVisible();
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Request approved successfully.')).toBeVisible();
  await expect(manager.getByRole('button', { name: 'Noor' })).toBeHidden();

  await page.getByRole('button', { name: 'Back' }).click();
  await chooseYear();
  await expect(page.getByText('Applied', { exact: true })).toBeHidden();
});
