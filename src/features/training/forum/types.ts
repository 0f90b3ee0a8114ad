import type { Id } from '@/core/types';

import type { TrainingDocument } from '../assignments/types';
import type { Flag } from '../types';

export interface DiscussionRecord {
  TTrainingDiscussionID: number;
  DiscussionTitle: string;
  /** HTML, escaped. */
  Description?: string | null;
  CanEditDiscussion: Flag;
  CanAddComment?: Flag;
  CommentCount: number | string;
  CreatedBy: string;
  CreatedDate: string;
  LastCommentBy?: string | null;
  LastCommentDate?: string | null;
  /** With commas. */
  EmployeeIds: string;
  StartDate: string;
  EndDate: string;
  TTrainingDiscussionDocuments?: TrainingDocument[] | null;
}

export interface DiscussionToSave {
  /** 0 for a new one. */
  TTrainingDiscussionID: number;
  EmployerId: Id;
  DiscussionTitle: string;
  Description: string;
  DiscussionDocuments: TrainingDocument[];
  EmployeeIds: string;
  StartDate: string;
  EndDate: string;
  Loginuserid: Id;
}

export interface DiscussionComment {
  TTrainingDiscussionCommentID: Id;
  TTrainingDiscussionID: number;
  EmployerID: number;
  CommentText: string;
  /** The author's id. */
  CreatedBy: Id;
  CreatedByName: string;
  CreatedDate: string;
}
