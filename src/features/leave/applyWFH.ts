import { dayChecks, noDays, type DayRange } from '@/controls/dayRange';
import type { PickedFile } from '@/controls/documents/attachments';
import type { Checks } from '@/core/useForm';

import { dictated, dictatedDays, given } from './formRules';
import type { Duration } from './types';

/** The form as it is filled in. */
export interface WFHForm extends DayRange {
  duration: Required<Duration> | null;
  reason: string;
  document?: PickedFile;
}

export const emptyWFHForm: WFHForm = { ...noDays, duration: null, reason: '' };

export const wfhChecks = (form: WFHForm): Checks<WFHForm> => [
  ...dayChecks(form),
  ['duration', !form.duration, 'Please select attendance duration!'],
  ['reason', !form.reason.trim(), 'Please enter reason!'],
];

/** What a spoken command fills in. */
export const dictatedWFH = (command: string): Partial<WFHForm> =>
  given({
    ...dictatedDays(command, 'apply work from home', 'apply wfh', 'apply w f h'),
    // The beginning is sometimes heard twice, the second time as "entire".
    reason: dictated(command, 'enter reason', 'enter work from home reason')?.replace('entire reason', '').trim(),
  });
