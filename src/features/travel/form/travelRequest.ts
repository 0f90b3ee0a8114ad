import { formatDate, readDate } from '@/core/dates';
import { getRandomId } from '@/core/format';
import { sameId } from '@/core/sameId';
import type { UserInfo } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type {
  EmployeeSearchRecord,
  Id,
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

/** A missing day stays as it came, null or empty. */
const plainDay = <Day extends string | null>(day: Day) =>
  day ? (formatDate(day, 'YYYY-MM-DD', 'written') as Day) : day;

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
  CostCenter: view.CostCenter?.trim() ?? '',
  ClientContactName: view.ClientContactName ?? '',
  ClientContactNumber: view.ClientContactNumber ?? '',
  ListTravellers: (view.ListTravellers ?? []).map((one) => ({
    ...one,
    TravellerId: newKey(),
    BirthDate: plainDay(one.BirthDate),
    PassportExpiryDate: plainDay(one.PassportExpiryDate),
    VisaExpiryDate: plainDay(one.VisaExpiryDate),
  })),
  IsAdvanceRequired: !!view.IsAdvRequired,
  ListTravelAdvance: view.ListTravelAdvance ?? [],
  Description: view.TravelDescription ?? '',
  IsSubmitted: !!view.IsSubmitted,
  SubmittedBy: view.SubmittedBy,
  SubmittedFor: view.SubmittedFor,
  CreatedBy: '',
  EditedBy: '',
  TravelPurpose: view.TravelPurpose ?? '',
  IsAccomodationRequired: !!view.IsAccommodationRequired,
  ListTravelSchedule: (view.ListTravelSchedule ?? []).map((one): TravelSchedule => ({
    ...one,
    ScheduleId: newKey(),
    DepartOn: plainDay(one.DepartOn),
    ArriveOn: plainDay(one.ArriveOn),
    ReturnDepartOn: plainDay(one.ReturnDepartOn),
    ReturnArriveOn: plainDay(one.ReturnArriveOn),
  })),
  ListTravelAccommodation: (view.ListTravelAccmd ?? []).map((one): TravelAccommodation => ({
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

// Papers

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

function expired(request: TravelRequestDetails, today: string) {
  if (!isOverseas(request)) return '';
  for (const one of request.ListTravellers) {
    if (isOver(one.PassportExpiryDate, today)) return 'Travellers Passport has expired';
    if (hasVisa(one) && isOver(one.VisaExpiryDate, today)) return 'Travellers Visa has expired';
  }
  return '';
}

/** Whether papers that end on `lastDay` are still good on that day, for a journey. */
export const paperFault = (day: string | null | undefined, travellers: Traveller[]) => {
  if (!day) return '';
  const endsBefore = (lastDay: string | null) => !!lastDay && plainDay(lastDay) < day;
  for (const one of travellers) {
    if (endsBefore(one.PassportExpiryDate)) return 'Date should be less than Passport Expiry Date';
    if (hasVisa(one) && endsBefore(one.VisaExpiryDate)) return 'Date should be less than Visa Expiry Date';
  }
  return '';
};

// What keeps each step from being left

export const informationChecks =
  (user: Pick<UserInfo, 'EmployeeID'>, today: string) =>
  (form: TravelRequestDetails): Checks<TravelRequestDetails> => [
    ['SubmittedFor', form.OnBehalf === 'T' && sameId(form.SubmittedFor, user.EmployeeID), 'Please select team member'],
    ['TravelPurposeId', !form.TravelPurposeId, 'Please select travel purpose'],
    ['BillTo', !billTo.includes(form.BillTo), 'Please select bill to'],
    ['TravelCountryId', isOverseas(form) && !form.TravelCountryId, 'Please select country'],
    [null, expired(form, today), expired(form, today)],
    ['ClientName', form.WorkTypeId === '161' && !form.ClientName, 'Please select client'],
    ['ClientContactNumber', form.ClientContactNumber.length > 10, 'Please enter a valid contact number'],
  ];

export const scheduleStepChecks = (form: TravelRequestDetails): Checks<TravelRequestDetails> => [
  [null, !form.ListTravelSchedule.length, 'Please add schedule'],
];

export const submissionChecks = (form: TravelRequestDetails): Checks<TravelRequestDetails> => [
  [null, needsStay(form) && !form.ListTravelAccommodation.length, 'Please add accommodation'],
];
