import type { Page } from '@playwright/test';
import AES from 'crypto-js/aes.js';

import { people, type Person } from '../firm/people';
import { expect, signOut, test } from './fixtures';

// Refusals and services that are off are what these tests are about; the browser reports each as an error.
test.use({ allowedErrors: [/^Failed to load resource/] });

const customerNumber = (page: Page) => page.getByRole('textbox', { name: 'Enter Customer Number' });
const userName = (page: Page) => page.getByRole('textbox', { name: /Work email address|User name/ });
const password = (page: Page) => page.getByRole('textbox', { name: 'Password' });
const signInButton = (page: Page) => page.getByRole('button', { name: 'Sign in', exact: true });
const tabs = (page: Page) => page.getByRole('tab');

async function nameFirm(page: Page, number: string) {
  await page.goto('/');
  await customerNumber(page).fill(number);
  await customerNumber(page).press('Enter');
}

async function enter(page: Page, person: Pick<Person, 'userName' | 'password'>) {
  await userName(page).fill(person.userName);
  await password(page).fill(person.password);
  await password(page).press('Enter');
}

/** Switches the app's lock on as its settings do: in the page's encrypted storage. */
async function lockApp(page: Page) {
  const key = await page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        const name = 'storage-keys';
        const opening = indexedDB.open(name);
        opening.onsuccess = () => {
          const reading = opening.result.transaction(name).objectStore(name).get(name);
          reading.onsuccess = () => resolve(reading.result);
        };
      }),
  );
  const text = AES.encrypt(JSON.stringify({ status: 'ENABLED' }), key).toString();
  await page.evaluate((lock) => {
    for (const place of [sessionStorage, localStorage]) place.setItem('@UserStore:TouchIdEnabled', lock);
  }, text);
}

for (const { person, allowed, sent } of [
  { person: people.noor, allowed: ['Home', 'Leaves', 'Timesheets', /Chat$/], sent: {} },
  { person: people.carys, allowed: ['Home', 'Leaves'], sent: { customerNumber: 'ORV7' } },
]) {
  test(`${person.name} signs in, sees the tabs that are allowed and stays signed in`, async ({ page, firm }) => {
    await nameFirm(page, person.customerNumber);
    await enter(page, person);
    await expect(tabs(page)).toHaveText(allowed);

    const login = firm.asked('/login')[0];
    expect(login.headers['content-type']).toBe('text/plain');
    expect(login.body).toEqual({
      grant_type: 'password',
      username: person.userName,
      deviceId: expect.stringMatching(/.+/),
      deviceType: expect.stringContaining('Mobile(Android)'),
      password: person.password,
      ...sent,
    });

    await page.reload();
    await expect(tabs(page)).toHaveText(allowed);
    const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
    for (const secret of [person.password, firm.state.sessions[0].main, 'practice-teams']) {
      expect(stored).not.toContain(secret);
    }
  });
}

test('what was refused can be corrected', async ({ page, firm }) => {
  await nameFirm(page, '');
  await expect(page.getByText('Please enter customer number')).toBeVisible();
  expect(firm.received).toEqual([]);

  await nameFirm(page, '999');
  await expect(page.getByText('Customer number is invalid')).toBeVisible();
  await expect(customerNumber(page)).toHaveValue('999');

  await nameFirm(page, '2480 '); // as many a phone's keyboard writes it
  await page.getByRole('button', { name: 'Back' }).click(); // that was another firm
  await customerNumber(page).fill('100');
  await customerNumber(page).press('Enter');
  await enter(page, { userName: 'idris', password: 'welcome2' });
  await expect(page.getByText('Incorrect User Name or Password !!!')).toBeVisible();
  await expect(userName(page)).toHaveValue('idris');
  await expect(password(page)).toHaveValue('welcome2');
  await enter(page, people.idris);
  await expect(tabs(page).first()).toBeVisible();
});

test('another firm is never sent the last password', async ({ page, firm, signIn }) => {
  await signIn(people.noor);
  const body = { Message: 'Customer number is invalid.' };
  firm.setFaults({ next: { path: 'ValidateCustomer', answer: 400, body } });
  await page.reload();
  await customerNumber(page).fill(people.idris.customerNumber);
  await customerNumber(page).press('Enter');
  await expect(password(page)).toHaveValue('');
});

