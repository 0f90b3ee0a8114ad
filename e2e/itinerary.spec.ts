import type { Page } from '@playwright/test';

import { pdf } from '../firm/documents';
import { day } from '../firm/kit';
import { people } from '../firm/people';
import { journeys } from '../firm/travel';
import { button, choose, expect, openWork, read, test, unfold } from './fixtures';

const { tobias, priya, kwame } = people;

const inDays = (days: number, format = 'YYYY-MM-DD') => day(days).format(format);

test.use({ allowedErrors: [/status of (409|500)|ERR_/] });

const noMail = (path: string) => ({ next: { path, answer: 500, body: { Message: 'No mail (try later)' } } });

const option = (page: Page, name: string) => page.getByRole('button', { name, expanded: false });
const yes = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
const field = (page: Page, name: string, place = 0) => page.getByLabel(name, { exact: true }).nth(place);

/** Opens the options for the only schedule of a request. */
async function openOptions(page: Page, number: string) {
  await page.getByRole('button', { name: number }).filter({ visible: true }).click();
  await unfold(page.getByRole('button', { name: 'Aarhaven - ' }));
  await page.getByRole('button', { name: /(Add|View) Itinerary Options/ }).click();
}

async function openAsDesk(page: Page, number: string) {
  await page.evaluate(() => openRoute!('TRAVEL', { currentpage: 1 }));
  await openOptions(page, number);
}

/** Fills in a round trip. */
async function fillOption(page: Page, carrier: string) {
  await button(page, 'Add Itinerary Option').click();
  for (const [place, days] of [16, 17].entries()) {
    await field(page, 'Departure Date', place).fill(`${inDays(days)}T07:10`);
    await field(page, 'Arrival Date', place).fill(`${inDays(days)}T10:25`);
    await field(page, 'Total Duration, hours', place).fill('3');
    await field(page, 'Total Duration, minutes', place).fill('15');
    await field(page, 'Carrier', place).fill(carrier);
  }
  await choose(page, 'Currency', 'EUR');
  for (const [name, text] of [
    ['Total Fare', '972'],
    ['Date Change Charges', '60'],
    ['Cancellation Charges', '120.5'],
    ['Baggage', '1 x 23 kg'],
    ['Ticketing Dead Line', '20 March, noon'],
  ]) {
    await field(page, name).fill(text);
  }
}

async function addOption(page: Page, carrier: string) {
  await fillOption(page, carrier);
  const loaded = page.waitForResponse(/GetItineraryDocumentOptions/); // again, on the way back
  await button(page, 'SAVE').click();
  await loaded;
}

async function pick(page: Page, name: string) {
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Select document to upload').click();
  await (await choosing).setFiles({ name, mimeType: 'application/pdf', buffer: pdf(name) });
}

async function upload(page: Page, name: string) {
  await pick(page, name);
  await expect(button(page, name)).toBeVisible();
}

test('the desk offers ways to travel until the manager approves one', async ({ signIn, firm }) => {
  const desk = await signIn(priya);
  await openAsDesk(desk, 'TR-0124');
  await addOption(desk, 'Skerry Rail');
  // What has arrived is not missing without a word, or it would be sent again.
  firm.setFaults({ next: { path: 'GetItineraryDocumentOptions', answer: 500 } });
  await pick(desk, 'Offers.pdf');
  await button(desk, 'Try again').click();
  await expect(button(desk, 'Offers.pdf')).toBeVisible();
  await button(desk, 'Notify Manager for Options').click();
  await expect(desk.getByText('Itinerary options has been sent to Manager for review.')).toBeVisible();

  const manager = await signIn(tobias);
  await openWork(manager, 'Travel & Expense', 'Itinerary Request 1');
  firm.setFaults({ next: { path: 'GetItineraryDocumentOptions', answer: 500 } });
  await openOptions(manager, 'TR-0124');
  await button(manager, 'Approve Selected Option').click();
  await expect(manager.getByText('Please select an Itinerary option')).toBeVisible();
  expect(firm.asked('Travel/UpdateIternaryStatus')).toEqual([]);
  const comment = manager.getByRole('textbox', { name: 'Approver Comments' });
  await comment.fill('Is there one in the afternoon?');
  await button(manager, 'Try again').click();
  await expect(button(manager, 'Offers.pdf')).toBeVisible();
  await expect(comment).toHaveValue('Is there one in the afternoon?');
  await button(manager, 'Need More Options').click();
  await expect(manager.getByRole('heading', { name: 'Travel Details' })).toBeVisible();

  await addOption(desk, 'Northern Line');
  await button(desk, 'Notify Manager for Options').click();
  await openWork(manager, 'Travel & Expense', 'Itinerary Request 1');
  await openOptions(manager, 'TR-0124');
  await button(manager, 'Select Northern Line > Northern Line - Round Trip').click();
  await unfold(option(manager, 'Northern Line'));
  firm.setFaults({ next: { path: 'SendApprovalNotification', answer: 'lost' } });
  await button(manager, 'Approve Selected Option').click();
  await expect(manager.getByText('Selected Itinerary option has been approved.')).toBeVisible();
  await expect(button(manager, 'Approve Selected Option')).toBeHidden();
  await expect(button(manager, 'History')).toBeVisible();

  await button(desk, 'Back').click();
  await expect(button(desk, 'Ticket Booked')).toBeVisible();
});

