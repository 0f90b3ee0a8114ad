import type { Page } from '@playwright/test';
import dayjs, { type Dayjs } from 'dayjs';

import { people } from '../firm/people';
import { button, choose, expect, read, signOut, setVisible, test, write } from './fixtures';
import { voiceOf } from './voice';

const open = (page: Page) => page.evaluate(() => openRoute!('TASKLANE'));
const yes = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
const describe = (page: Page, text: string) => write(page.getByRole('textbox', { name: 'Description' }), text);
/** A day in the calendar, with the hours that it shows. */
const cell = (page: Page, date: Dayjs, hours: string) => button(page, `${date.format('D MMMM YYYY')}, ${hours}`);

test.use({ allowedErrors: [/Failed to load resource/] }); // what is refused, and answers that are lost

/** Fills in the form for a task that takes no clock times. */
async function beginTask(page: Page, text: string) {
  await button(page, 'Add Task').click();
  await choose(page, 'Select Project', 'Weekly Supplier Review');
  await choose(page, 'Select Work Item Type', 'Meeting');
  await describe(page, text);
}

test('a task is written down, and a day takes exactly 24 hours', async ({ firm, page, signIn }) => {
  await signIn(people.noor);
  await open(page);
  await button(page, 'Add Task').click();
  await choose(page, 'Select Project', 'Supplier Onboarding for Nordic and Baltic Carriers');
  await choose(page, 'Select Work Item Type', 'Contract review');
  await page.getByLabel('Start Time').fill('07:00');
  await page.getByLabel('End Time').fill('08:30');
  await page.getByLabel('Start Time').fill('09:00'); // it was later in the day
  await button(page, 'SAVE').click();
  await expect(page.getByText('Please select end time greater than start time')).toBeVisible();
  await page.getByLabel('End Time').fill('10:30');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Please enter task description')).toBeVisible();
  await describe(page, 'Insurance papers');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Hrs : 1.50')).toBeVisible();
  await expect(cell(page, dayjs(), '1.50Hrs')).toBeVisible();

  await beginTask(page, 'All day');
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await duration.fill('22.75');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Total limit exceeds the 24 hours limit. Please change the duration.')).toBeVisible();
  await duration.fill('22,5'); // some keyboards have no point

  // The task is stored, but nobody hears of it: another press doesn't double it.
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } });
  await button(page, 'SAVE').click();
  await expect(page.getByText('Hrs : 22.50')).toBeVisible();
  await button(page, 'SAVE').click();
  await expect(page.getByText('Task created successfully!')).toBeVisible();
  await expect(cell(page, dayjs(), '24.00Hrs')).toBeVisible();
});

test('a timesheet that stays in sight past midnight goes on with the new day', async ({ page, signIn }) => {
  const today = dayjs().date(14);
  await page.clock.install({ time: today.toDate() });
  await signIn(people.noor);
  await open(page);
  const day = (date: number) =>
    page.getByRole('button', { name: new RegExp(`^${today.date(date).format('D MMMM YYYY')}`) });
  await day(10).click();
  await day(14).click();
  await expect(day(14)).toHaveAttribute('aria-pressed', 'true');
  await page.clock.setSystemTime(today.date(15).toDate());
  await page.clock.runFor(31_000);
  await expect(day(15)).toHaveAttribute('aria-pressed', 'true');
  // Nor does a look at another month lead back to the day on which this was opened.
  await button(page, 'Previous month').click();
  const before = today.subtract(1, 'month').format('MMMM YYYY');
  await expect(page.getByRole('button', { name: before, pressed: true })).toBeVisible();
  await button(page, 'Next month').click();
  await expect(day(15)).toHaveAttribute('aria-pressed', 'true');
  // Nor is it kept by a day that was looked at, or by a form in which nothing was begun.
  await day(10).click();
  await button(page, 'Add Task').click();
  await page.clock.setSystemTime(today.date(16).toDate());
  await page.clock.runFor(31_000);
  await expect(day(16)).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'SAVE')).toBeVisible();
  // Nor by another tab that is in sight when the next month begins.
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.clock.setSystemTime(today.add(1, 'month').date(1).toDate());
  await page.clock.runFor(31_000);
  await page.getByRole('tab', { name: 'Timesheets' }).click();
  await expect(page.getByRole('heading', { name: today.add(1, 'month').format('MMMM YYYY') })).toBeVisible();
});

