import type { Page } from '@playwright/test';

/** Lets a test speak to the app, from before it is opened: const say = await voiceOf(page); await say('Apply leave'). */
export async function voiceOf(page: Page) {
  await page.addInitScript(() => {
    class Recognition extends EventTarget {
      start() {
        const heard = [[{ transcript: sessionStorage.getItem('spoken') }]];
        setTimeout(() => this.dispatchEvent(Object.assign(new Event('result'), { results: heard })));
      }
      abort() {}
    }
    Object.assign(window, { SpeechRecognition: Recognition, webkitSpeechRecognition: Recognition });
  });
  return async (sentence: string) => {
    await page.getByText('Listening...').waitFor({ state: 'hidden' }); // to the sentence before
    await page.evaluate((text) => sessionStorage.setItem('spoken', text), sentence);
    await page.getByRole('button', { name: 'Voice command', exact: true }).click();
  };
}
