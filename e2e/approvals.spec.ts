import type { Page } from '@playwright/test';

import { leaves } from '../firm/leave';
import { people } from '../firm/people';
import { expect, test } from './fixtures';

const request = (page: Page, name: string) => page.getByRole('button', { name });
const decisions = (received: { path: string; body: any }[]) =>
  received.filter(({ path }) => path.endsWith('dashboard/ApproveRejectLeave')).map(({ body }) => body);

test.beforeEach(async ({ page, signIn }) => {
  await signIn(people.tobias);
  await page.evaluate(() => openRoute!('NOTIFICATIONS'));
  await page.getByRole('button', { name: 'Leave & Attendance' }).click();
});

test('an approver reads the document of a leave request and rejects it with a comment', async ({ page, firm }) => {
  await page.getByRole('button', { name: 'Leave Applications 6' }).click();
  await request(page, 'Maximiliane').click();

  const opened = Promise.race([page.waitForEvent('popup'), page.waitForEvent('download')]);
  await page.getByRole('button', { name: 'Open attachment' }).click();
  await opened;

  await page.getByRole('button', { name: 'REJECT' }).click();
  await expect(page.getByText('Please enter comment!')).toBeVisible();
  expect(decisions(firm.received)).toEqual([]);

  await page.getByRole('textbox', { name: 'Comments' }).fill('Nobody else is there that week.');
  await page.getByRole('button', { name: 'REJECT' }).click();
  await expect(page.getByText('Request rejected successfully.')).toBeVisible();
  await expect(request(page, 'Maximiliane')).toBeHidden();
  expect(decisions(firm.received)).toMatchObject([
    { RequestType: 'LeaveRequest', RejectionApprovalComments: 'Nobody else is there that week.', IsApprove: false },
  ]);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Leave Applications 5' })).toBeVisible();
});

test.describe(() => {
  test.use({ allowedErrors: [/status of 409/] });

  test('an approver approves three requests at once and learns that one was refused', async ({ page, firm }) => {
    await page.getByRole('button', { name: 'Leave Applications' }).click();
    await request(page, 'Kwame').click({ delay: 600 });
    await page.getByRole('checkbox', { name: 'Ilse' }).click();
    await page.getByRole('checkbox', { name: 'Amal' }).click();

    const withdrawn = leaves(firm.state.firms[0]).find((leave) => leave.EmployeeId === people.kwame.id)!;
    withdrawn.LeaveStatus = 'Pullback';
    await page.getByRole('button', { name: 'APPROVE' }).click();

    await expect(page.getByText('1 of 3 requests could not be approved. This request was withdrawn.')).toBeVisible();
    await expect(request(page, 'Mateusz')).toBeVisible();
    for (const name of ['Kwame', 'Ilse', 'Amal']) await expect(page.getByText(name)).toBeHidden();
    expect(decisions(firm.received)).toMatchObject(Array(3).fill({ IsApprove: true, RejectionApprovalComments: '' }));
  });
});
