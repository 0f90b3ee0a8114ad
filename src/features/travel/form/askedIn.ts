import { toHundredths } from '@/core/money';
import { recordsIn } from '@/core/useList';

import type { TravelRequestView } from '../types';
import { stayToChange } from './accommodation';
import { scheduleToChange } from './schedule';
import { travellerToChange } from './traveller';

/** What its owner asks for: who goes where, when and how, and with which money. */
export const askedIn = (view: TravelRequestView) => [
  [view.TravelTypeId, view.TravelCountryId, view.TravelPurposeId, view.TravelDescription],
  [view.WorkTypeId, view.BillTo, view.CostCenter, view.ClientName, view.ClientContactName, view.ClientContactNumber],
  recordsIn(view.ListTravellers).map((one) => ({
    ...travellerToChange(one),
    ListDocumentInfo: recordsIn(one.ListDocumentInfo).map(({ DocumentId }) => ({ DocumentId })), // addresses may change
  })),
  recordsIn(view.ListTravelSchedule).map(scheduleToChange),
  view.IsAccommodationRequired && recordsIn(view.ListTravelAccmd).map(stayToChange),
  view.IsAdvRequired &&
    recordsIn(view.ListTravelAdvance).map((one) => [one.CurrencyCodeId, toHundredths(one.AdvanceAmtRequired)]),
];
