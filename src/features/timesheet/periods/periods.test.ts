import { firstFault } from '@/core/useForm';

import type { AdminStatusRecord, TimesheetSummary } from '../types';
import { csvLine } from './csv';
import { changedTask, changeOf, durationOf, formOf, taskChecks } from './editTask';
import {
  approverRecord,
  canDecide,
  cloneOf,
  copiesOf,
  employeeRecord,
  employeeRecords,
  ended,
  figuresOf,
  newTask,
  withTask,
  type PeriodRow,
} from './periodTasks';
import { reportLines } from './report';
import { allowsChanges, approvalLines, canSubmit, lastSixMonths, statusLines } from './summaries';
import { readDate } from '@/core/dates';

const task = (id: number, TaskDuration: number, rest: Partial<PeriodRow> = {}): PeriodRow => ({
  id,
  TimesheetId: 100 + id,
  timesheetDate: '2026-03-09T00:00:00.000Z',
  StartTime: '08:00 AM',
  EndTime: '04:00 PM',
  TaskDuration,
  ProjectId: 403,
  ProjectName: 'Depot',
  WorkItemTypeId: 7,
  TaskId: 5000 + id,
  TSStatus: 'Rejected',
  ...rest,
});
const period = (ApprovalStatus: string, rest: Partial<TimesheetSummary> = {}) =>
  ({ StartDate: '2026-03-09T00:00:00', EndDate: '2026-03-15T00:00:00', ApprovalStatus, ...rest }) as TimesheetSummary;

test('a list begins with this month and the five before it', () => {
  expect(lastSixMonths(readDate('2024-01-10', 'written'))).toEqual({ from: '2023-08-01', to: '2024-01-31' });
});

test.each([
  [['Open', 'Rejected'], true],
  [['Open', 'Approved'], false],
  [['open'], false],
  [[], false],
])('periods that are %p can be submitted: %p', (statuses, expected) => {
  expect(canSubmit(statuses.map((status) => period(status)))).toBe(expected);
});

test('what is handed in cannot be changed', () => {
  const open = ['Open', 'Rejected', 'SUBMITTED', 'Sent for Approval', 'Approved'].filter((status) =>
    allowsChanges({ ApprovalStatus: status }),
  );
  expect(open).toEqual(['Open', 'Rejected']);
});

test('in a CSV each value stands in its own column, and none is a formula', () => {
  const values = ['Salling, Brandt & Sons', 'The "Old" Office', '=1+1', '-7.5', '@sum', '+45, west', null, 0];
  expect(csvLine(values)).toBe(`"Salling, Brandt & Sons","The ""Old"" Office",'=1+1,-7.5,'@sum,"'+45, west",,0`);

  const row = period('Open', { ProjectName: 'Depot', TotalDuration: 8, TimeOffDuration: null });
  expect(statusLines([row])[1]).toBe('Depot,,,,,,0,8,0,0,09-Mar-2026 To 15-Mar-2026,,Open');
  expect(approvalLines([row], '2026-03-01', '')).toHaveLength(2);
  expect(approvalLines([row], '2026-03-01', '2026-03-31')[0]).toBe(',,,,Showing data from 01-Mar-2026 To 31-Mar-2026');
});

test('the report has a line for each day and task', () => {
  const tasks = [task(1, 8, { TotalCapacityForDay: 8, Description: 'Walls, doors', TSStatus: 'Open' })];
  const about = { employee: 'Noor', organization: 'Marenholt', period: 'A To B', approver: 'T', generatedBy: 'N' };
  const lines = reportLines({ title: 'Task Detail Report', ...about, tasks, figures: figuresOf(tasks) });
  expect(lines).toContain('09-Mar-2026,Mon,8,8,,,,');
  expect(lines).toContain('A To B, ,0.00,8.00,0.00,0.00,');
  expect(lines.at(-1)).toBe('09-Mar-2026,Mon,"Depot",,,,08:00 AM,04:00 PM,"8","Walls, doors","Open",');
  expect(lines.join()).not.toContain('Submitted TimeSheet By Employee');
});

test.each([
  ['Sent for Approval', 'Y', 0, false, true],
  ['Sent for Approval', 'N', 0, true, true],
  ['Approved', 'N', 0, false, false],
  ['Approved', 'Y', 0, true, false],
  ['Rejected', 'Y', 1, false, false],
  ['Sent for Approval', 'N', 1, false, true],
] as const)(
  '%s, editable %s, %d changed, in ClickTime %p: to decide %p',
  (status, IsEditable, changed, is, expected) => {
    const tasks = { own: [task(1, 8, { IsEditable })], modified: changed ? [task(2, 8)] : [] };
    expect(canDecide(tasks, status, is)).toBe(expected);
  },
);

test('a copy gets a number of its own and leaves a day at 24 hours', () => {
  const [long, other] = [task(1, 10, { TaskId: 5007 }), task(2, 4)];
  expect(cloneOf(long, [long, other], [long, other], '')).toMatchObject({
    TimesheetId: '',
    TaskId: 5008,
    TSStatus: '',
  });
  expect(cloneOf(long, [long, task(2, 4.25)], [], '')).toBeNull();
  const next = task(3, 10, { timesheetDate: '2026-03-10T00:00:00.000Z' });
  expect(cloneOf(long, [long, next], [], '')).not.toBeNull();
});

