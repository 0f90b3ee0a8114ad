import type { Locator, Page } from '@playwright/test';

import { leaves } from '../firm/leave';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, expect, openWork, test, unfold } from './fixtures';

const request = (page: Page, name: string) => page.getByRole('button', { name });
/** Rests a finger on a row until it is picked. */
async function hold(row: Locator) {
  await row.click({ trial: true });
  const { x, y } = (await row.boundingBox())!;
  const finger = await row.page().context().newCDPSession(row.page());
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 60, y: y + 20 }] });
  await expect(row).toHaveAttribute('aria-pressed', 'true');
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
const decisions = (firm: PracticeFirm) => firm.asked('dashboard/ApproveRejectLeave').map(({ body }) => body);

test('an approver reads the document of a leave request and rejects it with a comment', async ({
  page,
  firm,
  signIn,
}) => {
  await signIn(people.tobias);
  await openWork(page, 'Leave & Attendance', 'Leave Applications 6');
  await request(page, 'Maximiliane').click();

  const opened = Promise.race([page.waitForEvent('popup'), page.waitForEvent('download')]);
  await page.getByRole('button', { name: 'Open attachment' }).click();
  await opened;

  await page.getByRole('button', { name: 'REJECT' }).click();
  await expect(page.getByText('Please enter comment!')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Comments' })).toBeFocused(); // the message lies over it
  expect(decisions(firm)).toEqual([]);

  await page.getByRole('textbox', { name: 'Comments' }).fill('Nobody else is there that week.');
  await page.getByRole('button', { name: 'REJECT' }).click();
  await expect(page.getByText('Request rejected successfully.')).toBeVisible();
  await expect(request(page, 'Maximiliane')).toBeHidden();
  expect(decisions(firm)).toMatchObject([
    { RequestType: 'LeaveRequest', RejectionApprovalComments: 'Nobody else is there that week.', IsApprove: false },
  ]);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Leave Applications 5' })).toBeVisible();
});

test("a tab's waiting work is counted anew after a decision, and home still shows all", async ({ page, signIn }) => {
  await signIn(people.tobias);
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.getByRole('button', { name: /^Notifications, \d/ }).click();
  await page.getByRole('button', { name: 'Leave & Attendance' }).click();
  await page.getByRole('button', { name: 'Leave Applications 6' }).click();
  await request(page, 'Kwame').click();
  await page.getByRole('button', { name: 'APPROVE' }).click();
  await expect(request(page, 'Kwame')).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Leave Applications 5' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Geo Attendance For Review' })).toBeHidden();
  await openWork(page, 'Leave & Attendance', 'Geo Attendance For Review');
});

test('the comment on leaves goes along to the next one, but not after a new start', async ({ page, signIn }) => {
  const comment = page.getByRole('textbox', { name: 'Comments' });
  await signIn(people.tobias);
  await openWork(page, 'Leave & Attendance', 'Leave Applications');
  await request(page, 'Kwame').click();
  await comment.fill('Too many are away.');
  await request(page, 'Ilse').click();
  await expect(comment).toHaveValue('Too many are away.');
  for (const [name, text] of [
    ['Ilse', 'Too many are away.'],
    ['Kwame', ''],
  ]) {
    page.once('dialog', (dialog) => dialog.accept()); // phones don't ask
    await page.reload();
    await page.getByText('Welcome,').waitFor();
    await openWork(page, 'Leave & Attendance', 'Leave Applications');
    await request(page, name).click();
    await expect(comment).toHaveValue(text);
  }
});

test.describe('when a decision gets no answer', () => {
  test.use({ allowedErrors: [/status of 401|ERR_(EMPTY_RESPONSE|INTERNET_DISCONNECTED)/] });

  test('the comment is there again when its request is opened, and gone with another', async ({
    page,
    firm,
    signIn,
  }) => {
    const comment = page.getByRole('textbox', { name: 'Comments' });
    await signIn(people.tobias);
    await openWork(page, 'Leave & Attendance', 'Attendance Regularization Requests');
    await request(page, 'Kwame').click();
    await comment.fill('The gate was broken that day.');
    firm.setFaults({ sessions: 'expired' });
    await page.getByRole('button', { name: 'REJECT' }).click();
    await page.getByRole('button', { name: 'Sign in', exact: true }).click();
    await page.getByRole('tab', { name: 'Home' }).waitFor();
    await openWork(page, 'Leave & Attendance', 'Attendance Regularization Requests');
    await unfold(request(page, 'Kwame'));
    await expect(comment).toHaveValue('The gate was broken that day.');
    await unfold(request(page, 'Noor'));
    await expect(comment).toHaveValue('');
    await unfold(request(page, 'Kwame'));
    await expect(comment).toHaveValue('');

    for (const answer of ['none', 'lost'] as const) {
      await comment.fill('It was not.');
      firm.setFaults({ next: { path: 'ApproveRejectLeave', answer } });
      await page.getByRole('button', { name: 'REJECT' }).click();
      const told =
        answer === 'none' ? 'Something went wrong. Please try again.' : 'No answer has come, but it is done.';
      await expect(page.getByText(told)).toBeVisible();
      if (answer === 'none') await expect(comment).toHaveValue('It was not.');
    }
    await expect(request(page, 'Kwame')).toBeHidden();
    await unfold(request(page, 'Noor'));
    await expect(comment).toHaveValue('');
  });

  test('the comment for another request stays when the list comes at last', async ({ page, firm, signIn }) => {
    const comment = page.getByRole('textbox', { name: 'Comments' });
    await signIn(people.tobias);
    await openWork(page, 'Leave & Attendance', 'Leave Applications');
    await request(page, 'Kwame').click();
    await comment.fill('Too many are away.');
    firm.setFaults({ next: { path: 'ApproveRejectLeave', answer: 'lost' } });
    firm.setFaults({ next: { path: 'dashboard/LeaveApplications', answer: 'none', times: 2 } });
    await button(page, 'REJECT').click();
    await expect(page.getByText('No answer has come, but it may be stored.')).toBeVisible();
    await request(page, 'Ilse').click();
    await comment.fill('Have a good time!');
    await page.context().setOffline(true);
    await page.context().setOffline(false);
    await expect(request(page, 'Kwame')).toBeHidden();
    await expect(comment).toHaveValue('Have a good time!');
  });
});

