import type { Locator } from '@playwright/test';
import dayjs from 'dayjs';

import { pdf } from '../firm/documents';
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

test('a contact can be marked, and is pressed by keyboard too', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('TEAM'));
  await unfold(page.getByRole('button', { name: /^Amal Kheridan/ }));
  const address = page.getByText(people.amal.userName);
  await address.click({ trial: true }); // once it stands still
  const { x, y, height } = (await address.boundingBox())!;
  await page.mouse.move(x + 1, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 110, y + height / 2, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toContain('kheridan');

  const letter = page.waitForRequest(/^mailto:/);
  await page.getByRole('link', { name: people.amal.userName }).press('Enter');
  await letter;
});

test('by keyboard one goes on where one was', async ({ page, signIn }) => {
  await signIn(people.noor);
  const press = async (name: string | RegExp) => {
    const goal = page.getByRole('button', { name }).last();
    await goal.focus();
    await page.keyboard.press('Shift'); // people come there by keys
    await goal.press('Enter');
  };
  await press(/^Leave Plan/);
  await expect(page.getByRole('heading', { name: 'My Leave Plan' })).toBeFocused();
  await press('Back');
  await expect(page.getByRole('button', { name: /^Leave Plan/ })).toBeFocused();

  await page.evaluate(() => openRoute!('TASKLANE'));
  for (const hours of ['1.50', '3.00']) {
    await press(hours === '1.50' ? 'Clone Task' : /^Clone Weekly/);
    await press('Yes');
    await expect(button(page, `${dayjs().format('D MMMM YYYY')}, ${hours}Hrs`)).toBeVisible();
  }
  await press(/^Edit/);
  await expect(page.getByRole('group', { name: /^Edit/ })).toBeFocused();
  await press(/^Delete/);
  await press('Yes');
  await expect(button(page, 'Open').first()).toBeFocused(); // of the task above

  await page.evaluate(() => openRoute!('LEAVES'));
  const choosing = page.waitForEvent('filechooser');
  await press('Support Document');
  await (await choosing).setFiles({ name: 'Invitation.pdf', mimeType: 'application/pdf', buffer: pdf('Come') });
  await expect(page.getByRole('textbox', { name: 'Support Document' })).toBeFocused();
  await press('Delete Invitation.pdf');
  await expect(button(page, 'Support Document')).toBeFocused();

  await page.evaluate(() => openRoute!('TRAINING_DETAIL', { training: { TrainingId: 6103 } }));
  await press('Enroll Now');
  await expect(button(page, 'Unenroll')).toBeVisible();
  await expect(button(page, 'Assignment 1')).toBeFocused(); // a second press takes nothing back
});

test('who signs in by keyboard hears of each screen', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('textbox', { name: 'Enter Customer Number' }).fill(people.noor.customerNumber);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Sign in to Quorvane' })).toBeFocused();
  await page.getByRole('link', { name: 'Forgot Password?' }).press('Enter');
  await expect(page.getByRole('heading', { name: 'Forgot Password?' })).toBeFocused();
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

test('dates and times are written as people write them, or picked by the sign beside them', async ({
  page,
  signIn,
}) => {
  await page.addInitScript(() => {
    HTMLInputElement.prototype.showPicker = function () {
      Object.assign(window, { picker: this });
    };
  });
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('ADDRECURINGTASK'));
  const [day, start, end] = ['Start Date', 'Start Time', 'End Time'].map((name) => page.getByLabel(name));
  for (const [field, written, read] of [
    [day, '5.1.27', '05-Jan-2027'],
    [start, '930a', '09:30 am'],
    [end, '17:45', '05:45 pm'],
  ] as const) {
    await field.click();
    await page.keyboard.type(written);
    await page.keyboard.press('Enter');
    await expect(field).toHaveValue(read);
  }

  // What can't be read is refused, with the press that it was meant for.
  await day.click();
  await page.keyboard.type('31 feb');
  await button(page, 'SAVE').click();
  await expect(page.getByRole('alert')).toHaveText(/^Please enter a date such as /);
  await expect(day).toHaveValue('05-Jan-2027');

  const { x, y, height } = (await day.boundingBox())!;
  await day.fill('1/3');
  await page.mouse.click(x - 25, y + height / 2);
  await page.evaluate(() => {
    const { picker } = window as unknown as { picker: HTMLInputElement };
    picker.value = '2027-03-01';
    picker.dispatchEvent(new Event('change'));
  });
  await expect(day).toHaveValue('01-Mar-2027');
  await expect(day).toBeFocused();
});

test('a time that another one moves is shown as it is now, and stays so', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('CONFERENCE_BOOKING', {}));
  const [day, start, end] = ['Start Date', 'Start Time', 'End Time'].map((name) => page.getByLabel(name));
  for (const [field, written] of [
    [day, dayjs().add(1, 'year').format('0101YYYY')],
    [start, '9:00a'],
    [end, '10:00a'],
    [start, '10:15p'],
  ] as const) {
    await field.click();
    await page.keyboard.type(written);
  }
  await end.click();
  await expect(end).toHaveValue('10:45 pm');
  await start.click();
  await expect(end).toHaveValue('10:45 pm');
  await expect(day).toHaveValue(dayjs().add(1, 'year').format('01-[Jan]-YYYY'));
});

test('the press that leaves the day of an expense counts, too', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('EXPENSE', { currentpage: 0 }));
  await page.getByRole('button', { name: 'New expense request' }).click();
  await button(page, 'Add Expense').click();
  const refusal = page.getByText('Please select travel mode');
  for (const days of [2, 1]) {
    await page.getByLabel('Amount Spent On').click();
    await page.keyboard.type(dayjs().subtract(days, 'day').format('YYYY-MM-DD'));
    await button(page, 'Add Expense').scrollIntoViewIfNeeded();
    await pressMoving(button(page, 'Add Expense'));
    await expect(refusal).toBeVisible();
    await expect(refusal).toBeHidden();
  }
});

test('a Japanese keyboard writes a number once, and its Escape closes nothing', async ({ page, signIn }) => {
  await signIn(people.noor);
  const keyboard = await page.context().newCDPSession(page);
  const compose = async (...texts: string[]) => {
    for (const text of texts) {
      const end = text.length;
      await keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
    }
  };
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  const phone = page.getByRole('textbox', { name: 'Phone No' });
  await phone.fill('');
  await compose('０', '０９', '０９０');
  await expect(page.getByText('Phone No')).toBeHidden(); // it would stand on the digits
  await page.getByRole('textbox', { name: 'Leave Reason' }).evaluate((reason: HTMLInputElement) => {
    reason.setRangeText('Wedding'); // by voice, say: the form is drawn again
    reason.dispatchEvent(new Event('input', { bubbles: true }));
  });
  await expect(phone).toHaveValue('０９０');
  await page.keyboard.insertText('０９０');
  await expect(phone).toHaveValue('090');

  await page.evaluate(() => openRoute!('TRAVEL', { currentpage: 0 }));
  await page.getByRole('button', { name: 'TR-0131' }).click();
  await button(page, 'CANCEL TRAVEL REQUEST').click();
  const reason = page.getByRole('textbox', { name: 'Enter Cancellation Reason' });
  await reason.click();
  await compose('えんき', '延期');
  await page.keyboard.down('Escape');
  await compose(''); // the word is taken back
  await page.keyboard.up('Escape');
  await page.keyboard.insertText('延期');
  await expect(reason).toHaveValue('延期');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
