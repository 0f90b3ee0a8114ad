import { prefixZero } from '@/core/text/format';
import { formatDate } from '@/core/dates';
import { amountToSend, removeFormat, toHundredths } from '@/core/money';
import type { LookupItem } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { TravelRequestView, TravelSchedule } from '../types';
import type { FareSummary, ItineraryOption } from './types';

/** The fields of both ways, there and back. */
export const ways = [
  {
    from: 'DepartureFrom',
    to: 'DepartureTo',
    departure: 'DepartureDate',
    arrival: 'ArrivalDate',
    hours: 'Hours',
    minutes: 'Minutes',
    carrier: 'CarrierName',
    via: 'CarrierVia',
    viaArrival: 'ViaArrivalDate',
    viaDeparture: 'ViaDepartureDate',
  },
  {
    from: 'ReturnDepartureFrom',
    to: 'ReturnDepartureTo',
    departure: 'ReturnDepartureDate',
    arrival: 'ReturnArrivalDate',
    hours: 'ReturnHours',
    minutes: 'ReturnMinutes',
    carrier: 'ReturnCarrierName',
    via: 'ReturnCarrierVia',
    viaArrival: 'ViaReturnArrivalDate',
    viaDeparture: 'ViaReturnDepartureDate',
  },
] as const;
export type Way = (typeof ways)[number];

/** An option as it is typed; times are written as "2026-04-13 07:10". */
export type OptionForm = Record<Way[keyof Way], string> & {
  /** 0 until one is chosen. */
  CurrencyCodeId: number;
  TravelFare: string;
  DateChangeCharges: string;
  CancellationCharges: string;
  Baggage: string;
  TurnAroundTime: string;
  Comments: string;
  /** Empty until the summary is saved. */
  FareSummaryList: FareSummary[];
};

export const isRoundTrip = ({ BookReturnTicket }: TravelSchedule) => BookReturnTicket === 'Y';

/** An option with nothing but the places, which the schedule tells. */
export function emptyOption({ LeavingFrom, LeavingTo }: TravelSchedule): OptionForm {
  const [from, to] = [LeavingFrom, LeavingTo].map((place) => String(place ?? '').trim());
  const nothing = Object.fromEntries(ways.flatMap((way) => Object.values(way)).map((field) => [field, '']));
  return {
    ...(nothing as Record<Way[keyof Way], string>),
    DepartureFrom: from,
    DepartureTo: to,
    ReturnDepartureFrom: to,
    ReturnDepartureTo: from,
    CurrencyCodeId: 0,
    TravelFare: '',
    DateChangeCharges: '',
    CancellationCharges: '',
    Baggage: '',
    TurnAroundTime: '',
    Comments: '',
    FareSummaryList: [],
  };
}

export const digitsIn = (text: string) => text.replace(/\D/g, '');

/** What stands in the field for hours or minutes after typing: as before, if that makes too many. */
export function typedTime(text: string, before: string, limit: number) {
  const digits = digitsIn(text);
  return Number(digits) < limit ? digits : before;
}

const wayChecks = (form: OptionForm, way: Way, name = ''): Checks<OptionForm> => [
  [way.from, !form[way.from], `Please enter ${name}departure from`],
  [way.to, !form[way.to], `Please enter ${name}departure to`],
  [way.departure, !form[way.departure], `Please select ${name}departure date`],
  [way.arrival, !form[way.arrival], `Please select ${name}arrival date`],
  [way.hours, !Number(form[way.hours]) && !Number(form[way.minutes]), `Please enter ${name}journey duration`],
  [way.carrier, !form[way.carrier], `Please enter ${name}carrier name`],
];

