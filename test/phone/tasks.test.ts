import dayjs from 'dayjs';

import { people } from '../../firm/people';
import { phone } from '../native';
import { startApp, type App } from './app';

const friday = dayjs().add(28, 'day').day(5).startOf('day');
const monday = friday.add(3, 'day');
const yesterday = dayjs().subtract(1, 'day').toDate();

let app: App;
beforeAll(async () => {
  firm.state.firms[0].tneConfig.ExpenseAttachment = { ExtensionsAllowed: ['jpg'] };
  app = await startApp();
  await app.signIn(people.noor);
});
afterEach(() => expect(app.faults()).toEqual([]));

test('checks in and out', async () => {
  await app.press('Check-In');
  await app.press('Check-Out');
  await app.answer('Yes');
  await app.see('Check-In');
  const sent = firm.asked('SaveAttendanceTransaction');
  expect(sent.map(({ status, body }) => [status, body.AttendanceType])).toEqual([
    [200, 'Login'],
    [200, 'Logout'],
  ]);
});

test('a punch without a network goes out after a new start', async () => {
  phone.isOnline = false;
  await app.press('Check-In');
  await app.see('Check-Out');
  await app.leave();
  const before = firm.received.length;
  phone.isOnline = true;
  phone.memory.get('/Quorvane.db').exec('ALTER TABLE attendanceHistory DROP COLUMN KnownBefore'); // as an earlier version
  app = await startApp();
  const sent = await app.until(
    () => firm.received.slice(before).find(({ path }) => /SaveAttendance/.test(path)),
    'The punch',
  );
  expect(sent.body).toMatchObject([{ IsLogInOut: 'Login' }]);
});

test('asks for a leave with a document', async () => {
  await app.open('LEAVES');
  await app.choose(/Leave Type/, /Earned Leave/);
  await app.type('Leave Reason', "My sister's wedding");
  await app.pick(/From date/, friday.toDate());
  await app.pick(/To date/, monday.toDate());
  await app.press(/Support Document/);
  await app.press('Apply');
  await app.see('Leave applied successfully.');
});

test('claims with a photo', async () => {
  await app.open('EXPENSE', { currentpage: 0 });
  await app.press(/New expense request/);
  await app.type('Purpose', 'Paper');
  await app.press('Add Expense');
  await app.choose(/Expense Type/, 'Office Supplies');
  for (const day of [/Expense From Date/, /Expense Till Date/, /Amount Spent On/]) await app.pick(day, yesterday);
  await app.choose(/Payment Mode/, 'Cash');
  await app.type('Amount Spent', '1234.50');
  await app.press(/Supporting Documents/);
  await app.answer('Open Photos');
  await app.press('Add Expense');
  await app.press('Submit');
  await app.answer('Yes');
  expect(firm.asked('SaveExpenseRequest')).toMatchObject([{ status: 200 }]);
});

test("writes a day's task", async () => {
  await app.open('TASKLANE');
  await app.press('Add Task');
  await app.choose(/Select Project/, /Weekly Supplier Review/);
  await app.choose(/Select Work Item Type/, 'Meeting');
  await app.type('Description', 'All day');
  await app.type('Duration', '1,5');
  await app.press('SAVE');
  await app.see('Hrs : 1.50');
});

test('writes to the manager', async () => {
  await app.open('CHAT_ROOM', { data: { EmployeeId: people.tobias.id, EmployeeName: people.tobias.name } as any });
  await app.type('Type a new message here', 'Back on Tuesday');
  await app.press('Send');
});

test('what is typed is there again after the phone has ended the app', async () => {
  await app.open('APPLY_AR', { showHeader: true });
  await app.type('AR Reason', 'The reader was down');
  await app.leave();
  app = await startApp();
  await app.open('APPLY_AR', { showHeader: true });
  await app.see('The reader was down');
});

test('the manager reads it all, and approves', async () => {
  phone.memory.clear();
  app = await startApp();
  await app.signIn(people.tobias);
  await app.open('NOTIFICATIONS', {});
  await app.press(/Leave & Attendance/);
  await app.press(/Leave Applications/);
  await app.press(new RegExp(`${friday.format('DD.MMM.YYYY')} to`));
  await app.press('Open attachment');
  await app.press('APPROVE');
  await app.see('Request approved successfully.');
  expect(phone.viewed).toHaveLength(1);
  await app.open('CHAT');
  await app.see(/Back on Tuesday/);
});
