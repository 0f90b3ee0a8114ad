import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { geoRequests } from '../firm/geoAttendance';
import type { PracticeFirm } from '../firm/main';
import { coordinatesOf, corner } from '../firm/map';
import { people } from '../firm/people';
import { expect, test } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const sent = (firm: PracticeFirm) => firm.asked('TrackLocation');
/** What has come to the firm; a page that is closed before the answer sends the same once more. */
const told = (firm: PracticeFirm) => {
  const bodies = sent(firm).flatMap(({ status, body }) => (status === 200 ? JSON.stringify(body) : []));
  return [...new Set(bodies)].map((body) => JSON.parse(body));
};

/** Goes to a street corner, which lies 240 metres from the next one. */
const walkTo = (page: Page, ...at: Parameters<typeof corner>) =>
  page.context().setGeolocation(coordinatesOf(corner(...at)));

/** The same for somebody who is tracked. */
async function trackTo(page: Page, firm: PracticeFirm, ...at: Parameters<typeof corner>) {
  const before = sent(firm).length;
  await walkTo(page, ...at);
  await expect.poll(() => sent(firm).length).toBeGreaterThan(before);
}

test.describe(() => {
  test.use({ allowedErrors: [/^Failed to load resource/] });

  test('a session outside of the office is tracked, submitted and approved', async ({ page, signIn, firm }) => {
    await page.clock.install({ time: dayjs().hour(12).minute(0).toDate() });
    // Until one there are morning visits, and those of the afternoon until half past five.
    for (const request of geoRequests(firm.state.firms[0])) {
      if (Number(request.SessionMappingId) > 2) request.GeoAttendanceStatus = 0;
    }
    await signIn(people.maximiliane);
    await button(page, 'Check-In').click();
    await button(page, 'Location tracking is on').waitFor();

    await expect.poll(() => told(firm)).toHaveLength(1);
    await trackTo(page, firm, 0, 0);
    await page.clock.fastForward('03:00');
    await trackTo(page, firm, 0, -1);
    firm.setFaults({ services: 'off' });
    await page.clock.fastForward('12:00');
    await trackTo(page, firm, 0, -2);
    firm.setFaults({ services: 'on' });
    await page.reload();
    await expect.poll(() => told(firm)).toHaveLength(5);
    await trackTo(page, firm, 1, -2);
    await page.clock.fastForward('05:00');
    await trackTo(page, firm, 1, -3);
    const kinds = () =>
      told(firm)
        .map(({ IsMoving }) => (IsMoving ? 'on the way' : 'stop'))
        .join(', ');
    await expect.poll(kinds).toBe('on the way, on the way, on the way, stop, on the way, on the way, on the way');
    expect(new Set(told(firm).map(({ TripUDID }) => TripUDID)).size).toBe(1);

    const last = sent(firm).at(-1);
    await page.clock.fastForward('45:00');
    await button(page, 'Location tracking is on').waitFor();
    await page.clock.fastForward('04:30:00');
    await button(page, 'Location tracking is off').waitFor();
    await walkTo(page, 2, -3);

    await button(page, 'Geo Tracking').click();
    await button(page, 'Stopped for 12 minutes').click();
    expect(sent(firm).at(-1)).toBe(last);
    firm.setFaults({ next: { path: 'GetMyTrackingData', answer: 500 } });
    await button(page, 'Submit').click();
    await button(page, 'Yes').click();
    await expect(page.getByText('Tracking data submitted for approval.')).toBeVisible();
    await expect(button(page, 'Submit')).toBeHidden();

    const manager = await signIn(people.tobias);
    await button(manager, 'Geo Tracking').click();
    await manager.getByRole('tab', { name: 'My Team' }).click();
    await button(manager, people.maximiliane.name).click();
    await expect(manager.getByText('Total Time of travel: 0 hr 20 min')).toBeVisible();
    await button(manager, 'Approve').click();
    await button(manager, 'Yes').click();
    await expect(manager.getByText('Tracking data approved.')).toBeVisible();
    await expect(button(manager, 'Approve')).toBeHidden();

    // Both ways back at once lead out of the map alone, which goes late.
    await button(manager, 'Back').evaluate((back: HTMLElement) => {
      back.click();
      history.back();
    });
    await manager.waitForTimeout(400);
    await expect(manager.getByRole('tab', { name: 'My Team' })).toBeVisible();
  });
});

test('tracking begins at the chosen time and ends when the user signs out', async ({ page, signIn, firm }) => {
  await page.clock.install({ time: dayjs().startOf('day').hour(15).toDate() });
  await signIn(people.idris);
  await button(page, 'Location tracking is off').click();
  await expect(page.getByText('Total Duration: 8 hour and 58 minutes')).toBeVisible();
  await page.getByLabel('Start Time').fill('15:10');
  await button(page, 'Start').click();
  await walkTo(page, 0, 0);
  await page.clock.fastForward('10:00');
  await button(page, 'Location tracking is on').waitFor();
  await trackTo(page, firm, 0, -1);

  await button(page, 'Settings').click();
  await button(page, 'SignOut').click();
  await button(page, 'Yes').click();
  await page.getByRole('textbox', { name: 'User name' }).fill(people.rosalind.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(people.rosalind.password);
  await button(page, 'Sign in').first().click();
  await button(page, 'Location tracking is off').waitFor();
  const before = sent(firm).length;
  await walkTo(page, 0, -2);
  await page.waitForTimeout(500); // it would be sent by then
  expect(sent(firm)).toHaveLength(before);
});
