/*
 * Plays visits to the team directory, the profile, the documents and the news against a practice
 * firm whose faults can be set. Each sign-in hands back the page of that person, and the firm
 * keeps what was asked, so the checks look at the screen as well as at the calls sent. A fault is
 * set before the step that runs into it, and a held answer waits until the test releases it.
 */
import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { button, choose, expect, test } from './fixtures';

const { noor, tobias, ilse } = people;

// The 500 comes from the faults for the directory, the profile and the document list, the 401 from
// the one for the video.
test.use({ allowedErrors: [/status of (401|500)/] });

test('somebody looks for colleagues, and sees who is there', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await page.evaluate(() => openRoute!('TEAM'));
  // Matches collapsed cards and is looked up anew at each use, so a card that was opened drops out
  // of it.
  const cards = page.getByRole('button', { expanded: false });
  const field = page.getByRole('textbox', { name: 'Search' });
  const search = async (text: string) => {
    await field.fill(text);
    await button(page, 'Search').click();
  };
  await expect(cards.first()).toContainText('Ada Brennecke');

  await search('a');
  await expect(cards.first()).toContainText('Ada Brennecke');
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(20);
  await search('nobody/at all?');
  await expect(page.getByText('No records to display')).toBeVisible();
  // Slash, space and question mark travel encoded; a bare slash would split the text into two
  // parts of the path, and a bare question mark would start a query.
  expect(firm.received.at(-1)!.path).toMatch(/\/1048\/nobody%2Fat%20all%3F$/);
  await search('..');
  // Two dots alone would be resolved as the parent folder, even when encoded, so the text goes out
  // with a space behind it.
  await expect.poll(() => firm.received.at(-1)!.path).toMatch(/\/1048\/\.\.%20$/);

  // What is shown stays when a search fails.
  await search(' tobias ');
  await expect(cards).toHaveCount(1);
  firm.setFaults({ next: { path: 'employees', answer: 500, body: { Message: 'The directory is closed' } } });
  await search('ilse');
  await expect(page.getByText('The directory is closed')).toBeVisible();
  await expect(cards).toContainText('Tobias Lindqvist');
  await expect(field).toHaveValue('ilse');

  const manager = await signIn(tobias);
  await expect(cards.getByRole('img', { name: 'Out' })).toBeVisible();
  await button(manager, 'Check-In').click();
  // The check-in has to reach the firm before the other page searches again, or the card could
  // still say Out.
  await expect.poll(() => firm.asked('SaveAttendanceTransaction').length).toBe(1);
  await search('tobias');
  // Without exact, In would match any name that contains these two letters, in whatever case.
  await expect(cards.getByRole('img', { name: 'In', exact: true })).toBeVisible();
  await cards.click();
  await expect(page.getByRole('link', { name: tobias.userName })).toBeVisible();
  await expect(page.getByRole('link', { name: '+44 7700 900305' })).toBeVisible();

  await button(page, 'Reset').click();
  await expect(field).toHaveValue('');
  await expect(cards.first()).toContainText('Ada Brennecke');
});

test('the profile tells what the firm knows, and of a passport only where there is one', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  firm.setFaults({ next: { path: 'GetEmployeeDetails', answer: 500 } });
  await button(page, 'My profile').click();
  await button(page, 'Try again').click();
  await expect(page.getByRole('button', { expanded: false })).toHaveCount(6);
  await button(page, 'Bank Details').click();
  await expect(page.getByText('Quay Bank - Aarhaven')).toBeVisible();
  await expect(page.getByText('QUAY0104')).toBeVisible();
  await button(page, 'Passport & Visa Details').click();
  await expect(page.getByText('Passport Number')).toBeVisible();
  await button(page, 'Show the photo').click();
  await expect(page.getByRole('heading', { name: noor.name })).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByRole('heading', { name: 'My Profile' })).toBeVisible();

  const other = await signIn(ilse);
  await button(other, 'My profile').click();
  await button(other, 'Passport & Visa Details').click();
  await expect(other.getByText('Visa Expiry Date')).toBeVisible();
  // The visa line is awaited first, so a missing passport number cannot just mean that the section
  // is still empty.
  await expect(other.getByText('Passport Number')).toBeHidden();
});

