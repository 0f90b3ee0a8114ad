/*
 * Stands between a review screen and its data: it loads the resignation and the reader's level,
 * shows the loading or failure state of whichever is not ready, and then calls its child function
 * with both. The screens can therefore count on a resignation being there.
 */
import type { ReactNode } from 'react';

import { EmptyList } from '@/component/list/EmptyList';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { useRecord } from '@/core/useRecord';

import { isHR, type stepFor } from './resignation';
import { CheckL2Manager } from './services';
import type { ResignationDetail } from './types';
import { useLeaver, type LoadedLeaver } from './useLeaver';

export interface ReviewProps {
  leaver: LoadedLeaver;
  resignation: ResignationDetail;
  /**
   * Taken from `stepFor`, so the reviewer built here always fits what that function expects.
   */
  reviewer: Parameters<typeof stepFor>[1];
}

interface ReviewedProps {
  employeeId: number | string;
  children: (review: ReviewProps) => ReactNode;
}

/** Shows somebody's resignation once it is there, and known what the reader may do with it. */
export function Reviewed({ employeeId, children }: ReviewedProps) {
  const user = useStore((state) => state.userInfo);
  const leaver = useLeaver(employeeId);
  const { record: level, ...checking } = useRecord(() => CheckL2Manager(employeeId), { isQuiet: true });
  const { resignation, loading } = leaver;
  // The resignation is looked at first, so its failure is the one shown if both requests fail.
  if (!resignation) return <EmptyList list={loading} />;
  if (checking.isLoading || checking.failure) return <EmptyList list={checking} />;
  // `isLeaver` is also true for an id of 0 or one that is no number, since `Number` then gives 0
  // or NaN. A screen opened without an id is thus treated as the user's own.
  const reviewer = {
    decides: level?.L2Manager === 'Y',
    isHR: isHR(user?.RoleName),
    isLeaver: !Number(employeeId) || sameId(employeeId, user?.EmployeeID),
  };
  return children({ leaver, resignation, reviewer });
}
