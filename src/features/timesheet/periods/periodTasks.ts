import { formatDate } from '@/core/dates';
import { formatAmountText, removeFormat, toHundredths, total } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { isClosed, isRunning, measure, timeAfter, type Moment } from '../day/dayTasks';
import { findSent } from '../task/sentTasks';
import { dayIsOver, fieldTime, hoursOf, nextTaskId } from '../task/taskForm';
import type { AdminStatusRecord, DayTask, PeriodTask } from '../types';

/** A task of a period, on the screen where it is looked at and changed. */
export interface PeriodRow extends PeriodTask {
  /** Its number there, since what is not stored yet has no other. */
  id: number;
  /** As it was typed. */
  Duration?: string;
  IsQueued?: number;
  IsActive?: 'Y' | 'N';
  addNewTask?: boolean;
  /** The approver's copy of one of the employee's tasks. */
  isDeleted?: boolean;
}

/** A period as it is stored. */
export interface PeriodTasks {
  /** The employee's. */
  own: PeriodRow[];
  /** The approver's version; empty where nothing was changed. */
  modified: PeriodRow[];
}

/** Both tell alike whether and since when a task runs. */
const asDayTask = (task: PeriodRow) => task as object as DayTask;

/** The status with which a period waits for its approver. */
export const sent = 'Sent for Approval';

let lastId = Date.now(); // what was typed before the app has ended is there again, with the numbers from then
const newId = () => (lastId += 1);
export const numbered = (tasks: PeriodTask[] | null | undefined): PeriodRow[] =>
  Array.isArray(tasks) ? tasks.map((task) => ({ ...task, id: newId() })) : [];

export const dateOf = (task: PeriodTask) => task.timesheetDate ?? task.TimesheetDate ?? '';
export const descriptionOf = (task: PeriodTask) => task.description || task.Description || '';
const workItemOf = (task: PeriodTask) => task.WorkitemTypeId ?? task.WorkItemTypeId;

/** The tasks of a day, which may be given as the date of one of them. */
export function onDay<Task extends PeriodTask>(tasks: Task[], date: string) {
  const day = (text: string) => formatDate(text, 'YYYY-MM-DD', 'written');
  return tasks.filter((task) => day(dateOf(task)) === day(date));
}

// Figures

/** The hours of tasks; those that are changed keep what the stored ones tell of billing and days off. */
export function figuresOf(tasks: PeriodTask[], stored = tasks) {
  const sum = (field: keyof PeriodTask) =>
    formatAmountText(tasks.length ? total(stored.map((task) => task[field] as string)) : 0);
  return {
    logged: formatAmountText(hoursOf(tasks)),
    allocated: formatAmountText(tasks[0]?.TotalCapacity),
    billable: sum('BillableDuration'),
    nonBillable: sum('NonBillableDuration'),
    timeOff: sum('TimeOffDuration'),
    holiday: sum('HolidaysDuration'),
  };
}

export type Figures = ReturnType<typeof figuresOf>;

// Changes

/** The copy of a task, or nothing when its day has no hours left for it; `all` are those that count on that day. */
export function cloneOf(task: PeriodRow, all: PeriodRow[], list: PeriodRow[], TSStatus: string): PeriodRow | null {
  const sameDay = onDay(all, dateOf(task));
  if (dayIsOver(hoursOf([task, ...sameDay]))) return null;
  return {
    ...task,
    id: newId(),
    TimesheetId: '',
    EMPTimeSheetID: '',
    IsQueued: 0,
    addNewTask: false,
    TSStatus,
    TaskId: nextTaskId(sameDay, 5000 + list.length),
    // One that still runs would run twice.
    ...(isRunning(asDayTask(task)) && { StartTime: null, Duration: '0.00', TaskDuration: '0.00' }),
  };
}

/** The employee's tasks, for the approver to change. */
export const copiesOf = (own: PeriodRow[]): PeriodRow[] =>
  own.map((task) => ({
    ...task,
    id: newId(),
    TimesheetId: '',
    EMPTimeSheetID: task.TimesheetId,
    isDeleted: true,
  }));

export const newTask = (list: PeriodRow[], TSStatus: string): PeriodRow => ({
  id: newId(),
  addNewTask: true,
  IsQueued: 0,
  TimesheetId: '',
  TSStatus,
  TotalCapacity: list[0]?.TotalCapacity,
  // A copy of it goes out with these.
  BillableDuration: '0',
  NonBillableDuration: '0',
  TimeOffDuration: '0.00',
  HolidaysDuration: '0.00',
});

/** The list with the task in its place, or in front when it is not there yet. */
export const withTask = (list: PeriodRow[], task: PeriodRow) =>
  list.some(({ id }) => id === task.id) ? list.map((one) => (one.id === task.id ? task : one)) : [task, ...list];

/**
 * With an end for what still runs: it would be handed in without one. What was left running on an earlier day has the
 * hours that are shown, not those until midnight.
 */
export const ended = (tasks: PeriodRow[], now: Moment) =>
  tasks.map((task) => {
    if (!isRunning(asDayTask(task))) return task;
    const day = formatDate(dateOf(task), 'YYYY-MM-DD', 'written');
    const sameDay = onDay(tasks, day).map(asDayTask);
    const shown = day < now.day ? hoursOf([task]) : 0;
    const end = shown ? { day, time: timeAfter(fieldTime(task.StartTime), shown) } : now;
    const { EndTime, Duration, TaskDuration } = measure(asDayTask(task), sameDay, day, end, true);
    return { ...task, EndTime, Duration, TaskDuration };
  });

