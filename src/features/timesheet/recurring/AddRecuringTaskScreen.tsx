import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Checkbox } from '@/component/basic/Checkbox';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import type { KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Hint, Walkthrough, type WalkthroughHandle } from '@/component/screen/Walkthrough';
import { DateField } from '@/controls/DateField';
import { WeekdaySelector } from '@/controls/WeekdaySelector';
import { dayOf, formatDate } from '@/core/dates';
import { confirm, showAlert, showFlashMessage, whileBusy } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import type { Lookup } from '@/core/sending/known';
import { createSendOnce } from '@/core/sending/sendOnce';
import { useSending } from '@/core/sending/useSending';
import { recordsIn } from '@/core/useList';
import { useToday } from '@/core/useToday';
import { parseDateFromString } from '@/core/voice/speech';
import { useVoiceCommand } from '@/core/voice/useVoiceCommand';
import { CopilotInstructions } from '@/core/voice/voiceHints';

import type { HubTabProps } from '../hubTab';
import { getCalendarDetailsByMonth, getEmployeeProjectList, getSubmittedTaskDates } from '../services';
import { DescriptionField } from '../task/DescriptionField';
import { remember, useRemembered } from '../task/remembered';
import { saveTasks } from '../task/saveTasks';
import { findSent, taskLookup } from '../task/sentTasks';
import { spokenHours, textAfter } from '../task/spokenTask';
import { TaskChoices } from '../task/TaskChoices';
import { durationHint, emptyTask, needsOf } from '../task/taskForm';
import { DurationField, TimeFields } from '../task/TaskHours';
import { useTaskForm } from '../task/useTaskForm';
import type { DayTask, TimesheetTask, WorkedDay } from '../types';
import {
  datesOf,
  daysIn,
  frozenWords,
  fullDates,
  monthsOf,
  recurringChecks,
  spokenDays,
  tasksFor,
  type RecurringTaskForm,
} from './recurringTask';

const empty: RecurringTaskForm = { ...emptyTask, from: '', to: '', days: [], isRemember: false };

interface AddRecuringTaskScreenProps extends HubTabProps {
  header_title?: string;
}

