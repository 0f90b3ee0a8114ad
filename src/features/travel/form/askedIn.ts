import { toHundredths } from '@/core/money';
import { recordsIn } from '@/core/useList';

import type { TravelRequestView } from '../types';
import { stayToChange } from './accommodation';
import { scheduleToChange } from './schedule';
import { requestOf } from './travelRequest';
import { travellerToChange } from './traveller';

/** What its owner asks for: who goes where, when and how, and with which money. */
export function askedIn(view: TravelRequestView) {
  const asked = requestOf(view, '');
  return [
    [asked.TravelTypeId, asked.TravelCountryId, asked.TravelPurposeId, asked.Description],
    [asked.WorkTypeId, asked.BillTo, asked.CostCenter],
    [asked.ClientName, asked.ClientContactName, asked.ClientContactNumber],
    asked.ListTravellers.map((one) => ({
      ...travellerToChange(one),
      ListDocumentInfo: recordsIn(one.ListDocumentInfo).map(({ DocumentId }) => ({ DocumentId })), // addresses may change
    })),
    asked.ListTravelSchedule.map(scheduleToChange),
    asked.IsAccomodationRequired && asked.ListTravelAccommodation.map(stayToChange),
    asked.IsAdvanceRequired &&
      asked.ListTravelAdvance.map((one) => [
        one.TravelAdvanceID, // one that was deleted and entered anew is another one
        one.CurrencyCodeId,
        toHundredths(one.AdvanceAmtRequired),
      ]),
  ];
}
