import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';

import { homeWorking } from '../firm/attendanceRequests';
import { earnedDays } from '../firm/leave';
import { people } from '../firm/people';
import { button, choose, expect, openWork, read, setVisible, test } from './fixtures';
import { voiceOf } from './voice';

async function fillIn(form: Locator | Page, fields: Record<string, string>) {
  for (const [name, value] of Object.entries(fields)) await form.getByLabel(name).fill(value);
}

test('a night shift is corrected by times and approved together with two others', async ({ page, signIn, firm }) => {
  const yesterday = dayjs().subtract(1, 'day');
  const evening = dayjs().subtract(2, 'day');
  await signIn(people.noor);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  firm.setFaults({ next: { path: 'AttendanceCategories', answer: 'nonsense' } });
  await page.getByRole('tab', { name: 'AR', exact: true }).click();
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await button(page, 'Regularization Category').click(); // asks for them again
  await page.getByRole('radio', { name: 'Night Shift (Time Based)' }).click();
  const form = page.getByRole('tabpanel', { name: 'AR' });
  await fillIn(form, {
    'Attendance date': yesterday.format('YYYY-MM-DD'),
    'From date': evening.format('YYYY-MM-DD'),
    'From time': '23:00',
    'To time': '07:00',
    'AR Reason': 'The reader at the quay gate was down',
  });
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('Attendance regularization applied successfully.')).toBeVisible();
  await expect(form.getByLabel('AR Reason')).toHaveValue('');
  expect(firm.asked('ARRequest/AR')[0].body).toMatchObject({
    FromDate: evening.format('MM/DD/YYYY 00:00:00'),
    ToDate: yesterday.format('MM/DD/YYYY 00:00:00'),
    StartTime: '23:00',
    EndTime: '07:00',
    TotalHours: '8 Hrs and 0 Mins',
  });

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'Attendance Regularization Requests 3');
  await manager.getByRole('button', { name: 'Night Shift' }).click({ delay: 600 });
  await manager.getByRole('button', { name: 'On Duty' }).click();
  await manager.getByRole('button', { name: 'Missed Punch' }).click();
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('No records to display')).toBeVisible();

  await page.getByRole('button', { name: 'History' }).click();
  await expect(page.getByRole('button', { name: 'Night Shift' })).toContainText('Status: Approved');
});

test('a form that stays open overnight takes the new day', async ({ page, signIn, firm }) => {
  await page.clock.install();
  await signIn(people.noor);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await choose(page, 'Leave Type', 'Earned Leave (Bal: 12.5)');
  await page.getByRole('tab', { name: 'AR', exact: true }).click();
  const lastDay = page.getByRole('tabpanel', { name: 'AR' }).getByLabel('To date');
  await expect(lastDay).toHaveAttribute('max', dayjs().format('YYYY-MM-DD'));

  const tomorrow = dayjs().add(1, 'day');
  earnedDays(firm.state.firms[0]).push({ EmployeeId: people.noor.id, LeaveCode: 'EL', NoofDays: 2 });
  await setVisible(page, false);
  await page.clock.setSystemTime(tomorrow.toDate());
  await setVisible(page, true);
  await expect(lastDay).toHaveAttribute('max', tomorrow.format('YYYY-MM-DD'));
  const leave = page.getByRole('tabpanel', { name: 'Leave', includeHidden: true });
  await expect(leave).toContainText('Earned Leave (Bal: 14.5)');
});

