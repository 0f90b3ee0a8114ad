import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people, type Person } from '../firm/people';
import { button, choose, expect, setVisible, signOut, test, unfold } from './fixtures';

const tomorrow = dayjs().add(1, 'day');
const accountPassword = 'meeting1';

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
/** The list is loaded again by then. */
const showOwn = async (page: Page) => {
  const loaded = page.waitForResponse(/getMyBookingList/);
  await tab(page, 'My Bookings');
  await (await loaded).finished();
};
const openRooms = (page: Page) => page.evaluate(() => openRoute!('CONFERENCE_BOOKING'));
const email = (page: Page) => page.getByRole('textbox', { name: 'Email' });

async function logIn(page: Page, person: Person) {
  await email(page).fill(person.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(accountPassword);
  await button(page, 'LOGIN').click();
  await expect(email(page)).toHaveCount(0);
}

/** Tomorrow from ten to half past, in the Quay Room unless it is online only. */
async function plan(page: Page, type: 'Both' | 'Online Meeting', subject: string) {
  await page.getByRole('radio', { name: type }).click();
  await page.getByLabel('Start Date').fill(tomorrow.format('YYYY-MM-DD'));
  await page.getByLabel('Start Time').fill('10:00');
  await page.getByLabel('End Time').fill('10:30');
  if (type === 'Both') {
    await choose(page, 'Select Floor', 'Second Floor');
    await choose(page, 'Select Room', 'Quay Room');
  }
  await page.getByRole('textbox', { name: 'Subject' }).fill(subject);
  await button(page, 'Required Participants').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('amal');
  await page.getByRole('radio', { name: 'amal' }).click();
  await expect(page.getByRole('textbox', { name: 'Search' })).toHaveCount(0);
}
async function checkRoom(page: Page) {
  await button(page, 'CHECK AVAILABILITY').click();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
}
async function isBooked(page: Page) {
  await expect(page.getByText('Please check My Bookings section.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
}

test.use({ allowedErrors: [/status of (400|401|404|500)|ERR_EMPTY_RESPONSE/] });

test('a meeting is made once, moves with its booking, and ends when another company holds it', async ({
  page,
  context,
  signIn,
  firm,
}) => {
  await signIn(people.noor);
  await openRooms(page);
  await plan(page, 'Both', 'Foundries');
  await choose(page, 'Virtual Room', 'GoToMeeting');
  await logIn(page, people.noor);
  await choose(page, 'Virtual Room', 'MS Teams');
  await expect(email(page)).toHaveValue('');
  await email(page).fill('noor@');
  await button(page, 'LOGIN').click();
  await expect(page.getByText('Email is invalid')).toBeVisible();
  await email(page).fill(people.noor.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(people.noor.password);
  await button(page, 'LOGIN').click();
  await expect(page.getByText('Login failed')).toBeVisible();
  await logIn(page, people.noor);
  await page.getByRole('radio', { name: 'Both' }).click(); // changes nothing

  await checkRoom(page);
  firm.setFaults({ next: { path: 'insertBookings', answer: 500, body: { Message: 'The calendar is down.' } } });
  await button(page, 'BOOK A ROOM').click();
  await expect(page.getByText('The calendar is down.')).toBeVisible();
  firm.setFaults({ next: { path: 'insertBookings', answer: 'lost' } });
  await button(page, 'BOOK A ROOM').click();
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await button(page, 'BOOK A ROOM').click();
  await isBooked(page);
  expect(firm.asked('insertBookings')).toHaveLength(2);
  expect(firm.asked('me/events')).toHaveLength(1);

  await showOwn(page);
  const booking = page.getByRole('button', { name: /^Foundries/ });
  await expect(booking).toHaveCount(1);
  await unfold(booking);
  const opened = context.waitForEvent('page');
  await button(page, 'MS Teams').click();
  const meeting = await opened;
  const at = (time: string) => `${tomorrow.format('DD-MMM-YYYY')} ${time}`;
  await expect(meeting.getByText(`MS Teams, ${at('10:00')} - ${at('10:30')}`)).toBeVisible();
  await expect(meeting.getByText(people.amal.userName)).toBeVisible();

  await button(page, 'RESCHEDULE').click();
  await page.getByLabel('End Time').fill('11:30');
  await page.getByLabel('Start Time').fill('11:00');
  await checkRoom(page);
  await button(page, 'UPDATE').click();
  await isBooked(page);
  await meeting.reload();
  await expect(meeting.getByText(`MS Teams, ${at('11:00')} - ${at('11:30')}`)).toBeVisible();

  await showOwn(page);
  await unfold(booking);
  await button(page, 'RESCHEDULE').click();
  await choose(page, 'Virtual Room', 'Zoom');
  await checkRoom(page);
  await button(page, 'UPDATE').click();
  await isBooked(page);
  await meeting.reload();
  await expect(meeting.getByText('There is no such meeting')).toBeVisible();
  await showOwn(page);
  await unfold(booking);
  await expect(button(page, 'Zoom Us')).toBeVisible();

  firm.state.firms[0].settings.ZoomMeetingAccessToken = '';
  const later = await signIn(people.noor);
  await openRooms(later);
  await showOwn(later);
  await unfold(later.getByRole('button', { name: /^Foundries/ }));
  await button(later, 'DELETE').click();
  await button(later, 'Yes').click();
  await expect(later.getByText('Your firm’s account with Zoom Us has ended')).toBeVisible();
  await button(later, 'Yes').click();
  await expect(later.getByText('Booking deleted successfully.')).toBeVisible();
});

test('a login that has ended is asked for again, and nobody else works with it', async ({ page, signIn, firm }) => {
  await page.clock.install();
  await signIn(people.noor);
  await openRooms(page);
  await plan(page, 'Both', 'Foundries');
  await choose(page, 'Virtual Room', 'GoToMeeting');
  await logIn(page, people.noor);
  await checkRoom(page);
  await setVisible(page, false);
  await page.clock.setSystemTime(dayjs().add(61, 'minute').toDate());
  await setVisible(page, true);
  await button(page, 'BOOK A ROOM').click();
  await logIn(page, people.noor);
  await isBooked(page);

  await showOwn(page);
  const booking = page.getByRole('button', { name: /^Foundries/ });
  await unfold(booking);
  firm.setFaults({ next: { path: 'deleteBooking', answer: 500, body: { Message: 'The calendar is down.' } } });
  const remove = async () => {
    await button(page, 'DELETE').click();
    await button(page, 'Yes').click();
  };
  await remove();
  await expect(page.getByText('The calendar is down.')).toBeVisible();
  await remove();
  await expect(page.getByText('GoToMeeting has no such meeting')).toBeVisible();
  await button(page, 'Yes').click();
  await expect(page.getByText('Booking deleted successfully.')).toBeVisible();
  await expect(booking).toHaveCount(0);
  await signOut(page);

  await page.getByRole('textbox', { name: /Work email address/ }).fill(people.ilse.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(people.ilse.password);
  await button(page, 'Sign in').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  const meetings = async () => (await page.request.get('/practice/meetings')).json();
  const planQuality = async () => {
    await openRooms(page);
    await plan(page, 'Both', 'Quality');
    await choose(page, 'Virtual Room', 'GoToMeeting');
    await expect(email(page)).toHaveValue('');
    await logIn(page, people.ilse);
    await checkRoom(page);
    await button(page, 'BOOK A ROOM').click();
  };
  firm.setFaults({ next: { path: 'insertBookings', answer: 400, body: { Message: 'The room is being painted.' } } });
  await planQuality();
  await expect(page.getByText('The room is being painted.')).toBeVisible();
  // The meeting waits for its booking, also when the session ends.
  firm.setFaults({ sessions: 'expired' });
  await button(page, 'BOOK A ROOM').click();
  await button(page, 'Sign in').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  expect(await meetings()).toHaveLength(1);
  await openRooms(page);
  await expect(page.getByRole('textbox', { name: 'Subject' })).toHaveValue('Quality');
  await button(page, 'Back').click();
  await button(page, 'Yes').click();
  await expect.poll(meetings).toEqual([]);
  await planQuality();
  await isBooked(page);
  expect(await meetings()).toMatchObject([{ subject: 'Quality', account: people.ilse.userName }]);
});
