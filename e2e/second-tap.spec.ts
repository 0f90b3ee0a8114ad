import type { Locator } from '@playwright/test';

import { placeOf } from '../firm/courses';
import { people } from '../firm/people';
import { button, choose, courseOf, expect, openTraining, test } from './fixtures';

/** Real taps at one place, as of somebody in a hurry, who has seen the control before. */
async function tapTwice(control: Locator, pause: number) {
  const page = control.page();
  await control.waitFor();
  await page.waitForTimeout(600);
  const { x, y, width, height } = (await control.boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 100); // a slow page makes the hand no slower
  await tap();
  await page.clock.runFor(pause);
  await tap();
  await page.clock.runFor(700);
  await page.clock.resume();
}

test.beforeEach(({ page }) => page.clock.install());

const middleOf = async (control: Locator) => {
  const { y, height } = (await control.boundingBox())!;
  return y + height / 2;
};

test('a double tap on "Back" goes back one step of a form', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('TRAVEL', {}));
  await page.getByRole('button', { name: 'New travel request' }).click();
  await choose(page, 'Select Purpose', 'Supplier Audit');
  await page.getByRole('radio', { name: 'Non Client' }).click();
  await button(page, 'Next').click();
  await button(page, 'Add Schedule').waitFor();
  await tapTwice(button(page, 'Back').first(), 150);
  await expect(page.getByRole('button', { name: 'Supplier Audit' })).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a key that is held, or pressed twice in a hurry, answers no question that it has opened', async ({
  page,
  signIn,
}) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('SETTING'));
  const question = page.getByRole('alertdialog');
  const goBack = async () => {
    await button(page, 'SignOut').focus();
    await page.keyboard.press('Shift'); // people go there by keys
  };
  for (const isHeld of [true, false]) {
    await goBack();
    for (let times = 0; times < 4; times++) {
      await page.keyboard.down('Enter');
      if (!isHeld) await page.keyboard.up('Enter');
      await page.waitForTimeout(150);
    }
    await page.keyboard.up('Enter');
    await expect(question).toBeVisible();
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter'); // "No"
    await expect(question).toBeHidden();
  }
  await goBack();
  await page.keyboard.press('Enter');
  await question.waitFor();
  await page.waitForTimeout(500);
  await page.keyboard.press('Enter');
  await page.getByRole('textbox', { name: 'Password' }).waitFor();
});

for (const pause of [150, 350]) {
  test.describe(`the second tap after ${pause} ms`, () => {
    test('answers no question that has opened under the finger', async ({ page, signIn }) => {
      await signIn(people.noor);
      await page.evaluate(() => openRoute!('SETTING'));
      const signOut = button(page, 'SignOut');
      const question = page.getByRole('alertdialog');
      const yes = question.getByRole('button', { name: 'Yes' });
      await signOut.click();
      // A question is in the middle of the window: its answer comes to lie where the button is.
      const { width, height } = page.viewportSize()!;
      const moved = 2 * ((await middleOf(signOut)) - (await middleOf(yes)));
      await question.getByRole('button', { name: 'No' }).click();
      await page.setViewportSize({ width, height: Math.round(height + moved) });

      await tapTwice(signOut, pause);
      await yes.click();
      await page.getByRole('textbox', { name: 'Password' }).waitFor();
    });

    test('passes over no question of a test, and keeps a place', async ({ page, signIn, firm }) => {
      const lifting = courseOf(firm, 'Safe Lifting in the Warehouse');
      placeOf(lifting, people.noor)!.watched = [0, 1];
      await signIn(people.noor);
      await openTraining(page, lifting.name);
      await button(page, 'Post-Assessment').click();
      await button(page, 'START ASSESSMENT').click();
      for (const next of ['2 of 3', '3 of 3']) {
        await tapTwice(button(page, 'Next'), pause);
        await expect(page.getByText(next, { exact: true })).toBeVisible();
      }

      await page.reload();
      await page.getByRole('tab', { name: 'Home' }).waitFor();
      await page.evaluate(() => openRoute!('TRAINING_DETAIL', { training: { TrainingId: 6104 } }));
      await button(page, 'Unenroll').click();
      await tapTwice(button(page, 'Enroll Now'), pause);
      await expect(button(page, 'Unenroll')).toBeVisible();
    });

    test('skips no question of a quiz', async ({ page, signIn, firm }) => {
      const contract = courseOf(firm, 'Reading a Supplier Contract');
      contract.quizzes[0].second = 1;
      await signIn(people.noor);
      await openTraining(page, contract.name);
      await button(page, `Play ${contract.name}`).click();
      await button(page, 'Play').click();
      await tapTwice(button(page, 'Next'), pause);
      await expect(page.getByText('Question: 2 of 2')).toBeVisible();
    });
  });
}
