import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { places, punches } from '../firm/attendance';
import { connected, write } from '../firm/chat';
import { geoRequests } from '../firm/geoAttendance';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, expect, setVisible, test } from './fixtures';

const marenholt = (firm: PracticeFirm) => firm.state.firms[0];

/** Counts the timers that do something each minute. */
async function countTimers(page: Page) {
  await page.addInitScript(() => {
    const running = new Set<unknown>();
    const { setInterval: start, clearInterval: stop } = window;
    const counting = (run: () => void, time: number) => {
      const timer = start(run, time);
      if (time === 60_000) running.add(timer);
      return timer;
    };
    const stopping = (timer?: number) => {
      running.delete(timer);
      stop(timer);
    };
    Object.assign(window, { setInterval: counting, clearInterval: stopping, minuteTimers: () => running.size });
  });
  return () => page.evaluate(() => (window as any).minuteTimers() as number);
}

test('a working day: in, a break, back again, out', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await button(page, places.marenholtHouse.address).waitFor();
  const press = async (name: string, isAsked: boolean, next: string[]) => {
    await button(page, name).click();
    if (isAsked) await button(page, 'Yes').click();
    await expect(page.getByRole('button', { name: /^(Check-In|Break|Check-Out)$/ })).toHaveText(next);
  };
  const atWork = ['Break', 'Check-Out'];
  await press('Check-In', false, atWork);
  await press('Break', true, ['Check-In']);
  await press('Check-In', false, atWork);

  // An hour later, or as much as the day is old
  await expect(page.getByText("Today's Working Hrs.: 00:00")).toBeVisible();
  const minutes = Math.min(60, dayjs().diff(dayjs().startOf('day'), 'minute') - 1);
  const mine = punches(marenholt(firm)).filter(({ Employeeid }) => Employeeid === people.noor.id);
  for (const punch of mine.slice(-3)) {
    punch.AttendanceDate = dayjs(punch.AttendanceDate).subtract(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss');
  }
  await page.getByRole('tab', { name: 'Leaves' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText("Today's Working Hrs.: 00:00")).toBeHidden();
  await press('Check-Out', true, ['Check-In']);

  const sent = firm.asked('SaveAttendanceTransaction').map(({ body }) => body);
  expect(sent.map(({ AttendanceType, Comments }) => `${AttendanceType} ${Comments}`)).toEqual([
    'Login Login',
    'Logout Break',
    'Login Login',
    'Logout Logout',
  ]);
  expect(sent[0]).toMatchObject({
    AttendanceMode: 'mobile',
    Latitude: 12.5,
    Description: expect.stringContaining('Marenholt House'),
  });

  await page.evaluate(() => openRoute!('CHECKIN_HISTORY'));
  await expect(page.getByText(/^Logged/)).toHaveText(['Logged Out', 'Logged In', 'Logged Out', 'Logged In']);
});

test('who has to ask for attendance outside of the office can check in once it is approved', async ({
  page,
  signIn,
  firm,
}) => {
  await signIn(people.kwame);
  await button(page, 'Check-In').click();
  await expect(page.getByText('Please apply for GEO-Attendance to your R.O.')).toBeVisible();

  const requests = geoRequests(marenholt(firm));
  requests.push(...requests.map((request) => ({ ...request, EmployeeId: people.kwame.id })));
  await button(page, 'Check-In').click();
  await expect(button(page, 'Check-Out')).toBeVisible();
});

test('who checks in right after opening the app tells where they are now, not where they were last', async ({
  page,
  context,
  signIn,
  firm,
}) => {
  await signIn(people.noor);
  await button(page, places.marenholtHouse.address).waitFor();
  await context.setGeolocation(places.lanternYard);
  await page.addInitScript(() => {
    const { geolocation } = navigator;
    const ask = geolocation.getCurrentPosition.bind(geolocation);
    geolocation.getCurrentPosition = (...given) => void setTimeout(() => ask(...given), 2000); // indoors
  });
  firm.setFaults({ next: { path: 'GetEmployeeConfig', late: 4000 } });
  await page.reload();
  await button(page, 'Check-In').click();
  await button(page, 'Check-Out').waitFor();
  expect(firm.asked('SaveAttendanceTransaction')[0].body.Latitude).toBe(places.lanternYard.latitude);
});

test('who allows the position before everything is prepared sees the address, and nothing else before', async ({
  page,
  signIn,
  firm,
}) => {
  firm.setFaults({ next: { path: 'GetEmployeeConfig', held: true } });
  firm.setFaults({ next: { path: 'GetTrackingConfiguration', held: true } }); // no address needs what comes after it
  await signIn(people.noor);
  await page.waitForTimeout(1500);
  await button(page, 'Location').waitFor();
  firm.setFaults({ release: true });
  await button(page, places.marenholtHouse.address).waitFor();
});

test('who comes back to the app is looked for at once', async ({ page, context, signIn, firm }) => {
  await page.clock.install();
  await signIn(people.noor);
  await button(page, places.marenholtHouse.address).waitFor();
  await setVisible(page, false);
  await context.setGeolocation(places.lanternYard);
  await page.clock.fastForward('06:00');
  firm.setFaults({ next: { path: 'DayHistory', held: true, times: 5 } });
  await setVisible(page, true);
  await button(page, places.lanternYard.address).waitFor();
});

test('an address that is no text is none', async ({ page, signIn, firm }) => {
  const results = [{ formatted_address: { street: 'Kestrel Quay' } }];
  firm.setFaults({ next: { path: 'geocode', answer: 200, body: { results } } });
  await signIn(people.noor);
  await button(page, 'Address not found for this location.').waitFor();
});

test('who works outside of the office and wants no question about it still tells where they are', async ({
  page,
  context,
  signIn,
}) => {
  await signIn(people.idris);
  await button(page, places.marenholtHouse.address).waitFor();
  const comeBack = async () => {
    await page.getByRole('tab', { name: 'Leaves' }).click();
    await page.getByRole('tab', { name: 'Home' }).click();
  };
  await button(page, 'Check-In').click();
  await button(page, 'Check-Out').waitFor();
  await comeBack();
  await button(page, 'No').click();
  await context.setGeolocation(places.lanternYard);
  await page.waitForTimeout(500); // the browser tells the page now and then
  await comeBack();
  await button(page, places.lanternYard.address).waitFor();
});

test('who says "Yes" to the notice of a place that asks for a face is asked again in the app', async ({
  page,
  context,
  signIn,
  firm,
}) => {
  await signIn(people.idris);
  await button(page, places.marenholtHouse.address).waitFor();
  await setVisible(page, false);
  await context.setGeolocation(places.signalHouse);
  await button(page, 'Yes').click();
  await expect(page.getByText('This work location asks for your face.')).toBeVisible();
  await setVisible(page, true);
  await expect(page.getByRole('alertdialog', { name: 'Check-In' })).toBeVisible();
  expect(firm.asked('SaveAttendanceTransaction')).toEqual([]);
});

test('who looks away and back while the app begins to ask for the place has the chat again', async ({
  page,
  signIn,
  firm,
}) => {
  firm.setFaults({ next: { path: 'login/Location/', held: true } });
  await signIn(people.noor);
  await expect.poll(() => connected(firm.state)).toBe(1);
  await setVisible(page, false);
  await expect.poll(() => connected(firm.state)).toBe(0);
  firm.setFaults({ release: true });
  await page.waitForTimeout(400); // it says that it will ask half a second before it does
  await setVisible(page, true);
  await expect.poll(() => connected(firm.state)).toBe(1);
});

test.describe(() => {
  test.use({ allowedErrors: [/^Failed to load resource|WebSocket/] });

  test('who was allowed to attend outside of the office can punch while the firm is out of reach', async ({
    page,
    signIn,
    firm,
  }) => {
    await signIn(people.noor);
    await button(page, 'Check-In').click();
    await button(page, 'Check-Out').waitFor();
    firm.setFaults({ services: 'off' });
    await page.reload();
    await button(page, 'Check-Out').click();
    await button(page, 'Yes').click();
    await button(page, 'Check-In').waitFor();
  });

  test('what the home screen missed without the firm is there when the user comes back', async ({
    page,
    signIn,
    firm,
  }) => {
    firm.setFaults({ next: { path: 'GetTrackingConfiguration', answer: 503, times: 2 } });
    await signIn(people.idris);
    const tile = page.getByRole('button', { name: 'Geo Tracking' });
    await expect.poll(() => firm.asked('GetTrackingConfiguration').length).toBe(2);
    await expect(tile).toBeHidden();
    await page.getByRole('tab', { name: 'Leaves' }).click();
    await page.getByRole('tab', { name: 'Home' }).click();
    await tile.waitFor();

    firm.state.firms[1].people.find(({ id }) => id === people.idris.id)!.role = 'Manager';
    await page.reload(); // without another sign-in
    await page.getByRole('button', { name: 'Recruitment' }).waitFor();
  });

  test('an hour beside a failing firm: one timer, one socket, no growth', async ({ page, signIn, firm }) => {
    await page.clock.install();
    const timers = await countTimers(page);
    await signIn(people.noor);
    await button(page, 'Check-In').waitFor();
    await expect.poll(() => connected(firm.state)).toBe(1);

    // Away from the screen, away from the app, and back
    for (let i = 0; i < 3; i++) {
      await page.getByRole('tab', { name: 'Leaves' }).click();
      await setVisible(page, false);
      await expect.poll(() => connected(firm.state)).toBe(0);
      expect(await timers()).toBe(0);
      await setVisible(page, true);
      await expect.poll(() => connected(firm.state)).toBe(1);
      await page.getByRole('tab', { name: 'Home' }).click();
      expect(await timers()).toBe(1);
    }

    firm.setFaults({ services: 'off' });
    const devtools = await page.context().newCDPSession(page);
    const size = async () => {
      await devtools.send('HeapProfiler.collectGarbage');
      const { nodes, jsEventListeners } = await devtools.send('Memory.getDOMCounters');
      return nodes + jsEventListeners;
    };
    const counted = () => firm.asked('getDashboardNotificationCount').length;
    let minutes = 0;
    const minutePasses = () =>
      expect(async () => {
        const before = counted();
        minutes++;
        await page.clock.runFor(60_000);
        await expect.poll(counted, { timeout: 3000 }).toBe(before + 1);
      }).toPass(); // a minute counts for nothing when the last one's calls are still under way
    await minutePasses();
    const before = await size();
    const hours = () => firm.asked('timedetails/31/1048').length;
    const hoursBefore = hours();
    minutes = 0;
    for (let minute = 0; minute < 60; minute++) await minutePasses();
    expect(hours() - hoursBefore).toBeGreaterThanOrEqual(60);
    expect(hours() - hoursBefore).toBeLessThanOrEqual(minutes);
    expect(await size()).toBeLessThan(before * 1.05);

    firm.setFaults({ services: 'on' });
    await expect.poll(() => connected(firm.state)).toBe(1);
    await page.waitForTimeout(1500); // a fresh connection asks for the count too
    const counts = firm.asked('UnreadMessagesCount').length;
    write(firm.state, marenholt(firm), people.tobias, people.noor.id, 'Lunch?');
    await expect(page.getByRole('tab', { name: 'Chat, 3 unread' })).toBeVisible();
    expect(firm.asked('UnreadMessagesCount')).toHaveLength(counts + 1);
  });
});
