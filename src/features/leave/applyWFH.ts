import type { PickedFile } from '@/controls/attachments';

import { dictated, dictatedDays, given, rangeFault, type DayRange } from './formRules';
import type { Duration } from './types';

/** The form as it is filled in. */
export interface WFHForm {
  days: DayRange;
  duration: Required<Duration> | null;
  reason: string;
  document?: PickedFile;
}

/** What keeps the request from being sent. */
export function wfhFault({ days, duration, reason }: WFHForm) {
  const fault = rangeFault(days);
  if (fault) return fault;
  if (!duration) return 'Please select attendance duration!';
  if (!reason.trim()) return 'Please enter reason!';
}

/** What a spoken command fills in. */
export const dictatedWFH = (command: string): Partial<WFHForm> =>
  given({
    days: dictatedDays(command, 'apply work from home', 'apply wfh', 'apply w f h'),
    // The beginning is sometimes heard twice, the second time as "entire".
    reason: dictated(command, 'enter reason', 'enter work from home reason')?.replace('entire reason', '').trim(),
  });
