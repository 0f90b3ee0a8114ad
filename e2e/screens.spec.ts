import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { Routes, type RouteName } from '../src/core/routes';
import { screens } from '../src/shell/screens';
import { expect, test } from './fixtures';
import { features } from './screens';

/** These are not opened by name: one gets there by signing in. */
const beforeHome: string[] = [
  Routes.Loading,
  Routes.Employer,
  Routes.Login,
  Routes.ForgotPassword,
  Routes.FingerPrint,
  Routes.WelcomeBack,
  Routes.Tabs,
];

for (const [feature, { person, screens: rows }] of Object.entries(features)) {
  test(`the ${feature} screens open without a fault`, async ({ page, signIn, errors }) => {
    test.setTimeout(30_000 + 5_000 * Object.keys(rows).length);
    await signIn(person);
    for (const [name, params] of Object.entries(rows)) {
      await test.step(name, async () => {
        await page.evaluate(([to, given]) => openRoute!(to, given), [name as RouteName, params ?? undefined] as const);
        expect.soft(await accessibilityFaults(page), name).toEqual([]);
        expect.soft(errors.splice(0), name).toEqual([]);
        await page.screenshot({ path: `.cache/screens/${name}.png` });
      });
    }
  });
}

test('every screen is among them', () => {
  const opened = Object.values(features).flatMap((feature) => Object.keys(feature.screens));
  expect(Object.keys(screens).filter((name) => !opened.includes(name) && !beforeHome.includes(name))).toEqual([]);
});

test('the screens before signing in open without a fault', async ({ page }) => {
  await page.goto('/');
  expect.soft(await accessibilityFaults(page), 'customer number').toEqual([]);
  await page.getByRole('textbox', { name: 'Enter Customer Number' }).fill(people.noor.customerNumber);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByText('Forgot Password?').waitFor();
  expect.soft(await accessibilityFaults(page), 'sign in').toEqual([]);
  await page.getByText('Forgot Password?').click();
  expect.soft(await accessibilityFaults(page), 'forgot password').toEqual([]);
});

/** Waits until nothing has been loaded for a while. */
async function quiet(page: Page) {
  let last = Date.now();
  const note = () => (last = Date.now());
  const events = ['request', 'requestfinished', 'requestfailed'] as const;
  for (const event of events) page.on(event as 'request', note);
  while (Date.now() - last < 400) await page.waitForTimeout(50);
  for (const event of events) page.off(event as 'request', note);
}

/** These texts have given colours, which are paler than the rule wants: tabs, counts, REJECT, days off. */
const givenColours = ['#aaaaaa', '#f74d6b'];

/** What keeps people from reading the screen that has just opened, or from using it with a screen reader. */
async function accessibilityFaults(page: Page) {
  await quiet(page);
  const { violations } = await new AxeBuilder({ page }).analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) =>
      nodes
        .filter(
          ({ any }) =>
            !any.some(({ data }) => givenColours.includes(data?.fgColor) || givenColours.includes(data?.bgColor)),
        )
        .map(({ html }) => `${help}: ${html.slice(0, 300)}`),
    );
}