test('a task like an older one is written down once, whatever becomes of its answer', async ({
  firm,
  page,
  signIn,
}) => {
  await signIn(people.noor);
  await open(page);
  const other = await signIn(people.noor);
  await open(other);
  const save = async (window: Page, text: string) => {
    await beginTask(window, text);
    await window.getByRole('textbox', { name: 'Duration' }).fill('1');
    await button(window, 'SAVE').click();
  };
  const done = (window: Page) => read(window, 'Task created successfully!');
  await save(page, 'Calls');
  await done(page);
  for (const answer of ['none', 'lost'] as const) {
    firm.setFaults({ next: { path: 'InsEmpTimesheet', answer } });
    await save(page, 'Calls');
    await read(page, 'Something went wrong.');
    await save(other, 'Minutes'); // takes the next number of the day
    await done(other);
    await button(page, 'SAVE').click();
    await done(page);
  }

  const stored = page.waitForResponse(/GetEmpProjectDetails/);
  await button(page, dayjs().format('D MMMM YYYY, 5.00[Hrs]')).click();
  const { recordsets }: { recordsets: { description: string }[][] } = await (await stored).json();
  expect(recordsets[0].map(({ description }) => description).sort()).toEqual([
    'Calls',
    'Calls',
    'Calls',
    'Minutes',
    'Minutes',
  ]);
});

test('after a lost answer the next task is added to the last one, and a correction changes it', async ({
  firm,
  page,
  signIn,
}) => {
  await signIn(people.noor);
  await open(page);
  await beginTask(page, 'Leters');
  await page.getByRole('textbox', { name: 'Duration' }).fill('1');
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost', times: 3 } });
  const save = async (text: string, answer?: string) => {
    await describe(page, text);
    await button(page, 'SAVE').click();
    if (answer) await button(page, answer).click();
  };
  await save('Leters');
  await read(page, 'Something went wrong.');
  for (const answer of ['Change it', undefined]) {
    await save('Letters', answer); // what is meant is known the second time
    await read(page, 'Something went wrong.');
  }
  await save('Calls', 'Add another');
  await read(page, 'Task created successfully!');
  await expect(page.getByText(/^(Leters|Letters|Calls)$/)).toHaveText(['Letters', 'Calls']);
});

test('what is typed for a task stays until its user lets it go', async ({ firm, page, signIn }) => {
  await signIn(people.noor);
  await open(page);
  await button(page, 'Clone Task').click();
  await yes(page);
  await page.getByText('Hrs : 1.50').waitFor();
  await beginTask(page, 'Calls to Riga');
  const question = page.getByRole('alertdialog').filter({ hasText: 'Do you want to leave?' });
  const description = page.getByRole('textbox', { name: 'Description' });
  const today = button(page, dayjs().format('D MMMM YYYY, 1.50[Hrs]'));
  for (const leave of [
    button(page, 'Previous month'),
    page.getByRole('button', { name: new RegExp(dayjs().format('[^1] MMMM')) }),
  ]) {
    await leave.click();
    await question.getByRole('button', { name: 'No' }).click();
    await expect(today).toBeInViewport();
  }
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } });
  await button(page, 'Clone Weekly Supplier Review').click();
  await yes(page);
  await expect(page.getByText('Task clonned successfully!')).toBeVisible();
  await expect(page.getByText('Hrs : 1.50')).toHaveCount(2);
  await expect(description).toHaveValue('Calls to Riga');

  // Without network the day can't be loaded any more; the task is saved as soon as there is some again.
  firm.setFaults({ services: 'off' });
  await page.getByRole('textbox', { name: 'Duration' }).fill('1');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Try again', { exact: true })).toBeVisible();
  firm.setFaults({ services: 'on' });
  await button(page, 'SAVE').click();
  await expect(page.getByText('Task created successfully!')).toBeVisible();
  await expect(page.getByText('Calls to Riga')).toHaveCount(1);

  // What was let go doesn't stand there when the same task is opened again.
  const edit = button(page, 'Edit Weekly Supplier Review').first();
  await edit.click();
  await describe(page, 'Letters');
  await edit.click();
  await yes(page);
  await expect(description).not.toHaveValue('Letters');

  // What was only copied can be made ready for the timer.
  await page.getByRole('radio', { name: 'Timer' }).click();
  await button(page, 'UPDATE').click();
  await button(page, 'Replace').click();
  await expect(button(page, 'Start Weekly Supplier Review')).toBeVisible();
});

