import dayjs from 'dayjs';

import { people } from '../firm/people';
import { choose, expect, openWork, test } from './fixtures';

test('an optional holiday is taken, pulled back, and free again', async ({ page, signIn, firm }) => {
  const nextYear = dayjs().year() + 1;
  const years = /GetOptionalHolidaysYear/;
  await page.route(years, (route) => route.fulfill({ json: [{ HolidayYear: nextYear - 1 }] }));
  await signIn(people.noor);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.getByRole('tab', { name: 'OP Holiday' }).click();
  await expect(page.getByText(`-Feb-${nextYear - 1}`)).toBeVisible();
  await page.unroute(years); // another year has come while the tab was open
  await page.getByRole('tab', { name: 'WFH' }).click();
  await page.getByRole('tab', { name: 'OP Holiday' }).click();
  await choose(page, 'Select Year', String(nextYear));
  await expect(page.getByText(`-Feb-${nextYear}`)).toBeVisible();
  firm.setFaults({ next: { path: 'GetOptionalHolidayList', late: 1500 } });
  await page.getByRole('button', { name: 'APPLY' }).first().click();
  await expect(page.getByText('Optional holiday applied successfully.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'APPLY' }).first()).toBeDisabled();
  await expect(page.getByText('Applied', { exact: true })).toBeVisible();
  expect(firm.asked('OptionalHoliday/Apply')[0].body).toMatchObject({
    Holidaydate: expect.stringMatching(/^\d{4}-02-\d\dT00:00:00$/),
    NoOfDaysAllowed: 2,
    AppliedBy: people.noor.id,
  });

  await page.getByRole('button', { name: 'History' }).click();
  await page.getByRole('button', { name: `-Feb-${nextYear}` }).click();
  await page.getByRole('textbox', { name: 'Comments' }).fill('I shall be away anyway.');
  await page.getByRole('button', { name: 'Pullback' }).click();
  await expect(page.getByText('Pullback request submitted successfully.')).toBeVisible();
  expect(firm.asked('ApplyOptionalHolidayPullbackRequest')[0].body).toMatchObject({
    Holidaydate: expect.stringMatching(/^02\/\d\d\/\d{4}$/),
    PullbackReason: 'I shall be away anyway.',
    HolidayPullbackBy: people.noor.id,
  });

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'Optional Holiday Pullback Applications 2');
  await manager.getByRole('button', { name: 'Noor' }).click();
  await expect(manager.getByText('I shall be away anyway.')).toBeVisible();
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Request approved successfully.')).toBeVisible();
  await expect(manager.getByRole('button', { name: 'Noor' })).toBeHidden();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('Applied', { exact: true })).toBeHidden();
});
