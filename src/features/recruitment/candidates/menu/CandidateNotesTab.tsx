/*
 * Shows the notes on a candidate and, where allowed, sends new ones. The same load function serves
 * the visible list and the lookup by which a sent comment can be found among the stored ones.
 * After each attempt to send, the list is loaded again.
 */
import { NotesList } from '@/controls/NotesList';
import { ifAnswered } from '@/core/sending/result';
import type { Lookup } from '@/core/sending/known';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useNote } from '@/core/sending/useSending';
import type { Id } from '@/core/types';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useTyped } from '@/core/useTyped';

import { valueCells } from '../../cells';
import { trimmed } from '../boardRows';
import { getCandidateComments, insertCandidateComments } from './services';
import type { CandidateComment } from './types';

interface CandidateNotesTabProps {
  shortlistId: Id | null;
  candidateId: Id;
  sourceId: Id | null;
  CreatedForPage: string | undefined;
  /**
   * When false, NotesList is given no send function.
   */
  showAddComment: boolean;
}

const missing = 'Please enter a comment before submitting.';

/** What people have noted about a candidate, in the firm's order; the list is drawn from the last one up. */
export function CandidateNotesTab(props: CandidateNotesTabProps) {
  const { shortlistId, candidateId, sourceId, CreatedForPage, showAddComment } = props;
  // toReversed makes a new array, so the records of the answer keep their own order.
  const load = async (overlay: boolean) =>
    recordsIn((await getCandidateComments(shortlistId, candidateId, sourceId, overlay)).payload).toReversed();
  const notes = useList(() => load(true));
  const [text, setText] = useTyped('note', '');

  const sendOnce = useSendOnce('sending');
  // Comments are compared with the blanks around them removed, so "Called " is found as "Called".
  const lookup: Lookup<CandidateComment, string> = {
    rows: () => load(false),
    id: ({ CommentId }) => CommentId,
    find: (added, comment) => added.some((one) => trimmed(one.Comment) === trimmed(comment)),
  };
  useNote(() => text && sendOnce.note(lookup), text);
  // Needs the user's record to be there, since taking fields out of nothing would throw.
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
    // A function and not a request already under way, so that sendOnce decides whether to post.
    const post = () => insertCandidateComments(body).then(ifAnswered);
    // The reload runs after a failure as well, because a comment may have been stored though no
    // answer came.
    return !!(await sendOnce(comment, post, lookup).finally(notes.reloadAfterChange));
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
