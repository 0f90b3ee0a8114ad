import type { Id } from '@/core/types';

/** A training that nobody offers yet, as somebody asks for it. */
export interface AdHocTrainingRequest {
  /** The approver. */
  ApprovedBy: Id;
  /** Ids with commas, as below. */
  CostCenterIds: string;
  /** 1 when one of the trainers is from outside. */
  IsExternal: 0 | 1;
  CourseOutline: string;
  /** "DD-MMM-YYYY", as the first day. */
  EndDate: string;
  EstimatedBudget: Id;
  VendorName: string;
  ParticipantIds: string;
  RequestedBy: Id;
  SkillLevel: Id;
  StartDate: string;
  /** Names with commas. */
  Trainers: string;
  CourseType: Id;
  TrainingName: string;
}
