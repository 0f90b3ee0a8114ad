import type { Id } from '@/core/types';

/** An open position for which employees may refer friends. */
export interface JobPosting {
  RRSId: Id;
  RRSjobId: Id;
  /** Parts with "_" between them; the first one is not shown. */
  RRSTitle: string;
  Positionheadline?: string | null;
  MinYrsofExp?: Id | null;
  MaxYrsOfExp?: Id | null;
  SkillStack?: string | null;
  /** These two are HTML, whose signs may be written as entities. */
  JobDetails?: string | null;
  CoreResponsibilities?: string | null;
  JobLocationName?: string | null;
  RecuiterName?: string | null;
  /** Whose position it is. */
  EmployerId: Id;
}

/** The friend as a candidate. */
export interface ReferralCandidate {
  FirstName: string;
  LastName: string;
  ContactNumber: string;
  EmailID: string;
  ResumePath: string;
  NoticePeriod: 0;
  Source: Id;
  CreatedBy: Id;
  EmployerID: Id;
  RRSId: Id | null;
  SourceInfo: 'Referral';
  referralPath: string;
}

/** A friend whom the user has referred. */
export interface ReferralListItem {
  CandidateFirstName: string;
  CandidateLastName: string;
  CandidateEmailid?: string | null;
  RRSTitle?: string | null;
  /** In UTC. */
  ReferredOn: string;
}

export interface CandidateSource {
  sourceid: Id;
  sourcename: string;
}

export interface ResumeUpload {
  employer: Id;
  /** 0 without a position. */
  rrsid: Id;
  documentType: 'Candidate Referral' | 'CandidateShortlisting';
  fileName: string;
  /** In Base64. */
  imgsource: string;
}

declare module '@/core/routes' {
  interface RouteParams {
    CANDIDATE_REFERRAL: undefined;
    REFERRAL_FORM: { jobData?: Partial<JobPosting> } | undefined;
  }
}
