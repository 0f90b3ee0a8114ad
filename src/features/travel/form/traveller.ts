import { sameId } from '@/core/sameId';
import type { LookupItem } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { Traveller } from '../types';
import { itemOf } from './schedule';
import { newKey } from './travelRequest';

/** A traveller as typed: 0 stands for what is not chosen yet, an empty text for what is missing. */
export const emptyTraveller = {
  RelationId: 0,
  FullName: '',
  BirthDate: '',
  Gender: '',
  PassportNumber: '',
  PassportExpiryDate: '',
  VisaTypeId: 0,
  VisaExpiryDate: '',
  Nationality: '',
  ListDocumentInfo: [] as Traveller['ListDocumentInfo'],
};
export type TravellerForm = typeof emptyTraveller;

export const travellerToChange = (one: Traveller): TravellerForm => ({
  RelationId: one.RelationId,
  FullName: one.FullName,
  BirthDate: one.BirthDate ?? '',
  Gender: one.Gender ?? '',
  PassportNumber: one.PassportNumber ?? '',
  PassportExpiryDate: one.PassportExpiryDate ?? '',
  VisaTypeId: one.VisaTypeId || 0,
  VisaExpiryDate: one.VisaExpiryDate ?? '',
  Nationality: one.Nationality ?? '',
  ListDocumentInfo: one.ListDocumentInfo ?? [],
});

export interface TravellerChoices {
  relations: LookupItem[];
  visaTypes: LookupItem[];
}

/** The visa types with the traveller's own, which stays theirs while the list is missing, or lacks it. */
export function visaTypesFor(types: LookupItem[], traveller: Traveller | undefined): LookupItem[] {
  const { VisaTypeId: id, VisaType } = traveller ?? {};
  if (!id || types.some(({ LookupId }) => sameId(LookupId, id))) return types;
  return [...types, { LookupId: id, LookupText: VisaType ?? '' }];
}

interface Needed {
  isAbroad: boolean;
  isVisaRequired: boolean;
  /** "2026-03-11". */
  today: string;
}

export const genders = ['Male', 'Female'];

export const travellerChecks =
  ({ relations, visaTypes }: TravellerChoices, { isAbroad, isVisaRequired, today }: Needed) =>
  (form: TravellerForm): Checks<TravellerForm> => {
    const needsVisa = isAbroad && isVisaRequired;
    const isOver = (day: string) => day.slice(0, 10) <= today;
    return [
      ['RelationId', !itemOf(relations, form.RelationId), 'Please select relation'],
      ['FullName', !form.FullName.trim(), 'Please enter full name'],
      ['BirthDate', !form.BirthDate, 'Please select birth date'],
      ['Gender', !genders.includes(form.Gender), 'Please select gender'],
      ['PassportNumber', isAbroad && !form.PassportNumber.trim(), 'Please enter passport number'],
      ['PassportExpiryDate', isAbroad && !form.PassportExpiryDate, 'Please select passport expiry date'],
      ['PassportExpiryDate', isAbroad && isOver(form.PassportExpiryDate), 'Travellers Passport has expired'],
      ['VisaTypeId', needsVisa && !itemOf(visaTypes, form.VisaTypeId), 'Please select visa type'],
      ['VisaExpiryDate', needsVisa && !form.VisaExpiryDate, 'Please select visa expiry date'],
      ['VisaExpiryDate', needsVisa && isOver(form.VisaExpiryDate), 'Travellers Visa has expired'],
      ['Nationality', isAbroad && !form.Nationality.trim(), 'Please enter nationality'],
    ];
  };

export function travellerFrom(form: TravellerForm, { relations, visaTypes }: TravellerChoices, before?: Traveller) {
  const visa = itemOf(visaTypes, form.VisaTypeId);
  return {
    ...before,
    ...form,
    TravellerId: before?.TravellerId ?? newKey(),
    Relation: itemOf(relations, form.RelationId)?.LookupText ?? '',
    PassportNumber: form.PassportNumber || null,
    PassportExpiryDate: form.PassportExpiryDate || null,
    VisaTypeId: visa?.LookupId ?? '',
    VisaType: visa?.LookupText ?? null,
    VisaExpiryDate: form.VisaExpiryDate || null,
    Nationality: form.Nationality || null,
  } satisfies Traveller;
}
