import { formatDate } from '@/core/dates';
import { amountToSend } from '@/core/money';
import type { LookupItem } from '@/core/types';
import type { Checks } from '@/core/useForm';
import type { CostCenterItem } from '@/features/expense/types';
import type { EmployeeSearchRecord } from '@/features/travel/types';

import type { AdHocTrainingRequest } from './types';

export type Employee = Pick<EmployeeSearchRecord, 'EmployeeId' | 'FullName' | 'EmploymentNumber'>;
export type Choice = Pick<LookupItem, 'LookupId' | 'LookupText'>;

const external = 2;
export const trainerTypes: Choice[] = ['Select', 'Internal', 'External'].map((LookupText, LookupId) => ({
  LookupId,
  LookupText,
}));

export interface RequestedTrainer {
  /** Empty until it is in the list. */
  AddTrainerID: string;
  /** 0 is none yet. */
  trainerTypeId: number;
  /** Of the firm's own people. */
  trainerList: Employee | null;
  /** Of somebody from outside. */
  trainerName: string;
}

export const newTrainer: RequestedTrainer = { AddTrainerID: '', trainerTypeId: 0, trainerList: null, trainerName: '' };

export const isFromOutside = ({ trainerTypeId }: RequestedTrainer) => trainerTypeId === external;
export const nameOf = ({ trainerList, trainerName }: RequestedTrainer) => trainerList?.FullName ?? trainerName;
export const typeOf = ({ trainerTypeId }: RequestedTrainer) => trainerTypes[trainerTypeId]?.LookupText ?? '';

export const trainerChecks = (trainer: RequestedTrainer): Checks<RequestedTrainer> => [
  ['trainerTypeId', !trainer.trainerTypeId, '\nPlease select trainer type'],
  ['trainerList', !isFromOutside(trainer) && !trainer.trainerList, '\nPlease select trainer'],
  ['trainerName', isFromOutside(trainer) && !trainer.trainerName, '\nPlease select trainer'],
];

/** The list with a new trainer, or with one that was changed in its place. */
export function withTrainer(trainers: readonly RequestedTrainer[], entered: RequestedTrainer) {
  // Whoever was picked before the type was changed is not meant any more.
  const trainer = { ...entered, ...(isFromOutside(entered) ? { trainerList: null } : { trainerName: '' }) };
  return trainers.some(({ AddTrainerID }) => AddTrainerID === trainer.AddTrainerID)
    ? trainers.map((one) => (one.AddTrainerID === trainer.AddTrainerID ? trainer : one))
    : [...trainers, trainer];
}

export interface RequestForm {
  name: string;
  skill: Choice;
  course: Choice;
  start: string;
  end: string;
  trainers: RequestedTrainer[];
  vendor: string;
  budget: string;
  units: CostCenterItem[];
  requester: Employee | null;
  approver: Employee | null;
  participants: Employee[];
  outline: string;
}

export const emptyRequest: RequestForm = {
  name: '',
  skill: { LookupId: 0, LookupText: 'Select Level' },
  course: { LookupId: 0, LookupText: 'Select Course Type' },
  start: '',
  end: '',
  trainers: [],
  vendor: '',
  budget: '0',
  units: [],
  requester: null,
  approver: null,
  participants: [],
  outline: '',
};

export const isExternal = ({ trainers }: Pick<RequestForm, 'trainers'>) => trainers.some(isFromOutside);

export const requestChecks =
  (buLabel: string) =>
  (form: RequestForm): Checks<RequestForm> => [
    ['name', !form.name, 'Please enter training name'],
    ['skill', !form.skill.LookupId, 'Please select Skill Level'],
    ['course', !form.course.LookupId, 'Please Course Type'],
    ['start', !form.start, 'Please enter Start Date'],
    ['end', !form.end, 'Please enter End Date'],
    ['trainers', !form.trainers.length, 'Please add trainer'],
    ['vendor', isExternal(form) && !form.vendor, 'Please enter vendor name'],
    ['budget', isExternal(form) && !Number(amountToSend(form.budget)), 'Please enter estimated budget '],
    ['units', !form.units.length, `Please enter ${buLabel}s`],
    ['requester', !form.requester, 'Please select requested by employee '],
    ['approver', !form.approver, 'Please select approved by employee '],
    ['participants', !form.participants.length, 'Please select participants'],
    ['outline', !form.outline, 'Please enter course outline'],
  ];

const written = (day: string) => formatDate(day, 'DD-MMM-YYYY', 'written');

export const toRequest = (form: RequestForm): AdHocTrainingRequest => ({
  ApprovedBy: form.approver!.EmployeeId,
  CostCenterIds: form.units.map(({ CostCenterId }) => CostCenterId).join(','),
  IsExternal: isExternal(form) ? 1 : 0,
  CourseOutline: form.outline,
  EndDate: written(form.end),
  EstimatedBudget: form.budget === emptyRequest.budget ? 0 : amountToSend(form.budget),
  VendorName: form.vendor,
  ParticipantIds: form.participants.map(({ EmployeeId }) => EmployeeId).join(','),
  RequestedBy: form.requester!.EmployeeId,
  SkillLevel: form.skill.LookupId,
  StartDate: written(form.start),
  Trainers: form.trainers.map(nameOf).join(','),
  CourseType: form.course.LookupId,
  TrainingName: form.name,
});
