import type { Page } from '@playwright/test';
import io from 'socket.io-client';

import { connected, write } from '../firm/chat';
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
      .filter((text) => text && !isTime(text))
      .slice(0, count)
      .reverse();
  });

for (const kind of ['own', 'plain'] as const) {
  test(`two colleagues write to each other, also without a connection, where the chat is ${kind}`, async ({
    signIn,
    firm,
  }) => {
    test.slow();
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
    await say(noor, 'Yes');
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
