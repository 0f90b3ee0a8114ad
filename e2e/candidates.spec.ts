import type { Page, Route } from '@playwright/test';

import { people } from '../firm/people';
import { addNote } from '../firm/recruitment/candidateNotes';
import { button, choose, expect, openWork, test, unfold, write } from './fixtures';

test.use({ allowedErrors: [/status of (403|409|503)|net::ERR/] });

const card = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const section = (page: Page, name: string) => card(page, name);
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const comment = (page: Page) => page.getByRole('textbox', { name: 'Approver Comments' });

/** The text of the document that is opened. */
async function textOf(page: Page, document: string) {
  const answer = page.waitForResponse(/exportFile/);
  await button(page, document).click();
  return (await (await answer).body()).toString('latin1');
}

test('a manager decides who comes into the shortlist, and nobody does so twice', async ({ signIn, firm }) => {
  const page = await signIn(people.tobias);
  const second = await signIn(people.tobias);
  for (const window of [page, second]) {
    await openWork(window, 'Recruitment', 'Candidate For Shortlisting 3');
    await card(window, /^Anneliese/).click();
    await expect(button(window, 'Approve')).toBeVisible();
  }

  await unfold(section(page, 'Employment Details'));
  await expect(page.getByText('01 Apr 2021')).toBeVisible();
  await unfold(section(page, 'CTC & Expectations'));
  await expect(page.getByText('EUR', { exact: true })).toBeVisible();

  await comment(page).fill('  ');
  await button(page, 'Approve').click();
  await expect(page.getByText('Please enter approver comment.')).toBeVisible();
  await comment(page).fill('Please invite her for Thursday.');
  await button(page, 'Approve').click();
  await expect(page.getByText('Shortlisting approved successfully.')).toBeVisible();
  await expect(card(page, /^Dario/)).toBeVisible();
  await expect(card(page, /^Anneliese/)).toHaveCount(0);

  await comment(second).fill('Too far away.');
  await button(second, 'Reject').click();
  await expect(second.getByText('Somebody has already decided on this candidate.')).toBeVisible();
  await expect(comment(second)).toHaveValue('Too far away.');

  // Jonas leads this position, so the pay is not for Tobias. He decides all the same.
  await card(page, /^Benedikt/).click();
  await unfold(section(page, 'Employment Details'));
  await expect(page.getByText('Oakmere Pumps and Valves')).toBeVisible();
  await expect(page.getByText('31,000')).toHaveCount(0);
  await expect(section(page, 'CTC & Expectations')).toHaveCount(0);
  await expect(section(page, 'Other offer/s in hand')).toHaveCount(0);
  await button(page, 'Attachments').click();
  await expect(button(page, 'Resume')).toBeVisible();
  await expect(button(page, 'Salary Slip')).toHaveCount(0);
  await button(page, 'Back').click();
  await comment(page).fill('Let us wait for the budget.');
  firm.setFaults({ next: { path: 'updateShortlistingApproval', answer: 'none' } });
  await button(page, 'OnHold').click();
  await expect(page.getByText('No answer has come, but it may be stored.')).toBeVisible();
  await button(page, 'OnHold').click();
  await expect(page.getByText('Shortlisting request updated as on-hold.')).toBeVisible();
  await openWork(page, 'Recruitment', 'Candidate For Shortlisting 2');
  await card(page, /^Benedikt/).click();
  await comment(page).fill('The budget is there.');
  await button(page, 'Approve').click();
  await expect(card(page, /^Benedikt/)).toHaveCount(0);
});

