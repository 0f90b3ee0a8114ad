import { dayOf } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { failure, isAccepted } from '@/core/sending/result';
import type { Id } from '@/core/types';

import { valueCells } from '../cells';
import { rescheduleInterviews } from '../services';
import type { InterviewItem } from '../types';

/** The day of an interview as a number; one without a date is today. `today` is "2026-03-11". */
const dayIn = ({ OpEndate }: Pick<InterviewItem, 'OpEndate'>, today: string) =>
  dayOf(OpEndate, 'device') || dayOf(today, 'device');

/** Whether its day has come, so that something can be written about it. */
export const hasCome = (row: InterviewItem, today: string) => dayIn(row, today) <= dayOf(today, 'device');

/** Only who holds an interview can ask for another date, as long as the day is not over. */
export const canReschedule = (row: InterviewItem, me: Id, today: string) =>
  row.Status === 'Scheduled' && sameId(row.PanelID, me) && dayIn(row, today) >= dayOf(today, 'device');

interface Reschedule {
  interviewid: Id;
  reasonId: Id;
  rescheduleComment: string;
  updatedBy: Id;
  workflowId: Id;
}

/** Asks for another date; rejects when the firm does not take the request. */
export async function askForOtherDate(request: Reschedule) {
  const answer = await rescheduleInterviews(valueCells({ ...request, requestType: 'RRSINTERVIEWRESCHEDULE' as const }));
  if (isAccepted(answer) && Number(answer.payload?.recordset?.[0]?.Errcode ?? 1) !== 0) throw failure(0);
  return answer;
}
