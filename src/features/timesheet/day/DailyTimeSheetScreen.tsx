import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { EmptyList } from '@/component/list/EmptyList';
import { FieldRow } from '@/component/screen/FieldRow';
import { KeyboardScroll, type KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { readDate } from '@/core/dates';
import { confirm, showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { mayLeave } from '@/core/useLeaveQuestion';
import { useToday } from '@/core/useToday';
import { wait } from '@/core/wait';
import { readFrom } from '@/platform/reader';

import type { HubTabProps } from '../hubTab';
import { saveTasks } from '../task/saveTasks';
import { loadTasks, prepareSave } from '../task/sentTasks';
import { dayIsOver, hoursOf, taskTime } from '../task/taskForm';
import type { DayTask } from '../types';
import { AddDailyTaskScreen, type TaskFormHandle } from './AddDailyTaskScreen';
import { DailyTaskList } from './DailyTaskList';
import type { Press } from './dailyTask';
import { copies, deleted, isClosed, isRunning, measure, resent, timerButtonOf } from './dayTasks';
import { present, stopTaskTimer } from './taskTimer';
import { TimesheetCalendar, type TimesheetCalendarHandle } from './TimesheetCalendar';
import { useDayTasks } from './useDayTasks';

interface DailyTimeSheetScreenProps extends HubTabProps {
  route?: { params?: { showHeader?: boolean } };
  /** Begins with the form for a new task. */
  startsWithForm?: boolean;
}

/** The form that is open, for this task or for a new one. It keeps its day, also past midnight. */
interface OpenForm {
  date: string;
  task?: DayTask;
}

const oops = 'Oops, Something went wrong. Please try again.';

/** What somebody does on one day: the tasks, typed or timed, below a calendar of hours. */
export function DailyTimeSheetScreen({ route, startsWithForm, onShowHideInfo, ref }: DailyTimeSheetScreenProps) {
  const today = useToday();
  const [chosen, setChosen] = useState<string>();
  const [openForm, setOpenForm] = useState<OpenForm | undefined>(startsWithForm ? { date: today } : undefined);
  const date = openForm?.date ?? chosen ?? today;
  const scroll = useRef<KeyboardScrollHandle>(null);
  const calendar = useRef<TimesheetCalendarHandle>(null);
  const form = useRef<TaskFormHandle>(null);
  const formFrame = useRef<View>(null);
  const [calendarHeight, setCalendarHeight] = useState(0);

  const scrollsDown = useRef(false);
  const day = useDayTasks(date, (tasks, isQuiet) => {
    const isKept = isQuiet && form.current?.isTyped(); // until its user has read why it can't be sent
    if (tasks.some(isClosed) && !isKept) setOpenForm((last) => (last?.date === date ? undefined : last));
    if (scrollsDown.current && tasks.length) setTimeout(() => scroll.current?.scrollTo({ y: 250 }), 100);
    scrollsDown.current = false;
  });
  const { tasks, isKnown } = day;
  const canAddNewTask = isKnown && !tasks.some(isClosed);

  const reload = () => {
    day.reloadAfterChange();
    calendar.current?.reloadData();
  };

  /** Whoever comes back the next day writes down that day, unless something was begun before. */
  const goOn = useEffectEvent(() => {
    setChosen(undefined);
    if (!form.current?.isTyped()) setOpenForm((last) => (last && !last.task ? { date: today } : last));
  });
  useEffect(() => {
    const timer = setTimeout(() => goOn());
    return () => clearTimeout(timer);
  }, [today]);

  const isFormOpen = !!openForm;
  const edited = openForm?.task;
  useEffect(() => {
    if (openForm?.task) readFrom(formFrame.current!); // it is above what was pressed
  }, [openForm]);
  const tellHub = useEffectEvent((isVisible: boolean) => onShowHideInfo?.(isVisible));
  useEffect(() => {
    const timer = setTimeout(() => tellHub(isFormOpen), 550);
    return () => clearTimeout(timer);
  }, [isFormOpen]);

  /**
   * Loaded again where they are not known, for a whole day and for the timer: more may be written down on another device,
   * and what runs be stopped there.
   */
  const tasksFor = async (press: Press) =>
    isKnown && press === 'save' && !tasks.some(isRunning) ? tasks : loadTasks(date);

  const mayClose = async () => !form.current?.isTyped() || mayLeave();
  const scrollToForm = () => scroll.current?.scrollTo({ y: calendarHeight });
  const open = async (task?: DayTask) => {
    if (!(await mayClose())) return;
    form.current?.reset(); // the same task may be opened again
    setOpenForm({ date, task });
    await wait(task ? 100 : 300);
    scrollToForm();
  };
  const [close] = useAction(async () => {
    if (!(await mayClose())) return;
    scroll.current?.scrollTo({ y: 0 });
    await wait(300);
    setOpenForm(undefined);
  });
  const [choose] = useAction(async (other: string) => {
    if (!(await mayClose())) return calendar.current?.showMonth(date);
    setOpenForm(undefined);
    setChosen(other === today ? undefined : other); // left open overnight, it goes on to the next day
    scrollsDown.current = true;
    if (other === date) reload();
  });

  useImperativeHandle(ref, () => ({
    start: async () => {
      if (!canAddNewTask) return;
      if (!isFormOpen) {
        await open();
        await wait(300);
      }
      form.current?.start();
    },
  }));

  /** Stores the tasks and tells it; whatever came of it, the day is loaded again before the next change. */
  const store = (changed: DayTask[], told: string, saved?: Promise<void>) =>
    (saved ?? saveTasks(changed, oops))
      .then(() => {
        showFlashMessage(told);
        const isGone = changed.some((one) => one.IsActive === 'N' && sameId(one.TimesheetId, edited?.TimesheetId));
        if (isGone || !form.current?.isTyped()) setOpenForm(undefined);
      })
      .finally(reload);

  const [playOrStop] = useAction(async (task: DayTask, start: boolean) => {
    if (start && tasks.some(isRunning)) return showFlashMessage('Already another task is running.');
    const isSure = await confirm('Quorvane', `\nAre you sure want ${start ? 'start' : 'stop'} this task?`, 'Yes', 'No');
    if (!isSure) return;
    const all = await loadTasks(date);
    const stored = all.find(({ TimesheetId }) => sameId(TimesheetId, task.TimesheetId));
    // Another device may have been quicker.
    if (!stored || timerButtonOf(stored) !== (start ? 'start' : 'stop') || (start && all.some(isRunning)))
      return reload();
    const now = present();
    if (!start) {
      await store([measure(stored, all, date, now, true)], 'Task stopped successfully!');
      stopTaskTimer();
    } else if (date === now.day) {
      const started = resent(stored, date, { StartTime: taskTime(now.time, true), Duration: '0.00' });
      await store([started], 'Task started successfully!');
    } else reload(); // midnight came with the question still open
  });

  const [clone] = useAction(async (task: DayTask) => {
    const [copy] = copies([task], date, tasks);
    const save = prepareSave(copy, date, oops);
    if (!(await confirm('Quorvane', '\nAre you sure want clone this task?'))) return;
    if (dayIsOver(hoursOf([...tasks, copy]))) return showFlashMessage('Total limit exceeds the 24 hours limit.');
    await store([copy], 'Task clonned successfully!', save());
  });

  const [remove] = useAction(async (task: DayTask) => {
    if (!(await confirm('Confirm?', '\nAre you sure you want to delete this task?'))) return;
    await store([deleted(task, date)], 'Task deleted successfully!');
  });

  const [cloneDay] = useAction(async () => {
    const question = tasks.length
      ? '\nAre you sure want to delete current task and clone the previous day task?'
      : '\nAre you sure want to clone the previous day task?';
    if (!(await confirm('Confirm?', question))) return;
    const before = readDate(date, 'written').subtract(1, 'day').format('YYYY-MM-DD');
    const earlier = await loadTasks(before);
    if (!earlier.length) return showFlashMessage('There are no task for previous day.');
    const changed = [...copies(earlier, date, tasks), ...tasks.map((task) => deleted(task, date))];
    scrollsDown.current = true;
    await store(changed, 'Task cloned successfully!');
  });

  const hasHeader = !!route?.params?.showHeader;
  return (
    <Screen white header_title={hasHeader ? 'Add Task' : undefined}>
      <KeyboardScroll ref={scroll} contentContainerStyle={styles.page}>
        <View onLayout={({ nativeEvent }) => setCalendarHeight(nativeEvent.layout.height)}>
          <TimesheetCalendar ref={calendar} selectedDate={date} onDateSelected={choose} />
        </View>
        {(canAddNewTask || isFormOpen) && (
          <View style={styles.buttons}>
            <FieldRow>
              {isFormOpen ? (
                <Button kind="outline" button_title="Cancel" onPress={close} />
              ) : (
                <Button icon="plus" button_title="Add Task" onPress={() => open()} />
              )}
              {canAddNewTask && <Button kind="outline" icon="copy" button_title="Clone Task" onPress={cloneDay} />}
            </FieldRow>
          </View>
        )}
        {isFormOpen && (
          <View
            ref={formFrame}
            role="group"
            aria-label={edited && `Edit ${edited.ProjectName}`}
            tabIndex={-1}
            style={styles.form}
          >
            <AddDailyTaskScreen
              key={edited?.TimesheetId ?? date}
              ref={form}
              params={{
                date,
                tasks,
                task: edited && (tasks.find((one) => sameId(one.TimesheetId, edited.TimesheetId)) ?? edited),
              }}
              tasksFor={tasksFor}
              scrollRef={scroll}
              onSuccess={() => {
                setOpenForm(undefined);
                scrollsDown.current = true;
                reload();
              }}
              onFailure={reload}
            />
          </View>
        )}
        <View style={styles.list}>
          {isKnown && tasks.length ? (
            <DailyTaskList
              items={tasks}
              canAddNewTask={canAddNewTask}
              isToday={date === today}
              onPlayStop={playOrStop}
              onClone={clone}
              onEdit={open}
              onDelete={remove}
            />
          ) : (
            <EmptyList list={day} text=" No record to display " />
          )}
        </View>
      </KeyboardScroll>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  buttons: { padding: 16, paddingTop: 10 },
  form: { outlineStyle: 'solid', outlineWidth: 0 },
  list: { flex: 1, minHeight: 240, padding: 16, gap: 12, backgroundColor: AppConstants.backgroundColor },
});
