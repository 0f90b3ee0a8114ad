import { NotesList } from '@/controls/NotesList';
import { sameId } from '@/core/sameId';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useLeaveQuestion } from '@/core/useLeaveQuestion';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useTyped } from '@/core/useTyped';

import { valueCells } from '../../cells';
import type { Id } from '../../types';
import { getCandidateComments, insertCandidateComments } from './services';
import type { CandidateComment } from './types';

interface CandidateNotesTabProps {
  shortlistId: Id | null;
  candidateId: Id;
  sourceId: Id | null;
  CreatedForPage: string | undefined;
  showAddComment: boolean;
}

const missing = 'Please enter a comment before submitting.';

/** What people have noted about a candidate, in the firm's order; the list is drawn from the last one up. */
export function CandidateNotesTab(props: CandidateNotesTabProps) {
  const { shortlistId, candidateId, sourceId, CreatedForPage, showAddComment } = props;
  const load = async () =>
    recordsIn((await getCandidateComments(shortlistId, candidateId, sourceId)).payload).toReversed();
  const notes = useList(load);
  const [text, setText] = useTyped('note', '');
  useLeaveQuestion(!!text.trim());

  const sendOnce = useSendOnce('sending');
  const send = async (comment: string) => {
    const { EmployeeID, Employerid } = getUserInfo()!;
    const body = valueCells({
      shortlistid: shortlistId,
      candidateid: candidateId,
      comment,
      SourceId: sourceId,
      createdBy: EmployeeID,
      createdForPage: CreatedForPage,
      employerId: Employerid,
    });
    const isKnown = ({ CommentId }: CandidateComment) => notes.rows.some((one) => sameId(one.CommentId, CommentId));
    const answer = await sendOnce(
      () => insertCandidateComments(body),
      async () => (await load()).some((one) => one.Comment === comment && !isKnown(one)),
    );
    notes.reloadAfterChange();
    return !answer || !!answer.payload;
  };

  return (
    <NotesList
      list={notes}
      noteOf={({ CommentId, Comment, CratedUserName, CreatedOn }) => ({
        id: CommentId,
        name: CratedUserName,
        date: CreatedOn,
        text: Comment,
      })}
      missing={missing}
      send={showAddComment ? send : undefined}
      typed={[text, setText]}
    />
  );
}
