import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { interviews } from '../firm/recruitment/interviews';
import { button, choose, expect, openWork, test, unfold } from './fixtures';

test.use({ allowedErrors: [/status of (400|403|409|503)|net::ERR/] });

const openInterviews = (page: Page) => page.evaluate(() => openRoute!('INTERVIEW_DASHBOARD', {}));

/** Opens the form of an interview from the panel's list. */
async function proceed(page: Page, interview: string) {
  await unfold(page.getByRole('button', { name: interview }));
  await button(page, 'Proceed').click();
}

/** Opens a level of a candidate from the recruiter's board; the requisition tells two of the same name apart. */
async function openLevel(page: Page, candidate: RegExp, level: string) {
  await openInterviews(page);
  await page.getByRole('tab', { name: 'Recruiter' }).click();
  const board = page.getByRole('tabpanel', { name: 'Recruiter' });
  await board.getByRole('button', { name: candidate }).click();
  return board.getByText(`${level} Interview :`).locator('..').getByRole('button').click();
}

const section = (page: Page, name: string) => unfold(page.getByRole('button', { name, exact: true }));
const rate = (page: Page, what: string, level: string) =>
  page
    .getByRole('radiogroup', { name: `Ratings of ${what}` })
    .getByRole('radio', { name: `, ${level}` })
    .click();
const detail = (page: Page, what: string) => page.getByRole('textbox', { name: `Detail of ${what}` });

async function fillInVerdict(page: Page) {
  await page.getByRole('textbox', { name: 'Other Observation' }).fill('Speaks Danish fluently');
  await page.getByRole('textbox', { name: 'Reason for Recommendation' }).fill('Can start with carriers at once');
  await page.getByRole('radiogroup', { name: 'Overall Ratings' }).getByRole('radio', { name: ', Very good' }).click();
  await page.getByRole('radio', { name: 'Cleared' }).click();
}

test('a panel member writes feedback after the talk, and hands it in whole', async ({ page, signIn, firm }) => {
  await signIn(people.amal);
  await openWork(page, 'Recruitment', 'Interviews 2');
  await proceed(page, 'Dariusz Wojciechowski-Brandt - L2');
  await expect(page.getByText('Feedback window will open on interview date')).toBeVisible();

  // Nothing can be saved over what did not come; a reason that is only shown keeps nobody from writing.
  firm.setFaults({ next: { path: 'getFeedbackRejectionReason', answer: 503, times: 3 } });
  firm.setFaults({ next: { path: 'getCandidateDomainFeedback', answer: 503 } });
  await proceed(page, 'Leonie Straathof - L2');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0);
  firm.setFaults({ next: { path: 'getCandidateSkillFeedback', answer: 'nonsense' } });
  await button(page, 'Try again').click();
  await expect.poll(() => firm.asked('getCandidateSkillFeedback')).toHaveLength(2);
  await expect(button(page, 'Try again')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('If there is one, it could not be loaded.')).toBeVisible();

  await section(page, 'Technical Skills');
  await rate(page, 'Contract Law', 'Very good');
  await detail(page, 'Contract Law').fill('Finds the risky clauses at once. Knows null checks.');
  await button(page, 'Add Technical Skill').click();
  await button(page, 'Add Technical Skill').click();
  // The row that takes the place of a removed one is not about to be removed too.
  const remove = button(page, 'Delete new Technical Skill');
  await remove.first().click();
  await button(page, 'Delete new Technical Skill now').click();
  await expect(remove).toHaveCount(1);
  await detail(page, 'new Technical Skill').fill('Writes small scripts');
  await button(page, 'Save').click();
  await expect(page.getByText('Please select Technical Skill', { exact: true })).toBeVisible();
  await choose(page, 'Select Technical Skill', 'JavaScript');
  await section(page, 'Panel Interview Feedback');
  await page.getByRole('checkbox', { name: 'Calm, also under pressure' }).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();

  await proceed(page, 'Leonie Straathof - L2');
  await section(page, 'Technical Skills');
  await expect(detail(page, 'Contract Law')).toHaveValue('Finds the risky clauses at once. Knows null checks.');
  await expect(detail(page, 'JavaScript')).toHaveValue('Writes small scripts');
  await rate(page, 'JavaScript', 'Fair');
  await section(page, 'Soft Skills');
  await rate(page, 'Negotiation', 'Good');
  await fillInVerdict(page);
  await button(page, 'Submit').click();
  await expect(page.getByText('Please select Domain Skill Rating')).toBeVisible();
  await expect(page.getByText('Please answer for question When could the candidate begin?')).toBeVisible();
  await rate(page, 'Shipping', 'Excellent');
  await expect(page.getByRole('checkbox', { name: 'Calm, also under pressure' })).toBeChecked();
  await page.getByRole('radio', { name: 'At once' }).click();

  firm.setFaults({ next: { path: 'insertPanelFeedbackDetails', answer: 503 } });
  await button(page, 'Submit').click();
  await expect(page.getByText('The answers under "Panel Interview Feedback" are not stored yet.')).toBeVisible();
  const sent = () => firm.asked('insertCandidateFeedback').map(({ body }) => body.interviewStatus.value);
  expect(sent()).not.toContain('Completed');
  firm.setFaults({ next: { path: 'PanelInterviewHRComments', answer: 503, times: 2 } }); // empty rows beside the answers
  await button(page, 'Submit').click();
  await expect(page.getByText('Interview feedback submitted successfully')).toBeVisible();
  expect(sent().filter((status) => status === 'Completed')).toHaveLength(1);
  await page.evaluate(() => openRoute!('NOTIFICATIONS', {}));
  await page.getByRole('button', { name: 'Recruitment' }).click();
  await expect(page.getByRole('button', { name: 'Interviews 1' })).toBeVisible();
});

