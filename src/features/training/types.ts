import type { QuestionOption as Option } from '@/controls/answers/types';
import type { Id } from '@/core/types';

/** Comes as true or false, as 1 or 0, or not at all. */
export type Flag = boolean | number | null | undefined;

/** One training in a list. */
export interface TrainingRecord {
  TrainingId: number;
  TrainingName: string;
  Trainers: string;
  /** `AppConstants.CNST_TRAINING_TYPE_…`, now and then as text. */
  TrainingTypeCD: Id;
  Quarter: Id;
  Year: Id;
  IsMandatory?: Flag;
  IsThumbnailSelected?: Flag;
  /** Of its thumbnail. */
  DocumentId?: string | null;
  IsTrainingThumbnail?: Flag;
  TrainingFullyCompleted?: Flag;
  /** Its sessions are over, so that its post-assessment is open. */
  TrainingCompleted?: Flag;
  TrainingInfo?: unknown[] | null;
  IsCancelled?: Flag;
  IsTrainer?: Flag;
  ShowWaiver?: Flag;
  IsAttendanceMarkedForAll?: Flag;
  CanISubmitWaiver?: Flag;
  PreAssesmentRequired?: Flag;
  PostAssesmentRequired?: Flag;
  /** Missing until the user has handed in the pre-assessment. */
  PreAssessmentEndDate?: string | null;
  /** The post-assessment of an online or quiz training is open. */
  EnablePostAssessment?: Flag;
  CanIDoPreAssessment?: Flag;
  CanIDoPostAssessment?: Flag;
  /** In minutes. */
  PreAssesmentTime?: Id | null;
  PostAssesmentTime?: Id | null;
  /** In percent. */
  PreAssessmentScore?: Id | null;
  PostAssessmentScore?: Id | null;
  IsTrainingAssigned?: Flag;
  /** 0 waits for the manager, 1 is approved, 2 is rejected. */
  IsApproved?: Id | null;
  IsInWaitingList?: Flag;
}

export interface TrainingSession {
  SessionDate: string;
  StartTime: string;
  EndTime: string;
  DurationInMins: number;
  /** Missing until it was marked; 0 is present. */
  Attendance?: number | null;
}

export interface TrainingDetailRecord {
  TrainingID: number;
  CustomTrainingId: string;
  Title: string;
  TraningCategory: string;
  SkillLevel: string;
  TrainingTypeCD: Id;
  /** In minutes; of an online or quiz training. */
  Duration?: number | null;
  TrainingSessionList?: TrainingSession[] | null;
  Location?: string | null;
  SeatsAvailable: number;
  NominationDetails?: { NominationStartDate: string; NominationEndDate: string } | null;
  FeedbackDetails?: { FeedbackStartDate: string; FeedbackEndDate: string } | null;
  /** HTML, escaped. */
  Description?: string | null;
  IsCancelled?: Flag;
  IsTrainer?: Flag;
  IsMandatory?: Flag;
  IsTrainingAssigned?: Flag;
  IsApproved?: Id | null;
  IsInWaitingList?: Flag;
  IsStartedAttending?: Flag;
  IsTrainingCompleted?: Flag;
  IsFeedbackSubmitted?: Flag;
  TrainerList?: { TrainerEmpID: number; TrainerName: string; Designation: string }[] | null;
  TrainingDocs?: { DocumentId: Id; FileName: string }[] | null;
  AssignmentsData?:
    | { TTrainingAssignmentID: number; AssignmentTitle: string; SubmitByDate: string; Description?: string | null }[]
    | null;
}

/** Counted in minutes, the states of trainings as they come. */
export interface MyTrainingGraph {
  TrainingHours: Id;
  Classroom: Id;
  Online: Id;
  ClassRoomNotStarted: Id;
  ClassRoomInProgress: Id;
  ClassRoomNotAttended: Id;
  ClassRoomPartiallyAttended: Id;
  ClassRoomCompleted: Id;
  OnlineNotStarted: Id;
  OnlineInProgress: Id;
  OnlineCompleted: Id;
}

interface QuarterCount {
  Quarter: Id;
  TotalTrainings: Id;
}

/** The user's enrolments, classroom and online trainings by quarter, and trainings by category. */
export type AllTrainingGraph = [
  Partial<Record<'ApprovedTrainings' | 'RejectedTrainings' | 'IsInWaitingList' | 'PendingApproval', Id>>[],
  QuarterCount[],
  QuarterCount[],
  { TrainingCategory: string; TrainingCategoryCount: Id }[],
];

export interface TrainingTeamMember {
  EmployeeId: number;
  FullName: string;
  EmploymentNumber: string;
}

/** A unit of the firm with those below it. */
export interface OrganisationNode {
  $: { Value: string; Text: string };
  Node?: OrganisationNode[];
}

// Videos and their quizzes

export interface TrainingVideo {
  /** Names the video within its training. */
  TrainingDocumentId: number;
  /** Names its stream. */
  DocumentId: Id;
  IsCompleted: Flag;
}

export interface TrainingCompletionDetails {
  PreAssesmentRequired?: Flag;
  PreAssessmentEndDate?: string | null;
  CompletionDetails: TrainingVideo[];
}

export interface QuizCheckpoint {
  TrainingId: number;
  QuizNumber: number;
  /** The second at which it stops the video. */
  Threshold: Id;
  /** Seconds for each question. */
  Duration: number;
  IsCompleted: Flag;
}

/** Of a quiz or test, which tells afterwards what was right. */
export interface QuestionOption extends Option {
  IsCorrectOption?: Flag;
}

export interface QuizQuestion {
  QuizId: number;
  QuizNumber: number;
  QuestionID: number;
  QuestionText: string;
  /** 2001 takes one option, others take several. */
  AnswerTypeCD: Id;
  PassingScore?: Id;
  Options: QuestionOption[];
}

export interface QuizAnswer {
  questionID: number;
  optionId: number;
  quizId: number;
  quizNumber: number;
}

export interface QuizSubmission {
  trainingId: number;
  /** With commas. */
  quizIdList: string;
  quizNumber: number;
  options: QuizAnswer[];
}

// Assessments

/** The scores and dates belong to the whole attempt and are read from the first question. */
export interface AssessmentQuestion {
  AssignmentID: number;
  /** `CNST_PRE_ASSESSMENT_TYPE` or `CNST_POST_ASSESSMENT_TYPE`. */
  TestTypeCD: number;
  /** Names the question. */
  AssessmentID: number;
  QuestionText: string;
  AnswerTypeCD: Id;
  Options: QuestionOption[];
  PreAssessmentScore?: Id | null;
  PostAssessmentScore?: Id | null;
  PassingScore?: Id | null;
  PreAssessmentStartDate?: string | null;
  PreAssessmentEndDate?: string | null;
  PostAssessmentStartDate?: string | null;
  PostAssessmentEndDate?: string | null;
}

export interface AssessmentAnswer {
  assessmentId: number;
  optionId: number;
}

// Missed sessions

export interface SessionAttendance {
  SessionId: number;
  SessionDate: string;
  StartTime: string;
  EndTime: string;
  /** `CNST_ATTENDACE_…`. */
  Attendance: number;
  WaiverCategoryCD?: Id | null;
  Comments?: string | null;
}

export interface SessionWaiverDetails {
  SessionInfo: SessionAttendance[];
  CanISubmitWaiver: Flag;
  IsWaiverSubmitted: Flag;
}

export interface WaiverComment {
  TrainingId: number;
  EmployeeId: Id;
  SessionId: number;
  Comment: string | null;
  WaiverCategoryCD: Id;
}
