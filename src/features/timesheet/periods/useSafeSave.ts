import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { createStep, type Look } from '@/core/sending/steps';
import { useNote, useSending } from '@/core/sending/useSending';
import type { ServiceResult } from '@/core/types';

import { areStored } from '../task/sentTasks';
import { outcomeOf, type Outcome } from './outcome';
import type { approverRecord, employeeRecord, PeriodRow } from './periodTasks';

type SentTask = ReturnType<typeof approverRecord> | ReturnType<typeof employeeRecord>;

/**
 * Saves a period, but never its new tasks twice. When the last save was stored although nobody heard of it, this resolves
 * with "stored", and the tasks are to be loaded again. `added` are the new ones by now.
 */
export function useSafeSave(load: (isUnseen?: boolean) => Promise<PeriodRow[]>, added: PeriodRow[]) {
  const [step] = useSending(null, createStep); // its changes don't outlast the session either
  const unseen = { rows: () => load(true), id: idOf };
  useNote(() => added.length > 0 && step.note(unseen), added);
  return async (tasks: SentTask[], save: () => Promise<ServiceResult>): Promise<Outcome | 'stored'> => {
    if (await step.settle()) {
      step.forget();
      showFlashMessage('Your last changes were saved after all. Please check the tasks.');
      return 'stored';
    }
    const saved = step.do(tasks, save, lookFor(tasks, load)).then((answer) => {
      step.forget();
      return answer;
    });
    return outcomeOf(saved);
  };
}

const idOf = ({ TimesheetId }: PeriodRow) => TimesheetId;

/** Tells whether the tasks are stored. What is only changed may well be sent again. */
function lookFor(tasks: SentTask[], load: () => Promise<PeriodRow[]>): Look<SentTask[]> {
  const isHandedIn = tasks.some(({ TSStatus }) => TSStatus === 'Submitted');
  const leaving = tasks.filter(({ TimesheetId, IsActive }) => TimesheetId && (isHandedIn || IsActive === 'N'));
  const added = tasks.filter(({ TimesheetId, IsActive }) => !TimesheetId && IsActive !== 'N');
  const haveLeft = (rows: PeriodRow[]) =>
    !leaving.some((task) => rows.some((row) => sameId(row.TimesheetId, task.TimesheetId)));
  if (!added.length) return async () => leaving.length > 0 && haveLeft(await load());

  return {
    rows: load,
    id: idOf,
    // With a period that was handed in, its new tasks too are out of sight.
    find: (rows: PeriodRow[], _: SentTask[], all: PeriodRow[]) =>
      haveLeft(all) && ((isHandedIn && leaving.length > 0) || areStored(rows, added)),
  };
}
