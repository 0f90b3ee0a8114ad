import { formatDate } from '@/core/dates';
import type { Checks } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import type { EmployeeSearchRecord } from '@/features/travel/types';

import { markupOf } from '../assignments/assignment';
import type { TrainingDocument } from '../assignments/types';
import type { DiscussionRecord, DiscussionToSave } from './types';

export type Participant = Pick<EmployeeSearchRecord, 'EmployeeId' | 'FullName'>;

export interface DiscussionForm {
  title: string;
  /** HTML. */
  description: string;
  documents: TrainingDocument[];
  participants: Participant[];
  /** "YYYY-MM-DD", as the last day. */
  start: string;
  end: string;
}

const dayIn = (date: string | undefined) => formatDate(date, 'YYYY-MM-DD', 'device');

/** What stands in the form for a stored discussion, or for a new one. */
export function toForm(discussion: Partial<DiscussionRecord>, employees: readonly Participant[]): DiscussionForm {
  const ids = String(discussion.EmployeeIds ?? '').split(',');
  return {
    title: String(discussion.DiscussionTitle ?? ''),
    description: markupOf(String(discussion.Description ?? '')),
    documents: recordsIn(discussion.TTrainingDiscussionDocuments),
    participants: employees.filter(({ EmployeeId }) => EmployeeId > 0 && ids.includes(String(EmployeeId))),
    start: dayIn(discussion.StartDate),
    end: dayIn(discussion.EndDate),
  };
}

const inOrder = (ids: string) => ids.split(',').sort().join();

/** Some firms cut the blanks of a title, and tell the people in an order of their own. */
export const isSameDiscussion = (stored: DiscussionRecord, sent: DiscussionToSave) =>
  String(stored.DiscussionTitle ?? '').trim() === sent.DiscussionTitle.trim() &&
  inOrder(String(stored.EmployeeIds ?? '')) === inOrder(sent.EmployeeIds) &&
  dayIn(stored.StartDate) === sent.StartDate &&
  dayIn(stored.EndDate) === sent.EndDate;

export const discussionChecks = (form: DiscussionForm): Checks<DiscussionForm> => [
  ['title', !form.title, 'Please enter topic title'],
  ['description', !form.description, 'Please enter description'],
  ['participants', !form.participants.length, 'Please select employees'],
  ['start', !form.start, 'Please select start date'],
  ['end', !form.end, 'Please select end date'],
  ['end', form.end < form.start, 'End Date should be greater than or equal to Start date'],
];
