import { Routes, type ScreenTable } from '@/core/routes';

import type {
  Id,
  TravelAccommodation,
  Traveller,
  TravelRequestDetails,
  TravelRequestSummary,
  TravelRequestView,
  TravelSchedule,
} from './types';

export const screens: ScreenTable = {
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
};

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
  }
}
