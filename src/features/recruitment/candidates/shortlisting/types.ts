import type { Id } from '@/core/types';

/** A candidate for one requisition, on the way into the shortlist. Texts may be missing or have blanks around them. */
export interface ShortlistingItem {
  Shortlistid: Id;
  Candidateid: Id;
  CandidateMappingID: Id;
  /** Who decides. */
  HiringMGREmployeeID: Id;
  CandidateName: string;
  CandidateNumber: Id;
  JobTitle: string;
  RRSNumber: Id;
  RRSTitle: string;
  BusinessUnit: string;
  SkillName: string;
  TotalExperience: Id;
  STATUS: string;
  /** The same in the words of the board. */
  Description: string;
  ApprovedBy: string;
  SourceName: string;
  SourceDate: string;
  SubmittedDate: string;
  ApprovedDate: string;
  RecruiterName: string;
}

export type Decision = 'ShortListed' | 'Rejected' | 'OnHold';

export interface ShortlistingDecision {
  shortlistId: Id;
  status: Decision;
  updatedBy: Id;
  Comments: string;
  mappingId?: Id;
}

/** What is null is not asked for. */
export interface ShortlistingQuery {
  candidateStatus: string | null;
  rRSTitle: string | null;
  candidateName: string | null;
  /** 1 for what waits for the user. */
  notificationId: 1 | null;
}

declare module '@/core/routes' {
  interface RouteParams {
    CANDIDATE_SHORTLISTING: undefined;
    SHORTLISTING_DASHBOARD: { filter?: string } | undefined;
    SHORTLIST_DETAILS: { ShortlistId?: Id } | undefined;
  }
}
