import type { Page } from '@playwright/test';
import io from 'socket.io-client';

import { connected, history, write } from '../firm/chat';
import type { PracticeFirm } from '../firm/main';
import { people, type Person } from '../firm/people';
import { button, choose, expect, setVisible, signOut, test } from './fixtures';

test.use({ allowedErrors: [/WebSocket|^Failed to load resource/] });

const marenholt = (firm: PracticeFirm) => firm.state.firms[0];

const openChat = (page: Page) => page.getByRole('tab', { name: /^Chat/ }).click();
const conversation = (page: Page, { name }: Person) => page.getByRole('button', { name: new RegExp(name) });
const back = (page: Page) => button(page, 'Back').last().click();

async function say(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Type a new message here' }).fill(text);
  await button(page, 'Send').click();
}

/** The last lines of the open room, the newest one last, without their times. */
const lastLines = (page: Page, count: number) =>
  expect.poll(async () => {
    const texts = (
      await page
        .getByRole('log')
        .innerText({ timeout: 3000 })
        .catch(() => '')
    ).split('\n');
    const isTime = (text: string) => /^(Yesterday |\d\d\/\d\d )?\d\d:\d\d [AP]M$/.test(text);
    return texts
      .map((text) => text.trim())
      .filter((text) => text && text !== 'You' && !isTime(text)) // whose line it is, for screen readers
      .slice(0, count)
      .reverse();
  });

for (const kind of ['own', 'plain'] as const) {
  test(`two colleagues write to each other, also without a connection, where the chat is ${kind}`, async ({
    signIn,
    firm,
  }) => {
    firm.setFaults({ chat: { kind } });
    const noor = await signIn(people.noor);
    const tobias = await signIn(people.tobias);
    await noor.getByRole('tab', { name: 'Leaves' }).click();
    await openChat(tobias);
    await conversation(tobias, people.noor).click();
    await lastLines(tobias, 1).toEqual(['Could you send me the carrier list before three?']);
    await say(tobias, 'A & B ');
    await expect(noor.getByRole('tab', { name: 'Chat, 3 unread' })).toBeVisible();

    await openChat(noor);
    const first = noor.getByRole('tabpanel', { name: 'Recent' }).getByRole('button').first();
    await expect(first).toHaveAccessibleName(/^Unread In Tobias Lindqvist .*A & B/);
    await first.click();
    await lastLines(noor, 1).toEqual(['A & B']);
    // Whoever listens hears what comes, and not all that was written before.
    await expect(tobias.getByRole('log')).toHaveAttribute('aria-live', 'off');
    const heard = tobias.waitForFunction(() => document.querySelector('body > [aria-live]')!.textContent === 'Yes');
    await say(noor, 'Yes');
    await heard;
    await expect(noor.getByRole('textbox', { name: 'Type a new message here' })).toBeFocused();
    await lastLines(tobias, 2).toEqual(['A & B', 'Yes']);
    await back(noor);
    await expect(noor.getByRole('tab', { name: 'Chat, 1 unread' })).toBeVisible();
    await expect(first).toHaveAccessibleName(/^In Tobias Lindqvist .*You: Yes/);

    // What both write before the history is there
    firm.setFaults({ chat: { hold: 'AllMessages' } });
    await first.click();
    await say(noor, 'Yes');
    await lastLines(tobias, 2).toEqual(['Yes', 'Yes']);
    await say(tobias, 'A & B ');
    await lastLines(noor, 2).toEqual(['Yes', 'A & B']);
    firm.setFaults({ release: true });
    const before = ['Could you send me the carrier list before three?', 'A & B', 'Yes', 'Yes', 'A & B'];
    await lastLines(noor, 5).toEqual(before);

    // What is written in the lift
    firm.setFaults({ chat: { connections: 'off' } });
    await expect.poll(() => connected(firm.state)).toBe(0);
    await say(noor, 'A & B ');
    await say(noor, 'on the way');
    await expect(noor.getByRole('img', { name: 'Waiting' })).toHaveCount(2);
    await back(noor);
    await noor.reload();
    await openChat(noor);
    firm.setFaults({ chat: { connections: 'on' } });
    const after = [...before, 'A & B', 'on the way'];
    await lastLines(tobias, 7).toEqual(after);
    await first.click();
    await lastLines(noor, 7).toEqual(after);
    await expect(noor.getByRole('img', { name: 'Waiting' })).toHaveCount(0);
  });
}

