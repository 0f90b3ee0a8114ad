import { formatTimeInput } from '@/core/text/format';
import { toHundredths, total } from '@/core/money';
import type { Id } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { Hours, PeriodTask, TimesheetLookup, TimesheetProject, TimesheetTask } from '../types';

/** What every form for a task has, be it for one day, for many, or for a period. */
export interface TaskForm {
  project?: TimesheetProject;
  sdlc?: TimesheetLookup;
  workItem?: TimesheetLookup;
  workProduct?: TimesheetLookup;
  location?: TimesheetLookup;
  /** As `TimeField` tells them: "17:45"; empty without one. */
  start: string;
  end: string;
  duration: string;
  description: string;
}

export const emptyTask: TaskForm = { start: '', end: '', duration: '', description: '' };

/** What the project wants to know of its tasks. */
export const needsOf = (project?: TimesheetProject) => ({
  sdlc: project?.SDLCReq !== 'N',
  workProduct: project?.WorkProductTypeReq !== 'N',
  /** Start and end, from which the duration follows; otherwise the duration is typed. */
  times: project?.TaskStartEndTimereq !== 'N',
  description: project?.IsDescriptionMandatory === 'Y',
});

// Hours

/** The hours of tasks together; the services write "null" too where there are none. */
export const hoursOf = (tasks: { TaskDuration?: Hours }[]) => total(tasks.map(({ TaskDuration }) => TaskDuration));

/** Hours as they are shown and changed; empty where there are none. */
export const hoursText = (hours: Hours | undefined) => String(hours ?? '').replace('null', '');

export const dayIsOver = (hours: number) => hours > 24;
export const dayIsOverWords = 'Total limit exceeds the 24 hours limit. Please change the duration.';

/** Whether a typed duration is one: neither letters nor nothing, and no point without decimals. */
export const isDuration = (text: string) => /^\d*\.?\d+$/.test(text) && Number(text) > 0;

/** A whole number of hours as it is sent: "5" is "05.00"; what has a point stays. */
export const completeDuration = (text: string) => (text.includes('.') ? text : `${text.padStart(2, '0')}.00`);

// Times of day

