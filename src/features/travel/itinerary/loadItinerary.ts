import type { ParamsOf } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { inFull } from '@/core/sending/result';
import { recordsIn } from '@/core/useList';

import { GetTravelDetails } from '../services';
import type { TravelSchedule } from '../types';
import { offersIn, type Itinerary } from './options';
import { GetItineraryDetails } from './services';

/** Request, schedule and options as they are now: one without the others would show what is settled as open. */
export async function loadItinerary(given: ParamsOf<'ITINERARY_OPTIONS'>): Promise<Itinerary> {
  const { TravelRequest, TravelSchedule } = given;
  const id = TravelSchedule.TravelScheduleId!;
  const [details, options] = await Promise.all([
    accepted(inFull(GetTravelDetails(TravelRequest.TravelRequestId, TravelRequest.EmployerId))),
    accepted(GetItineraryDetails(TravelRequest.TravelRequestId, id)),
  ]);
  const request = recordsIn([details.payload].flat())[0] ?? TravelRequest;
  const isIt = ({ TravelScheduleId }: TravelSchedule) => sameId(TravelScheduleId, id);
  const schedule = recordsIn(request.ListTravelSchedule).find(isIt) ?? TravelSchedule;
  return { request, schedule, offers: offersIn(recordsIn(options.payload)) };
}
