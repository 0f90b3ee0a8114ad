import type { Page } from '@playwright/test';

import { courses, placeOf } from '../firm/courses';
import { people } from '../firm/people';
import { button, expect, test } from './fixtures';

const { noor, ilse, tobias, kwame } = people;

test.use({ allowedErrors: [/^Failed to load resource/] });

/** Opens a list of trainings by its tab. */
async function openTab(page: Page, name: string) {
  await page.evaluate(() => openRoute!('TRAINING'));
  await page.getByRole('tab', { name: `${name} Trainings` }).click();
}

const shown = (page: Page) => page.getByRole('tabpanel').filter({ visible: true });
const card = (page: Page, name: string) => page.getByRole('group', { name }).filter({ visible: true });

/** Looks for a training by a part of its name. */
async function find(page: Page, part: string) {
  const quarter = page.getByRole('button', { name: /^Quarter \d/ }).filter({ visible: true });
  await quarter.first().waitFor(); // nothing can be typed before
  await page.getByRole('textbox', { name: 'Search' }).filter({ visible: true }).fill(part);
  await expect(quarter).toHaveCount(1);
  if ((await quarter.getAttribute('aria-expanded')) !== 'true') await quarter.click();
}

test('somebody finds a training and asks for a place in it', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openTab(page, 'All');
  await expect(page.getByText('Available Training Categories')).toBeVisible();
  await find(page, 'NEGOT');
  await expect(page.getByText('Available Training Categories')).toBeHidden();
  await expect(card(page, 'Negotiating With Suppliers')).not.toContainText('APPROVAL PENDING');
  await button(page, 'View Negotiating With Suppliers').click();

  // What the firm refuses does not read as done.
  firm.setFaults({ next: { path: 'AssignTraining', answer: 409, body: { Message: 'The list is closed' } } });
  await button(page, 'Enroll Now').click();
  await expect(page.getByText('The list is closed')).toBeVisible();
  // It arrives, but nobody hears of it.
  firm.setFaults({ next: { path: 'AssignTraining', answer: 'lost' } });
  await button(page, 'Enroll Now').click();
  await expect(page.getByText('Request has been sent to manager for approval.')).toBeVisible();
  await expect(button(page, 'Unenroll')).toBeVisible();

  await page.goBack();
  await expect(card(page, 'Negotiating With Suppliers')).toContainText('APPROVAL PENDING');
  await page.getByRole('tab', { name: 'My Trainings' }).click();
  await expect(page.getByText('My Training Goal')).toBeInViewport(); // the other list has slid away
  await find(page, 'negot');
  await expect(card(page, 'Negotiating With Suppliers')).toBeVisible();
});

test('who leaves a full training has to wait for the next place', async ({ signIn }) => {
  const openFirstAid = (page: Page) =>
    page.evaluate(() => openRoute!('TRAINING_DETAIL', { training: { TrainingId: 6104 } }));
  const page = await signIn(noor);
  await openFirstAid(page);
  await button(page, 'Unenroll').click();
  await expect(page.getByText('You have un-enrolled training First Aid at Work')).toBeVisible();

  const second = await signIn(ilse);
  await openFirstAid(second);
  await button(second, 'Enroll Now').click();
  await expect(button(second, 'Unenroll')).toBeVisible();

  await button(page, 'Enroll Now').click();
  await expect(page.getByText('You are in waiting List')).toBeVisible();
  await openTab(page, 'All');
  await find(page, 'first aid');
  await expect(card(page, 'First Aid at Work')).toContainText('WAITING');
});

test('a filter outlasts the app, and without one the list follows the calendar', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const lastYear = String(new Date().getFullYear() - 1);
  const openFilter = page.getByRole('button', { name: 'Open filter' }).filter({ visible: true });
  const quarters = page.getByRole('button', { name: /^Quarter \d/ }).filter({ visible: true });
  await openTab(page, 'My');
  await expect(quarters.first()).toContainText(String(Number(lastYear) + 1));
  await openFilter.click();
  await page.getByRole('button', { name: /^Year/ }).click();
  await page.getByRole('checkbox', { name: lastYear }).click();
  await page.getByRole('checkbox', { name: String(Number(lastYear) + 1) }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Year' })).toHaveCount(0);
  await button(page, 'Filter').click();
  await expect(quarters).toHaveText([`Quarter 3, ${lastYear}1`]);

  await page.waitForTimeout(400); // until it is saved
  await page.reload();
  await page.getByRole('button', { name: /^LMS/ }).click();
  await expect(quarters).toHaveText([`Quarter 3, ${lastYear}1`]);
  await expect(openFilter).toHaveAccessibleName('Open filter, in use');
  const asked = firm.asked('getEmployeeTrainingList').length;
  await openFilter.click();
  await button(page, 'Filter').click();
  await expect.poll(() => firm.asked('getEmployeeTrainingList').length).toBe(asked + 1);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await openFilter.click();
  await button(page, 'Reset').click();
  await expect(quarters.first()).toContainText(String(Number(lastYear) + 1));
  await expect(openFilter).toHaveAccessibleName('Open filter');
  await openFilter.click();
  await button(page, 'Filter').click(); // for this year, whichever that is
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.waitForTimeout(400);

  const openIn = async (year: number) => {
    await page.clock.setFixedTime(new Date(year, 5, 1));
    await page.reload();
    await page.getByRole('button', { name: /^LMS/ }).click();
  };
  await openIn(Number(lastYear) + 2);
  await expect(page.getByText('No records found.')).toBeVisible();

  // Some quarters stay those of their year.
  await openIn(Number(lastYear) + 1);
  await openFilter.click();
  await button(page, 'Quarter, All Quarters Selected').click();
  await page.getByRole('checkbox', { name: 'Quarter 4' }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Quarter' })).toHaveCount(0);
  await button(page, 'Filter').click();
  await page.waitForTimeout(400);
  await openIn(Number(lastYear) + 2);
  await expect(quarters.first()).toContainText(String(Number(lastYear) + 1));
});

test('a manager sees how far the team is, also when one of the lists fails', async ({ signIn, firm }) => {
  const security = courses(firm.state.firms[0]).find(({ name }) => name === 'Information Security for Everybody')!;
  placeOf(security, noor)!.watched = [0];
  const page = await signIn(tobias);
  await openTab(page, 'My');
  await expect(page.getByText(/^Quarter \d/).first()).toBeVisible();
  firm.setFaults({ next: { path: 'getEmployeeTrainingList', answer: 500 } });
  await page.getByRole('tab', { name: 'Team Trainings' }).click();
  const member = page.getByRole('button', { name: /^Noor Aldermann/ });
  await expect(member).toContainText('Not loaded');
  await member.click();
  await button(page, 'Try again').click();
  await expect(card(page, 'Freight Contracts and Customs Papers')).toContainText('Post-Assessment Score: 50%');
  await button(page, 'View First Aid at Work').click();
  await expect(page.getByText('For yourself, not for your team member:')).toBeVisible();
  await expect(button(page, 'Enroll Now')).toBeVisible();
  await page.goBack();
  await button(page, 'View Information Security for Everybody').click();
  await expect(button(page, 'Enrolled')).toBeVisible();
  await expect(button(page, 'Download Certificate')).toBeHidden(); // only the team member has completed it
  await page.goBack();
  await page.getByRole('textbox', { name: 'Search' }).filter({ visible: true }).fill('nobody');
  await expect(shown(page).getByText('No records to display')).toBeVisible();

  const other = await signIn(kwame);
  await other.evaluate(() => openRoute!('TRAINING'));
  await expect(other.getByText('No records found.')).toBeVisible();
});
