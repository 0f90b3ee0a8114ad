import type { Page } from '@playwright/test';

import { placeOf } from '../firm/courses';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, courseOf, expect, openTraining, signOut, test } from './fixtures';

const lifting = 'Safe Lifting in the Warehouse';

const noorsPlace = (firm: PracticeFirm, name: string) => placeOf(courseOf(firm, name), people.noor)!;

/** Plays at twice the speed, so that the test need not wait for so long. */
async function watch(page: Page) {
  await button(page, 'Play').click();
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.playbackRate = 2;
  });
}

test('Noor watches the videos of a training and is asked to take its test', async ({ page, firm, signIn }) => {
  await signIn(people.noor);
  await openTraining(page, lifting);
  await button(page, `Play ${lifting}`).click();
  await watch(page);
  await expect(page.locator('video')).not.toHaveAttribute('controls'); // nothing to skip with
  await page.getByText('2/2').waitFor();
  await watch(page);
  await page.getByText('Post assessment available for the training you just completed.').waitFor();
  expect(noorsPlace(firm, lifting).watched).toEqual([0, 1]);
  const [first] = firm.asked('insertOnlineTrainingCompletion');
  expect(first.body.totalDuration).toBe('1970-01-01T00:00:08.000Z');
  await button(page, 'Ok').click();
  await button(page, 'Post-Assessment').waitFor();

  await button(page, `Play ${lifting}`).click();
  await expect(page.locator('video')).toHaveAttribute('controls');
});

