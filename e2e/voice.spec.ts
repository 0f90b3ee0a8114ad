import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { expect, test } from './fixtures';

declare global {
  var speak: ((sentence: string) => void) | undefined;
}

/** Hears what `speak` is given, in the place of the browser's speech recognition. */
function standInForMicrophone() {
  class Recognition extends EventTarget {
    start() {
      this.dispatchEvent(new Event('start'));
      globalThis.speak = (sentence) =>
        this.dispatchEvent(Object.assign(new Event('result'), { results: [[{ transcript: sentence }]] }));
    }
    abort() {}
  }
  Object.assign(globalThis, { SpeechRecognition: Recognition, webkitSpeechRecognition: Recognition });
}

test.beforeEach(({ page }) => page.addInitScript(standInForMicrophone));

async function say(page: Page, sentence: string) {
  await page.getByRole('button', { name: 'Voice command', exact: true }).click();
  await page.getByText('Listening...').waitFor();
  await page.evaluate((said) => speak!(said), sentence);
  await expect(page.getByText(sentence.toLowerCase(), { exact: true })).toBeVisible();
  await expect(page.getByText('Listening...')).toBeHidden();
}

test('spoken commands open screens, go back and fill in a request', async ({ page, signIn }) => {
  await signIn(people.noor);
  const greeting = page.getByText('Welcome, Noor Aldermann');
  await say(page, 'Open News');
  await expect(greeting).toBeHidden();
  await say(page, 'Go back');
  await expect(greeting).toBeVisible();

  await say(page, 'Apply WFH from 5 June to 6 June full day because of a family function');
  const year = new Date().getFullYear();
  for (const text of [`05-Jun-${year}`, `06-Jun-${year}`, 'Full Day']) {
    await expect(page.getByText(text)).toBeVisible();
  }
  await expect(page.getByRole('textbox', { name: 'Reason' })).toHaveValue('because of a family function');
});

test('a command needs the right to what it opens', async ({ page, signIn }) => {
  await signIn(people.sunniva);
  await say(page, 'Apply leave');
  await expect(page.getByRole('alertdialog')).toContainText('You do not have access to this module.');
});
