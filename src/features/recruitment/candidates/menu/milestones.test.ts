/*
 * Checks how milestonesOf judges single steps, set by set, and then how it picks and words
 * interviews. The table of cases pins down where the judges differ from each other, which is easy
 * to break when one of them is changed.
 */
import { milestonesOf } from './milestones';
import type { ProcessStep } from './types';

/**
 * Puts the steps into one of ten sets and leaves the others empty: set 0 holds interviews, sets 1
 * to 9 the later steps. An empty reason is dropped from the text.
 */
const told = (set: number, ...steps: ProcessStep[]) =>
  milestonesOf(Array.from({ length: 10 }, (_, i) => (i === set ? steps : []))).map(({ title, outcome, reason }) =>
    [title, outcome ?? 'none', reason].filter(Boolean).join(', '),
  );

const yes = { IsApprove: true };
const no = { IsApprove: false, Comments: 'Too late' };
/**
 * Neither a yes nor a no. The comment is there to show that it is told only with a rejection.
 */
const unsaid = { IsApprove: null, Comments: 'Too late' };

// The same unsaid step with "R" stays open in set 1, which wants a clear no, but is rejected in
// set 3, where the lack of a yes is enough.
test.each<[number, ProcessStep, string]>([
  [0, { LevelName: 'L1', Status: 'To-Be-Rescheduled' }, 'L1, pending'],
  [0, { LevelName: 'L1', Status: 'Completed' }, 'L1 - Approved, approved'],
  [0, { LevelName: 'L1', Status: 'Cancelled', CancellationReason: 'Ill' }, 'L1 Cancelled, rejected, Ill'],
  [1, { ...yes, ApprovalLevel: 1 }, 'Initiate Hiring Approval, approved'],
  [1, { ...yes, ApprovalLevel: 2 }, 'Initiate Hiring Approval, none'],
  [1, { ...unsaid, ApproveStatus: 'P' }, 'Initiate Hiring Approval, pending'],
  [1, { ...unsaid, ApproveStatus: 'R' }, 'Initiate Hiring Approval, none'],
  [1, { ...no, ApproveStatus: 'R' }, 'Initiate Hiring Approval, rejected, Too late'],
  [2, { ...yes, ApprovalLevel: 2 }, 'Initiate Offer Approval, approved'],
  [2, { ...unsaid, ApproveStatus: 'P' }, 'Initiate Offer Approval, none'],
  [2, { ...no, ApproveStatus: 'P' }, 'Initiate Offer Approval, pending'],
  [3, { ...yes, ApproveStatus: 'C' }, 'Initiate Hiring, approved'],
  [3, { ...unsaid, ApproveStatus: 'R' }, 'Initiate Hiring, rejected, Too late'],
  [4, yes, 'Offer Pending For Review, pending'],
  [7, yes, 'Offer Accepted, approved'],
  [8, yes, 'Offer Rejected, rejected'],
  [9, no, 'Notified for Joining, none'],
])('in set %i %j is told as "%s"', (set, step, words) => {
  expect(told(set, step)).toEqual([words]);
});

test('only the latest interview of a level is told, with its own hour in UTC', () => {
  const level = (LevelName: string, Interviewdate: string, rest: ProcessStep = {}) => ({
    LevelName,
    Interviewdate,
    Status: 'Scheduled',
    ...rest,
  });
  // The L1 of 9 March takes over from that of 2 March but keeps its place, so L1 is still told
  // before L2.
  const [first, second, ...more] = milestonesOf([
    [
      level('L1', '2026-03-02T00:00:00.000Z', { Status: 'Completed' }),
      level('L2', '2026-03-03T09:15:00.000Z', { InterviewPanelName: 'Amal Kheridan', JobTitle: 'Buyer' }),
      level('L1', '2026-03-09T00:00:00.000Z', { Fromtime: '2026-03-09T14:30:00.000Z' }),
    ],
  ]);
  // The hour is that of Fromtime, not the midnight of Interviewdate.
  expect(first).toMatchObject({ title: 'L1', when: '09 Mar 2026  02:30 PM' });
  // Without Fromtime, the hour comes from Interviewdate. The absent BusinessUnit leaves its
  // separator at the end.
  expect(second).toMatchObject({ when: '03 Mar 2026  09:15 AM', by: 'by Amal Kheridan - Buyer - ' });
  expect(more).toEqual([]);
});
