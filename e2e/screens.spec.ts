import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { punches } from '../firm/attendance';
import { stamp } from '../firm/kit';
import { people } from '../firm/people';
import { Routes, type RouteName } from '../src/core/routes';
import { expect, signOut, test } from './fixtures';
import { openScreen, screenRows, screensOf } from './screens';

const visits = Object.values(people).flatMap((person) => {
  const own = screensOf(person);
  const parts = Array.from({ length: Math.ceil(own.length / 10) }, (_, i) => own.slice(i * 10, i * 10 + 10));
  return parts.map((part) => ({ person, part }));
});

for (const { person, part } of visits) {
  test(`${person.name} opens ${part.join(', ')}`, async ({ page, firm, signIn, errors }) => {
    const lacks: { [name in RouteName]?: string[] } = {};
    if (part.includes(Routes.CheckInHistory)) {
      const made = punches(firm.state.firms[0]);
      const checkIn = made.find(({ Employeeid }) => Employeeid === person.id)!;
      made.push({ ...checkIn, Transid: 1, AttendanceDate: stamp(dayjs()) });
    }
    await signIn(person);
    for (const name of part) {
      await test.step(name, async () => {
        await openScreen(page, name);
        expect.soft(await accessibilityFaults(page), name).toEqual([]);
        expect.soft(errors.splice(0), name).toEqual([]);
        lacks[name] = await lacksIn(page);
        await page.screenshot({ path: `.cache/screens/${name}.png` });
        await openPopups(page, name, async (popup) => {
          expect.soft(await accessibilityFaults(page), `${name}, ${popup}`).toEqual([]);
        });
      });
    }
    firm.setFaults({ lists: 'spoiled' });
    await page.goto('/');
    await page.getByRole('tab', { name: 'Home' }).waitFor();
    for (const name of part) {
      await openScreen(page, name);
      await quiet(page);
      const lacking = (await lacksIn(page)).filter((words) => !lacks[name]!.includes(words));
      expect.soft(lacking, `${name} with nonsense in its lists`).toEqual([]);
      await openPopups(page, name, () => quiet(page));
    }
    errors.length = 0; // rows that could not be drawn are told there

    // They are still there for a moment when nobody is signed in any more.
    await signOut(page);
    await page.getByRole('textbox', { name: 'Password' }).waitFor();
  });
}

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

/** Opens each popup of a screen, looks at it and closes it. */
async function openPopups(page: Page, name: RouteName, look: (popup: string | RegExp) => Promise<void>) {
  for (const popup of screenRows[name]?.popups ?? []) {
    await page.getByRole('button', { name: popup }).click();
    await page.getByRole('dialog').waitFor();
    await look(popup);
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
}

/** Waits until nothing has been loaded for a while. */
async function quiet(page: Page) {
  let last = Date.now();
  const note = () => (last = Date.now());
  const events = ['request', 'requestfinished', 'requestfailed'] as const;
  for (const event of events) page.on(event as 'request', note);
  while (Date.now() - last < 400) await page.waitForTimeout(50);
  for (const event of events) page.off(event as 'request', note);
}

/** What a screen says when it has nothing to show, or cannot show it. */
const lacksIn = async (page: Page) =>
  (await page.locator('body').innerText()).match(/No records?|could not be loaded|Something went wrong/g) ?? [];

/** These texts have given colours, which are paler than the rule wants: tabs, counts, REJECT, days off, legends. */
const givenColours = ['#aaaaaa', '#f74d6b', '#7d7c7a', '#6290df', '#ae6fdf', '#ff0000'];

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
