import { useSpokenChoice } from '@/controls/dropdown/useSpokenChoice';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { failure } from '@/core/sending/result';
import type { Id } from '@/core/types';
import { useForm, type Checks, type FormFields } from '@/core/useForm';
import { useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { getAllLocations, getGetLocatioName, getLookUpDetails, type getEmployeeProjectList } from '../services';
import type { TimesheetLookup, TimesheetProject } from '../types';
import { spokenDuration, spokenTime } from './spokenTask';
import { laterEnd, needsOf, withTime, type TaskForm } from './taskForm';

/** What a task to be changed has chosen; the choices are selected as their lists come. */
export interface ChosenIds {
  projectId?: Id;
  ProjectConfigId?: Id;
  SDLCId?: Id | null;
  WorkitemTypeId?: Id;
  WorkProductTypeId?: Id | null;
  Location?: Id | null;
}

interface Options<Form> {
  /** Asks for the projects that are open for the task. */
  projects: () => ReturnType<typeof getEmployeeProjectList>;
  /** What the projects belong to, as a day. */
  of?: string;
  /** The task to change. */
  task?: ChosenIds;
  /** What else becomes of the form when another project takes the place of one. */
  onOtherProject?: Partial<Form>;
  /** Whether the usual place of work is chosen at first. */
  hasUsualPlace?: boolean;
  name?: string | null;
}

const byId = (rows: TimesheetLookup[], id: Id | null | undefined) => rows.find(({ LookupId }) => sameId(LookupId, id));

const inCapitals = (text: string) => String(text).toUpperCase();

/** An answer without a list is none: the field offers to load it again. */
function projectsIn(answer: { recordset?: TimesheetProject[] } | undefined) {
  if (!Array.isArray(answer?.recordset)) throw failure(0);
  return answer.recordset;
}

/** The form of a task with all that can be chosen in it. `given` may hold choices too, as those that were remembered. */
export function useTaskForm<Form extends TaskForm>(given: Form, options: Options<Form>) {
  const { task, onOtherProject, name } = options;
  const hasUsualPlace = options.hasUsualPlace ?? !task?.Location;
  const isUnseen = !task?.projectId; // a new one can be described meanwhile
  const projects = useList(async () => projectsIn((await options.projects()).payload), {
    of: options.of,
    isUnseen,
    onFocus: isUnseen, // the form of recurring tasks stays open for days, and people get new projects
  });
  const locations = useList(getAllLocations, { isUnseen });
  const usual = useRecord(hasUsualPlace ? getGetLocatioName : null, { isQuiet: true, isUnseen });
  const place = usual.record?.Location;
  const usualPlace = place && locations.rows.find(({ LookupName }) => inCapitals(LookupName) === inCapitals(place));
  const own = task && {
    project: projects.rows.find(
      (one) => sameId(one.ProjectId, task.projectId) && sameId(one.ProjectConfigId, task.ProjectConfigId),
    ),
  };
  const fields = useForm<Form>(
    { ...given, ...own, location: byId(locations.rows, task?.Location) ?? (usualPlace || given.location) },
    { name },
  );

  const { project } = fields.form;
  const lookups = useList(project ? () => getLookUpDetails(project.ProjectConfigId) : null, {
    of: project && String(project.ProjectConfigId),
    isUnseen,
  });
  const choices = (parent: number) => lookups.rows.filter((row) => Number(row.LookupParentId) === parent);
  const [sdlcs, workItems, workProducts] = [100, 1000, 2000].map(choices);
  /** With the task's own choices where nothing else was chosen, also after another project was. */
  const complete = (form: Form): Form => ({
    ...form,
    sdlc: form.sdlc ?? byId(sdlcs, task?.SDLCId),
    workItem: form.workItem ?? byId(workItems, task?.WorkitemTypeId),
    workProduct: form.workProduct ?? byId(workProducts, task?.WorkProductTypeId),
  });
  const form = complete(fields.form);
  const change = fields.change as unknown as FormFields<TaskForm>['change'];

  const spoken = {
    project: useSpokenChoice(),
    sdlc: useSpokenChoice(),
    workItem: useSpokenChoice(),
    workProduct: useSpokenChoice(),
    location: useSpokenChoice(),
  };

  /** An end that can't be is told and dropped. A start stays: who moves a task to the afternoon tells the end next. */
  const setTime = (field: 'start' | 'end', time: string) => {
    const part = withTime(form, field, time);
    const isWrong = part.duration === '';
    if (isWrong) showFlashMessage(field === 'start' ? 'Please select start time less than end time' : laterEnd);
    if (!isWrong || field === 'start') change(part);
  };

  return {
    ...fields,
    form,
    passes: (checksOf: (form: Form) => Checks<Form>) => fields.passes((now) => checksOf(complete(now))),
    lists: { projects, locations, lookups, sdlcs, workItems, workProducts },
    chooseProject: (next: NonNullable<TaskForm['project']>) => {
      const isTimed = needsOf(next).times && form.start && form.end; // else it may have been corrected
      const isSame = project && sameId(project.ProjectConfigId, next.ProjectConfigId);
      change({
        project: next,
        ...(!isSame && { sdlc: undefined, workItem: undefined, workProduct: undefined }),
        ...(isTimed && { duration: withTime(form, 'start', form.start).duration }),
        ...(project && !isSame && onOtherProject),
      });
    },
    setTime,
    /** Takes the time that is said, once the other one is there. */
    sayTime: (field: 'start' | 'end', command: string) => {
      const time = spokenTime(command);
      if (time && form[field === 'start' ? 'end' : 'start']) setTime(field, time);
    },
    sayDuration: (command: string) => {
      const duration = spokenDuration(command);
      if (duration) change({ duration });
    },
    /** Adds to what is described. */
    sayDescription: (text: string) =>
      change((now) => ({ description: [now.description, text].filter(Boolean).join(' ') })),
    /** Picks what is said in the field's list. */
    sayChoice: (field: keyof typeof spoken, text: string) => spoken[field][1](text),
    /** For each field that is chosen, what its dropdown takes. */
    spoken,
  };
}

export type TaskFields<Form extends TaskForm = TaskForm> = ReturnType<typeof useTaskForm<Form>>;
