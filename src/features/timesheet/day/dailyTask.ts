import { amountToSend, removeFormat, toHundredths, total } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { Checks } from '@/core/useForm';

import {
  choiceChecks,
  chosenFields,
  completeDuration,
  dayIsOver,
  dayIsOverWords,
  descriptionCheck,
  durationChecks,
  hoursOf,
  hoursText,
  needsOf,
  newRecord,
  nextTaskId,
  taskTime,
  timeChecks,
  timesToSend,
  type TaskForm,
} from '../task/taskForm';
import type { DayTask, TimesheetProject, TimesheetTask } from '../types';
import { isRunning, measure, resent, type Moment } from './dayTasks';

export interface DailyTaskForm extends TaskForm {
  /** Otherwise the task is timed. */
  isManually: boolean;
  isRemember: boolean;
}

export type Press = 'save' | 'submit' | 'start';

/** The task's day as it stands, and the task that is changed, if it is not a new one. */
export interface DayOfTask {
  date: string;
  tasks: DayTask[];
  task?: DayTask;
}

const othersOf = ({ tasks, task }: DayOfTask) => tasks.filter((one) => !sameId(one.TimesheetId, task?.TimesheetId));

export function dailyChecks(form: DailyTaskForm, day: DayOfTask, press: Press): Checks<DailyTaskForm> {
  const { isManually, duration } = form;
  const hasTimes = needsOf(form.project).times;
  const hours = total([hoursOf(othersOf(day)), duration]);
  const typed = durationChecks(form);
  return [
    [null, press === 'start' && day.tasks.some(isRunning), 'Already another task is runing.'],
    ...choiceChecks(form),
    ...(isManually ? [...timeChecks(form), ...(hasTimes ? typed.slice(0, 2) : typed)] : []),
    ...descriptionCheck(form),
    ['duration', isManually && dayIsOver(hours), dayIsOverWords],
  ];
}

/**
 * The task as it is sent. One that runs goes on with its start and its hours until hours are typed; one that has hours
 * already keeps them, and what is started then is a task of its own.
 */
export function taskToSend(form: DailyTaskForm, day: DayOfTask, press: Press, now: Moment): TimesheetTask | DayTask {
  const { date, tasks, task } = day;
  const { StartTime = null, EndTime = null, TaskDuration = null } = task ?? {};
  const timed =
    press === 'start'
      ? { StartTime: taskTime(now.time, true), EndTime: null, Duration: '0.00' }
      : { StartTime, EndTime, Duration: amountToSend(TaskDuration) };
  const written = {
    TimeSheetDate: date,
    ...(form.isManually
      ? { ...timesToSend(form, EndTime ? task : undefined), Duration: completeDuration(form.duration) }
      : timed),
    description: form.description || null,
    TSStatus: press === 'submit' ? 'Submitted' : '',
  };
  const keepsHours = press === 'start' && toHundredths(TaskDuration) > 0;
  if (!task || keepsHours) return newRecord(form, { ...written, TaskId: nextTaskId(tasks) });
  return { ...task, ...written, ...chosenFields(form), IsActive: 'Y' };
}

/** The whole day with this task, to be submitted. What still runs ends now. */
export function dayToSubmit(task: TimesheetTask | DayTask, day: DayOfTask, now: Moment) {
  const own = { ...task, TaskDuration: task.Duration ?? null } as DayTask;
  const others = othersOf(day);
  const ended = others.map((one) => (isRunning(one) ? measure(one, [...others, own], day.date, now, true) : one));
  return [task, ...ended.map((one) => resent(one, day.date, { TSStatus: 'Submitted' }))];
}

const question = 'Are you sure want to submit the timesheet?';
const shortQuestion = 'Logged hours are less than allocated hours, still do you want to submit the timesheet?';

/** What to ask before a day is submitted; a short one is asked about, unless the firm doesn't mind. */
export function submitQuestion(
  tasks: ReturnType<typeof dayToSubmit>,
  projects: TimesheetProject[],
  allowAnyDuration: boolean,
) {
  const used = new Set(tasks.map(({ ProjectConfigId }) => String(ProjectConfigId)));
  const hoursFor = (id: string) => projects.find((one) => sameId(one.ProjectConfigId, id))?.AllocatedHours;
  const allocated = total([...used].map(hoursFor));
  const isShort = total(tasks.map(({ Duration }) => Duration)) < allocated;
  return isShort && !allowAnyDuration ? shortQuestion : question;
}

/** A task that came to nothing can't be submitted; one for which the firm keeps no hours can. */
export const hasZeroDuration = (tasks: ReturnType<typeof dayToSubmit>) =>
  tasks.some((task) => 'TaskDuration' in task && hoursText(task.TaskDuration) && removeFormat(task.Duration) <= 0);
