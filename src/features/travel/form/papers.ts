import { readDate } from '@/core/dates';

import type { Traveller, TravelRequestDetails } from '../types';
import { isOverseas, noVisa, plainDay } from './travelRequest';

const hasVisa = ({ VisaTypeId }: Pick<Traveller, 'VisaTypeId'>) => Number(VisaTypeId || 0) < noVisa;

/** Whether a day has come; what ends on it is no longer good for a request. */
const isOver = (day: string | null, today: string) => !!day && plainDay(day) <= today;

/** How many months are left, with their fraction; 0 when it is over, or when there is no day. */
function monthsTo(day: string | null, today: string) {
  if (!day || isOver(day, today)) return 0;
  return readDate(plainDay(day), 'written').diff(readDate(today, 'written').endOf('day'), 'month', true);
}

/** What the user should know of the travellers' papers before a journey abroad. */
export function warningsOf(request: TravelRequestDetails, today: string, isVisaRequired: boolean) {
  if (!isOverseas(request)) return [];
  const some = (isSo: (traveller: Traveller) => boolean) => request.ListTravellers.some(isSo);
  const endsWithin = (day: string | null, months: number) => {
    const left = monthsTo(day, today);
    return left > 0 && left < months;
  };
  const isMissing = (one: Traveller) => !one.PassportExpiryDate || (isVisaRequired && !one.VisaExpiryDate);
  return [
    some(isMissing) && `Traveller(s) does not have a valid Passport${isVisaRequired ? ' and/or Visa' : ''}.`,
    some((one) => endsWithin(one.PassportExpiryDate, 6)) && 'Traveller(s) Passport will expire in next 6 months.',
    isVisaRequired &&
      some((one) => hasVisa(one) && endsWithin(one.VisaExpiryDate, 4)) &&
      'Traveller(s) Visa will expire in next 4 months.',
  ].filter((warning) => warning !== false);
}

/** Why nobody can go abroad with these papers any more. */
export function expired(request: TravelRequestDetails, today: string) {
  if (!isOverseas(request)) return '';
  for (const one of request.ListTravellers) {
    if (isOver(one.PassportExpiryDate, today)) return 'Travellers Passport has expired';
    if (hasVisa(one) && isOver(one.VisaExpiryDate, today)) return 'Travellers Visa has expired';
  }
  return '';
}

/** Why the travellers cannot be abroad on that day. Papers are still good on their last one. */
export const paperFault = (day: string | null | undefined, travellers: Traveller[]) => {
  if (!day) return '';
  const endsBefore = (lastDay: string | null) => !!lastDay && plainDay(lastDay) < day;
  for (const one of travellers) {
    if (endsBefore(one.PassportExpiryDate)) return 'Date should be less than Passport Expiry Date';
    if (hasVisa(one) && endsBefore(one.VisaExpiryDate)) return 'Date should be less than Visa Expiry Date';
  }
  return '';
};
