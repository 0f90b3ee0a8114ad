import dayjs from 'dayjs';

import { people } from '../firm/people';
import { button, choose, expect, setVisible, test } from './fixtures';
import { openScreen } from './screens';

test.use({ allowedErrors: [/net::ERR_INTERNET_DISCONNECTED/] });

test('a touch on a message hides it, and presses nothing below', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  await button(page, 'Apply').click();
  const message = page.getByRole('alert');
  await expect(message).toHaveText('Please select leave type!');
  const reason = page.getByRole('textbox', { name: 'Leave Reason' });
  await reason.focus();
  await page.waitForTimeout(300); // until it can be read
  const { x, y, width, height } = (await message.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await expect(message).toHaveCount(0, { timeout: 2000 });
  await expect(reason).toBeFocused();
});

test('quick taps apply for leave once, and leave the time to read how it went', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  await choose(page, 'Leave Type', 'Earned Leave');
  await page.getByRole('textbox', { name: 'Leave Reason' }).fill('A wedding');
  const friday = dayjs().add(28, 'day').day(5).format('YYYY-MM-DD');
  for (const field of ['From date', 'To date']) await page.getByLabel(field).fill(friday);
  await page.waitForTimeout(600);
  const { x, y } = (await button(page, 'Apply').boundingBox())!;
  const tap = () => page.touchscreen.tap(x + 20, y + 20);
  await Promise.all([0, 250, 500, 750].map((time) => page.waitForTimeout(time).then(tap)));
  const message = page.getByRole('alert');
  await expect(message).toHaveText('Leave applied successfully.');
  await page.waitForTimeout(700);
  await expect(message).toHaveText('Leave applied successfully.');
  await expect(message).toHaveCount(0);
  await page.waitForTimeout(200);
  await expect(message).toHaveCount(0);
  expect(firm.asked('LeaveRequest/Leaves')).toHaveLength(1);
});

test('offline one is told once, and the screen loads by itself when the network is back', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.context().setOffline(true);
  await page.evaluate(() => openRoute!('TRAINING'));
  const message = page.getByRole('alert');
  await expect(message).toHaveText(/^Your device is offline/);
  await expect(message).toHaveCount(0);
  await page.waitForTimeout(500); // another one would be there by then
  await expect(message).toHaveCount(0);
  await page.context().setOffline(false);
  await expect(page.getByText('My Training Goal')).toBeVisible();
});

test('no message lies on a question, and one that nobody could read comes after it', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  await page.getByRole('textbox', { name: 'Leave Reason' }).fill('A wedding');
  await button(page, 'Apply').click();
  const message = page.getByRole('alert');
  await expect(message).toHaveText('Please select leave type!');
  await page.goBack();
  await expect(button(page, 'Yes')).toBeVisible();
  await expect(message).toHaveCount(0, { timeout: 300 });
  await button(page, 'Yes').click();

  await page.context().setOffline(true);
  await page.evaluate(() => openRoute!('TRAVEL', { currentpage: 1 }));
  await expect(button(page, 'Ok')).toBeVisible();
  await page.waitForTimeout(2500); // as long as it would have stood
  await button(page, 'Ok').click();
  await expect(message).toHaveText(/^Your device is offline/);
});

test('who waits too long for a screen can go back, also from the second thing that it asks for', async ({
  page,
  signIn,
  firm,
}) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('SETTING'));
  for (const [screen, path] of [
    ['DOCUMENTS', 'Categor'],
    ['TIMESHEET_STATUS_DETAILS', 'GetTSModifedApprovalDet'],
  ] as const) {
    firm.setFaults({ next: { path, held: true } });
    await openScreen(page, screen);
    await button(page, 'Go back').click();
    await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
    firm.setFaults({ release: true });
  }
});

test('a message that comes while one looks elsewhere waits', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('APPLY_LEAVE'));
  await setVisible(page, false);
  await button(page, 'Apply').click();
  await page.waitForTimeout(3000); // longer than a message stays
  await setVisible(page, true);
  await expect(page.getByText('Please select leave type!')).toBeVisible();
});
