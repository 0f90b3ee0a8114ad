import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { pdf } from '../firm/documents';
import { people } from '../firm/people';
import { journeys } from '../firm/travel';
import { button, choose, expect, openWork, signOut, test, unfold } from './fixtures';

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const openList = (page: Page) => page.evaluate(() => openRoute!('TRAVEL', {}));
const radio = (page: Page, question: string, answer: string) =>
  page.getByRole('radiogroup', { name: question }).getByRole('radio', { name: answer });
const isPresent = (page: Page, step: string) =>
  expect(page.getByRole('listitem').filter({ hasText: step })).toHaveAttribute('aria-current', 'step');
const yes = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();

async function start(page: Page) {
  await openList(page);
  await page.getByRole('button', { name: 'New travel request' }).click();
  await choose(page, 'Select Purpose', 'Supplier Audit');
  await radio(page, 'Work Type', 'Non Client').click();
}

async function addSchedule(page: Page, returnDay?: string) {
  await button(page, 'Add Schedule').click();
  await page.getByRole('textbox', { name: 'Source', exact: true }).fill('Aarhaven');
  await page.getByRole('textbox', { name: 'Destination', exact: true }).fill('Porto');
  await page.getByLabel('Depart On').fill(inDays(20));
  await choose(page, 'Select Travel Mode', 'Flight');
  await choose(page, 'Select Travel Class', 'Premium Economy');
  if (returnDay) {
    await radio(page, 'Book Return Ticket', 'Yes').click();
    await page.getByLabel('Return Depart On').fill(returnDay);
  }
  await button(page, 'Add Schedule').click();
}

async function addHotel(page: Page) {
  await button(page, 'Add Accommodation').click();
  await page.getByRole('textbox', { name: 'City' }).fill('Porto');
  await page.getByLabel('From').fill(inDays(20));
  await page.getByLabel('To', { exact: true }).fill(inDays(24));
  await choose(page, 'Select City Category', 'Large City');
  await choose(page, 'Select Accommodation Type', 'Hotel');
  await button(page, 'Add Accommodation').click();
}