test('no line is lost for good, and none lands in another conversation', async ({ page, signIn, firm }) => {
  const { tobias, noor, ilse } = people;
  const written = (person: Person, count: number) =>
    history(marenholt(firm), noor, person.id)
      .slice(0, count)
      .map(({ text }) => text)
      .reverse();
  await signIn(noor);
  await openChat(page);
  await conversation(page, tobias).click();
  await lastLines(page, 1).toEqual(['Could you send me the carrier list before three?']);
  for (const lose of ['before', 'after'] as const) {
    firm.setFaults({ chat: { lose } });
    await say(page, `${lose} it was stored`);
    await expect.poll(() => connected(firm.state)).toBe(0);
    await expect.poll(() => connected(firm.state)).toBe(1);
  }
  await expect(page.getByRole('log').getByText('after it was stored')).toHaveCount(1);
  await button(page, 'before it was stored Not sent').click();
  await lastLines(page, 2).toEqual(['after it was stored', 'before it was stored']);
  await expect.poll(() => written(tobias, 2)).toEqual(['after it was stored', 'before it was stored']);

  // The same words once more: the first time they arrive, the second time they don't, and no other line stands for them.
  await say(page, 'Yes');
  await expect.poll(() => written(tobias, 1)).toEqual(['Yes']);
  firm.setFaults({ chat: { lose: 'before' } });
  await say(page, 'Yes');
  await expect.poll(() => connected(firm.state)).toBe(0);
  await expect.poll(() => connected(firm.state)).toBe(1);
  await expect(button(page, 'Yes Not sent')).toBeVisible();
  await button(page, 'Yes Not sent').click();
  await expect.poll(() => written(tobias, 2)).toEqual(['Yes', 'Yes']);

  // While the app is away
  await setVisible(page, false);
  await expect.poll(() => connected(firm.state)).toBe(0);
  write(firm.state, marenholt(firm), people.tobias, noor.id, 'Are you there?');
  await setVisible(page, true);
  await lastLines(page, 2).toEqual(['Yes', 'Are you there?']);

  // A history that comes when the user has gone on
  const typed = page.getByRole('textbox', { name: 'Type a new message here' });
  await typed.fill(', I');
  await typed.press('Home');
  await typed.pressSequentially('Yes');
  await back(page);
  firm.setFaults({ chat: { hold: 'AllMessages' } });
  await conversation(page, tobias).click();
  await expect(typed).toHaveValue('Yes, I');
  await back(page);
  await conversation(page, ilse).click();
  await expect(typed).toHaveValue('');
  await say(page, 'Hello Ilse');
  await lastLines(page, 2).toEqual(['Hello Ilse']);
  expect(written(ilse, 1)).toEqual(['Hello Ilse']);
  firm.setFaults({ release: true });
  await lastLines(page, 2).toEqual(['I am in the lift, sorry', 'Hello Ilse']);

  // Another window takes up what waits
  firm.setFaults({ chat: { connections: 'off' } });
  await expect.poll(() => connected(firm.state)).toBe(0);
  await say(page, 'Only once');
  const windows = [page, await page.context().newPage()];
  await windows[1].goto('/');
  await openChat(windows[1]);
  await conversation(windows[1], ilse).click();
  for (const window of windows) await expect(window.getByRole('img', { name: 'Waiting' })).toBeVisible();
  firm.setFaults({ chat: { connections: 'on' } });
  for (const window of windows) {
    await expect(window.getByRole('img', { name: 'Waiting' })).toHaveCount(0, { timeout: 20_000 });
    await say(window, 'Bye');
  }
  await expect.poll(() => written(ilse, 4)).toEqual(['Hello Ilse', 'Only once', 'Bye', 'Bye']);

  // A window that is closed before there is a connection leaves its line, whatever another one writes
  firm.setFaults({ chat: { connections: 'off' } });
  await expect.poll(() => connected(firm.state)).toBe(0);
  await say(windows[1], 'In the lift');
  await expect(windows[1].getByRole('img', { name: 'Waiting' })).toBeVisible();
  await windows[1].close({ runBeforeUnload: false });
  await say(page, 'Hello?');
  firm.setFaults({ chat: { connections: 'on' } });
  await expect(page.getByRole('img', { name: 'Waiting' })).toHaveCount(0, { timeout: 20_000 });
  const next = await page.context().newPage();
  await next.goto('/');
  await next.getByText('Welcome,').waitFor();
  await expect.poll(() => written(ilse, 3)).toEqual(['Bye', 'Hello?', 'In the lift']);
});

