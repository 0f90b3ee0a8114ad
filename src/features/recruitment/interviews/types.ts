// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Id } from '@/core/types';

import type { InterviewItem } from '../types';

/** An interview as a form opens it: from the panel's list to write, from the recruiter's board to read and decide. */
export interface OpenedInterview extends Partial<InterviewItem> {
  Interviewid: Id;
  rrsid: Id;
  CandidateMappingID: Id;
  mode: 'edit' | 'view';
}

declare module '@/core/routes' {
  interface RouteParams {
    INTERVIEW_DASHBOARD: { isNotification?: string; filter?: string; shouldFilter?: boolean } | undefined;
    TECHNICAL_INTERVIEW_FEEDBACK: { item: OpenedInterview };
    HR_INTERVIEW_FEEDBACK: { data: OpenedInterview };
    VIEW_FEEDBACK: ViewFeedbackParams;
    CANDIDATE_DETAILS: CandidateDetailsParams;
    SCROLLABLE_MENU: ScrollableMenuParams;
  }
}

export type InterviewStatus = 'Scheduled' | 'FeedbackPending' | 'Completed' | 'Approved' | 'Cancelled';
export type Recommendation = 'Cleared' | 'OnHold' | 'Rejected';

/** One interview with all that was stored about it. */
export interface CandidateInterview {
  Interviewid: Id;
  RRSId: Id;
  RRSTitle: string;
  /** Whose requisition it is, and with it whose skills and scales. */
  RRSEmployer: Id;
  CandidateId: Id;
  CandidateNumber: Id;
  FirstName: string;
  LastName: string;
  LEVEL: string;
  /** Several have a "/" between them. */
  Contactno: string;
  /** Below the resumes' folder, with "\" between its parts. */
  ResumePath: string;
  Interviewdate: string;
  /** In UTC. */
  Fromtime: string;
  Totime: string;
  ModeOfInterview: string;
  MeetingLink: string | null;
  InterviewStatus: InterviewStatus;
  /** Who holds it. */
  InterviewPanel: Id;
  InterviewPanelName: string;
  /** The recruiter's words to the panel. */
  Comments: string | null;
  /** The recruiter who has scheduled it. */
  CreatedBy: Id;
  /** The level's questions; 0 when there are none. */
  TemplateId: Id | null;
  /** These two are for HR alone, as is the zone of the hours. */
  PersonalityTemplateId?: Id | null;
  MiscellaneousTemplateId?: Id | null;
  timeZone?: string | null;
  RatingScaleId: Id;
  /** The overall rating: a step of the scale, 0 for none. */
  RatingDetailId: Id | null;
  RatingScale?: string | null;
  Recommendation: Recommendation | '' | null;
  ReasonForRecommendation: string | null;
  observations: string | null;
  IsFilledByRecruiter: boolean | null;
  FilledByRecruiterEmpId: Id | null;
  FilledByRecruiterName: string | null;
  IsApprovedByPanel: boolean | null;
  /** The panel's own paper, attached by the recruiter. */
  RecruiterAttachment: string | null;
  EmailFrom: string | null;
  PanelEmailId: string | null;
  RecruiterEmailId: string | null;
}

/** One interview in a candidate's history. */
export interface InterviewHistoryRow {
  Interviewid: Id;
  RRSId: Id;
  InterviewStatus: string;
  LevelType: string;
  LevelId: Id;
  Level: string;
  [field: string]: any;
}

/** A step of a scale, the lowest first. */
export interface RatingScaleDetail {
  DetailsTransId: Id;
  LevelDescription: string;
}

export interface SkillFeedbackRow {
  SkillID: Id;
  /** "T" for a technical skill, "N" for a soft one. */
  SkillType: string;
  Qualityassessment: string | null;
  Strength: string | null;
  AreaOfImprovement: string | null;
  Rating: Id | null;
  Comments: string | null;
  /** "Y" when the requisition demands the skill. */
  Required: string | null;
  isNew: boolean | null;
  SkillName: string;
}

/** The same for a domain; some firms call its kind `DomainType`. */
export interface DomainFeedbackRow extends Omit<SkillFeedbackRow, 'SkillID' | 'SkillType'> {
  DomainId: Id;
  SkillType?: string;
  DomainType?: string;
}

/** A question of a level's template. */
export interface TemplateQuestion {
  QuestionnaireId: Id;
  QuestionnaireText: string;
  /** "Option Button", "Check Box", "Text Box" or "Free Text", in any letter case. */
  ControlType: string;
  /** The choices, with "~" between them. */
  NoOfChoicestext: string | null;
  IsMandatory: boolean | null;
}

export interface PanelAnswerRow {
  QuestionnaireId: Id;
  EnteredText: string | null;
}

/** A stored answer about personality traits, or of the miscellaneous ones. */
export interface SectionAnswerRow {
  QuestionID: Id;
  Answer: string | null;
}

export interface FeedbackApproval {
  RequestType: 'InterviewFeedback';
  /** The interview. */
  RequestTransId: Id;
  comments: '';
  EmployeeId: Id;
  Employerid: Id;
}

export interface FeedbackRejection extends Omit<FeedbackApproval, 'comments'> {
  RejectionReason: string;
}

/** What the comparison of all levels is opened with. */
export interface ViewFeedbackParams {
  /** The interview from which one comes; offers come from none. */
  interviewId: Id | null;
  /** Offers have it among the details. */
  candidateMappingID?: Id;
  candidateInterviewDetails: Partial<CandidateInterview> & {
    candidateMappingID?: Id;
    /** Higher levels than this one are left out. */
    levelId?: Id;
    LevelId?: Id;
    [field: string]: any;
  };
}

// What the screens of a candidate are opened with

export interface CandidateDetailsParams {
  paramData: {
    ShortListId: Id;
    /** The candidate for one requisition. */
    CandidateMappingID: Id;
    CandidateId: Id;
    /** Who may decide on the shortlisting; 0 when the candidate is only looked at. */
    HiringMGREmployeeID: Id;
    [field: string]: any;
  };
}

export interface ScrollableMenuParams {
  data: {
    tab?: 'notes' | 'attachments';
    /** The candidate's row. */
    details?: { CandidateMappingID: Id; [field: string]: any };
    showStatus?: boolean;
    shortlistid?: Id | null;
    /** Whether one may add a note. */
    showAddComment?: boolean;
    SourceId?: Id | null;
    /** Stored with a new note: the title of the page that one came from. */
    CreatedForPage?: string;
    [field: string]: any;
  };
  /** 0 shows the notes first, 1 the attachments. */
  initialPage?: number;
  candidateId: Id;
}
