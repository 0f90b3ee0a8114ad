import dayjs from 'dayjs';

import { people } from '../firm/people';
import { choose, expect, openWork, read, test } from './fixtures';

test.use({ allowedErrors: [/^Failed to load resource/] });

test('who asks for a session outside of the office can check in once it is approved', async ({
  page,
  signIn,
  firm,
}) => {
  const fillIn = async (from: dayjs.Dayjs, to: dayjs.Dayjs, session: string) => {
    await page.getByLabel('Start Date').fill(from.format('YYYY-MM-DD'));
    await page.getByLabel('End Date').fill(to.format('YYYY-MM-DD'));
    await choose(page, 'Select Session', session);
  };
  const [today, tomorrow, nextWeek] = [0, 1, 7].map((after) => dayjs().add(after, 'day'));

  await signIn(people.kwame);
  await page.getByRole('button', { name: 'Location tracking is off' }).click();
  await fillIn(nextWeek, nextWeek.add(4, 'day'), 'Morning visits');
  await page.getByRole('button', { name: 'Add Request' }).click();
  await fillIn(today, today, 'Afternoon visits');
  await page.getByRole('button', { name: 'Add Request' }).click();
  await page.getByRole('listitem').filter({ hasText: 'Afternoon' }).getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('listitem')).toHaveCount(1);

  await page.getByLabel('Start Date').fill(today.format('YYYY-MM-DD'));
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Please select End Date')).toBeVisible();
  await fillIn(today, today, 'On call, all day');
  firm.setFaults({ next: { path: 'insertGeoAttendance', late: 1000, answer: 'lost' } });
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByRole('button', { name: 'Delete' }).first()).toBeDisabled();
  await read(page, 'Something went wrong.');

  // Nobody hears that both have arrived: another day in the place of one of them is a third request.
  await page.getByRole('listitem').filter({ hasText: 'On call' }).getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await fillIn(tomorrow, tomorrow, 'On call, all day');
  await page.getByRole('button', { name: 'Submit' }).click();
  const [old, next] = [today, tomorrow].map((day) => day.format('D MMMM'));
  await page.getByText(`Your request of ${old} has arrived. Do you want to apply for ${next} as well?`).waitFor();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Request submitted successfully')).toBeVisible();
  expect(
    firm
      .asked('insertGeoAttendance')
      .map(({ body }) => body.map((one: any) => `${one.SessionMappingId} ${one.Startdate}`)),
  ).toEqual([
    [`1 ${nextWeek.format('YYYY-MM-DD')}`, `4 ${today.format('YYYY-MM-DD')}`],
    [`4 ${tomorrow.format('YYYY-MM-DD')}`],
  ]);

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'Geo Attendance For Review 5');
  await manager.getByRole('button', { name: 'Kwame' }).nth(1).click();
  await expect(manager.getByText('On call, all day')).toBeVisible();
  await expect(manager.getByText(today.format('DD-MM-YYYY'))).toHaveCount(2);
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('Request processed successfully')).toBeVisible();
  await expect(manager.getByRole('button', { name: 'Kwame' })).toHaveCount(2);

  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Check-In' }).click();
  await expect(page.getByRole('button', { name: 'Check-Out' })).toBeVisible();
});

test('a reviewer keeps the comment and the list while the firm fails', async ({ page, signIn, firm }) => {
  const fail = (path: string, Message: string) => firm.setFaults({ next: { path, answer: 500, body: { Message } } });
  const comment = page.getByRole('textbox', { name: 'Comments' });
  await signIn(people.tobias);
  await page.evaluate(() => openRoute!('GEO_ATTENDANCE_NOTIFICATION'));
  await page.getByRole('button', { name: 'Ilse' }).click();
  await comment.fill('Mind the ferry times.');
  fail('approveRejectGeoAttendanceRequest', 'The decision was not saved.');
  await page.getByRole('button', { name: 'APPROVE' }).click();
  await expect(page.getByText('The decision was not saved.')).toBeVisible();
  await expect(comment).toHaveValue('Mind the ferry times.');

  fail('getGeoAttendanceRequestList', 'The list cannot be read.');
  await page.getByRole('button', { name: 'APPROVE' }).click();
  await expect(page.getByText('Request processed successfully')).toBeVisible();

  await page.getByRole('button', { name: 'Ilse' }).click();
  await comment.fill('Mind the ferry times.');
  await page.getByRole('button', { name: 'APPROVE' }).click();
  await expect(page.getByText('This request has already been decided.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ilse' })).toBeHidden();
  await page.getByRole('button', { name: 'Maximiliane' }).click();
  await expect(comment).toHaveValue('');
});
