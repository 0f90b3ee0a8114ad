import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { useSteps } from '@/core/sending/steps';
import { useNote, useSending } from '@/core/sending/useSending';
import type { Id, ServiceResult } from '@/core/types';

import { findSent } from '../task/sentTasks';
import { outcomeOf, type Outcome } from './outcome';
import type { PeriodRow } from './periodTasks';

interface Sent {
  tasks: PeriodRow[];
  isHandedIn: boolean;
}

/**
 * Saves the tasks of a period, of which these are new. After a lost answer it looks what has become of them: new ones that
 * are stored are only changed from then on, and what was deleted or handed in is not sent again.
 */
export function useSafeSave(load: (isUnseen?: boolean) => Promise<PeriodRow[]>, added: PeriodRow[]) {
  const steps = useSteps('sending');
  /** What such a look has found: the task's id in the firm, or nothing where it has left. */
  const [found, begin] = useSending('found', () => new Map<PeriodRow['id'], Id | undefined>());
  const lookup: Lookup<PeriodRow, Sent> = {
    rows: () => load(true),
    id: ({ TimesheetId }) => TimesheetId ?? '',
    find: (rows, { tasks, isHandedIn }, all) => {
      const leaving = tasks.filter(({ TimesheetId, IsActive }) => TimesheetId && (isHandedIn || IsActive === 'N'));
      const gone = leaving.filter((task) => !all.some((row) => sameId(row.TimesheetId, task.TimesheetId)));
      gone.forEach(({ id }) => found.set(id, undefined));
      // With a period that was handed in, its new tasks too are out of sight.
      const areHidden = isHandedIn && gone.length > 0 && gone.length === leaving.length;
      for (const task of tasks.filter(({ TimesheetId }) => !TimesheetId)) {
        const stored = findSent(rows, task);
        if (stored) rows.splice(rows.indexOf(stored), 1);
        if (stored || areHidden) found.set(task.id, stored?.TimesheetId);
      }
      return false; // the rest, and what was changed since, is still to be sent
    },
  };
  useNote(() => added.length > 0 && steps.note('tasks', lookup), added);

  return async (given: PeriodRow[], isHandedIn: boolean, save: (tasks: PeriodRow[]) => Promise<ServiceResult>) => {
    begin();
    await steps.settle('tasks');
    const tasks = given
      .filter(({ id }) => !found.has(id) || found.get(id))
      .map((task) => ({ ...task, TimesheetId: found.get(task.id) ?? task.TimesheetId }));
    if (!tasks.length) return 'done';
    const outcome: Outcome = await outcomeOf(steps.do('tasks', { tasks, isHandedIn }, () => save(tasks), lookup));
    if (outcome === 'done') steps.forget();
    return outcome;
  };
}
