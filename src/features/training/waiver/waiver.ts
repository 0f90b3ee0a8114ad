import AppConstants from '@/core/AppConstants';
import { sameId } from '@/core/sameId';
import type { LookupItem } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { SessionAttendance, SessionWaiverDetails } from '../types';

export interface Reason {
  /** One of those that the firm offers. */
  reason?: number;
  text?: string;
}

/** By session. */
export type Reasons = Record<number, Reason>;

export const isOther = (reason: number | string | null | undefined) =>
  sameId(reason, AppConstants.CNST_WAIVER_REASON_OTHER);

/** With their numbers among all sessions, from 1. */
export const missedSessions = ({ SessionInfo }: SessionWaiverDetails) =>
  recordsIn(SessionInfo)
    .map((session, i) => ({ session, number: i + 1 }))
    .filter(({ session }) => !sameId(session.Attendance, AppConstants.CNST_ATTENDACE_PRESENT));

export function faultOf({ reason, text }: Reason = {}) {
  if (!reason) return 'Please select waiver reason';
  return isOther(reason) && !text?.trim() ? 'Please specify other reason' : undefined;
}

/** What was told, once it cannot be changed any more. */
export const reasonText = ({ WaiverCategoryCD, Comments }: SessionAttendance, reasons: LookupItem[]) =>
  isOther(WaiverCategoryCD)
    ? (Comments ?? '')
    : (reasons.find(({ LookupId }) => sameId(LookupId, WaiverCategoryCD))?.LookupText ?? '');
