import { sameId } from '@/core/sameId';
import type { UserInfo } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { TravelRequestDetails } from '../types';
import { expired } from './papers';
import { billTo, isOverseas, needsStay } from './travelRequest';

// What keeps each step of the form from being left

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