test.describe(() => {
  test.use({ allowedErrors: [/status of 409/] });

  test('an approver approves three requests at once and learns that one was refused', async ({
    page,
    firm,
    signIn,
  }) => {
    await signIn(people.tobias);
    await openWork(page, 'Leave & Attendance', 'Leave Applications');
    await hold(request(page, 'Amal'));
    await request(page, 'Amal').tap(); // lets it go
    await expect(button(page, 'APPROVE')).toBeHidden();
    await hold(request(page, 'Kwame'));
    await request(page, 'Ilse').tap();
    await request(page, 'Amal').tap();

    const withdrawn = leaves(firm.state.firms[0]).find((leave) => leave.EmployeeId === people.kwame.id)!;
    withdrawn.status = 'Pullback';
    await page.getByRole('button', { name: 'APPROVE' }).click();

    await expect(page.getByText('1 of 3 requests could not be approved. This request was withdrawn.')).toBeVisible();
    await expect(request(page, 'Mateusz')).toBeVisible();
    for (const name of ['Kwame', 'Ilse', 'Amal']) await expect(page.getByText(name)).toBeHidden();
    expect(decisions(firm)).toMatchObject(Array(3).fill({ IsApprove: true, RejectionApprovalComments: '' }));
  });
});

test('a leave is pulled back with a comment, which the approver sees', async ({ page, firm, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('LEAVE_STATUS'));
  await page.getByRole('textbox', { name: 'Search by name, status' }).fill('pending');
  await page.getByRole('button', { name: 'Status: Pending' }).click();
  await page.getByRole('button', { name: 'Pullback' }).click({ delay: 60 }); // while the details still unfold
  await expect(page.getByText('Please enter comment!')).toBeVisible();
  await page.getByRole('textbox', { name: 'Comments' }).fill('The wedding is put off.');
  await page.getByRole('button', { name: 'Pullback' }).click();
  await expect(page.getByRole('button', { name: 'Status: Pending Pullback' })).toBeVisible();
  expect(firm.asked('ApplyLeavePullbackRequest')[0].body).toMatchObject({
    FromDate: expect.stringMatching(/^\d\d\/\d\d\/\d{4}$/),
    PullbackReason: 'The wedding is put off.',
    leavePullbackBy: people.noor.id,
  });

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'Leave Pullback Applications 1');
  await manager.getByRole('button', { name: 'Noor' }).click();
  await expect(manager.getByText('The wedding is put off.')).toBeVisible();
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('No records to display')).toBeVisible();

  await page.getByRole('button', { name: 'Reset' }).click();
  await expect(page.getByRole('button', { name: 'Status: Pullback' })).toBeVisible();
});

test('an approved day at home is taken back once the approver agrees', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('WFH_STATUS'));
  await page.getByRole('button', { name: 'Status: Approved' }).click();
  await page.getByRole('textbox', { name: 'Comments' }).fill('The windows came later.');
  await page.getByRole('button', { name: 'Pullback' }).click();
  await expect(page.getByRole('button', { name: 'Status: Pending Pullback' })).toBeVisible();

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Leave & Attendance', 'WFH Pullback Applications 1');
  await manager.getByRole('button', { name: 'Noor' }).click();
  for (const value of ['1 - Full Day', 'Noor Aldermann', 'The windows came later.']) {
    await expect(manager.getByText(value).last()).toBeVisible();
  }
  await manager.getByRole('button', { name: 'APPROVE' }).click();
  await expect(manager.getByText('No records to display')).toBeVisible();

  await page.getByRole('button', { name: 'Reset' }).click();
  await expect(page.getByRole('button', { name: 'Status: Pullback' })).toBeVisible();
});
