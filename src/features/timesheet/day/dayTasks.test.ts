import type { DayTask } from '../types';
import { copies, measure, timerButtonOf } from './dayTasks';

const task = (part: Partial<DayTask>) =>
  ({
    TimesheetId: 1,
    TaskId: 5000,
    TSStatus: '',
    StartTime: null,
    EndTime: null,
    TaskDuration: '0.00',
    ...part,
  }) as DayTask;
const running = task({ StartTime: '09:00 am' });
const other = (hours: number) => task({ TimesheetId: 2, TaskId: 5007, TaskDuration: hours });

test.each([
  // [others' hours, the day of the task, the time now, stopped by the user] -> hours, end
  [2, '2026-03-11', '11:30', false, '2.50', null],
  [2, '2026-03-11', '11:30', true, '2.50', '11:30 am'],
  [20, '2026-03-11', '13:10', false, '4.00', '01:00 pm'], // the day has 24 hours
  [2, '2026-03-10', '08:15', false, '14.98', '11:59 pm'], // left running overnight
  [2, '2026-03-11', '08:15', true, '0.00', '08:15 am'], // the clock was put back
])(
  'beside %d hours, a task since nine on %s at %s (stopped: %s) has %s hours',
  (hours, date, time, isStopped, ...expected) => {
    const { Duration, EndTime } = measure(
      running,
      [running, other(hours)],
      date,
      { day: '2026-03-11', time },
      isStopped,
    );
    expect([Duration, EndTime]).toEqual(expected);
  },
);

test('the timer offers to stop what runs and to start what is ready, unless it is submitted', () => {
  const tasks = [running, task({}), other(1), { ...running, TSStatus: 'Submitted' }, task({ TSStatus: 'Approved' })];
  expect(tasks.map(timerButtonOf)).toEqual(['stop', 'start', null, null, null]);
});

test('copies are new tasks of the day, and one that still ran is not started', () => {
  const given = [other(1.5), { ...running, TaskDuration: '3.00', TSStatus: 'Approved' }];
  expect(copies(given, '2026-03-12', [other(1)])).toMatchObject([
    { TimesheetId: '', TaskId: 5008, TimeSheetDate: '2026-03-12', Duration: '1.50', TSStatus: '' },
    { TimesheetId: '', TaskId: 5009, StartTime: null, Duration: '0.00', TSStatus: '' },
  ]);
});
