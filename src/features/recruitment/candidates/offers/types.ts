// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Id } from '@/core/types';

import type { ValueCell } from '../../types';
import type { ProcessStatus } from '../menu/types';

type Text = string | null | undefined;
/** An amount as cipher text. */
type Cipher = Text;

/** What the firm would offer to a candidate, and on which terms. */
export interface HiringApprovalDetails {
  CandidateName: string;
  Rating: Id | null;
  TotalItExperience1: Text;
  Emailid: Text;
  /** Several have a "/" between them. */
  Contactno: Text;
  SkillName: Text;
  Source: Text;
  IsBackUpCandidate: 'Y' | 'N' | null;
  TenureAgreement: 'Y' | 'N' | null;
  ResumePath: Text;
  /** The folder of the offer's documents, below the one for all offer letters. */
  CandidateAttachDocPath: Text;

  RecruiterName: Text;
  RecruiterComment: Text;
  RecruiterCommentDate: Text;

  RRSId: Id;
  RRSTitle: Text;
  BUName: Text;
  billingtype: Text;
  HiringMgr: Text;
  joblocation: Text;

  OfferedDesignation: Text;
  ExpectedJoiningDate: Text;
  /** In days, as what the business unit recommends. */
  NoticePeriod: Id | null;
  NoticePeriodBU: Id | null;

  CurrentFixctc: Cipher;
  CurrentVariablectc: Cipher;
  ExpectedFixctc: Cipher;
  ExpectedVariablectc: Cipher;
  FixedNegotiatedCTC: Cipher;
  NegotiatedVariable: Cipher;
  recommendedFixCTC: Cipher;
  recommendedVariableCTC: Cipher;
  /** These two only tell whether HR recommends anything. */
  HRRecommendedFixCTC: Cipher;
  HRRecommendedVariableCTC: Cipher;
  CurrentCTCCurrency: Text;
  ExpectedCTCCurrency: Text;
  /** Of what was negotiated, too. */
  recommendedCTCCurrency: Text;

  RefferralComment: Text;
  JoiningComment: Text;
  RelocationComment: Text;
  ConsultancyComment: Text;
  ReferralBonus: Id | null;
  JoiningBonus: Id | null;
  RelocationCharges: Id | null;
  ConsultancyFees: Id | null;

  /** Of hiring the candidate, in any letter case. */
  STATUS: Text;
  RoutingLevel: Id | null;
}

/** Which offer is meant, and by whom it is decided. */
export interface HiringApprovalDecision {
  RejectionApprovalComments: string;
  RequestType: 'InitiateHiring';
  /** The candidate. */
  RequestTransId: Id;
  EmployeeId: Id;
  Employerid: Id;
  CandidateMappingID: Id;
  IsUpdated?: boolean;
}

export interface InitiateHiringReminder {
  Candidateid: ValueCell<Id>;
  in_status: ValueCell<'Submit'>;
  updatedby: ValueCell<Id>;
  workflowid: ValueCell<Id>;
  RequestType: ValueCell<'InitiateHiring'>;
  CandidateMappingId: ValueCell<Id>;
}

export interface HiringApprovalComment {
  CommentId: Id;
  Comments: string;
  /** Who has written it. */
  CandidateName: string;
  RequestCreatedDate: string;
}

export interface InitiateHiringComment {
  /** The role of who has written it. */
  CommentsBy: string;
  Comments: string;
  EmployeeName: string;
  UpdatedDate: string;
}

export interface UpdatedHiringComment {
  Comments: string;
  CommentsRaisedBy: string;
  CreatedDate: string;
}

/** An approval that waits for the user. */
export interface OfferApprovalItem {
  CandidateId: Id;
  CandidateMappingID: Id;
  CandidateName: string;
  CandidateNumber: Id;
  RRSNumber: string;
  rrsid: Id;
  RRSTitle: string;
  SourceOfCandidate: string;
  SkillName: string;
  TotalItExperience: string;
  RelevantExperience: string;
  OpenDate: string;
  InitiatedOn: string;
  STATUS: string;
  RecruiterName: string;
}

/** What the screens that decide on an offer are opened with. */
export interface OfferApprovalParams {
  data: {
    candidateId: Id;
    getEmployerID: Id;
    mileStoneStatus: { recordsets: ProcessStatus };
    /** Whether it is the user's turn as the one who leads recruitment. */
    recruitmentManager: boolean;
    candidateMappingID: Id;
  };
}

declare module '@/core/routes' {
  interface RouteParams {
    INITIATE_OFFER_APPROVAL: OfferApprovalParams;
    OFFER_APPROVAL_REQUEST: OfferApprovalParams;
    HIRING_REQUEST_APPROVAL: OfferApprovalParams | undefined;
  }
}
