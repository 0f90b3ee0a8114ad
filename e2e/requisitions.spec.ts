import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { button, choose, expect, openWork, test, unfold } from './fixtures';

test.use({ allowedErrors: [/status of (403|409)|ERR_EMPTY_RESPONSE/] });

const card = (page: Page, number: number) => page.getByRole('button', { name: new RegExp(`^${number}-`) });

async function openCard(page: Page, number: number, shows: string) {
  await unfold(card(page, number));
  await expect(button(page, shows)).toBeVisible();
}

test('what waits is read and approved together, in one house and the other', async ({ firm, page, signIn }) => {
  await signIn(people.jonas);
  await openWork(page, 'Recruitment', 'RRS Pending For approval 2');
  await openCard(page, 210, 'APPROVE');
  firm.setFaults({ next: { path: 'decrypt', answer: 200, body: '48.000,50' } }); // as others may write it
  await button(page, '210').click();
  await expect(page.getByText('EUR 48.000,50')).toBeVisible();
  await button(page, 'Back').click();

  await card(page, 210).click({ delay: 700 });
  await card(page, 212).click();
  await button(page, 'APPROVE').click();
  await expect(page.getByText('Request approved successfully.')).toBeVisible();
  await expect(page.getByText('No records to display')).toBeVisible();

  // The lists of the second house have the same ids for other things.
  await page.evaluate(() => openRoute!('RRS_DASHBOARD'));
  await expect(card(page, 212)).toContainText('Approved');
  await choose(page, 'Marenholt', 'Marenholt Logistics');
  await openCard(page, 31, 'Edit');
  await button(page, '31').click();
  await expect(page.getByText('Shift Work')).toBeVisible();
  await expect(page.getByText('Ada Brennecke, Bartosz Wielgus')).toBeVisible();
});

test('recruiters are picked for one requisition at a time', async ({ firm, page, signIn }) => {
  await signIn(people.runa);
  await openWork(page, 'Recruitment', 'RRS Pending For Allocation 3');
  const picked = page.getByRole('button', { name: /^(Assign|Select) Recruiter, / });
  await openCard(page, 215, 'Select Recruiter');
  await button(page, 'Select Recruiter').click();
  await page.getByPlaceholder('Search Recruiters').fill('brand');
  await page.getByRole('checkbox', { name: 'Saskia Brandvold' }).click();
  await button(page, 'Close').last().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(picked).toHaveAccessibleName('Assign Recruiter, 1 Item Selected');

  await openCard(page, 214, 'Select Recruiter');
  await button(page, 'Assign Recruiter').click();
  await expect(page.getByText('Please select Recruiter.')).toBeVisible();

  await unfold(card(page, 215));
  await expect(picked).toHaveAccessibleName('Assign Recruiter, 1 Item Selected');
  await button(page, 'Assign Recruiter').click();
  await expect(page.getByText('Recruiter Assigned Successfully.')).toBeVisible();
  await expect(card(page, 215)).toContainText('Allocated');

  await openCard(page, 214, 'Close');
  await button(page, 'Close').click();
  await page.getByPlaceholder('Enter RRS closure reason').fill('One will do.');
  await button(page, 'Submit').click();
  await expect(page.getByText('RRS closed successfully')).toBeVisible();
  await expect(card(page, 214)).toContainText('Closed');

  await expect(page.getByRole('dialog')).toHaveCount(0);
  firm.setFaults({ next: { path: 'insertRRSCloseReason', answer: 'lost' } });
  await openCard(page, 213, 'Close');
  await button(page, 'Close').click();
  await page.getByPlaceholder('Enter RRS closure reason').fill('The nights are quiet.');
  await button(page, 'Submit').click();
  await expect(page.getByText('RRS closed successfully')).toBeVisible();
  await expect(card(page, 213)).toContainText('Closed');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The hub counts it, and leads to it.
  await page.evaluate(() => openRoute!('RECRUITMENT_DASHBOARD'));
  await button(page, 'Allocated, 3').click();
  await expect(card(page, 215)).toBeVisible();
  await expect(card(page, 214)).toHaveCount(0);
});

test('a requisition is ended with a reason of its own, and only once', async ({ signIn, firm }) => {
  const page = await signIn(people.priya);
  const second = await signIn(people.priya);
  for (const window of [page, second]) {
    await window.evaluate(() => openRoute!('RRS_DASHBOARD', { filter: 'Pending' }));
    await openCard(window, 209, 'Cancel');
    await button(window, 'Cancel').click();
    await choose(window, 'Select Reason', 'The project has ended');
  }
  const reason = page.getByRole('dialog').getByRole('textbox');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please provide reason for RRS cancellation')).toHaveCount(2);
  await reason.fill('The new depot opens later.');
  firm.setFaults({ next: { path: 'getWorkFlowDetails', answer: 'none' } }); // without it, nobody would have to agree
  await button(page, 'Submit').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('RRS canceled Successfully')).toBeVisible();
  await expect(card(page, 209)).toHaveCount(0);

  await second.getByRole('dialog').getByRole('textbox').fill('Nobody needs it.');
  await button(second, 'Submit').click();
  await expect(second.getByText('This requisition is already cancelled.')).toBeVisible();

  await openCard(page, 208, 'Delete');
  await button(page, 'Delete').click();
  await expect(reason).toHaveValue('');
  await reason.fill('Asked for by mistake.');
  await button(page, 'Submit').click();
  await expect(page.getByText('RRS deleted Successfully')).toBeVisible();
  await expect(page.getByText('No records to display')).toBeVisible();
});
