import type { Id } from '@/core/types';

import type { ValueCell } from '../../types';

/** A note on a candidate. */
export interface CandidateComment {
  CommentId: Id;
  Comment: string;
  CratedUserName: string;
  CreatedOn: string;
}

export interface CandidateCommentBody {
  shortlistid: ValueCell<Id | null>;
  candidateid: ValueCell<Id>;
  comment: ValueCell<string>;
  SourceId: ValueCell<Id | null>;
  createdBy: ValueCell<Id>;
  /** Empty where no page is named. */
  createdForPage: ValueCell<string | undefined>;
  employerId: ValueCell<Id>;
}

/** A step of a candidate's way. What the fields mean differs from set to set. */
export interface ProcessStep {
  /** The date of every step, not only of interviews. */
  Interviewdate?: string | null;
  JobTitle?: string | null;
  BusinessUnit?: string | null;

  // Interviews
  LevelName?: string;
  Status?: string;
  InterviewPanelName?: string | null;
  CancellationReason?: string | null;
  /** Its time of day is when the interview begins. */
  Fromtime?: string | null;

  // Approvals
  IsApprove?: boolean | 0 | 1 | null;
  ApprovalLevel?: Id | null;
  /** Pending, rejected, completed. */
  ApproveStatus?: 'P' | 'R' | 'C' | null;
  Comments?: string | null;
  RoutingLevel?: Id | null;
  ApprovedByID?: Id | null;
  InitiatedBy?: string | null;
  ApprovedBy?: string | null;
}

/** The steps of a candidate towards one position, in ten sets: interviews, three approvals, five of the offer, joining. */
export type ProcessStatus = ProcessStep[][];