test.describe(() => {
  test.use({ allowedErrors: [/status of 409/] });

  test('working from home is applied for by voice; what is refused stays in the form', async ({ page, signIn }) => {
    const say = await voiceOf(page);
    await signIn(people.noor);
    await say('Apply work from home for 2 days because of the storm');
    const reason = page.getByRole('textbox', { name: 'WFH Reason' });
    await expect(reason).toHaveValue('because of the storm');
    const [today, tomorrow] = [0, 1].map((days) => dayjs().add(days, 'day').format('YYYY-MM-DD'));
    await expect(page.getByLabel('From date')).toHaveValue(today);
    await expect(page.getByLabel('To date')).toHaveValue(tomorrow);
    await say('Select duration second half');
    await expect(page.getByRole('button', { name: 'Attendance Duration, Second Half' })).toBeVisible();
    await say('Enter reason the storm that is coming');
    await expect(reason).toHaveValue('the storm that is coming');
    await page.getByRole('button', { name: 'Apply' }).click();
    await expect(page.getByText('Work from home applied successfully.')).toBeVisible();
    await expect(reason).toHaveValue('');

    await say('Apply work from home for 2 days');
    await say('Select duration full day');
    await expect(page.getByRole('button', { name: 'Attendance Duration, Full Day' })).toBeVisible();
    await say('Enter reason the storm goes on');
    await expect(reason).toHaveValue('the storm goes on');
    await page.getByRole('button', { name: 'Apply' }).click();
    await expect(page.getByText(`There is a request for ${dayjs().format('DD-MMM-YYYY')} already.`)).toBeVisible();
    await expect(reason).toHaveValue('the storm goes on');
  });
});

test.describe(() => {
  test.use({ allowedErrors: [/status of 403/] });

  test('a manager applies for somebody in the team, which a colleague cannot', async ({ signIn }) => {
    const day = dayjs().add(30, 'day').format('DD-MMM-YYYY');
    const inputData = {
      fromDate: day,
      toDate: day,
      userId: people.noor.id,
      leaveDuration: { id: 1, value: 'FL' },
      leaveReason: 'Her train does not run.',
    };
    for (const [person, answer] of [
      [people.kwame, 'You can only apply for yourself and your team.'],
      [people.tobias, 'Work from home applied successfully.'],
    ] as const) {
      const page = await signIn(person);
      await page.evaluate((given) => openRoute!('APPLY_WFH', given), { inputData, showHeader: true });
      await page.getByRole('button', { name: 'Apply' }).click();
      await expect(page.getByText(answer)).toBeVisible();
    }
  });
});

test.describe(() => {
  test.use({ allowedErrors: [/Failed to load resource/] });

  test('the second half of a day is asked for once, whatever becomes of its answer', async ({ page, signIn, firm }) => {
    await signIn(people.noor);
    await page.evaluate(() => openRoute!('APPLY_WFH'));
    const apply = async (day: string, half: string) => {
      await fillIn(page, { 'From date': day, 'To date': day, 'WFH Reason': 'The plumber comes' });
      await choose(page, 'Attendance Duration', half);
      await button(page, 'Apply').click();
    };
    const days = [20, 21, 22, 23].map((after) => dayjs().add(after, 'day').format('YYYY-MM-DD'));
    for (const [i, answer] of (['none', 'lost'] as const).entries()) {
      await apply(days[i], 'First Half');
      await read(page, 'Work from home applied successfully.');
      firm.setFaults({ next: { path: 'WFHRequest/WFH', answer } });
      await apply(days[i], 'Second Half');
      await read(page, 'Something went wrong.');
      await button(page, 'Apply').click();
      await read(page, /applied successfully|has been applied for already/);
    }

    // Another day is another request, and nobody knows yet that the first one has arrived.
    firm.setFaults({ next: { path: 'WFHRequest/WFH', answer: 'lost' } });
    await apply(days[2], 'First Half');
    await read(page, 'Something went wrong.');
    await apply(days[3], 'First Half');
    const question = page.getByRole('alertdialog', { name: 'Confirm?' });
    const [old, next] = days.slice(2).map((day) => dayjs(day).format('D MMMM'));
    await expect(question).toContainText(
      `Your request of ${old} has arrived. Do you want to apply for ${next} as well?`,
    );
    await question.getByRole('button', { name: 'No' }).click();
    await expect(page.getByLabel('WFH Reason')).toHaveValue('The plumber comes');

    const stored = homeWorking(firm.state.firms[0]).filter(({ Reason }) => Reason === 'The plumber comes');
    expect(stored.map(({ FromDate, AttendanceDuration }) => `${FromDate.slice(0, 10)} ${AttendanceDuration}`)).toEqual([
      `${days[2]} First Half`,
      ...[days[1], days[0]].flatMap((day) => [`${day} Second Half`, `${day} First Half`]),
    ]);
  });
});
