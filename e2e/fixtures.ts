import { test as base, expect } from '@playwright/test';

import { start } from '../firm/main';
import type { Person } from '../firm/people';

export { expect };

interface Fixtures {
  /** A practice firm of the test's own, on a free port; it serves the page too. */
  firm: Awaited<ReturnType<typeof start>>;
  /** Signs in as a person does: customer number, name, password. Ends on the home screen. */
  signIn: (person: Person) => Promise<void>;
  /** What the test expects on the console; any other error there, and every uncaught one, fails the test. */
  allowedErrors: RegExp[];
}

export const test = base.extend<Fixtures>({
  allowedErrors: [[], { option: true }],

  firm: async ({}, use) => {
    const firm = await start({ port: 0, page: process.env.PAGE_COPY });
    await use(firm);
    await firm.close();
  },

  // Fingerprint and face need a host name: browsers refuse them on a bare address.
  baseURL: async ({ firm }, use) => use(firm.url.replace('127.0.0.1', 'localhost')),

  page: async ({ page, allowedErrors }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
    });
    await use(page);
    expect(errors.filter((error) => !allowedErrors.some((allowed) => allowed.test(error)))).toEqual([]);
  },

  signIn: async ({ page }, use) =>
    use(async (person) => {
      await page.goto('/');
      await page.getByPlaceholder('Enter Customer Number').fill(person.customerNumber);
      await page.getByRole('button', { name: 'Get Started' }).click();
      await page.getByRole('textbox', { name: /Work email address|User name/ }).fill(person.userName);
      await page.getByRole('textbox', { name: 'Password' }).fill(person.password);
      await page.getByRole('button', { name: 'Sign in', exact: true }).click();
      await expect(page.getByRole('tablist')).toBeVisible();
    }),
});
