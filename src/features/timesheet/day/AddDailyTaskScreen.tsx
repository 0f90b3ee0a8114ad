import { useContext, useImperativeHandle, useRef, type Ref, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Checkbox } from '@/component/basic/Checkbox';
import { FieldRow } from '@/component/screen/FieldRow';
import type { KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Hint, Walkthrough, type WalkthroughHandle } from '@/component/screen/Walkthrough';
import { SideChoice } from '@/controls/SideChoice';
import { confirm, showAlert, showFlashMessage } from '@/core/messages';
import { toHundredths } from '@/core/money';
import { PageShown } from '@/core/PageShown';
import { sameId } from '@/core/sameId';
import { isUncertain } from '@/core/sending/result';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import { useRecord } from '@/core/useRecord';
import { useToday } from '@/core/useToday';
import { useVoiceCommand } from '@/core/voice/useVoiceCommand';
import { CopilotInstructions } from '@/core/voice/voiceHints';

import { getAllowAlocatedHrsStatus, getEmployeeProjectList } from '../services';
import { DescriptionField } from '../task/DescriptionField';
import { remember, useRemembered } from '../task/remembered';
import { saveTasks } from '../task/saveTasks';
import { findSent, taskLookup } from '../task/sentTasks';
import { textAfter } from '../task/spokenTask';
import { TaskChoices } from '../task/TaskChoices';
import { durationHint, emptyTask, fieldTime, hoursText, needsOf } from '../task/taskForm';
import { DurationField, TimeFields } from '../task/TaskHours';
import { useTaskForm } from '../task/useTaskForm';
import type { DayTask } from '../types';
import {
  dailyChecks,
  dayToSubmit,
  hasZeroDuration,
  submitQuestion,
  taskToSend,
  type DailyTaskForm,
  type DayOfTask,
  type Press,
} from './dailyTask';
import { isClosed, isRunning } from './dayTasks';
import { present } from './taskTimer';

export interface TaskFormHandle extends WalkthroughHandle {
  /** Whether there is anything in it that somebody would miss. */
  isTyped: () => boolean;
  /** Forgets it. */
  reset: () => void;
}

interface AddDailyTaskScreenProps {
  /** The day with its tasks, and the one to change; a new one without it. */
  params: DayOfTask;
  /** The day's tasks as they stand when something is sent. */
  tasksFor: (press: Press) => Promise<DayTask[]>;
  onSuccess: () => void;
  /** Loads the day again: what was sent without an answer may be stored. */
  onFailure: () => void;
  /** Of the screen in which the form stands. */
  scrollRef: RefObject<KeyboardScrollHandle | null>;
  ref?: Ref<TaskFormHandle>;
}

const modes = [
  [true, 'Manually'],
  [false, 'Timer'],
] as const;

const filledFrom = (task: DayTask): DailyTaskForm => ({
  start: fieldTime(task.StartTime),
  end: fieldTime(task.EndTime),
  duration: hoursText(task.TaskDuration),
  description: task.description ?? '',
  isManually: !isRunning(task), // who only mends the words would end it
  isRemember: false,
});

/** Were they only copied from yesterday, or worked this morning? Undefined when nothing is to be done after all. */
const askAboutHours = (hours: string) =>
  new Promise<boolean | undefined>((resolve) => {
    const question = `\nThis task has ${hours} hours already. Should the timer replace them?`;
    const answers = [true, false, undefined].map((answer) => () => resolve(answer));
    showAlert('Confirm?', question, 'Replace', 'Keep', 'Cancel', ...answers);
  });

const isSubmitted = async (date: string, sent: ReturnType<typeof dayToSubmit>) => {
  const stored = await taskLookup(date).rows();
  return stored.some(isClosed) && sent.every((task) => findSent(stored, task));
};

