import type { Page } from '@playwright/test';

import { pdf } from '../firm/documents';
import { people } from '../firm/people';
import { button, choose, expect, read, test, unfold } from './fixtures';

test.use({ allowedErrors: [/status of (400|401|403|409|503)|net::ERR/] });

const section = (page: Page, name: string) => unfold(page.getByRole('button', { name, exact: true }));
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });

async function open(page: Page, interview: string) {
  await page.evaluate(() => openRoute!('INTERVIEW_DASHBOARD', {}));
  await page.getByRole('button', { name: interview }).click();
  await button(page, 'Proceed').click();
  await expect(button(page, 'Submit')).toBeVisible();
}

/** What has to be there before the interview can be handed in. */
async function fillIn(page: Page) {
  await section(page, 'Personal Details');
  await field(page, 'Hometown/Native Place').fill('Delft');
  await field(page, 'Current Residence info').fill('Aarhaven');
  await field(page, 'Family Details').fill('Married, two children');
  await field(page, 'Medical History').fill('None');
  await section(page, 'Personal Details');

  await section(page, 'Employment Details');
  await field(page, 'Company Name').fill('Fjordlink Freight');
  await page.getByLabel('From Date').fill('2021-08-01');
  await page.getByLabel('To Date').fill('2026-01-31');
  await field(page, 'Reason for change').fill('Wants to lead a team');
  await section(page, 'Employment Details');

  await section(page, 'CTC & Recommendations');
  await field(page, 'Role/Designation').first().fill('Contract Specialist');
  for (const [i, amount] of ['1500000', '12.5', '', '1600000'].entries()) {
    if (!amount) continue;
    await page.getByRole('button', { name: 'Currency' }).nth(i).click();
    await page.getByRole('radio', { name: 'EUR' }).click();
    await expect(page.getByRole('radio', { name: 'EUR' })).toHaveCount(0);
    await field(page, 'Fixed CTC').nth(i).fill(amount);
  }
  await field(page, 'Add Comments, Current/Last (LPA)').fill('Two payslips seen');
  await section(page, 'CTC & Recommendations');

  await section(page, 'Other details');
  await choose(page, 'Ready for Onsite', 'Short Term');
  await page.getByLabel('Start Time').fill('17:45');
  await page.getByLabel('End Time').fill('02:15');
  await section(page, 'Other details');

  await section(page, 'Other Information');
  await field(page, 'Current Notice Period (In Days)').fill('30');
  await page.getByLabel('Date of Joining').fill('2027-03-01');
  await section(page, 'Other Information');
}

/** What is stored about the interview as a whole, in this order. */
const whole = ['insertCandidateFeedback', 'insertHRCandidateInterview'];

test('HR writes down all that was said, and each thing is stored once', async ({ page, signIn, firm }) => {
  await signIn(people.priya);
  await open(page, 'Leonie Straathof - HR');
  await fillIn(page);
  await section(page, 'Soft Skills');
  await page.getByRole('radiogroup', { name: 'Proficiency' }).getByRole('radio').nth(2).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Please select Soft Skill')).toBeVisible();
  await choose(page, 'Select Skill', 'Negotiation');
  await section(page, 'Soft Skills');
  await section(page, 'Educational Details');
  for (let i = 0; i < 2; i++) await button(page, 'Add Educational Details').click();
  await button(page, 'Delete Educational Details 1').dblclick(); // by somebody in a hurry
  await expect(button(page, 'Delete Educational Details 2')).toBeVisible();
  firm.setFaults({ next: { path: 'recruitment/encrypt', answer: 'nonsense' } });
  await button(page, 'Save').click();
  await expect(page.getByText('The salaries could not be encrypted, so nothing was stored.')).toBeVisible();
  expect(firm.asked('insertCandidateFeedback')).toHaveLength(0);
  firm.setFaults({ next: { path: 'insertCandidateFeedback', answer: 200, body: null } });
  await button(page, 'Save').click();
  await expect(page.getByText('Failed to Submit Feedback')).toBeVisible();
  // A new row that was stored without an answer is known by its id from then on, however long that takes.
  firm.setFaults({ next: { path: 'insertHREmploymentDetails', answer: 'lost' } });
  firm.setFaults({ next: { path: 'getCandidateEmpHistory', answer: 503 } });
  await button(page, 'Save').click();
  await expect(page.getByText('All was sent, but what is stored now could not be read.')).toBeVisible();
  // Comments that have arrived without an answer are not sent again, and hold up no later one.
  firm.setFaults({ next: { path: 'insertHRCTCCommentDetails', answer: 'lost' } });
  for (const comment of ['Two payslips seen', 'Would take less for a team', '']) {
    await section(page, 'CTC & Recommendations');
    await field(page, 'Add Comments, Current/Last (LPA)').fill(comment);
    await section(page, 'CTC & Recommendations');
    await button(page, 'Save').click();
    await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();
    await expect(page.getByText('Interview feedback saved successfully')).toHaveCount(0);
  }

  const [first, ...later] = firm.asked('insertHREmploymentDetails').map(({ body }) => body[0].employerDetailId.value);
  expect(first).toBe(0);
  expect(later).not.toContain(0);

  // Other programs store a day as the moment at which it begins in India.
  await page.route(/getCandidateEmpHistory/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('2021-08-01T00:00:00.000Z', '2021-07-31T18:30:00.000Z');
    await route.fulfill({ response, body });
  });
  await page.evaluate(() => openRoute!('HOME'));
  await open(page, 'Leonie Straathof - HR');
  await section(page, 'CTC & Recommendations');
  await expect(field(page, 'Fixed CTC').first()).toHaveValue('1,500,000');
  await expect(field(page, 'Fixed CTC').nth(1)).toHaveValue('12.5');
  await button(page, 'View Comments').click();
  await expect(page.getByText('Two payslips seen')).toHaveCount(1);
  await expect(page.getByText('Would take less for a team')).toHaveCount(1);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await section(page, 'Other details');
  await expect(page.getByLabel('Start Time')).toHaveValue('17:45');
  await section(page, 'Employment Details');
  await expect(field(page, 'Company Name')).toHaveValue('Fjordlink Freight');
  await expect(page.getByLabel('From Date').first()).toHaveValue('2021-08-01');
});

