import type { Page } from '@playwright/test';

import { pdf } from '../firm/documents';
import { people } from '../firm/people';
import { requisitions } from '../firm/recruitment/requisitions';
import { button, expect, test, write } from './fixtures';

test.use({ allowedErrors: [/status of (401|503)|net::ERR/] });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function fillIn(page: Page, [first, last]: string[], email: string) {
  await write(field(page, 'First Name'), first);
  await field(page, 'Last Name').fill(last);
  await field(page, 'Email').fill(email);
  await field(page, 'Mobile Number').fill('07700900452');
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Support Document').click();
  const buffer = pdf(`The life of ${first}`);
  await (await choosing).setFiles({ name: 'CV.pdf', mimeType: 'application/pdf', buffer });
  await expect(button(page, 'CV.pdf')).toBeVisible();
}

async function openPosition(page: Page) {
  await page.evaluate(() => openRoute!('CANDIDATE_REFERRAL'));
  await page.getByRole('button', { name: /^Contract Specialist/ }).click();
  await button(page, 'Refer a Friend').last().click();
}

test('two colleagues refer their friends, and the recruiter gets both resumes', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  await page.evaluate(() => openRoute!('RECRUITMENT_DASHBOARD'));
  await button(page, 'Candidate Referral').click();
  await page.getByRole('button', { name: /^Contract Specialist/ }).click();
  await expect(page.getByText('You negotiate with about forty carriers around the North Sea.')).toBeVisible();
  firm.setFaults({ next: { path: 'getCandidateSources', answer: 503, times: 4 } });
  await button(page, 'Refer a Friend').first().click();

  // The resume does not arrive at the recruiters' at first, and neither does the friend.
  firm.setFaults({ next: { path: 'uploadFileMobile', answer: 503, times: 2 } });
  firm.setFaults({ next: { path: 'SaveCandidateDetails', answer: 503 } });
  await fillIn(page, ['Rosamund', 'Tillotson'], 'rosamund@postbox.com');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Failed to Submit Details')).toBeVisible();
  await button(page, 'SUBMIT').click();
  await expect(field(page, 'Email')).toBeDisabled();
  await field(page, 'Last Name').fill('Tillotson-Reed');
  await button(page, 'SUBMIT').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Candidate Referral Submitted successfully.')).toBeVisible();
  await expect(page.getByText('Rosamund Tillotson')).toHaveCount(1);
  await expect(field(page, 'Email')).toHaveValue('');

  await fillIn(page, ['Rosamund', 'Tillotson'], 'ROSAMUND@postbox.com');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Candidate is already submitted')).toBeVisible();

  const other = await signIn(people.ilse);
  await openPosition(other);
  firm.setFaults({ next: { path: 'insertRRSJobReferral', answer: 'lost' } });
  await fillIn(other, ['Ines', 'Calloway'], 'ines@postbox.com');
  await button(other, 'SUBMIT').click();
  await expect(other.getByText('Failed to Submit Details')).toBeVisible();
  // The referral is stored, which nobody knows once the session is over.
  for (const { values } of requisitions(firm.state.firms[0])) values.jobDescription += ' Apply soon.';
  firm.setFaults({ sessions: 'expired' });
  await button(other, 'SUBMIT').click();
  await field(other, 'Password').fill(people.ilse.password);
  await button(other, 'Sign in').click();
  await expect(other.getByText('Welcome,')).toBeVisible();
  await openPosition(other);
  await expect(other.getByText('Ines Calloway')).toBeVisible();
  firm.setFaults({ next: { path: 'SaveCandidateDetails', answer: 'none' } });
  await button(other, 'SUBMIT').click();
  await expect(other.getByText('No answer has come, but your friend may be a candidate now.')).toBeVisible();
  // Only this device knows that: entered again, the friend is not referred twice, but stored as corrected.
  await other.reload();
  await other.getByRole('tab', { name: 'Home' }).waitFor();
  await other.evaluate(() => openRoute!('REFERRAL_FORM', {}));
  await fillIn(other, ['Inessa', 'Calloway'], 'ines@postbox.com');
  firm.setFaults({ next: { path: 'getJobReferral', answer: 200, body: [] } }); // it may be late there
  for (const answer of ['No', 'Yes']) {
    await button(other, 'SUBMIT').click();
    await other.getByRole('alertdialog').getByRole('button', { name: answer }).click();
  }
  await expect(other.getByText('Candidate Referral Submitted successfully.')).toBeVisible();
  await expect(other.getByText('Ines Calloway')).toHaveCount(1);

  const recruiter = await signIn(people.saskia);
  await recruiter.evaluate(() => openRoute!('RECRUITMENT_DASHBOARD'));
  await button(recruiter, 'Ready For Process, 2').click();
  for (const [friend, name] of [
    ['Rosamund', 'Tillotson-Reed'],
    ['Inessa', 'Calloway'],
  ]) {
    await recruiter.getByRole('button', { name: new RegExp(`^${friend} ${name}`) }).click();
    await button(recruiter, 'Attachments').click();
    const answer = recruiter.waitForResponse(/exportFile/);
    await button(recruiter, 'Resume').click();
    expect((await (await answer).body()).toString('latin1')).toContain(`The life of ${friend}`);
    await button(recruiter, 'Back').click();
  }
});
