import { formatDate } from '@/core/dates';
import type { IconName } from '@/images/icons';

import type { RecruiterCandidateRow } from '../types';
import type { OpenedInterview } from './types';

const mainLevels = ['L1', 'L2', 'L3', 'HR', 'Client Round'];
const noLevels = ['CandidateId', 'CandidateMappingID'];

/** The levels of a firm in its own order: those that most firms have, and the others. */
export function levelsIn(interviewkeys: readonly string[]) {
  const levels = interviewkeys.filter((key) => !noLevels.includes(key));
  return {
    main: levels.filter((key) => mainLevels.includes(key)),
    other: levels.filter((key) => !mainLevels.includes(key)),
  };
}

/** Whether a level is HR's, as "HR 2" and "HRBP" are; "Round Three" only has the same letters in it. */
export const isHRLevel = (level: string) => /(^|[^a-z])hr/i.test(level);

interface StatusLook {
  color: string;
  sign: IconName;
  /** On the light colours the sign is dark. */
  isLight?: boolean;
}

const done: StatusLook = { color: '#24cc2b', sign: 'check', isLight: true };
const planned: StatusLook = { color: '#ff9a00', sign: 'clock', isLight: true };
const ended: StatusLook = { color: '#ff0000', sign: 'x' };

const looks: Record<string, StatusLook> = {
  Approved: done,
  Completed: done,
  Cleared: done,
  C: done,
  Scheduled: planned,
  P: planned,
  FeedbackPending: { color: '#4e00ff', sign: 'pencil-simple' },
  'To-Be-Rescheduled': { color: 'cyan', sign: 'arrows-clockwise', isLight: true },
  Cancelled: ended,
  Rejected: ended,
  R: ended,
  OnHold: { color: '#ae64ae', sign: 'pause-fill' },
};

/** One step on the way into the firm. */
export interface Step {
  label: string;
  value: string;
  /** Whether nothing is known of it yet. */
  isToCome: boolean;
  /** What the disc stands for, for screen readers. */
  status: string;
  look: Partial<StatusLook>;
  /** What the information icon tells; without it there is none. */
  info?: string;
  /** The level of an interview. */
  level?: string;
}

export interface BoardRow extends RecruiterCandidateRow {
  row: RecruiterCandidateRow;
  steps: Step[];
}

const grey = '#848498';
const violet = '#4e00ff';

const step = (label: string, value: unknown, status: unknown, color: string, info?: string): Step => ({
  label,
  value: String(value ?? ''),
  isToCome: !value && !status,
  status: String(status ?? ''),
  look: looks[String(status)] ?? { color },
  info,
});

/** When the interview is, and what the firm has written after that. */
function timeIn(text: string) {
  const [time, after = ''] = text.split('+');
  return `${formatDate(time, 'DD MMM YYYY, hh:mm a', 'device') || time} ${after}`.trim();
}

function levelStep(row: RecruiterCandidateRow, level: string): Step {
  const text = row[level];
  const of = (field: string) => row[`${level}${field}`];
  if (!text) return step(`${level} Interview : `, '', '', grey);
  const info = `Status : ${of('Status') ?? ''}\nPanel Name : ${of('InterviewPanelName') ?? ''}`;
  return {
    ...step(`${level} Interview : `, timeIn(String(text)), of('Recommendation') || of('Status'), grey, info),
    level,
  };
}

/** A step whose icon tells its status. */
const milestone = (label: string, date: unknown, status: unknown) =>
  step(label, date, status, violet, status ? String(status) : undefined);

/** The whole way of a candidate, in its order. */
export const stepsOf = (row: RecruiterCandidateRow, { main, other }: ReturnType<typeof levelsIn>): Step[] => [
  ...main.map((level) => levelStep(row, level)),
  step('Hiring Approval : ', row.HiringApproval, row.HiringApprovalStatus, grey),
  step('Offer Approval : ', row.OfferApproval, row.OfferApprovalStatus, grey),
  milestone('Initiate Hiring : ', row.InitiateHiringDate, row.InitiateHiringStatus),
  ...other.map((level) => levelStep(row, level)),
  milestone('Joining Intimation : ', row.JoiningIntimationDate, row.JoiningIntimationStatus),
];

/** The interview of a level as the forms open it to read. */
export const interviewOf = (row: RecruiterCandidateRow, level: string): OpenedInterview => ({
  ...row,
  CandidateMappingID: row.CandidateMappingID,
  rrsid: row.RRSId,
  Interviewid: row[`${level}InterviewId`],
  mode: 'view',
});
