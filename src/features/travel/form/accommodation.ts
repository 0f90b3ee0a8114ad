import type { LookupItem } from '@/core/types';
import { firstFault, type Checks } from '@/core/useForm';

import type { TravelAccommodation, TravelSchedule } from '../types';
import { itemOf } from './schedule';
import { newKey } from './travelRequest';

/** A stay as it is typed: 0 stands for what is not chosen yet, an empty text for a missing day. */
export const emptyStay = {
  StayPlace: '',
  StayFrom: '',
  StayTo: '',
  CityCategoryId: 0,
  StayTypeId: 0,
  StayPrefDesc: '',
  BookingPrefId: 1,
};
export type StayForm = typeof emptyStay;

export const stayToChange = (row: TravelAccommodation): StayForm => ({
  StayPlace: row.StayPlace,
  StayFrom: row.StayFrom,
  StayTo: row.StayTo,
  CityCategoryId: row.CityCategoryId,
  StayTypeId: row.StayTypeId,
  StayPrefDesc: row.StayPrefDesc ?? '',
  BookingPrefId: Number(row.BookingPrefId),
});

/** The days between which one can stay somewhere: from the first arrival, or the first way back, to the last. */
export function travelRange(schedules: TravelSchedule[]) {
  const arrivals = schedules.map(({ DepartOn, ArriveOn }) => (ArriveOn && ArriveOn > DepartOn ? ArriveOn : DepartOn));
  const returns = schedules.flatMap(({ ReturnDepartOn }) => ReturnDepartOn || []);
  const days = [...arrivals, ...returns].sort();
  return days.length ? { start: days[0], end: days[days.length - 1] } : undefined;
}

export interface StayChoices {
  categories: LookupItem[];
  types: LookupItem[];
}

export const stayChecks =
  ({ categories, types }: StayChoices, schedules: TravelSchedule[]) =>
  (form: StayForm): Checks<StayForm> => {
    const { StayFrom: from, StayTo: to } = form;
    const range = travelRange(schedules);
    // Who travels for a single day, as without a return, may stay longer.
    const lastDay = range && range.end > range.start ? range.end : undefined;
    return [
      ['StayPlace', !form.StayPlace.trim(), 'Please enter city'],
      ['StayFrom', !from, 'Please select from date'],
      [
        'StayFrom',
        range && (from < range.start || from > range.end),
        'From date should be in between travel date range',
      ],
      ['StayTo', !to, 'Please select to date'],
      [
        'StayTo',
        (range && to < range.start) || (lastDay && to > lastDay),
        'To date should be in between travel date range',
      ],
      ['StayTo', from > to, 'To date should be greater than From date'],
      ['CityCategoryId', !itemOf(categories, form.CityCategoryId), 'Please select city category'],
      ['StayTypeId', !itemOf(types, form.StayTypeId), 'Please select accommodation type'],
    ];
  };

/** What has become wrong with a stay since it was entered, as by other days of the journey. */
export function stayFault(stay: TravelAccommodation, schedules: TravelSchedule[]) {
  const chosen = (LookupId: number) => (LookupId ? [{ LookupId } as LookupItem] : []);
  const choices = { categories: chosen(stay.CityCategoryId), types: chosen(stay.StayTypeId) };
  return firstFault(stayChecks(choices, schedules)(stayToChange(stay)))?.[2];
}

export const stayFrom = (
  form: StayForm,
  { categories, types }: StayChoices,
  before?: TravelAccommodation,
): TravelAccommodation => ({
  ...before,
  ...form,
  AccommodationId: before?.AccommodationId ?? newKey(),
  CityCategory: itemOf(categories, form.CityCategoryId)?.LookupText ?? '',
  StayType: itemOf(types, form.StayTypeId)?.LookupText ?? '',
});
