import dayjs from 'dayjs';

import type { CandidateComment, CandidateCommentBody, ProcessStep } from '@/features/recruitment/candidates/menu/types';

import { day, newId, node, perFirm, refuse, stamp } from '../kit';
import type { Person } from '../people';
import type { Firm } from '../state';
import { applicationsOf } from './candidates';
import { milestones, positionOf } from './milestones';

interface Note extends CandidateComment {
  candidateId: string;
}

const notes = perFirm((firm): Note[] =>
  firm.customerNumber === '2480'
    ? [
        {
          candidateId: '504',
          CommentId: 31,
          Comment: 'Has led a depot in Porto. Prefers to be called in the evening.',
          CratedUserName: 'Saskia Brandvold',
          CreatedOn: `${dayjs().subtract(9, 'day').format('YYYY-MM-DD')}T15:20:00.000Z`,
        },
      ]
    : [],
);

node.get('recruitment/getCandidateComments', ({ firm, me, query }): CandidateComment[] => {
  applicationsOf(firm, me, query.candidateId);
  return notes(firm)
    .filter(({ candidateId }) => candidateId === query.candidateId)
    .map(({ candidateId: _, ...note }) => note);
});

node.post('recruitment/insertCandidateComments', ({ firm, me, body }) => {
  const { candidateid, comment } = body as CandidateCommentBody;
  applicationsOf(firm, me, candidateid.value);
  if (!comment.value.trim()) return refuse(400, 'The note is empty.');
  addNote(firm, me, candidateid.value, comment.value);
  return { Message: 'Note added.' };
});

/** What somebody says of a candidate, for all who follow it. */
export const addNote = (firm: Firm, me: Person, candidateId: string | number, Comment: string) =>
  notes(firm).push({
    candidateId: String(candidateId),
    CommentId: newId(),
    Comment,
    CratedUserName: me.name,
    CreatedOn: dayjs().toISOString(),
  });

/** How far Ottavio came with the first position, by the sets: everything that can be said of a step is among them. */
const steps: [set: number, daysAgo: number, step: ProcessStep][] = [
  [1, 2, { IsApprove: true, ApprovalLevel: 1, ApproveStatus: null }],
  [
    2,
    1,
    { IsApprove: false, ApproveStatus: 'R', Comments: 'The pay lies above the budget. Please talk to him again.' },
  ],
  [2, 0, { IsApprove: null, ApproveStatus: 'P' }],
  [3, 0, { IsApprove: false, ApproveStatus: 'P' }],
];

milestones.push((firm, application, sets) => {
  if (application.id !== 704) return;
  for (const [set, daysAgo, step] of steps) {
    const Interviewdate = `${stamp(day(-daysAgo).hour(9).minute(5))}.000Z`;
    sets[set].push({ ...positionOf(firm, application), ...step, Interviewdate, InitiatedBy: 'Priya Venkataraghavan' });
  }
});
