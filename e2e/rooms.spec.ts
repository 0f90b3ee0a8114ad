import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people } from '../firm/people';
import { button, choose, expect, setVisible, test, unfold } from './fixtures';

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const shown = (day: string) => dayjs(day).format('DD-MMM-YYYY');

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
const openRooms = async (page: Page) => {
  await page.evaluate(() => openRoute!('CONFERENCE_BOOKING'));
  await page.getByRole('radio', { name: 'Conference' }).click();
};
const pickRoom = async (page: Page, floor: string, room: string) => {
  await choose(page, 'Select Floor', floor);
  await choose(page, 'Select Room', room);
};
const pickTimes = async (page: Page, index: number, day: string, start: string, end: string) => {
  await page.getByLabel('Start Date').nth(index).fill(day);
  await page.getByLabel('Start Time').nth(index).fill(start);
  await page.getByLabel('End Time').nth(index).fill(end);
};
const checkRoom = async (page: Page) => {
  await button(page, 'CHECK AVAILABILITY').click();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
};
const fillIn = async (page: Page, subject: string, guest: string) => {
  await page.getByRole('textbox', { name: 'Subject' }).fill(subject);
  await button(page, 'Required Participants').click();
  await page.keyboard.type(guest); // at once
  await page.getByRole('radio', { name: guest }).click();
  await expect(button(page, 'Add More Participant').first()).toBeFocused();
};
const isBooked = async (page: Page) => {
  await expect(page.getByText('Please check My Bookings section.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
};

test('a room that looked free is booked by a colleague first, for two days of the week', async ({ signIn, firm }) => {
  const tobias = await signIn(people.tobias);
  await openRooms(tobias);
  await pickTimes(tobias, 0, inDays(8), '10:30', '11:00');
  await pickRoom(tobias, 'Second Floor', 'Quay Room');
  await choose(tobias, 'Floor', 'Second Floor'); // changes nothing
  await checkRoom(tobias);
  await fillIn(tobias, 'Depots', people.ilse.userName);

  const noor = await signIn(people.noor);
  await openRooms(noor);
  await pickRoom(noor, 'Second Floor', 'Quay Room');
  await choose(noor, 'Time Zone', 'Sydney'); // where the suggested time is over
  await button(noor, 'CHECK AVAILABILITY').click();
  await expect(noor.getByText('Please select start time greater than current time')).toBeVisible();
  await choose(noor, 'Time Zone', 'Kolkata');
  await choose(noor, 'Recurrence', 'Weekly');
  await pickTimes(noor, 0, inDays(8), '10:00', '11:30');
  await noor.getByLabel('End Date').fill(inDays(14));
  await choose(noor, 'Recurrence', 'Weekly'); // changes nothing
  await button(noor, 'CHECK AVAILABILITY').click();
  await expect(noor.getByText('Please select the day/s in between start date and end date.')).toBeVisible();
  for (const day of [8, 10]) await noor.getByRole('checkbox', { name: dayjs().add(day, 'day').format('dddd') }).click();
  await expect(noor.getByText('Duration : 01 Hour 30 Minutes')).toBeVisible();
  await checkRoom(noor);
  await fillIn(noor, 'Yearly contracts', 'sales@porto-castings.example');
  await button(noor, 'BOOK A ROOM').click();
  await isBooked(noor);
  await expect(noor.getByRole('textbox', { name: 'Subject' })).toHaveValue('');
  await tab(noor, 'My Bookings');
  for (const day of [8, 10]) {
    await expect(noor.getByText(`Date: ${shown(inDays(day))}, Time: 10:00 - 11:30`)).toBeVisible();
  }
  await unfold(noor.getByRole('button', { name: shown(inDays(10)) }));
  await button(noor, 'RESCHEDULE').click();
  for (const day of [12, 9]) await noor.getByLabel('Start Date').fill(inDays(day));
  await checkRoom(noor);
  await button(noor, 'UPDATE').click();
  await isBooked(noor);
  await tab(noor, 'My Bookings');
  await expect(noor.getByText(`Date: ${shown(inDays(9))}, Time: 10:00 - 11:30`)).toBeVisible();

  await button(tobias, 'BOOK A ROOM').click();
  await expect(tobias.getByText('Time slot is not available for selected floor/room/time.')).toBeVisible();
  expect(firm.asked('insertBookings')).toHaveLength(2);

  // Left open overnight, the form suggests a time of the new day.
  await tab(noor, 'Book Room');
  await noor.clock.setFixedTime(dayjs().add(1, 'day').hour(9).toDate());
  await setVisible(noor, true);
  await expect(noor.getByLabel('Start Date')).toHaveValue(inDays(1));
});

test.describe('when something goes wrong', () => {
  test.use({ allowedErrors: [/status of 500|ERR_EMPTY_RESPONSE/] });

  test('all that can be is booked, once, and the next press books only the rest', async ({ page, signIn, firm }) => {
    await signIn(people.noor);
    await openRooms(page);
    await choose(page, 'Recurrence', 'Custom');
    const weekday = (days: number, index: number) =>
      page
        .getByRole('checkbox', { name: dayjs().add(days, 'day').format('dddd') })
        .nth(index)
        .click();
    await pickTimes(page, 0, inDays(5), '09:00', '09:30');
    await weekday(5, 0);
    await pickRoom(page, 'First Floor', 'Lantern Room');
    await checkRoom(page);
    await fillIn(page, 'Depots', people.ilse.userName);

    // One that is taken comes to one that is free.
    await button(page, 'Add Recurrence').click();
    await pickTimes(page, 1, inDays(2), '14:30', '15:30');
    await weekday(2, 1);
    await button(page, 'BOOK A ROOM').click();
    await expect(page.getByText('Please check availability for selected floor/room/time.')).toBeVisible();
    await button(page, 'CHECK AVAILABILITY').click();
    await expect(page.getByText('Time slot is not available for selected floor/room/time.')).toBeVisible();
    expect(firm.asked('insertBookings')).toHaveLength(0);

    await pickTimes(page, 1, inDays(2), '16:00', '16:30');
    await button(page, 'Add Recurrence').click();
    await pickTimes(page, 2, inDays(7), '09:00', '09:30');
    await weekday(7, 2);
    await checkRoom(page);
    firm.setFaults({ next: { path: 'insertBookings' } });
    firm.setFaults({ next: { path: 'insertBookings', answer: 500, body: { Message: 'The calendar is down.' } } });
    firm.setFaults({ next: { path: 'insertBookings', answer: 'lost' } });
    await button(page, 'BOOK A ROOM').click();
    await expect(
      page.getByText(`${shown(inDays(2))}, 16:00 - 16:30: The calendar is down.`, { exact: false }),
    ).toBeVisible();
    await button(page, 'OK').click();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await button(page, 'BOOK A ROOM').click();
    await isBooked(page);
    const sent = firm.asked('insertBookings').map(({ body }) => body.Booking.BookingDates[0].startDate);
    expect(sent).toEqual([inDays(5), inDays(2), inDays(7), inDays(2)]);
    await tab(page, 'My Bookings');
    await expect(page.getByRole('button', { name: /^Depots/ })).toHaveCount(3);
  });
});

test('a booking from another zone is moved, changed by nothing but the user', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('CONFERENCE_BOOKING'));
  await page.getByRole('textbox', { name: 'Subject' }).fill('Berths');
  await tab(page, 'My Bookings');
  const carriers = page.getByRole('button', { name: /^Carriers from Boston/ });
  const [, hours, minutes] = /Time: (\d\d):(\d\d)/.exec(await carriers.innerText())!;
  await carriers.click();
  await expect(page.getByText('Offers & dates')).toBeVisible();
  await button(page, 'RESCHEDULE').click();
  await expect(page.getByText('What you have entered under "Book Room" will be lost.')).toBeVisible();
  await button(page, 'Yes').click();
  const start = page.getByLabel('Start Time');
  await expect(start).toHaveValue(`${hours}:${minutes}`);
  await expect(page.getByText('t.okonkwo@boston-carriers.example', { exact: true })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Agenda' })).toHaveValue('Offers & dates\nWho meets them in Aarhaven');
  await page.getByRole('textbox', { name: 'Subject' }).fill('Carriers');
  await tab(page, 'All Bookings');
  await page.getByRole('button', { name: /^Yearly plan/ }).click();
  await expect(page.getByText('Bring your figures')).toBeVisible();
  await expect(page).not.toHaveTitle('taken over');
  await tab(page, 'Book Room');
  await expect(page.getByRole('textbox', { name: 'Subject' })).toHaveValue('Carriers');

  await button(page, `Remove ${people.tobias.userName}`).click();
  await checkRoom(page);
  await button(page, 'UPDATE').click();
  await isBooked(page);
  const { Booking } = firm.asked('insertBookings')[0].body;
  expect(Booking).toMatchObject({
    Timezone: 'Asia/Calcutta',
    RequiredParticipants: 't.okonkwo@boston-carriers.example',
    RemovedReqParticipants: `${people.tobias.userName};`,
    RemovedOpParticipants: '',
    AvailableOptions: [301, 303],
  });
  await tab(page, 'My Bookings');
  await unfold(page.getByRole('button', { name: /^Carriers (?!from)/ })); // once the list is fresh
  await button(page, 'DELETE').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Booking deleted successfully.')).toBeVisible();
  await expect(page.getByText('No records to display')).toBeVisible();
});
