import dayjs from 'dayjs';

import { people } from '../firm/people';
import { expect, test } from './fixtures';
import { voiceOf } from './voice';

test('spoken commands open screens, go back and fill in a request', async ({ page, signIn }) => {
  const say = await voiceOf(page);
  await signIn(people.noor);
  const greeting = page.getByText('Welcome, Noor Aldermann');
  await say('Open News');
  await expect(page.getByRole('dialog')).toContainText('Listening...open news');
  await expect(greeting).toBeHidden();
  await say('Go back');
  await expect(greeting).toBeVisible();

  const next = dayjs().add(1, 'month');
  await say(`Apply WFH from ${next.format('[5] MMMM [to 6] MMMM')} full day because of a family function`);
  for (const text of [next.format('[05]-MMM-YYYY'), next.format('[06]-MMM-YYYY'), 'Full Day']) {
    await expect(page.getByText(text)).toBeVisible();
  }
  await expect(page.getByRole('textbox', { name: 'Reason' })).toHaveValue('because of a family function');
});

test('a command needs the right to what it opens', async ({ page, signIn }) => {
  const say = await voiceOf(page);
  await signIn(people.sunniva);
  await say('Apply leave');
  await expect(page.getByRole('alertdialog')).toContainText('You do not have access to this module.');
});