test('the way back is moved by a day, which costs more, and the manager approves it', async ({ signIn, firm }) => {
  const desk = await signIn(priya);
  await openAsDesk(desk, 'TR-0122');
  await unfold(option(desk, 'Skerry Air'));
  await button(desk, 'Modify').click();
  await choose(desk, 'Departure/Return', 'Return');
  await button(desk, 'Save').click();
  await expect(desk.getByText('Please select change date')).toBeVisible();
  await field(desk, 'Change Date').fill(inDays(16));
  await field(desk, 'Change Fare').fill('120.5');
  await expect(desk.getByRole('button', { name: `Approver, ${tobias.name}` })).toBeVisible();
  firm.setFaults(noMail('Notification/SendNotification'));
  await button(desk, 'Save').click();
  await expect(desk.getByText('No mail (try later)')).toBeVisible();
  // It is stored and can't be changed any more: what was edited would be another change.
  await field(desk, 'Reason for Change').fill('The ship is late');
  await button(desk, 'Save').click();
  await expect(desk.getByRole('alertdialog')).toContainText('This change is already saved');
  await desk.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await expect(desk.getByText('Itinerary changes saved successfully')).toBeVisible();
  expect(firm.asked('InsertTravelItineraryChange')).toHaveLength(1);

  const manager = await signIn(tobias);
  await openWork(manager, 'Travel & Expense', 'Itinerary Request 1');
  await openOptions(manager, 'TR-0122');
  await unfold(option(manager, 'Skerry Air'));
  await expect(manager.getByText('EUR 184.50')).toBeVisible();
  firm.setFaults(noMail('Notification/SendNotification'));
  await button(manager, 'History').click();
  await button(manager, 'Approve').click();
  await expect(manager.getByText('No mail (try later)')).toBeVisible();
  await button(manager, 'History').click();
  await button(manager, 'Approve').click(); // now only the notice is missing
  await expect(manager.getByText('Itinerary Change has been approved')).toBeVisible();
  expect(firm.asked('UpdateTicketHistory')).toHaveLength(1);
  await unfold(option(manager, 'Skerry Air'));
  await expect(manager.getByText('EUR 305.00')).toBeVisible();
  await expect(manager.getByText(`Gdynia - 17:00 ${inDays(16, 'DD-MMM-YYYY')}`)).toBeVisible();
});

test('what the desk adds without an answer is there once, beside an equal older one', async ({ signIn, firm }) => {
  const desk = await signIn(priya);
  const journey = (number: string) => journeys(firm.state.firms[0]).find((one) => one.number === number)!;
  const unanswered = 'Something went wrong. Please try again.';

  /** Adds three equal ones; the second never arrives at first, the answer for the third gets lost. */
  const addThree = async (path: string, save: string, fill: () => Promise<void>) => {
    for (const answer of [undefined, 'none', 'lost'] as const) {
      await fill();
      if (answer) {
        firm.setFaults({ next: { path, answer } });
        await button(desk, save).click();
        await expect(desk.getByText(unanswered)).toBeVisible();
      }
      await button(desk, save).click();
      await expect(desk.getByRole('heading', { name: 'Itinerary Options' }).first()).toBeVisible();
    }
  };

  await openAsDesk(desk, 'TR-0124');
  const before = journey('TR-0124').options.length;
  await addThree('InsertTravelIternary', 'SAVE', () => fillOption(desk, 'Skerry Rail'));
  expect(journey('TR-0124').options.length - before).toBe(6); // there and back

  await openAsDesk(desk, 'TR-0122');
  await unfold(option(desk, 'Skerry Air'));
  await addThree('InsertTravelItineraryChange', 'Save', async () => {
    await button(desk, 'Modify').click();
    await field(desk, 'Change Date').fill(inDays(16));
    await field(desk, 'Change Fare').fill('120.5');
    await expect(desk.getByRole('button', { name: `Approver, ${tobias.name}` })).toBeVisible();
  });
  expect(journey('TR-0122').changes).toHaveLength(3);
  await addThree('InsertTravelItineraryTicket', 'Save', async () => {
    await button(desk, 'Add Ticket').click();
    await field(desk, 'Ticket Number').fill('SK-77120');
    await field(desk, 'Ticket Purchase Date').fill(inDays(0));
    await field(desk, 'Ticket Validity in Days').fill('30');
    await field(desk, 'Booking Ref. No.').fill('Q2LM8X');
  });
  expect(journey('TR-0122').tickets).toHaveLength(3);
});

