import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { places, punches } from '../firm/attendance';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, expect, setVisible, test } from './fixtures';

// Requests that get lost are what these tests are about.
test.use({ allowedErrors: [/^Failed to load resource/] });

test.beforeEach(async ({ page, signIn }) => {
  await signIn(people.idris);
  await button(page, 'Check-In').waitFor();
});

async function checkIn(page: Page) {
  await button(page, 'Check-In').click();
  await button(page, 'Check-Out').waitFor();
}

async function checkOut(page: Page) {
  await button(page, 'Check-Out').click();
  await button(page, 'Yes').click();
  await button(page, 'Check-In').waitFor();
}

const isToday = ({ AttendanceDate }: { AttendanceDate: string }) => dayjs(AttendanceDate).isSame(dayjs(), 'day');

/** What the firm knows of today, oldest first. */
const today = (firm: PracticeFirm) =>
  punches(firm.state.firms.find(({ customerNumber }) => customerNumber === people.idris.customerNumber)!)
    .filter((punch) => punch.Employeeid === people.idris.id && isToday(punch))
    .sort((one, other) => one.AttendanceDate.localeCompare(other.AttendanceDate));

const kinds = (firm: PracticeFirm) => today(firm).map(({ TransDescription }) => TransDescription);

const sending = /SaveAttendanceTransaction$/;

/** Each takes a check-in to the moment at which the page is killed. */
const moments: Record<string, (page: Page, firm: PracticeFirm) => Promise<unknown>> = {
  'the button has just been pressed': (page) =>
    button(page, 'Check-In').evaluate((element) => (element as HTMLElement).click()),
  'the request has left': async (page) => {
    await page.route(sending, () => {}); // and goes no further
    await Promise.all([page.waitForRequest(sending), button(page, 'Check-In').click()]);
  },
  'the firm is at work on it': async (page, firm) => {
    const before = firm.received.length;
    firm.setFaults({ next: { path: 'SaveAttendanceTransaction', late: 500 } });
    await button(page, 'Check-In').click();
    await expect.poll(() => firm.received.slice(before).some(({ path }) => sending.test(path))).toBe(true);
  },
  'the answer is on its way': async (page) => {
    const answered = new Promise((resolve) => {
      void page.route(sending, (route) => route.fetch().then(resolve));
    });
    await Promise.all([answered, button(page, 'Check-In').click()]);
  },
};

/** What can become of a check-in on its way, and what happens until the firm has it. */
const troubles: Record<string, (page: Page, firm: PracticeFirm, checkIn: () => Promise<void>) => Promise<void>> = {
  "a hotel's sign-in page answers for the firm until the user goes on": async (page, firm, checkIn) => {
    firm.setFaults({ services: 'hidden' });
    await checkIn();
    await setVisible(page, false);
    firm.setFaults({ services: 'on' });
    await setVisible(page, true);
  },
  'somebody on the way refuses it': async (_, firm, checkIn) => {
    firm.setFaults({ next: { path: 'SaveAttendanceTransaction', answer: 403 } });
    await checkIn();
  },
  'only the answer is lost': async (_, firm, checkIn) => {
    firm.setFaults({ next: { path: 'SaveAttendanceTransaction', answer: 'lost' } });
    await checkIn();
  },
  'the app gives up waiting for the answer': async (page, firm, checkIn) => {
    await page.clock.install();
    await page.reload();
    await button(page, 'Check-In').waitFor();
    const before = firm.received.length;
    firm.setFaults({ next: { path: 'SaveAttendanceTransaction', held: true } });
    const isDone = checkIn();
    await expect.poll(() => firm.received.slice(before).some(({ path }) => sending.test(path))).toBe(true);
    await page.clock.runFor(22_000);
    await isDone;
    firm.setFaults({ release: true });
  },
};

