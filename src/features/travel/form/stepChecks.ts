import { sameId } from '@/core/sameId';
import type { UserInfo } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { TravelRequestDetails } from '../types';
import { stayFault } from './accommodation';
import { expired } from './papers';
import { journeyFault } from './schedule';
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
    [
      'ClientContactNumber',
      form.WorkTypeId === '161' && form.ClientContactNumber.length > 10,
      'Please enter a valid contact number',
    ],
  ];

export const scheduleStepChecks = (form: TravelRequestDetails): Checks<TravelRequestDetails> => [
  [null, !form.ListTravelSchedule.length, 'Please add schedule'],
];

/** What keeps the request from being submitted, step by step: a change in one may have made another one wrong. */
export const submissionChecks = (user: Pick<UserInfo, 'EmployeeID'>, today: string) => [
  informationChecks(user, today),
  (form: TravelRequestDetails) => [
    ...scheduleStepChecks(form),
    ...faultsIn(form.ListTravelSchedule, (journey) => journeyFault(journey, form)),
  ],
  (form: TravelRequestDetails): Checks<TravelRequestDetails> => {
    if (!needsStay(form)) return [];
    const { ListTravelAccommodation: stays, ListTravelSchedule: schedules } = form;
    return [
      [null, !stays.length, 'Please add accommodation'],
      ...faultsIn(stays, (stay) => stayFault(stay, schedules)),
    ];
  },
];

const faultsIn = <Entry>(entries: Entry[], faultOf: (entry: Entry) => string | undefined) =>
  entries.map((entry) => [null, faultOf(entry), faultOf(entry) ?? ''] as const);
