/*
 * Keeps the notes on candidates for each firm and lets them be read and added. Both calls go
 * through applicationsOf before they touch the notes.
 */
import dayjs from 'dayjs';

import type { CandidateComment, CandidateCommentBody } from '@/features/recruitment/candidates/menu/types';

import { applicationsOf } from './candidates';
import { newId, node, perFirm, refuse } from './kit';

interface Note extends CandidateComment {
  /**
   * Kept as text to match the query, and taken off again before a note is sent.
   */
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
  // The result is not used; the call comes first so that an error it throws ends the request here.
  applicationsOf(firm, me, query.candidateId);
  return notes(firm)
    .filter(({ candidateId }) => candidateId === query.candidateId)
    .map(({ candidateId: _, ...note }) => note);
});

node.post('recruitment/insertCandidateComments', ({ firm, me, body }) => {
  const { candidateid, comment } = body as CandidateCommentBody;
  applicationsOf(firm, me, candidateid.value);
  // Only the check trims; the note is stored as it was typed.
  if (!comment.value.trim()) return refuse(400, 'The note is empty.');
  // An id sent as a number becomes text here, or the strict comparison on reading would miss it.
  notes(firm).push({
    candidateId: String(candidateid.value),
    CommentId: newId(),
    Comment: comment.value,
    CratedUserName: me.name,
    CreatedOn: dayjs().toISOString(),
  });
  return { Message: 'Note added.' };
});