test('an HR interview is handed in whole, read with its salaries, and decided', async ({ page, signIn, firm }) => {
  await signIn(people.priya);
  await open(page, 'Leonie Straathof - HR');
  await button(page, 'Submit').click();
  await read(page, /is required/);
  expect(await page.getByRole('alert').count()).toBe(0); // one message, whatever else is missing
  await fillIn(page);
  await section(page, 'Personality Traits');
  await page.getByRole('radio', { name: 'With others' }).click();
  await section(page, 'Personality Traits');
  await section(page, 'Panel Interview Feedback');
  await page.getByRole('radio', { name: 'In a month' }).click();
  await section(page, 'Panel Interview Feedback');
  await button(page, 'Submit').click();
  await expect(page.getByText('Rating value is required')).toBeVisible();
  await expect(page.getByRole('radiogroup', { name: 'Overall Ratings' })).toBeInViewport();
  await page.getByRole('radiogroup', { name: 'Overall Ratings' }).getByRole('radio', { name: 'Suitable' }).click();
  await page.getByRole('radio', { name: 'Selected' }).click();

  firm.setFaults({ next: { path: 'insertHREmploymentDetails', answer: 503 } });
  await button(page, 'Submit').click();
  await expect(page.getByText('Not stored yet: Employment Details. Please try again.')).toBeVisible();
  const sent = () => firm.asked('insertCandidateFeedback').map(({ body }) => body.interviewStatus.value);
  expect(sent()).not.toContain('Completed');
  const stored = firm.received.filter(({ path }) => path.includes('recruitment/insert'));
  expect(stored.slice(0, 2).map(({ path }) => path.split('/').at(-1))).toEqual(whole);
  // Once it is closed, only its HR record and its document are still to be written.
  firm.setFaults({ next: { path: 'insertHRCandidateInterview', answer: 503 } });
  firm.setFaults({ next: { path: 'savedeedbacktopdf', answer: 503 } });
  await button(page, 'Submit').click();
  await expect(page.getByText('The feedback is submitted, but its document is not written yet.')).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0); // it would be open again
  await button(page, 'Submit').click();
  await expect(page.getByText('Interview feedback submitted successfully')).toBeVisible();
  const closing = firm.received.filter(({ body }) => body?.interviewStatus?.value === 'Completed');
  expect(closing.map(({ path }) => path.split('/').at(-1))).toEqual([...whole, whole[1]]);

  const recruiter = await signIn(people.saskia);
  await recruiter.evaluate(() => openRoute!('INTERVIEW_DASHBOARD', {}));
  await recruiter.getByRole('tab', { name: 'Recruiter' }).click();
  const board = recruiter.getByRole('tabpanel', { name: 'Recruiter' });
  await board.getByRole('button', { name: /Leonie/ }).click();
  await board.getByText('HR Interview :').locator('..').getByRole('button').click();
  await section(recruiter, 'CTC & Recommendations');
  await expect(recruiter.getByText('1,600,000').first()).toBeVisible();
  await section(recruiter, 'Personality Traits');
  await expect(recruiter.getByRole('radio', { name: 'With others' })).toBeChecked();
  await recruiter.getByRole('textbox', { name: 'Reason for Rejection' }).fill('Which notice period?');
  await button(recruiter, 'Reject').click();
  await expect(recruiter.getByText('Feedback Rejected')).toBeVisible();

  await open(page, 'Leonie Straathof - HR');
  await expect(page.getByText('Which notice period?')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('Interview feedback submitted successfully')).toBeVisible();
});

