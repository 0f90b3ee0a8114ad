import { sameId } from '@/core/sameId';
import { ifAnswered, isUncertain } from '@/core/sending/result';
import type { Lookup } from '@/core/sending/known';
import { createSteps } from '@/core/sending/steps';
import { useNote, useSending } from '@/core/sending/useSending';
import type { Id, ServiceResult } from '@/core/types';

import { findSent } from '../task/sentTasks';
import { outcomeOf } from './outcome';
import type { PeriodRow } from './periodTasks';

const createSending = () => {
  let isUnsure = false;
  const steps = createSteps();
  return {
    steps,
    hasSent: steps.hasSent,
    /** The ids under which tasks were found; none for those that are done with. */
    found: new Map<PeriodRow['id'], Id | undefined>(),
    isUnsure: () => isUnsure,
    setUnsure: (is: boolean) => {
      isUnsure = is;
    },
  };
};

/**
 * Saves the tasks of a period, of which these are new. After a lost answer it looks what has become of them: new ones that
 * are stored are only changed from then on, and what was deleted or handed in is not sent again. Also tells whether that
 * look is still to come: new tasks that are loaded before it would stand there twice. The last one returned forgets all
 * that, for who begins anew with what is stored.
 */
export function useSafeSave(load: (isUnseen?: boolean) => Promise<PeriodRow[]>, added: PeriodRow[]) {
  const [{ steps, found, isUnsure, setUnsure }, begin, startAnew] = useSending('sending', createSending);
  const lookup: Lookup<PeriodRow, { tasks: PeriodRow[]; isHandIn: boolean }> = {
    rows: () => load(true),
    id: ({ TimesheetId }) => TimesheetId,
    find: async (rows, { tasks, isHandIn }) => {
      const all = await load(true);
      const isThere = ({ TimesheetId }: PeriodRow) => all.some((row) => sameId(row.TimesheetId, TimesheetId));
      const wasHandedIn = isHandIn && tasks.some(({ TimesheetId }) => TimesheetId) && !tasks.some(isThere);
      for (const task of tasks) {
        const stored = task.TimesheetId ? undefined : findSent(rows, task);
        if (stored) rows.splice(rows.indexOf(stored), 1); // there may be two alike
        const isDone = wasHandedIn || (task.IsActive === 'N' && !isThere(task));
        if (stored || isDone) found.set(task.id, stored?.TimesheetId);
      }
      return false; // the rest, and what was changed since, is still to be sent
    },
  };
  useNote(() => added.length > 0 && steps.note('tasks', lookup), added);

  const safely = async (
    given: PeriodRow[],
    isHandIn: boolean,
    save: (tasks: PeriodRow[]) => Promise<ServiceResult>,
  ) => {
    await begin();
    await steps.settle('tasks');
    setUnsure(false);
    const tasks = given
      .filter(({ id }) => !found.has(id) || found.get(id))
      .map((task) => ({ ...task, TimesheetId: found.get(task.id) ?? task.TimesheetId }));
    if (!tasks.length) return 'done';
    const isChangeOnly = !isHandIn && tasks.every(({ TimesheetId, IsActive }) => TimesheetId && IsActive !== 'N');
    const look = isChangeOnly ? undefined : lookup; // what is only changed may well be sent again
    const saving = steps.do('tasks', { tasks, isHandIn }, () => save(tasks).then(ifAnswered), look);
    const outcome = await outcomeOf(
      saving.catch((refusal) => {
        setUnsure(!!look && isUncertain(refusal));
        throw refusal;
      }),
    );
    if (outcome === 'done') steps.forget();
    return outcome;
  };
  return [safely, isUnsure, startAnew] as const;
}