test.describe('with a weak network', () => {
  test.use({ allowedErrors: [/^Failed to load resource/] });

  test('a watched video counts, though the firm hears of it later', async ({ page, firm, signIn }) => {
    noorsPlace(firm, lifting).watched = [0];
    await signIn(people.noor);
    await openTraining(page, lifting);
    firm.setFaults({ next: { path: 'insertOnlineTrainingCompletion', answer: 'none', times: 2 } });
    await button(page, `Play ${lifting}`).click();
    await watch(page);
    await page.getByText('Error in submitting playback details').waitFor();
    await button(page, 'Try again').click();
    await expect.poll(() => firm.asked('insertOnlineTrainingCompletion').length).toBe(2);
    await button(page, 'Try again').waitFor();
    await button(page, 'Close').click();

    await signOut(page);
    await page.reload();
    await button(page, 'Sign in').click(); // the next day
    await button(page, 'Check-In').waitFor();
    expect(noorsPlace(firm, lifting).watched).toEqual([0]);
    await page.evaluate(() => openRoute!('TRAINING'));
    await expect.poll(() => noorsPlace(firm, lifting).watched).toEqual([0, 1]);
  });

  test('a stream that is refused goes on once the session is renewed', async ({ page, firm, signIn }) => {
    await signIn(people.noor);
    await openTraining(page, lifting);
    firm.setFaults({ next: { path: 'streamvideo', answer: 401 } });
    await button(page, `Play ${lifting}`).click();
    await page.getByText('The video could not be played.').waitFor();
    await button(page, 'Try again').click();
    await watch(page);
    await page.getByText(/^0:0[1-8] \/ 0:08$/).waitFor();
  });

  test('a test that was finished is handed in later, and its time went on meanwhile', async ({
    page,
    firm,
    signIn,
  }) => {
    await page.clock.install();
    noorsPlace(firm, lifting).watched = [0, 1];
    await signIn(people.noor);
    await openTraining(page, lifting);
    await button(page, 'Post-Assessment').click();
    await button(page, 'START ASSESSMENT').click();
    await page.getByRole('radio', { name: /^1: Look at the way/ }).click();
    await page.clock.fastForward(60_000); // as when the phone sleeps
    await page.getByText(/Time Left: 00:08:5\d/).waitFor();
    await page.keyboard.press('Escape');
    await button(page, 'Next').click();
    await expect(page.getByRole('checkbox', { name: /right answer/ })).toHaveCount(0);
    await button(page, 'Next').click();

    firm.setFaults({ services: 'off' });
    await button(page, 'Submit').click();
    await page.getByText('Your answers could not be sent.').waitFor();
    await button(page, 'Close').click();
    firm.setFaults({ services: 'on', next: { path: 'sendNotification', answer: 500 } });
    firm.setFaults({ next: { path: 'getTrainingAssessmentList', answer: 500 } });
    await button(page, 'Post-Assessment').click(); // sends them instead of starting anew
    await page.getByText('Your answers have been sent, but the result could not be loaded.').waitFor();
    await button(page, 'Post-Assessment').click();
    await page.getByText('33%').waitFor();
    await button(page, 'VIEW ASSESSMENT').click();
    await expect(page.getByRole('radio', { name: '1: Look at the way you will carry it, right answer' })).toBeChecked();
    expect(firm.asked('markAssessmentStart')).toHaveLength(1);

    await button(page, 'Close').click();
    await page.evaluate(() => openRoute!('SETTING'));
    await page.evaluate(() => openRoute!('TRAINING')); // the notice follows by itself
    await expect.poll(() => firm.asked('sendNotification').map(({ status }) => status)).toEqual([500, 200]);
  });

  test('Maximiliane explains her missed sessions, and what has arrived stays as it was sent', async ({
    page,
    firm,
    signIn,
  }) => {
    const freight = 'Freight Contracts and Customs Papers for Beginners';
    await signIn(people.maximiliane);
    await openTraining(page, freight);
    await button(page, 'Training Waiver').click();
    await button(page, 'Submit').click();
    for (const session of ['Session 1', 'Session 3']) {
      const alert = page.getByRole('alertdialog', { name: session });
      await expect(alert).toContainText('Please select waiver reason');
      await alert.getByRole('button').click();
    }
    for (const [session, reason] of [
      ['Session 1', 'Other'],
      ['Session 3', 'Illness'],
    ]) {
      await page.getByRole('group', { name: session }).getByRole('button').click();
      await page.getByRole('radio', { name: reason }).click();
      await page.getByRole('radio', { name: reason }).waitFor({ state: 'hidden' });
    }
    await page.getByRole('textbox', { name: 'Enter Reason' }).fill('The train did not run');
    firm.setFaults({ next: { path: 'AddWaiverComment', answer: 500 } });
    await button(page, 'Submit').click();
    const [first, third] = [1, 3].map((number) => page.getByRole('group', { name: `Session ${number}` }));
    await expect(third).toContainText('Reason for not attending:- Illness');
    await expect(third.getByRole('button')).toHaveCount(0);

    await first.getByRole('textbox', { name: 'Enter Reason' }).fill('The train did not run');
    firm.setFaults({ next: { path: 'AddWaiverComment', answer: 'lost' } });
    firm.setFaults({ next: { path: 'getSessionsWaiverDetails', answer: 'none' } });
    await button(page, 'Submit').click();
    await expect.poll(() => firm.asked('AddWaiverComment').length).toBe(3);
    await first.getByRole('textbox', { name: 'Enter Reason' }).fill('I was ill');
    await button(page, 'Submit').click();
    await page.getByText('What had arrived already stands here as it was sent.').waitFor();
    await expect(first).toContainText('Reason for not attending:- The train did not run');
    expect(firm.asked('AddWaiverComment')).toHaveLength(3);
    await button(page, 'Close').click();

    await button(page, 'Training Waiver').click();
    await expect(page.getByRole('group', { name: 'Session 1' })).toContainText('The train did not run');
    await expect(page.getByRole('group', { name: 'Session 3' })).toContainText('Illness');
    await expect(button(page, 'Submit')).toHaveCount(0);
  });
});

test('a quiz stops the video, and lets it go on', async ({ page, firm, signIn }) => {
  const contract = 'Reading a Supplier Contract';
  const [quiz] = courseOf(firm, contract).quizzes;
  quiz.seconds = 60;
  quiz.second = 2;
  await page.clock.install();
  await signIn(people.noor);
  await openTraining(page, contract);
  await button(page, `Play ${contract}`).click();
  await button(page, 'Play').click();
  await page.getByText('Question: 1 of 2').waitFor();
  await page.getByRole('radio', { name: '1: The buyer' }).click();
  await button(page, 'Next').click();
  await page.getByText('Question: 2 of 2').waitFor();
  await page.clock.fastForward('01:00'); // nobody answers it
  await page.getByText('50%').waitFor();
  await button(page, 'Continue').click();
  await page.getByText('0:04 / 0:12').waitFor();
  expect(noorsPlace(firm, contract).quizzes).toEqual({ 1: 50 });
});