test('a task goes out with its hours and its kind, also when it was only loaded', () => {
  const admin: AdminStatusRecord = { status: 'admin rejected', comment: 'Why?', TSFreeze: false };
  expect(employeeRecord(task(1, 8))).toMatchObject({
    Duration: 8,
    TimeSheetDate: '09-Mar-2026',
    WorkitemTypeId: 7,
    TSStatus: 'Rejected',
  });
  const empty = { ...task(1, 8), TaskDuration: 'null' };
  expect([employeeRecord(empty), approverRecord(empty, admin, 12)]).toMatchObject([{ Duration: 0 }, { Duration: 0 }]);
  expect(approverRecord(task(1, 8), admin, 12)).toMatchObject({ Duration: 8, isDeleted: true, AdminComments: 'Why?' });
  const [copy] = copiesOf([task(1, 8)]);
  expect(approverRecord(copy, admin, 12)).toMatchObject({ TimesheetId: '', EMPTimeSheetID: 101, isDeleted: false });
});

test('a task that was added is changed in its place, and its copy goes out with hours of all kinds', () => {
  const [stored, added] = [task(1, 8), newTask([], '')];
  const list = withTask(withTask([stored], added), { ...added, TaskDuration: 2 });
  expect(list).toEqual([{ ...added, TaskDuration: 2 }, stored]);
  const copy = approverRecord(cloneOf(list[0], list, list, '')!, { status: '', comment: '', TSFreeze: false }, 12);
  expect(copy).toMatchObject({ BillableTime: '0', HolidaysInMinute: '0.00', NonBillableTime: '0' });
});

test('what still runs is ended now, and with its day when that is over', () => {
  const running = task(1, 0, { EndTime: null });
  const now = { day: '2026-03-09', time: '10:30' };
  expect(ended([running], now)[0]).toMatchObject({ EndTime: '10:30 am', Duration: '2.50' });
  expect(ended([running], { ...now, day: '2026-03-10' })[0]).toMatchObject({ EndTime: '11:59 pm' });
  const forgotten = task(1, 8, { EndTime: null });
  expect(ended([forgotten], { ...now, day: '2026-03-10' })[0]).toMatchObject({ EndTime: '04:00 pm', Duration: '8.00' });

  // What was handed in before, with its whole day, is not sent again: the firm would refuse all of it.
  const [first, second] = employeeRecords([running, task(2, 8, { TSStatus: 'Submitted' })], now);
  expect(first).toMatchObject({ TSStatus: 'Submitted', EndTime: '10:30 am', Duration: '2.50' });
  expect(second).toBeUndefined();
});

describe('the form of a task', () => {
  const one = { LookupId: 1, LookupName: 'One' };
  const project = {
    ProjectId: 403,
    ProjectName: 'Depot',
    ProjectConfigId: 4031,
    SDLCReq: 'N',
    WorkProductTypeReq: 'N',
  };
  const form = { ...formOf(task(1, 8)), project, workItem: one, location: one };
  const typed = { ...form, project: { ...project, TaskStartEndTimereq: 'N' } };

  test.each([
    [form, undefined],
    [{ ...form, date: '' }, 'Please select date '],
    [{ ...form, end: '07:00' }, 'Please select end time greater than start time'],
    [{ ...typed, duration: 'ab' }, 'Please enter valid duration '],
    [{ ...typed, duration: '5.' }, 'Please enter valid duration '],
    [{ ...typed, end: '07:00' }, undefined],
  ])('tells what is wrong %#', (given, expected) => {
    expect(firstFault(taskChecks(given))?.[2]).toBe(expected);
  });

  test('keeps the last duration while the times make none', () => {
    expect(durationOf({ ...form, end: '09:30' })).toBe('1.50');
    expect(durationOf({ ...form, end: '07:00' })).toBe('8.00');
  });

  test('counts a changed task once towards the hours of its day, and gives a moved one a new number', () => {
    const [old, other] = [task(1, 8, { NonBillableDuration: 8 }), task(2, 16)];
    expect(changedTask(old, form, [old, other])).toMatchObject({
      TaskId: 5001,
      TaskDuration: 8,
      StartTime: '08:00 AM',
    });
    expect(changedTask(old, typed, [])).toMatchObject({ StartTime: '08:00 AM', EndTime: '04:00 PM' });
    expect(changedTask(old, { ...typed, duration: '8.25' }, [old, other])).toBeNull();
    const running = task(3, 2, { EndTime: null });
    const mended = { ...typed, ...formOf(running), description: 'Walls' };
    expect(changedTask(running, mended, [running])).toMatchObject({ StartTime: '08:00 AM', EndTime: null });
    const changed = (form: object) => changeOf(old, changedTask(old, { ...typed, ...form }, [])!);
    expect(changed({ description: 'Walls' })).not.toHaveProperty('TaskDuration'); // it may be corrected elsewhere
    expect(changed({ duration: '5' })).toMatchObject({ Duration: '05.00', TaskDuration: 5, NonBillableDuration: 5 });
    expect(changedTask(running, { ...mended, date: '2026-03-10' }, [running])).toMatchObject({ StartTime: null });
    expect(changedTask(old, { ...typed, duration: '5', date: '2026-03-10' }, [old, other])).toMatchObject({
      TaskId: 5002,
      Duration: '05.00',
      StartTime: null,
      timesheetDate: '2026-03-10T00:00:00.000Z',
    });
  });
});
