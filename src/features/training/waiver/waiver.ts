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

/**
 * The missed sessions for which a reason is wanted: not those that the firm has one for, unless it waits although it has
 * all of them.
 */
export function askedIn(waiver: SessionWaiverDetails) {
  const sessions = missedSessions(waiver);
  const unexplained = sessions.filter(({ session }) => !session.WaiverCategoryCD);
  return unexplained.length ? unexplained : sessions;
}

export function faultOf({ reason, text }: Reason = {}) {
  if (!reason) return 'Please select waiver reason';
  return isOther(reason) && !text?.trim() ? 'Please specify other reason' : undefined;
}

/** What was told, once it cannot be changed any more. */
export const reasonText = ({ WaiverCategoryCD, Comments }: SessionAttendance, reasons: LookupItem[]) =>
  isOther(WaiverCategoryCD)
    ? (Comments ?? '')
    : (reasons.find(({ LookupId }) => sameId(LookupId, WaiverCategoryCD))?.LookupText ?? '');