export const optionChecks =
  (isReturn: boolean) =>
  (form: OptionForm): Checks<OptionForm> => [
    ...wayChecks(form, ways[0]),
    ...(isReturn ? wayChecks(form, ways[1], 'return ') : []),
    ['CurrencyCodeId', !form.CurrencyCodeId, 'Please select currency'],
    ['TravelFare', !removeFormat(form.TravelFare), 'Please enter total fare'],
    ['DateChangeCharges', !removeFormat(form.DateChangeCharges), 'Please enter date change charges'],
    ['CancellationCharges', !removeFormat(form.CancellationCharges), 'Please enter cancellation charges'],
    ['Baggage', !form.Baggage, 'Please enter baggage'],
    ['TurnAroundTime', !form.TurnAroundTime, 'Please enter ticketing dead line'],
  ];

const duration = (hours: string, minutes: string) => `${prefixZero(hours)}:${prefixZero(minutes)}`;

/** The option as the firm takes it: a round trip is one record. */
export function optionToSend(
  form: OptionForm,
  request: TravelRequestView,
  schedule: TravelSchedule,
  currency: LookupItem | undefined,
  userId: number,
) {
  const isReturn = isRoundTrip(schedule);
  const back = <Missing>(field: Way[keyof Way], missing: Missing) => (isReturn ? form[field] : missing);
  return {
    TravelRequestId: request.TravelRequestId,
    TravelScheduleId: schedule.TravelScheduleId,
    CarrierName: form.CarrierName,
    CarrierNo: '-',
    DepartureFrom: form.DepartureFrom,
    DepartureTo: form.DepartureTo,
    CarrierVia: form.CarrierVia,
    ConnectingOptionId: 0,
    DepartureDate: form.DepartureDate,
    ArrivalDate: form.ArrivalDate,
    CurrencyCodeId: String(form.CurrencyCodeId),
    TravelFare: amountToSend(form.TravelFare),
    DateChangeCharges: amountToSend(form.DateChangeCharges),
    CancellationCharges: amountToSend(form.CancellationCharges),
    Baggage: form.Baggage,
    TurnAroundTime: form.TurnAroundTime,
    Comments: form.Comments,
    IsSelected: 'N',
    CreatedBy: userId,
    EditedBy: userId,
    FareCurrencyCodeText: currency?.LookupText ?? '',
    ReturnCarrierName: back('ReturnCarrierName', ''),
    ReturnCarrierNo: '-',
    ReturnDepartureFrom: back('ReturnDepartureFrom', null),
    ReturnDepartureTo: back('ReturnDepartureTo', null),
    ReturnCarrierVia: back('ReturnCarrierVia', ''),
    ReturnDepartureDate: back('ReturnDepartureDate', null),
    ReturnArrivalDate: back('ReturnArrivalDate', null),
    FareSummaryList: form.FareSummaryList,
    ViaArrivalDate: form.ViaArrivalDate,
    ViaDepartureDate: form.ViaDepartureDate,
    ViaReturnArrivalDate: back('ViaReturnArrivalDate', ''),
    ViaReturnDepartureDate: back('ViaReturnDepartureDate', ''),
    JourneyDuration: duration(form.Hours, form.Minutes),
    ReturnJourneyDuration: isReturn ? duration(form.ReturnHours, form.ReturnMinutes) : '00:00',
  };
}
/** The firm may have taken away the blanks around what was typed. */
export const isSameText = (a: unknown, b: unknown) => String(a ?? '').trim() === String(b ?? '').trim();

const texts = ['CarrierName', 'DepartureFrom', 'DepartureTo', 'Baggage', 'TurnAroundTime'] as const;
const times = ['DepartureDate', 'ArrivalDate'] as const;
const amounts = ['TravelFare', 'DateChangeCharges', 'CancellationCharges'] as const;

/** Whether an option, as it is read, is one that was sent. */
export const isSameOption = (row: ItineraryOption, sent: ReturnType<typeof optionToSend>) =>
  texts.every((field) => isSameText(row[field], sent[field])) &&
  times.every((field) => formatDate(row[field], 'YYYY-MM-DD HH:mm', 'UTC') === sent[field]) &&
  amounts.every((field) => toHundredths(row[field]) === toHundredths(sent[field]));

export type PostedOption = ReturnType<typeof optionToSend> & { TravelItineraryId: number };
