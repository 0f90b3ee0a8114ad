import type { DetailColumn } from '@/component/request/DetailColumns';
import { shownDay } from '@/component/request/requestDetails';
import AppConstants from '@/core/AppConstants';
import { formatDate, type DateValue } from '@/core/dates';
import { sameId } from '@/core/sameId';
import type { Checks } from '@/core/useForm';
import type { EmployeeProfile } from '@/features/workplace/types';

import type { NoticePeriodDetails, ResignationDetail, ResignationReason, SeparationType } from './types';

/** Stands for a day that nobody has chosen yet. */
export const noDay = 'DD-MMM-YYYY';
const dayOrNone = (date: DateValue) => shownDay(date) || noDay;

/** The day as fields and most calls have it. */
export const sentDay = (date: DateValue) => formatDate(date, 'YYYY-MM-DD', 'device');

/** Some services send a list of numbers, others a text. */
export const numberOf = (number: string[] | string | null | undefined) =>
  (Array.isArray(number) ? number[0] : number) ?? '';

export const resignationType: SeparationType = {
  SeparationTypeId: 1,
  SeparationTypeDescription: 'Resignation',
  IsActive: 'Y',
};

const { HumanResource, Admin } = AppConstants.RoleType;

/** Whether this role sees to resignations once they are approved, for all employers. */
export const isHR = (role: string | undefined) => role === HumanResource || role === Admin;

/** With this reason the employee says in own words why. */
export const otherReason = 13;

/** All that is known of somebody who leaves; what is not there yet, or can't be loaded, is missing. */
export interface Leaver {
  /** What the firm calls a business unit. */
  unit: string;
  profile?: EmployeeProfile;
  resignation?: ResignationDetail;
  notice?: NoticePeriodDetails;
  types?: SeparationType[];
  reasons?: ResignationReason[];
}

type Rows = (DetailColumn | false)[];

function employeeFacts({ unit, profile = {} }: Leaver) {
  const { FName, LName } = profile;
  return {
    name: ['Employee Name', `${FName ?? ''} ${LName ?? ''}`.trim()],
    number: ['Employment Number', numberOf(profile.EmploymentNumber)],
    joined: ['Date of Joining', shownDay(profile.DOJ) || '-'],
    unit: [unit, profile.BusinessUnit],
    base: ['Base Loaction', profile.EmpLocation],
    work: ['Work Location', profile.EmpWorkLocation],
    grade: ['Grade', profile.GradeBand],
    designation: ['Designation', profile.Designation],
    functional: ['Functional Manager', profile.FunctionalManagerName],
    reporting: ['Reporting Manager', profile.ReportsToName],
  } satisfies Record<string, DetailColumn>;
}

/** Who it is, as the employee's own form has it. */
export function ownFacts(leaver: Leaver): Rows {
  const { name, number, joined, unit, base, work, grade, designation, functional, reporting } = employeeFacts(leaver);
  return [
    ...[name, number, joined, unit],
    ['Base Location', base[1]],
    ...[work, grade, designation, functional, reporting],
  ] as Rows;
}

/** The same for those who decide: who it is matters most. */
export function reviewFacts(leaver: Leaver): Rows {
  const { name, number, joined, unit, base, work, grade, designation, functional, reporting } = employeeFacts(leaver);
  return [
    [...name, 'strong'],
    [...number, 'strong'],
    ...[joined, unit, base, work, grade, designation, functional, reporting],
  ] as Rows;
}

/** How the days of notice are counted. Its words stay together where a label takes two lines. */
const periodUnit = (resignation?: ResignationDetail) =>
  resignation?.NoticePeriodType === 'C' ? ' (In\u00a0Calendar\u00a0Days)' : ' (In\u00a0Working\u00a0Days)';

/** Why somebody leaves, and when. */
export function letterRows({ resignation, types = [], reasons = [] }: Leaver): Rows {
  const { SeparationTypeId, ResignationId, ...letter } = resignation!;
  const type = [...types, resignationType].find((one) => sameId(one.SeparationTypeId, SeparationTypeId));
  const reason = reasons.find((one) => sameId(one.ResignationId, ResignationId));
  return [
    ['Separation Type *', type?.SeparationTypeDescription],
    ['Resignation Reason(Primary) *', reason?.ResignationDescription ?? letter.ResignationDescription],
    sameId(ResignationId, otherReason) && ['Other *', letter.ResignationTypeDetails, 'wide'],
    ['Resignation Reason(Secondary)', letter.ResignationSecReason, 'wide'],
    ['Resignation Letter Date *', dayOrNone(letter.ResignationDate), 'strong'],
    ['Requested Relieving Date *', dayOrNone(letter.RequestedReleavingDate), 'strong'],
  ];
}

export function lastDayRow({ resignation }: Leaver): DetailColumn {
  const day = shownDay(resignation?.ActualReleavingDate);
  return day ? ['Actual Relieving Date', day, 'strong'] : ['Actual Relieving Date', noDay];
}

export const endOfNoticeRow = ({ resignation, notice }: Leaver): DetailColumn => [
  'End Of Notice Period',
  dayOrNone(notice ? notice.EndofNoticePeriodDate : resignation?.EndofNoticePeriod),
  'strong',
];