/** "09:30 pm" and "09:30 PM", as tasks have them, for a field: "21:30". */
export function fieldTime(text: string | null | undefined) {
  const [, hours, minutes, half] = /^(\d{1,2}):(\d\d)\s*([ap]m)?/i.exec(String(text ?? '').trim()) ?? [];
  if (!hours) return '';
  const hour = half ? (Number(hours) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : Number(hours);
  return `${String(hour).padStart(2, '0')}:${minutes}`;
}

/** The other way round: "09:30 PM" for what is typed, in small letters for what is timed; null without a time. */
export function taskTime(time: string, isTimed = false) {
  if (!time) return null;
  const [hours, minutes] = time.split(':').map(Number);
  const half = hours < 12 ? 'AM' : 'PM';
  const text = [hours % 12 || 12, minutes].map((part) => String(part).padStart(2, '0')).join(':');
  return `${text} ${isTimed ? half.toLowerCase() : half}`;
}

const minuteOf = (time: string) => {
  const [hours, minutes] = time.split(':').map(Number);
  return 60 * hours + minutes;
};

/** From one time of a day to another; negative when they stand the wrong way round. */
export const minutesBetween = (start: string, end: string) => minuteOf(end) - minuteOf(start);

export const laterEnd = 'Please select end time greater than start time';

/** The time, put in, with the duration that follows; an empty one when the end is not after the start. */
export function withTime(
  { start, end }: Pick<TaskForm, 'start' | 'end'>,
  field: 'start' | 'end',
  time: string,
): Partial<TaskForm> {
  const times = { start, end, [field]: time };
  if (!times.start || !times.end) return { [field]: time };
  const minutes = minutesBetween(times.start, times.end);
  return { [field]: time, duration: minutes > 0 ? String(formatTimeInput(minutes)) : '' };
}

/** What to say when somebody wants to type a duration that follows from the times. */
export function durationHint(
  { start, end }: TaskForm,
  toChange = 'Please change start time or end time to change duration.',
) {
  if (!start && !end) return 'Please select start time and end time.';
  return start && end ? toChange : '';
}

// Checks, in the pieces that the forms put together in their own order

export const choiceChecks = (form: TaskForm): Checks<TaskForm> => {
  const needs = needsOf(form.project);
  return [
    ['project', !form.project, 'Please select project'],
    ['sdlc', needs.sdlc && !form.sdlc, 'Please select SDLC'],
    ['workItem', !form.workItem, 'Please select work item type'],
    ['workProduct', needs.workProduct && !form.workProduct, 'Please select work product artifact type '],
    ['location', !form.location, 'Please select location '],
  ];
};

/** Nothing where the project takes no times. */
export const timeChecks = ({ project, start, end }: TaskForm): Checks<TaskForm> => {
  const { times } = needsOf(project);
  return [
    ['start', times && !start, 'Please select task start time '],
    ['end', times && !end, 'Please select task end time '],
  ];
};

export const durationChecks = ({ project, start, end, duration }: TaskForm): Checks<TaskForm> => [
  ['end', needsOf(project).times && start && end && !duration, laterEnd],
  ['duration', !duration, 'Please enter duration'],
  ['duration', !isDuration(duration), 'Please enter valid duration '],
];

export const descriptionCheck = ({ project, description }: TaskForm): Checks<TaskForm> => [
  ['description', needsOf(project).description && !description.trim(), 'Please enter task description'],
];

// What is sent

/** The times that are typed. Where the project takes none, a task that was timed keeps its own until they are changed. */
export function timesToSend(
  { project, start, end, duration }: TaskForm,
  task?: Pick<PeriodTask, 'StartTime' | 'EndTime' | 'TaskDuration'>,
) {
  if (needsOf(project).times) return { StartTime: taskTime(start), EndTime: taskTime(end) };
  const isKept =
    toHundredths(task?.TaskDuration) === toHundredths(duration) &&
    fieldTime(task?.StartTime) === start &&
    fieldTime(task?.EndTime) === end;
  return { StartTime: (isKept && task?.StartTime) || null, EndTime: (isKept && task?.EndTime) || null };
}

/** What was chosen, in the fields of a task; null where the project asks for nothing. */
export function chosenFields({ project, sdlc, workItem, workProduct, location }: TaskForm) {
  const needs = needsOf(project);
  return {
    projectId: project!.ProjectId,
    ProjectName: project!.ProjectName,
    ProjectConfigId: project!.ProjectConfigId,
    SDLCId: needs.sdlc ? sdlc!.LookupId : null,
    SDLCName: needs.sdlc ? sdlc!.LookupName : null,
    WorkitemTypeId: workItem!.LookupId,
    WorkItemName: workItem!.LookupName,
    WorkProductTypeId: needs.workProduct ? workProduct!.LookupId : null,
    WorkproductName: needs.workProduct ? workProduct!.LookupName : null,
    Location: location!.LookupId,
    LocationName: location!.LookupName,
  };
}

type Written = Pick<
  TimesheetTask,
  'TimeSheetDate' | 'StartTime' | 'EndTime' | 'Duration' | 'description' | 'TSStatus' | 'TaskId'
>;

/** A task that is not stored yet. */
export function newRecord(form: TaskForm, { TSStatus, TaskId, ...written }: Written): TimesheetTask {
  const { ProjectConfigId, ...chosen } = chosenFields(form);
  return {
    TimesheetId: '',
    ...written,
    ...chosen,
    TSStatus,
    IsQueued: 0,
    TSComments: null,
    ProjectConfigId,
    IsActive: 'Y',
    TaskId,
  };
}

/** The next number among the tasks of a day. */
export const nextTaskId = (tasks: { TaskId?: Id }[], least = 5000) =>
  Math.max(least, ...tasks.map(({ TaskId }) => Number(TaskId || 0) + 1));
