import type { Page } from '@playwright/test';

import { seal } from '../firm/amounts';
import { people } from '../firm/people';
import { applications } from '../firm/recruitment/candidates';
import { payOf } from '../firm/recruitment/hrInterviews';
import { servicePath } from '../firm/services';
import { button, expect, openWork, test, unfold } from './fixtures';

test.use({ allowedErrors: [/status of (401|403|409|503)|net::ERR/] });

const openOffer = async (page: Page, name: string, position = '') => {
  await page.getByRole('button', { name: new RegExp(`${name}.*${position}`) }).click();
  await button(page, 'Approve / Reject').click();
};
const remark = (page: Page) => page.getByRole('textbox', { name: /Remarks|Comment/ });
const told = async (page: Page, text: string) => {
  await expect(page.getByText(text, { exact: true })).toBeVisible();
  await expect(page.getByText(text, { exact: true })).toHaveCount(0);
};

test('three people approve an offer in turn, each at the pay that they see', async ({ signIn, firm }) => {
  const tobias = await signIn(people.tobias);
  await openWork(tobias, 'Recruitment', 'Hiring Approvals 3');
  firm.setFaults({ next: { path: 'recruitment/decrypt', answer: 503 } });
  await openOffer(tobias, 'Leila', 'Contract Law');
  await button(tobias, 'Try again').click();
  await expect(tobias.getByText('EUR 50,000')).toBeVisible();
  await expect(tobias.getByText('EUR 57,000')).toHaveCount(2);

  const document = tobias.waitForResponse(/exportFile/);
  await button(tobias, 'Offer_Leila_Farrokhzad.pdf').click();
  expect((await (await document).body()).toString('latin1')).toContain('Purchasing_Contract Law');
  await remark(tobias).fill('Agreed.');
  // It is there again after the end of a session, although the position is called otherwise by then.
  applications(firm.state.firms[0]).find(({ id }) => id === 708)!.requisition.values.designationid = '';
  firm.setFaults({ sessions: 'expired' });
  await button(tobias, 'Approve').click();
  await tobias.getByRole('textbox', { name: 'Password', exact: true }).fill(people.tobias.password);
  await button(tobias, 'Sign in').click();
  await expect(tobias.getByText('Welcome,')).toBeVisible();
  await openWork(tobias, 'Recruitment', 'Hiring Approvals 3');
  await openOffer(tobias, 'Leila', 'Contract Law');
  await expect(remark(tobias)).toHaveValue('Agreed.');
  await button(tobias, 'Approve').click();
  await told(tobias, 'Candidate Approved Successfully.');
  await expect(tobias.getByText('Hiring Approval Request')).toBeVisible();
  await expect(tobias.getByRole('button', { name: /Leila/ })).toHaveCount(1); // her other offer still waits

  const runa = await signIn(people.runa);
  await openWork(runa, 'Recruitment', 'Hiring Approvals 2');
  await openOffer(runa, 'Leila');
  firm.setFaults({ next: { path: 'getWorkFlowDetails', answer: 503 } });
  await button(runa, 'Send Email Reminder').click();
  await told(runa, 'Failed to Send Email Reminder');
  firm.setFaults({ next: { path: 'getWorkFlowDetails', answer: 200, body: [] } }); // not every firm has one for it
  await button(runa, 'Send Email Reminder').click();
  await told(runa, 'Email Reminder Successfully Sent');
  const mails = await (await runa.request.get('/practice/mails')).json();
  expect(mails.map(({ to }: { to: string }) => to)).toEqual([people.priya.userName]);
  await remark(runa).fill('  ');
  await button(runa, 'Submit').click();
  await told(runa, 'Please Provide Approver Comments');
  await remark(runa).fill('Within the budget.');
  await button(runa, 'Submit').click();
  await expect(runa.getByText('Candidate Sent for Offer Approval Request')).toBeVisible();

  const ragnhild = await signIn(people.ragnhild);
  await openWork(ragnhild, 'Recruitment', 'Hiring Approvals 2');
  await expect(ragnhild.getByText('Offer Approval Request')).toBeVisible();
  await openOffer(ragnhild, 'Leila');
  await unfold(button(ragnhild, 'Comments'));
  await expect(ragnhild.getByText('Agreed.')).toBeVisible();
  await expect(ragnhild.getByText('Within the budget.')).toBeVisible();
  await button(ragnhild, 'Approve').click();
  await told(ragnhild, 'Please Provide Approver Comments');
  await remark(ragnhild).fill('Welcome!');

  const { pay } = payOf(
    firm.state.firms[0],
    applications(firm.state.firms[0]).find(({ id }) => id === 708)!,
  )!;
  pay.NegotiatedFixCTC = seal(54000);
  await button(ragnhild, 'Approve').click();
  await expect(ragnhild.getByText('The pay has changed. Nothing was sent.')).toBeVisible();
  await expect(ragnhild.getByText('EUR 59,000')).toBeVisible();
  expect(firm.asked('insertHiringApprovalComment')).toHaveLength(2);
  await button(ragnhild, 'Approve').click();
  await told(ragnhild, 'Candidate Approved Successfully.');

  await openWork(tobias, 'Recruitment', 'Hiring Approvals 2');
  await tobias.evaluate(() =>
    openRoute!('SCROLLABLE_MENU', {
      candidateId: 507,
      data: { showStatus: true, details: { CandidateMappingID: 708 } },
    }),
  );
  await tobias.getByRole('tab', { name: 'Status' }).click();
  await expect(tobias.getByRole('img', { name: 'approved' })).toHaveCount(5);
  await expect(tobias.getByRole('img', { name: 'pending' })).toHaveCount(1); // it is for Priya to initiate the hiring
});