test('a journey abroad with an advance goes to the manager, who changes it and leaves it hers', async ({
  signIn,
  firm,
}) => {
  const page = await signIn(people.noor);
  await start(page);
  // The second press comes where "Bill To" lies behind the list; its own list would be in the way then.
  await page.getByRole('button', { name: 'Supplier Audit' }).click();
  await page.getByRole('radio', { name: 'Supplier Audit' }).click({ clickCount: 2, delay: 60 });
  await radio(page, 'Travel Type', 'Overseas').click();
  await expect(page.getByText('Traveller(s) Passport will expire in next 6 months.')).toBeVisible();
  await button(page, 'Next').click();
  await expect(page.getByText('Please select country')).toBeVisible();
  await choose(page, 'Country', 'Portugal');
  await radio(page, 'Advance Required', 'Yes').click();
  await button(page, 'Add Amount').click();
  await page.getByRole('textbox', { name: 'Advance Amount' }).fill('1500.60');
  await choose(page, 'Advance Payment Mode', 'Bank Transfer');
  await button(page, 'Save').click();
  await expect(page.getByText('EUR 1,500.60 - Bank Transfer')).toBeVisible();
  await button(page, 'Next').click();

  await addSchedule(page, inDays(24));
  await expect(page.getByText('Aarhaven - Porto, Porto - Aarhaven')).toBeVisible();
  await button(page, 'Next').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Please add accommodation')).toBeVisible();
  await addHotel(page);
  await button(page, 'Submit').click();
  await yes(page);
  await expect(page.getByText('Travel Request has been submitted successfully.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByRole('button', { name: /^TR-/ }).first()).toContainText('TR-0132');

  const manager = await signIn(people.tobias);
  await openWork(manager, 'Travel & Expense', 'Travel Request 3');
  await manager.getByRole('button', { name: 'TR-0132' }).click();
  await manager.getByRole('button', { name: 'Edit' }).waitFor();
  const { details } = journeys(firm.state.firms[0])[0];
  details.Description = 'Changed since'; // by another device
  details.ListTravelSchedule[0].DepartOn = `${inDays(19)}T18:30:00Z`; // as other services write the next midnight here
  await manager.getByRole('button', { name: 'Edit' }).click();
  await expect(manager.getByRole('textbox', { name: 'Description' })).toHaveValue('Changed since');
  await expect(radio(manager, 'On Behalf', 'Team Member')).toBeChecked();
  await manager.getByRole('textbox', { name: 'Description' }).fill('Audit of the cork plant');
  await button(manager, 'Next').click();
  await button(manager, 'Next').click();
  await expect(button(manager, 'Save as Draft')).toBeHidden();
  details.ListTravelSchedule[0].LeavingTo = 'Faro'; // by its owner, while he writes
  await button(manager, 'Submit').click();
  await button(manager, 'No').click(); // to saving his over it
  await button(manager, 'Submit').click();
  await yes(manager);
  await expect(manager.getByText('Travel Request has been saved successfully.')).toBeVisible();
  await expect(manager.getByText('Audit of the cork plant')).toBeVisible();
  await expect(manager.getByText(people.noor.name).filter({ visible: true }).first()).toBeVisible();
  await expect(button(manager, 'APPROVE')).toBeVisible();
  const sent = firm.asked('InsertTravelRequest')[1].body.TravelRequestDetails;
  expect([sent.OnBehalf, sent.SubmittedFor, sent.SubmittedBy]).toEqual(['T', people.noor.id, people.tobias.id]);
  expect(sent.ListTravelSchedule[0].DepartOn).toBe(inDays(20));
});

test.describe('when the notice fails', () => {
  test.use({ allowedErrors: [/status of (401|500)|ERR_/] });

  test('a draft is submitted later, as the one request that it is', async ({ page, signIn, firm }) => {
    firm.setFaults({ lists: 'retold' }); // which changes nothing
    await signIn(people.noor);
    await start(page);
    await button(page, 'Next').click();
    await addSchedule(page);
    await button(page, 'Next').click();
    await button(page, 'Save as Draft').click();
    await expect(page.getByText('Travel Request has been saved successfully.')).toBeVisible();
    await signOut(page);

    const again = await signIn(people.noor);
    await openList(again);
    await again.getByRole('button', { name: 'TR-0132' }).click();
    await again.getByRole('button', { name: 'Edit' }).click();
    await button(again, 'Next').click();
    await button(again, 'Next').click();
    await radio(again, 'Accommodation Required', 'No').click();
    firm.setFaults({ next: { path: 'SendNotification', answer: 500, body: { Message: 'The mail is down.' } } });
    await button(again, 'Submit').click();
    await yes(again);
    await expect(again.getByText('The mail is down.')).toBeVisible();
    // What is edited meanwhile is stored in the same request, whatever was answered for it.
    await button(again, 'Back').last().click();
    await button(again, 'Back').last().click();
    await again.getByRole('textbox', { name: 'Description' }).fill('Audit');
    await button(again, 'Next').click();
    await button(again, 'Next').click();
    await button(again, 'Submit').click();
    await yes(again);
    await button(again, 'OK').click();
    const stored = firm.asked('InsertTravelRequest').map(({ body }) => body.TravelRequestDetails.TravelRequestId);
    expect(stored).toEqual([null, expect.any(Number), stored[1]]);
    await button(again, 'Back').click();
    await expect(again.getByRole('button', { name: /^TR-/ }).filter({ hasText: 'Submitted' })).toHaveCount(2);
    await expect(again.getByRole('button', { name: /^TR-/ })).toHaveCount(4);

    const manager = await signIn(people.tobias);
    await openWork(manager, 'Travel & Expense', 'Travel Request 3');
  });

  test('a new request is stored once, even if the session ends, and left only after a question', async ({
    page,
    signIn,
    firm,
  }) => {
    await signIn(people.noor);
    await start(page);
    await button(page, 'Next').click();
    await addSchedule(page);
    await button(page, 'Next').click();
    await radio(page, 'Accommodation Required', 'No').click();
    const submit = async () => {
      await button(page, 'Submit').click();
      await yes(page);
    };
    firm.setFaults({ next: { path: 'InsertTravelRequest', answer: 'lost' } });
    await submit();
    await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
    firm.setFaults({ next: { path: 'SendNotification', answer: 500, body: { Message: 'The mail is down.' } } });
    await submit();
    await expect(page.getByText('The mail is down.')).toBeVisible();

    // The way back leads through the steps, and what was entered stays.
    await page.getByRole('button', { name: 'Back' }).first().click();
    await isPresent(page, 'Travel Schedule');
    await page.getByRole('button', { name: 'Back' }).first().click();
    await isPresent(page, 'Travel Information');
    await page.getByRole('button', { name: 'Back' }).first().click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
    await page.getByRole('textbox', { name: 'Description' }).fill('Audit');
    await button(page, 'Next').click();
    await button(page, 'Next').click();
    firm.setFaults({ sessions: 'expired' });
    await submit();
    await page.getByRole('textbox', { name: 'Password' }).fill(people.noor.password);
    await button(page, 'Sign in').click();
    await expect(page.getByText('Welcome,')).toBeVisible();
    await openList(page);
    await page.getByRole('button', { name: 'New travel request' }).click();
    await expect(page.getByRole('textbox', { name: 'Description' })).toHaveValue('Audit');
    await button(page, 'Next').click();
    await button(page, 'Next').click();
    await submit();
    await button(page, 'OK').click();
    await expect(page.getByRole('button', { name: /^TR-/ })).toHaveCount(4);
    const stored = firm.asked('InsertTravelRequest').map(({ body }) => body.TravelRequestDetails.TravelRequestId);
    expect(stored).toEqual([null, expect.any(Number), stored[1]]);
  });
});

test.describe('when an answer gets lost', () => {
  test.use({ allowedErrors: [/status of 502|ERR_/] });

  test('a request is there once, and an equal older one stays as it is', async ({ signIn, firm }) => {
    const page = await signIn(people.noor);
    const submit = async () => {
      await button(page, 'Submit').click();
      await yes(page);
    };
    const audits = () =>
      journeys(firm.state.firms[0])
        .filter(({ details }) => details.ListTravelSchedule[0]?.LeavingTo === 'Porto')
        .map(({ id, details, isSubmitted }) => [id, details.Description, isSubmitted]);

    for (const answer of [undefined, 'none', 'lost', 'gateway'] as const) {
      const older = audits();
      await start(page);
      await button(page, 'Next').click();
      await addSchedule(page);
      await button(page, 'Next').click();
      await radio(page, 'Accommodation Required', 'No').click();
      if (answer) {
        firm.setFaults({ next: { path: 'InsertTravelRequest', answer } });
        await submit();
        await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
      }
      await submit();
      await button(page, 'OK').click();
      expect(audits()).toEqual([[expect.any(Number), '', true], ...older]);
    }
  });
});

test('what one step makes wrong in another is told before a request is submitted', async ({ signIn, firm }) => {
  const page = await signIn(people.noor);
  await start(page);
  await button(page, 'Add Traveller').click();
  await choose(page, 'Select Relation', 'Colleague');
  await page.getByRole('textbox', { name: 'Name' }).fill('Ilse');
  await page.getByLabel('Date of Birth').fill('1980-01-01');
  await choose(page, 'Select Gender', 'Female');
  await button(page, 'Add Traveller').click();
  await button(page, 'Next').click();
  await addSchedule(page, inDays(24));
  await button(page, 'Next').click();
  await addHotel(page);

  // The journey is moved, its hotel is not.
  await button(page, 'Back').last().click();
  await unfold(page.getByRole('button', { name: 'Aarhaven - Porto' }));
  await button(page, 'Edit Schedule').click();
  await page.getByLabel('Depart On', { exact: true }).fill(inDays(300));
  await page.getByLabel('Return Depart On').fill(inDays(304));
  await button(page, 'Update Schedule').click();
  await button(page, 'Next').click();
  await button(page, 'Submit').click();
  const hotel = page.getByRole('button', { name: 'Porto From date should be in between travel date range' });
  await expect(hotel).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await radio(page, 'Accommodation Required', 'No').click();

  // It leads abroad now, when a passport has ended; colleagues go only after a question.
  await button(page, 'Back').last().click();
  await isPresent(page, 'Travel Schedule');
  await button(page, 'Back').last().click();
  await radio(page, 'Travel Type', 'Overseas').click();
  await choose(page, 'Country', 'Portugal');
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await expect(button(page, 'Ilse')).toBeVisible();
  await choose(page, 'Country', 'Portugal');
  await yes(page);
  await expect(button(page, 'Ilse')).toBeHidden();
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  await button(page, 'Submit').click();
  await isPresent(page, 'Travel Schedule');
  await expect(page.getByText('Depart On Date should be less than Passport Expiry Date').first()).toBeVisible();
  expect(firm.asked('InsertTravelRequest')).toEqual([]);
});

test('a look at "Domestic" costs no traveller', async ({ signIn }) => {
  const page = await signIn(people.noor);
  await openList(page);
  await page.getByRole('button', { name: 'TR-0131' }).click();
  await page.getByRole('button', { name: 'Edit' }).click();
  await radio(page, 'Travel Type', 'Domestic').click();
  await radio(page, 'Travel Type', 'Overseas').click();
  await choose(page, 'Country', 'Portugal');
  await expect(button(page, people.maximiliane.name)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('HR asks for a colleague, whose passport only matters abroad', async ({ signIn }) => {
  const page = await signIn(people.priya);
  await start(page);
  await radio(page, 'On Behalf', 'Team Member').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Please select team member')).toBeVisible();
  await choose(page, 'Employee Search', people.kwame.name);
  await radio(page, 'Travel Type', 'Overseas').click();
  await choose(page, 'Country', 'Poland');
  await button(page, 'Next').click();
  await expect(page.getByText('Travellers Passport has expired')).toBeVisible();

  // A document that is deleted is gone, whether or not the traveller is saved.
  const edit = async () => {
    await unfold(page.getByRole('button', { name: people.kwame.name, exact: true }));
    await button(page, 'Edit Traveller').click();
  };
  await radio(page, 'Travel Type', 'Domestic').click();
  await edit();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Supporting Documents' }).click();
  await (await choosing).setFiles({ name: 'Pass.pdf', mimeType: 'application/pdf', buffer: pdf('Pass') });
  await expect(button(page, 'Pass.pdf')).toBeVisible();
  await button(page, 'Update Traveller').click();
  await expect(button(page, 'Pass.pdf')).toBeVisible();
  await edit();
  await button(page, 'Delete Pass.pdf').click();
  await expect(button(page, 'Delete Pass.pdf')).toBeHidden();
  await button(page, 'Back').click();
  await yes(page);
  await expect(button(page, 'Edit Traveller')).toBeVisible();
  await expect(button(page, 'Pass.pdf')).toBeHidden();

  await button(page, 'Next').click();
  await addSchedule(page);
  await button(page, 'Next').click();
  await radio(page, 'Accommodation Required', 'No').click();
  await button(page, 'Save as Draft').click();
  await page.getByRole('button', { name: 'TR-0132' }).click();
  await page.getByRole('button', { name: 'Edit' }).click();
  await expect(page.getByRole('button', { name: 'Employee Search' })).toContainText(people.kwame.name);
  for (const step of ['Travel Schedule', 'Accommodation']) {
    await button(page, 'Next').click();
    await isPresent(page, step);
  }
  await button(page, 'Submit').click();
  await yes(page);
  await button(page, 'OK').click();

  const owner = await signIn(people.kwame);
  await openList(owner);
  await owner.getByRole('button', { name: 'TR-0132' }).click();
  await owner.getByRole('button', { name: 'Edit' }).click();
  await button(owner, 'Next').click();
  await isPresent(owner, 'Travel Schedule');
});
