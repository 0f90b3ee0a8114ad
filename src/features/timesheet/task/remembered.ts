import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { useRecord } from '@/core/useRecord';

import type { RememberedTaskSelections, TimesheetLookup } from '../types';
import { needsOf, type TaskForm } from './taskForm';

const { RememberDaily } = AppConstants.STORAGE_KEYS;

const choice = (row: RememberedTaskSelections['sdlc']) => (row?.LookupId ? (row as TimesheetLookup) : undefined);

/** What was chosen for the last task, if the user wanted that to be remembered. */
export function useRemembered() {
  const { record, reloadAfterChange } = useRecord<RememberedTaskSelections | undefined>(() =>
    readDevice(RememberDaily),
  );
  const chosen: Partial<TaskForm> = record
    ? {
        project: record.projectItem,
        sdlc: choice(record.sdlc),
        workItem: choice(record.workItem),
        workProduct: choice(record.workProduct),
        location: choice(record.location),
      }
    : {};
  return { chosen, isTimer: record?.isManually === false, isRemember: !!record?.isRemember, reload: reloadAfterChange };
}

/** For either form; only that of a day knows whether it was timed. */
export function remember({ project, sdlc, workItem, workProduct, location }: TaskForm, isManually?: boolean) {
  const needs = needsOf(project);
  const selections: RememberedTaskSelections = {
    projectItem: project,
    sdlc: (needs.sdlc && sdlc) || {},
    location,
    workItem,
    workProduct: (needs.workProduct && workProduct) || {},
    isManually,
    isRemember: true,
  };
  return writeDevice(RememberDaily, selections);
}
