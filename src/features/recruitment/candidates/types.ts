import type { Id } from '@/core/types';

// The records as the server sends them, spellings included. Dates are date-time texts, flags are "Y" for yes.

/** The paths of a candidate's documents; null for each that does not exist. */
export interface CandidateAttachments {
  ResumePath: string | null;
  SalaryPath: string | null;
  OfferAcceptancePath: string | null;
  OfferLetterPath: string | null;
}

/** Any field may be missing. */
export type Row = Record<string, any>;

export interface SkillRow extends Row {
  /** What it is grouped by. */
  Type?: Id | null;
  /** Technical, of a domain, or soft. */
  SkillType?: 'T' | 'D' | 'N';
}

export interface MappingRow {
  CandidateMappingID: Id;
  /** "Sent For Shortlisting" while the hiring manager has not decided. */
  Status: string;
}

/** All that is known of a candidate, as sets of rows. */
export type CandidateProfile = [
  personal: Row[],
  education: Row[],
  skills: SkillRow[],
  employment: Row[],
  training: Row[],
  otherOffers: Row[],
  clients: Row[],
  projectSkills: Row[],
  achievements: Row[],
  moreSkills: SkillRow[],
  lastSkills: SkillRow[],
  certifications: Row[],
  mappings: MappingRow[],
];

/** A candidate for one requisition, as the search for candidates gives them. */
export interface CandidateListItem {
  CandidateId: Id;
  CandidateName: string;
  CandidateNumber: Id;
  CandidateMappingID: Id;
  ShortlistID: Id | null;
  rrsid: Id;
  RRSNumber: Id;
  RRSTitle: string;
  JobTitle: string;
  /** The present step. */
  Action: string | null;
  BusinessUnit: string;
  SourceDate: string;
  SkillName: string;
  TotalItExperience: Id;
  CurrentFixCTC: Id | null;
  ExpectedFixCtc: Id | null;
  AlternateOfferFixCtc: Id | null;
  /** In days. */
  NoticePeriod: Id | null;
  RecruiterName: string;
  Status: string;
  InterviewStatus: string | null;
  InterviewLevel: string | null;
}
