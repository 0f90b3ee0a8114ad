import { Routes, type ScreenTable } from '@/core/routes';
import type { Id } from '@/core/types';

import type { PostedOption } from './itinerary/itineraryOption';
import type {
  TravelAccommodation,
  Traveller,
  TravelRequestDetails,
  TravelRequestSummary,
  TravelRequestView,
  TravelSchedule,
} from './types';

export const screens = {
  [Routes.Travel]: () => (require('./lists/TravelScreen') as typeof import('./lists/TravelScreen')).TravelScreen,
  [Routes.TravelDetails]: () =>
    (require('./details/TravelDetailsScreen') as typeof import('./details/TravelDetailsScreen')).TravelDetailsScreen,
  [Routes.CreateTravelRequest]: () =>
    (require('./form/CreateTravelRequestScreen') as typeof import('./form/CreateTravelRequestScreen'))
      .CreateTravelRequestScreen,
  [Routes.AddTravelPerson]: () =>
    (require('./form/AddTravelPersonScreen') as typeof import('./form/AddTravelPersonScreen')).AddTravelPersonScreen,
  [Routes.AddTravelSchedule]: () =>
    (require('./form/AddTravelScheduleScreen') as typeof import('./form/AddTravelScheduleScreen'))
      .AddTravelScheduleScreen,
  [Routes.AddAccommodation]: () =>
    (require('./form/AddAccommodationScreen') as typeof import('./form/AddAccommodationScreen')).AddAccommodationScreen,
  [Routes.ItineraryOptions]: () =>
    (require('./itinerary/ItineraryOptionsScreen') as typeof import('./itinerary/ItineraryOptionsScreen'))
      .ItineraryOptionsScreen,
  [Routes.AddItineraryOption]: () =>
    (require('./itinerary/AddItineraryOptionScreen') as typeof import('./itinerary/AddItineraryOptionScreen'))
      .AddItineraryOptionScreen,
  [Routes.ModifyItineraryOption]: () =>
    (require('./itinerary/ModifyItineraryOptionScreen') as typeof import('./itinerary/ModifyItineraryOptionScreen'))
      .ModifyItineraryOptionScreen,
  [Routes.AddTravelTicket]: () =>
    (require('./itinerary/AddTravelTicketScreen') as typeof import('./itinerary/AddTravelTicketScreen'))
      .AddTravelTicketScreen,
} satisfies ScreenTable;

/** The chosen option of a schedule, and whose journey it is for. */
interface OfOption {
  TravelRequestId?: Id;
  TravelScheduleId?: Id;
  TravelItineraryId?: Id;
  SubmittedFor?: Id;
}

declare module '@/core/routes' {
  interface RouteParams {
    /** The list to begin with, by its place among those that the user has, and what of the team's is wanted. */
    TRAVEL: { currentpage?: number; filterType?: string; from?: string } | undefined;
    TRAVEL_DETAILS: { itemDetails: Pick<TravelRequestSummary, 'TravelRequestId' | 'EmployerId'> };
    /** The request to change; a new one without it. `callBack` hears of it once it is saved. */
    CREATE_TRAVEL_REQUEST: { Travel?: TravelRequestView; callBack?: () => void } | undefined;
    // Each is handed the entry to change, if it is not a new one, and hands back what was entered.
    ADD_TRAVEL_PERSON: {
      traveller?: Traveller;
      TravelTypeId: string;
      callBack?: (traveller: Traveller) => void;
      /** Told at once: the document is gone, whether or not the traveller is saved. */
      onDocumentDeleted?: (documentId: Id) => void;
    };
    ADD_TRAVEL_SCHEDULE: {
      schedule?: TravelSchedule;
      travellers: Traveller[];
      travelTypeId: string;
      callBack?: (schedule: TravelSchedule) => void;
    };
    ADD_ACCOMMODATION: {
      accommodation?: TravelAccommodation;
      travelData: Pick<TravelRequestDetails, 'ListTravelSchedule'>;
      callBack?: (accommodation: TravelAccommodation) => void;
    };
    /** As the request was last seen; the screen loads it again. */
    ITINERARY_OPTIONS: { TravelRequest: TravelRequestView; TravelSchedule: TravelSchedule };
    /** `callBack` hears of the option once it is stored. */
    ADD_ITINERARY_OPTION: {
      objTravel: TravelRequestView;
      objSchedule: TravelSchedule;
      callBack?: (option: PostedOption) => void;
    };
    MODIFY_ITINERARY_OPTION: OfOption & { ReportingManagerId?: Id | null };
    ADD_TRAVEL_TICKET: OfOption;
  }
}
