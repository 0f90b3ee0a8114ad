/*
 * Turns the recordsets of a candidate's process into one flat list of milestones. The first set
 * holds interviews, of which one per level is kept and worded by its status; each later set is
 * matched by its place to a title, a field that names who acted, and a function that judges the
 * outcome. Dates and names are put into words the same way for both kinds.
 */
import { formatDate, readDate } from '@/core/dates';
import { recordsIn } from '@/core/useList';

import type { ProcessStatus, ProcessStep } from './types';

export type Outcome = 'approved' | 'pending' | 'rejected';

/** One step on a candidate's way, as it is shown. */
export interface Milestone {
  title: string;
  /**
   * Absent where a step is recorded but none of the judge's conditions holds.
   */
  outcome?: Outcome;
  when: string;
  by: string;
  reason: string;
}

type Judged = Pick<Milestone, 'outcome'> & { reason?: string | null };
type By = 'InterviewPanelName' | 'InitiatedBy' | 'ApprovedBy';

const isYes = ({ IsApprove }: ProcessStep) => !!IsApprove;
/** Not the same as not yes: nobody may have said anything. */
const isNo = ({ IsApprove }: ProcessStep) => IsApprove === false || IsApprove === 0;

const rejected = ({ Comments }: ProcessStep): Judged => ({ outcome: 'rejected', reason: Comments });

/**
 * A yes counts at level 1 only; at level 2 it falls through to no outcome. With "P", a missing
 * answer is pending like a no, but "R" rejects only with a clear no.
 */
function hiringApproval(step: ProcessStep): Judged {
  if (isYes(step) && Number(step.ApprovalLevel) === 1) return { outcome: 'approved' };
  if (!isYes(step) && step.ApproveStatus === 'P') return { outcome: 'pending' };
  return isNo(step) && step.ApproveStatus === 'R' ? rejected(step) : {};
}

/**
 * Stricter than the hiring approval about "P": an IsApprove of null gives no outcome here. A yes
 * has to come from level 2.
 */
function offerApproval(step: ProcessStep): Judged {
  if (isYes(step) && Number(step.ApprovalLevel) === 2) return { outcome: 'approved' };
  if (isNo(step) && step.ApproveStatus === 'P') return { outcome: 'pending' };
  return isNo(step) && step.ApproveStatus === 'R' ? rejected(step) : {};
}

/**
 * The level plays no part here. A yes needs "C" beside it, and "R" rejects even when IsApprove is
 * null.
 */
function hiring(step: ProcessStep): Judged {
  if (!isYes(step) && step.ApproveStatus === 'P') return { outcome: 'pending' };
  if (isYes(step) && step.ApproveStatus === 'C') return { outcome: 'approved' };
  return !isYes(step) && step.ApproveStatus === 'R' ? rejected(step) : {};
}

/**
 * Makes a judge that knows a single outcome: a yes gives it, and anything else leaves the step
 * open. So a no to "Offer Accepted" is not told as a rejection.
 */
const reached =
  (outcome: Outcome) =>
  (step: ProcessStep): Judged =>
    isYes(step) ? { outcome } : {};

/** The sets after the interviews, in their order. */
const steps: [title: string, by: By, judge: (step: ProcessStep) => Judged][] = [
  ['Initiate Hiring Approval', 'InitiatedBy', hiringApproval],
  ['Initiate Offer Approval', 'InitiatedBy', offerApproval],
  ['Initiate Hiring', 'InitiatedBy', hiring],
  ['Offer Pending For Review', 'ApprovedBy', reached('pending')],
  ['Offer Reviewed', 'ApprovedBy', reached('approved')],
  ['Offer Modified', 'ApprovedBy', reached('approved')],
  ['Offer Accepted', 'ApprovedBy', reached('approved')],
  ['Offer Rejected', 'ApprovedBy', reached('rejected')],
  ['Notified for Joining', 'ApprovedBy', reached('approved')],
];

/** How far a candidate has come: the latest interview of each level, then all other steps. */
export function milestonesOf([interviews, ...others]: ProcessStatus): Milestone[] {
  // The interviews are taken off first, so others[i] belongs to steps[i]: set 4 of the answer is
  // others[3], "Offer Pending For Review". Adding or moving a row in steps shifts this pairing.
  // Every record of a set gives its own milestone, and an empty set gives none.
  return [
    ...latestOfEachLevel(recordsIn(interviews)).map((step) => ({
      ...shared(step, 'InterviewPanelName', step.Fromtime ?? step.Interviewdate),
      ...interviewed(step),
    })),
    ...steps.flatMap(([title, by, judge], i) =>
      recordsIn(others[i]).map((step) => {
        const { outcome, reason } = judge(step);
        return { ...shared(step, by, step.Interviewdate), title, outcome, reason: reason ?? '' };
      }),
    ),
  ];
}

/**
 * A Map keeps a key in its first place when its value is replaced, so levels stay in the order in
 * which they first appear. Of two interviews at the same time, the one met first is kept.
 */
function latestOfEachLevel(interviews: ProcessStep[]) {
  const latest = new Map<unknown, ProcessStep>();
  const time = (step: ProcessStep) => readDate(step.Interviewdate, 'UTC').valueOf();
  for (const step of interviews) {
    const last = latest.get(step.LevelName);
    if (!last || time(step) > time(last)) latest.set(step.LevelName, step);
  }
  return [...latest.values()];
}

/**
 * A status in neither list, or none at all, is told as cancelled, so a new status has to be added
 * to one of them.
 */
function interviewed({ LevelName = '', Status = '', CancellationReason }: ProcessStep) {
  if (['FeedbackPending', 'Scheduled', 'To-Be-Rescheduled'].includes(Status)) {
    return { title: LevelName, outcome: 'pending', reason: '' } as const;
  }
  if (['Completed', 'Approved'].includes(Status)) {
    return { title: `${LevelName} - Approved`, outcome: 'approved', reason: '' } as const;
  }
  return { title: `${LevelName} Cancelled`, outcome: 'rejected', reason: CancellationReason ?? '' } as const;
}

/**
 * Absent parts become empty but keep their separators: a step with only the job title "Buyer"
 * gives "by  - Buyer - ". The day is taken from Interviewdate, whatever time is passed for the
 * hour.
 */
const shared = (step: ProcessStep, by: By, time: string | null | undefined) => ({
  when: `${formatDate(step.Interviewdate, 'DD MMM YYYY', 'UTC')}  ${formatDate(time, 'hh:mm A', 'UTC')}`,
  by: `by ${[step[by], step.JobTitle, step.BusinessUnit].map((part) => part ?? '').join(' - ')}`,
});