/** Where one task is written down for many days. */
export function AddRecuringTaskScreen({ ref, header_title }: AddRecuringTaskScreenProps) {
  const today = useToday();
  const scroll = useRef<KeyboardScrollHandle>(null);
  const walkthrough = useRef<WalkthroughHandle>(null);
  useImperativeHandle(ref, () => ({ start: () => walkthrough.current?.start() }));

  const remembered = useRemembered();
  const [isFirst, setFirst] = useState(true);
  const fields = useTaskForm<RecurringTaskForm>(
    { ...empty, ...remembered.chosen, isRemember: remembered.isRemember },
    {
      projects: () => getEmployeeProjectList(),
      hasUsualPlace: isFirst,
      onOtherProject: { from: '', to: '', start: '', end: '', duration: '' },
      name: 'recurring task',
    },
  );
  const { form, change } = fields;
  const needs = needsOf(form.project);

  const [sending, begin, startAnew] = useSending('sending', createSending);
  const reset = () => {
    fields.reset();
    if (form.isRemember) change({ isRemember: true }); // cleared, it comes back with what is remembered
    setFirst(false);
    remembered.reload();
  };

  const finish = () => {
    startAnew();
    reset();
  };

  const setDates = (part: { from?: string; to?: string }) => {
    const { from, to } = { from: form.from, to: form.to, ...part };
    if (from && to && dayOf(to, 'written') <= dayOf(from, 'written')) {
      showFlashMessage('Please select end date greater than start date');
    } else change(part);
  };

  const [save, isSaving] = useAction(async () => {
    if (await sending.once.hasArrived(form)) {
      showFlashMessage('Your last tasks were saved after all.');
      return finish();
    }
    if (!fields.passes(recurringChecks)) return;
    if (!(await sending.once.isWanted(form, { again }))) return; // before the days are full of what has arrived
    const dates = datesOf(form);
    if (!dates.length) {
      const days = form.days.length > 1 ? 'days' : 'day';
      return showFlashMessage(`Please check selected ${days} occurrence for start date and end date.`);
    }
    const submitted = daysIn(recordsIn((await getSubmittedTaskDates(form.from, form.to)).payload));
    const frozen = submitted.filter((date) => dates.includes(date));
    if (frozen.length) return showAlert('Quorvane', frozenWords(frozen, submitted.length > 1), 'OK');

    const worked = await workedIn(monthsOf(form));
    const full = fullDates(dates, worked, form.duration);
    const question = `For ${full.join(' , ')} daily hours limit exceeds. Do you want continue with exclude these dates?`;
    if (full.length && !(await confirm('Confirm?', question))) return;
    const tasks = tasksFor(
      form,
      dates.filter((date) => !full.includes(date)),
    ).filter((task) => !findSent(sending.there, task));
    if (!tasks.length) return showFlashMessage('Sorry, No data to send. Please change selections and try again.');

    await begin();
    const store = () => saveTasks(tasks, 'Oops, something went wrong. please try again.', 'MR');
    if (!(await sending.once(form, store, lookFor(tasks, sending)))) return;
    if (form.isRemember) await remember(form);
    showFlashMessage('Task created successfully!');
    finish();
  });

  useVoiceCommand((command) => {
    const choose = (field: Parameters<typeof fields.sayChoice>[0], words: string) =>
      command.includes(words) && fields.sayChoice(field, textAfter(command, words));
    choose('project', 'select project');
    if (needs.sdlc) choose('sdlc', 'select sdlc');
    choose('workItem', 'select work item type');
    if (needs.workProduct) choose('workProduct', 'select work product type');
    if (command.includes('enter description')) fields.sayDescription(textAfter(command, 'enter description'));
    if (command.includes('remember my selection')) change({ isRemember: true });
    if (/(enter|add) daily/.test(command) && command.includes('hour')) {
      const hours = spokenHours(command);
      if (hours) change({ duration: String(hours) });
    } else choose('location', 'select location');
    if (/repeat.*task|task.*repeat|start|end|day/.test(command)) {
      const { fromDate, toDate } = parseDateFromString(command);
      const [from, to] = [fromDate, toDate].map((date) => formatDate(date, 'YYYY-MM-DD', 'written'));
      if (from && to) setDates({ from, to });
      const days = spokenDays(command);
      if (days.length) change({ days });
    }
    if (needs.times && command.includes('start time')) fields.sayTime('start', command);
    if (needs.times && /(end|and) time/.test(command)) fields.sayTime('end', command);
    if (!needs.times && command.includes('duration')) fields.sayDuration(command);
  });

  return (
    <FormScreen header_title={header_title} scrollRef={scroll}>
      <Walkthrough ref={walkthrough} scroll={scroll}>
        <TaskChoices task={fields} />
        <Hint order={6} text={CopilotInstructions.enterStartEndDate}>
          <FieldRow>
            <DateField label="Start Date" {...fields.value('from')} onChange={(from) => setDates({ from })} />
            <DateField
              label="End Date"
              {...fields.value('to')}
              min={form.from || today}
              onChange={(to) => setDates({ to })}
            />
          </FieldRow>
        </Hint>
        <Hint order={7} text={CopilotInstructions.enterDuration}>
          <DurationField
            task={fields}
            isTyped={!needs.times}
            hint={() => durationHint(form, 'Please change start time or end time.')}
          />
        </Hint>
        {needs.times && <TimeFields task={fields} orders={[8, 9]} />}
        <Hint order={10} text={CopilotInstructions.enterDescription}>
          <DescriptionField {...fields.text('description')} />
        </Hint>
        <Hint order={11} text={CopilotInstructions.recurrence}>
          <WeekdaySelector
            title="Recurrence"
            selectedDays={form.days}
            onDaySelect={(days) => change({ days })}
            fault={fields.value('days').fault}
          />
        </Hint>
        <View style={styles.buttons}>
          <Button button_title="SAVE" disabled={isSaving} onPress={save} buttonStyle={styles.button} />
          <Button kind="outline" button_title="RESET" onPress={reset} buttonStyle={styles.button} />
        </View>
        <Hint order={12} text={CopilotInstructions.remember}>
          <Checkbox label="Remember my selections" {...fields.tick('isRemember')} />
        </Hint>
      </Walkthrough>
    </FormScreen>
  );
}

function createSending() {
  const once = createSendOnce();
  /** What such tasks the last look has found. */
  const there: Parameters<typeof findSent>[0] = [];
  return { once, there, hasSent: once.hasSent };
}

const again = () => 'Your last tasks were saved after all. Do you want to save these as well?';

/** All are stored or none, but others may have written one of them down by hand: two days tell. */
function lookFor(
  tasks: TimesheetTask[],
  sending: ReturnType<typeof createSending>,
): Lookup<DayTask, RecurringTaskForm> {
  const ends = [tasks[0], tasks.at(-1)!];
  const days = [...new Set(ends.map((task) => formatDate(task.TimeSheetDate, 'YYYY-MM-DD', 'written')))];
  return {
    ...taskLookup(days[0]),
    rows: async () => (await Promise.all(days.map((day) => taskLookup(day).rows()))).flat(),
    of: days.join(),
    find: (added) => {
      const isAll = ends.every((task) => findSent(added, task));
      sending.there = isAll ? tasks : added;
      return isAll;
    },
    again,
  };
}

/** The hours of each day in these months; without one of them nobody knows which days are full. */
const workedIn = (months: string[]) =>
  whileBusy(async () => {
    const worked: WorkedDay[] = [];
    for (const month of months) {
      worked.push(...recordsIn((await getCalendarDetailsByMonth(month)).payload?.recordsets?.[0]));
    }
    return worked;
  });

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 10 },
  button: { flex: 1 },
});
