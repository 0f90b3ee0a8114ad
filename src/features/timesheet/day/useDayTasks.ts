import { useEffect, useEffectEvent, useRef } from 'react';

import { countSent } from '@/core/messages';
import { useRecord } from '@/core/useRecord';
import { onReturn } from '@/platform/appState';

import { watchSaves } from '../task/saveTasks';
import { loadTasks } from '../task/sentTasks';
import type { DayTask } from '../types';
import { isRunning, measure } from './dayTasks';
import { followRunningTask, onTaskMeasured, present } from './taskTimer';

/**
 * The tasks of a day, the running one with the hours that it has come to by now. They are loaded again without a sign when
 * somebody comes back, since hours may be corrected on another device, and each time the running one was measured.
 */
export function useDayTasks(date: string, onLoad: (tasks: DayTask[], isQuiet?: boolean) => void) {
  const isMeasured = useRef(false);
  /** The day as it was shown last, and what had been sent by then. */
  const told = useRef<{ date: string; sent: number; tasks: DayTask[] }>(undefined);
  const { record, ...day } = useRecord(
    async ({ isQuiet }) => {
      const isBackground = isMeasured.current;
      isMeasured.current = false;
      const isFresh = watchSaves();
      const sent = countSent();
      const last = told.current;
      const tasks = await loadTasks(date, !isQuiet && !isBackground).catch((refusal) => {
        if (isQuiet && last?.date === date && last.sent === sent) return undefined;
        throw refusal;
      });
      if (!tasks) return { tasks: last!.tasks }; // whoever comes back in a lift can go on
      onLoad(tasks, isQuiet);
      if (!isBackground) void followRunningTask(date, tasks, isFresh());
      const now = present();
      const shown = tasks.map((task) => (isRunning(task) ? measure(task, tasks, date, now) : task));
      told.current = { date, sent, tasks: shown };
      return { tasks: shown };
    },
    { of: date, onFocus: true, follow: onReturn },
  );

  const onMeasured = useEffectEvent((measured: string) => {
    if (measured !== date) return;
    isMeasured.current = true;
    day.reloadAfterChange();
  });
  useEffect(() => onTaskMeasured((measured) => onMeasured(measured)), []);

  // After a failure nobody knows what is stored, so nothing can be added to it.
  return { ...day, tasks: record?.tasks ?? [], isKnown: !!record && !day.failure };
}
