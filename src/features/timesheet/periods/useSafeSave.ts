import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { useSending } from '@/core/sending/useSending';
import type { ServiceResult } from '@/core/types';

import { areStored, createTries } from '../task/sentTasks';
import { outcomeOf, type Outcome } from './outcome';
import type { approverRecord, employeeRecord, PeriodRow } from './periodTasks';

type SentTask = ReturnType<typeof approverRecord> | ReturnType<typeof employeeRecord>;

/**
 * Saves a period, but never its new tasks twice. When the last save was stored although nobody heard of it, this resolves
 * with "stored", and the tasks are to be loaded again.
 */
export function useSafeSave(load: () => Promise<PeriodRow[]>) {
  const [tries] = useSending(null, createTries); // its changes don't outlast the session either
  return async (tasks: SentTask[], save: () => Promise<ServiceResult>): Promise<Outcome | 'stored'> => {
    if (await tries.hasArrived()) {
      showFlashMessage('Your last changes were saved after all. Please check the tasks.');
      return 'stored';
    }
    return outcomeOf(tries.send(save, savedLookup(load, tasks)));
  };
}

/** What is only changed may well be sent again. */
function savedLookup(load: () => Promise<PeriodRow[]>, tasks: SentTask[]): Lookup<PeriodRow, void, boolean> {
  const isHandedIn = tasks.some(({ TSStatus }) => TSStatus === 'Submitted');
  const leaving = tasks.filter(({ TimesheetId, IsActive }) => TimesheetId && (isHandedIn || IsActive === 'N'));
  const added = tasks.filter(({ TimesheetId, IsActive }) => !TimesheetId && IsActive !== 'N');
  let now: PeriodRow[] = [];
  return {
    rows: async () => {
      now = await load();
      return now;
    },
    id: ({ TimesheetId }) => TimesheetId,
    find: (rows) => {
      if (!leaving.length && !added.length) return false;
      const haveLeft = !leaving.some((task) => now.some((row) => sameId(row.TimesheetId, task.TimesheetId)));
      // With a period that was handed in, its new tasks too are out of sight.
      return haveLeft && ((isHandedIn && leaving.length > 0) || areStored(rows, added));
    },
  };
}
