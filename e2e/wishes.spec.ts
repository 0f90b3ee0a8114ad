/*
 * Walks through the birthday popup as one signed-in colleague: an edited wish meets a failed call,
 * an untouched one goes to the next colleague, and the mails kept by the practice firm show what
 * really arrived. Page and firm are shared by the steps, so their order counts: the popup offers
 * the second colleague unasked once the first has been wished.
 */
import dayjs from 'dayjs';

import { people } from '../firm/people';
import { expect, read, setVisible, test } from './fixtures';

test.use({ allowedErrors: [/status of 502/] });

test('the second colleague gets birthday wishes in the words that were typed', async ({
  page,
  signIn,
  request,
  firm,
}) => {
  await signIn(people.noor);
  const open = () => page.getByRole('button', { name: 'Birthdays and anniversaries' }).click();
  const popup = page.getByRole('dialog', { name: 'Birthdays and anniversaries' });
  const wishFor = (name: string) => popup.getByRole('textbox', { name: `Wish for ${name}` });

  await open();
  await popup.waitFor();
  await page.goBack(); // closes it, as on phones
  await expect(popup).toBeHidden();
  await open();
  await popup.getByRole('button', { name: 'Kwame Bessong' }).click();
  await expect(wishFor('Kwame Bessong')).toBeInViewport({ ratio: 1 });
  await expect(wishFor('Kwame Bessong')).toHaveValue('Happy Birthday Kwame Bessong');
  await wishFor('Kwame Bessong').fill('Many happy returns,');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Kwame! 🎂', { delay: 50 });
  firm.setFaults({ next: { path: 'SendWishes', answer: 'gateway' } });
  await popup.getByRole('button', { name: 'Send Wish' }).click();
  await read(page, 'Something went wrong.'); // the words are still there
  await popup.getByRole('button', { name: 'Send Wish' }).click();
  const question = page.getByRole('alertdialog').filter({ hasText: 'your wish may have arrived already' });
  // One mail for Kwame is expected below, although the call was answered with 502 and the repeat
  // is declined here. So the failed call did deliver, and a Yes would risk a second mail.
  await question.getByRole('button', { name: 'No' }).click();
  await popup.getByRole('button', { name: 'Close' }).click();
  await expect(popup).toBeHidden();

  await open();
  await expect(wishFor(people.maximiliane.name)).toBeInViewport({ ratio: 1 });
  await popup.getByRole('button', { name: 'Send Wish' }).click();
  await expect(popup).toBeHidden();
  const mails = await (await request.get('/practice/mails')).json();
  expect(mails.map(({ to, text }: any) => `${to}: ${text}`)).toEqual([
    `${people.kwame.userName}: Many happy returns,\nKwame! 🎂`,
    `${people.maximiliane.userName}: Happy Birthday ${people.maximiliane.name}`,
  ]);

  const asked = () => firm.asked('GetBirthdayAnniversaryDetails').length;
  // The popup was opened three times by now, yet the details were asked for once.
  expect(asked()).toBe(1);
  await page.clock.setFixedTime(dayjs().add(1, 'day').toDate());
  // The clock now says tomorrow; coming back into view is what makes the app ask again.
  await setVisible(page, false);
  await setVisible(page, true);
  await expect.poll(asked).toBe(2); // others celebrate the next day
});
