import type { Page } from '@playwright/test';

import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { button, choose, expect, test, unfold, write } from './fixtures';

test.use({ allowedErrors: [/status of 401/] });

const textbox = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function openJourney(page: Page) {
  await page.evaluate(() => openRoute!('TRAVEL', { currentpage: 0 }));
  await page.getByRole('button', { name: 'TR-0131' }).click();
}

/** What can end a screen without its owner. */
const ends: Record<string, (page: Page, firm: PracticeFirm) => Promise<unknown>> = {
  'the session has ended': async (page, firm) => {
    firm.setFaults({ sessions: 'expired' });
    await page.evaluate(() => openRoute!('NOTIFICATIONS', {}));
    await button(page, 'Sign in').click();
  },
  'the browser has ended the page': async (page) => {
    page.once('dialog', (dialog) => dialog.accept()); // phones don't ask
    await page.reload();
  },
};

test.describe('what is typed is there again', () => {
  const places: [what: string, field: string, open: (page: Page) => Promise<void>][] = [
    [
      'in an item of a stored claim',
      'Notes',
      async (page) => {
        await page.evaluate(() => openRoute!('EXPENSE', { currentpage: 0 }));
        await page.getByRole('button', { name: /^EXP-/ }).first().click();
        await button(page, 'Edit').click();
        await unfold(page.getByRole('button', { name: /^Food/ }));
        await button(page, 'Edit Expense').click();
      },
    ],
    [
      'in a leg of a stored journey',
      'Comments',
      async (page) => {
        await openJourney(page);
        await button(page, 'Edit').click();
        await button(page, 'Next').click();
        await unfold(page.getByRole('button', { name: /^Aarhaven/ }));
        await button(page, 'Edit Schedule').click();
      },
    ],
    [
      'in a popup',
      'Enter Cancellation Reason',
      async (page) => {
        await openJourney(page);
        await button(page, 'CANCEL TRAVEL REQUEST').click();
      },
    ],
  ];
  for (const [what, field, open] of places) {
    test(what, async ({ signIn, firm }) => {
      const page = await signIn(people.noor);
      await open(page);
      await write(textbox(page, field), 'Not before noon');
      for (const [end, bringAbout] of Object.entries(ends)) {
        await test.step(`once ${end}`, async () => {
          await bringAbout(page, firm);
          await page.getByText('Welcome,').waitFor();
          await open(page);
          await expect(textbox(page, field)).toHaveValue('Not before noon');
        });
      }
    });
  }
});

test.describe('nothing typed is lost while the firm takes its time,', () => {
  const period = { minDate: '2026-03-09', maxDate: '2026-03-15' };
  const task = { id: 1, TimesheetId: '', addNewTask: true, employeeId: people.noor.id, ...period };
  const places: [what: string, field: string, open: (page: Page, slowDown: () => void) => Promise<void>][] = [
    [
      'in a new task of a period',
      'Description',
      (page, slowDown) => {
        slowDown();
        return page.evaluate((params) => openRoute!('EDIT_TASK', params), { params: task, taskList: [] } as any);
      },
    ],
    [
      'in the name of a friend',
      'First Name',
      (page, slowDown) => {
        slowDown();
        return page.evaluate(() => openRoute!('REFERRAL_FORM', {}));
      },
    ],
    [
      'after the title of a position',
      'Skill Stack',
      async (page, slowDown) => {
        await page.evaluate(() => openRoute!('CREATE_RRS', {}));
        const title = page.getByRole('button', { name: 'Select/Enter Position' });
        await title.waitFor();
        slowDown();
        await choose(page, 'Select/Enter Position', 'Contract Specialist');
      },
    ],
  ];
  for (const [what, name, open] of places) {
    test(what, async ({ signIn, firm }) => {
      const page = await signIn(people.tobias);
      await open(page, () => firm.setFaults({ next: { path: '', late: 700, times: 99 } }));
      const field = textbox(page, name);
      await field.scrollIntoViewIfNeeded();
      const { x, y, height } = (await field.boundingBox())!;
      await page.mouse.click(x + 20, y + height / 2); // without a look whether something lies over it
      await page.keyboard.type('Not before noon', { delay: 100 });
      await expect(field).toHaveValue('Not before noon');
    });
  }
});

test('an amount is corrected where the cursor stands', async ({ signIn }) => {
  const page = await signIn(people.priya);
  const ids = { TravelRequestId: 122, TravelScheduleId: 1220, ReportingManagerId: people.tobias.id };
  await page.evaluate((params) => openRoute!('MODIFY_ITINERARY_OPTION', params), ids);
  const fare = textbox(page, 'Change Fare');
  for (const [before, cursor, keys, after] of [
    ['1,250', 3, ['Backspace', '3'], '1,350'],
    ['1,250', 1, ['Backspace', '3'], '3,250'],
    ['12,500', 3, ['Backspace', 'Backspace'], '1,500'],
    ['10,000', 1, ['Backspace', '2'], '20,000'],
    ['12,500', 2, ['Delete', 'Delete'], '1,200'],
    ['12.34', 3, ['5', '6'], '12.56'],
    ['12.00', 3, ['0', '5'], '12.05'],
    ['1,250', 3, [',', '7'], '12.75'],
    ['1,250', 5, ['0', '.', '5'], '12,500.5'],
  ] as const) {
    await write(fare, before);
    await fare.evaluate((field: HTMLInputElement, place) => field.setSelectionRange(place, place), cursor);
    for (const key of keys) await page.keyboard.press(key);
    await expect(fare).toHaveValue(after);
  }
});

test('the page asks before it goes with something typed in it, but not for a call', async ({ page, signIn }) => {
  const asked: string[] = [];
  page.on('dialog', (dialog) => {
    asked.push(dialog.type());
    void dialog.dismiss();
  });
  await signIn(people.noor);
  await page.evaluate(() => openRoute!('HR_HELP_SERVICE', { tabPosition: '1' }));
  await write(textbox(page, 'Enter Details'), 'The nursing room is full of boxes.');
  await page.evaluate(() => location.reload());
  await expect.poll(() => asked).toEqual(['beforeunload']);
  await expect(textbox(page, 'Enter Details')).toHaveValue('The nursing room is full of boxes.');
  await expect(async () => {
    await page.getByRole('tab', { name: 'Contact' }).click(); // lost while the browser gives the reload up
    await expect(button(page, 'Purchasing')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await unfold(button(page, 'Purchasing'));
  await page.getByRole('button', { name: /^Call/ }).first().click(); // the browser may ask which app, and takes no press then
  expect(asked).toEqual(['beforeunload']);
});
