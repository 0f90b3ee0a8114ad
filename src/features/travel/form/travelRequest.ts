import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { withoutGaps } from '@/core/text/digits';
import { getRandomId } from '@/core/text/format';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type {
  EmployeeSearchRecord,
  TravelAccommodation,
  Traveller,
  TravelRequestDetails,
  TravelRequestView,
  TravelSchedule,
} from '../types';

/** Tells entries apart that the firm has not stored yet. */
export const newKey = () => getRandomId(16);

export const billTo = ['Client', 'Organization', 'N/A'];
export const isOverseas = ({ TravelTypeId }: Pick<TravelRequestDetails, 'TravelTypeId'>) =>
  String(TravelTypeId) === '152';
export const noVisa = 999;

/** The owner's entry among the travellers. */
export const selfEntry = (row: EmployeeSearchRecord): Traveller => ({
  ...row,
  TravellerId: 0,
  RelationId: 1,
  Relation: 'Self',
  FullName: String(row.FullName ?? '').trim(),
  VisaTypeId: row.VisaTypeId || '',
  ListDocumentInfo: [],
});

/** What a request says of the one whom it is for. */
export const ownerFields = (row: EmployeeSearchRecord) => ({
  SubmittedFor: row.EmployeeId,
  EmployeeID: row.EmployeeId,
  EmployeeName: row.FullName,
  employmentNumber: row.EmploymentNumber,
  Designation: row.Designation,
  Grade: row.GradeName,
  EmployerId: row.EmployerId,
});

export const newRequest = (owner: EmployeeSearchRecord): TravelRequestDetails => ({
  TravelRequestId: null,
  CustomTravelRequestId: '',
  OnBehalf: 'S',
  StatusId: null,
  TravelTypeId: '151',
  TravelCountryId: '',
  TravelCountryName: '',
  ...ownerFields(owner),
  TravelPurposeId: '',
  BillTo: 'Organization',
  WorkTypeId: '161',
  ClientName: '',
  CostCenter: '',
  ClientContactName: '',
  ClientContactNumber: '',
  ListTravellers: [selfEntry(owner)],
  IsAdvanceRequired: false,
  ListTravelAdvance: [],
  Description: '',
  IsSubmitted: false,
  SubmittedBy: '',
  CreatedBy: '',
  EditedBy: '',
  TravelPurpose: '',
  IsAccomodationRequired: 'true',
  ListTravelSchedule: [],
  ListTravelAccommodation: [],
  IsApproved: false,
  ApprovedLevel: '0',
  IsRequestCompleted: false,
  IsCancelled: false,
});

/** The day that people see of a date from the firm. A missing one stays as it came, null or empty. */
export const plainDay = <Day extends string | null>(day: Day) =>
  day ? (formatDate(day, 'YYYY-MM-DD', 'device') as Day) : day;

/** A stored request, to be changed by the user with this id. */
export const requestOf = (view: TravelRequestView, userId: Id): TravelRequestDetails => ({
  TravelRequestId: view.TravelRequestId,
  CustomTravelRequestId: view.CustomTravelReqId,
  OnBehalf: sameId(view.SubmittedFor, userId) ? 'S' : 'T',
  Grade: view.GradeName,
  StatusId: null,
  TravelTypeId: String(view.TravelTypeId),
  TravelCountryId: Number(view.TravelCountryId) || '',
  TravelCountryName: view.CountryName ?? '',
  EmployeeName: view.EmployeeName,
  EmployeeID: view.EmployeeID,
  employmentNumber: view.EmploymentNumber,
  Designation: view.EmpDesignation,
  TravelPurposeId: String(view.TravelPurposeId || ''),
  BillTo: view.BillTo === 'Organisation' ? 'Organization' : view.BillTo,
  EmployerId: view.EmployerId,
  WorkTypeId: String(view.WorkTypeId),
  ClientName: view.ClientName ?? '',
  CostCenter: String(view.CostCenter ?? '').trim(), // a project's id may come as a number
  ClientContactName: view.ClientContactName ?? '',
  ClientContactNumber: view.ClientContactNumber ?? '',
  ListTravellers: recordsIn(view.ListTravellers).map((one) => ({
    ...one,
    TravellerId: newKey(),
    BirthDate: plainDay(one.BirthDate),
    PassportExpiryDate: plainDay(one.PassportExpiryDate),
    VisaExpiryDate: plainDay(one.VisaExpiryDate),
  })),
  IsAdvanceRequired: !!view.IsAdvRequired,
  ListTravelAdvance: recordsIn(view.ListTravelAdvance),
  Description: view.TravelDescription ?? '',
  IsSubmitted: !!view.IsSubmitted,
  SubmittedBy: view.SubmittedBy,
  SubmittedFor: view.SubmittedFor,
  CreatedBy: '',
  EditedBy: '',
  TravelPurpose: view.TravelPurpose ?? '',
  IsAccomodationRequired: !!view.IsAccommodationRequired,
  ListTravelSchedule: recordsIn(view.ListTravelSchedule).map((one): TravelSchedule => ({
    ...one,
    ScheduleId: newKey(),
    DepartOn: plainDay(one.DepartOn),
    ArriveOn: plainDay(one.ArriveOn),
    ReturnDepartOn: plainDay(one.ReturnDepartOn),
    ReturnArriveOn: plainDay(one.ReturnArriveOn),
  })),
  ListTravelAccommodation: recordsIn(view.ListTravelAccmd).map((one): TravelAccommodation => ({
    ...one,
    AccommodationId: newKey(),
    StayFrom: plainDay(one.StayFrom),
    StayTo: plainDay(one.StayTo),
  })),
  IsApproved: !!view.IsApproved,
  ApprovedLevel: view.ApprovalLevel,
  IsRequestCompleted: !!view.IsRequestCompleted,
  IsCancelled: !!view.IsCancelled,
});

/** What stands in the field for a contact number after typing; nothing when that would be too long. */
export function typedNumber(text: string, before: string) {
  const number = withoutGaps(text);
  // A longer one, or one with signs in it, may come from the firm: it can be shortened.
  if (number.length < before.length && [...number].every((sign) => before.includes(sign))) return number;
  if (number.length > 10) return undefined;
  return AppConstants.regexNumber.test(number) ? number : before;
}

export const needsStay = ({ IsAccomodationRequired }: TravelRequestDetails) =>
  String(IsAccomodationRequired) === 'true';

/** The request as it is stored: what was switched off stays in the form, but is not sent. */
export function requestToSend(form: TravelRequestDetails, userId: Id, IsSubmitted: boolean): TravelRequestDetails {
  const me = Number(userId);
  return {
    ...form,
    OnBehalf: sameId(form.SubmittedFor, me) ? 'S' : 'T',
    BillTo: form.BillTo === 'Organization' ? 'Organisation' : form.BillTo,
    // A project is told by its number, a cost centre by its name.
    CostCenter: Number(form.CostCenter) || form.CostCenter,
    ListTravelAdvance: form.IsAdvanceRequired ? form.ListTravelAdvance : [],
    ListTravelAccommodation: needsStay(form) ? form.ListTravelAccommodation : [],
    IsSubmitted,
    SubmittedBy: me,
    CreatedBy: me,
    EditedBy: me,
  };
}

/** The list with the entry in the place of the one with its key, or at the end. */
export function withEntry<Entry>(list: Entry[], entry: Entry, key: keyof Entry) {
  const isSame = (one: Entry) => one[key] === entry[key];
  return list.some(isSame) ? list.map((one) => (isSame(one) ? { ...one, ...entry } : one)) : [...list, entry];
}