// Decisions

/** What counts of tasks when they are decided on. The hours of one that runs, in whatever period, grow by themselves. */
export const hoursIn = (tasks: PeriodRow[]) =>
  tasks.map(({ TimesheetId, StartTime, EndTime, TaskDuration }) => ({
    TimesheetId,
    hours: StartTime && !EndTime ? null : toHundredths(TaskDuration),
  }));

/** Whether the approver can approve or reject a period; not one that is approved and only waits to be published. */
export function canDecide({ own, modified }: PeriodTasks, status: string, isInClickTime: boolean) {
  if (status === 'Approved' && isInClickTime) return false;
  if (modified.length) return status === sent;
  return own.length > 0 && (status === sent || own[0].IsEditable !== 'N');
}

// What is sent

/** A task as an approver saves it. */
export function approverRecord(task: PeriodRow, admin: AdminStatusRecord, approver: Id) {
  const date = dateOf(task);
  return {
    description: task.description ?? task.Description,
    Duration: task.addNewTask ? task.Duration : removeFormat(task.TaskDuration),
    EndTime: task.EndTime ?? '',
    IsActive: task.IsActive ?? 'Y',
    IsEditable: 1,
    IsQueued: task.addNewTask ? 0 : 1,
    Location: task.Location ?? 0,
    LocationName: task.LocationName ?? '',
    ProjectConfigId: task.ProjectConfigId ?? 0,
    projectId: task.ProjectId ?? 0,
    ProjectName: task.ProjectName ?? '',
    SDLCId: task.SDLCId ?? 0,
    SDLCName: task.SDLCName ?? '',
    StartTime: task.StartTime ?? '',
    TaskId: task.TaskId,
    TimeSheetDate: date,
    TimesheetId: task.TimesheetId,
    TSStatus: sent,
    WorkItemName: task.WorkItemName ?? '',
    WorkitemTypeId: workItemOf(task) ?? 0,
    WorkproductName: task.WorkproductName ?? '',
    WorkProductTypeId: task.WorkProductTypeId ?? 0,
    AdminComments: admin.comment,
    AdminTSStatus: admin.status,
    TSFrzee: admin.TSFreeze,
    ...(task.addNewTask
      ? { CreatedBy: approver, CreatedDate: date, ModifiedBy: approver, ModifiedDate: date, TSComments: null }
      : {
          BillableTime: task.BillableDuration,
          EMPTimeSheetID: task.EMPTimeSheetID ?? '',
          HolidaysInMinute: task.HolidaysDuration,
          isDeleted: !task.isDeleted, // the service reads it the other way round
          NonBillableTime: task.NonBillableDuration,
          TimeOffInMinute: task.TimeOffDuration,
          TotalCapacityInHours: task.TotalCapacity,
        }),
  };
}

/** A task as the employee saves it. */
export const employeeRecord = (task: PeriodRow, TSStatus = task.TSStatus) => ({
  TimesheetId: task.TimesheetId ?? '',
  TimeSheetDate: formatDate(dateOf(task), 'DD-MMM-YYYY', 'written'),
  StartTime: task.StartTime ?? '',
  EndTime: task.EndTime ?? '',
  Duration: task.Duration ?? removeFormat(task.TaskDuration),
  description: descriptionOf(task),
  ProjectConfigId: task.ProjectConfigId,
  projectId: task.ProjectId,
  ProjectName: task.ProjectName,
  SDLCId: task.SDLCId || null,
  SDLCName: task.SDLCName || null,
  WorkitemTypeId: workItemOf(task),
  WorkItemName: task.WorkItemName,
  WorkProductTypeId: task.WorkProductTypeId,
  WorkproductName: task.WorkproductName,
  Location: task.Location,
  LocationName: task.LocationName,
  IsActive: task.IsActive ?? 'Y',
  TSStatus,
  TaskId: task.TaskId,
  IsQueued: task.IsQueued ?? 0,
  RejectReason: '',
});

/** Handed in already with the whole of its day, while the rest of the period is still open. */
export const isHandedIn = (task: PeriodRow) => isClosed(asDayTask(task));

/** What an employee saves of a period or, with the time of it, hands in: all that still can be changed. */
export const employeeRecords = (tasks: PeriodRow[], handedInAt?: Moment) =>
  (handedInAt ? ended(tasks, handedInAt) : tasks)
    .filter((task) => !isHandedIn(task))
    .map((task) => employeeRecord(task, handedInAt && 'Submitted'));

/** The tasks with their ids, when what has come to the stored ones since `before` are just the new ones of these. */
export function withOwnIds(tasks: PeriodRow[], stored: PeriodRow[], before: PeriodRow[]) {
  const added = stored.filter((row) => !before.some((one) => sameId(one.TimesheetId, row.TimesheetId)));
  const own = tasks.map((task) => {
    const row = task.TimesheetId ? undefined : findSent(added, task);
    if (row) added.splice(added.indexOf(row), 1); // there may be two alike
    return row ? { ...task, TimesheetId: row.TimesheetId } : task;
  });
  return added.length || !own.every(({ TimesheetId }) => TimesheetId) ? undefined : own;
}