test('one timer measures the running task wherever the user is, until it is stopped', async ({
  firm,
  page,
  signIn,
}) => {
  await page.clock.install({ time: dayjs().hour(10).minute(0).second(0).toDate() });
  await signIn(people.noor);
  await open(page);
  await beginTask(page, 'Late deliveries');
  await page.getByRole('radio', { name: 'Timer' }).click();
  await button(page, 'START TASK').click();
  const stop = button(page, 'Stop Weekly Supplier Review');
  await stop.waitFor();
  const saved = () => firm.asked('InsEmpTimesheet');

  await page.evaluate(() => openRoute!('CHAT'));
  await page.clock.fastForward('01:30:00');
  const measured = { Duration: expect.stringMatching(/^1\.5/), EndTime: null }; // it may have taken a minute more
  await expect.poll(() => saved().at(-1)!.body).toMatchObject({ taskData: [measured] });
  await open(page);
  await button(page, 'Edit Weekly Supplier Review').click();
  await describe(page, 'Late deliveries from Riga');
  await button(page, 'UPDATE').click();
  await expect(page.getByText('Late deliveries from Riga').last()).toBeVisible();
  // It is stopped while the day is on its way, in which it still runs.
  await page.evaluate(() => openRoute!('CHAT'));
  await expect(stop).toBeHidden();
  await page.clock.fastForward('03:00');
  const loaded = firm.asked('GetEmpProjectDetails').length;
  firm.setFaults({ next: { path: 'GetEmpProjectDetails', held: true } });
  await open(page);
  await expect.poll(() => firm.asked('GetEmpProjectDetails').length).toBeGreaterThan(loaded);
  await stop.click();
  await yes(page);
  await expect(page.getByText('Task stopped successfully!')).toBeVisible();
  firm.setFaults({ release: true });
  await page.waitForTimeout(1500); // for what comes of the late answer
  await expect(stop).toBeHidden();
  await expect(page.getByText(/Hrs : 1\.5/)).toBeVisible();
  await page.clock.fastForward('06:00');
  await expect(stop).toBeHidden();

  // What is corrected doesn't go back with the project: neither the kind, nor the hours to the times of the timer.
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await button(page, 'Edit Weekly Supplier Review').click();
  await write(duration, '1');
  await choose(page, 'Work Item Type, Meeting', 'Minutes');
  await choose(page, 'Project, Weekly Supplier Review', 'Weekly Supplier Review');
  await expect(button(page, 'Work Item Type, Minutes')).toBeVisible();
  await expect(duration).toHaveValue('1');
  await button(page, 'Cancel').click();
  await yes(page);
  await duration.waitFor({ state: 'hidden' });

  // One that was only planned or copied is timed itself.
  await button(page, 'Edit Weekly Supplier Review').click();
  await page.getByRole('radio', { name: 'Timer' }).click();
  await button(page, 'START TASK').click();
  await button(page, 'Replace').click();
  await stop.click();
  await yes(page);
  await expect(page.getByText(/^Hrs : 0\.0/)).toBeVisible(); // it may have taken a minute
  await expect(page.getByText(/^Hrs : /)).toHaveCount(1);

  const startTask = async (text: string) => {
    await beginTask(page, text);
    await page.getByRole('radio', { name: 'Timer' }).click();
    await button(page, 'START TASK').click();
    await stop.waitFor();
  };
  const phone = await signIn(people.noor);
  await phone.clock.setFixedTime(await page.evaluate(() => Date.now()));
  const stopOnPhone = async () => {
    await phone.evaluate(() => openRoute!('CHAT'));
    await open(phone);
    await button(phone, 'Stop Weekly Supplier Review').click();
    await yes(phone);
    await expect(phone.getByText('Task stopped successfully!')).toBeVisible();
    await expect(button(phone, 'Stop Weekly Supplier Review')).toBeHidden(); // it has loaded the day again
  };
  // What was stopped with another phone doesn't run on when its words are changed here.
  await startTask('Letters');
  await button(page, 'Edit Weekly Supplier Review').last().click();
  await describe(page, 'Letters to Riga');
  await stopOnPhone();
  await button(page, 'UPDATE').click();
  await expect(page.getByText('Timesheet updated successfully!')).toBeVisible();
  await expect(stop).toBeHidden();

  // Nor is it stopped once more here, later, and it doesn't run on when the day can't be had.
  await startTask('Pallets');
  await stopOnPhone();
  const count = saved().length;
  await page.clock.fastForward('03:00');
  firm.setFaults({ next: { path: 'GetEmpProjectDetails', answer: 500 } });
  for (const isVisible of [false, true]) await setVisible(page, isVisible);
  await page.waitForTimeout(1000);
  await stop.click();
  await yes(page);
  await expect(stop).toBeHidden();

  await startTask('Minutes');
  expect(saved()).toHaveLength(count + 1);
  await signOut(page);
  await page.clock.fastForward('06:00');
  await page.getByRole('textbox', { name: /Work email address/ }).fill(people.ilse.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(people.ilse.password);
  await button(page, 'Sign in').click();
  await page.getByRole('button', { name: 'Timesheets' }).or(page.getByText('Timesheets')).first().click();
  await page.clock.fastForward('06:00');
  await expect(page.getByText('No record to display')).toBeVisible();
  expect(saved()).toHaveLength(count + 1);
});

test('what was begun before midnight belongs to that day, and the next one has a timer of its own', async ({
  firm,
  page,
  signIn,
}) => {
  await page.clock.install({ time: dayjs().hour(22).minute(0).second(0).toDate() });
  await signIn(people.noor);
  await open(page);
  const startTask = async (text: string) => {
    await beginTask(page, text);
    await page.getByRole('radio', { name: 'Timer' }).click();
    await button(page, 'START TASK').click();
    await button(page, 'Stop Weekly Supplier Review').waitFor();
  };
  const saved = () => firm.asked('InsEmpTimesheet').at(-1)!.body.taskData[0];
  await startTask('Late deliveries');
  await beginTask(page, 'Evening calls');
  await page.clock.fastForward('02:10:00');
  await expect.poll(saved).toMatchObject({ description: 'Late deliveries', EndTime: '11:59 pm' });
  await page.getByRole('textbox', { name: 'Duration' }).fill('1');
  await button(page, 'SAVE').click();
  const evening = dayjs().format('YYYY-MM-DD');
  await expect.poll(saved).toMatchObject({ description: 'Evening calls', TimeSheetDate: evening });

  await startTask('Early deliveries');
  await page.clock.fastForward('06:00'); // once: another leap would cut off what is on its way
  await expect
    .poll(saved)
    .toMatchObject({ description: 'Early deliveries', EndTime: null, Duration: expect.stringMatching(/[1-9]/) });
});

test('yesterday is copied and submitted, and a second window hears of it', async ({ firm, page, signIn }) => {
  await signIn(people.noor);
  await open(page);
  const other = await signIn(people.noor);
  await open(other);

  await button(page, 'Clone Task').click();
  await yes(page);
  await expect(cell(page, dayjs(), '1.50Hrs')).toBeVisible();
  const putAway = async () => {
    const loaded = firm.asked('GetEmpProjectDetails').length;
    for (const isVisible of [false, true]) await setVisible(other, isVisible);
    await expect.poll(() => firm.asked('GetEmpProjectDetails').length).toBe(loaded + 1);
    await expect(other.getByText('Hrs : 1.50')).toBeVisible();
  };
  await putAway();
  firm.setFaults({ next: { path: 'GetEmpProjectDetails', answer: 500 } }); // nothing was sent: it is still so
  await putAway();
  await expect(button(other, 'Add Task')).toBeVisible();
  await button(page, 'Edit Weekly Supplier Review').click();
  for (const text of ['In time', 'Too late']) {
    await beginTask(other, text);
    await other.getByRole('textbox', { name: 'Duration' }).fill('0.25');
    if (text === 'In time') await button(other, 'SAVE').click();
  }
  await button(page, 'SUBMIT').click();
  await expect(page.getByRole('alertdialog')).toContainText('Logged hours are less than allocated hours');
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } }); // submitted all the same
  await yes(page);
  await expect(page.getByText('Timesheet submitted successfully!')).toBeVisible();
  expect(firm.asked('InsEmpTimesheet').at(-1)!.body.taskData).toHaveLength(2);
  await expect(button(page, 'Add Task')).toBeHidden();
  await expect(page.getByRole('button', { name: /^(Edit|Clone|Delete)/ })).toHaveCount(0);

  await button(other, 'SAVE').click();
  await expect(other.getByText('This day is already submitted.')).toBeVisible();
  await expect(button(other, 'SAVE')).toBeHidden();
  await expect(other.getByText('Hrs : 1.50')).toBeVisible();
});

