import type { Page } from '@playwright/test';

import { discussions } from '../firm/forum';
import type { PracticeFirm } from '../firm/main';
import { people, type Person } from '../firm/people';
import { attach, button, expect, test, write } from './fixtures';

const { noor, ilse, amal, priya } = people;

const discussionsOf = (firm: PracticeFirm) => discussions(firm.state.firms[0]);
const today = () => new Date().toLocaleDateString('sv');

test.use({ allowedErrors: [/^Failed to load resource/] });

const openForum = (page: Page) => page.evaluate(() => openRoute!('DISCUSSION_FORUM'));

async function fillIn(page: Page, title: string, text: string, guests: Person[]) {
  await page.getByRole('textbox', { name: 'Topic Title' }).fill(title);
  await page.getByRole('textbox', { name: 'Enter Description' }).fill(text);
  await button(page, 'Select Employees').click();
  for (const { name } of guests) await page.getByRole('checkbox', { name }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  for (const field of ['Start Date', 'End Date']) await page.getByLabel(field).fill(today());
}

async function openText(page: Page, title: string) {
  await openForum(page);
  await button(page, `Edit ${title}`).click();
  return page.getByRole('textbox', { name: 'Enter Description' });
}

test('of what is pasted only the words are taken, and a table stays one', async ({ page, signIn, firm }) => {
  const discussion = discussionsOf(firm)[0];
  discussion.text = '<p>Prices</p><table><tbody><tr><td>Oslo</td><td>12</td></tr></tbody></table>';
  await signIn(priya);
  const text = await openText(page, discussion.title);
  await text.getByText('Prices').click();
  await page.keyboard.press('End');
  await text.evaluate((sheet) => {
    for (const [html, words] of [
      ['<img src="https://post.example/logo.png">', ''],
      ['<h1 style="color: red">of May</h1>', ' * of May * https://post.example/a_b_c'],
    ]) {
      const clipboardData = new DataTransfer();
      clipboardData.setData('text/html', html);
      clipboardData.setData('text/plain', words);
      sheet.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
    }
  });
  firm.setFaults({ next: { path: 'getTrainingDiscussionList', answer: 500 } });
  await button(page, 'Update Discussion').click();
  await expect
    .poll(() => discussion.text)
    .toMatch(
      /^<p>Prices \* of May \* <a [^>]*>https:\/\/post.example\/a_b_c<\/a><\/p><table.*<td.*Oslo.*<td.*12.*<\/table>/,
    );
  await button(page, `Edit ${discussion.title}`).click();
  await expect(text).toContainText('of May');
});

test('what was formatted elsewhere stays so when words are changed, and its pictures are not loaded', async ({
  page,
  signIn,
  firm,
}) => {
  const discussion = discussionsOf(firm)[0];
  const formatted = [
    ['<p>10<sup>3</sup> H<sub>2</sub>O</p>'],
    ['<p style="text-align: center;">Oslo</p>'],
    ['<div align="right">Riga</div>', '<p style="text-align: right;">Riga</p>'],
    ['<hr>'],
    ['<p><img src="https://post.example/quay.png" alt="Quay" width="200"></p>'],
    ['<p><img src="https://post.example/map.png" alt="" style="width: 120px;"></p>'],
    ['<p style="color: red;">Late</p>'],
    [
      '<p style="padding-left: 40px;"><span style="background-color: yellow;">Today</span></p>',
      '<p style="padding-left: 40px;"><span style="background-color: yellow;">Today</span>: cranes</p><p>Rails</p>',
    ],
    ['<p><mark>noon</mark></p>', '<p><mark>one</mark></p><p>sharp</p>'],
  ];
  discussion.text = `${formatted.map(([given]) => given).join('')}<p>10<sup>3</sup></p>`;
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await signIn(priya);
  const text = await openText(page, discussion.title);
  await text.getByText('noon').dblclick();
  await page.keyboard.type('one');
  await page.keyboard.press('Enter');
  await page.keyboard.type('sharp');
  await text.getByText('Today').click();
  await page.keyboard.press('End');
  await page.keyboard.type(': cranes');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Rails');
  await text.getByText('10').last().click();
  await page.keyboard.press('End');
  await page.keyboard.type(' m');
  await button(page, 'Update Discussion').click();
  await expect
    .poll(() => discussion.text)
    .toBe(`${formatted.map(([given, stored = given]) => stored).join('')}<p>10<sup>3</sup> m</p>`);
  expect(asked.filter((address) => address.includes('post.example'))).toEqual([]);
});

test('words stay as they are written, become a link, and keep all that when they are moved', async ({
  page,
  signIn,
  firm,
}) => {
  const discussion = discussionsOf(firm)[0];
  discussion.text = '<p><strong>Our page</strong></p>';
  await signIn(priya);
  const text = await openText(page, discussion.title);
  await text.getByText('Our page').click();
  await page.keyboard.press('Control+A');
  await button(page, 'Insert link').click();
  await page.getByRole('textbox', { name: 'http(s)://' }).fill('www.marenholt.example');
  await button(page, 'OK').click();
  await expect(text.getByRole('link', { name: 'Our page' })).toBeVisible();
  await page.keyboard.type(' 2 * 3 * 4');
  for (const key of ['A', 'X', 'V']) await page.keyboard.press(`Control+${key}`);
  await button(page, 'Update Discussion').click();
  await expect
    .poll(() => discussion.text)
    .toMatch(
      /^<p><a [^>]*href="www.marenholt.example"[^>]*><strong>Our page<\/strong><\/a><strong> 2 \* 3 \* 4<\/strong><\/p>$/,
    );
});

test('Priya starts a discussion, in which Noor takes part and Amal does not', async ({ signIn, firm }) => {
  const page = await signIn(priya);
  const title = 'Which clause do you use most?';
  await openForum(page);
  await button(page, 'Create Discussion').click();
  await fillIn(page, title, 'Prices & <terms>', [noor, ilse]);
  await attach(page, 'Clauses.pdf');
  firm.setFaults({ next: { path: 'createNewDiscussion', answer: 409, body: { Message: 'Not now' } } });
  const create = button(page, 'Create Discussion').last();
  await create.click();
  await page.getByText('Not now').waitFor();
  firm.setFaults({ next: { path: 'createNewDiscussion', answer: 'lost' } });
  await create.click();
  await page.getByText('Something went wrong. Please try again.').waitFor();
  await create.click();
  await button(page, `0 comments, ${title}`).waitFor();
  expect(firm.asked('createNewDiscussion')).toHaveLength(2);

  const employee = await signIn(noor);
  await openForum(employee);
  await expect(button(employee, 'How do you warm up before lifting?')).toBeVisible();
  await expect(button(employee, 'Create Discussion')).toHaveCount(0);
  await button(employee, `0 comments, ${title}`).click();
  await employee.getByText('No Notes Yet').waitFor();
  await employee.getByRole('textbox', { name: 'Add Notes' }).fill(' The first one ');
  await employee.goBack(); // what is written waits there
  await button(employee, `0 comments, ${title}`).click();
  await expect(employee.getByRole('textbox', { name: 'Add Notes' })).toHaveValue(' The first one ');
  await button(employee, 'Send').click();
  await employee.getByText('The first one').waitFor();
  await employee.goBack();
  await button(employee, `1 comments, ${title}`).waitFor();

  const outsider = await signIn(amal);
  await openForum(outsider);
  await outsider.getByText('How do you warm up before lifting?').waitFor();
  await expect(outsider.getByText(title)).toHaveCount(0);

  await page.evaluate(() => openRoute!('HOME'));
  await openForum(page);
  await button(page, `1 comments, ${title}`).waitFor();
  await button(page, `Edit ${title}`).click();
  await page.getByRole('textbox', { name: 'Topic Title' }).fill('Your favourite clause');
  await page.getByText('2 Items Selected').waitFor();
  await button(page, 'Update Discussion').click();
  await button(page, '1 comments, Your favourite clause').waitFor();
  expect(discussionsOf(firm).at(-1)).toMatchObject({
    by: priya.id,
    text: '<p>Prices &amp; &lt;terms&gt;</p>',
    people: expect.arrayContaining([noor.id, ilse.id]),
    from: today(),
    to: today(),
    documents: [{ FileName: 'Clauses.pdf' }],
  });
});

test('a long discussion is read to its beginning, though one page fails and others write', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openForum(page);
  await button(page, '26 comments, Questions about the new framework contracts before the workshop').click();
  await page.getByText(/^26\. /).waitFor();
  const talk = discussionsOf(firm).find(({ comments }) => comments.length === 26)!;
  talk.comments.unshift({ id: 9999, by: ilse.id, text: 'Meanwhile', date: new Date().toISOString() });
  firm.setFaults({ next: { path: 'getTrainingDiscussionCommentList', answer: 500 } });
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -600);
    const again = button(page, 'Try again');
    if (await again.isVisible()) await again.click({ timeout: 500 });
    await expect(page.getByText(/^1\. /)).toBeVisible({ timeout: 300 });
  }).toPass({ timeout: 30_000 });
  const asked = firm.asked('getTrainingDiscussionCommentList');
  const failed = asked.findIndex(({ status }) => status === 500);
  expect(asked[failed + 1].query.PageNumber).toBe(asked[failed].query.PageNumber);
});