/** Where a task of a day is written down, changed or started, and the day submitted. */
export function AddDailyTaskScreen({ params, tasksFor, onSuccess, onFailure, ...rest }: AddDailyTaskScreenProps) {
  const { scrollRef, ref } = rest;
  const { date, task } = params;
  const isToday = useToday() === date;
  const remembered = useRemembered();
  const submitRules = useRecord(getAllowAlocatedHrsStatus, { isQuiet: true, isUnseen: true });
  const walkthrough = useRef<WalkthroughHandle>(null);

  const empty: DailyTaskForm = {
    ...emptyTask,
    ...remembered.chosen,
    isManually: !remembered.isTimer,
    isRemember: remembered.isRemember,
  };
  const fields = useTaskForm(task ? filledFrom(task) : empty, {
    projects: () => getEmployeeProjectList(date),
    of: date,
    task,
    name: `task ${date} ${task?.TimesheetId ?? ''}`,
  });
  const { form, change, isTyped, reset } = fields;
  useImperativeHandle(ref, () => ({ start: () => walkthrough.current?.start(), isTyped: () => isTyped, reset }));
  // Only a task of today can be timed, whatever was remembered.
  const isManually = form.isManually || !isToday;
  const needs = needsOf(form.project);
  const hasTimes = isManually && needs.times;

  const changeMode = (toManually: boolean) => {
    if (toManually || isToday) return change({ isManually: toManually });
    showFlashMessage(
      task
        ? "You can't change task type manually to timer for past or future date."
        : "You can't create timer task for past or future date.",
    );
  };

  const steps = useSteps(task ? null : `sending ${date}`);
  const lookup = taskLookup(date);
  useNote(() => !task && steps.note('task', lookup), form);

  /** What was said to correct the last task. */
  const correction = useRef<ReturnType<typeof taskToSend>>(undefined);
  const send = async (pressed: Press): Promise<void> => {
    const tasks = await tasksFor(pressed);
    // A new task whose answer got lost is changed if it is stored, unless another one is meant.
    const stored: DayTask | undefined = task
      ? (tasks.find(({ TimesheetId }) => sameId(TimesheetId, task.TimesheetId)) ?? task)
      : (await steps.settle('task'))?.answer;
    const kind = stored && isRunning(stored) && pressed === 'start' ? 'save' : pressed;
    const day = { date, tasks, task: stored };
    if (!fields.passes((now) => dailyChecks({ ...now, isManually }, day, kind))) return;
    const hours = !isManually && task && ![task, stored!].some(isRunning) ? hoursText(stored!.TaskDuration) : '';
    const isReplaced = toHundredths(hours) > 0 && (await askAboutHours(hours));
    if (isReplaced === undefined) return;
    if (isReplaced) day.task = { ...stored!, StartTime: null, EndTime: null, TaskDuration: null };
    const now = present();
    const written = { ...form, isManually };
    const meant = taskToSend(written, day, 'save', now);
    if (!task && stored && !findSent([stored, correction.current ?? stored], meant)) {
      if (await confirm('Confirm?', '\nYour last task was saved after all.', 'Add another', 'Change it')) {
        steps.forget();
        correction.current = undefined;
        return send(pressed);
      }
      correction.current = meant;
    }
    const own = taskToSend(written, day, kind, now);
    const isSubmit = kind === 'submit';
    const sent = isSubmit ? dayToSubmit(own, day, now) : [own];
    if (isSubmit) {
      if (hasZeroDuration(sent)) return showFlashMessage('Duration cannot be zero for any task');
      const allowAnyDuration = submitRules.record?.AllocatedHoursMSGFlag === false;
      const question = submitQuestion(sent, fields.lists.projects.rows, allowAnyDuration);
      if (!(await confirm('Confirmation?', question))) return;
    }
    try {
      const save = async () => {
        await saveTasks(sent, 'Oops, something went wrong. please try again.').catch(async (refusal) => {
          const isIn = isSubmit && isUncertain(refusal) && (await isSubmitted(date, sent).catch(() => false));
          if (!isIn) throw refusal;
        });
      };
      await (task ? save() : steps.do<DayTask | void>('task', own, save, lookup));
    } catch (failure) {
      onFailure();
      throw failure;
    }
    if (form.isRemember) await remember(form, isManually);
    showFlashMessage(
      task ? `Timesheet ${isSubmit ? 'submitted' : 'updated'} successfully!` : 'Task created successfully!',
    );
    fields.reset();
    onSuccess();
  };
  const [press, isBusy] = useAction(send);

  const isShown = useContext(PageShown);
  useVoiceCommand((command) => {
    if (!isShown) return;
    const canTypeHours = isManually && !needs.times;
    // Only the first that is said acts: a description may hold the words of those below it.
    const rules: [words: string, isPossible: boolean, act: (text: string) => void][] = [
      ['select project', true, (text) => fields.sayChoice('project', text)],
      ['select sdlc', needs.sdlc, (text) => fields.sayChoice('sdlc', text)],
      ['select work item type', true, (text) => fields.sayChoice('workItem', text)],
      ['select work product type', needs.workProduct, (text) => fields.sayChoice('workProduct', text)],
      ['start time', hasTimes, () => fields.sayTime('start', command)],
      ['end time', hasTimes, () => fields.sayTime('end', command)],
      ['and time', hasTimes, () => fields.sayTime('end', command)],
      ['enter description', true, fields.sayDescription],
      ['select location', true, (text) => fields.sayChoice('location', text)],
      ['remember my selection', true, () => change({ isRemember: true })],
      ['duration', true, () => canTypeHours && fields.sayDuration(command)],
    ];
    const rule = rules.find(([words, isPossible]) => isPossible && command.includes(words));
    rule?.[2](textAfter(command, rule[0]));
  });

  const duration = (
    <DurationField
      task={fields}
      isTyped={isManually && !needs.times}
      isEmpty={!isManually}
      hint={() => (isManually ? durationHint(form) : "You can't input duration on timer selection.")}
    />
  );
  return (
    <Walkthrough ref={walkthrough} scroll={scrollRef}>
      <View style={styles.form}>
        <TaskChoices task={fields} />
        <FieldRow>
          {isManually && !needs.times ? (
            <Hint order={6} text={CopilotInstructions.enterDuration}>
              {duration}
            </Hint>
          ) : (
            duration
          )}
          <SideChoice besideField label="Task Type" options={modes} value={isManually} onChange={changeMode} />
        </FieldRow>
        {hasTimes && <TimeFields task={fields} />}
        <Hint order={9} text={CopilotInstructions.enterDescription}>
          <DescriptionField {...fields.text('description')} />
        </Hint>
        <View style={styles.buttons}>
          <Button
            button_title={task ? 'UPDATE' : 'SAVE'}
            kind={isManually ? 'filled' : 'outline'}
            disabled={isBusy}
            onPress={() => press('save')}
            buttonStyle={styles.button}
          />
          <Button
            button_title={isManually ? 'SUBMIT' : 'START TASK'}
            kind={isManually ? 'outline' : 'filled'}
            disabled={isBusy || (isManually && fields.lists.projects.isLoading)} // they tell the hours of a whole day
            onPress={() => press(isManually ? 'submit' : 'start')}
            buttonStyle={styles.button}
          />
        </View>
        <Hint order={10} text={CopilotInstructions.remember}>
          <Checkbox label="Remember my selections" {...fields.tick('isRemember')} />
        </Hint>
      </View>
    </Walkthrough>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16, paddingBottom: 16, gap: 10 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
