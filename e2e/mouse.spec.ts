import type { Locator } from '@playwright/test';
import dayjs from 'dayjs';

import { people } from '../firm/people';
import { button, expect, test, unfold } from './fixtures';

test.use({ isMobile: false, hasTouch: false });

/** A press on the words, during which the hand moves a little. */
async function pressMoving(words: Locator) {
  const mouse = words.page().mouse;
  const { x, y, width, height } = (await words.boundingBox())!;
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2 + 6, y + height / 2, { steps: 3 });
  await words.page().waitForTimeout(80);
  await mouse.up();
}

test('a press counts although the hand moves', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('CONFERENCE_BOOKING', {}));
  await pressMoving(page.getByText('All\nBookings'));
  await expect(page.getByRole('tabpanel', { name: 'All\nBookings' })).toBeInViewport();
});

test('a contact can be marked', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('TEAM'));
  await unfold(page.getByRole('button', { name: /^Amal Kheridan/ }));
  const { x, y, height } = (await page.getByText(people.amal.userName).boundingBox())!;
  await page.mouse.move(x + 1, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 110, y + height / 2, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toContain('kheridan');
});

test('a press anywhere in a field begins to write', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('ADDRECURINGTASK'));
  const description = page.getByRole('textbox', { name: 'Description' });
  await description.fill('Stocktaking');
  const { x, y, height } = (await description.boundingBox())!;
  for (const place of [y - 12, y + height + 5]) {
    await page.getByText('Recurrence').click();
    await expect(description).not.toBeFocused();
    await page.mouse.click(x + 15, place, { delay: 80 });
    await expect(description).toBeFocused();
  }
});

test('a time is typed where it is pressed, and picked by the clock before it', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    HTMLInputElement.prototype.showPicker = function () {
      Object.assign(window, { pickedIn: this.ariaLabel });
    };
  });
  const pickedIn = () => page.evaluate(() => (window as { pickedIn?: string }).pickedIn);
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('ADDRECURINGTASK'));
  const [start, end] = ['Start Time', 'End Time'].map((name) => page.getByLabel(name));
  const field = (input: Locator) => page.getByRole('group').filter({ has: input });
  const description = page.getByRole('textbox', { name: 'Description' });

  await start.click();
  await page.keyboard.type('0930a');
  await end.click();
  await page.keyboard.type('1245p');
  await end.click({ position: { x: 25, y: 35 } });
  await page.keyboard.type('50');
  await description.click();
  await expect(field(start)).toContainText('09:30 am');
  await expect(field(end)).toContainText('12:50 pm');
  expect(await pickedIn()).toBeUndefined();

  // Half a date is refused with the press that it was meant for; the next one does its work.
  await page.getByLabel('Start Date').click();
  await page.keyboard.type('1');
  await button(page, 'SAVE').click();
  await expect(page.getByRole('alert')).toHaveText('Please enter all of the date');
  await field(end).click({ position: { x: 24, y: 28 } });
  expect(await pickedIn()).toBe('End Time');
});

test('a time that another one moves is shown as it is now, and stays so', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('CONFERENCE_BOOKING', {}));
  const day = page.getByLabel('Start Date');
  await day.fill(dayjs().add(1, 'day').format('YYYY-MM-DD'));
  await expect(day).toBeFocused(); // else the calendar would close when one turns to another month
  const [start, end] = ['Start Time', 'End Time'].map((name) => page.getByLabel(name));
  await start.fill('09:00');
  await end.fill('10:00');
  await start.click();
  await page.keyboard.type('1015p');
  await end.click();
  await expect(end).toHaveValue('22:45');
  await start.click();
  await expect(page.getByRole('group').filter({ has: end })).toContainText('10:45 pm');
});