test('recruiters find the right file of a candidate, and leave a note for the manager', async ({ signIn, firm }) => {
  const page = await signIn(people.saskia);
  await page.evaluate(() => openRoute!('CANDIDATE_DASHBOARD'));
  for (const [number, title] of [
    ['206', 'Contract Specialist'],
    ['207', 'Warehouse Planner'],
  ]) {
    await card(page, new RegExp(`^${number}- Ottavio`)).click();
    await button(page, 'More Details').click();
    await button(page, 'Attachments').click();
    expect(await textOf(page, 'Resume')).toContain(title);
    await button(page, 'Back').click();
    await button(page, 'Back').click();
  }

  await page.getByRole('textbox', { name: 'Search' }).fill('Dario'); // further down than the list is drawn
  await page.keyboard.press('Enter');
  await card(page, /^207- Dario/).click();
  await button(page, 'Notes').click();
  const note = page.getByRole('textbox', { name: 'Add Notes' });
  await button(page, 'Send').click();
  await expect(page.getByText('Please enter a comment before submitting.')).toBeVisible();
  await note.fill('Can begin in May.');
  await button(page, 'Back').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  firm.setFaults({ next: { path: 'insertCandidateComments', answer: 409, body: { Message: 'Notes are closed.' } } });
  await button(page, 'Send').click();
  await expect(page.getByText('Notes are closed.')).toBeVisible();
  await expect(note).toHaveValue('Can begin in May.');
  await button(page, 'Send').click();
  await expect(page.getByText('by Saskia Brandvold')).toBeVisible();
  await expect(note).toHaveValue('');
  // The same words are another note, also when its answer gets lost.
  firm.setFaults({ next: { path: 'insertCandidateComments', answer: 'lost' } });
  await write(note, 'Can begin in May.');
  await button(page, 'Send').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  addNote(firm.state.firms[0], people.tobias, 522, null!); // some come without words
  await button(page, 'Send').click();
  await expect(note).toHaveValue('');
  await expect(page.getByText('Can begin in May.')).toHaveCount(2);
  // What is stored is not missing without a word, or it would be written again.
  await note.fill('By train.');
  const store = async (route: Route) => {
    const response = await route.fetch();
    firm.setFaults({ next: { path: 'getCandidateComments', answer: 503 } }); // for the list: nothing else asks any more
    await route.fulfill({ response });
  };
  await page.route('**/insertCandidateComments', store, { times: 1 });
  await button(page, 'Send').click();
  await button(page, 'Try again').click();
  await expect(page.getByText('By train.')).toBeVisible();

  // What cannot be loaded is not told as if there were nothing.
  const manager = await signIn(people.tobias);
  await openWork(manager, 'Recruitment', 'Candidate For Shortlisting 3');
  await card(manager, /^Dario/).click();
  firm.setFaults({ next: { path: 'getCandidateComments', answer: 503 } });
  firm.setFaults({ next: { path: 'getProcessStatus', answer: 503 } });
  await button(manager, 'Notes').click();
  for (const [name, words] of [
    ['Status', 'No Status Yet'],
    ['Notes', 'Can begin in May.'],
  ]) {
    await tab(manager, name).click();
    const shown = manager.getByRole('tabpanel', { name });
    await expect(shown.getByText('This could not be loaded.')).toBeVisible();
    await shown.getByRole('button', { name: 'Try again' }).click();
    await expect(shown.getByText(words).first()).toBeVisible();
  }
  await expect(manager.getByRole('textbox', { name: 'Add Notes' })).toHaveCount(0);
});

test('whoever works for two organisations sees the candidates of the one that is named', async ({
  page,
  signIn,
  firm,
}) => {
  await signIn(people.jonas);
  firm.setFaults({ next: { path: 'getOrganizationList', answer: 503 } });
  await openWork(page, 'Recruitment', 'Candidate For Shortlisting 2');
  await expect(card(page, /^Wilhelmina/)).toBeVisible();

  await button(page, 'Back').click();
  await openWork(page, 'Recruitment', 'Candidate For Shortlisting 2');
  await choose(page, 'Marenholt', 'Marenholt Logistics');
  await expect(card(page, /^Kornelis/)).toBeVisible();
  await expect(card(page, /^Wilhelmina/)).toHaveCount(0);
});
