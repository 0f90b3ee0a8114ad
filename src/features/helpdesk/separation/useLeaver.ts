import { getBuLabel } from '@/core/access';
import { whileBusy } from '@/core/messages';
import { useStore } from '@/core/store';
import { type Changed, type Loading, useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';
import { GetProfile } from '@/features/workplace/services';

import { sentDay, type Leaver } from './resignation';
import { GetNoticePeriodDetails, GetResignationDetails, GetResignationReason, GetSeparationType } from './services';
import type { ResignationDetail } from './types';

export interface LoadedLeaver extends Leaver {
  employeeId: number | string;
  /** How it stands with the resignation itself. */
  loading: Loading & Changed<ResignationDetail | undefined>;
  /** How it stands with who the employee is. */
  profiling: Loading;
  /** How it stands with the reasons to choose from. */
  reasoning: Loading;
}

/** Somebody's resignation and all that is shown with it; 0 stands for the user's own. */
export function useLeaver(employeeId: number | string): LoadedLeaver {
  const unit = useStore(getBuLabel);
  const ownEmployer = useStore((state) => state.userInfo?.Employerid ?? 0);
  const quiet = { isQuiet: true };
  const { record: profile, ...profiling } = useRecord(() => whileBusy(() => GetProfile(employeeId)), quiet);
  // HR sees to the people of all employers, each with reasons of its own.
  const employerId = profile?.EmployerID || ownEmployer;
  const ofEmployer = { of: employerId, isQuiet: true };
  const { record: resignation, ...loading } = useRecord(
    ({ isQuiet, isAfterChange }) => {
      const load = () => GetResignationDetails(employeeId);
      return isQuiet || isAfterChange ? load() : whileBusy(load);
    },
    { onFocus: true, isQuiet: true },
  );
  const { rows: reasons, ...reasoning } = useList(
    profiling.isLoading ? null : () => GetResignationReason(employerId),
    ofEmployer,
  );
  const { rows: types } = useList(profiling.isLoading ? null : () => GetSeparationType(employerId), ofEmployer);
  const letter = sentDay(resignation?.ResignationDate);
  const { record: notice } = useRecord(letter ? () => GetNoticePeriodDetails(employeeId, letter) : null, {
    of: letter,
    isQuiet: true,
  });
  return { employeeId, unit, profile, resignation, notice, types, reasons, loading, profiling, reasoning };
}
