import { sameId } from '@/core/sameId';
import { recordsIn } from '@/core/useList';

import { GetMyRequests, GetTravelDetails } from '../services';
import type { TravelRequestDetails, TravelRequestView, TravelSchedule } from '../types';
import { plainDay } from './travelRequest';

const textOf = (text: string | null) => String(text ?? '').trim();
const legsOf = (schedules: TravelSchedule[] | null | undefined) =>
  JSON.stringify(
    recordsIn(schedules).map((leg) => [textOf(leg.LeavingFrom), textOf(leg.LeavingTo), plainDay(leg.DepartOn)]),
  );

/** Whether a stored request is one that was sent. */
export const isSameRequest = (stored: TravelRequestView, sent: TravelRequestDetails) =>
  !stored.IsCancelled &&
  !stored.IsRejected &&
  sameId(stored.SubmittedFor, sent.SubmittedFor) &&
  sameId(stored.TravelPurposeId, sent.TravelPurposeId) &&
  textOf(stored.TravelDescription) === textOf(sent.Description) &&
  legsOf(stored.ListTravelSchedule) === legsOf(sent.ListTravelSchedule);

/** Looks whether a new request of the user's own was stored although nobody heard of it. */
export async function findRequest(sent: TravelRequestDetails) {
  const { payload } = await GetMyRequests();
  const [newest] = recordsIn(payload).sort((a, b) => Number(b.TravelRequestId) - Number(a.TravelRequestId));
  if (!newest) return undefined;
  const details = await GetTravelDetails(newest.TravelRequestId, newest.EmployerId);
  const stored = recordsIn([details.payload].flat())[0];
  return stored && isSameRequest(stored, sent) ? { payload: stored.TravelRequestId } : undefined;
}