test('nobody gets to see the remembered password, and typing replaces it', async ({ page, signIn }) => {
  await signIn(people.idris);
  await signOut(page);
  await expect(userName(page)).toHaveValue('idris');
  await expect(password(page)).not.toHaveValue(new RegExp(people.idris.password));
  await expect(page.getByRole('button', { name: 'Back' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'Show password' })).toBeHidden();
  await password(page).press('End');
  await password(page).pressSequentially('new');
  await page.getByRole('button', { name: 'Show password' }).click();
  await expect(password(page)).toHaveValue('new');

  await page.reload();
  await signInButton(page).click();
  await expect(tabs(page).first()).toBeVisible();
});

test('signs in with an Office 365 account, also after the window was closed', async ({ page }) => {
  await nameFirm(page, '2480');
  const start = async (from = page) => {
    const window = from.waitForEvent('popup');
    await from.getByRole('button', { name: 'Sign in with Office 365 Account' }).click();
    return window;
  };
  const isAsked = '**/openid-configuration';
  await page.route(isAsked, (route) => route.fulfill({ body: '<html>' }));
  await page.getByRole('button', { name: 'Sign in with Office 365 Account' }).click();
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await page.unroute(isAsked);
  await (await start()).close();
  await expect(page.getByText('Login cancelled')).toBeVisible();

  const left = await start();
  await page.evaluate(() => location.assign('about:blank')); // phones end a page that nobody looks at
  await left.getByRole('link', { name: people.noor.name }).click();
  await (await start(left)).getByRole('link', { name: people.noor.name }).click();
  await expect(tabs(left).first()).toBeVisible();
  await page.goBack();

  await (await start()).getByRole('link', { name: people.noor.name }).click();
  await expect(tabs(page).first()).toBeVisible();
});

test('without the services a user stays signed in', async ({ page, firm }) => {
  await nameFirm(page, '2480');
  await enter(page, people.noor);
  await expect(tabs(page)).toHaveCount(4);

  firm.setFaults({ services: 'off' });
  await page.reload();
  await expect(tabs(page)).toHaveCount(4);
  firm.setFaults({ services: 'on' });
  await page.reload();
  await expect(tabs(page)).toHaveCount(4);
});

test('who signs out does so in all windows, and two people work beside each other', async ({
  page,
  context,
  firm,
  signIn,
}) => {
  await signIn(people.noor);
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByText(people.noor.name)).toBeVisible();
  const asleep = await context.newPage();
  await asleep.goto('/');
  await expect(asleep.getByText(people.noor.name)).toBeVisible();
  await asleep.goto('about:blank'); // as the browser does with windows that nobody looks at
  await page.evaluate(() => openRoute!('SETTING'));
  await page.getByRole('button', { name: 'SignOut' }).click(); // a question that is still open
  await signOut(other);
  await expect(userName(page)).toBeVisible();

  firm.setFaults({ next: { path: 'login/GetDynamicMenu', answer: 500 } });
  await enter(other, people.tobias);
  await expect(tabs(other)).toHaveCount(4);
  await asleep.goBack();
  for (const window of [page, asleep]) {
    await expect(userName(window)).toHaveValue('');
    await expect(password(window)).toHaveValue('');
  }
  await enter(page, people.noor);
  await expect(tabs(page)).toHaveCount(4);
  await page.reload();
  await expect(page.getByText(people.noor.name)).toBeVisible();
  await other.reload();
  await expect(other.getByText(people.tobias.name)).toBeVisible();
});

test('without the services only a built-in firm can be chosen', async ({ page, firm }) => {
  firm.setFaults({ services: 'off' });
  await nameFirm(page, '2480');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await nameFirm(page, '100');
  await expect(signInButton(page)).toBeVisible();
});

test.describe('when the firm has ended all sessions', () => {
  const openRequests = (page: Page) => page.evaluate(() => openRoute!('PENDING_LEAVE_DETAILS'));

  test('a user with the lock on is signed in again without a word', async ({ page, firm, signIn }) => {
    await signIn(people.tobias);
    await lockApp(page);
    firm.setFaults({ sessions: 'expired' });
    await openRequests(page);
    await expect(page.getByText(people.noor.name)).toBeVisible();
    expect(firm.asked('/login')).toHaveLength(2);
  });

  test('a user without it has to sign in', async ({ page, firm, signIn }) => {
    await signIn(people.tobias);
    firm.setFaults({ sessions: 'expired' });
    await openRequests(page);
    await expect(userName(page)).toHaveValue(people.tobias.userName);
    await signInButton(page).click();
    await expect(tabs(page).first()).toBeVisible();
  });
});
