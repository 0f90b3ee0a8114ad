import { people } from '../firm/people';
import { button, choose, expect, test } from './fixtures';

test('what is chosen is seen on a page that the browser has translated', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('APPLY_LEAVE', { showHeader: true }));
  const type = page.getByRole('button', { name: 'Leave Type' });
  await type.waitFor();
  await page.evaluate(() => {
    const texts: Text[] = [];
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      const translation = document.createElement('font');
      translation.textContent = text.data;
      text.replaceWith(translation);
    }
  });
  await choose(page, 'Leave Type', 'Earned Leave');
  await expect(page.getByRole('button', { name: /Earned Leave/ })).toContainText('Earned Leave');
});

test('a browser that keeps nothing for pages shows the app, and sends what is written', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    const refuse = () => new DOMException('Access is denied', 'SecurityError');
    for (const place of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, place, {
        configurable: true,
        get: () => {
          throw refuse();
        },
      });
    navigator.locks.request = () => Promise.reject(refuse());
  });
  await signIn(people.noor);
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('button', { name: /Tobias Lindqvist/ }).click();
  await page.getByRole('textbox', { name: 'Type a new message here' }).fill('On the way');
  await button(page, 'Send').click();
  await expect(page.getByRole('log')).toContainText('On the way');
  await expect(page.getByRole('img', { name: 'Waiting' })).toHaveCount(0);
});