test('a ticket is saved once, and an approved option can give way to another', async ({ signIn, firm }) => {
  const desk = await signIn(priya);
  await openAsDesk(desk, 'TR-0122');
  await unfold(option(desk, 'Skerry Air'));
  await button(desk, 'Add Ticket').click();
  await button(desk, 'Save').click();
  await expect(desk.getByRole('alertdialog')).toContainText('Please enter ticket number');
  await button(desk, 'OK').click();
  await field(desk, 'Ticket Number').fill('SK-77120');
  await field(desk, 'Ticket Purchase Date').fill(inDays(0));
  await field(desk, 'Ticket Validity in Days').fill('-30');
  await field(desk, 'Booking Ref. No.').fill('Q2LM8X');
  firm.setFaults({ next: { path: 'InsertTravelTicketDocs', answer: 'lost' } });
  await pick(desk, 'Ticket.pdf');
  await read(desk, 'Something went wrong. Please try again.');
  await upload(desk, 'Ticket.pdf'); // the traveller sees it once
  firm.setFaults({ next: { path: 'Travel/InsertTravelItineraryTicket', answer: 'lost' } });
  await button(desk, 'Save').click();
  await expect(desk.getByText('Something went wrong. Please try again.')).toBeVisible();
  firm.setFaults(noMail('SendEmailNotificationOnly'));
  await button(desk, 'Save').click();
  await expect(desk.getByText('No mail (try later)')).toBeVisible();
  await button(desk, 'Save').click();
  await expect(desk.getByText('Travel Itinerary Ticket saved successfully')).toBeVisible();
  expect(firm.asked('Travel/InsertTravelItineraryTicket')).toHaveLength(1);

  await button(desk, 'Ticket Information').click();
  const opening = Promise.race([desk.waitForEvent('popup'), desk.waitForEvent('download')]);
  await button(desk, 'Ticket.pdf').click();
  const opened = await opening;
  if ('close' in opened) await opened.close();
  await desk.bringToFront();

  await button(desk, 'Back').click();
  await button(desk, 'Ticket Booked').click();
  await expect(desk.getByText('Ticket booked successfully.')).toBeVisible();
  const traveller = await signIn(kwame);
  await traveller.evaluate(() => openRoute!('TRAVEL', {}));
  await traveller.getByRole('button', { name: 'TR-0122' }).click();
  await unfold(traveller.getByRole('button', { name: 'Aarhaven - ' }));
  await button(traveller, 'View Travel Ticket').click();
  await expect(button(traveller, 'Ticket.pdf')).toBeVisible();

  await button(desk, 'View Itinerary Options').click();
  await unfold(option(desk, 'Skerry Air'));

  await button(desk, 'Cancel').click();
  firm.setFaults({ next: { path: 'UpdateIternaryStatus', answer: 409, body: { Message: 'The carrier is closed' } } });
  await yes(desk);
  await expect(desk.getByText('The carrier is closed')).toBeVisible();
  await button(desk, 'Cancel').click();
  await yes(desk);
  await desk.getByRole('button', { name: 'Delete Skerry Air' }).click();
  await yes(desk);
  await expect(desk.getByText('No itinenary options available')).toBeVisible();

  // What is typed before the currencies are there stays.
  firm.setFaults({ next: { path: 'GetLookupItemsByType', late: 2000 } });
  await button(desk, 'Add Itinerary Option').click();
  await field(desk, 'Source').fill('Port-of-Aarhaven');
  await choose(desk, 'Currency', 'EUR');
  await expect(field(desk, 'Source')).toHaveValue('Port-of-Aarhaven');
});
