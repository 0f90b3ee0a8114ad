import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { button, choose, expect, openWork, test, write } from './fixtures';

const { tobias, jonas } = people;

test.use({ allowedErrors: [/Failed to load resource/] }); // the calls that are meant to fail

const textbox = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Types what the list lacks, and takes it. */
async function enter(page: Page, field: string, search: string, text: string) {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('textbox', { name: search }).fill(text);
  await page.getByRole('radio', { name: text, exact: true }).click();
  await expect(page.getByRole('textbox', { name: search })).toHaveCount(0); // the form is told once the list has closed
}

async function openForm(page: Page, params = {}) {
  await page.evaluate((given) => openRoute!('CREATE_RRS', given), params);
  await expect(page.getByRole('heading', { name: 'RRS PARTICULARS' })).toBeVisible();
}

/** The five fields without which nothing is kept. */
async function fillNeeded(page: Page, title: string, positions: string) {
  await choose(page, 'Business Units', 'Purchasing');
  await choose(page, 'Select/Enter Position', title);
  await textbox(page, 'Positions').fill(positions);
  await choose(page, 'Reason for Hire', 'New position');
  await textbox(page, 'Skill Stack').fill('Contract Law');
}

test('two people are asked for at once, and nobody is asked for twice', async ({ firm, signIn }) => {
  const page = await signIn(tobias);
  await openForm(page);
  firm.setFaults({ next: { path: 'getMandatorySkills', answer: 500, times: 2 } });
  await fillNeeded(page, 'Contract Specialist', '2');
  await textbox(page, 'Budget').fill('62000');
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Select file to upload' }).click();
  await (await choosing).setFiles({ name: 'Plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await expect(textbox(page, 'Support Document')).toHaveValue('Plan.pdf');

  await button(page, 'Submit').click();
  await expect(page.getByText('Enter the client name')).toBeVisible();
  await choose(page, 'Select/Enter Client', 'Harrow & Pell');
  await choose(page, 'Billing Type', 'Internal');
  await choose(page, 'Job Location', 'Depot Nord, Aarhaven');
  await choose(page, 'Employment Type', 'Permanent');

  // The skills that the title demands had come neither with it nor at the first press.
  await button(page, 'Submit').click();
  await expect(page.getByText('Please Enter Experience')).toBeVisible();
  await textbox(page, 'Experience').fill('3');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please select Proficiency')).toBeVisible();
  await page.getByRole('radiogroup', { name: 'Proficiency in Contract Law' }).getByRole('radio').nth(3).click();
  await button(page, 'Submit').click();
  await page.getByRole('radiogroup', { name: 'Proficiency in Negotiation' }).getByRole('radio').nth(1).click();

  firm.setFaults({ next: { path: 'encrypt', answer: 500, body: { Message: 'The key is missing' } } });
  await button(page, 'Submit').click();
  await expect(page.getByText('The key is missing')).toBeVisible();
  expect(firm.asked('insertRRS')).toEqual([]);

  firm.setFaults({ next: { path: 'insertRRS', answer: 'lost' } });
  await button(page, 'Submit').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  firm.setFaults({ next: { path: 'submitRRS', answer: 'lost' } });
  await button(page, 'Submit').click();
  await expect.poll(() => firm.asked('submitRRS')).toHaveLength(1);
  await expect(page.getByText('Something went wrong')).toBeVisible();
  firm.setFaults({ next: { path: 'submitRRS', answer: 500, body: { Message: 'Not now' } } });
  await button(page, 'Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('RRS Created with number 216')).toBeVisible();
  await expect(page.getByRole('button', { name: /^217-/ })).toBeVisible(); // the list
  expect(firm.asked('insertRRS')).toHaveLength(1);

  const manager = await signIn(jonas);
  await openWork(manager, 'Recruitment', 'RRS Pending For approval');
  for (const number of [216, 217]) {
    await manager.getByRole('button', { name: new RegExp(`^${number}-`) }).click();
    await manager.getByRole('button', { name: String(number), exact: true }).click();
    await expect(manager.getByText('62000')).toBeVisible();
    await expect(manager.getByText(/_Plan.pdf/)).toBeVisible();
    await manager.getByRole('button', { name: 'Technical Skills' }).click();
    await expect(manager.getByRole('img', { name: 'Proficiency: 4 of 5' })).toBeVisible();
    await manager.getByRole('button', { name: 'Back' }).click();
  }
});

test('what was saved can be changed, updated and copied', async ({ firm, signIn }) => {
  const page = await signIn(tobias);
  /** A list that has changed closes its cards once it has loaded. */
  const press = (number: number, action: string) =>
    expect(async () => {
      const closed = page.getByRole('button', { name: new RegExp(`^${number}-`), expanded: false });
      if (await closed.isVisible()) await closed.click({ timeout: 5000 });
      await button(page, action).click({ timeout: 2000 });
    }).toPass();
  await page.evaluate(() => openRoute!('RRS_DASHBOARD'));
  await button(page, 'Create RRS').click();
  await fillNeeded(page, 'Contract Specialist', '1');
  await textbox(page, 'Budget').fill('500');
  await button(page, 'Save').click();
  await expect(page.getByText('RRS Created with number 216')).toBeVisible();

  await press(216, 'Edit');
  await expect(textbox(page, 'Budget')).toHaveValue('500');
  await expect(page.getByLabel('Shift Start Time')).toHaveValue('');
  await enter(page, 'Select/Enter Client', 'Search client', 'Harrow');
  await textbox(page, 'Budget').fill('');
  await page.getByRole('button', { name: 'Soft Skills' }).click();
  await button(page, 'Delete Negotiation').click();
  await button(page, 'Delete Negotiation now').click();
  await expect(button(page, 'Delete Negotiation')).toBeHidden();
  await button(page, 'Save').click();
  await expect(page.getByText('RRS Updated successfully 216')).toBeVisible();
  await button(page, 'Back').click(); // the form would lead to the list by itself, but must not do so later

  await press(216, 'Edit');
  await expect(page.getByRole('button', { name: 'Client, Harrow', exact: true })).toBeVisible();
  await expect(textbox(page, 'Budget')).toHaveValue('');
  await page.getByRole('button', { name: 'Soft Skills' }).click();
  await expect(page.getByRole('button', { name: 'Select/Enter Skill' })).toBeVisible();
  await button(page, 'Back').click();

  // A copy without the document; its source keeps all that it has.
  await press(214, 'Copy');
  await page.getByRole('dialog').getByRole('button', { name: 'No' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await textbox(page, 'Minimum Experience').fill('10'); // above the maximum, which comes next
  await textbox(page, 'Maximum Experience').fill('12');
  await button(page, 'Save').click();
  await expect(page.getByText('RRS Created with number 217')).toBeVisible();
  const copy = { rRSApprovedDocPath: { value: '' }, minYrsofExp: { value: '10' }, maxYrsOfExp: { value: '12' } };
  expect(firm.asked('submitRRS').at(-1)!.body).toMatchObject(copy);
  // Another one with it, as a document of its own.
  await press(214, 'Copy');
  await page.getByRole('dialog').getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Save').click();
  await expect(page.getByText('RRS Created with number 218')).toBeVisible();
  const { rRSId, rRSApprovedDocPath } = firm.asked('submitRRS').at(-1)!.body;
  expect(rRSApprovedDocPath.value).toBe(`${rRSId.value}\\${rRSId.value}_Approval_2026.pdf`);
  await press(214, '214');
  await expect(page.getByText('214_Approval')).toBeVisible();
  await page.getByRole('button', { name: 'Technical Skills' }).click();
  await expect(page.getByText('Framework contracts with carriers', { exact: true })).toBeVisible();
  await button(page, 'Back').click();

  // A night shift cannot be entered, but what has one can be updated. A note is stored once.
  await press(213, 'Edit');
  await button(page, 'Notes').click();
  await page.getByRole('textbox', { name: 'Add Notes' }).fill('Two shifts would do');
  firm.setFaults({ next: { path: 'insertRrsNotes', answer: 'lost' } });
  await button(page, 'Send').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Notes').click();
  await expect(page.getByRole('textbox', { name: 'Add Notes' })).toHaveValue('');
  await write(page.getByRole('textbox', { name: 'Add Notes' }), 'From May on');
  await button(page, 'Back').click();
  firm.setFaults({ next: { path: 'updateRRS', answer: 'lost' } });
  await button(page, 'Update').click();
  await page.keyboard.press('Escape'); // no answer: both send the update
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Notes').click();
  await expect(page.getByRole('textbox', { name: 'Add Notes' })).toHaveValue(''); // it is among the stored ones
  await button(page, 'Back').click();
  await button(page, 'Update').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await expect(page.getByText('RRS Updated successfully 213')).toBeVisible();
  await expect(page.getByRole('button', { name: /^213-.*Submitted/ })).toBeVisible();
  await press(213, 'Edit');
  await button(page, 'Notes').click();
  await expect(page.getByText('Two shifts would do')).toHaveCount(1);
  await expect(page.getByText('From May on')).toHaveCount(1);
  await expect(page.getByText('by Tobias Lindqvist')).toHaveCount(2);
});

test('what was asked for before in the same words is never taken for a new requisition', async ({ firm, signIn }) => {
  const page = await signIn(tobias);
  for (const [number, answer] of [[216], [217, 'none'], [218, 'lost']] as const) {
    await openForm(page);
    await fillNeeded(page, 'Web Developer', '1');
    if (answer) {
      firm.setFaults({ next: { path: 'insertRRS', answer } });
      await button(page, 'Save').click();
      await expect(page.getByText('Something went wrong')).toBeVisible();
    }
    await button(page, 'Save').click();
    await expect(page.getByText(`RRS Created with number ${number}`)).toBeVisible();
    await expect(page.getByRole('button', { name: new RegExp(`^${number}-`) })).toBeVisible(); // the list
  }
  await expect(page.getByRole('button', { name: /^219-/ })).toHaveCount(0);
  expect(new Set(firm.asked('submitRRS').map(({ body }) => body.rRSId.value)).size).toBe(3);
});

test('a session that ends while two people are asked for makes no further ones', async ({ firm, signIn }) => {
  const page = await signIn(tobias);
  await openForm(page);
  await fillNeeded(page, 'Web Developer', '2');
  firm.setFaults({ next: { path: 'insertRRS', held: true } });
  await button(page, 'Save').click();
  await expect.poll(() => firm.asked('insertRRS')).toHaveLength(1);
  firm.setFaults({ sessions: 'expired' });
  firm.setFaults({ release: true });
  await textbox(page, 'Password').fill(tobias.password);
  await button(page, 'Sign in').click();
  await expect(page.getByText('Welcome,')).toBeVisible();

  await openForm(page);
  await expect(textbox(page, 'Skill Stack')).toHaveValue('Contract Law');
  await button(page, 'Save').click();
  await expect(page.getByText('RRS Created with number 216')).toBeVisible();
  expect(firm.asked('insertRRS')).toHaveLength(1);
});

test('a title that is corrected as the session ends takes the skills of the last one away', async ({
  firm,
  signIn,
}) => {
  const page = await signIn(tobias);
  const pickTitle = async (title: string) => {
    await page.getByRole('button', { name: 'Position Title' }).click();
    await page.getByRole('radio', { name: title }).click();
  };
  await openForm(page);
  firm.setFaults({ next: { path: 'getMandatorySkills', answer: 500 } });
  await fillNeeded(page, 'Contract Specialist', '1');
  await pickTitle('Contract Specialist'); // its skills had not come
  await page.getByRole('button', { name: 'Technical Skills' }).click();
  const skill = (name: string) => page.getByRole('radiogroup', { name: `Proficiency in ${name}` });
  await expect(skill('Contract Law')).toBeVisible();
  firm.setFaults({ sessions: 'expired' });
  await pickTitle('Web Developer');
  await textbox(page, 'Password').fill(tobias.password);
  await button(page, 'Sign in').click();
  await expect(page.getByText('Welcome,')).toBeVisible();

  await openForm(page);
  await page.getByRole('button', { name: 'Technical Skills' }).click();
  await expect(skill('new Technical Skill')).toBeVisible();
  await expect(skill('Contract Law')).toHaveCount(0);
  await textbox(page, 'Comments').pressSequentially('Web shops');
  await expect(textbox(page, 'Comments')).toHaveValue('Web shops');
});