test('a decision is told once, to whoever still asks, and closes no other screen', async ({ signIn, firm }) => {
  const [first, second] = [await signIn(people.tobias), await signIn(people.tobias)];
  for (const window of [first, second]) {
    await openWork(window, 'Recruitment', 'Hiring Approvals');
    await openOffer(window, 'Severin');
    await expect(button(window, 'Approve')).toBeVisible();
  }
  firm.setFaults({ next: { path: 'insertHiringApprovalComment', held: true } });
  await button(first, 'Approve').click();
  await expect.poll(() => firm.asked('insertHiringApprovalComment')).toHaveLength(1);
  await button(first, 'Back').click();
  await openOffer(first, 'Leila', 'Contract Law');
  await expect(button(first, 'Approve')).toBeVisible();
  firm.setFaults({ release: true });
  await told(first, 'Candidate Approved Successfully.');

  await remark(second).fill('Too much');
  await button(second, 'Reject').click();
  await told(second, 'Tobias Lindqvist has already approved this offer.');
  await expect(remark(second)).toHaveValue('Too much');

  firm.setFaults({ next: { path: 'insertHiringRejectionComment', answer: 'lost' } });
  await button(first, 'Reject').click();
  await told(first, 'No answer has come, but it may be stored. Please look in the list first.');
});

test('what an approver writes about an offer arrives once, and asks before it is left', async ({
  page,
  signIn,
  firm,
}) => {
  await signIn(people.tobias);
  const data = { candidateId: 507, candidateMappingID: 708 } as any;
  for (const answer of ['none', 'lost'] as const) {
    await page.evaluate((given) => openRoute!('HIRING_REQUEST_APPROVAL', { data: given }), data);
    await remark(page).fill('Please call her on Monday.');
    await button(page, 'Back').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
    firm.setFaults({ next: { path: 'insertHiringUpdateComment', answer } });
    await button(page, 'Update').click();
    await told(page, 'No answer has come, but it may be stored. Please look in the list first.');
    await button(page, 'Update').click();
    await told(page, 'Candidate Updated Successfully');
  }
  expect(firm.asked('insertHiringUpdateComment')).toHaveLength(3);
});

test('nobody else sees an offer', async ({ page, signIn, firm }) => {
  await signIn(people.ilse);
  const data = { candidateId: 507, candidateMappingID: 708 } as any;
  await page.evaluate((given) => openRoute!('OFFER_APPROVAL_REQUEST', { data: given }), data);
  await expect(page.getByText('Candidate details are not available right now.')).toBeVisible();
  await expect(button(page, 'Approve')).toHaveCount(0);
  await button(page, 'Ok').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // Without the position, nothing tells which of her two offers is meant.
  await page.evaluate((given) => openRoute!('OFFER_APPROVAL_REQUEST', { data: given }), {
    ...data,
    candidateMappingID: 0,
  });
  await expect(page.getByText('This candidate has several offers.')).toBeVisible();

  const [marenholt] = firm.state.firms;
  const { pay } = payOf(
    marenholt,
    applications(marenholt).find(({ id }) => id === 708)!,
  )!;
  const { node } = firm.state.sessions[0];
  const address = `${servicePath(marenholt, 'BaseURL')}recruitment/decrypt/${encodeURIComponent(pay.CurrentFixCTC)}`;
  const answer = await page.request.get(address, { headers: { Authorization: node } });
  expect(answer.status()).toBe(403);
});

test('a manager of two organisations decides on who lends people to projects', async ({ page, signIn }) => {
  await signIn(people.jonas);
  await page.evaluate(() => openRoute!('RAS_DASHBOARD'));
  await button(page, 'Manage Access').click();
  await expect(page.getByRole('button', { name: 'Select Organization, Marenholt', exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Select Organization' }).click();
  for (const name of ['Marenholt Logistics', 'Marenholt']) {
    await page.getByRole('checkbox', { name, exact: true }).click();
  }
  await expect(page.getByText('Status : Pending Approval')).toHaveCount(1);
  await expect(page.getByRole('dialog', { name: 'Loading' })).toHaveCount(0);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: /^Approve/ }).click();
  await told(page, 'Provider approved successfully!!!');
  await expect(page.getByText('Status : Pending Approval')).toHaveCount(0);

  await button(page, 'Back').click();
  await button(page, 'Manage Access').click();
  await expect(page.getByRole('button', { name: 'Select Organization, Marenholt Logistics' })).toBeVisible();
  await page
    .getByRole('button', { name: /^Remove/ })
    .first()
    .click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await told(page, 'Provider deleted successfully!!!');
});