test('two papers of one name are two papers, and each stands under its own category', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const open = async () => {
    // The paper may open in a new window or come as a download. Both waits start before the click,
    // as an event that fires earlier would be missed.
    const opened = Promise.race([page.waitForEvent('popup'), page.waitForEvent('download')]);
    await button(page, 'Payslip.pdf').click();
    await opened;
  };
  const sent = () => firm.received.filter(({ path }) => path.includes('DownloadBulkUploadedDocument'));
  await page.evaluate(() => openRoute!('DOCUMENTS'));
  await open();
  await open();
  expect(sent()).toHaveLength(1);

  firm.setFaults({ next: { path: 'GetUploadDocumentList', held: true } });
  await choose(page, 'Pay and Taxes', 'Pay and Taxes');
  await expect(page.getByRole('dialog', { name: 'Loading' })).toBeVisible();
  firm.setFaults({ release: true });

  await choose(page, 'Pay and Taxes', 'Special Payments');
  await open();
  // Both papers are called Payslip.pdf; the third part from the end of the path, 1 and then 2,
  // tells them apart. A copy kept by name alone would have left the second call out.
  expect(sent().map(({ path, status }) => [path.split('/').at(-3), status])).toEqual([
    ['1', 200],
    ['2', 200],
  ]);

  firm.setFaults({ next: { path: 'GetUploadDocumentList', answer: 500 } });
  await choose(page, 'Special Payments', 'Letters and Contracts');
  await expect(button(page, 'Try again')).toBeVisible();
  // Papers of the previous category must not stay under the new one while its list is missing.
  await expect(button(page, 'Payslip.pdf')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(button(page, 'Employment_Contract.pdf')).toBeVisible();
  await choose(page, 'Letters and Contracts', 'Certificates');
  await expect(page.getByText('No records to display')).toBeVisible();
});

const image = (page: Page, name: string) => page.getByRole('button', { name }).locator('img[src^="data:image/png"]');

test('news are read, leafed through and watched', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  // Set before the screen opens, as opening it fetches the pictures. The answer waits until the
  // search has hidden its item, and has to show once the field is empty again.
  firm.setFaults({ next: { path: 'FetchDocument/7105', held: true } });
  await page.evaluate(() => openRoute!('NEWS'));
  await expect(image(page, 'Pictures: The new depot')).toBeAttached();

  // A picture comes while its item is hidden.
  const field = page.getByRole('textbox', { name: 'Search news....' });
  await button(page, 'Search').click();
  await expect(page.getByText('Please enter relevant topic')).toBeVisible();
  await field.fill('ELECTION');
  await expect(page.getByText('New lunch menu')).toBeHidden();
  firm.setFaults({ release: true });
  await field.fill('');
  await expect(image(page, 'Text: New lunch menu')).toBeAttached();

  await page.getByRole('button', { name: /^Works council election/ }).click();
  const popup = page.getByRole('dialog');
  await expect(popup).toContainText('Bring your staff card');
  await expect(popup).not.toContainText('Stolen');
  await button(page, 'Close').click();

  await page.getByRole('button', { name: 'Pictures: The new depot' }).click();
  await expect(button(page, 'Previous picture')).toBeDisabled();
  await button(page, 'Next picture').click();
  await button(page, 'Next picture').click();
  await expect(popup.getByLabel('Picture 3 of 3')).toBeVisible();
  await expect(button(page, 'Next picture')).toBeDisabled();
  await button(page, 'Close').click();

  firm.setFaults({ next: { path: 'StreamVideo', answer: 401 } });
  await page.getByRole('button', { name: 'Video: How our cranes' }).click();
  await button(page, 'Try again').click();
  // A position above 0 shows that the video really plays; the element alone could be there without
  // any data.
  await expect
    .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0);
});