test('what got no answer is stored once, beside older ones in the same words', async ({ signIn, firm }) => {
  const page = await signIn(priya);
  const title = 'Questions about customs';
  const written = { by: priya.id, title, text: '<p>Ask here</p>', people: [noor.id], from: today(), to: today() };
  discussionsOf(firm).push({ ...written, id: 1, created: new Date().toISOString(), documents: [], comments: [] });
  const create = button(page, 'Create Discussion').last();
  const stored = () => discussionsOf(firm).filter((one) => one.title === title);
  await openForum(page);
  await create.click();
  await fillIn(page, title, 'Ask here', [noor]);
  firm.setFaults({ next: { path: 'createNewDiscussion', answer: 'none' } });
  firm.setFaults({ next: { path: 'createNewDiscussion', answer: 'lost' } });
  for (const count of [1, 2]) {
    await create.click();
    await expect.poll(() => firm.asked('createNewDiscussion').length).toBe(count);
    await expect(create).toBeEnabled();
  }
  expect(stored()).toHaveLength(2);

  // The session ends before the next press; the form is there again, and still knows what it has sent.
  firm.setFaults({ sessions: 'expired' });
  await create.click();
  await button(page, 'Sign in').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await openForum(page);
  await create.click();
  await page.getByRole('textbox', { name: 'Enter Description' }).fill('Ask me');
  await create.click();
  await expect(button(page, `0 comments, ${title}`)).toHaveCount(2);
  expect(stored().map(({ text }) => text)).toEqual(['<p>Ask here</p>', '<p>Ask me</p>']);

  await button(page, `0 comments, ${title}`).first().click();
  const note = page.getByRole('textbox', { name: 'Add Notes' });
  const comments = () => stored().flatMap((one) => one.comments.map(({ text }) => text));
  const send = async (count: number) => {
    await button(page, 'Send').click();
    await expect.poll(() => firm.asked('insertTrainingDiscussionComment').length).toBe(count);
    await expect(button(page, 'Send')).toBeEnabled();
  };
  await write(note, 'Yes');
  await send(1);
  await note.fill('Yes');
  firm.setFaults({ next: { path: 'insertTrainingDiscussionComment', answer: 'none' } });
  firm.setFaults({ next: { path: 'insertTrainingDiscussionComment', answer: 'lost' } });
  await send(2);
  await send(3);
  expect(comments()).toEqual(['Yes', 'Yes']);
  await page.reload(); // what is written waits there, and so does what became of it
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await openForum(page);
  await button(page, `2 comments, ${title}`).click();
  await send(3);
  await expect(note).toHaveValue('');
  await expect(page.getByText('Yes', { exact: true })).toHaveCount(2);
  expect(comments()).toEqual(['Yes', 'Yes']);
});
