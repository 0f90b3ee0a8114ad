import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { training, trainingAlone, whose } from '../services';
import type { DiscussionComment, DiscussionRecord, DiscussionToSave } from './types';

const forum = (page: string) => `/training/discussionForum/${page}`;

export const GetDiscussionList = (pageNumber: number, pageSize: number) =>
  call<DiscussionRecord[]>({
    ...training,
    get: forum('getTrainingDiscussionList'),
    query: (user) => ({ ...whose(user), PageNumber: pageNumber, PageSize: pageSize }),
  });

export const GetDiscussionDetails = (discussionId: Id) =>
  call({
    ...training,
    get: forum('getTrainingDiscussionDetails'),
    query: (user) => ({ ...whose(user), TrainingDiscussionId: discussionId }),
    overlay: true,
  });

export const PostCreateDiscussion = (discussion: DiscussionToSave) =>
  call({ ...training, post: 'training/discussionForum/createNewDiscussion', body: discussion, overlay: true });

export const PostDiscussionComment = (text: string, discussionId: Id) =>
  call({
    ...training,
    post: 'training/discussionForum/insertTrainingDiscussionComment',
    body: ({ Employerid, EmployeeID }) => ({
      TTrainingDiscussionID: discussionId,
      EmployerId: Employerid,
      CommentText: text,
      Loginuserid: EmployeeID,
    }),
    overlay: true,
  });

/** `overlay` is false where nobody waits for it. */
export const GetDiscussionCommentList = (discussionId: Id, pageNumber: number, pageSize: number, overlay = true) =>
  call<DiscussionComment[]>({
    ...training,
    get: forum('getTrainingDiscussionCommentList'),
    query: (user) => ({
      ...whose(user),
      TrainingDiscussionId: discussionId,
      PageNumber: pageNumber,
      PageSize: pageSize,
    }),
    overlay,
  });

export const DeleteDiscussionDocument = (documentId: Id) =>
  call({
    ...trainingAlone,
    delete: 'training/discussionForum/deleteTrainingDiscussionDocument',
    query: { DocumentId: documentId },
  });
