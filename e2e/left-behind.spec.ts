import type { Page } from '@playwright/test';

import { places } from '../firm/attendance';
import { people } from '../firm/people';
import { button, expect, signOut, test } from './fixtures';

/** Everything that the page keeps in files, its database among them. */
const disk = (page: Page) =>
  page.evaluate(async () => {
    // What is written just now cannot be read, and is read again.
    const textOf = async (file: FileSystemFileHandle): Promise<string> =>
      (await file.getFile()).text().catch(() => textOf(file));
    const read = async (folder: FileSystemDirectoryHandle): Promise<string> => {
      let text = '';
      for await (const entry of (folder as any).values())
        text += await (entry.kind === 'file' ? textOf(entry) : read(entry));
      return text;
    };
    return read(await navigator.storage.getDirectory());
  });

test('whoever signs out leaves on the disk neither positions nor where they were', async ({ page, signIn }) => {
  await signIn(people.idris);
  await button(page, 'Check-In').click();
  await button(page, 'Check-Out').waitFor();
  await expect.poll(() => disk(page)).toContain(places.marenholtHouse.address);
  await signOut(page);
  await expect.poll(() => disk(page)).not.toContain(places.marenholtHouse.address);
  expect(await disk(page)).not.toContain(String(places.marenholtHouse.latitude));
});

test('a payslip in a tab of its own closes when its owner signs out', async ({ page, signIn }) => {
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('DOCUMENTS'));
  const opened = page.waitForEvent('popup');
  await button(page, 'Payslip.pdf').click();
  const payslip = await opened;
  await signOut(page);
  await expect.poll(() => payslip.isClosed()).toBe(true);
});
