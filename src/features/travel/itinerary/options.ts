import { rightsIn } from '@/core/access';
import { TNEClaims } from '@/core/tne/claims';
import { formatDate, readDate } from '@/core/dates';
import { formatAmountText } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { ClaimEntry, Id } from '@/core/types';

import type { TravelRequestView, TravelSchedule } from '../types';
import type { ItineraryOption } from './types';

/** One way to travel: the way there and, for a round trip, the way back. */
export type Offer = [ItineraryOption, ...ItineraryOption[]];

export const idOf = ([{ TravelItineraryId }]: Offer) => TravelItineraryId;
export const isSelected = ([{ IsSelected }]: Offer) => IsSelected === 'Y';

/** "Fjordlink > Douro Wings -", which breaks between the names unless one is long. */
export const carriersOf = (offer: Offer) =>
  offer
    .slice(0, 2)
    .map(({ CarrierName }) => String(CarrierName ?? ''))
    .map((name) => (name.length > 16 ? name : name.replaceAll(' ', '\u00a0')))
    .join(' > ')
    .concat('\u00a0-');

/** Puts each way back to the way there that it belongs to. One that belongs to none is left out. */
export function offersIn(rows: ItineraryOption[]): Offer[] {
  const isStart = (row: ItineraryOption) => parseInt(String(row.ConnectingOptionId), 10) === 0;
  const starts = rows.filter(isStart);
  if (!starts.length) return rows.map((row) => [row]);
  const backs = rows.filter((row) => !isStart(row));
  return starts.map((start) => [
    start,
    ...backs.filter(({ ConnectingOptionId }) => sameId(ConnectingOptionId, start.TravelItineraryId)),
  ]);
}

const claims = {
  choose: TNEClaims.CNST_SELECT_ITINERARYOPTIONS,
  askForMore: TNEClaims.CNST_REQ_MORE_ITINERARYOPTIONS,
  change: TNEClaims.CNST_ADD_ITINERARYOPTIONS,
  prepare: TNEClaims.CNST_NOTIFY_MANAGER_FOR_OPTIONS,
};
export type Rights = Record<keyof typeof claims, boolean>;

/** What the signed-in user may do, unless others' claims are given. */
export const rightsOf = (granted?: ClaimEntry[]) => rightsIn(claims, granted);

/** Where the options for one schedule of a request stand. */
export interface Itinerary {
  request: TravelRequestView;
  schedule: TravelSchedule;
  offers: Offer[];
}

/** Whether an option is approved. */
export const isApproved = ({ schedule }: Itinerary) => !!schedule.TravelIternary && !schedule.IsApprovalPending;

/** What the user can do with the options as they are now. */
export function controlsOf(itinerary: Itinerary, rights: Rights, userId: Id) {
  const { request, schedule, offers } = itinerary;
  const { IsCancelled, IsTicketBooked, IsRequestCompleted } = request;
  const isSettled = isApproved(itinerary);
  const isChosen = offers.some(isSelected);
  const isApprover = sameId(schedule.ApproverId, userId);
  const canMoveOn = !IsCancelled && !IsRequestCompleted && !IsTicketBooked && offers.length > 0;
  return {
    isSettled,
    isChosen,
    prepare: rights.prepare && !IsCancelled && !IsTicketBooked && !isChosen,
    select: !IsCancelled && !isSettled,
    delete: rights.prepare && !IsCancelled && !isSettled,
    change: rights.change && !IsCancelled && isSettled,
    cancel: rights.change && !IsCancelled && !IsRequestCompleted && isSettled,
    deleteDocuments: rights.prepare,
    comment: rights.askForMore && isApprover && !IsTicketBooked && !isSettled,
    approve: rights.choose && isApprover && canMoveOn && !isSettled,
    askForMore: rights.askForMore && isApprover && canMoveOn && !isSettled,
    notify: rights.prepare && canMoveOn && !isChosen,
  };
}

const shownDay = (day: string | null) => formatDate(day, 'DD-MMM-YYYY', 'device');

type WayOut = Pick<TravelSchedule, 'LeavingFrom' | 'LeavingTo' | 'DepartOn' | 'ArriveOn'>;

/** "Aarhaven - Porto (13-Apr-2026 to 14-Apr-2026)" */
export const scheduleText = ({ LeavingFrom, LeavingTo, DepartOn, ArriveOn }: WayOut) =>
  `${LeavingFrom} - ${LeavingTo} (${[DepartOn, ArriveOn].map(shownDay).filter(Boolean).join(' to ')})`;

export const wayBackOf = (schedule: TravelSchedule): WayOut => ({
  LeavingFrom: schedule.ReturnLeavingFrom,
  LeavingTo: schedule.ReturnLeavingTo,
  DepartOn: schedule.ReturnDepartOn ?? '',
  ArriveOn: schedule.ReturnArriveOn,
});

const place = (text: string | null) => String(text ?? '').trim();
const time = (text: string | null) => formatDate(text, 'HH:mm DD-MMM-YYYY', 'UTC');
const hasStop = ({ ViaDepartureDate }: ItineraryOption) => readDate(ViaDepartureDate, 'UTC').valueOf() > 0;

/** Where one is when, on the way there and back. */
export const timesOf = (offer: Offer) =>
  offer.slice(0, 2).flatMap((way, index) => {
    const line = (name: string, where: string | null, when: string | null) =>
      [`${index ? 'Return ' : ''}${name}`, `${place(where)} - ${time(when)}`] as const;
    return [
      line('Departure', way.DepartureFrom, way.DepartureDate),
      hasStop(way) && line('Via Arrival', way.CarrierVia, way.ViaArrivalDate),
      hasStop(way) && line('Via Departure', way.CarrierVia, way.ViaDepartureDate),
      line('Arrival', way.DepartureTo, way.ArrivalDate),
    ];
  });

/** "05:45" as "05h 45m" */
export const durationText = (duration: string | null) => (duration ? `${duration.split(':').join('h ')}m` : '');

export const fareText = ({ FareCurrencyCodeText }: ItineraryOption, amount: Id) =>
  `${FareCurrencyCodeText} ${formatAmountText(amount)}`;
