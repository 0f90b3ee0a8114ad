import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { expect, signOut, test } from './fixtures';

// The refusals and the lost answer that these tests are about; the browser reports each as an error.
test.use({ allowedErrors: [/status of 400|ERR_EMPTY_RESPONSE/] });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const signInButton = (page: Page) => page.getByRole('button', { name: 'Sign in', exact: true });

async function signInWith(page: Page, password: string) {
  await field(page, 'Password').fill(password);
  await signInButton(page).click();
}

test('a changed password is the only one that signs in', async ({ page, firm, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('SETTING'));
  await page.getByRole('button', { name: 'Change Password' }).click();

  const change = async (old: string, fresh: string) => {
    await field(page, 'Old Password').fill(old);
    await field(page, 'New Password').fill(fresh);
    await field(page, 'Confirm Password').fill(fresh);
    await page.getByRole('button', { name: 'CHANGE PASSWORD' }).click();
  };
  await change('welcome2', 'harbour lights');
  await expect(page.getByText('The old password is not correct.')).toBeVisible();
  firm.setFaults({ next: { path: 'changepassword', answer: 'lost' } });
  await change(people.noor.password, 'harbour lights');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await page.getByRole('button', { name: 'CHANGE PASSWORD' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  const sent = firm.asked('/changepassword/').at(-1)!;
  expect(Object.entries(sent.body)).toEqual([
    ['oldPassword', people.noor.password],
    ['newPassword', 'harbour lights'],
    ['confirmNewPassword', 'harbour lights'],
    ['userName', people.noor.number],
    ['employerId', '31'],
    ['employeeId', String(people.noor.id)],
  ]);

  await expect(field(page, 'Work email address')).toHaveValue(people.noor.userName);
  await expect(field(page, 'Password')).toHaveValue('');
  await signInWith(page, people.noor.password);
  await expect(page.getByText('Incorrect email or password !!!')).toBeVisible();
  await signInWith(page, 'harbour lights');
  await expect(page.getByRole('tab').first()).toBeVisible();
});

test('a mailed link replaces a forgotten password', async ({ page, request, signIn }) => {
  await signIn(people.noor);
  await signOut(page);

  await page.getByRole('link', { name: 'Forgot Password?' }).click();
  await field(page, 'Enter Email Address').fill(people.noor.userName);
  await page.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByText('is on its way')).toBeVisible();
  const [mail] = await (await request.get('/practice/mails')).json();
  expect(mail.to).toBe(people.noor.userName);
  await request.post(/http\S+/.exec(mail.text)![0], { form: { password: 'harbour lights' } });

  await signInWith(page, 'harbour lights');
  await expect(page.getByRole('tab').first()).toBeVisible();
});
