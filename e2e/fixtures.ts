import { test as base, expect, type BrowserContext, type Locator, type Page } from '@playwright/test';

import { courses } from '../firm/courses';
import { pdf } from '../firm/documents';
import { start, type PracticeFirm } from '../firm/main';
import type { Person } from '../firm/people';
import { pressLikePeople } from './finger';
import { passMidnight } from './midnight';

export { expect };

interface Fixtures {
  /** Practice firms of the test's own, on a free port; they serve the page too. */
  firm: PracticeFirm;
  /** What the test expects on the console. Any other error there, and every uncaught one, fails the test. */
  allowedErrors: RegExp[];
  /** The errors so far; those that are not allowed fail the test when it ends. */
  errors: string[];
  /**
   * Signs in as a person does: customer number, name, password. Ends on the home screen, or with the offer to lock the
   * app when the browser has a sensor. The first one is in `page`, each further one in a window of their own, as if
   * with another phone; returns the window.
   */
  signIn: (person: Person) => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  firm: [
    async ({}, use) => {
      await passMidnight();
      const firm = await start({ page: process.env.PAGE_COPY });
      await use(firm);
      await firm.close();
    },
    { timeout: 300_000 },
  ],
  baseURL: ({ firm }, use) => use(firm.url),

  allowedErrors: [[], { option: true }],
  errors: async ({ allowedErrors }, use) => {
    const errors: string[] = [];
    await use(errors);
    expect(errors.filter((error) => !allowedErrors.some((allowed) => allowed.test(error)))).toEqual([]);
  },
  context: async ({ context, errors }, use) => {
    collectErrors(context, errors);
    await pressLikePeople(context);
    await use(context);
  },

  signIn: async ({ page, browser, errors }, use) => {
    const further: BrowserContext[] = [];
    let free: Page | undefined = page;
    await use(async (person) => {
      let window = free;
      free = undefined;
      if (!window) {
        const context = await browser.newContext();
        further.push(context);
        collectErrors(context, errors);
        await pressLikePeople(context);
        window = await context.newPage();
      }
      await window.goto('/');
      await window.getByRole('textbox', { name: 'Enter Customer Number' }).fill(person.customerNumber);
      await window.getByRole('button', { name: 'Get Started' }).click();
      await window.getByRole('textbox', { name: /Work email address|User name/ }).fill(person.userName);
      await window.getByRole('textbox', { name: 'Password' }).fill(person.password);
      await window.getByRole('button', { name: 'Sign in', exact: true }).click();
      const offerOfLock = window.getByRole('button', { name: 'Not right now' });
      const notice = window.getByRole('button', { name: 'Continue' });
      await offerOfLock.or(notice).waitFor();
      if (await notice.isVisible()) await closeNotices(window);
      return window;
    });
    await Promise.all(further.map((context) => context.close()));
  },
});

/** The button with exactly this name. */
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Fills in a field of a screen that has just opened: while that loads, nothing can be typed in it. */
export const write = (field: Locator, text: string) =>
  expect(async () => {
    await field.fill(text);
    await expect(field).toHaveValue(text, { timeout: 1000 });
  }).toPass();

/** Waits for a message, and until it has gone: the same one may come again. */
export async function read(page: Page, message: string | RegExp) {
  await page.getByText(message).waitFor();
  await page.getByText(message).waitFor({ state: 'hidden' });
}

/** What the practice firm keeps of a training. */
export const courseOf = (firm: PracticeFirm, name: string) =>
  courses(firm.state.firms[0]).find((course) => course.name === name)!;

/** Opens the quarter in which somebody has this training. */
export async function openTraining(page: Page, name: string) {
  await page.evaluate(() => openRoute!('TRAINING'));
  const quarter = page.getByRole('button', { name: /^Quarter/ });
  await quarter.first().waitFor();
  await write(page.getByRole('textbox', { name: 'Search' }), name);
  await expect(quarter).toHaveCount(1);
  await quarter.click();
}

/** Picks from the list that opens under a field. */
export async function choose(page: Page, field: string, choice: string) {
  await page.getByRole('button', { name: field }).click();
  const choices = page.getByRole('radio', { name: choice });
  const row = await choices.elementHandle();
  await choices.click();
  await row!.waitForElementState('hidden'); // the form is told before the list is gone
}

/** Uploads a document of this name, in a form that has a field for it. */
export async function attach(page: Page, name: string) {
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Select document to upload' }).click();
  await button(page, 'Select Document').click();
  await (await choosing).setFiles({ name, mimeType: 'application/pdf', buffer: pdf(name) });
  await button(page, name).waitFor();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Opens a section, unless it stayed open. */
export async function unfold(header: Locator) {
  if ((await header.getAttribute('aria-expanded')) !== 'true') await header.click();
}

/** Opens the work that waits for the user: openWork(manager, 'Leave & Attendance', 'Leave Applications 6'). */
export async function openWork(page: Page, group: string, kind: string) {
  await page.evaluate(() => openRoute!('NOTIFICATIONS', {}));
  await page.getByRole('button', { name: group }).click();
  await page.getByRole('button', { name: kind }).click();
}

/** What the browser does when the user goes to another app, and comes back. */
export const setVisible = (page: Page, isVisible: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isVisible ? 'visible' : 'hidden',
  );

export async function signOut(page: Page) {
  await page.evaluate(() => openRoute!('SETTING'));
  await page.getByRole('button', { name: 'SignOut' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
}

/** Closes what the home screen shows on the first day only. */
export async function closeNotices(page: Page) {
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: "Don't show again" }).click();
  await page.waitForTimeout(400); // until it is saved: the test may load the page again at once
}

function collectErrors(context: BrowserContext, errors: string[]) {
  context.on('weberror', (error) => errors.push(error.error().stack ?? String(error.error())));
  context.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
  });
}
