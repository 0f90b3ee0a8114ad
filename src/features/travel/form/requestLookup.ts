import { meaningOf } from '@/core/meaningOf';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { recordsIn } from '@/core/useList';

import { GetMyRequests, GetTravelDetails } from '../services';
import type { TravelRequestDetails, TravelRequestSummary, TravelRequestView, TravelSchedule } from '../types';
import { plainDay } from './travelRequest';

const textOf = (text: string | null) => String(text ?? '').trim();
const legsOf = (schedules: TravelSchedule[] | null | undefined) =>
  meaningOf(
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

/** Finds a new request of the user's own that was stored although nobody heard of it. */
export const requestLookup: Lookup<TravelRequestSummary, TravelRequestDetails, { payload: number }> = {
  rows: async () => recordsIn((await GetMyRequests()).payload),
  id: ({ TravelRequestId }) => TravelRequestId,
  find: async (added, sent) => {
    for (const { TravelRequestId, EmployerId } of added) {
      const { payload } = await GetTravelDetails(TravelRequestId, EmployerId);
      const [stored] = recordsIn([payload].flat());
      if (stored && isSameRequest(stored, sent)) return { payload: stored.TravelRequestId };
    }
    return undefined;
  },
};