test('candidates for one requisition each keep their own offer', async ({ page, signIn, firm }) => {
  await signIn(people.priya);
  firm.setFaults({ next: { path: 'getAssignedQuestions', answer: 200, body: [], times: 3 } }); // none to store then
  const pick = async (text: string) => {
    const choosing = page.waitForEvent('filechooser');
    await button(page, 'Support Document').click();
    const file = { name: 'offer 9:30.pdf', mimeType: 'application/pdf', buffer: pdf(text) };
    await (await choosing).setFiles(file);
    await expect(button(page, 'Alternate Offer Details')).toBeVisible();
  };
  for (const interview of ['Leonie Straathof - HR', 'Ottavio Lindenmayer - HR Contract Law']) {
    await open(page, interview);
    await section(page, 'CTC & Recommendations');
    await pick(interview);
    await button(page, 'Save').click();
    await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();
    await expect(page.getByText('Interview feedback saved successfully')).toHaveCount(0);
    await page.evaluate(() => openRoute!('HOME'));
  }
  // One of the same name that is not saved takes nothing away.
  await open(page, 'Leonie Straathof - HR');
  await section(page, 'CTC & Recommendations');
  await button(page, 'Remove Alternate Offer').click();
  await pick('The wrong file');
  await button(page, 'Back').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await open(page, 'Leonie Straathof - HR');
  await section(page, 'CTC & Recommendations');
  const answer = page.waitForResponse(/exportFile/);
  await button(page, 'Alternate Offer Details').click();
  expect((await (await answer).body()).toString('latin1')).toContain('Leonie Straathof');
});

test('where no salaries are asked for, nobody writes what is stored with them', async ({ page, signIn, firm }) => {
  await signIn(people.priya);
  await open(page, 'Yusra El-Amrani - HR');
  await section(page, 'Other Information');
  await expect(page.getByText('Current Notice Period (In Days)')).toBeVisible();
  await expect(field(page, 'Current Notice Period (In Days)')).toHaveCount(0);
  await section(page, 'Personal Details');
  await field(page, 'Hometown/Native Place').fill('Rabat');
  firm.setFaults({ next: { path: 'insertHRCandidateInterview', answer: 503 } });
  await button(page, 'Save').click();
  await expect(page.getByText('Not stored yet: HR Record. Please try again.')).toBeVisible();
  expect(firm.asked('insertHRPersonalDetails')).toHaveLength(1);
  await button(page, 'Save').click();
  await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();
  expect(firm.asked('insertHRCTCDetails')).toEqual([]);

  // The interview's status is another one now; what is typed outlasts the session all the same, and what was stored
  // without an answer is known again.
  await field(page, 'Hometown/Native Place').fill('Rabat, later Delft');
  await section(page, 'Employment Details');
  await button(page, 'Add Employment Details').click();
  await field(page, 'Company Name').nth(1).fill('Atlas Freight');
  firm.setFaults({ next: { path: 'insertHREmploymentDetails', answer: 'lost' } });
  firm.setFaults({ next: { path: 'getCandidateEmpHistory', answer: 503 } });
  await button(page, 'Save').click();
  await expect(page.getByText('All was sent, but what is stored now could not be read.')).toBeVisible();
  firm.setFaults({ sessions: 'expired' });
  await button(page, 'Save').click();
  await field(page, 'Password').fill(people.priya.password);
  await button(page, 'Sign in').click();
  await expect(page.getByText('Welcome,')).toBeVisible();
  await open(page, 'Yusra El-Amrani - HR');
  await section(page, 'Personal Details');
  await expect(field(page, 'Hometown/Native Place')).toHaveValue('Rabat, later Delft');
  await button(page, 'Save').click();
  await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();
  const jobs = firm.asked('insertHREmploymentDetails').map(({ body }) => body[1]?.employerDetailId.value);
  expect([jobs.filter((id) => id === 0).length, jobs.at(-1) > 0]).toEqual([1, true]);
});

test('each level is compared on its own scale, and salaries are for HR alone', async ({ page, signIn, firm }) => {
  await signIn(people.amal);
  await page.evaluate(() => openRoute!('INTERVIEW_DASHBOARD', {}));
  await page.getByRole('button', { name: 'Ottavio Lindenmayer - Round Three' }).click();
  await button(page, 'Proceed').click();
  await button(page, 'View Feedback').click();

  // What did not come is not taken for unrated.
  firm.setFaults({ next: { path: 'getCandidateDomainFeedback', answer: 503 } });
  await section(page, 'FEEDBACK COMPARISON');
  await button(page, 'Technical Skills').click();
  await expect(page.getByText('This level could not be loaded.')).toHaveCount(1);
  await button(page, 'Try again').click();
  await expect(page.getByText('This level could not be loaded.')).toHaveCount(0);
  const dots = page.getByRole('img', { name: 'Ratings of Warehouse Systems' });
  await expect(dots).toHaveCount(3);
  const said = await dots.evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')!.split(': ')[1]));
  expect(said.sort()).toEqual(['2 of 3, Partly', '2 of 3, Partly', '5 of 5, Excellent']);

  await unfold(page.getByRole('button', { name: 'HR FEEDBACK - Priya Venkataraghavan' }));
  await expect(page.getByText('Would like to stay in Aarhaven')).toBeVisible();
  await expect(page.getByText(/CTC/)).toHaveCount(0);
  expect(firm.received.filter(({ path }) => path.includes('recruitment/decrypt'))).toEqual([]);
});