test.describe('where the app is not told the place, and so asks nothing by itself', () => {
  test.use({ permissions: [] });

  test('a check-in is found once, whenever the page is killed', async ({ page, context, firm }) => {
    const expected: string[] = [];
    for (const [moment, reach] of Object.entries(moments)) {
      await test.step(moment, async () => {
        await reach(page, firm);
        await page.close();
        page = await context.newPage();
        await page.goto('/');
        await checkOut(page);
        expected.push('Reader In', 'Reader Out');
        // A page that was killed in the middle leaves open for a minute whether the firm is still at work on it.
        await expect.poll(() => kinds(firm), { timeout: 130_000 }).toEqual(expected);
      });
    }
  });

  test('a check-in is there once, with its own time, whatever becomes of it on its way', async ({ page, firm }) => {
    for (const [trouble, goThrough] of Object.entries(troubles)) {
      await test.step(trouble, async () => {
        const before = today(firm).length;
        const begin = dayjs().startOf('second').valueOf();
        let end = 0;
        await goThrough(page, firm, async () => {
          await checkIn(page);
          end = Date.now();
        });
        await expect.poll(() => kinds(firm).slice(before), { timeout: 20_000 }).toEqual(['Reader In']);
        const time = dayjs(today(firm).at(-1)!.AttendanceDate).valueOf();
        expect(time).toBeGreaterThanOrEqual(begin);
        expect(time).toBeLessThanOrEqual(end + 1000); // it is one second after the punch before it
        await checkOut(page);
        await expect.poll(() => kinds(firm).slice(before)).toEqual(['Reader In', 'Reader Out']);
      });
    }
  });

  test('what was punched without the services comes to the firm later, with its own times', async ({ page, firm }) => {
    const spans: [begin: number, end: number][] = [];
    const note = async (punch: (page: Page) => Promise<void>) => {
      const begin = dayjs().startOf('second').valueOf(); // as exact as the firm is
      await punch(page);
      spans.push([begin, Date.now()]);
    };

    firm.setFaults({ services: 'off' });
    await note(checkIn);
    await page.reload();
    await button(page, 'Check-Out').waitFor();
    await note(checkOut);
    firm.setFaults({ services: 'on' });
    await note(checkIn);

    await expect.poll(() => kinds(firm)).toEqual(['Reader In', 'Reader Out', 'Reader In']);
    for (const [i, { AttendanceDate }] of today(firm).entries()) {
      const time = dayjs(AttendanceDate).valueOf();
      expect(time).toBeGreaterThanOrEqual(spans[i][0]);
      expect(time).toBeLessThanOrEqual(spans[i][1]);
    }
  });

  test('what waits on the device comes to the firm without another punch', async ({ page, firm }) => {
    firm.setFaults({ services: 'off' });
    await checkIn(page);
    firm.setFaults({ services: 'on' });
    await page.reload();
    // The app starts first, and then tries every ten seconds.
    await expect.poll(() => kinds(firm), { timeout: 30_000 }).toEqual(['Reader In']);
  });

  test('the next button is there at once, however long the firm takes to tell the day', async ({ page, firm }) => {
    firm.setFaults({ next: { path: 'DayHistory', late: 60_000, times: 99 } });
    await checkIn(page);
    await checkOut(page);
    expect(kinds(firm)).toEqual(['Reader In', 'Reader Out']);
  });

  test('who is in can check out, though the firm does not tell the punches of the day', async ({ page, firm }) => {
    firm.setFaults({ next: { path: 'DayHistory', answer: 500, times: 99 } });
    await checkIn(page);
    await page.reload();
    await checkOut(page);
    expect(kinds(firm)).toEqual(['Reader In', 'Reader Out']);
  });

  test('a second tab can punch too, though the first one has the database', async ({ context, firm }) => {
    const second = await context.newPage();
    await second.goto('/');
    await button(second, 'Check-In').click();
    await checkOut(second);
    expect(kinds(firm)).toEqual(['Reader In', 'Reader Out']);
  });
});

test.describe('where it is another day than at the firm', () => {
  const timezoneId = dayjs().hour() < 16 ? 'Pacific/Pago_Pago' : 'Pacific/Kiritimati';
  test.use({ permissions: [], timezoneId });

  test('a second check-in without the services is not taken for the first one', async ({ page, firm }) => {
    await checkIn(page);
    await checkOut(page);
    await page.reload();
    firm.setFaults({ services: 'hidden' });
    await checkIn(page);
    firm.setFaults({ services: 'on' });
    await page.reload();
    await expect.poll(() => firm.asked('SaveAttendanceTransactionMultiple').length, { timeout: 30_000 }).toBe(1);
  });
});

test('who comes to the office is asked once to check in, and again after the next check-out', async ({
  page,
  context,
  firm,
}) => {
  const question = page.getByRole('alertdialog', { name: 'Check-In' });
  const walkTo = async (place: { latitude: number; longitude: number }) => {
    await context.setGeolocation(place);
    await page.waitForTimeout(500); // the browser tells the page now and then
  };

  await walkTo(places.lanternYard);
  await expect(question).toContainText('You are in office premise. Do you want to Check-In?');
  await button(page, 'No').click();
  await walkTo(places.marenholtHouse);
  await walkTo(places.lanternYard);
  await expect(question).toBeHidden();

  await checkIn(page);
  await checkOut(page);
  await walkTo(places.marenholtHouse);
  await walkTo(places.lanternYard);
  await question.getByRole('button', { name: 'Yes' }).click();
  await button(page, 'Check-Out').waitFor();
  const { latitude, address: Description } = places.lanternYard;
  const arrival = { AttendanceMode: 'geo', TransDescription: 'Reader In', latitude: String(latitude), Description };
  expect(today(firm).at(-1)).toMatchObject(arrival);

  await walkTo(places.signalHouse); // at once, as with a laptop that was closed on the way
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
