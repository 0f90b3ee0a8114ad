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

/** What the device keeps of it, as it does of what is typed: the text, and how many like it there were. */
interface Attempt {
  text: string;
  before: number;
}

const ownLike = (comments: readonly DiscussionComment[], text: string) =>
  comments.filter(
    ({ CommentText, CreatedBy }) =>
      String(CommentText ?? '').trim() === text.trim() && sameId(CreatedBy, getUserInfo()?.EmployeeID),
  );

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
  const [attempt, keepAttempt] = useDraft(`attempt ${id}`);
  const lookup: Lookup<DiscussionComment, string> = {
    rows: async () => recordsIn((await accepted(GetDiscussionCommentList(id, 1, pageSize, false))).payload),
    id: ({ TTrainingDiscussionCommentID }) => TTrainingDiscussionCommentID,
    find: (added, text) => ownLike(added, text).length > 0,
  };
  const sending = () => {
    const known = sendings.get(id);
    if (known) return known;
    const sendOnce = createSendOnce();
    sendings.set(id, sendOnce);
    if (attempt) {
      const { text, before }: Attempt = JSON.parse(attempt);
      const find = async () => ownLike(await lookup.rows(), text).length > before;
      // As if it had got no answer just now.
      sendOnce(text, () => Promise.reject(failure(0)), find).catch(() => {});
    }
    return sendOnce;
  };
  useNote(() => typed[0] && sending().note(lookup), typed[0]);

  const send = async (text: string) => {
    const user = getUserInfo()!;
    const post = async () => {
      const answer = await PostDiscussionComment(text, id);
      return answer.payload ? answer : Promise.reject(failure(0));
    };
    const sendOnce = sending();
    const isShown = !comments.failure && !comments.isLoading;
    const last: Attempt = { text, before: ownLike(comments.rows.slice(0, pageSize), text).length };
    keepAttempt(isShown ? JSON.stringify(last) : '');
    const answer = await sendOnce(text, post, lookup);
    if (!answer) return false;
    keepAttempt('');
    // What has arrived before comes with the others.
    if (!answer.payload || !isShown) return comments.reload();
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
