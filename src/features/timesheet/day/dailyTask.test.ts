import { firstFault } from '@/core/useForm';

import type { DayTask, TimesheetLookup, TimesheetProject } from '../types';
import {
  dailyChecks,
  dayToSubmit,
  hasZeroDuration,
  submitQuestion,
  taskToSend,
  type DailyTaskForm,
  type Press,
} from './dailyTask';

const typed: TimesheetProject = {
  ProjectId: 4,
  ProjectName: 'Review',
  ProjectConfigId: 41,
  SDLCReq: 'N',
  WorkProductTypeReq: 'N',
  TaskStartEndTimereq: 'N',
  AllocatedHours: 6,
};
const clocked = { ...typed, ProjectConfigId: 42, TaskStartEndTimereq: 'Y', IsDescriptionMandatory: 'Y' };
const lookup: TimesheetLookup = { LookupId: 1, LookupName: 'Meeting' };
const form: DailyTaskForm = {
  project: typed,
  workItem: lookup,
  location: lookup,
  start: '',
  end: '',
  duration: '5',
  description: '',
  isManually: true,
  isRemember: false,
};
const task = (part: Partial<DayTask>) =>
  ({ TaskId: '', TSStatus: '', StartTime: null, EndTime: null, ProjectConfigId: 41, ...part }) as DayTask;
const date = '2026-03-11';
const now = { day: date, time: '12:00' };
const running = task({ TimesheetId: 8, StartTime: '09:00 am', TaskDuration: '0.00' });
const tasks = [task({ TimesheetId: 7, TaskDuration: 16 }), running];

test.each<[string | undefined, Partial<DailyTaskForm>, Press]>([
  [undefined, {}, 'save'],
  ['Please select project', { project: undefined }, 'save'],
  ['Please select SDLC', { project: { ...typed, SDLCReq: 'Y' } }, 'save'],
  ['Please select task end time ', { project: clocked, start: '09:00' }, 'save'],
  [
    'Please select end time greater than start time',
    { project: clocked, start: '13:00', end: '12:00', duration: '' },
    'save',
  ],
  ['Please enter task description', { project: clocked, start: '09:00', end: '14:00' }, 'save'],
  ['Please enter valid duration ', { duration: '00.0' }, 'save'],
  ['Please enter valid duration ', { duration: '5.' }, 'save'],
  ['Please enter valid duration ', { duration: '1e1' }, 'save'],
  [undefined, { duration: '8' }, 'save'], // exactly 24 hours
  ['Total limit exceeds the 24 hours limit. Please change the duration.', { duration: '8.01' }, 'save'],
  [undefined, { duration: '', isManually: false }, 'save'],
  ['Already another task is runing.', { isManually: false }, 'start'],
])('says "%s" to %j', (words, part, press) => {
  expect(firstFault(dailyChecks({ ...form, ...part }, { date, tasks }, press))?.[2]).toBe(words);
});

test('a running task keeps its start when it is changed in Timer mode', () => {
  const sent = taskToSend({ ...form, isManually: false }, { date, tasks, task: running }, 'save', now);
  expect(sent).toMatchObject({ TimesheetId: 8, StartTime: '09:00 am', EndTime: null, projectId: 4 });
  // After a break, the hours before it stay.
  const kept = taskToSend({ ...form, isManually: false }, { date, tasks, task: tasks[0] }, 'save', now);
  expect(kept).toMatchObject({ TimesheetId: 7, Duration: '16.00' });
  const further = taskToSend({ ...form, isManually: false }, { date, tasks, task: tasks[0] }, 'start', now);
  expect(further).toMatchObject({ TimesheetId: '', StartTime: '12:00 pm', Duration: '0.00' });
});

test.each([
  ['1.5', { StartTime: '09:00 am', EndTime: '10:30 am', Duration: '1.5' }],
  ['2', { StartTime: null, EndTime: null, Duration: '02.00' }],
])('a task that was timed for 1.50 hours, sent with %s', (duration, sent) => {
  const stopped = task({ TimesheetId: 9, StartTime: '09:00 am', EndTime: '10:30 am', TaskDuration: '1.50' });
  const written = { ...form, start: '09:00', end: '10:30', duration, description: 'Other words' };
  expect(taskToSend(written, { date, tasks, task: stopped }, 'save', now)).toMatchObject(sent);
  const moved = { ...written, start: '14:00', end: '15:30' }; // before another project was chosen
  expect(taskToSend(moved, { date, tasks, task: stopped }, 'save', now)).toMatchObject({ StartTime: null });
});

test.each([
  ['5', '05.00'],
  ['.5', '.5'],
])('%s hours are sent as %s', (duration, sent) =>
  expect(taskToSend({ ...form, duration }, { date, tasks }, 'save', now).Duration).toBe(sent),
);

test('a day is submitted with all its tasks, also those without a number, and what runs has ended', () => {
  const day = { date, tasks, task: tasks[0] };
  const sent = dayToSubmit(taskToSend(form, day, 'submit', now), day, now);
  expect(sent).toMatchObject([
    { TimesheetId: 7, Duration: '05.00', TSStatus: 'Submitted' },
    { TimesheetId: 8, Duration: '3.00', EndTime: '12:00 pm', TSStatus: 'Submitted' },
  ]);
  const isShort = (allocated: number, allowAnyDuration: boolean) =>
    submitQuestion(sent, [{ ...typed, AllocatedHours: allocated }], allowAnyDuration).startsWith(
      'Logged hours are less',
    );
  expect([isShort(8, false), isShort(9, false), isShort(9, true)]).toEqual([false, true, false]);
});

test.each([
  ['0.00', true],
  [0.25, false],
  [null, false], // the firm keeps no hours for it
])('whether a day with a task of %s hours is held back', (TaskDuration, isHeld) => {
  const day = { date, tasks: [task({ TimesheetId: 9, TaskDuration })] };
  expect(hasZeroDuration(dayToSubmit(taskToSend(form, day, 'submit', now), day, now))).toBe(isHeld);
});