test('a task is planned for many days, but for none that is submitted', async ({ firm, page, signIn }) => {
  await signIn(people.noor);
  await open(page);
  await page.getByRole('tab', { name: 'Recurring' }).click();
  const monday = dayjs().subtract((dayjs().day() + 6) % 7, 'day');
  const from = async (weeks: number) => {
    const day = monday.subtract(weeks, 'week').format('YYYY-MM-DD');
    await page.getByLabel('Start Date').fill(day);
  };
  const fillIn = async (weeks: number) => {
    await choose(page, 'Select Project', 'Weekly Supplier Review');
    await choose(page, 'Select Work Item Type', 'Meeting');
    await from(weeks);
    await page.getByLabel('End Date').fill(monday.subtract(1, 'day').format('YYYY-MM-DD'));
    await page.getByRole('textbox', { name: 'Duration' }).fill('2');
    await page.getByRole('checkbox', { name: 'Tuesday' }).click();
  };
  await fillIn(3);
  await button(page, 'SAVE').click();
  const submitted = monday.subtract(20, 'day').format('DD-MMM-YYYY');
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(`${submitted}\nbecause this day is freezed`);
  await dialog.getByRole('button', { name: 'OK' }).click();
  expect(firm.asked('InsEmpTimesheet')).toEqual([]);

  // Stored, but nobody hears of it: what is changed by then can be planned too.
  await from(2);
  firm.setFaults({ next: { path: 'InsEmpTimesheet', answer: 'lost' } });
  await button(page, 'SAVE').click();
  await read(page, 'Something went wrong.');
  await button(page, 'RESET').click();
  await fillIn(2);
  await choose(page, 'Select Location', 'Marenholt House');
  await describe(page, 'Minutes');
  await button(page, 'SAVE').click();
  await expect(dialog).toContainText('Your last tasks were saved after all.');
  await dialog.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Task created successfully!')).toBeVisible();
  await page.getByRole('tab', { name: 'Daily Task' }).click();
  const last = monday.subtract(6, 'day');
  if (last.month() !== dayjs().month()) await button(page, 'Previous month').click();
  await expect(cell(page, last, '12.75Hrs')).toBeVisible();

  // The form stays open for days: by then there may be another project.
  const recordset = [{ ProjectId: 405, ProjectConfigId: 4051, ProjectName: 'Cold Store' }];
  firm.setFaults({ next: { path: 'GetProjectDetforTasklaneEntry', answer: 200, body: { recordset } } });
  await page.getByRole('tab', { name: 'Recurring' }).click();
  await button(page, 'Select Project').click();
  await expect(page.getByRole('radio', { name: 'Cold Store' })).toBeVisible();
});

test('the form of a task is filled in by voice', async ({ page, signIn }) => {
  const say = await voiceOf(page);
  await signIn(people.noor);
  await open(page);
  await button(page, 'Add Task').click();
  await page.getByRole('button', { name: 'Location, Marenholt House, Aarhaven' }).waitFor();
  await say('Select project weekly supplier');
  await expect(page.getByRole('button', { name: 'Project, Weekly Supplier Review' })).toBeVisible();
  await say('Enter duration 2 hours 30 minutes');
  await expect(page.getByRole('textbox', { name: 'Duration' })).toHaveValue('2.50');
});
