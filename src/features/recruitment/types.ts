import type { Id } from '@/core/types';

// The records as the server sends them, spellings included. Dates are date-time texts.

/** One field of a record that a form edits. Records of them are sent as they are held. */
export interface FormCell<T = any> {
  value: T;
  validationState: null | 'error';
  validationMessage: string | null;
  /** Its field can only be read. */
  disabled: boolean;
}

/** What the smaller requests hold in place of a whole cell. */
export interface ValueCell<T = any> {
  value: T;
}

/** An organisation that the user may work for. */
export interface RecruitmentOrganization {
  Employerid: Id;
  EmployerName: string;
}

export interface CurrencyItem {
  CurrencyId: Id;
  CurrencyName: string;
}

/** One interview in the list of a panel member. */
export interface InterviewItem {
  Interviewid: Id;
  CandidateName: string;
  /** The level: "L1", "L2", … */
  Action: string;
  LevelType: string;
  SkillName: string;
  Status: string;
  rrsid: Id;
  RRSNumber: Id;
  RRSTitle: string;
  JobTitle: string;
  BusinessUnit: string;
  TotalItExperience: Id;
  RelevantExperience: Id;
  OpEndate: string;
  RecruiterName: string;
  PanelID: Id;
  [field: string]: any;
}

/** A candidate for one requisition. The columns of a level begin with its name: "L1", "L1Status", … */
export interface RecruiterCandidateRow {
  CandidateId: Id;
  CandidateMappingID: Id;
  [column: string]: any;
}

/** The recruiter's list: a row for each candidate, and the names of its columns. */
export interface RecruiterBoard {
  candidates: RecruiterCandidateRow[];
  interviewkeys: string[];
}

export interface RescheduleReason {
  InterviewCancelledReasonId: number;
  InterviewCancelledReason: string;
  IsActive: boolean;
}

export interface InterviewRescheduleRequest {
  interviewid: ValueCell<Id>;
  reasonId: ValueCell<Id>;
  rescheduleComment: ValueCell<string>;
  updatedBy: ValueCell<Id>;
  requestType: ValueCell<'RRSINTERVIEWRESCHEDULE'>;
  workflowId: ValueCell<Id>;
}