/** Both labels take two lines, so that the numbers stand side by side. */
export function noticeRows({ resignation, notice }: Pick<Leaver, 'resignation' | 'notice'>): Rows {
  const unit = `\n${periodUnit(resignation).trim()}`;
  return [
    [`Notice Period${unit}`, notice?.NoticePeriod ?? '90', 'strong'],
    [`Notice Period Shortfall${unit}`, notice?.EmpNoticePeriodShortFall, 'strong'],
  ];
}

/** All that counts for taking a resignation back; `nothing` stands for the days of notice until they have come. */
export function pullbackRows(leaver: Leaver, nothing: { period: string; shortfall: string }): Rows {
  const { resignation, notice } = leaver;
  const { name, number, joined, unit, base, work, grade, designation, functional, reporting } = employeeFacts(leaver);
  const days = resignation ? periodUnit(resignation) : '';
  return [
    ...[name, number, joined, unit, designation, grade, reporting, functional, base, work],
    ['Separation Type', sameId(resignation?.SeparationTypeId, 1) && 'Resignation'],
    ['Resignation Reason (Primary)', resignation?.ResignationDescription],
    ['Resignation Reason (Secondary)', resignation?.ResignationSecReason],
    ['Resignation Letter Date', shownDay(resignation?.ResignationDate)],
    ['Requested Relieving Date', shownDay(resignation?.RequestedReleavingDate)],
    ['Actual Relieving Date', shownDay(resignation?.ActualReleavingDate)],
    ['End Of Notice Period', shownDay(resignation?.NoticePeriod)],
    [`Notice Period ${days}`, notice ? notice.NoticePeriod : nothing.period],
    [`Notice Period Shortfall ${days}`, notice ? notice.EmpNoticePeriodShortFall : nothing.shortfall],
    ['Contract End Date', shownDay(resignation?.ContractEndDate)],
    ['Employee Comments', resignation?.Comments, 'long'],
    ['Manager Comments', resignation?.ManagerComments, 'long'],
  ] as Rows;
}

/** What HR looks at before a last talk. */
export function interviewFacts(leaver: Leaver): Rows {
  const { number, designation, joined } = employeeFacts(leaver);
  return [
    ...[number, designation, joined],
    ['Resignation Letter Date', shownDay(leaver.resignation?.ResignationDate)],
    ['Actual Relieving Date', shownDay(leaver.resignation?.ActualReleavingDate)],
  ] as Rows;
}

// Resigning

export interface ResignationForm {
  reason: ResignationReason | null;
  other: string;
  secondary: ResignationReason[];
  /** Days as "2026-03-11". */
  letter: string;
  requested: string;
  comments: string;
}

export const emptyResignation: ResignationForm = {
  reason: null,
  other: '',
  secondary: [],
  letter: '',
  requested: '',
  comments: '',
};

export const resignationChecks = (form: ResignationForm): Checks<ResignationForm> => [
  ['reason', !form.reason, 'Please select primary resignation reason.'],
  ['other', sameId(form.reason?.ResignationId, otherReason) && !form.other, 'Please enter reason.'],
  ['letter', !form.letter, 'Please select resignation date.'],
  ['requested', !form.requested, 'Please select requested relieving date.'],
  [
    'requested',
    form.requested < form.letter,
    'Requested Relieving Date should not be less than Resignation Letter Date.',
  ],
  ['comments', !form.comments, 'Please enter comments.'],
];

// Deciding

export interface ReviewForm {
  /** A day as "2026-04-24". */
  lastDay: string;
  addsLeaves: boolean;
  comments: string;
}

/** What was decided before, to begin with. */
export const reviewOf = (resignation: ResignationDetail): ReviewForm => ({
  lastDay: sentDay(resignation.ActualReleavingDate),
  addsLeaves: resignation.LeaveApplicableYesNo === 'Y',
  comments: resignation.ManagerComments ?? '',
});

const lastDayChecks = ({ lastDay }: ReviewForm, letter: string): Checks<ReviewForm> => [
  ['lastDay', !lastDay, 'Please provide Actual Relieving Date.'],
  ['lastDay', lastDay < letter, 'Actual Relieving Date should not be less than Resignation Letter Date.'],
];

/** `letter` is the day of the resignation, if there is one. */
export const reviewChecks = (
  form: ReviewForm,
  letter: string,
  step: 'approve' | 'reject' | 'update',
): Checks<ReviewForm> => [
  ...(step === 'reject' ? [] : lastDayChecks(form, letter)),
  ['comments', step !== 'update' && !form.comments, 'Please enter Manager Comments.'],
];

interface Reviewer {
  /** Whether this is the manager who decides. */
  decides: boolean;
  isHR: boolean;
  isLeaver: boolean;
}

/** What the reader can do: decide first, then set the date for good; HR has to wait for the decision. */
export function stepFor(status: string | null, { decides, isHR, isLeaver }: Reviewer) {
  if (isLeaver) return 'read';
  if (status === 'Approved') return isHR ? 'update' : 'read';
  if (status === 'Rejected') return 'read';
  if (decides) return 'decide';
  return isHR ? 'wait' : 'read';
}