test('what a recruiter fills in is confirmed by the panel', async ({ page, signIn, firm }) => {
  const talk = interviews(firm.state.firms[0]).find(({ id }) => id === 1707)!;
  const { attachment } = talk;
  talk.attachment = '';
  await signIn(people.saskia);
  await openInterviews(page);
  await proceed(page, 'Henrike Tamm - L1');
  await section(page, 'Technical Skills');
  await rate(page, 'Warehouse Systems', 'Good');
  await detail(page, 'Warehouse Systems').fill('Knows two of them');
  await section(page, 'Panel Interview Feedback');
  await page.getByRole('radio', { name: 'In a month' }).click();
  await fillInVerdict(page);
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, 'Submit').click();
  await expect(page.getByText('Please rate a skill under "Soft Skills"')).toBeVisible();
  await expect(button(page, 'Select Soft Skill')).toBeInViewport();
  await choose(page, 'Select Soft Skill', 'Patience');
  await rate(page, 'Patience', 'Good');
  await section(page, 'Domain Knowledge'); // one group is open at a time
  await expect(page.getByRole('radiogroup', { name: 'Ratings of Patience' })).toBeHidden();
  await choose(page, 'Select Domain Skill', 'Food');
  await rate(page, 'Food', 'Weak');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please attach Panel Feedback.')).toBeVisible();
  talk.attachment = attachment; // in another program, while the form stays open
  await button(page, 'Submit').click();
  await expect(page.getByText('Interview feedback submitted successfully')).toBeVisible();
  const [mail] = await (await page.request.get('/practice/mails')).json();
  expect(mail).toMatchObject({
    to: people.tobias.userName,
    subject: 'Saskia Brandvold has Requested for Interview Feedback Approval.',
  });

  const panel = await signIn(people.tobias);
  await openInterviews(panel);
  await proceed(panel, 'Henrike Tamm - L1');
  await section(panel, 'Panel Interview Feedback');
  await expect(panel.getByRole('radio', { name: 'In a month' })).toBeChecked();
  await panel.getByRole('radio', { name: 'Later' }).click();
  await button(panel, 'Submit').click();
  await expect(panel.getByText('Interview feedback submitted successfully')).toBeVisible();

  await openLevel(page, /Henrike Tamm/, 'L1');
  await section(page, 'Panel Interview Feedback');
  await expect(page.getByRole('radio', { name: 'Later' })).toBeChecked();
  await expect(button(page, 'Approve')).toBeVisible();
});

