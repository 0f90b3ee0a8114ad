import { NotesList } from '@/controls/NotesList';
import { useDraft } from '@/core/chat/chatOutbox';
import { now, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import type { Lookup } from '@/core/sending/known';
import { failure } from '@/core/sending/result';
import { createSendOnce, type SendOnce } from '@/core/sending/sendOnce';
import { useNote } from '@/core/sending/useSending';
import { onSignOut } from '@/core/signOut';
import { getRandomId } from '@/core/text/format';
import { recordsIn } from '@/core/useList';
import { usePages } from '@/core/usePages';
import { getUserInfo } from '@/core/user';
import { wait } from '@/core/wait';

import { GetDiscussionCommentList, PostDiscussionComment } from './services';
import type { DiscussionComment, DiscussionRecord } from './types';

const pageSize = 10;

const timeOf = ({ CreatedDate }: DiscussionComment) => readDate(CreatedDate, 'UTC').valueOf();

/** Further pages bring what was written since the first one; the user's own comments are shown already. */
const isNewer = (comment: DiscussionComment, [newest]: readonly DiscussionComment[]) =>
  timeOf(comment) > timeOf(newest);

/** What is typed stays with a discussion when one leaves it, and so does what became of the last attempt to send it. */
const sendings = new Map<number, SendOnce>();
onSignOut(() => sendings.clear());

function sendingIn(id: number) {
  if (!sendings.has(id)) sendings.set(id, createSendOnce());
  return sendings.get(id)!;
}

export function DiscussionCommentsTab({ discussion }: { discussion: DiscussionRecord }) {
  const { TTrainingDiscussionID: id, CanAddComment } = discussion;
  const comments = usePages(
    async (page) => {
      const answer = await GetDiscussionCommentList(id, page, pageSize);
      if (page > 1) await wait(1500); // or they would come in while one still scrolls
      return answer;
    },
    { keyword: 'TTrainingDiscussionCommentID', isSurplus: isNewer },
  );

  const typed = useDraft(`discussion ${id}`);
  const lookup: Lookup<DiscussionComment, string> = {
    rows: async () => recordsIn((await accepted(GetDiscussionCommentList(id, 1, pageSize, false))).payload),
    id: ({ TTrainingDiscussionCommentID }) => TTrainingDiscussionCommentID,
    find: (added, text) =>
      added.some(
        ({ CommentText, CreatedBy }) =>
          String(CommentText ?? '').trim() === text.trim() && sameId(CreatedBy, getUserInfo()?.EmployeeID),
      ),
  };
  useNote(() => typed[0] && sendingIn(id).note(lookup), typed[0]);

  const send = async (text: string) => {
    const user = getUserInfo()!;
    const post = async () => {
      const answer = await PostDiscussionComment(text, id);
      return answer.payload ? answer : Promise.reject(failure(0));
    };
    const answer = await sendingIn(id)(text, post, lookup);
    if (!answer) return false;
    // What has arrived before comes with the others.
    if (!answer.payload || comments.failure || comments.isLoading) return comments.reload();
    comments.add({
      TTrainingDiscussionCommentID: getRandomId(),
      EmployerID: Number(user.Employerid),
      TTrainingDiscussionID: id,
      CommentText: text,
      CreatedByName: user.Name,
      CreatedBy: user.EmployeeID,
      CreatedDate: now().toISOString(),
    });
  };

  return (
    <NotesList
      list={comments}
      noteOf={({ TTrainingDiscussionCommentID, CreatedBy, CreatedByName, CreatedDate, CommentText }) => ({
        id: TTrainingDiscussionCommentID,
        by: CreatedBy,
        name: CreatedByName,
        date: CreatedDate,
        text: CommentText,
      })}
      send={Number(CanAddComment) === 1 ? send : undefined}
      typed={typed}
    />
  );
}