test('on a phone that several people use, each finds their own lines only', async ({ signIn, firm }) => {
  const noor = await signIn(people.noor);
  const phone = await signIn(people.tobias);
  await openChat(phone);
  await conversation(phone, people.noor).click();
  await openChat(noor);
  await conversation(noor, people.tobias).click();
  await expect(noor.getByText('Available')).toBeVisible();

  firm.setFaults({ chat: { connections: 'off' } });
  await expect.poll(() => connected(firm.state)).toBe(0);
  await say(phone, 'Until tomorrow');
  await expect(phone.getByRole('img', { name: 'Waiting' })).toBeVisible();
  await signOut(phone);
  firm.setFaults({ chat: { connections: 'on' } });
  await expect(noor.getByText('Offline')).toBeVisible();

  const signInAgain = async ({ userName, password }: Person) => {
    await phone.getByRole('textbox', { name: 'Work email address' }).fill(userName);
    await phone.getByRole('textbox', { name: 'Password' }).fill(password);
    await button(phone, 'Sign in').click();
    await openChat(phone);
  };
  await signInAgain(people.amal);
  await button(phone, 'Start Chat').click();
  await expect(async () => {
    for (const one of [people.noor, people.tobias]) await conversation(phone, one).scrollIntoViewIfNeeded();
    await conversation(phone, people.kwame).waitFor({ timeout: 1000 }); // the next ones come when one gets there
  }).toPass();
  await conversation(phone, people.kwame).click();
  await say(phone, 'Is gate 3 open?');
  await lastLines(phone, 2).toEqual(['Is gate 3 open?']);
  await back(phone);
  await phone.getByRole('tab', { name: 'Recent' }).click();
  await expect(conversation(phone, people.kwame)).toHaveAccessibleName(/You: Is gate 3 open\?/);
  await expect(phone.getByRole('tabpanel', { name: 'Recent' }).getByRole('button')).toHaveCount(1);
  await signOut(phone);

  await signInAgain(people.tobias);
  await expect(noor.getByText('Available')).toBeVisible();
  await lastLines(noor, 2).toEqual(['Could you send me the carrier list before three?', 'Until tomorrow']);
});

test('who works for two organisations finds the people of each under its own name', async ({ page, signIn, firm }) => {
  await signIn(people.jonas);
  await openChat(page);
  await page.getByRole('tab', { name: 'Support Team' }).click();
  await expect(conversation(page, people.tobias)).toBeVisible();
  firm.setFaults({ next: { path: 'GetUserList', answer: 503 } });
  await choose(page, 'Marenholt', 'Marenholt Logistics');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  await expect(conversation(page, people.tobias)).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(page.getByRole('button', { name: 'Hedda Nyström' })).toBeVisible();
});

test('strangers on the socket hear nothing, and nobody can write in the name of others', async ({ signIn, firm }) => {
  await signIn(people.tobias);
  const { node } = firm.state.sessions[0];
  for (const Authorization of [undefined, 'nonsense', node]) {
    const socket = io(firm.url, { transports: ['websocket'], forceNew: true });
    const heard: unknown[] = [];
    socket.on('MessageReceived', (data: unknown) => heard.push(data));
    const noor = { EmployerID: 31, EmployeeID: people.noor.id };
    socket.emit('authenticate', { Authorization });
    socket.emit('connectChat', noor);
    if (Authorization === node) await new Promise((resolve) => socket.on('ChatConnected', resolve));
    socket.emit('sendMessage', { ...noor, SupportContactID: people.ilse.id, Message: 'Forged' });
    socket.emit('getAllMessages', { ...noor, SupportContactID: people.ilse.id });
    await new Promise((resolve) => setTimeout(resolve, 300)); // all of it has come by then
    write(firm.state, marenholt(firm), people.ilse, people.noor.id, 'For Noor alone');
    await new Promise((resolve) => setTimeout(resolve, 300)); // and this
    expect(heard).toEqual([]);
    socket.close();
  }
  expect(history(marenholt(firm), people.noor, people.ilse.id).some(({ text }) => text === 'Forged')).toBe(false);
});