test('a recruiter rejects feedback, and approves it once it says more', async ({ page, signIn, firm }) => {
  await signIn(people.saskia);
  const panel = await signIn(people.tobias);
  await openLevel(page, /Dariusz/, 'L1');
  /** The text of the document that a press on its icon opens. */
  const documentText = async () => {
    const document = page.waitForResponse(/exportFile/);
    await button(page, 'Document').click();
    return (await (await document).body()).toString('latin1');
  };
  expect(await documentText()).toContain('Plans calmly, with few words');
  await page.getByRole('textbox', { name: 'Reason for Rejection' }).fill('Please say more about the night shift.');
  await button(page, 'Reject').click();
  await expect(page.getByText('Feedback Rejected')).toBeVisible();

  await openInterviews(panel);
  await proceed(panel, 'Dariusz Wojciechowski-Brandt - L1');
  await expect(panel.getByText('Please say more about the night shift.')).toBeVisible();
  await panel.getByRole('textbox', { name: 'Other Observation' }).fill('Has worked at night for a year');
  firm.setFaults({ next: { path: 'savedeedbacktopdf', answer: 503 } });
  await button(panel, 'Submit').click();
  await expect(panel.getByText('The feedback is submitted, but its document is not written yet.')).toBeVisible();
  await expect(button(panel, 'Save')).toHaveCount(0); // it would be open again

  // The recruiter never reads the document of what was rejected without knowing.
  await openLevel(page, /Dariusz/, 'L1');
  firm.setFaults({ next: { path: 'savedeedbacktopdf', answer: 503 } });
  await button(page, 'Document').click();
  const warning = page.getByRole('alertdialog', { name: 'This document may be older than the feedback' });
  await warning.getByRole('button', { name: 'No' }).click();
  expect(await documentText()).toContain('Has worked at night for a year');

  await button(panel, 'Submit').click();
  await expect(panel.getByText('Interview feedback submitted successfully')).toBeVisible();
  await openLevel(panel, /Dariusz/, 'L1');
  firm.setFaults({ next: { path: 'insertFeedbackApproval', answer: 'lost' } });
  await button(page, 'Approve').click();
  await expect(page.getByText('Feedback Approved')).toBeVisible();
  await expect(button(page, 'Approve')).toHaveCount(0);
  await button(panel, 'Approve').click();
  await expect(panel.getByText('This feedback is already approved.')).toBeVisible();
  await expect(button(panel, 'Approve')).toHaveCount(0);
  expect(firm.asked('insertFeedbackApproval').map(({ status }) => status)).toEqual([0, 409]);

  // One candidate has applied twice, and a third round is no interview of HR's.
  await openLevel(page, /Ottavio Lindenmayer Warehouse Planner/, 'Round Three');
  await expect(page.getByRole('heading', { name: 'Panel Feedback [Round Three]' })).toBeVisible();
  await expect(button(page, 'Operations_Warehouse Systems_Warehouse Planner')).toBeVisible();
});

test('a manager asks for another date', async ({ page, signIn, firm }) => {
  await signIn(people.tobias);
  await openInterviews(page);
  const reason = page.getByRole('textbox', { name: 'Enter rescheduling reason' });
  const submit = page.getByRole('dialog').getByRole('button', { name: 'Submit' });
  await unfold(page.getByRole('button', { name: 'Ottavio Lindenmayer - L1' }));
  await button(page, 'Request for Rescheduling').click();
  await choose(page, 'Select Reason', 'Another meeting');
  await reason.fill('The auditors are here all day.');
  firm.setFaults({ next: { path: 'rescheduleInterviews', answer: 'lost' } });
  await submit.click();
  await expect(page.getByText('Request Submitted Successfully')).toBeVisible();
  await expect(page.getByText('To-Be-Rescheduled').first()).toBeVisible();
  expect(firm.asked('rescheduleInterviews')).toHaveLength(1);

  await expect(page.getByRole('dialog')).toHaveCount(0);
  await unfold(page.getByRole('button', { name: 'Yusra El-Amrani - L1' }));
  await button(page, 'Request for Rescheduling').click();
  await expect(reason).toHaveValue('');
  await expect(page.getByRole('dialog').getByText('Another meeting')).toHaveCount(0);
  // Where the list could not be loaded again, the other interviews can be read all the same.
  firm.setFaults({ next: { path: 'getInterviewDetails', answer: 503 } });
  await submit.click();
  await expect(page.getByText('Request Submitted Successfully')).toBeVisible();
  await expect(page.getByText('what you see may be old')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Henrike Tamm - L1' })).toBeVisible();
});

test('skills and scale are those of the organisation', async ({ page, signIn }) => {
  await signIn(people.jonas);
  await openInterviews(page);
  await choose(page, 'Marenholt', 'Marenholt Logistics');
  await proceed(page, 'Piet Oosterhuis - L1');
  await section(page, 'Technical Skills');
  await rate(page, 'Cranes', 'Alone');
  await detail(page, 'Cranes').fill('Moves them like a glass of water');
  await section(page, 'Soft Skills');
  await choose(page, 'Select Soft Skill', 'Calm');
  await rate(page, 'Calm', 'With help');
  await button(page, 'Save').click();
  await expect(page.getByText('Interview feedback saved successfully')).toBeVisible();
  await expect(page.getByText('Marenholt Logistics')).toBeVisible();

  // This firm knows no domains, so it asks for none.
  const product = await signIn(people.rosalind);
  await openInterviews(product);
  await proceed(product, 'Ingmar Solvang - L1');
  await section(product, 'Technical Skills');
  await rate(product, 'Negotiation Software', 'Good');
  await detail(product, 'Negotiation Software').fill('Has built one');
  await section(product, 'Soft Skills');
  await choose(product, 'Select Soft Skill', 'Languages');
  await rate(product, 'Languages', 'Good');
  await fillInVerdict(product);
  await button(product, 'Submit').click();
  await expect(product.getByText('Interview feedback submitted successfully')).toBeVisible();
});
