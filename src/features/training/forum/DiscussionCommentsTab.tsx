import { NotesList } from '@/controls/NotesList';
import { useDraft } from '@/core/chat/chatOutbox';
import { now, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { failure } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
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

  const sendOnce = useSendOnce('sending');
  const send = async (text: string) => {
    const user = getUserInfo()!;
    await sendOnce(
      async () => {
        const answer = await PostDiscussionComment(text, id);
        return answer.payload ? answer : Promise.reject(failure(0));
      },
      async () => {
        const newest = recordsIn((await GetDiscussionCommentList(id, 1, pageSize)).payload);
        return newest.some(
          (one) =>
            one.CommentText === text &&
            sameId(one.CreatedBy, user.EmployeeID) &&
            !comments.rows.some((shown) =>
              sameId(shown.TTrainingDiscussionCommentID, one.TTrainingDiscussionCommentID),
            ),
        );
      },
    );
    if (comments.failure || comments.isLoading) return comments.reload(); // it comes with the others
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
      typed={useDraft(`discussion ${id}`)}
    />
  );
}
