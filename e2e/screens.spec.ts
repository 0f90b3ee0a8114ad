import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import type { RouteName } from '../src/core/routes';
import { expect, test } from './fixtures';
import { features } from './screens';

for (const [feature, { person, screens }] of Object.entries(features)) {
  test(`the ${feature} screens open without a fault`, async ({ page, signIn, errors }) => {
    test.setTimeout(30_000 + 5_000 * Object.keys(screens).length);
    await signIn(person);
    for (const [name, params] of Object.entries(screens)) {
      await test.step(name, async () => {
        await page.evaluate(([to, given]) => openRoute!(to, given), [name as RouteName, params ?? undefined] as const);
        await quiet(page);
        expect.soft(await accessibilityFaults(page), name).toEqual([]);
        expect.soft(errors.splice(0), name).toEqual([]);
      });
    }
  });
}

test('the screens before signing in open without a fault', async ({ page, firm }) => {
  await page.goto('/');
  await page.getByRole('textbox', { name: 'Enter Customer Number' }).fill(firm.state.firms[0].customerNumber);
  expect.soft(await accessibilityFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByRole('button', { name: 'Sign in', exact: true }).waitFor();
  expect.soft(await accessibilityFaults(page)).toEqual([]);
  await page.getByText('Forgot Password?').click();
  await quiet(page);
  expect.soft(await accessibilityFaults(page)).toEqual([]);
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

/** What keeps people from using the screen with a screen reader, or from reading it. */
async function accessibilityFaults(page: Page) {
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
