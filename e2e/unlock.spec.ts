import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { closeNotices, expect, test } from './fixtures';

const tabs = (page: Page) => page.getByRole('tab');
const prompt = (page: Page) => page.getByRole('dialog', { name: 'Authentication' });

/** Gives the browser a fingerprint sensor with the user's finger on it. */
async function addSensor(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('WebAuthn.enable');
  const { authenticatorId } = await devtools.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasUserVerification: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  return {
    /** Puts the right finger on the sensor, or a wrong one. */
    scan: (isUserVerified: boolean) =>
      devtools.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified }).then(() => {}),
    remove: () => devtools.send('WebAuthn.removeVirtualAuthenticator', { authenticatorId }).then(() => {}),
  };
}

test('the locked app opens with the finger or the password, and with the password alone', async ({ page, signIn }) => {
  const sensor = await addSensor(page);
  await signIn(people.noor);
  await sensor.scan(false);
  await page.getByRole('button', { name: 'TURN ON TOUCH ID' }).click();
  await expect(page.getByText('Authentication failed. Please try again.')).toBeVisible();
  await sensor.scan(true);
  await page.getByRole('button', { name: 'TURN ON TOUCH ID' }).click();
  await closeNotices(page);

  await page.reload();
  await expect(tabs(page).first()).toBeVisible();

  await sensor.scan(false);
  await page.reload();
  await expect(page.getByText('Authentication failed. Please try again.')).toBeVisible();
  await expect(prompt(page)).toBeHidden();
  await page.getByRole('textbox', { name: 'Enter password' }).fill('welcome2');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Please enter correct password!')).toBeVisible();
  await sensor.scan(true);
  await page.getByRole('button', { name: /Login using Fingerprint/ }).click();
  await expect(tabs(page).first()).toBeVisible();

  await sensor.remove();
  await page.reload();
  await expect(page.getByText('Welcome Back!')).toBeVisible();
  await expect(page.getByText('Login using Fingerprint')).toBeHidden();
  await page.getByRole('textbox', { name: 'Enter password' }).fill(people.noor.password);
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(tabs(page).first()).toBeVisible();
});

test('settings switch the lock on and off', async ({ page, signIn }) => {
  await addSensor(page);
  await signIn(people.noor);
  await page.getByRole('button', { name: 'Not right now' }).click();
  await closeNotices(page);
  await page.reload();
  await tabs(page).first().waitFor();

  await page.evaluate(() => openRoute!('SETTING'));
  const lock = page.getByRole('switch', { name: 'Enable Fingerprint' });
  await lock.click();
  await expect(page.getByText('App unlock enabled successfully')).toBeVisible();
  await expect(lock).toBeChecked();
  await lock.click();
  await expect(page.getByText('App unlock disabled successfully')).toBeVisible();
  await expect(lock).not.toBeChecked();
});
